import packsIcon from '@assets/images/icons/packs_icon.png';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { useAppSelector } from '@/core/store';
import { useUserPacksCount } from '@/data/queryHooks';
import { viewOwnedPacks } from '@/routes/packs';
import { colors } from '@/theme/colors';
import { fontNumberBold } from '@/theme/fonts';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { shortcutStyles } from './ShortcutButton';

/** The user's unopened packs; there only while there are some. */
export function MyPacksButton() {
  const { width } = useWindowDimensions();
  const categoryId = useAppSelector(({ app }) => app.category || 1);
  const { data: count = 0 } = useUserPacksCount(categoryId);
  if (count === 0) return null;

  const side = width / 24;
  return (
    <DebouncedButton
      accessibilityLabel={`${t('label_packs', 'MY PACKS')}, ${count}`}
      onPress={viewOwnedPacks}
      style={shortcutStyles.box}
    >
      <PlatformImage
        source={packsIcon}
        contentFit="contain"
        tintColor={colors.darkPink}
        style={{ width: side, height: side }}
      />
      <TranslatedText translationKey="label_packs" style={shortcutStyles.label}>
        MY PACKS
      </TranslatedText>
      <View style={styles.badge}>
        <Text style={styles.count}>{count}</Text>
      </View>
    </DebouncedButton>
  );
}

const styles = StyleSheet.create({
  badge: {
    height: 14,
    minWidth: 14,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 7,
    backgroundColor: colors.darkGreen,
  },
  count: { color: colors.white, fontSize: 8, lineHeight: 14, ...fontNumberBold() },
});
