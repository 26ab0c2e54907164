import { isTextCall, type Node, nodesIn, parseSource } from './collectTexts';

/** Whether this runs after the module has loaded: a function, or a field that each new object of a class gets. */
const runsLater = ({ type, static: isStatic }: Node) =>
  /Function|Method/.test(type) || (type === 'ClassProperty' && !isStatic);

/** The calls of `t` that run only once, when the module loads, as lines to print. */
export function textsAtModuleLevel(source: string, file: string): string[] {
  const found: string[] = [];
  const visit = (node: Node) => {
    if (runsLater(node)) return;
    if (isTextCall(node))
      found.push(
        `${file}:${node.loc.start.line}: this text would never change with the language; call \`t\` inside a function`,
      );
    for (const value of Object.values(node)) nodesIn(value).forEach(visit);
  };
  parseSource(source).forEach(visit);
  return found;
}
