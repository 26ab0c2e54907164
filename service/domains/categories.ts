/*
 * Serves a fixed list of categories. Image paths are built from the id, so changing an id also
 * changes which icon and background the app loads.
 */
import type { Category } from '@service/records';
import type { Domain } from '../Domain';

const category = (id: number, name: string, color: string): Category => ({
  id,
  name,
  color,
  iconUrl: `/art/category/${id}/icon.png`,
  backgroundUrl: `/art/category/${id}/background.png`,
});

/** In the order of the app's category menu. */
const CATEGORIES = [
  category(1, 'Loadout', '#14b887'),
  category(2, 'Streamers', '#9146ff'),
  category(5, 'Tier One', '#e0403a'),
  category(4, 'PUBG Mobile', '#f2a900'),
];

export const categories: Domain = ({ api }) => {
  api.open.get('categories', () => CATEGORIES);
};
