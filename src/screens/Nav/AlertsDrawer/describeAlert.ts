/*
 * Turns an activity alert into plain data for one row: an icon, a title and lines of text, with no
 * rendering. A map from alert type to a describing function holds the supported types, so the same
 * map decides whether an alert can be listed and how it reads. A lookup finds the function by the
 * alert's type, then hands it the alert's data, the alert itself and the current user's ID. Trades
 * need that ID, because one trade reads as incoming or outgoing depending on who looks at it.
 */
import achievementIcon from '@assets/images/icons/achievement_icon_alert.png';
import tokenIcon from '@assets/images/icons/eth_icon.png';
import giftReceivedIcon from '@assets/images/icons/gift_received_icon.png';
import giftSentIcon from '@assets/images/icons/gift_sent_icon.png';
import purchaseIcon from '@assets/images/icons/market_purchase_icon.png';
import saleIcon from '@assets/images/icons/market_sale_icon.png';
import packIcon from '@assets/images/icons/pack_open.png';
import tradeAcceptedIcon from '@assets/images/icons/trade_accepted_icon.png';
import tradeDeclinedIcon from '@assets/images/icons/trade_declined_icon.png';
import tradeSentIcon from '@assets/images/icons/trade_sent_icon.png';
import type { ImageRequireSource } from 'react-native';
import type { ActivityAlert } from '@/data/records';

/**
 * The lines built here carry either `text` or `dollars`, not both. A line may also have no label
 * at all, such as the title of an achievement.
 */
export interface AlertLine {
  label?: string;
  /**
   * Translation key that goes with `label`. Lines such as COST and OFFER have none, so `label` has
   * to work by itself.
   */
  labelKey?: string;
  tone?: 'in' | 'out';
  /** Amount of nuvcoins, shown before the text. Zero isn't shown. */
  coins?: number;
  dollars?: number | string;
  text?: string;
}

export interface AlertDescription {
  icon: ImageRequireSource;
  title: string;
  titleKey?: string;
  withSeconds?: boolean;
  lines: AlertLine[];
}

interface Named {
  name?: string;
}

interface TradeParty {
  id?: number;
  username?: string;
  /** Amount of nuvcoins that this user offers. For alerts about new offers. */
  tradeBalance?: number;
  entities?: Named[];
  /** Amount of nuvcoins that this user has received. For alerts about accepted offers. */
  balanceReceived?: number;
  entitiesReceived?: Named[];
}

/** Each type of alert has only a few of these fields. */
interface AlertData {
  title?: string;
  type?: string;
  itemName?: string;
  price?: number | string;
  /**
   * A new market offer shows this instead of `price` if it converts to a number other than zero.
   * '12.50' is shown as it is, while '0' (0) and a missing value (NaN) fall back to `price`.
   */
  counterPrice?: number | string;
  packTemplate?: Named;
  items?: string[];
  amount?: number;
  /**
   * The side that counts as the sender of a trade, see `sidesOf`.
   */
  user1?: TradeParty;
  user2?: TradeParty;
  byUser?: { username?: string };
  sentBy?: Named;
  toUser?: Named;
}

/**
 * Describers share these three arguments and take what they need: market and pack alerts read only
 * `data`, ended trades also read the alert's `message`, and offered or accepted trades need
 * `userId`.
 */
type Describe = (data: AlertData, alert: ActivityAlert, userId: number | undefined) => AlertDescription;

/**
 * Spread into a new object for each line, so the shared constant never changes. Without `as
 * const`, `tone` would widen to string and no longer fit AlertLine.
 */
const IN = { label: 'IN', tone: 'in' } as const;
const OUT = { label: 'OUT', tone: 'out' } as const;
/**
 * Differs from `IN` only by its translation key, so swapping the two changes whether a line has a
 * `labelKey`.
 */
const TRANSLATED_IN = { label: 'IN', labelKey: 'label_in', tone: 'in' } as const;
const TRANSLATED_OUT = { label: 'OUT', labelKey: 'label_out', tone: 'out' } as const;

/**
 * Puts each name on its own line: items named A and B give 'A\nB'. A missing list gives an empty
 * string, and an item without a name leaves an empty line.
 */
const namesOf = (items: Named[] = []) => items.map(({ name }) => name).join('\n');

