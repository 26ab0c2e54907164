/*
 * Provides the pressable pack tile that `SelectPack` and `PackStack` share, and the placeholder
 * for it. The tile holds no state: the caller decides whether it is selected and what a press
 * does.
 */
import { StyleSheet, View } from 'react-native';
import { PackTemplateImage } from '@/components/cards/PackTemplateImage';
import { SelectionMark } from '@/components/cards/SelectionMark';
import { WaitingFrame } from '@/components/cards/tile/TileFrame';
import { type Marks, TileMarks } from '@/components/cards/tile/TileMarks';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import type { PackTemplate } from '@/data/records';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props extends Pick<Marks, 'count' | 'badges'> {
  packTemplate: PackTemplate | undefined;
  width: number;
  /**
   * Drives both the visible mark and the state that screen readers announce, so the two can't
   * disagree.
   */
  isSelected: boolean;
  onPress: () => void;
}

/** Approximate height of the tile, divided by its width. */
export const PACK_HEIGHT = 1.7;

/**
 * Takes its height from the shared ratio, so a width of 100 reserves a height of 170. If the
 * tile's layout changes, `PACK_HEIGHT` has to follow, or the list will shift when the packs
 * replace their placeholders.
 */
export const renderPackPlaceholder = (width: number) => (
  <WaitingFrame width={width} height={PACK_HEIGHT * width} />
);

/**
 * The image takes 90% of the tile's width, so 90 of 100. A missing template is allowed and leaves
 * the name line without text.
 */
export const PackTile = ({ packTemplate, width, count, badges, isSelected, onPress }: Props) => (
  <DebouncedButton
    shortCooldown
    accessibilityState={{ selected: isSelected }}
    onPress={onPress}
    style={{ width }}
  >
    <View style={styles.image}>
      <PackTemplateImage packTemplate={packTemplate} width={0.9 * width} thumbnail />
      <TileMarks {...{ count, badges, width }} />
      {isSelected && <SelectionMark />}
    </View>
    <Text numberOfLines={1} style={styles.name}>
      {packTemplate?.name}
    </Text>
  </DebouncedButton>
);

const styles = StyleSheet.create({
  image: { alignItems: 'center' },
  name: { ...texts.label, marginVertical: space.s, textAlign: 'center' },
});
