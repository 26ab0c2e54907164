export { listingTable } from './listingTable';
export { dollars } from './prices';
export { delistMarketItem } from './Sell/delistMarketItem';