/**
 * Accepted and declined offers differ only by title. A newly created offer has its own entry,
 * because it also considers `counterPrice`.
 */
const marketOffer =
  (title: string): Describe =>
  ({ itemName, price }) => ({
    icon: purchaseIcon,
    title,
    lines: [
      { ...IN, text: itemName },
      { label: 'OFFER', dollars: price },
    ],
  });

/**
 * Tells the user's side of a trade from the other one. Only the ID of `user1` is compared; anyone
 * else is taken to be `user2`. If `user1` is 7 and `user2` is 9, then for user 9 `isSender` is
 * false, `own` is `user2` and `other` is `user1`. The empty defaults let a trade without one of
 * its parties still be described.
 */
function sidesOf({ user1 = {}, user2 = {} }: AlertData, userId: number | undefined) {
  const isSender = user1.id === userId;
  return { isSender, own: isSender ? user1 : user2, other: isSender ? user2 : user1 };
}

/**
 * Used for both 'trade-offered' and 'trade-received': the direction comes from `sidesOf`, not from
 * the alert's type.
 */
const tradeOffer: Describe = (data, _, userId) => {
  const { isSender, own, other } = sidesOf(data, userId);
  // What the other side offers would come in, and what the user offers would go out. If the user
  // sent an offer of 50 coins for a card, the lines are TO, IN with the card, and OUT with 50. The
  // receiver gets no TO line, since an empty array is spread.
  return {
    icon: tradeSentIcon,
    title: isSender ? 'TRADE OFFER OUT' : 'TRADE OFFER IN',
    titleKey: isSender ? 'label_trade-offer-out' : 'label_trade-offer-in',
    withSeconds: true,
    lines: [
      ...(isSender ? [{ label: 'TO', text: other.username }] : []),
      { ...IN, coins: other.tradeBalance, text: namesOf(other.entities) },
      { ...OUT, coins: own.tradeBalance, text: namesOf(own.entities) },
    ],
  };
};

/**
 * Makes the describer for a trade that ended without an exchange. The name comes from `data`, but
 * the message comes from the alert itself.
 */
const endedTrade =
  (
    title: Pick<AlertDescription, 'title' | 'titleKey'>,
    by: Pick<AlertLine, 'label' | 'labelKey'>,
  ): Describe =>
  ({ byUser }, { message }) => ({
    icon: tradeDeclinedIcon,
    ...title,
    withSeconds: true,
    lines: [{ ...by, text: byUser?.username }, { text: message }],
  });

/**
 * An entry here is enough for both `hasRow` and `describeAlert` to accept a type. Unlike a plain
 * object, a Map finds no inherited keys, so an unexpected type can't match by accident.
 */
