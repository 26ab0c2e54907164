import closeIcon from '@assets/images/icons/close_icon.png';
import { useEffect, useEffectEvent, useState } from 'react';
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
import type { NotificationItem } from '@/core/toasts/slice';
import { acceptPress } from '@/platform/repeatedTaps';
import { useAnnouncement } from '@/platform/useAnnouncement';
import { openWebPage } from '@/platform/webPages';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

const ENTERS_AFTER = 350;
const MOVES = 300;
const STAYS = 5000;
const IS_THERE_AFTER = ENTERS_AFTER + MOVES;
const LEAVES_AFTER = IS_THERE_AFTER + STAYS;

/** Left free at both sides: there lie "back", X and the menu. */
const BESIDE = 48;

const BAND = { success: colors.darkGreen, error: colors.darkPink, notice: colors.inactive };

/** On iPhones a notice is mounted anew above each new modal and question. There it goes on, and doesn't begin again. */
const comings = new WeakMap<NotificationItem, number>();

function ageOf(toast: NotificationItem): number {
  const now = Date.now();
  const came = comings.get(toast) ?? now;
  comings.set(toast, came);
  return now - came;
}

interface Props {
  toast: NotificationItem;
  clear: (id: string) => void;
}

export function NotificationToast({ toast, clear }: Props) {
  const { id, title = '', subtitle = '', type, link, sticky = false } = toast;
  const words = `${title.replace(/\.$/, '')}. ${subtitle}`;
  const [age] = useState(() => ageOf(toast));
  useAnnouncement(age === 0 ? words : undefined);
  const width = useWindowDimensions().width - 2 * BESIDE;
  const entrance = useSharedValue(sticky || age > ENTERS_AFTER ? 1 : 0);
  const exit = useSharedValue(0);
  const passed = useSharedValue(Math.max(0, age - IS_THERE_AFTER) / STAYS);

  const leave = () => {
    exit.value = withTiming(1, { duration: MOVES, easing: easeOutBack });
    return setTimeout(() => clear(id), MOVES);
  };
  const leaveByItself = useEffectEvent(leave);

  useEffect(() => {
    if (sticky) return;
    const left = Math.max(0, LEAVES_AFTER - age);
    entrance.value = withDelay(
      Math.max(0, ENTERS_AFTER - age),
      withTiming(1, { duration: MOVES, easing: easeOutBack }),
    );
    passed.value = withDelay(
      Math.max(0, IS_THERE_AFTER - age),
      withTiming(1, { duration: Math.min(left, STAYS), easing: Easing.linear }),
    );
    let timer = setTimeout(() => {
      timer = leaveByItself();
    }, left);
    return () => clearTimeout(timer);
  }, [sticky, age, entrance, passed]);

  const press = () => {
    if (link) openWebPage(link);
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
        // Several lie in one place, and each goes with a tap.
        onPress={(event) => acceptPress(event, { button: NotificationToast, cooldown: 0 }) && press()}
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
  card: {
    marginHorizontal: BESIDE,
    borderRadius: corner.card,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.inactive60,
    backgroundColor: colors.lightPurple,
    boxShadow: `0 8px 24px ${colors.transblack90}`,
  },
  // Narrow, since on the smallest phone long words need the rest. To the right lies the close icon.
  content: { paddingVertical: space.s, paddingLeft: space.m, paddingRight: space.m + 12 + space.s },
  title: { ...texts.figure, textTransform: 'uppercase' },
  subtitle: texts.body,
  close: { position: 'absolute', top: space.m, right: space.m, width: 12, height: 12 },
  band: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
});
