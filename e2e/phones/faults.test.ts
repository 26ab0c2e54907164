import { faultsOf } from './faults';
import { fontsOf } from './fonts';

const view = (kind: string, props: Record<string, unknown> = {}) => ({
  tag: 2,
  kind,
  props,
  children: [],
  instance: {},
});

test.each<
  [what: string, kind: string, holder: string, props: Record<string, unknown>, fault: RegExp | undefined]
>([
  ['a text in a text', 'RCTRawText', 'RCTText', { text: 'Packs' }, undefined],
  ['a text in a view', 'RCTRawText', 'RCTView', { text: 'Packs' }, /outside of Text: "Packs"/],
  ['a picture in a text', 'RCTImageView', 'RCTText', {}, /view inside/],
  ['an icon in a text', 'RCTImageView', 'RCTText', { width: 14, height: 14 }, undefined],
  ['a bold word in a text', 'RCTVirtualText', 'RCTText', { fontFamily: 'Poppins-Bold' }, undefined],
  ['a warning', 'RCTView', 'RCTView', { nativeID: 'logbox_notification' }, /over the app/],
  ['a missing font', 'RCTText', 'RCTView', { fontFamily: 'Papyrus' }, /"Papyrus"/],
  ['measures', 'RCTView', 'RCTView', { width: '50%', margin: 'auto', top: 4 }, undefined],
  ['no number', 'RCTView', 'RCTView', { transform: [{ scale: Number.NaN }] }, /transform is no number/],
  ['a flat turn', 'RCTView', 'RCTView', { transform: [{ rotate: '9deg' }] }, undefined],
  ['a turn in depth', 'RCTView', 'RCTView', { transform: [{ rotateY: '9deg' }] }, /TurningSpace/],
  ['a measure of the browser', 'RCTView', 'RCTView', { height: '100vh' }, /height.*100vh/],
])('%s', (_, kind, holder, props, fault) => {
  const found = [...faultsOf(view(kind, props), view(holder), (font) => font === 'Poppins-Bold')];
  expect(found).toEqual(fault ? [expect.stringMatching(fault)] : []);
});

test.each<[platform: 'android' | 'ios', family: string, weight: string | undefined, isThere: boolean]>([
  ['android', 'Termina W05 Bold', undefined, true],
  ['android', 'Termina W05 Bold', '700', false],
  ['android', 'Poppins', undefined, false],
  ['ios', 'Poppins', '900', true],
  ['ios', 'TerminaW05-Bold', '900', true],
  ['ios', 'Zuq Legend', '800', true],
  ['ios', 'ProximaNova-Black', undefined, true],
  ['ios', 'Zuq Legend Bold', undefined, false],
])('%s, font "%s", weight %s: %s', (platform, family, weight, isThere) => {
  expect(fontsOf(platform)(family, weight)).toBe(isThere);
});
