/*
 * Lays out Home's shortcuts in a row that scrolls sideways. The order is fixed, but the row's
 * length isn't: the packs button hides itself when there are no packs, and the rosters button
 * depends on `hasGame`. The library is a main tab, so its button switches tabs, while the market,
 * the leaderboards and the wheel are opened with Home's `componentId`.
 */
import questsIcon from '@assets/images/icons/achievements_icon.png';
import craftingIcon from '@assets/images/icons/crafting_icon.png';
import leaderboardIcon from '@assets/images/icons/leaderboard_icon.png';
import libraryIcon from '@assets/images/icons/library_icon.png';
import marketIcon from '@assets/images/icons/market_icon.png';
import playIcon from '@assets/images/icons/play_icon_blank.png';
import { ScrollView, StyleSheet } from 'react-native';
import { MAIN_TABS } from '@/core/roots/tabs';
import { selectTab } from '@/navigation/navigator';
import { openAchievements } from '@/routes/achievements';
import { openCrafting } from '@/routes/crafting';
import { openMarket } from '@/routes/market';
import { openOwnStats } from '@/routes/profile';
import { openRosters } from '@/routes/rosters';
import { space } from '@/theme/scale';
import { MyPacksButton } from './MyPacksButton';
import { ShortcutButton } from './ShortcutButton';
import { WheelButton } from './WheelButton';

interface Props {
  /** The Home tab's first screen. Some buttons push a screen onto its stack. */
  componentId: string;
  /**
   * Decides whether the rosters button is shown; the other buttons don't depend on it.
   */
  hasGame: boolean;
}

/**
 * The packs and wheel buttons read their own data. That way, the ticks of the wheel's countdown
 * re-render that one button and not the whole row.
 */
export function Shortcuts({ componentId, hasGame }: Props) {
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.content}
    >
      <MyPacksButton />
      {hasGame && (
        <ShortcutButton
          icon={playIcon}
          translationKey="button_rosters"
          label="ROSTERS"
          onPress={openRosters}
        />
      )}
      <ShortcutButton
        icon={libraryIcon}
        translationKey="button_library"
        label="LIBRARY"
        onPress={() => selectTab(MAIN_TABS, 'LibraryTab')}
      />
      <ShortcutButton
        icon={marketIcon}
        translationKey="label_buyAndSell"
        label="Market"
        onPress={() => openMarket(componentId)}
      />
      <ShortcutButton
        icon={leaderboardIcon}
        translationKey="button_leaderboards"
        label="Leaderboards"
        onPress={() => openOwnStats(componentId, 'Leaderboards')}
      />
      <ShortcutButton
        icon={questsIcon}
        translationKey="screenTitle_quests"
        label="QUESTS"
        onPress={() => openAchievements('fullScreen')}
      />
      <ShortcutButton
        icon={craftingIcon}
        translationKey="screenTitle_crafting"
        label="Crafting"
        onPress={() => openCrafting()}
      />
      <WheelButton componentId={componentId} />
    </ScrollView>
  );
}

/**
 * A ScrollView grows by default, so without `flexGrow: 0` the row could take up the page's spare
 * height. The padding belongs to the content, so that the buttons scroll right up to the edge of
 * the row instead of being cut off before it.
 */
const styles = StyleSheet.create({
  row: { flexGrow: 0 },
  content: { gap: space.s, paddingHorizontal: space.page, paddingVertical: space.l },
});
