import { View } from 'react-native';
import type { CardTemplate } from '@/data/records';
import Card from './Card';
import { tierLook } from './tierLook';

export const ShiningCard = ({ cardTemplate, width }: { cardTemplate: CardTemplate; width: number }) => (
  <View>
    <View style={glowStyle(tierLook(cardTemplate).color, width)} />
    <Card card={{ cardTemplate }} imageSize="large" width={width} />
  </View>
);

/** The glow starts slightly inside the card, since card images have a transparent margin. */
function glowStyle(color: string, width: number) {
  const inset = 0.012 * width;
  return {
    position: 'absolute',
    inset,
    borderRadius: 0.055 * width,
    boxShadow: `0 0 44px ${color}`,
  } as const;
}
