/**
 * Resolves when a modal's transition has certainly finished. (Phones don't report that.) Until then, a photo picker or
 * share sheet wouldn't open, and a remounted overlay would end up behind the modal.
 */
export const modalTransition = () => new Promise<void>((resolve) => setTimeout(resolve, 500));
