/*
 * Draws the details of a 2019 card: the rating with the role's icon, six labelled scores, and the
 * flag with the team's logo. One markup serves both arrangements, because `columnsSheet` and
 * `rowSheet` offer styles under the same names. The treatment then decides on which side the
 * rating is, which icon size applies, how the labels are coloured and whether the logo appears.
 */
import { View } from 'react-native';
import { imageSource } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { PlayerStats } from '@/data/records';
import { PrintedText as Text } from '@/theme/Text';
import { flagOf } from '../flag';
import type { FaceContent } from './content';
import { columnsSheet, roleIconSheet, rowSheet } from './details2019Styles';

/**
 * The order here is the order on the card, and in columns it also decides the alignment.
 * `satisfies` makes the compiler check each name against `PlayerStats`.
 */
const STATS = [
  ['ACC', 'accuracy'],
  ['IMP', 'impact'],
  ['AST', 'assists'],
  ['ENT', 'entry'],
  ['UTL', 'utility'],
  ['EXP', 'experience'],
] as const satisfies [string, keyof PlayerStats][];

/**
 * Used with the index modulo 3: `ACC` and `ENT` go to the start, `IMP` and `UTL` to the centre,
 * `AST` and `EXP` to the end.
 */
const ALIGNMENTS = ['flex-start', 'center', 'flex-end'] as const;

interface Props {
  content: FaceContent;
  arrangement: 'columns' | 'row';
  /** Size of the role's icon above the rating. With `aside`, the icon is small and below the rating. */
  icon?: 'large' | 'middle' | 'aside';
}

export function Details2019({ content, arrangement, icon = 'large' }: Props) {
  const { template, images, baseRatio } = content;
  const { treatment, player, playerRole, playerStatsV2: stats } = template;
  const hasColumns = arrangement === 'columns';
  const styles = (hasColumns ? columnsSheet : rowSheet)(baseRatio);
  // Replaces the `icon` prop for treatments of the `Team Tier`, whatever the caller asked for.
  const teamIcon = hasColumns ? 'small' : 'aside';
  const iconStyle = roleIconSheet(baseRatio)[treatment.tier === 'Team Tier' ? teamIcon : icon];
  // Without an accent colour, the labels keep the colour of the sheet, as style arrays ignore
  // `undefined`.
  const labelColor = treatment.accentColor ? { color: treatment.accentColor } : undefined;
  return (
    <View style={styles.block}>
      <View style={treatment.gameSide === 'T' ? styles.ratingRight : styles.rating}>
        {treatment.tier !== 'Legendary Roles' && (
          <PlatformImage
            source={imageSource(playerRole?.gameSideIcon)}
            contentFit="contain"
            style={iconStyle}
          />
        )}
        <Text style={styles.ratingNumber}>{stats?.rating?.score}</Text>
      </View>
      <View style={styles.stats}>
        {STATS.map(([label, name], index) => (
          <View key={name} style={[styles.stat, hasColumns && { justifyContent: ALIGNMENTS[index % 3] }]}>
            <Text style={[styles.label, labelColor]}>{label}</Text>
            <Text style={styles.number}>{stats?.[name]?.score}</Text>
          </View>
        ))}
      </View>
      <View style={styles.flagAndTeam}>
        <PlatformImage source={flagOf(player?.country)} contentFit="contain" style={styles.flag} />
        {treatment.designation !== 'Team' && (
          <PlatformImage source={images.team('team_logo')} contentFit="contain" style={styles.team} />
        )}
      </View>
    </View>
  );
}
