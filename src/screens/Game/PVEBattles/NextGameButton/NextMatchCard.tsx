import playIcon from '@assets/images/icons/play_icon.png';
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { imageSourceFromList } from '@/components/ui/images';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch } from '@/core/store';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { playCircuitMatch } from '../../circuits/playCircuitMatch';
import type { NextMatch } from './useNextMatch';

interface Props {
  match: NextMatch;
  width: number;
}

export function NextMatchCard({ match, width }: Props) {
  const dispatch = useAppDispatch();
  const { circuit, stage, roster, team } = match;
  const badge = imageSourceFromList(stage.images, { name: 'badge' });
  return (
    <DebouncedButton
      accessibilityLabel={`${t('label_nextMatch', 'Next match')}: ${team.name}`}
      onPress={() => dispatch(playCircuitMatch({ circuit, stageId: stage.id, roster, team }))}
      style={[styles.card, { width }]}
    >
      <PlatformImage
        source={imageSourceFromList(circuit.images, { name: 'background' })}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient colors={[colors.transblack20, colors.transblack70]} style={StyleSheet.absoluteFill} />
      <View style={styles.tag}>
        <PrintedText style={styles.tagText}>NEXT ZARN MATCH</PrintedText>
      </View>
      <View style={styles.stage}>
        {badge && <PlatformImage source={badge} contentFit="contain" style={styles.badge} />}
        <View style={styles.words}>
          <Text numberOfLines={2} style={texts.heading}>
            {stage.name}
          </Text>
          <Text numberOfLines={1} style={styles.circuit}>
            {circuit.name}
          </Text>
        </View>
      </View>
      <View style={styles.opponent}>
        <RosterRatingBadge rating={roster.rating ?? 0} rosterLevel={roster.level} size={30} fontSize={14} />
        <PlatformImage
          source={imageSourceFromList(team.images, { name: 'team_logo' }, true)}
          contentFit="contain"
          style={styles.logo}
        />
        <View style={styles.words}>
          <Text numberOfLines={1} style={texts.name}>
            {team.shortName}
          </Text>
          <Text numberOfLines={1} style={styles.circuit}>
            {team.name}
          </Text>
        </View>
        <View style={styles.play}>
          <PlatformImage
            source={playIcon}
            contentFit="contain"
            tintColor={colors.white}
            style={styles.playIcon}
          />
        </View>
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  card: {
    height: 180,
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderRadius: corner.card,
    backgroundColor: colors.midPurple,
  },
  tag: {
    alignSelf: 'flex-start',
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderBottomRightRadius: corner.card,
    backgroundColor: colors.darkPink,
  },
  tagText: { ...texts.label, color: colors.white },
  stage: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.m },
  badge: { width: 44, height: 44 },
  words: { flex: 1 },
  circuit: { ...texts.note, color: colors.transwhite70 },
  opponent: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingVertical: space.s,
    paddingHorizontal: space.m,
    backgroundColor: colors.transblack40,
  },
  logo: { width: 32, height: 32 },
  play: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.darkPink,
  },
  playIcon: { width: 16, height: 16 },
});
