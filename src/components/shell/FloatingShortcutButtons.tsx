import { StyleSheet, View } from 'react-native';
import { DailyQuestsButton } from './shortcuts/DailyQuestsButton';
import { OpenTradesButton } from './shortcuts/OpenTradesButton';
import { PvpChallengesButton } from './shortcuts/PvpChallengesButton';

interface Props {
  /** The tab root's. */
  componentId?: string;
  /** "home" places the buttons lower. */
  screen?: string;
  /** Gets their height, 0 without any: so much room at its end lets the page be scrolled clear of them. */
  onHeight?: (height: number) => void;
}

/** Float over a tab's root and point to waiting work; each hides itself while there is none. */
export function FloatingShortcutButtons({ screen, onHeight }: Props) {
  return (
    <View
      pointerEvents="box-none"
      onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}
      style={[styles.column, { bottom: screen === 'home' ? 30 : 60 }]}
    >
      <DailyQuestsButton />
      <OpenTradesButton />
      <PvpChallengesButton />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', right: 0, zIndex: 1, alignItems: 'flex-end' },
});
