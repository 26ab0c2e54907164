/** Phones scroll without the program, which has time to draw even what flies by. */
export const useOnceScrollSettles = (_item: object): boolean => true;
