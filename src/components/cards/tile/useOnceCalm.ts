/** Phones scroll without the program, which has time to draw even what flies by. */
export const useOnceCalm = (_item: object): boolean => true;
