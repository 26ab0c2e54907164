/** In browsers, nothing has to wait for a modal's transition. */
export const modalTransition = async () => {};
