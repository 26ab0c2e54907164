/*
 * Lays out the top bar of a page that is open as a modal: the caller's children take the free
 * width on the left, and a button on the right dismisses the modal.
 */
import closeIcon from '@assets/images/icons/close_icon.png';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackButton } from '@/components/ui/BackButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { dismissModal } from '@/navigation/navigator';
import { colors } from '@/theme/colors';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';

interface Props {
  /**
   * Names the modal to dismiss, so it must be the id of the page that contains this header.
   */
  componentId: string;
  children?: ReactNode;
}

/** Shown even before the item has loaded, so that the user can always close the page. */
export function DetailHeader({ componentId, children }: Props) {
  // Keeps the bar below the status bar or a camera cutout.
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.header, { paddingTop: top }]}>
      <View style={styles.badges}>{children}</View>
      <BackButton
        accessibilityLabel={t('label_close', 'Close')}
        onPress={() => void dismissModal(componentId)}
        style={styles.close}
      >
        <PlatformImage source={closeIcon} contentFit="contain" style={styles.icon} />
      </BackButton>
    </View>
  );
}

/**
 * The zIndex puts the bar above the content that follows it, which would otherwise be drawn over
 * it where they overlap.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingLeft: space.page, zIndex: 30 },
  badges: { flex: 1 },
  close: { padding: space.m },
  icon: { width: 24, height: 24, tintColor: colors.inactive },
});
