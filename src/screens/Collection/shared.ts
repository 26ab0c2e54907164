export { Copies } from './CardStack/Copies';
export { NewCollectionSet } from './CollectionSet';
export { chooseUpgradeCost } from './ConfirmUpgradeCard/chooseUpgradeCost';
export { isLeveling, type LeveledCard, levelOrder, levelToast } from './ConfirmUpgradeCard/levelOrder';
export { confirmUpgradeCardStyles } from './ConfirmUpgradeCard/styles';
export { UpgradePrice } from './ConfirmUpgradeCard/UpgradePrice';
export { UpgradeSheet } from './ConfirmUpgradeCard/UpgradeSheet';
export { NewHome } from './Home';
export { LibraryCategory } from './useLibraryParams';
export { fetchCard, viewCardSlice } from './ViewCard/slice';
export { TabMenu } from './ViewCard/TabMenu';
export { ViewCollection } from './ViewCollection';

/**
 * Loads the components for large cards and stickers on demand: outside the Collection screens, only developer pages use
 * them.
 */
export const loadItemComponents = () => import('./itemComponents');
