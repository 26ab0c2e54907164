/*
 * Asks the user to confirm that a card should be redeemed, and for an address if the item has to
 * be shipped. The form is kept here, and each render derives the missing fields and the address
 * from it. Confirming either stops at the first missing field or dispatches the order, whose
 * success callback closes the dialog and then the modals.
 */
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import { createRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppDispatch, useAppSelector } from '@/core/store';
import type { CardTemplate } from '@/data/records';
import { dismissAllModals, dismissOverlay } from '@/navigation/navigator';
import type { ShownScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { fontWeightSemiBold } from '@/theme/fonts';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { AddressFields, type FieldRefs } from './AddressFields';
import { type AddressForm, FIELDS, readAddress } from './address';
import { redeemItem } from './redeemItem';

function isShipped(template: CardTemplate | undefined): boolean {
  const properties: unknown = template?.properties;
  // Some records have their properties as JSON text.
  const parsed = typeof properties === 'string' ? JSON.parse(properties) : properties;
  // Only the boolean true counts. A card without a template or without this property is treated as
  // not shipped, and so gets no address form.
  return parsed?.external_item === true;
}

const createRefs = () => Object.fromEntries(FIELDS.map(({ name }) => [name, createRef()])) as FieldRefs;

export default function ConfirmRedeemItem({
  componentId,
  card,
}: ShownScreenProps<'nuvra.packs.screens.ConfirmRedeemItem'>) {
  const dispatch = useAppDispatch();
  const isSending = useAppSelector(({ screens }) => screens.collection.ConfirmRedeemItem.loading > 0);
  const [form, setForm] = useState<AddressForm>({});
  // Keeps an untouched form from being marked all over. After the first incomplete try, the marks
  // follow the typing, because `missing` is computed anew on each render.
  const [hasTried, setHasTried] = useState(false);
  // Passing the function itself makes React call it for the first render only, so the fields keep
  // the same refs while the user types.
  const [refs] = useState(createRefs);
  const needsAddress = isShipped(card.cardTemplate);
  const { missing, address } = readAddress(form);

  const close = () => dismissOverlay(componentId);
  const confirm = () => {
    // The form stays empty for an item that isn't shipped, so its missing fields must not block
    // the order. The empty array leaves `firstMissing` undefined.
    const [firstMissing] = needsAddress ? missing : [];
    // If the city and the country are both empty, the city gets the focus, as it comes first in
    // the form.
    if (firstMissing) {
      setHasTried(true);
      refs[firstMissing].current?.focus();
      return;
    }
    const onSuccess = () => {
      // If the user has already closed this dialog, leave the current screen open.
      if (close()) dismissAllModals();
    };
    // Without an address, the request has no body.
    dispatch(redeemItem({ card, address: needsAddress ? address : undefined, onSuccess }));
  };

  // Shared by both layouts: it scrolls along with the address form, or stands alone when no
  // address is needed.
  const message = (
    <View style={styles.message}>
      <PlatformImage source={nuvcoinIcon} style={styles.coin} />
      <Text style={styles.sentence}>
        You are redeeming this item (<Text style={styles.name}>{card.cardTemplate?.insert?.name}</Text>),
        therefore it will be removed from your inventory – are you happy to continue?
      </Text>
    </View>
  );

  return (
    <BottomActionSheet
      title="Redeem Item"
      text={false}
      message={
        needsAddress ? (
          <ScrollView
            keyboardShouldPersistTaps="handled"
            showsVerticalScrollIndicator={false}
            style={styles.scroll}
            contentContainerStyle={styles.scrolled}
          >
            {message}
            <AddressFields form={form} onChange={setForm} missing={hasTried ? missing : []} refs={refs} />
          </ScrollView>
        ) : (
          message
        )
      }
      actions={[{ label: 'CONFIRM', primary: true, loading: isSending, handlePress: confirm }]}
      onCancel={close}
      isSending={isSending}
    />
  );
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', gap: space.m },
  sentence: { ...texts.body, ...fontWeightSemiBold(), textAlign: 'center' },
  name: { ...fontWeightSemiBold(), color: colors.white },
  coin: { width: 40, height: 40 },
  scroll: { height: 500, flexShrink: 1 },
  scrolled: { gap: space.l },
});
