import { FontSize, MetricsSizes } from '@/ui/tokens/designTokens';
import { Common, Fonts, Gutters, Layout } from '@/ui/tokens/styleKit';

test('the atoms that are made by rules', () => {
  const counts = [Layout, Common, Fonts, Gutters].map((table) => Object.keys(table).length);
  expect(counts).toEqual([40, 90, 50, 47 * 14]);
  expect(Gutters.nxxsTMargin).toEqual({ marginTop: -(MetricsSizes.xxs ?? 0) });
  expect(Gutters.xs12VPadding).toEqual({ paddingVertical: MetricsSizes.xs12 });
  expect(Fonts.size34color333).toEqual({ fontSize: FontSize[35], color: '#333333' });
  expect(Fonts.size12ColorError?.color).toBe('#f45400');
  for (const table of [Common, Fonts, Gutters]) {
    for (const style of Object.values(table)) expect(Object.values(style)).not.toContain(undefined);
  }
});
