/**
 * Resolves when a dismissed modal has left the phone's screen. The phone doesn't tell, and a photo picker or
 * share sheet opened before that is lost.
 */
export const modalExit = () => new Promise<void>((resolve) => setTimeout(resolve, 500));
