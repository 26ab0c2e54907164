/*
 * Shows a wrapping row of labels for the states of a card or sticker. Each label has its own
 * condition, so several can show at once, but LOCKED and ON ROSTER exclude each other because both
 * depend on the one value of status. A missing field adds no label, so a partly loaded item can be
 * passed.
 */
import tokenIcon from '@assets/images/icons/blockchainCheck_icon.png';
import lockIcon from '@assets/images/icons/lock_icon.png';
import marketIcon from '@assets/images/icons/market_icon.png';
import rosterIcon from '@assets/images/icons/play_icon_blank_active.png';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Card, Sticker } from '@/data/records';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { t } from '@/translations/t';

type Item = Card | Sticker;

interface Badge {
  label: string;
  icon: ImageRequireSource;
  /**
   * Set for an icon that has its own colors; other icons are tinted green, which would paint over
   * them.
   */
  isColored?: boolean;
}

interface Props {
  item: Partial<Item>;
  /**
   * Without it, the ON MARKET label still shows, but its button is disabled.
   */
  editListing?: () => void;
}

/**
 * The market label depends on isMarketList and not on status, so a status of 'market' alone
 * doesn't bring it up.
 */
export function StatusBadges({ item: { ethStatus, status, isMarketList }, editListing }: Props) {
  return (
    <View style={styles.row}>
      {ethStatus === 'created' && <StatusBadge label={t('label_ethToken', 'ETH TOKEN')} icon={tokenIcon} />}
      {status === 'eth_locked' && <StatusBadge label={t('label_locked', 'LOCKED')} icon={lockIcon} />}
      {isMarketList && (
        <DebouncedButton disabled={!editListing} onPress={editListing}>
          <StatusBadge label={t('label_onMarket', 'ON MARKET')} icon={marketIcon} />
        </DebouncedButton>
      )}
      {status === 'ult_team' && (
        <StatusBadge label={t('label_onRoster', 'ON ROSTER')} icon={rosterIcon} isColored />
      )}
    </View>
  );
}

function StatusBadge({ label, icon, isColored = false }: Badge) {
  return (
    <View style={styles.badge}>
      <PlatformImage
        source={icon}
        contentFit="contain"
        style={[styles.icon, !isColored && { tintColor: colors.darkGreen }]}
      />
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    minHeight: 24,
    paddingHorizontal: space.s,
    borderRadius: corner.round,
    backgroundColor: colors.lightPurple,
  },
  icon: { width: 16, height: 16 },
  label: { ...texts.label, color: colors.white },
});
