import logo from '@assets/images/logos/nuvra.png';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { AuthFrame } from './AuthFrame';
import { Rise } from './Rise';

interface Props {
  /** The round button at the top left; without it there is none. */
  onBack?: () => void;
  title: string;
  /** One or two lines under the title. */
  text?: string;
  hasLogo?: boolean;
  /** The form, block by block. */
  children: ReactNode;
}

/** A step around an account: the product's logo, what the step is about, and its form. */
export function AuthPage({ onBack, title, text, hasLogo = true, children }: Props) {
  return (
    <AuthFrame onBack={onBack}>
      {hasLogo && <PlatformImage source={logo} contentFit="contain" style={styles.logo} />}
      <Rise delay={100}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </Rise>
      {text ? (
        <Rise delay={200}>
          <Text style={styles.text}>{text}</Text>
        </Rise>
      ) : null}
      {children}
    </AuthFrame>
  );
}

const styles = StyleSheet.create({
  logo: { alignSelf: 'center', width: 56, height: 56 },
  title: { ...fontNumberBold(), color: colors.white, fontSize: 18, textAlign: 'center' },
  text: {
    alignSelf: 'center',
    width: 291,
    marginBottom: 8,
    fontSize: 11,
    lineHeight: 16.8,
    textAlign: 'center',
  },
});
