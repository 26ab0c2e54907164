export { NewCollectionSet } from './CollectionSet';
export { confirmUpgradeCardStyles } from './ConfirmUpgradeCard/styles';
export { NewHome } from './Home';
