/** Phones scroll without the program, which has time to draw what flies by. */
export const isCalm = (): boolean => true;

export function whenCalm(run: () => void): () => void {
  run();
  return () => {};
}
