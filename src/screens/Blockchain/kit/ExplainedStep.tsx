/*
 * Lays out a modal that explains a paid step, shows its price in nuvcoins and asks the user to
 * cancel or continue. The caller supplies the picture, the wording, the price and what continuing
 * does; the component itself only runs the callback and closes. Explanation and price scroll
 * together, while the buttons stay in a footer below the scrolling part. It keeps no state, so
 * progress or failure of the step has to be shown elsewhere.
 */
import nuvcoinIcon from '@assets/images/icons/nuvcoin_icon.png';
import type { ReactNode } from 'react';
import { type ImageRequireSource, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { coinName } from '@/components/ui/coinName';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { dismissModal } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';

interface Props {
  /**
   * The modal's own id, needed because both buttons dismiss it.
   */
  componentId: string;
  image: ImageRequireSource;
  title: string;
  /** In nuvcoins. */
  price: number | undefined;
  priceLabel: string;
  /**
   * Runs on CONTINUE only. Its result is not awaited, so it should start the work and not rely on
   * this modal staying open.
   */
  onConfirm: () => void;
  /**
   * Shown below the price, as the last thing in the scrolling part.
   */
  warning?: ReactNode;
  /**
   * The explanation, placed between the title and the price.
   */
  children: ReactNode;
}

export function ExplainedStep({
  componentId,
  image,
  title,
  price,
  priceLabel,
  onConfirm,
  warning,
  children,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const close = () => void dismissModal(componentId);
  // The callback goes first: if it throws, `close` is not reached and the modal stays open.
  const confirm = () => {
    onConfirm();
    close();
  };
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.page}>
        <PlatformImage source={image} contentFit="contain" style={styles.image} />
        <Text style={[texts.heading, styles.centered]}>{title}</Text>
        {children}
        <View style={styles.price}>
          <Text style={texts.label}>{priceLabel}</Text>
          <View style={styles.amount}>
            <PlatformImage
              source={nuvcoinIcon}
              accessibilityLabel={coinName('deruduvi')}
              contentFit="contain"
              style={styles.coin}
            />
            <Text style={texts.largeFigure}>{price ?? 0}</Text>
          </View>
        </View>
        {warning}
      </ScrollView>
      <View style={[styles.footer, { paddingBottom: Math.max(bottom, space.l) }]}>
        <PillButton
          label="Cancel"
          translationKey="button_cancel"
          onPress={close}
          textStyle={styles.capitals}
        />
        <PillButton
          label="CONTINUE"
          translationKey="button_continue"
          look="success"
          onPress={confirm}
          style={styles.confirm}
        />
      </View>
    </View>
  );
}

/**
 * Takes 70% of the parent's width, so it needs a parent with a definite width, such as the
 * scrolling page above.
 */
export const Divider = () => <View style={styles.divider} />;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.page },
  image: { width: 250, height: 125 },
  centered: { textAlign: 'center' },
  divider: { width: '70%', height: 1, backgroundColor: colors.transwhite10 },
  price: { alignItems: 'center', gap: space.xs },
  amount: { flexDirection: 'row', alignItems: 'center' },
  coin: { width: 16, height: 16, marginRight: space.xs },
  footer: { flexDirection: 'row', gap: space.s, paddingTop: space.s, paddingHorizontal: space.page },
  capitals: { textTransform: 'uppercase' },
  confirm: { flex: 1 },
});
