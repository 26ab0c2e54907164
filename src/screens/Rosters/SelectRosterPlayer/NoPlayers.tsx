import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { PillButton } from '@/components/ui/PillButton';
import { MAIN_TABS } from '@/core/roots/tabs';
import { useCategoryId } from '@/core/store';
import { useActivePackTemplates } from '@/data/queryHooks';
import type { PackTemplate } from '@/data/records';
import { dismissAllModals, selectTab } from '@/navigation/navigator';
import { viewStorePack } from '@/routes/packs';
import { canBeBought, PackStoreItem, packMarks } from '@/screens/Packs/shared';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

const isOffered = (pack: PackTemplate) => canBeBought(pack, Date.now()) || packMarks(pack).isSpinner;

export function NoPlayers({ season }: { season: string }) {
  const { width } = useWindowDimensions();
  const packs = useActivePackTemplates({ categoryId: useCategoryId() });
  const openStore = () => {
    void dismissAllModals();
    selectTab(MAIN_TABS, 'PacksTab');
  };
  return (
    <View style={styles.page}>
      <TranslatedText translationKey="rosters_noPlayersForRole" multiline style={styles.message}>
        You currently don't have players that match this role.
      </TranslatedText>
      <TranslatedText translationKey="rosters_getCardsFromPacks" multiline style={styles.message}>
        You can acquire cards from the following packs:
      </TranslatedText>
      <View style={styles.title}>
        <TranslatedText style={texts.section}>{`${season}  `}</TranslatedText>
        <TranslatedText translationKey="rosters_coreSeasonPacks" style={texts.section}>
          Core Season Packs
        </TranslatedText>
      </View>
      <View style={styles.packs}>
        <LoadedContent {...packs} onRetry={() => void packs.refetch()}>
          {({ general, limited }) => (
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.shelf}
            >
              {[...general, ...limited]
                .filter((pack) => pack.properties?.seasons?.includes(season) && isOffered(pack))
                .sort((one, other) => one.id - other.id)
                .map((pack) => (
                  <PackStoreItem
                    key={pack.id}
                    pack={pack}
                    onPress={() => viewStorePack(pack.id, pack)}
                    style={[styles.pack, { width: width - 2 * space.page }]}
                  />
                ))}
            </ScrollView>
          )}
        </LoadedContent>
      </View>
      <PillButton
        look="primary"
        label="OPEN PACK STORE"
        translationKey="button_openPackStore"
        onPress={openStore}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', gap: space.m, paddingVertical: space.l },
  message: { ...texts.body, textAlign: 'center' },
  title: { flexDirection: 'row', justifyContent: 'center' },
  packs: { minHeight: 170, marginHorizontal: -space.page },
  shelf: { gap: space.m, paddingHorizontal: space.page },
  pack: { marginHorizontal: 0 },
});
