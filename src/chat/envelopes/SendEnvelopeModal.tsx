import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '@/ui/controls/PrimaryButton';
import { CardTitle, DialogCard } from '@/ui/dialogs/DialogCard';
import { Entry } from '@/ui/fields/Entry';
import { TextField } from '@/ui/fields/TextField';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { useSpoken } from '@/ui/text/useSpoken';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { asAmount, DEFAULT_MESSAGE, type EnvelopeForm, LIMITS, sentEnvelopes, warningOf } from './envelopes';

/** Answers with the envelope to send, or with none. */
export const SendEnvelopeModal = observer(function SendEnvelopeModal(props: { close: (form?: EnvelopeForm) => void }) {
  const [totalAmount, setAmount] = useState('');
  const [totalNum, setNum] = useState('');
  const [message, setMessage] = useState('');
  const warning = warningOf({ totalAmount, totalNum, message });
  useSpoken(warning);
  const send = () => {
    if (!warning) props.close({ totalAmount, totalNum, message: message.trim() || DEFAULT_MESSAGE });
  };

  return (
    <DialogCard width={320} header={<CardTitle text="发红包" onClose={() => props.close()} />}>
      {warning ? (
        <View role="alert" style={styles.warning}>
          <Icon name="triangle-exclamation-point" size={15} color={tones.notice} />
          <Txt size={13} tone="notice">
            {warning}
          </Txt>
        </View>
      ) : null}
      <TextField
        label="总金额"
        placeholder="请输入金额"
        inputMode="decimal"
        maxLength={5}
        value={totalAmount}
        onChange={(text) => setAmount(asAmount(text))}
        end={<Txt style={styles.unit}>元</Txt>}
        style={styles.field}
      />
      <TextField
        label="红包个数"
        placeholder="请输入个数"
        inputMode="numeric"
        maxLength={4}
        value={totalNum}
        onChange={(text) => /^\d*$/.test(text) && setNum(text)}
        end={<Txt style={styles.unit}>个</Txt>}
        style={styles.field}
      />
      <View style={styles.rest}>
        <Entry
          multiline
          aria-label="留言"
          placeholder={DEFAULT_MESSAGE}
          maxLength={LIMITS.message}
          value={message}
          onChangeText={setMessage}
          style={styles.message}
        />
        <Txt size={30} figures center>
          ¥{totalAmount || '0'}
        </Txt>
        <PrimaryButton
          text="塞钱进红包"
          disabled={!totalAmount || !totalNum}
          loading={sentEnvelopes.isOut}
          onPress={send}
        />
      </View>
    </DialogCard>
  );
});

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.tiny,
    padding: 8,
    backgroundColor: surfaces.noticeStrip,
  },
  field: { marginHorizontal: space.regular },
  unit: { marginLeft: space.small },
  rest: { gap: space.regular, padding: space.regular },
  message: { height: 64, padding: space.small, borderRadius: corners.field, backgroundColor: surfaces.page },
});
