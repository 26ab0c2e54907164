import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CollectionCard } from '@/components/cards/CollectionCard';
import { BackCircle } from '@/components/ui/BackCircle';
import { imageSourceFromList } from '@/components/ui/images';
import { PagedList } from '@/components/ui/PagedList';
import { PillButton } from '@/components/ui/PillButton';
import { queryList } from '@/components/ui/queryList';
import { useIsMounted } from '@/components/ui/useIsMounted';
import { useAppDispatch, useAppSelector } from '@/core/store';
import { useOwnedCardsForTemplate } from '@/data/queryHooks';
import { pop, popTo } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { PickerHeader } from '../PickerHeader';
import { isFlexRole } from '../roles';
import { useRosterParams } from '../useRosterParams';
import { addCardToRoster } from './addCardToRoster';

const COLUMNS = 3;

/** The last step of filling a slot: the user chooses a copy of the card. */
export default function SelectRosterCard({
  componentId,
  rosterData: { editorId, roster, role, card: current },
  template,
}: ShownScreenProps<'nuvra.screens.rosters.SelectRosterCard'>) {
  const dispatch = useAppDispatch();
  const window = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const isOpen = useIsMounted();
  const isSending = useAppSelector(({ screens }) => screens.rosters.SelectRosterCard.loading > 0);
  const copies = useOwnedCardsForTemplate(useRosterParams().userId, template.id);
  const [selectedId, setSelectedId] = useState(
    current?.cardTemplateId === template.id ? current.id : undefined,
  );

  // The copy that is already in the slot can be chosen again.
  const isFree = ({ id, status }: NonNullable<typeof copies.data>[number]) =>
    status === 'available' || id === current?.id;
  const selected = copies.data?.find((copy) => copy.id === selectedId);
  const width = Math.floor((window.width - 16) / COLUMNS);

  const add = () => {
    if (!selected) return;
    const isFlex = isFlexRole(role);
    dispatch(
      addCardToRoster({
        card: selected,
        roleId: isFlex ? (template.player?.playerRoleId ?? 0) : role.id,
        rosterId: roster.id,
        isFlex,
        onSuccess: () => {
          // If the user has left this screen while the card was being added, don't navigate.
          if (isOpen()) popTo(editorId);
        },
      }),
    );
  };

  return (
    <>
      <PagedList
        {...queryList(copies, copies.data)}
        numColumns={COLUMNS}
        keyOf={({ id }) => id}
        renderItem={({ item }) => {
          const isSelected = item.id === selectedId;
          const canPress = !isSending && (selected ? isSelected : isFree(item));
          return (
            <View style={[styles.copy, !isSelected && !canPress && styles.ghost]}>
              <CollectionCard
                card={{ ...item, cardTemplate: template }}
                width={width - 8}
                imageSize="large"
                showBadges
                selected={isSelected}
                handlePress={canPress ? () => setSelectedId(isSelected ? undefined : item.id) : undefined}
              />
            </View>
          );
        }}
        ListHeaderComponent={
          <PickerHeader background={imageSourceFromList(template.treatment.images, { name: 'background' })}>
            <Text role="heading" style={texts.display}>
              {template.treatment.name}
            </Text>
            <Text style={texts.label}>{template.treatment.tier}</Text>
          </PickerHeader>
        }
        contentContainerStyle={styles.list}
      />
      <BackCircle onPress={() => pop(componentId)} style={[styles.back, { top: top + space.m }]} />
      <PillButton
        size="large"
        look="success"
        label={selected ? 'ADD TO ROSTER' : 'CHOOSE A CARD'}
        translationKey={selected ? 'button_addToRoster' : 'button_chooseACard'}
        disabled={!selected}
        loading={copies.isLoading || isSending}
        onPress={add}
        style={[styles.add, { marginBottom: space.m + bottom }]}
      />
    </>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: space.l },
  copy: { alignItems: 'center', paddingVertical: space.xs },
  ghost: { opacity: 0.4 },
  back: { position: 'absolute', left: space.l },
  add: { marginTop: space.m, marginHorizontal: space.page },
});
