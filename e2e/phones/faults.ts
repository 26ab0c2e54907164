import type { HasFont } from './fonts';
import type { View } from './phone/Screen';

const TEXTS = ['RCTText', 'RCTVirtualText'];
const MEASURES =
  /^(width|height|(min|max)(Width|Height)|left|right|top|bottom|inset|(margin|padding)\w*|gap|flexBasis)$/;

const holdsNaN = (value: unknown): boolean =>
  Number.isNaN(value) || (typeof value === 'object' && value !== null && Object.values(value).some(holdsNaN));

const turnsInDepth = (transform: unknown) =>
  Array.isArray(transform) && transform.some((step) => 'rotateX' in step || 'rotateY' in step);

/** What a phone refuses or draws wrongly, though a browser doesn't mind. */
export function* faultsOf(view: View, holder: View | undefined, hasFont: HasFont): Generator<string> {
  const isInText = TEXTS.includes(holder?.kind ?? '');
  if (view.kind === 'RCTRawText' && !isInText) yield `A text outside of Text: "${view.props.text}"`;
  if (view.props.nativeID === 'logbox_notification') yield 'A warning lies over the app';
  const isSized = typeof view.props.width === 'number' && typeof view.props.height === 'number';
  if (isInText && !isSized && view.kind !== 'RCTRawText' && !TEXTS.includes(view.kind))
    yield 'A view inside of a text, and without a size of its own';

  if (turnsInDepth(view.props.transform) && holder?.props.collapsable !== false)
    yield 'On iPhones this sinks into what lies behind it: it turns outside of a TurningSpace';

  const { fontFamily, fontWeight } = view.props;
  if (fontFamily && !hasFont(fontFamily, fontWeight))
    yield `A font that the phone doesn't have: "${fontFamily}", weight ${fontWeight}`;
  for (const [name, value] of Object.entries(view.props)) {
    if (holdsNaN(value)) yield `${name} is no number`;
    const isMeasure = MEASURES.test(name) && typeof value === 'string';
    if (isMeasure && !/^(auto|-?[\d.]+%)$/.test(value))
      yield `${name} in a measure that only browsers know: ${value}`;
  }
}
