import { type ReactNode, useEffect, useEffectEvent } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAnnouncement } from '@/platform/useAnnouncement';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  /** Shown as it is, without translation. If empty, nothing is shown. */
  message?: string | null;
  icon?: ReactNode;
  color?: string;
  style?: StyleProp<ViewStyle>;
  /** How long a message is shown before `handleTimeout` is called, in milliseconds. Starts again with a new message. */
  timeout?: number;
  /** Called after `timeout`. Has to clear the message, or it stays visible. */
  handleTimeout?: () => void;
}

export function ValidationMessage({
  message,
  icon,
  color = colors.lightPink,
  style,
  timeout = 10_000,
  handleTimeout,
}: Props) {
  useAnnouncement(message);
  const start = useEffectEvent(() => setTimeout(() => end(), timeout));
  const end = useEffectEvent(() => handleTimeout?.());
  useEffect(() => {
    if (!message) return;
    const timer = start();
    return () => clearTimeout(timer);
  }, [message]);

  if (!message) return null;
  return (
    <View role="alert" accessibilityLiveRegion="polite" style={[styles.row, style]}>
      {icon}
      <Text style={[styles.message, { color }]}>{message}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.xs },
  message: {
    ...fontNumberBold(),
    flexShrink: 1,
    fontSize: 12,
    lineHeight: 19.2,
    color: colors.white,
    textAlign: 'center',
  },
});
