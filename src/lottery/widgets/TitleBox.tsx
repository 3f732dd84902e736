import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Press } from '@/ui/controls/Press';
import { Icon } from '@/ui/pictures/Icon';
import { Spinner } from '@/ui/screen/Spinner';
import { Txt } from '@/ui/text/Txt';
import { space, tones } from '@/ui/tokens/look';

interface Props {
  title: string;
  /** What the title stands for is on its way. */
  loading?: boolean;
  /** Opens the choice; the triangle points up until it has closed. */
  choose: () => Promise<unknown>;
}

/** A title in a header that stands for a choice, such as the play or the lottery. */
export function TitleBox({ title, loading, choose }: Props) {
  const [isOpen, setOpen] = useState(false);

  async function open() {
    setOpen(true);
    try {
      await choose();
    } finally {
      setOpen(false);
    }
  }

  return (
    <Press aria-expanded={isOpen} hitSlop={{ top: 9, bottom: 9 }} style={styles.box} onPress={open}>
      {loading ? (
        <Spinner size={14} tone="white" />
      ) : (
        <Txt tone="white" lines={1} maxFontSizeMultiplier={1} style={styles.title}>
          {title}
        </Txt>
      )}
      <Icon name={isOpen ? 'triangle-up' : 'triangle-down'} size={12} color={tones.white} />
    </Press>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 27,
    minWidth: 80,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.tiny,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderColor: tones.white,
    borderRadius: 2,
  },
  title: { flexShrink: 1 },
});
