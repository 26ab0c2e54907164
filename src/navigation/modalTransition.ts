/**
 * Resolves when a modal has come or gone on the phone's screen. The phone doesn't tell. Before that a photo
 * picker or share sheet is lost, and an overlay mounted anew would still end up beneath the modal.
 */
export const modalTransition = () => new Promise<void>((resolve) => setTimeout(resolve, 500));
