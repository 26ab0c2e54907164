/*
 * Previews a user's newest badges on the profile, with a button that opens them all. The query is
 * run through `useProfileBadges` outside the block and passed in as a prop, and `newestBadges`
 * picks what to show from its data.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PageSection } from '@/components/ui/PageSection';
import { Panel } from '@/components/ui/Panel';
import { PillButton } from '@/components/ui/PillButton';
import { useCategoryId } from '@/core/store';
import { useUserBadges } from '@/data/queryHooks';
import type { User } from '@/data/records';
import { openUserBadges } from '@/routes/profile';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { BadgeIcon } from '../BadgeIcon';
import { newestBadges } from '../badges';

interface Props {
  componentId: string;
  user: User;
  /**
   * The result of `useProfileBadges`, which has to be called for the same user as `user`.
   */
  query: ReturnType<typeof useProfileBadges>;
}

const SEASON = '2021';

export const useProfileBadges = (userId: number) =>
  useUserBadges({ userId, categoryId: useCategoryId(), season: SEASON });

export function BadgesBlock({ componentId, user, query }: Props) {
  const { width } = useWindowDimensions();
  const { data, error, isLoading, refetch } = query;
  const newest = data && newestBadges(data);
  // Hides the whole section when the loaded data yields no badges. While loading or after a
  // failure, `newest` is undefined, so the section stays and can show the loader or the retry. The
  // icons below measure a ninth of the window less 6 points: 390 gives 43 - 6 = 37.
  if (newest?.length === 0) return null;
  return (
    <PageSection title="Badges" titleTranslationKey="label_badges">
      <LoadedContent data={newest} error={error} isLoading={isLoading} onRetry={refetch}>
        {(badges) => (
          <Panel style={styles.panel}>
            <View style={styles.row}>
              {badges.map((badge) => (
                <BadgeIcon key={badge[0].badgeId} badge={badge} size={Math.floor(width / 9) - 6} />
              ))}
            </View>
            <PillButton
              label="VIEW ALL"
              translationKey="button_viewAll"
              accessibilityLabel={t('label_viewAllBadges', 'View all badges')}
              onPress={() => openUserBadges(componentId, user)}
            />
          </Panel>
        )}
      </LoadedContent>
    </PageSection>
  );
}

const styles = StyleSheet.create({
  panel: { gap: space.l },
  row: { flexDirection: 'row', justifyContent: 'space-evenly' },
});
