import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MAX_LINES } from '@/components/chat/ChatBubble';
import { PillButton } from '@/components/ui/PillButton';
import { useAppSelector } from '@/core/store';
import type { Challenge } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { useTimeAgo } from '@/translations/useTimeAgo';

export interface ChallengeAction
  extends Pick<ComponentProps<typeof PillButton>, 'label' | 'translationKey' | 'look'> {
  onPress: (challenge: Challenge) => void;
}

interface Props {
  challenge: Challenge;
  actions: readonly ChallengeAction[];
}

export function ChallengeFooter({ challenge, actions }: Props) {
  const actingOn = useAppSelector(({ screens }) => screens.game.PVPChallenges.actingOn);
  const [pressed, setPressed] = useState<string>();
  const { created, message } = challenge;
  const age = useTimeAgo(created);
  return (
    <>
      <View style={styles.line}>
        <View style={styles.sent}>
          <TranslatedText translationKey="label_sent" style={styles.label}>
            Sent
          </TranslatedText>
          <Text style={styles.time}>{age}</Text>
        </View>
        <View style={styles.buttons}>
          {actions.map(({ onPress, ...button }) => {
            const isRunning = actingOn === challenge.id && pressed === button.label;
            return (
              <PillButton
                key={button.label}
                size="small"
                {...button}
                loading={isRunning}
                disabled={actingOn !== undefined && !isRunning}
                onPress={() => {
                  setPressed(button.label);
                  onPress(challenge);
                }}
                style={[styles.button, !button.look && styles.quiet]}
              />
            );
          })}
        </View>
      </View>
      {message !== '' && (
        <Text numberOfLines={MAX_LINES} style={styles.message}>
          {message}
        </Text>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  // If less than 70 points are left beside the buttons, they wrap onto the next line.
  sent: { flexGrow: 1, flexShrink: 1, flexBasis: 70 },
  label: { ...texts.label, textAlign: 'left' },
  time: { ...texts.note, textAlign: 'left', color: colors.white },
  buttons: { flexDirection: 'row', gap: space.s, marginLeft: 'auto' },
  button: { minWidth: 64 },
  // By default, these buttons have the same color as the card.
  quiet: { backgroundColor: colors.lightestPurple },
  message: {
    ...texts.body,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    backgroundColor: colors.lightestPurple,
    color: colors.white,
  },
});
