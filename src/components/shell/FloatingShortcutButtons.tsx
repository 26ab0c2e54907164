import { StyleSheet, View } from 'react-native';
import { DailyQuestsButton } from './shortcuts/DailyQuestsButton';
import { OpenTradesButton } from './shortcuts/OpenTradesButton';
import { PvpChallengesButton } from './shortcuts/PvpChallengesButton';

interface Props {
  /** Id of the tab's first screen. */
  componentId?: string;
  /** 'home' places the buttons lower. */
  screen?: string;
  /**
   * Called with the height of all visible buttons. Leave more space than that at the end of the page, so that
   * the user can scroll its content out from under them.
   */
  onHeight?: (height: number) => void;
}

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
