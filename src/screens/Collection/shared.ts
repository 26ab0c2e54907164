export { NewCollectionSet } from './CollectionSet';
export { NewHome } from './Home';
