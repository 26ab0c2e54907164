/*
 * Offers the two ways to play, against teams and against other collectors, as a pair of
 * GameModeButtons. Each button opens its own screen through the game routes. The first has a row
 * of team logos below its texts, the second a character at its right edge.
 */
import character from '@assets/images/backgrounds/game/challenge_character.png';
import team1 from '@assets/images/logos/teams/team1.png';
import team2 from '@assets/images/logos/teams/team2.png';
import team3 from '@assets/images/logos/teams/team3.png';
import team4 from '@assets/images/logos/teams/team4.png';
import team5 from '@assets/images/logos/teams/team5.png';
import team6 from '@assets/images/logos/teams/team6.png';
import team7 from '@assets/images/logos/teams/team7.png';
import team8 from '@assets/images/logos/teams/team8.png';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PageSection } from '@/components/ui/PageSection';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useCategoryId } from '@/core/store';
import { usePveCircuits } from '@/data/queryHooks';
import { openPveModal, openPvpChallenges } from '@/routes/game';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { GameModeButton } from './GameModeButton';

/**
 * The order here is the order of the logos on screen, and the names serve as their React keys.
 */
const TEAMS = { team1, team2, team3, team4, team5, team6, team7, team8 };

export function GameModesBlock() {
  const { width } = useWindowDimensions();
  // All eight logos have to fit in one row within the button. At a window width of 360 each is 20
  // wide, so together they take 160 plus the gaps.
  const logo = { width: width / 18, height: width / 18 };

  // Prefetch the circuits, so that their screen opens sooner.
  usePveCircuits(useCategoryId());

  // The gradients mirror each other: the first button goes from purple to pink, the second from
  // pink to purple. The character is passed as the image rather than as a child, so that the texts
  // leave room for it.
  return (
    <PageSection title="Zarn">
      <View style={styles.buttons}>
        <GameModeButton
          title={{ key: 'label_pve-circuits', text: 'PVE Circuits' }}
          subtitle={{
            key: 'label_playAgainstWinPrizes',
            text: 'Play against your favorite teams and win prizes.',
          }}
          gradient={[colors.darkPurple, colors.darkPink20]}
          onPress={openPveModal}
        >
          <View style={styles.logos}>
            {Object.entries(TEAMS).map(([name, source]) => (
              <PlatformImage key={name} source={source} contentFit="contain" style={logo} />
            ))}
          </View>
        </GameModeButton>
        <GameModeButton
          title={{ key: 'label_challengePvp', text: 'Challenge PVP' }}
          subtitle={{
            key: 'label_playAgainstCollectors',
            text: 'Play against other collectors. What are you waiting for?',
          }}
          gradient={[colors.darkPink20, colors.darkPurple]}
          onPress={() => openPvpChallenges({ initialTab: 'active' })}
          image={
            <View style={styles.stage}>
              <PlatformImage source={character} contentFit="contain" style={styles.character} />
            </View>
          }
        />
      </View>
    </PageSection>
  );
}

/**
 * The stage has an absolute position, as GameModeButton requires of an image. It begins 25 above
 * the button, so the character rises over the top edge, and ends at the button's bottom, where the
 * rest is cut off: at the minimum height of 80 the stage is 105 high and hides the lowest 43 of
 * the 148. It also reaches behind the texts, which stay readable because they are drawn later.
 */
const styles = StyleSheet.create({
  buttons: { gap: 8 },
  logos: { flexDirection: 'row', gap: space.s, marginTop: space.xs },
  stage: { position: 'absolute', top: -25, right: -20, bottom: 0, width: 200, overflow: 'hidden' },
  character: { width: 200, height: 148 },
});
