import { StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { formatCountdown } from '@/components/ui/formatCountdown';
import { Panel } from '@/components/ui/Panel';
import { RowAction } from '@/components/ui/RowAction';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useTimer } from '@/components/ui/useTimer';
import type { CraftingSlot } from '@/data/records';
import { confirmBoostSlot } from '@/routes/crafting';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { ThemePicture } from '../ThemePicture';

/** What has been crafted and not been opened: each leads to its prize. */
export const WaitingCrafts = ({ slots }: { slots: readonly CraftingSlot[] }) => (
  <View style={styles.crafts}>
    <SectionTitle title="Your Crafts" titleTranslationKey="label_yourCrafts" />
    {slots.map((slot) => (
      <WaitingCraft key={slot.id} slot={slot} />
    ))}
  </View>
);

function WaitingCraft({ slot }: { slot: CraftingSlot }) {
  const { name, prizes } = slot.plan;
  const now = useTimer().getTime();
  const isReady = Date.parse(slot.end) <= now;
  return (
    <DebouncedButton
      accessibilityLabel={`${t('button_open', 'Open')}, ${name}`}
      onPress={() => confirmBoostSlot(slot)}
    >
      <Panel style={styles.row}>
        <ThemePicture theme={prizes[0]?.theme} name="prize" width={40} />
        <View style={styles.words}>
          <Text style={styles.name}>{name}</Text>
          <Text style={[styles.time, isReady && styles.ready]}>
            {isReady
              ? t('label_craftReady', 'Ready to open')
              : formatCountdown(Date.parse(slot.end), { days: true, from: now })}
          </Text>
        </View>
        <RowAction label="Open" translationKey="button_open" />
      </Panel>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  crafts: { gap: space.s, marginBottom: space.l },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
  words: { flex: 1 },
  name: texts.name,
  time: { ...texts.figure, color: colors.inactive, fontVariant: ['tabular-nums'] },
  ready: { color: colors.darkTeal },
});
