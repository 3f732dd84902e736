/*
 * Draws a red page with a gift button that opens an envelope in a modal. The envelope holds the
 * account field and keeps the typed text in its own state, so the page knows nothing of it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { SmallButton } from '@/ui/controls/buttons';
import { Press } from '@/ui/controls/Press';
import { showModal } from '@/ui/dialogs/modal';
import { Entry } from '@/ui/fields/Entry';
import { Icon } from '@/ui/pictures/Icon';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { RedGround } from '../shared/RedGround';

/** The sketch of a red-envelope page. Nothing leads here, and there is nothing to claim on it. */
export function CouponActivityScreen() {
  // `showModal` is given the component itself and not an element, so `Envelope` can take no props
  // from here.
  return (
    <RedGround style={styles.page}>
      <Press label="红包" style={styles.opener} onPress={() => showModal(Envelope, true)}>
        <Icon name="gift" size={56} color={tones.white} />
      </Press>
      <Txt size={13} tone="white">
        {' CouponActivity '}
      </Txt>
    </RedGround>
  );
}

function Envelope() {
  // The field shows only what this state holds. Correction, capitals and spell checking are off,
  // as they could alter or underline an account name.
  const [account, setAccount] = useState('');
  return (
    <RedGround style={styles.envelope}>
      <Icon name="gift" size={72} color={tones.white} />
      <Entry
        value={account}
        onChangeText={setAccount}
        placeholder="请输入账户领取红包"
        autoCorrect={false}
        autoCapitalize="none"
        spellCheck={false}
        style={styles.entry}
      />
      <SmallButton text="点击领取" style={styles.claim} />
    </RedGround>
  );
}

/**
 * Spread into both the opener and the claim button, so that their frames stay alike.
 */
const outlined = { borderWidth: 1, borderColor: tones.white, borderRadius: corners.small };
/**
 * `as const` keeps the literal types. Widened to `string`, the values would no longer fit the
 * style types.
 */
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/**
 * The envelope hides its overflow so that the ground is cut off at the rounded corners.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: space.large, paddingTop: 120 },
  opener: { width: 100, height: 100, ...centred, ...outlined },
  envelope: { width: 280, height: 350, gap: space.medium, overflow: 'hidden', borderRadius: corners.card, ...centred },
  entry: { width: 180, height: 30, paddingHorizontal: space.tiny, backgroundColor: surfaces.card },
  claim: { width: 180, ...outlined },
});
