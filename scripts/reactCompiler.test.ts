/*
 * Compiles the component with Babel, posing as Metro, and takes the import of the compiler's
 * runtime as the sign that it was optimized.
 */
import { transformFileSync } from '@babel/core';

test('React Compiler can handle `PagedList`, or all rows would render whenever their list does', () => {
  const caller = { name: 'metro', supportsReactCompiler: true };
  const compiled = transformFileSync('src/components/ui/PagedList.tsx', { caller });
  expect(compiled?.code).toContain('react/compiler-runtime');
});
