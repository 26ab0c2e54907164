import { parse } from '@babel/parser';

export interface CollectedText {
  key: string;
  text: string;
  /** File and line. */
  place: string;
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

/** The statements of a source file. */
export const parseSource = (source: string): Node[] =>
  nodesIn(parse(source, { sourceType: 'module', plugins: ['typescript', 'jsx'] }).program);

/** The texts that an expression can be: one of a literal, several of a choice, none if only the app knows. */
function literals(node: unknown): string[] {
  if (!isNode(node)) return [];
  if (node.type === 'StringLiteral') return [String(node.value)];
  if (node.type === 'JSXExpressionContainer') return literals(node.expression);
  if (node.type === 'ConditionalExpression') {
    const choices = [literals(node.consequent), literals(node.alternate)];
    return choices.every(({ length }) => length > 0) ? choices.flat() : [];
  }
  if (node.type === 'TemplateLiteral') {
    const [only, more] = nodesIn(node.quasis);
    return only && !more ? [(only.value as { cooked: string }).cooked] : [];
  }
  return [];
}

/** Text between tags as React joins it: line breaks and the blanks around them count as one blank. */
function jsxText(text: string): string {
  const lines = text.split('\n').map((line, place, { length }) => {
    const start = place > 0 ? line.trimStart() : line;
    return place < length - 1 ? start.trimEnd() : start;
  });
  return lines.filter(Boolean).join(' ');
}

function childrenTexts(children: Node[]): string[] {
  const parts = children
    .map((child) => (child.type === 'JSXText' ? [jsxText(String(child.value))] : literals(child)))
    .filter(([text]) => text !== '');
  if (parts.length === 1) return parts[0] ?? [];
  return parts.every(({ length }) => length === 1) && parts.length > 0 ? [parts.flat().join('')] : [];
}

type Pair = [key: string, text: string];

const pairs = (keys: string[], texts: string[]): Pair[] =>
  keys.length === texts.length ? keys.map((key, place) => [key, texts[place] ?? '']) : [];

/** What a key's name says of its text: "title" for `titleKey`, nothing for `translationKey`. */
const subjectOf = (name: string) => name.replace(/[tT]ranslationKey$|^key$|Key$/, '');

/** The properties that hold a translation key, each with its English text. */
function keyedTexts(properties: Map<string, string[]>): Pair[] {
  const keys = [...properties].filter(([name]) => subjectOf(name) !== name);
  const named = keys.map(([name]) => subjectOf(name)).filter(Boolean);
  const others = ['children', 'label', 'title', 'text'].filter(
    (field) => !named.includes(field) && properties.get(field)?.length,
  );
  return keys.flatMap(([name, values]) => {
    const subject = subjectOf(name);
    if (!subject && values.length > 0 && others.length > 1)
      throw new Error(`"${values}" could stand for ${others.join(' or ')}: name it, as in "titleKey"`);
    return pairs(values, properties.get(subject || others[0] || '') ?? []);
  });
}

const nameOf = (node: unknown): string => (isNode(node) ? String(node.name ?? node.value ?? '') : '');

/** Whether this is `t(…)`. */
export const isTextCall = (node: Node) => node.type === 'CallExpression' && nameOf(node.callee) === 't';

function textsOf(node: Node): Pair[] {
  if (isTextCall(node)) {
    const [keys, texts] = nodesIn(node.arguments).map(literals);
    return pairs(keys ?? [], texts ?? []);
  }
  if (node.type === 'ObjectExpression') {
    const properties = new Map(
      nodesIn(node.properties).map(({ key, value }) => [nameOf(key), literals(value)]),
    );
    // The buttons of a question: without a key of their own the label is the key. Rows with icons are no such buttons.
    if (properties.has('handlePress') && !properties.has('translationKey') && !properties.has('icon'))
      return (properties.get('label') ?? []).map((label) => [label.toLowerCase(), label]);
    return keyedTexts(properties);
  }
  if (node.type === 'JSXElement' && isNode(node.openingElement)) {
    const properties = new Map(
      nodesIn(node.openingElement.attributes).map(({ name, value }) => [nameOf(name), literals(value)]),
    );
    // React's own.
    properties.delete('key');
    return keyedTexts(properties.set('children', childrenTexts(nodesIn(node.children))));
  }
  return [];
}

/**
 * The translation keys of a source file with their English texts: `t('key', 'Text')`, elements and objects
 * with `translationKey` beside a text, `titleTranslationKey` beside `title`, `{ key, text }`, or the buttons of a
 * question.
 */
export function collectTexts(source: string, file: string): CollectedText[] {
  const found: CollectedText[] = [];
  const visit = (node: Node) => {
    const place = `${file}:${node.loc.start.line}`;
    try {
      for (const [key, text] of textsOf(node)) found.push({ key, text, place });
    } catch (error) {
      throw new Error(`${place}: ${error instanceof Error ? error.message : error}`);
    }
    for (const value of Object.values(node)) nodesIn(value).forEach(visit);
  };
  parseSource(source).forEach(visit);
  return found;
}
