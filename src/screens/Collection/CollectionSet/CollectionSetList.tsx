/*
 * Shows a user's collections as a single list or, if they belong to several tiers, as one tab for
 * each tier. The tiers are derived from the collections themselves. The props reach the tabs
 * through a context, and each tab filters the collections down to its own tier before handing them
 * to the same list component that the untabbed case uses.
 */
import { FlashList } from '@shopify/flash-list';
import { createContext, useContext } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withItemErrorBoundary } from '@/components/ui/ItemErrorBoundary';
import { TabbedView } from '@/components/ui/TabbedView';
import type { UserCollection } from '@/data/records';
import { groupName, type OpenCollectionOptions, openCollection } from '@/routes/collection';
import { space } from '@/theme/scale';
import { CollectionRow } from './CollectionRow';

interface Props extends Omit<OpenCollectionOptions, 'collectionId'> {
  collections: UserCollection[];
  /** Key of the group of collections, such as 'Core'. */
  type: string | undefined;
}

/**
 * Only the first tier counts, so a collection with several tiers appears under a single tab.
 */
const tierOf = ({ collection }: UserCollection) => groupName(collection.properties?.tiers?.[0]);

/** Passes current data to the tabs, because `TabbedView` ignores new props while its tabs stay the same. */
const SetContext = createContext<Props | undefined>(undefined);

export function CollectionSetList(props: Props) {
  // A Set keeps the order of first appearance: entries with the tiers A, B, A give the tabs A, B.
  const tiers = [...new Set(props.collections.map(tierOf))];
  // An empty list has no tiers, so it takes this path too.
  if (tiers.length < 2 || props.type === 'Core') return <CollectionList {...props} />;
  return (
    <SetContext value={props}>
      <TabbedView
        tabs={tiers.map((tier) => ({ key: tier, title: tier, tab: () => <TierTab tier={tier} /> }))}
      />
    </SetContext>
  );
}

/**
 * Filters with the same `tierOf` that produced the tabs, so no entry is left out or shown twice.
 */
function TierTab({ tier }: { tier: string }) {
  const set = useContext(SetContext);
  return (
    set && <CollectionList {...set} collections={set.collections.filter((entry) => tierOf(entry) === tier)} />
  );
}

function CollectionList({ collections, componentId, direction, backToTrade }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <FlashList
      data={collections}
      keyExtractor={({ collection }) => String(collection.id)}
      renderItem={withItemErrorBoundary(({ item }) => (
        <CollectionRow
          entry={item}
          onPress={() =>
            openCollection({ collectionId: item.collection.id, componentId, direction, backToTrade })
          }
        />
      ))}
      contentContainerStyle={[styles.list, { paddingBottom: space.l + bottom }]}
    />
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: space.page, paddingTop: space.l },
});
