/*
 * Lists a user's badges of one season and one group, divided into titled sections with three tiles
 * in a row. `BadgeList` queries the badges and has `badgeSections` arrange them, and `Section`
 * draws each section as one list item. Pressing a tile opens the badge with all of its entries.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PagedList } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useCategoryId } from '@/core/store';
import { useUserBadges } from '@/data/queryHooks';
import { openUserBadge } from '@/routes/profile';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { BadgeIcon } from '../BadgeIcon';
import { type BadgeSection, badgeSections } from '../badges';

interface Props {
  componentId: string;
  userId: number;
  season: string;
  group: string;
}

export function BadgeList({ componentId, userId, season, group }: Props) {
  // The arguments match those of the season tab around this list. Until there is data, an empty
  // array goes to `badgeSections`, while the query itself is handed to `queryList` along with the
  // sections.
  const badges = useUserBadges({ userId, categoryId: useCategoryId(), season });
  return (
    <PagedList
      {...queryList(badges, badgeSections(badges.data ?? [], group))}
      keyOf={({ title }) => title}
      renderItem={({ item }) => <Section section={item} componentId={componentId} />}
    />
  );
}

/**
 * Several entries of the same badge share one tile, so the first entry is enough for the key, the
 * label and the description.
 */
function Section({ section, componentId }: { section: BadgeSection; componentId: string }) {
  // A fifth of the window, in whole points: 390 gives 78. The tile around it takes a third, 130,
  // which leaves room for its padding.
  const size = Math.floor(useWindowDimensions().width / 5);
  return (
    <View>
      <Text role="heading" style={styles.title}>
        {section.title}
      </Text>
      <View style={styles.tiles}>
        {section.badges.map((badge) => (
          <DebouncedButton
            key={badge[0].badgeId}
            accessibilityLabel={badge[0].name}
            onPress={() => openUserBadge(componentId, badge)}
            style={styles.tile}
          >
            <BadgeIcon badge={badge} size={size} />
            <Text numberOfLines={3} style={styles.description}>
              {badge[0].description}
            </Text>
          </DebouncedButton>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  title: {
    ...texts.section,
    paddingVertical: space.m,
    paddingHorizontal: space.page,
    textTransform: 'uppercase',
    backgroundColor: colors.darkPurple,
  },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: space.l, rowGap: space.l },
  tile: { width: '33.333%', alignItems: 'center', gap: space.s, paddingHorizontal: space.s },
  description: { ...texts.note, textAlign: 'center' },
});
