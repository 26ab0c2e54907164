import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PagedList } from '@/components/ui/PagedList';
import { PillButton } from '@/components/ui/PillButton';
import { queryList } from '@/components/ui/queryList';
import { useTimeout } from '@/components/ui/useTimeout';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useMaps } from '@/data/queryHooks';
import { mergeOptions } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { addRandomBans, BAN_COUNT } from './bans';
import { Countdown } from './Countdown';
import { MapTile } from './MapTile';

/** How long randomly chosen bans are visible before they are submitted, in milliseconds. */
const RANDOM_BANS_DELAY = 100;

const LABELS = [
  { label: 'BAN 2 MAPS', translationKey: 'button_banTwoMaps' },
  { label: 'BAN 1 MAP', translationKey: 'button_banOneMap' },
  { label: 'LOCK IN BANS', translationKey: 'button_lockInBans' },
] as const;

const STARTING = { label: 'STARTING BATTLE...', translationKey: 'button_startingBattle' } as const;

export function MapBans({
  componentId,
  type,
  rosterId,
  enemyRoster,
  pvpBannedMapIds = [],
  description,
  descriptionTranslationKey,
  onConfirm,
}: ShownScreenProps<'nuvra.screens.game.SelectMapBans'>) {
  const isPve = type === 'pve';
  const maps = useMaps(useCategoryId());
  const { creating, hasFailed } = useAppSelector(({ screens }) => screens.game.SelectMapBans);
  const [bans, setBans] = useState<number[]>([]);
  const [isLocked, setIsLocked] = useState(false);
  // A PvE match opens a moment after `creating` has ended. Until then, show the loader, unless the start has failed.
  const isStarting = creating || (isPve && isLocked && !hasFailed);
  // The bans when the time ran out, filled up with random maps.
  const [finalBans, setFinalBans] = useState<number[]>([]);
  const hasRandomBans = finalBans.length === BAN_COUNT;
  const isDecided = isStarting || (hasRandomBans && !isLocked);

  // Usually, the countdown starts the match. After a failure or with too few maps, it can't, so let the user go back.
  const needsBackButton = isLocked || (!maps.isLoading && (maps.data ?? []).length < BAN_COUNT);
  // Don't let users go back while the match from this screen is starting, or they would miss it.
  useEffect(() => {
    mergeOptions(componentId, {
      canGoBack: !isStarting || !isLocked,
      ...(isPve && { topBar: { backButton: needsBackButton && !isStarting } }),
    });
  }, [componentId, isPve, needsBackButton, isLocked, isStarting]);

  const confirm = (userBannedMapIds: number[]) => {
    if (userBannedMapIds.length !== BAN_COUNT) return;
    setIsLocked(true);
    onConfirm({ componentId, rosterId, userBannedMapIds, enemyRoster });
  };

  // Not `bans`: a tap that began before the time ran out may still change them.
  useTimeout(hasRandomBans, () => confirm(finalBans), RANDOM_BANS_DELAY);

  const toggle = (mapId: number) =>
    setBans(bans.includes(mapId) ? bans.filter((id) => id !== mapId) : [...bans, mapId]);

  const isFull = bans.length === BAN_COUNT;
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={styles.screen}>
      <View style={styles.maps}>
        <PagedList
          {...queryList(maps, maps.data)}
          keyOf={({ id }) => id}
          numColumns={2}
          extraData={[bans, isDecided]}
          renderItem={({ item }) => {
            const ban = bans.includes(item.id)
              ? 'own'
              : pvpBannedMapIds.includes(item.id)
                ? 'other'
                : undefined;
            return (
              <MapTile
                map={item}
                ban={ban}
                disabled={ban === 'other' || (isFull && !ban) || isDecided}
                onPress={() => toggle(item.id)}
              />
            );
          }}
          ListHeaderComponent={
            <View style={styles.explanation}>
              <TranslatedText translationKey={descriptionTranslationKey} multiline style={styles.description}>
                {description}
              </TranslatedText>
            </View>
          }
          contentContainerStyle={styles.list}
        />
      </View>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, space.l) }]}>
        {/* While an earlier match is still starting, a new one can't start, so the countdown waits. */}
        {isPve && !isLocked && !creating && maps.data && (
          <Countdown
            onEnd={() => {
              const allBans = addRandomBans(maps.data, bans);
              setBans(allBans);
              setFinalBans(allBans);
            }}
          />
        )}
        <PillButton
          {...(isStarting ? STARTING : (LABELS[bans.length] ?? LABELS[0]))}
          look={isFull ? 'success' : 'quiet'}
          size="large"
          disabled={!isFull || isDecided}
          loading={isStarting}
          onPress={() => confirm(bans)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  maps: { flex: 1 },
  list: { paddingHorizontal: space.page - space.xs, paddingBottom: space.s },
  explanation: {
    marginVertical: space.m,
    marginHorizontal: space.xs,
    padding: space.m,
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  description: { ...texts.body, textAlign: 'center' },
  footer: { gap: space.m, paddingTop: space.m, paddingHorizontal: space.page },
});
