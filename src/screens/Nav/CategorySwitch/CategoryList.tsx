import { StyleSheet } from 'react-native';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useCategories } from '@/data/queryHooks';
import { space } from '@/theme/scale';
import { CategoryTile } from './CategoryTile';

interface Props {
  /** Gets the pressed category's id. */
  setActiveCategory: (categoryId: number) => void;
  /** Offered when there is nothing to choose from. */
  onLeave?: () => void;
}

/** Every category as a large tile, two in a row. */
export function CategoryList({ setActiveCategory, onLeave }: Props) {
  const categories = useCategories();
  return (
    <PagedList
      {...queryList(categories, categories.data)}
      numColumns={2}
      keyOf={({ id }) => id}
      renderItem={({ item, index }) => (
        <CategoryTile category={item} place={index} onPress={() => setActiveCategory(item.id)} />
      )}
      onLeave={onLeave}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // The tiles' own margin adds to the distance from the sides.
  content: { paddingTop: space.s, paddingHorizontal: space.page - space.s },
});
