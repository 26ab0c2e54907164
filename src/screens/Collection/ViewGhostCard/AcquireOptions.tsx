/*
 * Offers ways to get an item that the user lacks: a button with the lowest market price, a button
 * for packs, or a note that there is neither. The page passes in both lists and the handlers,
 * which scroll to the matching section. Each list is judged by itself, so one button can appear
 * while the other list is still loading.
 */
import marketIcon from '@assets/images/icons/market_icon.png';
import packIcon from '@assets/images/icons/pack_icon.png';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { MarketListing, PackTemplate } from '@/data/records';
import { dollars } from '@/screens/Market/shared';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';

interface Props {
  /** Available packs that may contain the item. Like `listings`, absent until loaded. */
  packs: readonly PackTemplate[] | undefined;
  /**
   * An empty list means that nothing is for sale, which is different from absent: the note needs
   * both lists to be present and empty.
   */
  listings: readonly MarketListing[] | undefined;
  onPressPacks: () => void;
  onPressMarket: () => void;
}

export function AcquireOptions({ packs, listings, onPressPacks, onPressMarket }: Props) {
  // Absent listings become an empty list, which shows no market button. The length check below
  // also matters for the minimum, as Math.min without arguments is Infinity. Prices of 13.5 and 12
  // give "From $12.00".
  const prices = listings?.map(({ price }) => Number(price)) ?? [];
  return (
    <View style={styles.row}>
      {prices.length > 0 && (
        <AcquireOption
          icon={marketIcon}
          text={`${t('label_priceFrom', 'From')} ${dollars(Math.min(...prices))}`}
          onPress={onPressMarket}
        />
      )}
      {packs && packs.length > 0 && (
        <AcquireOption icon={packIcon} text={t('label_inPacks', 'In packs')} onPress={onPressPacks} />
      )}
      {packs?.length === 0 && listings?.length === 0 && (
        <TranslatedText translationKey="label_notAvailableNow" style={styles.nowhere}>
          Not available at the moment
        </TranslatedText>
      )}
    </View>
  );
}

interface AcquireOptionProps {
  icon: ImageRequireSource;
  text: string;
  onPress: () => void;
}

/**
 * The fade runs when an option is mounted, so each button fades in as its own data arrives,
 * without restarting the other's.
 */
const AcquireOption = ({ icon, text, onPress }: AcquireOptionProps) => (
  <Animated.View entering={FadeIn}>
    <DebouncedButton onPress={onPress} style={styles.way}>
      <PlatformImage source={icon} tintColor={colors.darkPink} contentFit="contain" style={styles.icon} />
      <Text style={styles.text}>{text}</Text>
    </DebouncedButton>
  </Animated.View>
);

const styles = StyleSheet.create({
  // As tall as a button, so that the page below doesn't move when the first button appears.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.s,
    minHeight: 36,
    paddingHorizontal: space.page,
  },
  way: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    height: 36,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.lightPurple,
  },
  icon: { width: 16, height: 16 },
  text: texts.name,
  nowhere: texts.body,
});
