/*
 * Lists the user's unopened crafts and lets the user open them. A press either asks for
 * confirmation, if skipping the remaining time still costs something, or dispatches boostSlot at
 * once. While useIsCrafting reports a running operation, all rows are disabled, and the row that
 * was pressed last shows that it is busy. Each row compares the end of its craft with the current
 * time to show either a countdown or that the craft is ready.
 */
import craftingIcon from '@assets/images/icons/crafting_icon.png';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatCountdown } from '@/components/ui/formatCountdown';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { RowAction } from '@/components/ui/RowAction';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { useTimer } from '@/components/ui/useTimer';
import { useAppDispatch } from '@/core/store';
import type { CraftingPlan, CraftingSlot } from '@/data/records';
import { confirmBoostSlot } from '@/routes/crafting';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';
import { boostSlot } from '../ConfirmBoostSlot/boostSlot';
import { getCurrentSlotSkipCost } from '../skipCost';
import { ThemeImage } from '../ThemeImage';
import { useIsCrafting } from '../useIsCrafting';

interface Props {
  screenId: string;
  slots: readonly CraftingSlot[];
  plans: readonly CraftingPlan[];
}

export function WaitingCrafts({ screenId, slots, plans }: Props) {
  const dispatch = useAppDispatch();
  const isCrafting = useIsCrafting();
  // Remembers which row started an opening, because isCrafting alone doesn't tell which craft it
  // is about. It isn't cleared afterwards, so it has a meaning only together with isCrafting.
  const [openedId, setOpenedId] = useState<number>();

  const open = (slot: CraftingSlot) => {
    // The cost decides here, not the "Ready to open" text of the row, which is derived separately
    // from the timer.
    if (getCurrentSlotSkipCost(slot) > 0) {
      confirmBoostSlot(slot);
      return;
    }
    setOpenedId(slot.id);
    // There is no dialog to close. The prize is shown if the user is still on this screen.
    dispatch(boostSlot({ slot, close: () => false, waitingScreenId: screenId }));
  };

  // The slots are copied first because sort works in place and would reorder the array that
  // belongs to the caller. The craft that ends first comes first, so ready ones are at the top.
  return (
    <View style={styles.crafts}>
      <SectionTitle title="Your Crafts" titleTranslationKey="label_yourCrafts" />
      {[...slots]
        .sort((one, other) => Date.parse(one.end) - Date.parse(other.end))
        .map((slot) => (
          <WaitingCraft
            key={slot.id}
            slot={slot}
            plan={planOf(slot, plans)}
            busy={isCrafting && slot.id === openedId}
            disabled={isCrafting}
            onPress={() => open(slot)}
          />
        ))}
    </View>
  );
}

/** The craft may include only the plan's id or name, or neither. */
const planOf = ({ plan: crafted }: CraftingSlot, plans: readonly CraftingPlan[]) =>
  plans.find(({ id, name }) => (crafted.id ? id === crafted.id : name === crafted.name));

interface WaitingCraftProps extends Pick<ComponentProps<typeof Panel>, 'busy' | 'disabled' | 'onPress'> {
  slot: CraftingSlot;
  /**
   * Undefined if no plan matches the craft, for example because the plans haven't loaded. The row
   * then shows a general icon and can still be opened.
   */
  plan: CraftingPlan | undefined;
}

function WaitingCraft({ slot, plan, ...press }: WaitingCraftProps) {
  // Uses || rather than ??, so that an empty name also falls through to the plan's name and then
  // to the general label.
  const name = slot.plan.name || plan?.name || t('label_craftingSlot', 'Crafting Slot');
  // One reading of the time serves both the check and the countdown, so they can't disagree within
  // a render. A craft that ends exactly now counts as ready.
  const now = useTimer().getTime();
  const isReady = Date.parse(slot.end) <= now;
  return (
    <Panel {...press} accessibilityLabel={`${t('button_open', 'Open')}, ${name}`}>
      {plan ? (
        <ThemeImage theme={plan.prizes[0]?.theme} name="prize" width={40} />
      ) : (
        <PlatformImage source={craftingIcon} contentFit="contain" style={styles.icon} />
      )}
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
  );
}

/**
 * Digits of equal width keep the countdown from shifting sideways as it changes.
 */
const styles = StyleSheet.create({
  crafts: { gap: space.s, marginBottom: space.l },
  icon: { width: 40, height: 24, tintColor: colors.inactive },
  words: { flex: 1 },
  name: texts.name,
  time: { ...texts.figure, color: colors.inactive, fontVariant: ['tabular-nums'] },
  ready: { color: colors.darkTeal },
});
