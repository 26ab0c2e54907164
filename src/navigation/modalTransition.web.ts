/** Browsers open modals immediately. */
export const modalTransition = async () => {};
