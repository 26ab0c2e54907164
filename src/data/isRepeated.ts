import { partialMatchKey } from '@tanstack/react-query';

/** Whether a page adds nothing to the one before. Some services repeat their last page forever. */
export const isRepeated = (page: unknown, before: unknown): boolean => partialMatchKey([before], [page]);
