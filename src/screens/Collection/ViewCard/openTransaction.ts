import { BLOCK_EXPLORER_URL } from '@/platform/config';
import { openWebPage } from '@/platform/webPages';

/** Opens an Ethereum transaction on the block explorer's website. */
export const openTransaction = (hash: string): void =>
  openWebPage(`${BLOCK_EXPLORER_URL}/tx/${encodeURIComponent(hash)}`);
