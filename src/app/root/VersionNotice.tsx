import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { useViewport } from '@/platform/viewport';
import { CardHead } from '@/ui/dialogs/DialogCard';
import { closeDialog, openDialog } from '@/ui/dialogs/dialogStack';
import { HtmlFrame } from '@/ui/outside/HtmlFrame';
import { ClosureBar, OkIKnowButton } from '@/ui/popups/popupParts';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces } from '@/ui/tokens/look';
import { versionCheckNotice } from './versionCheckStore';
import { VersionWatch } from './versionWatch';

/** Tells the user, when it is its turn among the popups, that a newer client is published. */
export const VersionNotice = observer(function VersionNotice() {
  const [watch] = useState(() => new VersionWatch());
  const { isTurn } = watch;
  useEffect(() => {
    void watch.start();
    return watch.stop;
  }, [watch]);
  useEffect(() => {
    if (!isTurn) return;
    void openDialog<void>({
      // Of its own: a popup that takes another's place would leave the notice unread and first in the queue.
      slot: 'versionNotice',
      label: versionCheckNotice.popupAppVersionContent.name,
      dim: 0.6,
      otherwise: undefined,
      outlastsUser: true,
      render: () => <Notice watch={watch} />,
    });
    return () => closeDialog('versionNotice');
  }, [isTurn, watch]);
  return null;
});

const Notice = observer(function Notice({ watch }: { watch: VersionWatch }) {
  const { popupAppVersionContent: content, versionFromApi } = versionCheckNotice;
  const { width } = useViewport();
  return (
    <>
      <View style={[styles.card, { width: width * 0.8 }]}>
        <CardHead style={styles.head}>
          <Txt size={18} tone="white" bold lines={2} role="heading">
            {content.name}
          </Txt>
          <Txt size={13} tone="white" figures lines={1}>
            {versionFromApi}
          </Txt>
        </CardHead>
        <HtmlFrame html={content.text} label="更新内容" startHeight={60} maxHeight={width * 0.95} style={styles.text} />
      </View>
      {isOn(content.showCheck) ? (
        <OkIKnowButton okIKnowOnPress={watch.closeForToday} btnStyle={styles.control} />
      ) : (
        <ClosureBar closureBtnOnPress={watch.close} />
      )}
    </>
  );
});

const styles = StyleSheet.create({
  card: { overflow: 'hidden', borderRadius: corners.card, backgroundColor: surfaces.card },
  head: { height: 120, alignItems: 'flex-start', justifyContent: 'flex-end', gap: space.tiny, padding: space.regular },
  text: { margin: space.regular },
  control: { marginTop: space.medium },
});
