/*
 * Takes an activity id from the route, has the shared store fetch that activity, and draws its
 * name, period and rich-text description from what the store then holds. The store keeps one
 * detail at a time and clears it whenever an opening starts, so the screen moves from loading to
 * content, or to a failure whose retry asks for the same id.
 */
import { observer } from 'mobx-react-lite';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStores } from '@/app/lib/stores';
import { useParams } from '@/app/navigation/params';
import { homeStores } from '@/home/stores';
import { useViewport } from '@/platform/viewport';
import { RichTextView } from '@/ui/popups/popupMedia';
import { Screen } from '@/ui/screen/Screen';
import { Txt } from '@/ui/text/Txt';
import { space, surfaces } from '@/ui/tokens/look';
import { periodOf } from './period';

/** What an activity is about. */
export const ActivityDetailScreen = observer(function ActivityDetailScreen() {
  const { activityId } = useParams('ActivityDetail');
  const { width } = useViewport();
  const { activity } = useStores(homeStores);
  const { detail, detailFailed, openDetail } = activity;
  // autoBind ties openDetail to its store, so it can be passed around bare. `void` keeps the
  // promise from reaching React as a cleanup function.
  useEffect(() => void openDetail(activityId), [openDetail, activityId]);

  // Undefined before the detail is there, '' when the operator hides the time. Both fail the test
  // below, so no blank line is drawn.
  const period = detail && periodOf(detail, ' 至 ');
  return (
    <Screen
      title="活动详情"
      scroll={false}
      aboveEdge
      backgroundColor={surfaces.card}
      state={detail ? undefined : detailFailed ? 'failed' : 'loading'}
      onRetry={() => openDetail(activityId)}
    >
      <View style={styles.head}>
        <Txt role="heading" size={18}>
          {detail?.activityName}
        </Txt>
        {period ? (
          <Txt size={12} tone="muted" figures>
            {period}
          </Txt>
        ) : null}
      </View>
      {detail?.activityDescription ? (
        <View style={styles.body}>
          <RichTextView sourceHtml={detail.activityDescriptionApp} cWidth={width - 2 * space.regular} />
        </View>
      ) : null}
    </Screen>
  );
});

const styles = StyleSheet.create({
  head: {
    padding: space.regular,
    gap: space.tiny,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: surfaces.line,
  },
  body: { flex: 1, padding: space.regular, paddingBottom: 0 },
});
