/*
 * Renders a card's history as a column of entries, each with a round badge, the receiver, what
 * happened and the date. The panes share it and pass a `HistoryLook`, which supplies the styles
 * and translates an event type into text and icon. `HistoryList` normalizes the data and joins the
 * entries with connectors, `Entry` lays out one of them, and `Event` completes its sentence with
 * the price, sender or level.
 */
import logo from '@assets/images/logos/logo.png';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Avatar } from '@/components/shell/Avatar';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { PriceView } from '@/components/ui/PriceView';
import type { Card, CardHistoryEntry } from '@/data/records';
import { recordsOf } from '@/data/recordsOf';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { t } from '@/translations/t';
import { openTransaction } from '../../openTransaction';
import type { HistoryEvent } from './events';

const NO_RECEIVER = 'Brivo Vaziruz Odidarudozar';
const NO_SENDER = 'Ethereum Tokenization';

/**
 * What a pane decides about the list. Keep it outside the component, as the panes do, since it
 * doesn't depend on the card.
 */
export interface HistoryLook {
  /**
   * Returning undefined doesn't hide an entry. It still shows its badge, receiver and date.
   */
  eventOf: (type: string) => HistoryEvent | undefined;
  /** Label of the links to token transactions. If absent, there are no links. */
  link?: { translationKey?: string; text: string };
  entry?: ViewStyle;
  /**
   * The list only makes the connector absolute, so position, size and color have to come from
   * here.
   */
  connector: ViewStyle;
  badge: ViewStyle;
}

interface Props {
  /** The service sends an array or an object. */
  history: Card['history'] | undefined;
  look: HistoryLook;
}

export function HistoryList({ history, look }: Props) {
  // `Object.values` accepts both shapes, and a missing history becomes an empty list. For an
  // object, keys that are whole numbers come in ascending order and the others in the order they
  // were added.
  const entries = recordsOf(Object.values(history ?? {}));
  // The last entry has no connector, as nothing follows it: three entries get two, a single one
  // gets none.
  return entries.map((entry, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the list rarely changes while it is shown
    <View key={index} style={[styles.entry, look.entry]}>
      {index < entries.length - 1 && <View style={[styles.connector, look.connector]} />}
      <Entry entry={entry} look={look} />
    </View>
  ));
}

function Entry({ entry, look }: { entry: CardHistoryEntry; look: HistoryLook }) {
  const { type, receiver, ethTransaction, created } = entry;
  // The badge shows exactly one thing: the event's icon, else the receiver's avatar, else the
  // logo.
  const { icon, text, translationKey } = look.eventOf(type) ?? {};
  return (
    <>
      <View style={[styles.badge, look.badge]}>
        {icon !== undefined && <PlatformImage source={icon} contentFit="contain" style={styles.icon} />}
        {icon === undefined && receiver && <Avatar path={receiver.avatar} size={BADGE} />}
        {icon === undefined && !receiver && <PlatformImage source={logo} style={styles.logo} />}
      </View>
      <View style={styles.words}>
        <Text style={styles.name}>{receiver?.username ?? NO_RECEIVER}</Text>
        {text && <Event entry={entry} text={translationKey ? t(translationKey, text) : text} />}
        {look.link && ethTransaction && (
          <DebouncedButton
            accessibilityRole="link"
            hitSlop={space.s}
            onPress={() => openTransaction(ethTransaction)}
          >
            <TranslatedText translationKey={look.link.translationKey} style={styles.link}>
              {look.link.text}
            </TranslatedText>
          </DebouncedButton>
        )}
        <Text style={styles.date}>{formatDate(created, 'MMMM Do YYYY, h:mm:ss a')}</Text>
      </View>
    </>
  );
}

/**
 * Is only rendered for events that have a text. That text is the start of a sentence which some
 * types finish with data from the entry.
 */
function Event({ entry, text }: { entry: CardHistoryEntry; text: string }) {
  const { type, value, costType, sender } = entry;
  const from = sender?.username ?? NO_SENDER;
  // The price is a component of its own, so a purchase can't be a single text. It is a row of
  // three parts that may wrap.
  if (type === 'market') {
    return (
      <View style={styles.purchase}>
        <Text style={styles.event}>{text}</Text>
        <PriceView
          inline
          price={value}
          costType={costType}
          imageStyle={styles.coin}
          priceStyle={styles.event}
        />
        <Text style={styles.event}>{`from ${from}.`}</Text>
      </View>
    );
  }
  // A gift sent by 'ann' ends in ' ann.', and a level upgrade with value 3 ends in ' 3'. Other
  // types keep their text as it is.
  const ends = new Map([
    ['gift', ` ${from}.`],
    ['trade', ` ${from}.`],
    ['level-upgrade', ` ${value}`],
  ]);
  return <Text style={styles.event}>{`${text}${ends.get(type) ?? ''}`}</Text>;
}

/**
 * Size of the badge and of the avatar inside it. Half of it, 20, is the corner radius that makes
 * the badge a circle.
 */
const BADGE = 40;

const styles = StyleSheet.create({
  entry: { flexDirection: 'row', gap: space.m, padding: space.m },
  connector: { position: 'absolute' },
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: BADGE / 2,
  },
  icon: { width: 20, height: 20 },
  logo: { width: '100%', height: '100%' },
  words: { flex: 1, gap: 2 },
  name: texts.name,
  event: { ...texts.note, maxWidth: '100%', color: colors.transwhite70 },
  purchase: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.xs },
  coin: { width: 12, height: 12, marginRight: 2 },
  link: { ...texts.label, color: colors.darkGreen },
  date: { ...texts.note, color: colors.transwhite50 },
});
