import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { useCategoryId } from '@/core/store';
import { useUserPacksCount } from '@/data/queryHooks';
import { viewOwnedPacks } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { fontNumberBold, fontWeightBlack } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';

/** Leads to the user's unopened packs and counts them. */
export function OwnedPacksButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const categoryId = useCategoryId();
  const { data: count = 0 } = useUserPacksCount(categoryId);
  return (
    <DebouncedButton onPress={viewOwnedPacks} style={[styles.button, style]}>
      <TranslatedText translationKey="label_packs" style={styles.label}>
        PACKS
      </TranslatedText>
      <View style={styles.badge}>
        <Text style={styles.count}>{String(count)}</Text>
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    paddingLeft: 16,
    paddingRight: 7,
    borderRadius: 17,
    backgroundColor: colors.lightPurple,
  },
  label: { color: colors.white, fontSize: 11, ...fontWeightBlack() },
  badge: {
    minWidth: 20,
    height: 20,
    marginLeft: 8,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: colors.darkGreen,
  },
  count: { color: colors.white, fontSize: 9, ...fontNumberBold() },
});
