/*
 * Fills a PickerHeader with the details of the chosen player: role and flag, handle, name and
 * salary, with the portrait as its image and the team's logo as its background. It loads nothing
 * itself, since the records arrive as props. Only the size of the portrait depends on the window.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { flagOf } from '@/components/cards/faces/flag';
import { getRoleLogo } from '@/components/rosters/rating';
import { salaryText } from '@/components/rosters/salaryText';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Player, Team, UltimateTeamRole } from '@/data/records';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { PickerHeader } from '../PickerHeader';

interface Props {
  player: Player;
  /**
   * Without a team, the lookup of the background gets undefined instead of a list of images.
   */
  team?: Team;
  /**
   * The logo shows this role, which isn't read from the player's own frames.
   */
  role: UltimateTeamRole;
}

export function PlayerHeader({ player, team, role }: Props) {
  // The portrait is laid out at 45% of the window's width, and its aspect ratio sets the height: a
  // window 390 wide gives 175.5 by about 190.
  const { width } = useWindowDimensions();
  return (
    <PickerHeader
      background={imageSourceFromList(team?.images, { name: 'team_logo' })}
      image={
        <PlatformImage
          source={imageSourceFromList(player.images, { name: 'portrait' })}
          contentFit="contain"
          style={[styles.portrait, { width: width * 0.45 }]}
        />
      }
    >
      <View style={styles.line}>
        <PlatformImage source={getRoleLogo(role.name)} tintColor={colors.white} style={styles.role} />
        <PlatformImage source={flagOf(player.country)} contentFit="contain" style={styles.flag} />
      </View>
      <Text role="heading" numberOfLines={1} style={styles.handle}>
        {player.handle}
      </Text>
      <Text numberOfLines={1} style={texts.body}>
        {player.name}
      </Text>
      <TranslatedText translationKey="rosters_salary" style={styles.salary}>
        SALARY
      </TranslatedText>
      <Text style={texts.figure}>{salaryText(player.maxSalary)}</Text>
    </PickerHeader>
  );
}

/**
 * Scaling by 1.4 from the bottom right corner enlarges the portrait only upwards and to the left,
 * so it stays on the bottom edge. Being absolute, it takes no room from the text, so the handle
 * has its own limit of 60%. `alignSelf` keeps the salary label as wide as its text.
 */
const styles = StyleSheet.create({
  portrait: {
    position: 'absolute',
    right: space.l,
    bottom: 0,
    aspectRatio: 49 / 53,
    transform: [{ scale: 1.4 }],
    transformOrigin: 'bottom right',
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s, marginBottom: space.xs },
  role: { width: 20, height: 20 },
  flag: { width: 20, height: 15 },
  handle: { ...texts.display, maxWidth: '60%' },
  salary: { ...texts.label, alignSelf: 'flex-start', marginTop: space.s },
});
