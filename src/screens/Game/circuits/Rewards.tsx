import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { imageRole } from '@/components/cards/tile/imageRole';
import { PriceView } from '@/components/ui/PriceView';
import type { PackTemplate } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { PrintedText } from '@/theme/Text';

interface CoinsProps {
  /** The amount of nuvcoins. */
  coins?: number;
  silvercoins?: number;
  craftingcoins?: number;
}

export const Coins = ({ coins = 0, silvercoins = 0, craftingcoins = 0 }: CoinsProps) =>
  Object.entries({ deruduvi: coins, silvercoins, craftingcoins }).map(
    ([costType, price]) =>
      price > 0 && (
        <PriceView
          key={costType}
          whole
          price={price}
          costType={costType}
          imageStyle={styles.coin}
          priceStyle={styles.amount}
        />
      ),
  );

export const Quantity = ({ quantity, children }: { quantity: number; children: ReactNode }) => (
  <View>
    {children}
    <View style={styles.badge}>
      <PrintedText style={styles.quantity}>{`x${quantity}`}</PrintedText>
    </View>
  </View>
);

interface PacksProps {
  packs: readonly { id: number; quantity: number }[];
  /** Packs whose template hasn't loaded are left out. */
  templates: readonly PackTemplate[] | undefined;
  height: number;
}

export const Packs = ({ packs, templates, height }: PacksProps) =>
  packs.map(({ id, quantity }) => {
    const template = templates?.find((one) => one.id === id);
    if (!template) return null;
    return (
      <Quantity key={id} quantity={quantity}>
        <View {...imageRole(template.name)} style={{ height }}>
          <PackTemplateImage packTemplate={template} thumbnail />
        </View>
      </Quantity>
    );
  });

const styles = StyleSheet.create({
  coin: { width: 14, height: 14, marginRight: space.xs },
  amount: { ...texts.figure, fontFamily: 'Russo One' },
  badge: {
    position: 'absolute',
    right: -6,
    bottom: -2,
    paddingHorizontal: 3,
    borderRadius: corner.badge,
    backgroundColor: colors.darkGreen,
  },
  quantity: { color: colors.white, fontFamily: 'Russo One', fontSize: 8, lineHeight: 11 },
});
