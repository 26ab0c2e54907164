import { StyleSheet, View } from 'react-native';
import { PillButton } from '@/components/ui/PillButton';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { Material } from '@/data/queryHooks';
import type { CraftingPlan } from '@/data/records';
import { selectCraftTemplate, showIncompleteRequirements } from '@/routes/crafting';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { TranslatedText } from '@/translations/TranslatedText';
import { ChosenItems, useChosenItems } from '../ChosenItems';
import { autofill } from './autofill';
import { RequirementTile } from './RequirementTile';
import { resetSelected } from './slice';

interface Props {
  plan: CraftingPlan;
  materials: readonly Material[];
  recountMaterials: Parameters<typeof autofill>[0]['recountMaterials'];
  selectedByRequirement: Record<number, number[]>;
  isComplete: boolean;
}

export function Selection({ plan, materials, recountMaterials, selectedByRequirement, isComplete }: Props) {
  const dispatch = useAppDispatch();
  const isFilling = useAppSelector(({ screens }) => screens.crafting.CraftPlanStart.loading > 0);
  const chosen = useChosenItems(plan);
  const fill = () => dispatch(autofill({ recountMaterials, onIncomplete: showIncompleteRequirements }));
  return (
    <>
      <View style={styles.tiles}>
        {materials.map(({ requirement, owned }) => (
          <RequirementTile
            key={requirement.id}
            requirement={requirement}
            ownedCount={owned}
            selectedCount={selectedByRequirement[requirement.id]?.length ?? 0}
            disabled={isFilling}
            onPress={() => selectCraftTemplate(plan, requirement)}
          />
        ))}
      </View>
      <TranslatedText translationKey="label_autofillTakesDuplicates" multiline style={styles.hint}>
        Autofill will only take duplicates & always take your worst mints
      </TranslatedText>
      <PillButton
        look="outline"
        {...(isComplete
          ? { label: 'CLEAR SELECTIONS', translationKey: 'button_clearSelections' }
          : { label: 'AUTOFILL', translationKey: 'button_autofill' })}
        loading={isFilling}
        onPress={isComplete ? () => dispatch(resetSelected()) : fill}
        style={styles.fill}
      />
      <View style={styles.chosen}>
        <ChosenItems items={chosen} width={72} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  hint: { ...texts.body, marginTop: space.s, textAlign: 'center' },
  fill: { borderColor: colors.darkPink },
  chosen: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: space.m,
  },
});
