import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { PlatformImage } from '@/components/ui/PlatformImage';

interface Props {
  /** Every picture that will be needed, so that each is there in time. */
  pictures: readonly number[];
  /** The one shown now; none at the end of the deck. */
  shown: number | undefined;
}

/** What lies behind the items. One ground passes into the next. */
export function Backgrounds({ pictures, shown }: Props) {
  return (
    <View pointerEvents="none" style={StyleSheet.absoluteFill}>
      {[...new Set(pictures)].map((picture) => (
        <Animated.View
          key={pictures.indexOf(picture)}
          style={[StyleSheet.absoluteFill, passing, { opacity: picture === shown ? 1 : 0 }]}
        >
          <PlatformImage source={picture} contentFit="fill" style={styles.picture} />
        </Animated.View>
      ))}
    </View>
  );
}

const passing = { transitionProperty: 'opacity', transitionDuration: 400 } as const;

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } });
