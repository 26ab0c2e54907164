import { StyleSheet, View } from 'react-native';
import type { CardTemplate } from '@/data/records';
import Card from './Card';
import { tierLook } from './tierLook';

/** A card that can be had, large and in the light of its tier. */
export const ShiningCard = ({ cardTemplate, width }: { cardTemplate: CardTemplate; width: number }) => (
  <View style={[styles.light, { boxShadow: `0 0 44px ${tierLook(cardTemplate).color}` }]}>
    <Card card={{ cardTemplate }} imageSize="large" width={width} />
  </View>
);

const styles = StyleSheet.create({ light: { borderRadius: 18 } });
