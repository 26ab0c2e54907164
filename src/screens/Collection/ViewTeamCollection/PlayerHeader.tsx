import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { flagOf } from '@/components/cards/faces/flag';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useCategoryId } from '@/core/store';
import { usePlayer } from '@/data/queryHooks';
import type { PlayerFrame } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { PrintedText, Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { portraitOf } from '../playerPortrait';
import type { Progress } from './tiers';

export const PlayerHeader = ({
  player,
  count,
  total,
  percentage,
}: Progress & { player: PlayerFrame | undefined }) =>
  player && (
    <>
      <View style={styles.banner}>
        <PrintedText style={styles.hugeHandle}>{player.handle}</PrintedText>
        <PlatformImage source={portraitOf(player)} contentFit="contain" style={styles.portrait} />
        <LinearGradient colors={[colors.transparent, colors.darkerPurple]} style={styles.shade} />
      </View>
      <View style={styles.row}>
        <View style={styles.words}>
          <View style={styles.handle}>
            <PlatformImage source={flagOf(player.country)} contentFit="cover" style={styles.flag} />
            <Text style={texts.heading}>{player.handle}</Text>
          </View>
          <Text style={texts.body}>{player.name}</Text>
        </View>
        <Salary playerId={player.id} />
      </View>
      <View style={styles.row}>
        <CompletionCircle percentage={percentage} size={40} width={3} fontSize={10} />
        <View>
          <Text style={texts.name}>{`${count}/${total} ${t('label_collected', 'Collected')}`}</Text>
          <Text style={texts.note}>{`${percentage}% ${t('label_complete', 'Complete')}`}</Text>
        </View>
      </View>
    </>
  );

function Salary({ playerId }: { playerId: number }) {
  const { data: player } = usePlayer(useCategoryId(), playerId);
  return (
    player?.maxSalary !== undefined && (
      <View>
        <TranslatedText translationKey="label_zarn-salary" style={texts.label}>
          ZARN SALARY
        </TranslatedText>
        <Text style={texts.figure}>{`$${player.maxSalary.toLocaleString('en-US')}`}</Text>
      </View>
    )
  );
}

const styles = StyleSheet.create({
  banner: { height: 200, alignItems: 'center', overflow: 'hidden' },
  // Only a decoration: a long handle is cut off.
  hugeHandle: {
    ...fontWeightBlack(),
    position: 'absolute',
    top: 0,
    left: 0,
    fontSize: 140,
    lineHeight: 200,
    color: colors.transwhite05,
  },
  portrait: { width: 200, height: 200 },
  shade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 120 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.page,
    paddingBottom: space.m,
  },
  words: { flex: 1 },
  handle: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  flag: { width: 30, height: 20 },
});
