import closeIcon from '@assets/images/icons/close_icon.png';
import { useEffect, useEffectEvent } from 'react';
import { Pressable, StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { easeOutBack } from '@/components/ui/entrances';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { NotificationItem } from '@/core/notices/slice';
import { useSpoken } from '@/platform/useSpoken';
import { openPage } from '@/platform/webPages';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

const ENTERS_AFTER = 350;
const MOVES = 300;
const STAYS = 5000;

const BAND = { success: colors.darkGreen, error: colors.darkPink, notice: colors.inactive };

interface Props {
  notice: NotificationItem;
  clear: (id: string) => void;
}

export function NotificationToast({ notice, clear }: Props) {
  const { id, title = '', subtitle = '', type, link, sticky = false } = notice;
  const words = `${title.replace(/\.$/, '')}. ${subtitle}`;
  useSpoken(words);
  const { width } = useWindowDimensions();
  const entrance = useSharedValue(sticky ? 1 : 0);
  const exit = useSharedValue(0);
  const passed = useSharedValue(0);

  const leave = () => {
    exit.value = withTiming(1, { duration: MOVES, easing: easeOutBack });
    return setTimeout(() => clear(id), MOVES);
  };
  const leaveByItself = useEffectEvent(leave);

  useEffect(() => {
    if (sticky) return;
    entrance.value = withDelay(ENTERS_AFTER, withTiming(1, { duration: MOVES, easing: easeOutBack }));
    passed.value = withDelay(ENTERS_AFTER + MOVES, withTiming(1, { duration: STAYS, easing: Easing.linear }));
    let timer = setTimeout(
      () => {
        timer = leaveByItself();
      },
      ENTERS_AFTER + MOVES + STAYS,
    );
    return () => clearTimeout(timer);
  }, [sticky, entrance, passed]);

  const press = () => {
    if (link) openPage(link);
    leave();
  };

  const cardStyle = useAnimatedStyle(() => ({
    opacity: Math.min(1, entrance.value) * (1 - Math.min(1, exit.value)),
    transform: [{ translateY: -120 * (1 - entrance.value) }, { translateX: -400 * exit.value }],
  }));
  const bandStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -width * passed.value }] }));

  return (
    <Animated.View style={[styles.card, cardStyle]}>
      <Pressable
        onPress={press}
        accessibilityRole="alert"
        accessibilityLabel={words}
        accessibilityLiveRegion="assertive"
        style={styles.content}
      >
        <Text style={styles.title}>{title}</Text>
        <Text style={styles.subtitle}>{subtitle}</Text>
        <PlatformImage
          source={closeIcon}
          tintColor={colors.inactive}
          contentFit="contain"
          style={styles.close}
        />
      </Pressable>
      {!sticky && <Animated.View style={[styles.band, { backgroundColor: BAND[type] }, bandStyle]} />}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: corner.card, overflow: 'hidden', backgroundColor: colors.lightPurple },
  // No higher than a top bar, so that what stands below it stays in sight. To the right lies the close icon.
  content: { paddingVertical: space.s, paddingLeft: space.l, paddingRight: 2 * space.l + 12 },
  title: { ...texts.figure, textTransform: 'uppercase' },
  subtitle: texts.body,
  close: { position: 'absolute', top: space.m, right: space.l, width: 12, height: 12 },
  band: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
});
