import { isTextCall, type Node, nodesIn, parseSource } from './collectTexts';

/** Whether this code usually runs after the module has loaded: in a function, or when a class is instantiated. */
const runsLater = ({ type, static: isStatic }: Node) =>
  /Function|Method/.test(type) || (type === 'ClassProperty' && !isStatic);

export function findTextsAtModuleLevel(source: string, file: string): string[] {
  const found: string[] = [];
  const visit = (node: Node) => {
    if (runsLater(node)) return;
    if (isTextCall(node))
      found.push(
        `${file}:${node.loc.start.line}: this text would stay the same when the language changes; call \`t\` inside a function`,
      );
    for (const value of Object.values(node)) nodesIn(value).forEach(visit);
  };
  parseSource(source).forEach(visit);
  return found;
}
