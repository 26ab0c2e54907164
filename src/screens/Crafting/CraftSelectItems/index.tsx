import { StyleSheet, View } from 'react-native';
import { CollectionCard } from '@/components/cards/CollectionCard';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import type { ListSource } from '@/components/ui/PagedList';
import { queryList } from '@/components/ui/queryList';
import { useAppDispatch } from '@/core/store';
import { useCraftingUserCards, useCraftingUserStickers } from '@/data/queryHooks';
import type { Card, CraftingPlan, CraftingRequirement, Sticker } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmSelectItem } from '@/routes/crafting';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { toggleSelectItem } from '../CraftPlanStart/slice';
import { DoneButton } from '../DoneButton';
import { TileGrid } from '../TileGrid';
import { useSelection } from '../useSelection';
import { OtherSeason, useOtherSeason } from './OtherSeason';
import { pickWarning } from './pickWarning';

type Props = ShownScreenProps<'nuvra.crafting.screens.CraftSelectItems'>;

export default function CraftSelectItems({ componentId, ...template }: Props) {
  const { plan, requirement } = template;
  const { selectedCount } = useSelection(plan, requirement);
  return (
    <View style={styles.page}>
      {requirement.entityType === 'sticker' ? <Stickers {...template} /> : <Cards {...template} />}
      <DoneButton componentId={componentId} requirement={requirement} selectedCount={selectedCount} />
    </View>
  );
}

interface TemplateProps {
  plan: CraftingPlan;
  requirement: CraftingRequirement;
  templateId: number;
}

function Cards(template: TemplateProps) {
  const cards = useCraftingUserCards(template.templateId);
  const otherSeason = useOtherSeason(template.templateId);
  if (otherSeason) return <OtherSeason name={otherSeason.name} />;
  return <Items {...template} list={queryList(cards, cards.data)} />;
}

function Stickers(template: TemplateProps) {
  const stickers = useCraftingUserStickers(template.templateId);
  return <Items {...template} list={queryList(stickers, stickers.data)} />;
}

interface ItemsProps extends TemplateProps {
  list: ListSource<Card | Sticker>;
}

function Items({ list, plan, requirement, templateId }: ItemsProps) {
  const dispatch = useAppDispatch();
  const { selectedOf, takenOf, isFull } = useSelection(plan, requirement);
  const selected = selectedOf(templateId);
  const taken = takenOf(templateId);
  const items = list.items?.filter(({ id }) => !taken.includes(id));

  const pick = (itemId: number) => {
    const choice = { requirementId: requirement.id, templateId, itemId };
    const ids = items?.map(({ id }) => id) ?? [];
    const message = selected.includes(itemId) ? undefined : pickWarning(itemId, ids, selected);
    if (message) confirmSelectItem({ ...choice, message });
    else dispatch(toggleSelectItem(choice));
  };

  return (
    <TileGrid
      {...list}
      items={items}
      columns={3}
      keyOf={({ id }) => id}
      renderTile={(item, width) => (
        <CraftItemTile
          item={item}
          width={width}
          selected={selected.includes(item.id)}
          isEnough={isFull}
          onPress={() => pick(item.id)}
        />
      )}
      empty={<EmptyMessage translate message="No items to show." messageTranslationKey="label_noItems" />}
    />
  );
}

interface TileProps {
  item: Card | Sticker;
  width: number;
  selected: boolean;
  /** The requirement needs no more items. */
  isEnough: boolean;
  onPress: () => void;
}

function CraftItemTile({ item, width, selected, isEnough, onPress }: TileProps) {
  const isDisabled = isEnough && !selected;
  return (
    <View style={[styles.tile, isDisabled && styles.disabled]}>
      <CollectionCard
        card={item}
        width={width}
        selected={selected}
        handlePress={isDisabled ? undefined : onPress}
      />
      <Text style={[styles.mint, selected && styles.selected]}>{`${item.mintBatch}${item.mintNumber}`}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tile: { alignItems: 'center' },
  disabled: { opacity: 0.2 },
  mint: { ...texts.label, marginTop: space.xs },
  selected: { color: colors.darkTeal },
});
