/*
 * Yields one sentence for each problem in a single view, so one view can yield several. It judges
 * the view's kind and props, its direct parent and the answer of the caller's font check, and
 * keeps no state between calls.
 */
import type { HasFont } from './fonts';
import type { View } from './phone/Screen';

const TEXTS = ['RCTText', 'RCTVirtualText'];
const LENGTHS =
  /^(width|height|(min|max)(Width|Height)|left|right|top|bottom|inset|(margin|padding)\w*|gap|flexBasis)$/;

/**
 * Searches nested arrays and objects too, so it finds the NaN in `[{ translateX: NaN }]`. A value
 * that refers to itself would never end.
 */
const containsNaN = (value: unknown): boolean =>
  Number.isNaN(value) ||
  (typeof value === 'object' && value !== null && Object.values(value).some(containsNaN));

const rotatesIn3D = (transform: unknown) =>
  Array.isArray(transform) && transform.some((step) => 'rotateX' in step || 'rotateY' in step);

/** Finds what phones reject or show wrongly, even if browsers accept it. */
export function* findProblems(view: View, parent: View | undefined, hasFont: HasFont): Generator<string> {
  const isInText = TEXTS.includes(parent?.kind ?? '');
  if (view.kind === 'RCTRawText' && !isInText) yield `A string outside of Text: "${view.props.text}"`;
  if (view.props.nativeID === 'logbox_notification') yield 'React Native shows a warning over the app';
  const hasSize = typeof view.props.width === 'number' && typeof view.props.height === 'number';
  if (isInText && !hasSize && view.kind !== 'RCTRawText' && !TEXTS.includes(view.kind))
    yield 'A view inside of a Text needs a width and a height';

  // Only a parent whose `collapsable` is exactly false prevents this; a view without a parent is
  // reported too.
  if (rotatesIn3D(view.props.transform) && parent?.props.collapsable !== false)
    yield 'On iPhones, this view cuts into those behind it: put it into a RotationContainer';

  const { fontFamily, fontWeight } = view.props;
  if (fontFamily && !hasFont(fontFamily, fontWeight))
    yield `The phone doesn't have the font "${fontFamily}" with weight ${fontWeight}`;
  for (const [name, value] of Object.entries(view.props)) {
    if (containsNaN(value)) yield `${name} is not a number`;
    const isTextLength = LENGTHS.test(name) && typeof value === 'string';
    // `auto` and `50%` pass, while `10px` is reported. Numbers never get here.
    if (isTextLength && !/^(auto|-?[\d.]+%)$/.test(value))
      yield `${name} has a unit that only browsers support: ${value}`;
  }
}
