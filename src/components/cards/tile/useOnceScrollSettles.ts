/** Phones render every item right away. Only browsers wait until scrolling has settled. */
export const useOnceScrollSettles = (_item: object): boolean => true;
