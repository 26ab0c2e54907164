/*
 * Provides the buttons below a summary: just CLOSE after crafting, and an offer of another pack
 * after opening one. An owned pack of the same template takes precedence over buying. Template,
 * balance and packs are read again here, because opening a pack or the passing of time may have
 * changed them.
 */
import { StyleSheet } from 'react-native';
import { Footer } from '@/components/ui/Footer';
import { PillButton } from '@/components/ui/PillButton';
import { PriceView } from '@/components/ui/PriceView';
import { useAppSelector, useCategoryId } from '@/core/store';
import { useAllOwnedPacksForTemplate, usePackTemplate } from '@/data/queryHooks';
import type { PackTemplate } from '@/data/records';
import { dismissAllModals, dismissModal } from '@/navigation/navigator';
import { confirmBuyPack, viewOpenAnotherPack } from '@/routes/packs';
import { space, texts } from '@/theme/scale';

/** A sale price of 0 doesn't count. */
const priceOfNext = ({ sale, saleCost, cost }: PackTemplate) => Number((sale && Number(saleCost)) || cost);

export function CraftFooter() {
  return (
    <Footer>
      <CloseButton onPress={() => void dismissAllModals()} />
    </Footer>
  );
}

interface Props {
  componentId: string;
  packTemplate: PackTemplate;
}

export function PackFooter({ componentId, packTemplate: openedTemplate }: Props) {
  const categoryId = useCategoryId();
  // By now, the pack may have another price or be sold out.
  const { data: packTemplate = openedTemplate } = usePackTemplate(openedTemplate.id);
  // Undefined as long as there are no funds; canBuy is then false.
  const balance = useAppSelector(({ auth }) => auth.funds?.[packTemplate.costType]);
  const { data: packs, isLoading } = useAllOwnedPacksForTemplate(categoryId, packTemplate.id);
  const next = packs?.[0];
  const price = priceOfNext(packTemplate);
  // A balance equal to the price isn't enough: at a price of 500, the offer starts at 501.
  const canBuy = balance !== undefined && balance > price && packTemplate.starter !== true;

  // Buys one pack and opens it straight away, with this summary as the root component.
  const buyAnother = () =>
    confirmBuyPack({ packTemplate, amount: 1, openAfterBuying: true, rootComponentId: componentId });

  // While the packs load, OPEN ANOTHER is shown disabled, so the place of the button is already
  // taken. If no pack is left, BUY ANOTHER replaces it, and it stays visible but disabled when the
  // inventory is below 1. CLOSE dismisses only the summary if there is a next pack, which leads
  // back to the remaining ones; otherwise it dismisses all modals.
  return (
    <Footer>
      {(isLoading || next) && (
        <PillButton
          look="primary"
          label="OPEN ANOTHER"
          translationKey="button_openAnother"
          size="large"
          disabled={isLoading}
          onPress={() => next && viewOpenAnotherPack(componentId, next)}
        />
      )}
      {!isLoading && !next && canBuy && (
        <PillButton
          look="primary"
          label="BUY ANOTHER"
          translationKey="button_buyAnother"
          size="large"
          disabled={packTemplate.inventoryCount < 1}
          onPress={buyAnother}
        >
          <PriceView
            price={price}
            costType={packTemplate.costType}
            imageStyle={styles.icon}
            priceStyle={styles.price}
          />
        </PillButton>
      )}
      <CloseButton onPress={() => void (next ? dismissModal(componentId) : dismissAllModals())} />
    </Footer>
  );
}

/**
 * Both footers above can use this constant, since they read it only when they render, after the
 * module has been evaluated.
 */
const CloseButton = ({ onPress }: { onPress: () => void }) => (
  <PillButton shortCooldown label="CLOSE" translationKey="button_close" size="large" onPress={onPress} />
);

const styles = StyleSheet.create({
  icon: { width: 18, height: 18, marginRight: space.xs },
  price: texts.figure,
});
