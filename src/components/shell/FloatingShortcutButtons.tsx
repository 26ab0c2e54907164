import { StyleSheet, View } from 'react-native';
import { DailyQuestsButton } from './shortcuts/DailyQuestsButton';
import { OpenTradesButton } from './shortcuts/OpenTradesButton';
import { PvpChallengesButton } from './shortcuts/PvpChallengesButton';

interface Props {
  /** The tab root's. */
  componentId?: string;
  /** "home" places the buttons lower. */
  screen?: string;
}

/** Float over a tab's root and point to waiting work; each hides itself while there is none. */
export function FloatingShortcutButtons({ screen }: Props) {
  return (
    <View pointerEvents="box-none" style={[styles.column, { bottom: screen === 'home' ? 30 : 60 }]}>
      <DailyQuestsButton />
      <OpenTradesButton />
      <PvpChallengesButton />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', right: 0, zIndex: 1, alignItems: 'flex-end' },
});
