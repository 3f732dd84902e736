import { StyleSheet, View } from 'react-native';
import { Txt } from '@/ui/text/Txt';
import { corners, space, surfaces, tones } from '@/ui/tokens/look';
import { getSixNumColor } from '@/ui/tokens/palette';

/** What an option shows. */
export interface OptionFace {
  text: string;
  odds?: string;
  /** Of the text; a picked ball is filled with it. */
  color?: string;
  /** The numbers that the option stands for. */
  numbers?: readonly string[];
  /** They are written in the colours of their balls. */
  colouredNumbers?: boolean;
}

interface FaceProps {
  face: OptionFace;
  chosen: boolean;
  pressed: boolean;
}

function BallFace({ face: { text, odds, color }, chosen, pressed }: FaceProps) {
  const fill = color ?? tones.primary;
  return (
    <>
      <View style={[styles.ball, pressed && styles.pressed, chosen && { borderColor: fill, backgroundColor: fill }]}>
        <Txt
          size={18}
          figures
          maxFontSizeMultiplier={1}
          style={[styles.digits, color ? { color } : undefined, chosen && styles.chosenText]}
        >
          {text}
        </Txt>
      </View>
      {odds ? (
        <Txt size={12} tone="muted" figures lines={1} maxFontSizeMultiplier={1} style={styles.below}>
          {odds}
        </Txt>
      ) : null}
    </>
  );
}

function BoxFace({ face, chosen, pressed }: FaceProps) {
  const { text, odds, color, numbers = [], colouredNumbers } = face;
  const white = chosen && styles.chosenText;
  return (
    <View style={[styles.box, pressed && styles.pressed, chosen && styles.chosenBox]}>
      <Txt size={16} lines={1} maxFontSizeMultiplier={1} style={[color ? { color } : undefined, white]}>
        {text}
      </Txt>
      {numbers.length ? (
        <View style={styles.numbers}>
          {numbers.map((number) => (
            <Txt
              key={number}
              size={12}
              tone="muted"
              figures
              center
              maxFontSizeMultiplier={1}
              style={[styles.number, colouredNumbers && { color: getSixNumColor[number] }, white]}
            >
              {number}
            </Txt>
          ))}
        </View>
      ) : null}
      {odds ? (
        <Txt size={12} figures lines={1} maxFontSizeMultiplier={1} style={white}>
          赔率：{odds}
        </Txt>
      ) : null}
    </View>
  );
}

/** The animals of the digits 0 to 9 in 欢乐生肖. */
const ANIMALS = [...'鼠牛虎兔龙蛇马羊猴鸡'];

function AnimalFace({ face: { text }, chosen, pressed }: FaceProps) {
  const animal = text.length === 1 ? ANIMALS[Number(text)] : undefined;
  return (
    <View style={[styles.animal, pressed && styles.pressed, chosen && styles.chosenAnimal]}>
      {animal ? (
        <View style={styles.seal}>
          <Txt size={17} tone="progress" maxFontSizeMultiplier={1}>
            {animal}
          </Txt>
        </View>
      ) : null}
      <Txt size={16} tone={chosen ? 'muted' : 'main'} figures maxFontSizeMultiplier={1}>
        {text}
      </Txt>
    </View>
  );
}

export const faces = { ball: BallFace, box: BoxFace, animal: AnimalFace };

const styles = StyleSheet.create({
  pressed: { backgroundColor: surfaces.pressed },
  chosenText: { color: tones.white, fontWeight: '500' },
  // Picked or not: another weight would have the whole screen laid out anew at every tap.
  digits: { fontWeight: '500' },
  ball: {
    width: 35,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: 17.5,
    backgroundColor: surfaces.card,
  },
  below: { marginBottom: 6 },
  box: {
    flexGrow: 1,
    width: 87,
    minHeight: 60,
    paddingVertical: space.tiny,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.small,
    backgroundColor: surfaces.card,
  },
  chosenBox: { borderColor: tones.primary, backgroundColor: tones.primary },
  numbers: { width: 80, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  number: { width: 20 },
  animal: {
    alignSelf: 'stretch',
    height: 70,
    marginHorizontal: space.tiny,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderWidth: 1,
    borderColor: surfaces.fieldLine,
    borderRadius: corners.field,
    backgroundColor: surfaces.card,
  },
  chosenAnimal: { borderColor: tones.primary, backgroundColor: 'rgba(204, 0, 0, .2)' },
  seal: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: '#e9f1f6',
  },
});
