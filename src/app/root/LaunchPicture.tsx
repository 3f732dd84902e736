import { StyleSheet, View } from 'react-native';
import { Circle, Svg, SvgText } from '@/platform/svg';
import { Txt } from '@/ui/text/Txt';
import { tones } from '@/ui/tokens/look';

const CENTRE = 150;
const echoes = [70, 96, 122, 148];

/** The built-in launch picture: a ball and its echo on the brand's red. */
export function LaunchPicture() {
  return (
    <View style={styles.picture}>
      <Svg width={300} height={300} viewBox="0 0 300 300">
        {echoes.map((radius) => (
          <Circle key={radius} cx={CENTRE} cy={CENTRE} r={radius} fill="none" stroke="#fff" strokeOpacity={0.16} />
        ))}
        <Circle cx={CENTRE} cy={CENTRE} r={44} fill="#fff" />
        <SvgText x={CENTRE} y={CENTRE + 18} fontSize={50} fontWeight="600" fill={tones.primary} textAnchor="middle">
          8
        </SvgText>
      </Svg>
      <Txt size={30} tone="white" bold>
        Talvix
      </Txt>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 80,
    backgroundColor: tones.primary,
  },
});
