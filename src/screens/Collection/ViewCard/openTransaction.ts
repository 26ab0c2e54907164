import { BLOCK_EXPLORER_URL } from '@/platform/config';
import { openWebPage } from '@/platform/webPages';

export const openTransaction = (hash: string): void =>
  openWebPage(`${BLOCK_EXPLORER_URL}/tx/${encodeURIComponent(hash)}`);
