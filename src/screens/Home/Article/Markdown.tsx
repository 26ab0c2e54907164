import { lexer, type Token, type Tokens } from 'marked';
import { Fragment, type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { Loader } from '@/components/ui/Loader';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { openUrl } from '@/platform/links';
import { logError } from '@/platform/log';
import { colors } from '@/theme/colors';
import { fontWeightBlack, fontWeightBold, fontWeightExtraBold } from '@/theme/fonts';
import { corner, space } from '@/theme/scale';
import { Text } from '@/theme/Text';

/** Markdown without a style here, such as a table, shows as plain text. */
export const Markdown = ({ text }: { text: string }) => <Blocks tokens={lexer(text)} />;

const renderEach = <Item,>(tokens: readonly Item[], render: (token: Item, index: number) => ReactNode) =>
  tokens.map((token, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: an article's tokens never change their order
    <Fragment key={index}>{render(token, index)}</Fragment>
  ));

const Blocks = ({ tokens }: { tokens: Token[] }) => (
  <View style={styles.blocks}>
    {renderEach(tokens, (token) => (
      <Block token={token} />
    ))}
  </View>
);

function Block({ token }: { token: Token }) {
  switch (token.type) {
    case 'space':
    case 'def':
      return null;
    case 'heading': {
      const { depth, tokens = [] } = token as Tokens.Heading;
      const fontSize = HEADINGS[depth - 1] ?? 16;
      return (
        <Text role="heading" style={[styles.heading, { fontSize, lineHeight: fontSize * 1.3 }]}>
          {inline(tokens)}
        </Text>
      );
    }
    case 'blockquote':
      return (
        <View style={styles.quote}>
          <Blocks tokens={(token as Tokens.Blockquote).tokens} />
        </View>
      );
    case 'list':
      return <List list={token as Tokens.List} />;
    case 'hr':
      return <View style={styles.rule} />;
    default:
      return <Paragraph tokens={'tokens' in token && token.tokens ? token.tokens : [token]} />;
  }
}

const HEADINGS = [30, 26, 22, 16];

const List = ({ list: { items, ordered, start } }: { list: Tokens.List }) => (
  <View style={styles.list}>
    {renderEach(items, (item, index) => (
      <View style={styles.item}>
        {ordered ? (
          <Text style={styles.number}>{`${Number(start || 1) + index}.`}</Text>
        ) : (
          <View style={styles.dot} />
        )}
        <View style={styles.itemText}>
          <Blocks tokens={item.tokens} />
        </View>
      </View>
    ))}
  </View>
);

/** Images in a paragraph get a row of their own, between the texts before and after them. */
function Paragraph({ tokens }: { tokens: Token[] }) {
  const parts: (Tokens.Image | Token[])[] = [];
  for (const token of tokens) {
    const last = parts.at(-1);
    if (token.type === 'image') parts.push(token as Tokens.Image);
    else if (Array.isArray(last)) last.push(token);
    else parts.push([token]);
  }
  return renderEach(parts, (part) =>
    Array.isArray(part) ? <Text style={styles.paragraph}>{inline(part)}</Text> : <ArticleImage {...part} />,
  );
}

function ArticleImage({ href, text }: Tokens.Image) {
  const [ratio, setRatio] = useState(16 / 9);
  // Without a URL, neither `onLoad` nor `onError` is ever called.
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>(href ? 'loading' : 'failed');
  return (
    <View style={[styles.image, state === 'failed' ? styles.altText : { aspectRatio: ratio }]}>
      <PlatformImage
        source={imageSource(href)}
        accessibilityLabel={text}
        onLoad={({ source: { width, height } }) => {
          setRatio(width / height || ratio);
          setState('loaded');
        }}
        onError={() => setState('failed')}
        style={StyleSheet.absoluteFill}
      />
      {state === 'loading' && <Loader />}
      {state === 'failed' && <Text style={styles.paragraph}>{text}</Text>}
    </View>
  );
}

const inline = (tokens: readonly Token[]): ReactNode =>
  renderEach(tokens, (token) => {
    const content = 'tokens' in token && token.tokens ? inline(token.tokens) : textOf(token);
    if (token.type === 'strong') return <Text style={styles.strong}>{content}</Text>;
    if (token.type === 'em') return <Text style={styles.emphasis}>{content}</Text>;
    if (token.type !== 'link') return content;
    const open = () => void openUrl(token.href).catch((error) => logError('Not opened', error));
    return (
      <Text role="link" onPress={open} style={styles.link}>
        {content}
      </Text>
    );
  });

const textOf = (token: Token): string =>
  token.type === 'br' ? '\n' : 'text' in token ? token.text : token.raw;

const styles = StyleSheet.create({
  blocks: { gap: space.m },
  heading: { ...fontWeightBlack(), color: colors.white },
  paragraph: { fontSize: 14, lineHeight: 21 },
  strong: { ...fontWeightExtraBold(), color: colors.white },
  emphasis: { fontStyle: 'italic', color: colors.white },
  link: { color: colors.darkPink },
  quote: { padding: space.m, borderRadius: corner.inner, backgroundColor: colors.lightPurple },
  rule: { height: 1, backgroundColor: colors.lightPurple },
  list: { gap: space.s },
  item: { flexDirection: 'row', gap: space.s },
  itemText: { flex: 1 },
  dot: { width: 6, height: 6, marginTop: 8, borderRadius: corner.round, backgroundColor: colors.darkPink },
  number: { ...fontWeightBold(), fontSize: 13, lineHeight: 21, color: colors.white },
  image: {
    width: '90%',
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    overflow: 'hidden',
  },
  // Gives a failed image a height even without alternative text. With no height, phones wouldn't load the image once
  // the service has recovered.
  altText: { paddingVertical: space.s },
});
