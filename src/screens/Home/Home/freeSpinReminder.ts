/*
 * Schedules a notification for the moment of the next free spin, on iOS only. A failure is logged
 * and not passed on to the caller.
 */
import { platformName } from '@/platform/device';
import { logError } from '@/platform/log';
import { cancelScheduledNotifications, scheduleNotification } from '@/platform/push';

const TITLES = [
  'Your free spin is ready! ⏰',
  'Don’t miss out on your free spin! 🆓',
  'FREE PACKS? Claim your free spin now! 💸',
  'Spin to win! Free spin available now! 💫',
  'What are you waiting for? Claim your free spin now! 💸',
  'Get Your free coins now! Only at the spinner! 🔥',
];

export async function scheduleFreeSpinReminder(nextSpin: string): Promise<void> {
  if (platformName !== 'ios') return;
  const date = new Date(nextSpin);
  const title = TITLES[Math.floor(Math.random() * TITLES.length)] ?? '';
  try {
    // Runs before the date is checked, so a spin that is already due also clears the old reminder.
    await cancelScheduledNotifications();
    // An unreadable date gives NaN, which makes this comparison false, so nothing is scheduled.
    if (date.getTime() > Date.now()) {
      await scheduleNotification({ id: '1', title, url: 'nuvra://csgo/2020/spinner', date });
    }
  } catch (error) {
    logError("Couldn't schedule the reminder for the free spin", error);
  }
}
