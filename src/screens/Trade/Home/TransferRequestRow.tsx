/*
 * Shows one transfer request as a row that opens the request. `transferParties` tells who asks and
 * who owns the item, and `direction` tells which of them is the user. The row names the other one,
 * with a sentence to match, but the preview shows the owner's side in both directions, since that
 * is where the requested item is.
 */
import qrIcon from '@assets/images/icons/qr_icon.png';
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/components/ui/Panel';
import { PlatformImage } from '@/components/ui/PlatformImage';
import type { Trade } from '@/data/records';
import { openTransferRequest, type TradeDirection } from '@/routes/trade';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { useTimeAgo } from '@/translations/useTimeAgo';
import { transferParties } from '../transferParties';
import { SidePreview } from './SidePreview';

interface Props {
  item: Trade;
  direction: TradeDirection;
}

/** A transfer request: a user who has a physical card asks the owner of its digital twin for the twin. */
export function TransferRequestRow({ item, direction }: Props) {
  const { requester, owner } = transferParties(item);
  // For an incoming request the user is the owner and would give the item, so the name is the
  // requester's and the edge is pink. For an outgoing one the user would get it, so the name is
  // the owner's and the edge is green.
  const isIn = direction === 'in';
  // Counts from when the request was made, whereas `TradeRow` shows the last update.
  const time = useTimeAgo(item.created);
  return (
    <Panel
      onPress={() => openTransferRequest(item.id, direction)}
      style={[styles.row, { borderRightColor: isIn ? colors.darkPink : colors.darkGreen }]}
    >
      <PlatformImage source={qrIcon} tintColor={colors.inactive} contentFit="contain" style={styles.icon} />
      <View style={styles.words}>
        <Text numberOfLines={1} style={texts.name}>
          {(isIn ? requester : owner).username}
        </Text>
        {isIn ? (
          <TranslatedText translationKey="label_userHasRequestCardsDigitalTwin" multiline style={texts.body}>
            has requested a digital twin
          </TranslatedText>
        ) : (
          <TranslatedText translationKey="label_youHasRequestCardsDigitalTwin" multiline style={texts.body}>
            you requested a digital twin
          </TranslatedText>
        )}
        <Text style={styles.time}>{time}</Text>
      </View>
      <SidePreview party={owner} />
    </Panel>
  );
}

/**
 * Has an edge only on the right, next to the one preview. Its color is set in the component,
 * because it depends on the direction.
 */
const styles = StyleSheet.create({
  row: { marginBottom: space.s, borderRightWidth: 4 },
  icon: { width: 36, height: 36 },
  words: { flex: 1, alignItems: 'flex-start' },
  time: { ...texts.label, marginTop: space.s },
});
