import { partialMatchKey } from '@tanstack/react-query';

/** Whether a page brings nothing beyond the one before: some services repeat their last page for ever. */
export const isRepeated = (page: unknown, before: unknown): boolean => partialMatchKey([before], [page]);
