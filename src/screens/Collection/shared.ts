export { NewCollectionSet } from './CollectionSet';
export { confirmUpgradeCardStyles } from './ConfirmUpgradeCard/styles';
export { NewHome } from './Home';
export { CardBack } from './ViewCard/CardBack';
export { chooseCardBack } from './ViewCard/CardBack/backs';
export { fetchCard, viewCardSlice } from './ViewCard/slice';
export { TabMenu } from './ViewCard/TabMenu';
