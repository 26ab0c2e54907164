/*
 * Starts a vibration of the given strength without waiting for it.
 */
import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** Does nothing on phones that can't vibrate. */
export function impact(strength: `${ImpactFeedbackStyle}` = 'medium'): void {
  // The rejection is dropped, so a failed vibration never reaches the caller.
  impactAsync(STYLES[strength]).catch(() => undefined);
}

const STYLES = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
  soft: ImpactFeedbackStyle.Soft,
  rigid: ImpactFeedbackStyle.Rigid,
};
