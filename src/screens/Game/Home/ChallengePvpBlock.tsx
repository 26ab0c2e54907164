import background from '@assets/images/backgrounds/game/pve_background.png';
import character from '@assets/images/backgrounds/game/pve_character.png';
import arrowIcon from '@assets/images/icons/back_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { openChat } from '@/routes/game';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { ModeBlock } from './ModeBlock';

/** Shows the number of challenges and open matches. Counts only loaded pages, so there may be more. */
export function ChallengePvpBlock({ componentId }: { componentId: string }) {
  const { activeChallenges, incomingChallenges } = useAppSelector(
    ({ screens }) => screens.game.PVPChallenges,
  );
  const active = activeChallenges.items?.length ?? 0;
  const incoming = incomingChallenges.items?.length ?? 0;
  return (
    <ModeBlock
      tag={{ key: 'label_new', text: 'NEW!' }}
      title={{ key: 'label_challengePvp', text: 'Challenge PVP' }}
      subtitle={{
        key: 'label_challengeFriendsInPvp',
        text: 'Challenge your friends in this epic PVP mode.',
      }}
      color={colors.darkGreen}
      fadeColor={colors.darkPurple75}
      background={background}
      character={character}
      onPress={() => openChat(componentId)}
      footer={
        (incoming > 0 || active > 0) && (
          <View style={styles.indicators}>
            {incoming > 0 && (
              <Indicator translationKey="label_challenges" label="Challenges" color={colors.darkGreen}>
                <PlatformImage source={arrowIcon} tintColor={colors.lightGreen} style={styles.arrow} />
                <PrintedText style={styles.count}>{incoming}</PrintedText>
              </Indicator>
            )}
            {active > 0 && (
              <Indicator translationKey="label_openMatches" label="Open Matches" color={colors.darkestPurple}>
                <PrintedText style={styles.count}>{active}</PrintedText>
              </Indicator>
            )}
          </View>
        )
      }
    />
  );
}

interface IndicatorProps {
  label: string;
  translationKey: string;
  color: string;
  children: ReactNode;
}

const Indicator = ({ label, translationKey, color, children }: IndicatorProps) => (
  <View style={styles.indicator}>
    <View style={[styles.badge, { backgroundColor: color }]}>{children}</View>
    <TranslatedText translationKey={translationKey} style={styles.label}>
      {label}
    </TranslatedText>
  </View>
);

const styles = StyleSheet.create({
  indicators: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, marginTop: space.xs },
  indicator: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingRight: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.darkGreen20,
  },
  badge: {
    minWidth: 24,
    height: 24,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    paddingHorizontal: 6,
    borderRadius: corner.round,
  },
  arrow: { width: 10, height: 10, transform: [{ rotate: '-90deg' }] },
  count: { color: colors.white, fontFamily: 'Russo One', fontSize: 12 },
  label: { ...texts.note, color: colors.white },
});
