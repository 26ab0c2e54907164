import { View } from 'react-native';
import type { CardTemplate } from '@/data/records';
import Card from './Card';
import { tierLook } from './tierLook';

/** A card that can be had, large and in the light of its tier. */
export const ShiningCard = ({ cardTemplate, width }: { cardTemplate: CardTemplate; width: number }) => (
  <View>
    <View style={lightOf(tierLook(cardTemplate).color, width)} />
    <Card card={{ cardTemplate }} imageSize="large" width={width} />
  </View>
);

/** It begins under the card's edge: a picture leaves that clear. */
function lightOf(color: string, width: number) {
  const inset = 0.012 * width;
  return {
    position: 'absolute',
    inset,
    borderRadius: 0.055 * width,
    boxShadow: `0 0 44px ${color}`,
  } as const;
}
