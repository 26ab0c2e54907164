/*
 * Draws the round portrait of a player with a ring around it and, if the team has a logo, a small
 * white badge with that logo. The circles get their sizes from `baseRatio` and their positions in
 * percent of the box, so the whole picture scales with the card.
 */
import { StyleSheet, View } from 'react-native';
import { getImageUrlFromArray } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { CardTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';

interface Props {
  template: CardTemplate;
  /**
   * 3.5 times the card's width when the pane is shown by `CardBack`.
   */
  baseRatio: number;
}

export function BlastPortrait({ template, baseRatio }: Props) {
  const { player, team, treatment } = template;
  const teamLogo = getImageUrlFromArray(team?.images)('team_logo');
  // Style of a circle whose diameter is `baseRatio` divided by `part`, so a larger `part` gives a
  // smaller circle. On a card 300 wide, `baseRatio` is 1050: the portrait measures about 204, the
  // ring 219 and the badge 46.
  const circle = (part: number) => {
    const size = baseRatio / part;
    return { width: size, height: size, borderRadius: size / 2 };
  };
  // Later elements cover earlier ones: the ring lies over the portrait's edge, and the badge over
  // both.
  return (
    <View style={styles.box}>
      <View style={[styles.portrait, circle(5.15)]}>
        <PlatformImage
          source={getImageUrlFromArray(player?.images)('portrait')}
          contentFit="cover"
          style={styles.head}
        />
      </View>
      <PlatformImage
        source={getImageUrlFromArray(treatment?.images)('backBorder')}
        contentFit="contain"
        style={[styles.ring, circle(4.8)]}
      />
      {teamLogo && (
        <View style={[styles.team, circle(23)]}>
          <PlatformImage source={teamLogo} contentFit="contain" style={styles.logo} />
        </View>
      )}
    </View>
  );
}

/**
 * All parts are positioned absolutely and add no height, so the box needs its aspect ratio. The
 * head is 120% as high as its circle and starts 10% above it, so the circle cuts off a tenth of
 * its height at the top and at the bottom.
 */
const styles = StyleSheet.create({
  box: { aspectRatio: 1 / 0.92, marginTop: space.m },
  portrait: { position: 'absolute', left: '8.5%', overflow: 'hidden', backgroundColor: colors.transblack30 },
  head: { position: 'absolute', top: '-10%', width: '100%', height: '120%' },
  ring: { position: 'absolute', top: '-4%', left: '6%' },
  team: {
    position: 'absolute',
    top: '70%',
    right: '5%',
    alignItems: 'center',
    justifyContent: 'center',
    padding: 4,
    backgroundColor: colors.white,
  },
  logo: { width: '90%', height: '90%' },
});
