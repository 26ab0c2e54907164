import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A short knock under the finger. A phone that can't does nothing. */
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
