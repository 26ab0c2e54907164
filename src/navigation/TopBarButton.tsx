import { Image, Pressable, StyleSheet } from 'react-native';
import { acceptBackPress } from '@/platform/repeatedTaps';
import { Text } from '@/theme/Text';
import { defaults } from './defaults';
import { useValue } from './emitter';
import type { TopBarButton as Button } from './types';

interface Props {
  button: Button;
  onPress: () => void;
}

export function TopBarButton({ button, onPress }: Props) {
  const look = useValue(defaults)?.topBar;
  const { icon, text, color = look?.buttonColor, accessibilityLabel, enabled = true, testID } = button;
  return (
    <Pressable
      role="button"
      aria-label={accessibilityLabel}
      testID={testID}
      disabled={!enabled}
      // Most of these buttons go back or close something, so treat all of them as back buttons.
      onPress={(event) => acceptBackPress(event) && onPress()}
      style={({ pressed }) => [styles.button, (pressed || !enabled) && styles.dimmed]}
    >
      {icon !== undefined && (
        <Image source={icon} style={styles.icon} tintColor={color} resizeMode="contain" />
      )}
      {text !== undefined && <Text style={[look?.titleStyle, styles.text, { color }]}>{text}</Text>}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 48,
    height: 48,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  dimmed: { opacity: 0.5 },
  icon: { width: 24, height: 24 },
  text: { fontSize: 14 },
});
