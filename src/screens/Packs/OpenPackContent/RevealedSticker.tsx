import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { ItemFace } from '@/components/cards/ItemFace';
import type { Sticker } from '@/data/records';
import { colors } from '@/theme/colors';
import { fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { isNew } from '../items';
import { Calls } from './Calls';
import { entering, glowing } from './motion';
import { ScoreGain } from './ScoreGain';

interface Props {
  sticker: Sticker;
  isCurrent: boolean;
}

export function RevealedSticker({ sticker, isCurrent }: Props) {
  const width = useWindowDimensions().width / 1.35;
  return (
    <View style={styles.item}>
      {isCurrent && (
        <Animated.View style={[styles.names, glowing]}>
          {isNew(sticker) && <ScoreGain item={sticker} isCurrent />}
          <Text numberOfLines={1} style={styles.title}>
            {sticker.stickerTemplate.title}
          </Text>
        </Animated.View>
      )}
      <Animated.View style={[{ width }, isCurrent && entering]}>
        <ItemFace stickerTemplate={sticker.stickerTemplate} fullSticker={sticker} width={width} />
        {isCurrent && <Calls item={sticker} />}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'center' },
  names: { alignItems: 'center', marginBottom: 20 },
  title: { maxWidth: 320, color: colors.white, fontSize: 15, ...fontWeightBlack() },
});
