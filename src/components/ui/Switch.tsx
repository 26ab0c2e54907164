/*
 * Wraps the platform's switch in the app's colors and makes an accessibility label mandatory. The
 * colors follow the spread props, so they win over anything passed in with them.
 */
import { Switch as PlatformSwitch, type SwitchProps } from 'react-native';
import { colors } from '@/theme/colors';

interface Props extends Pick<SwitchProps, 'value' | 'disabled' | 'onValueChange'> {
  accessibilityLabel: string;
}

export function Switch(props: Props) {
  return (
    <PlatformSwitch
      {...props}
      trackColor={{ false: colors.lightestPurple, true: colors.darkPink }}
      thumbColor={colors.white}
      {...browserOnly}
      ios_backgroundColor={colors.lightestPurple}
    />
  );
}

/** In browsers, the thumb ignores `thumbColor` while the switch is on. */
const browserOnly = { activeThumbColor: colors.white };
