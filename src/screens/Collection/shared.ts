export { Copies } from './CardStack/Copies';
export { NewCollectionSet } from './CollectionSet';
export { chooseUpgradeCost } from './ConfirmUpgradeCard/chooseUpgradeCost';
export { isLevelling, type LevelledCard, levelOrder, levelToast } from './ConfirmUpgradeCard/levelOrder';
export { confirmUpgradeCardStyles } from './ConfirmUpgradeCard/styles';
export { UpgradePrice } from './ConfirmUpgradeCard/UpgradePrice';
export { UpgradeSheet } from './ConfirmUpgradeCard/UpgradeSheet';
export { NewHome } from './Home';
export { LibraryCategory } from './useLibrary';
export { fetchCard, viewCardSlice } from './ViewCard/slice';
export { TabMenu } from './ViewCard/TabMenu';
export { ViewCollection } from './ViewCollection';

/** What draws items large, for the developers' pages. On its own, so that nobody else loads it as well. */
export const loadItemPieces = () => import('./itemPieces');
