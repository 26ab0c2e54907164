import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { Rise } from '@/components/ui/Rise';
import { useTimeout } from '@/components/ui/useTimeout';

interface Props {
  label: string;
  translationKey?: string;
  /** Milliseconds before it comes in. */
  delay?: number;
  onContinue: () => void;
}

/** The button that leads on. Until it can be seen, an impatient finger would skip the page unread. */
export function WayOn({ delay = 0, onContinue, ...button }: Props) {
  const [isSeen, setIsSeen] = useState(delay === 0);
  useTimeout(!isSeen, () => setIsSeen(true), delay);
  return (
    <View style={!isSeen && styles.untouchable}>
      <Rise delay={delay}>
        <PillButton shortCooldown look="success" size="large" {...button} onPress={onContinue} />
      </Rise>
    </View>
  );
}

const styles = StyleSheet.create({ untouchable: { pointerEvents: 'none' } });
