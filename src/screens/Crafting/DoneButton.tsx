/*
 * A footer button that shows how many items are selected for a requirement and closes the modal.
 */
import { Footer } from '@/components/ui/Footer';
import { PillButton } from '@/components/ui/PillButton';
import type { CraftingRequirement } from '@/data/records';
import { dismissModal } from '@/navigation/navigator';
import { t } from '@/translations/t';

interface Props {
  componentId: string;
  requirement: CraftingRequirement;
  selectedCount: number;
}

export function DoneButton({ componentId, requirement: { count }, selectedCount }: Props) {
  const done = t('done', 'DONE');
  const selected = t('label_selected', 'SELECTED');
  // With 2 of 5 items the untranslated label is "DONE (2/5 SELECTED)". Only the look depends on
  // the count, so the user can also leave with an unfinished selection.
  return (
    <Footer>
      <PillButton
        look={selectedCount === count ? 'success' : 'primary'}
        size="large"
        label={`${done} (${selectedCount}/${count} ${selected})`}
        onPress={() => void dismissModal(componentId)}
      />
    </Footer>
  );
}
