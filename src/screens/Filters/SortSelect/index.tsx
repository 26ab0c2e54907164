/*
 * Lets the user choose a price order and switch a "need only" option in the same modal. The two
 * orders are fixed and go through the shared select list, which reports the choice to
 * `handleSelect`. The switch keeps its own state and tells the caller about a change through
 * `toggleNeed`, independently of the chosen order.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionedSelectList } from '@/components/ui/SectionedSelectList';
import { Switch } from '@/components/ui/Switch';
import { useCloseModal } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

const ORDERS = [
  { id: 'asc', title: 'PRICE ◢ low-high' },
  { id: 'desc', title: 'PRICE ◣ high-low' },
];

export default function SortSelect({
  handleSelect,
  handleClose,
  toggleNeed,
  need = false,
}: ShownScreenProps<'nuvra.filters.SortSelect'>) {
  useCloseModal(handleClose);
  // `need` only sets the first state. If the prop changes later, the switch does not follow.
  const [isNeedOnly, setIsNeedOnly] = useState(need);
  const label = t('label_onlyShowNeededTrueFalse', 'NEED ONLY');
  return (
    <>
      <View style={styles.need}>
        <Text style={styles.label}>{label}</Text>
        <Switch
          accessibilityLabel={label}
          value={isNeedOnly}
          onValueChange={(value) => {
            setIsNeedOnly(value);
            // The callback gets no value, so the caller has to flip its own flag to stay in step.
            toggleNeed?.();
          }}
        />
      </View>
      <SectionedSelectList
        items={[{ title: 'Sort', data: ORDERS }]}
        formatItem={(order) => order}
        handleSelect={handleSelect}
      />
    </>
  );
}

const styles = StyleSheet.create({
  need: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: space.s,
    paddingHorizontal: space.m,
  },
  label: texts.label,
});
