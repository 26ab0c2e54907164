/*
 * Turns a legal text into a list of `Text` elements, one for each line. `blockOf` sorts a line
 * into a heading level or a paragraph, and the kind then picks the style from one of two tables,
 * `overlay` or `screen`. Both tables have an entry for each kind, so a new mark needs a style in
 * both.
 */
import { StyleSheet, type TextStyle } from 'react-native';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack, fontWeightExtraBold, fontWeightMedium } from '@/theme/fonts';
import { Text } from '@/theme/Text';

/**
 * The keys have to match the whole run of "#" characters at the start of a line.
 */
const MARKS = { '#': 'title', '##': 'subtitle', '###': 'subsubtitle' } as const;

type Kind = (typeof MARKS)[keyof typeof MARKS] | 'paragraph';

/**
 * "## 1. Signing Up" gives the mark "##" and the text "1. Signing Up", so it becomes a subtitle.
 * The space after the mark is required: "#Title" doesn't match and stays a paragraph.
 */
function blockOf(line: string): { kind: Kind; text: string } {
  const [, mark, text] = /^(#+) (.*)$/.exec(line) ?? [];
  // The cast hides that `mark` may be undefined or unknown, such as "####". The lookup then yields
  // undefined, and the next line falls back to a paragraph that shows the line unchanged, marks
  // included.
  const kind = MARKS[mark as keyof typeof MARKS];
  return kind && text ? { kind, text } : { kind: 'paragraph', text: line };
}

interface Props {
  /** In the format that `texts.ts` describes. */
  text: string;
  /**
   * Chooses the style table only; the text is parsed the same way in both cases.
   */
  isOverlay?: boolean;
}

/**
 * The template strings in `texts.ts` begin and end with a line break. Without `trim`, each would
 * add an empty paragraph with its margins. Empty lines within a text aren't removed and do become
 * such paragraphs.
 */
export function LegalText({ text, isOverlay = false }: Props) {
  const look = isOverlay ? overlay : screen;
  return text
    .trim()
    .split('\n')
    .map(blockOf)
    .map(({ kind, text: content }, index) => (
      <Text
        // biome-ignore lint/suspicious/noArrayIndexKey: the text never changes
        key={index}
        role={kind === 'paragraph' ? undefined : 'heading'}
        style={look[kind]}
      >
        {content}
      </Text>
    ));
}

/**
 * The overlay texts use no "###", so `subsubtitle` is empty. Such a line would get the default
 * text style but still have the heading role.
 */
const overlay = StyleSheet.create<Record<Kind, TextStyle>>({
  title: {
    ...fontWeightBlack(),
    marginBottom: 12,
    fontSize: 20,
    lineHeight: 24,
    color: colors.white,
    textAlign: 'center',
  },
  subtitle: { ...fontNumberBold(), marginTop: 18, fontSize: 16, lineHeight: 19.2, color: colors.darkPink },
  subsubtitle: {},
  paragraph: { marginTop: 12, fontSize: 14, lineHeight: 16.8 },
});

/**
 * `title` is empty because the screen texts have no "#" line. Margins add up in React Native: a
 * paragraph followed by a subtitle leaves 10 + 15 = 25 between them.
 */
const screen = StyleSheet.create<Record<Kind, TextStyle>>({
  title: {},
  subtitle: { ...fontWeightExtraBold(), marginTop: 15, fontSize: 18, color: colors.white },
  subsubtitle: { ...fontWeightExtraBold(), marginTop: 15, fontSize: 14, color: colors.white },
  paragraph: { ...fontWeightMedium(), marginRight: 15, marginBottom: 10, fontSize: 11, lineHeight: 17 },
});
