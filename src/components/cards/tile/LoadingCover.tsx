import { StyleSheet, View } from 'react-native';
import { colors } from '@/theme/colors';
import { LateSpinner } from './LateSpinner';

interface Props {
  width: number;
  height: number;
}

/** Lies over a tile until its picture has come. */
export function LoadingCover({ width, height }: Props) {
  return (
    <View style={[styles.cover, { width, height }]}>
      <LateSpinner />
    </View>
  );
}

const styles = StyleSheet.create({
  cover: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.darkerPurple,
  },
});
