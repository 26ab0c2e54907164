/** Phones have no address to ask for a developer's page with. */
export const openOnDemand = (): boolean => false;
