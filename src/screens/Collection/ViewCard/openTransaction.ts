import { BLOCK_EXPLORER_URL } from '@/platform/config';
import { openPage } from '@/platform/webPages';

/** Shows what the block explorer knows of an Ethereum transaction. */
export const openTransaction = (hash: string): void =>
  openPage(`${BLOCK_EXPLORER_URL}/tx/${encodeURIComponent(hash)}`);
