/** The browser has no transition to wait for. */
export const modalTransition = async () => {};
