import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { useTimeout } from '@/components/ui/useTimeout';

interface Props {
  label: string;
  translationKey?: string;
  /** Delay before the button appears, in milliseconds. */
  delay?: number;
  onContinue: () => void;
}

/** The button can't be pressed before it is visible: a repeated tap would skip the page before the user has read it. */
export function ContinueButton({ delay = 0, onContinue, ...button }: Props) {
  const [isVisible, setIsVisible] = useState(delay === 0);
  useTimeout(!isVisible, () => setIsVisible(true), delay);
  return (
    <View style={!isVisible && styles.untouchable}>
      <Rise delay={delay}>
        <PillButton shortCooldown look="success" size="large" {...button} onPress={onContinue} />
      </Rise>
    </View>
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
