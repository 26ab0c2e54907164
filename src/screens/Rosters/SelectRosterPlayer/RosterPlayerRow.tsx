import { StyleSheet, View } from 'react-native';
import { flagOf } from '@/components/cards/faces/flag';
import { salaryText } from '@/components/rosters/salaryText';
import { imageSourceFromList } from '@/components/ui/images';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import type { OwnedPlayer } from './players';

interface Props {
  entry: OwnedPlayer;
  onPress: () => void;
}

export function RosterPlayerRow({ entry, onPress }: Props) {
  const { player, team, count, total, minRating, maxRating } = entry;
  return (
    <Panel onPress={onPress} style={styles.row}>
      <View style={styles.portrait}>
        <PlatformImage
          source={imageSourceFromList(team?.images, { name: 'team_logo' }, true)}
          contentFit="contain"
          style={styles.logo}
        />
        <PlatformImage
          source={imageSourceFromList(player.images, { name: 'portrait' }, true)}
          contentFit="cover"
          contentPosition="top"
          style={styles.image}
        />
      </View>
      <View style={styles.info}>
        <Text numberOfLines={1} style={texts.name}>
          {player.handle}
        </Text>
        <View style={styles.line}>
          <PlatformImage source={flagOf(player.country)} contentFit="contain" style={styles.flag} />
          <Text numberOfLines={1} style={styles.name}>
            {player.name}
          </Text>
        </View>
        <Text style={styles.collected}>
          <Text style={styles.count}>{`${count}/${total} `}</Text>
          <TranslatedText translationKey="label_collected">Collected</TranslatedText>
        </Text>
      </View>
      <View style={styles.figures}>
        <TranslatedText translationKey="label_ovrRange" style={texts.label}>
          OVR RANGE
        </TranslatedText>
        <Text style={styles.figure}>{`${minRating}-${maxRating}`}</Text>
        <TranslatedText translationKey="label_salary" style={[texts.label, styles.salary]}>
          Salary
        </TranslatedText>
        <Text style={styles.figure}>{salaryText(player.maxSalary)}</Text>
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 90, padding: 0, paddingRight: space.l, backgroundColor: colors.darkPurple },
  portrait: {
    alignSelf: 'stretch',
    width: 80,
    justifyContent: 'flex-end',
    backgroundColor: colors.midPurple,
  },
  logo: { position: 'absolute', top: space.s, left: space.s, width: 28, height: 28 },
  image: { width: 80, height: 86 },
  info: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  flag: { width: 16, height: 12 },
  name: { ...texts.note, flexShrink: 1 },
  collected: { ...texts.label, marginTop: space.xs },
  count: { color: colors.white },
  figures: { alignItems: 'flex-end' },
  figure: texts.figure,
  salary: { marginTop: space.xs },
});
