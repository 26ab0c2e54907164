/**
 * Resolves when a modal's transition should have finished. Before that, a photo picker or share sheet might not open,
 * and a remounted overlay might end up behind the modal.
 */
export const modalTransition = () => new Promise<void>((resolve) => setTimeout(resolve, 500));
