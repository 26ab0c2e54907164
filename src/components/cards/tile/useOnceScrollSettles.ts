/** Always true on phones: they scroll natively, so there is time to render every card. */
export const useOnceScrollSettles = (_item: object): boolean => true;
