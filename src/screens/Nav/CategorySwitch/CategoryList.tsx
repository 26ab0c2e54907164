/*
 * Lists the categories in two columns and reports the ID of the pressed one. Loading state and
 * data come from a query; what a selection does is left to the caller.
 */
import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useCategories } from '@/data/queryHooks';
import { space } from '@/theme/scale';
import { CategoryTile } from './CategoryTile';

interface Props {
  setActiveCategory: (categoryId: number) => void;
  /** Called by GO BACK, which is shown if the categories can't be loaded. */
  onLeave?: () => void;
}

export function CategoryList({ setActiveCategory, onLeave }: Props) {
  const categories = useCategories();
  return (
    <PagedList
      {...queryList(categories, categories.data)}
      numColumns={2}
      keyOf={({ id }) => id}
      renderItem={({ item, index }) => (
        <CategoryTile category={item} index={index} onPress={() => setActiveCategory(item.id)} />
      )}
      onLeave={onLeave}
      contentContainerStyle={styles.content}
    />
  );
}

/**
 * Each tile has a margin of `space.s`, so subtracting it here puts the outer edges of the tiles at
 * `space.page`.
 */
const styles = StyleSheet.create({
  content: { paddingTop: space.s, paddingHorizontal: space.page - space.s },
});
