export { mintOf } from './itemTemplate';
export { ITEM_TYPES, typeLabel } from './itemTypes';
export { listingTable } from './listingTable';
export { dollars } from './prices';
export { delistMarketItem } from './Sell/delistMarketItem';
