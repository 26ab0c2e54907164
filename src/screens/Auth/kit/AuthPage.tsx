/*
 * Puts a logo, a heading and an optional text above the children inside an `AuthFrame`, which
 * provides the background, the scrolling and the back button.
 */
import logo from '@assets/images/logos/nuvra.png';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { Rise } from '@/components/ui/Rise';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { AuthFrame } from './AuthFrame';
import { authTextStyles } from './authTextStyles';

interface Props extends Pick<ComponentProps<typeof AuthFrame>, 'onBack' | 'entrance'> {
  title: string;
  text?: string;
  textSize?: number;
  hasLogo?: boolean;
  children: ReactNode;
}

/**
 * `frame` holds just `onBack` and `entrance`. An empty `text` counts as none; the conditional then
 * gives null, because React Native can't render a bare string outside a text component.
 */
export function AuthPage({ title, text, textSize = 11, hasLogo = true, children, ...frame }: Props) {
  return (
    <AuthFrame {...frame}>
      {hasLogo && <PlatformImage source={logo} contentFit="contain" style={styles.logo} />}
      <Rise delay={100}>
        <Text role="heading" style={authTextStyles.title}>
          {title}
        </Text>
      </Rise>
      {text ? (
        <Rise delay={200}>
          <Text style={[styles.text, { fontSize: textSize }]}>{text}</Text>
        </Rise>
      ) : null}
      {children}
    </AuthFrame>
  );
}

/**
 * The values after the spread win over those of the shared note style.
 */
const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 56, height: 56 },
  text: { ...authTextStyles.note, alignSelf: 'center', maxWidth: 291, marginBottom: space.s },
});
