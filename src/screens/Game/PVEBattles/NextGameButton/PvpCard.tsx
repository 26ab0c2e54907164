import character from '@assets/images/backgrounds/game/ctguy.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { MAIN_TABS } from '@/core/roots/tabs';
import { dismissAllModals, selectTab } from '@/navigation/navigator';
import { GAME_ROOT, openChat } from '@/routes/game';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';

export function PvpCard() {
  const goToPVPChallenges = () => {
    // If PVE Battles was opened from the Home tab, it is a modal and covers the tabs.
    void dismissAllModals();
    selectTab(MAIN_TABS, 'GameTab');
    openChat(GAME_ROOT);
  };
  return (
    <DebouncedButton onPress={goToPVPChallenges} style={styles.card}>
      <LinearGradient
        colors={[colors.darkPink10, colors.darkPink70]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={StyleSheet.absoluteFill}
      />
      <View style={styles.words}>
        <TranslatedText translationKey="label_challengePvp" style={texts.heading}>
          Challenge PVP
        </TranslatedText>
        <TranslatedText translationKey="label_playAgainstCollectors" multiline style={styles.subtitle}>
          Play against other collectors. What are you waiting for?
        </TranslatedText>
      </View>
      <PlatformImage source={character} contentFit="contain" style={styles.character} />
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: space.page,
    paddingLeft: space.l,
    overflow: 'hidden',
    borderRadius: corner.card,
  },
  words: { flex: 1 },
  subtitle: { ...texts.note, color: colors.transwhite70 },
  character: { alignSelf: 'flex-end', width: 96, height: 96 },
});
