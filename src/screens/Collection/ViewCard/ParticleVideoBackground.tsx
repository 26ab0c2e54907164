/*
 * Plays a silent, looping video behind the page for two card variations, and draws nothing for
 * others.
 */
import particles from '@assets/images/backgrounds/faceitparticles.mp4';
import { StyleSheet } from 'react-native';
import { VideoView } from '@/platform/VideoView';

/**
 * Compared as whole texts, so a variation with another year or ending gets no video.
 */
const VARIATIONS = ['faceit_major_2018_player_card', 'faceit_major_2018_team_card'];

export function ParticleVideoBackground({ variation = '' }: { variation?: string }) {
  if (!VARIATIONS.includes(variation)) return null;
  return <VideoView source={particles} muted loop volume={0} fit="fill" style={styles.behind} />;
}

const styles = StyleSheet.create({
  // Reaches down to the edge of the screen, behind the buttons.
  behind: { position: 'absolute', width: '100%', height: '115%', zIndex: -1 },
});
