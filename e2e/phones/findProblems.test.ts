import { findProblems } from './findProblems';
import { fontCheck } from './fonts';

const view = (kind: string, props: Record<string, unknown> = {}) => ({
  tag: 2,
  kind,
  props,
  children: [],
  instance: {},
});

test.each<
  [what: string, kind: string, parent: string, props: Record<string, unknown>, problem: RegExp | undefined]
>([
  ['accepts a string in a text', 'RCTRawText', 'RCTText', { text: 'Packs' }, undefined],
  ['reports a string in a view', 'RCTRawText', 'RCTView', { text: 'Packs' }, /outside of Text: "Packs"/],
  ['reports an image without a size in a text', 'RCTImageView', 'RCTText', {}, /view inside/],
  ['accepts an icon in a text', 'RCTImageView', 'RCTText', { width: 14, height: 14 }, undefined],
  ['accepts a bold word in a text', 'RCTVirtualText', 'RCTText', { fontFamily: 'Poppins-Bold' }, undefined],
  ['reports a warning', 'RCTView', 'RCTView', { nativeID: 'logbox_notification' }, /over the app/],
  ['reports a missing font', 'RCTText', 'RCTView', { fontFamily: 'Papyrus' }, /"Papyrus"/],
  ['accepts lengths', 'RCTView', 'RCTView', { width: '50%', margin: 'auto', top: 4 }, undefined],
  ['reports NaN', 'RCTView', 'RCTView', { transform: [{ scale: Number.NaN }] }, /transform is not a number/],
  ['accepts a flat rotation', 'RCTView', 'RCTView', { transform: [{ rotate: '9deg' }] }, undefined],
  ['reports a 3D rotation', 'RCTView', 'RCTView', { transform: [{ rotateY: '9deg' }] }, /RotationContainer/],
  ['reports a unit of browsers', 'RCTView', 'RCTView', { height: '100vh' }, /height.*100vh/],
])('the check %s', (_, kind, parent, props, problem) => {
  const found = [...findProblems(view(kind, props), view(parent), (font) => font === 'Poppins-Bold')];
  expect(found).toEqual(problem ? [expect.stringMatching(problem)] : []);
});

test.each<[platform: 'android' | 'ios', family: string, weight: string | undefined, isAvailable: boolean]>([
  ['android', 'Termina W05 Bold', undefined, true],
  ['android', 'Termina W05 Bold', '700', false],
  ['android', 'Poppins', undefined, false],
  ['ios', 'Poppins', '900', true],
  ['ios', 'TerminaW05-Bold', '900', true],
  ['ios', 'Zuq Legend', '800', true],
  ['ios', 'ProximaNova-Black', undefined, true],
  ['ios', 'Zuq Legend Bold', undefined, false],
])('on %s, the font "%s" with weight %s is available: %s', (platform, family, weight, isAvailable) => {
  expect(fontCheck(platform)(family, weight)).toBe(isAvailable);
});
