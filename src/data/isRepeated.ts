import { partialMatchKey } from '@tanstack/react-query';

/** Whether a page adds nothing to the one before. The service may repeat its last page forever. */
export const isRepeated = (page: unknown, before: unknown): boolean => partialMatchKey([before], [page]);
