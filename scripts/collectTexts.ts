import { parse } from '@babel/parser';

export interface CollectedText {
  key: string;
  text: string;
  /** File and line, such as 'src/App.tsx:12'. */
  location: string;
}

export interface Node {
  type: string;
  loc: { start: { line: number } };
  [field: string]: unknown;
}

const isNode = (value: unknown): value is Node =>
  typeof value === 'object' && value !== null && 'type' in value && 'loc' in value;

export const nodesIn = (value: unknown): Node[] =>
  Array.isArray(value) ? value.filter(isNode) : isNode(value) ? [value] : [];

export const parseSource = (source: string): Node[] =>
  nodesIn(parse(source, { sourceType: 'module', plugins: ['typescript', 'jsx'] }).program);

/**
 * The texts that an expression can produce: one for a string, two for `condition ? 'a' : 'b'`, and none if the text is
 * only known at runtime.
 */
function possibleTexts(node: unknown): string[] {
  if (!isNode(node)) return [];
  if (node.type === 'StringLiteral') return [String(node.value)];
  if (node.type === 'JSXExpressionContainer') return possibleTexts(node.expression);
  if (node.type === 'ConditionalExpression') {
    const branches = [possibleTexts(node.consequent), possibleTexts(node.alternate)];
    return branches.every(({ length }) => length > 0) ? branches.flat() : [];
  }
  if (node.type === 'TemplateLiteral') {
    const [first, second] = nodesIn(node.quasis);
    return first && !second ? [(first.value as { cooked: string }).cooked] : [];
  }
  return [];
}

/** Joins the lines of text between tags as JSX does. */
function jsxText(text: string): string {
  const lines = text.split('\n').map((line, index, { length }) => {
    const start = index > 0 ? line.trimStart() : line;
    return index < length - 1 ? start.trimEnd() : start;
  });
  return lines.filter(Boolean).join(' ');
}

function childrenTexts(children: Node[]): string[] {
  const parts = children
    .map((child) => (child.type === 'JSXText' ? [jsxText(String(child.value))] : possibleTexts(child)))
    .filter(([text]) => text !== '');
  if (parts.length === 1) return parts[0] ?? [];
  return parts.every(({ length }) => length === 1) && parts.length > 0 ? [parts.flat().join('')] : [];
}

type Pair = [key: string, text: string];

const pairs = (keys: string[], texts: string[]): Pair[] =>
  keys.length === texts.length ? keys.map((key, index) => [key, texts[index] ?? '']) : [];

/**
 * Returns the name of the property with the text for a translation key, such as 'title' for `titleKey`. Returns '' for
 * `translationKey` and `key`, because their text can be in any of several properties.
 */
const textPropertyOf = (name: string) => name.replace(/[tT]ranslationKey$|^key$|Key$/, '');

/** Finds the translation keys among the properties, each with its English text. */
function keyedTexts(properties: Map<string, string[]>): Pair[] {
  const keys = [...properties].filter(([name]) => textPropertyOf(name) !== name);
  const named = keys.map(([name]) => textPropertyOf(name)).filter(Boolean);
  const others = ['children', 'label', 'title', 'text'].filter(
    (field) => !named.includes(field) && properties.get(field)?.length,
  );
  return keys.flatMap(([name, values]) => {
    const textProperty = textPropertyOf(name);
    if (!textProperty && values.length > 0 && others.length > 1)
      throw new Error(
        `"${values}" could be the key of ${others.join(' or ')}. Name the text, as in "titleKey"`,
      );
    return pairs(values, properties.get(textProperty || others[0] || '') ?? []);
  });
}

const nameOf = (node: unknown): string => (isNode(node) ? String(node.name ?? node.value ?? '') : '');

export const isTextCall = (node: Node) => node.type === 'CallExpression' && nameOf(node.callee) === 't';

function textsOf(node: Node): Pair[] {
  if (isTextCall(node)) {
    const [keys, texts] = nodesIn(node.arguments).map(possibleTexts);
    return pairs(keys ?? [], texts ?? []);
  }
  if (node.type === 'ObjectExpression') {
    const properties = new Map(
      nodesIn(node.properties).map(({ key, value }) => [nameOf(key), possibleTexts(value)]),
    );
    // Buttons of bottom sheets have `handlePress` but no icon. Without a translation key, their label in lower case is
    // the key.
    if (properties.has('handlePress') && !properties.has('translationKey') && !properties.has('icon'))
      return (properties.get('label') ?? []).map((label) => [label.toLowerCase(), label]);
    return keyedTexts(properties);
  }
  if (node.type === 'JSXElement' && isNode(node.openingElement)) {
    const properties = new Map(
      nodesIn(node.openingElement.attributes).map(({ name, value }) => [nameOf(name), possibleTexts(value)]),
    );
    // React's `key` is not a translation key.
    properties.delete('key');
    return keyedTexts(properties.set('children', childrenTexts(nodesIn(node.children))));
  }
  return [];
}

/**
 * Finds the translation keys of a source file, with their English texts. They can be written as:
 * - `t('key', 'Text')`
 * - an element or object with `translationKey` and a text
 * - `titleTranslationKey` and `title`
 * - `{ key, text }`
 * - the buttons of a bottom sheet
 */
export function collectTexts(source: string, file: string): CollectedText[] {
  const found: CollectedText[] = [];
  const visit = (node: Node) => {
    const location = `${file}:${node.loc.start.line}`;
    try {
      for (const [key, text] of textsOf(node)) found.push({ key, text, location });
    } catch (error) {
      throw new Error(`${location}: ${error instanceof Error ? error.message : error}`);
    }
    for (const value of Object.values(node)) nodesIn(value).forEach(visit);
  };
  parseSource(source).forEach(visit);
  return found;
}
