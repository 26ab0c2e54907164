import clockIcon from '@assets/images/icons/clock_icon.png';
import craftingIcon from '@assets/images/icons/crafting_icon.png';
import packsIcon from '@assets/images/icons/packs_icon.png';
import wheelIcon from '@assets/images/icons/wheel_icon.png';
import { StyleSheet, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { formatCountdown } from '@/components/ui/formatCountdown';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useTimer } from '@/components/ui/useTimer';
import type { CalendarTheme, PackTemplate } from '@/data/records';
import type { CalendarEntry } from '@/routes/home';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

const ICONS = new Map([
  ['pack', packsIcon],
  ['crafting', craftingIcon],
  ['spinner', wheelIcon],
  ['reward', wheelIcon],
]);

const DEFAULT_THEME = { color: colors.inactive, icon: '' };

const STATUSES = {
  soon: { translationKey: 'label_starting', text: 'STARTING' },
  live: { translationKey: 'label_endsIn', text: 'ENDS IN' },
  over: { translationKey: 'label_ended', text: 'ENDED' },
};

interface Props {
  item: CalendarEntry;
  theme: CalendarTheme | undefined;
  pack: PackTemplate | undefined;
  onPress: () => void;
}

export function CalendarEventRow({ item, theme, pack, onPress }: Props) {
  const { color, icon } = theme ?? DEFAULT_THEME;
  const now = useTimer().getTime();
  const [start, end] = [Date.parse(item.start ?? ''), Date.parse(item.end ?? '')];
  const phase = now < start ? 'soon' : now < end ? 'live' : 'over';
  const status = STATUSES[phase];
  const next = phase === 'live' ? end : phase === 'soon' && item.showCountdown ? start : undefined;
  const iconSource = ICONS.get(icon);
  return (
    <Panel onPress={onPress} style={[styles.row, { backgroundColor: `${color}22` }]}>
      <View style={[styles.kind, { backgroundColor: `${color}33` }]}>
        {iconSource !== undefined && (
          <PlatformImage source={iconSource} tintColor={color} contentFit="contain" style={styles.icon} />
        )}
      </View>
      {pack && (
        <View style={styles.pack}>
          <PackTemplateImage packTemplate={pack} thumbnail />
        </View>
      )}
      <View style={styles.words}>
        <Text style={styles.title}>{item.title}</Text>
        <TranslatedText translationKey={status.translationKey} style={[styles.status, { color }]}>
          {status.text}
        </TranslatedText>
        {next !== undefined && (
          <View style={styles.time}>
            <PlatformImage source={clockIcon} tintColor={color} contentFit="contain" style={styles.clock} />
            <Text style={styles.countdown}>{formatCountdown(next, { days: true, from: now })}</Text>
          </View>
        )}
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 84, padding: 0, paddingRight: space.m },
  kind: { alignSelf: 'stretch', width: 40, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 20, height: 20 },
  pack: { width: 36, height: 60 },
  words: { flex: 1, gap: 2, paddingVertical: space.s },
  title: texts.name,
  status: texts.label,
  time: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  clock: { width: 12, height: 12 },
  countdown: { ...texts.figure, fontVariant: ['tabular-nums'] },
});
