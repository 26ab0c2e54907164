import { StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { ActivityAlert } from '@/data/records';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { fontWeightBold, fontWeightSemiBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { AlertDetail } from './AlertDetail';
import { describeAlert } from './describeAlert';

interface Props {
  alert: ActivityAlert;
  /** Id of the signed-in user. Decides which side of a trade is theirs. */
  userId: number | undefined;
}

export function AlertRow({ alert, userId }: Props) {
  const description = describeAlert(alert, userId);
  if (!description) return null;
  const { icon, title, titleKey, withSeconds, lines } = description;
  const date = formatDate(alert.created, `MMMM Do YYYY, ${withSeconds ? 'h:mm:ss a' : 'h:mma'}`);

  return (
    <View style={[styles.row, alert.seen === false ? styles.unseen : styles.seen]}>
      <PlatformImage source={icon} contentFit="contain" style={styles.icon} />
      <View style={styles.texts}>
        <Text style={styles.date}>{date}</Text>
        <TranslatedText translationKey={titleKey} multiline style={styles.title}>
          {title}
        </TranslatedText>
        {lines.map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: an alert's lines never change
          <AlertDetail key={index} {...line} />
        ))}
      </View>
    </View>
  );
}

const BAR = 4;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, paddingVertical: space.m },
  seen: {
    paddingHorizontal: space.page,
    borderBottomWidth: 1,
    borderBottomColor: colors.darkPurple,
  },
  unseen: {
    marginBottom: 2,
    paddingHorizontal: space.page - BAR,
    borderLeftWidth: BAR,
    borderRightWidth: BAR,
    borderColor: colors.darkPink,
    backgroundColor: colors.darkerPurple,
  },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  date: { ...texts.note, ...fontWeightSemiBold(), opacity: 0.5 },
  title: { ...fontWeightBold(), textAlign: 'left', color: colors.inactive, fontSize: 15, lineHeight: 20 },
});
