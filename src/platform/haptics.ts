import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** Vibrates briefly. Does nothing on phones that can't. */
export function impact(strength: `${ImpactFeedbackStyle}` = 'medium'): void {
  impactAsync(STYLES[strength]).catch(() => undefined);
}

const STYLES = {
  light: ImpactFeedbackStyle.Light,
  medium: ImpactFeedbackStyle.Medium,
  heavy: ImpactFeedbackStyle.Heavy,
  soft: ImpactFeedbackStyle.Soft,
  rigid: ImpactFeedbackStyle.Rigid,
};
