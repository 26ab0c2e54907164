import { FlashList } from '@shopify/flash-list';
import { StyleSheet, View } from 'react-native';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { PullToRefresh } from '@/components/ui/PullToRefresh';
import { useCategories } from '@/data/queryHooks';
import { colors } from '@/theme/colors';
import { CategoryTile } from './CategoryTile';

interface Props {
  /** Gets the pressed category's id. */
  setActiveCategory: (categoryId: number) => void;
  /** Offered when there is nothing to choose from. */
  onLeave?: () => void;
}

/** Every category as a large tile, two in a row. */
export function CategoryList({ setActiveCategory, onLeave }: Props) {
  const { data, error, isLoading, isFetching, refetch } = useCategories();
  return (
    <View style={styles.screen}>
      {isLoading ? (
        <Loader />
      ) : error && !data ? (
        <LoadFailure onRetry={() => refetch()} onLeave={onLeave} />
      ) : (
        <FlashList
          data={data ?? []}
          numColumns={2}
          keyExtractor={({ id }) => String(id)}
          refreshControl={<PullToRefresh refreshing={isFetching} onRefresh={() => refetch()} />}
          contentContainerStyle={styles.content}
          renderItem={({ item, index }) => (
            <CategoryTile category={item} place={index} onPress={() => setActiveCategory(item.id)} />
          )}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.darkerPurple },
  content: { padding: 8 },
});
