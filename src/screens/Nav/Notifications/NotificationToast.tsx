/*
 * Shows one toast that slides in, runs a timer bar, and leaves by itself or when pressed. The
 * timing is counted from the moment the toast was first shown: `ageOf` gives its age at mount, and
 * the delays, the bar and the exit timer are shortened by it. Leaving has two steps: `dismiss`
 * plays the exit, then calls `clear` so that the owner removes the toast. Sticky toasts skip the
 * entrance and the timer, and wait for a press.
 */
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

/**
 * In milliseconds. Without a press, the exit starts at 350 + 300 + 5000 = 5650 and `clear` is
 * called at 5950.
 */
const ENTRANCE_DELAY = 350;
const TRANSITION_TIME = 300;
const VISIBLE_TIME = 5000;
const ENTRANCE_END = ENTRANCE_DELAY + TRANSITION_TIME;
const EXIT_START = ENTRANCE_END + VISIBLE_TIME;

/** Space on both sides, in points: toasts must not cover the back, close and menu buttons. */
const SIDE_MARGIN = 48;

const TIMER_COLORS = { success: colors.darkGreen, error: colors.darkPink, notice: colors.inactive };

/**
 * When each toast was first shown. On iPhones, toasts are remounted above each new modal and dialog, and must not start
 * over there.
 */
const firstShownAt = new WeakMap<NotificationItem, number>();

/**
 * Returns 0 on the first call and the time since then on later ones. Toasts are told apart by
 * object, so a copy with the same `id` would start over.
 */
function ageOf(toast: NotificationItem): number {
  const now = Date.now();
  const shownAt = firstShownAt.get(toast) ?? now;
  firstShownAt.set(toast, shownAt);
  return now - shownAt;
}

interface Props {
  toast: NotificationItem;
  clear: (id: string) => void;
}

export function NotificationToast({ toast, clear }: Props) {
  const { id, title = '', subtitle = '', type, link, sticky = false } = toast;
  // Avoids a double full stop: `Sold.` and `One card` become `Sold. One card`.
  const message = `${title.replace(/\.$/, '')}. ${subtitle}`;
  // Read once per mount: on a later render the age would have grown and restarted the effect
  // below.
  const [age] = useState(() => ageOf(toast));
  // A remounted toast isn't announced again.
  useAnnouncement(age === 0 ? message : undefined);
  const width = useWindowDimensions().width - 2 * SIDE_MARGIN;
  const entrance = useSharedValue(sticky || age > ENTRANCE_DELAY ? 1 : 0);
  const exit = useSharedValue(0);
  // The bar goes on where it was: at an age of 4000, (4000 - 650) / 5000 = 0.67 of the time is
  // over.
  const elapsed = useSharedValue(Math.max(0, age - ENTRANCE_END) / VISIBLE_TIME);

  const dismiss = () => {
    exit.value = withTiming(1, { duration: TRANSITION_TIME, easing: easeOutBack });
    return setTimeout(() => clear(id), TRANSITION_TIME);
  };
  // Lets the effect use the latest `clear` without restarting its timers when that changes.
  const autoDismiss = useEffectEvent(dismiss);

  useEffect(() => {
    if (sticky) return;
    // At an age of 4000, 1650 are left. A toast that is already past its time starts its exit at
    // once.
    const left = Math.max(0, EXIT_START - age);
    entrance.value = withDelay(
      Math.max(0, ENTRANCE_DELAY - age),
      withTiming(1, { duration: TRANSITION_TIME, easing: easeOutBack }),
    );
    elapsed.value = withDelay(
      Math.max(0, ENTRANCE_END - age),
      withTiming(1, { duration: Math.min(left, VISIBLE_TIME), easing: Easing.linear }),
    );
    // `timer` first holds the exit, then the removal, so the cleanup cancels whichever is pending.
    let timer = setTimeout(() => {
      timer = autoDismiss();
    }, left);
    return () => clearTimeout(timer);
  }, [sticky, age, entrance, elapsed]);

  const press = () => {
    if (link) openWebPage(link);
    dismiss();
  };

  // The easing can go past 1, so the opacity is clamped; the position isn't, which lets the card
  // overshoot.
  const cardStyle = useAnimatedStyle(() => ({
    opacity: Math.min(1, entrance.value) * (1 - Math.min(1, exit.value)),
    transform: [{ translateY: -120 * (1 - entrance.value) }, { translateX: -400 * exit.value }],
  }));
  const timerBarStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -width * elapsed.value }] }));

  return (
    <Animated.View style={[styles.card, cardStyle]}>
      <Pressable
        // A new toast may appear where the user has just closed another. A quick tap on the new one counts too.
        onPress={(event) => acceptPress(event, { button: NotificationToast, cooldown: 0 }) && press()}
        accessibilityRole="alert"
        accessibilityLabel={message}
        accessibilityLiveRegion="assertive"
        style={styles.content}
      >
        <Text isBalanced style={styles.title}>
          {title}
        </Text>
        <Text isBalanced style={styles.subtitle}>
          {subtitle}
        </Text>
        <PlatformImage
          source={closeIcon}
          tintColor={colors.inactive}
          contentFit="contain"
          style={styles.close}
        />
      </Pressable>
      {!sticky && (
        <Animated.View style={[styles.timerBar, { backgroundColor: TIMER_COLORS[type] }, timerBarStyle]} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: SIDE_MARGIN,
    borderRadius: corner.card,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.inactive60,
    backgroundColor: colors.lightPurple,
    boxShadow: `0 8px 24px ${colors.transblack90}`,
  },
  // Little padding, so that long words fit on the smallest phones.
  content: { paddingVertical: space.s, paddingLeft: space.m, paddingRight: space.m + 12 + space.s },
  title: { ...texts.figure, textTransform: 'uppercase' },
  subtitle: texts.body,
  close: { position: 'absolute', top: space.m, right: space.m, width: 12, height: 12 },
  timerBar: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 3 },
});