const DESCRIPTIONS = new Map<string, Describe>([
  [
    'achievement',
    ({ title }) => ({
      icon: achievementIcon,
      title: 'ACHIEVEMENT COMPLETE',
      titleKey: 'achievement_complete',
      lines: [{ text: title }],
    }),
  ],
  [
    'eth-card-created',
    ({ type, itemName }) => ({
      icon: tokenIcon,
      title: 'TOKENIZING COMPLETE',
      titleKey: 'achievement_token-complete',
      lines: [{ text: `Your ${type} "${itemName}" has been tokenized.` }],
    }),
  ],
  [
    'market-bought',
    ({ itemName, price }) => ({
      icon: purchaseIcon,
      title: 'MARKET PURCHASE',
      lines: [
        { ...IN, text: itemName },
        { label: 'COST', dollars: price },
      ],
    }),
  ],
  [
    'market-listed',
    ({ itemName, price }) => ({
      icon: purchaseIcon,
      title: 'MARKET LISTED',
      withSeconds: true,
      lines: [
        { ...OUT, text: itemName },
        { label: 'LISTED', dollars: price },
      ],
    }),
  ],
  ['market-offer-accepted', marketOffer('MARKET OFFER ACCEPTED')],
  ['market-offer-declined', marketOffer('MARKET OFFER DECLINED')],
  [
    'market-offer-created',
    ({ itemName, price, counterPrice }) => ({
      icon: purchaseIcon,
      title: 'MARKET OFFER CREATED',
      titleKey: 'label_market-offer-created',
      lines: [
        { ...IN, text: itemName },
        { label: 'OFFER', dollars: Number(counterPrice) ? counterPrice : price },
      ],
    }),
  ],
  [
    'market-sold',
    ({ itemName, price }) => ({
      icon: saleIcon,
      title: 'MARKET SALE',
      titleKey: 'label_market-sale',
      withSeconds: true,
      lines: [
        { ...TRANSLATED_OUT, text: itemName },
        { label: 'SOLD', labelKey: 'label_sold', dollars: price },
      ],
    }),
  ],
  [
    'pack-opened',
    ({ packTemplate, items = [] }) => ({
      icon: packIcon,
      title: 'PACK OPENED',
      titleKey: 'label_pack-opened',
      withSeconds: true,
      lines: [{ text: packTemplate?.name }, { ...TRANSLATED_IN, text: items.join('\n') }],
    }),
  ],
  [
    'pack-purchased',
    ({ packTemplate, amount }) => ({
      icon: purchaseIcon,
      title: 'PACK PURCHASE',
      titleKey: 'label_pack-purchase',
      withSeconds: true,
      lines: [{ ...TRANSLATED_IN, text: `${packTemplate?.name} x ${amount}` }],
    }),
  ],
  [
    'trade-accepted',
    (data, _, userId) => {
      // The amounts are those received, not those offered, so what the other side received is what
      // went out from this user.
      const { own, other } = sidesOf(data, userId);
      return {
        icon: tradeAcceptedIcon,
        title: 'TRADE OFFER ACCEPTED',
        titleKey: 'label_trade-offer-accepted',
        withSeconds: true,
        lines: [
          { ...TRANSLATED_IN, coins: own.balanceReceived, text: namesOf(own.entitiesReceived) },
          { ...TRANSLATED_OUT, coins: other.balanceReceived, text: namesOf(other.entitiesReceived) },
        ],
      };
    },
  ],
  [
    'trade-declined',
    endedTrade(
      { title: 'TRADE OFFER DECLINED', titleKey: 'label_trade-offer-declined' },
      { label: 'Declined by', labelKey: 'label_declined-by' },
    ),
  ],
  [
    'trade-cancelled',
    endedTrade(
      { title: 'TRADE OFFER WITHDRAWN', titleKey: 'label_trade-offer-withdrawn' },
      { label: 'Withdrawn by', labelKey: 'label_withdrawn-by' },
    ),
  ],
  [
    'trade-gift',
    ({ sentBy, itemName }) => ({
      icon: giftReceivedIcon,
      title: 'GIFT RECEIVED',
      titleKey: 'label_gift-recieved',
      withSeconds: true,
      lines: [
        { label: 'FROM', labelKey: 'label_from', text: sentBy?.name },
        { ...TRANSLATED_IN, text: itemName },
      ],
    }),
  ],
  [
    'trade-gift-sent',
    ({ toUser, itemName }) => ({
      icon: giftSentIcon,
      title: 'GIFT SENT',
      titleKey: 'label_gift-sent',
      withSeconds: true,
      lines: [
        { label: 'TO', labelKey: 'label_to', text: toUser?.name },
        { ...TRANSLATED_OUT, text: itemName },
      ],
    }),
  ],
  ['trade-offered', tradeOffer],
  ['trade-received', tradeOffer],
]);

/**
 * With `||`, an empty `alert_type` falls back to `alertType` just as a missing one does. If both
 * are missing, the result is an empty string, which has no entry in the map.
 */
const kindOf = ({ alert_type, alertType = '' }: ActivityAlert) => alert_type || alertType;

export const hasRow = (alert: ActivityAlert) => DESCRIPTIONS.has(kindOf(alert));

/** Returns what the list shows for an alert, or undefined if it doesn't show alerts of this type. */
export function describeAlert(alert: ActivityAlert, userId?: number): AlertDescription | undefined {
  // Undefined for an unsupported type; the optional call below then returns undefined too.
  const describe = DESCRIPTIONS.get(kindOf(alert));
  // Describers destructure `data`, which would throw on null or undefined, hence the empty object.
  // The cast checks nothing at run time.
  return describe?.((alert.data ?? {}) as AlertData, alert, userId);
}
