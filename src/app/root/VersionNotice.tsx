import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isOn } from '@/app/lib/records';
import { closeDialog, openDialog } from '@/ui/dialogs/dialogStack';
import { HtmlFrame } from '@/ui/frames/HtmlFrame';
import { Rings } from '@/ui/icons/Rings';
import { corners, surfaces, tones } from '@/ui/look';
import { ClosureBar, OkIKnowButton } from '@/ui/popups/popupParts';
import { Txt } from '@/ui/Txt';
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
      slot: 'popup',
      label: versionCheckNotice.popupAppVersionContent.name,
      dim: 0.6,
      otherwise: undefined,
      render: () => <Notice watch={watch} />,
    });
    return () => closeDialog('popup');
  }, [isTurn, watch]);
  return null;
});

const Notice = observer(function Notice({ watch }: { watch: VersionWatch }) {
  const { popupAppVersionContent: content, versionFromApi } = versionCheckNotice;
  return (
    <View style={styles.notice}>
      <View style={styles.head}>
        <Rings x={260} y={40} />
        <Txt size={18} tone="white" bold lines={2}>
          {content.name}
        </Txt>
        <Txt size={13} tone="white">
          {versionFromApi}
        </Txt>
      </View>
      <HtmlFrame html={content.text} label="更新内容" maxHeight={360} style={styles.text} />
      {isOn(content.showCheck) ? (
        <OkIKnowButton okIKnowOnPress={watch.closeForToday} />
      ) : (
        <ClosureBar closureBtnOnPress={watch.close} />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  notice: { width: 300, alignItems: 'center' },
  head: {
    alignSelf: 'stretch',
    minHeight: 120,
    justifyContent: 'flex-end',
    gap: 5,
    padding: 20,
    overflow: 'hidden',
    borderTopLeftRadius: corners.card,
    borderTopRightRadius: corners.card,
    backgroundColor: tones.primary,
  },
  text: {
    alignSelf: 'stretch',
    backgroundColor: surfaces.card,
    borderBottomLeftRadius: corners.card,
    borderBottomRightRadius: corners.card,
  },
});
