import tokenIcon from '@assets/images/icons/blockchainCheck_icon.png';
import marketIcon from '@assets/images/icons/market_icon.png';
import premiumIcon from '@assets/images/icons/premium_icon.png';
import signedIcon from '@assets/images/icons/signed_icon.png';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Panel } from '@/components/ui/Panel';
import { PillButton } from '@/components/ui/PillButton';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { TranslatedText } from '@/translations/TranslatedText';
import { openTransaction } from '../ViewCard/openTransaction';
import type { ItemFacts } from './itemFacts';

export function InfoSheet({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + space.page }]}>
      {children}
    </ScrollView>
  );
}

interface NamesProps {
  season: ReactNode;
  title?: string;
  subtitle?: string;
}

const UNKNOWN = '…';

export const InfoNames = ({ season, title, subtitle }: NamesProps) => (
  <View>
    <Text style={texts.label}>{season || UNKNOWN}</Text>
    <Text role="heading" style={styles.name}>
      {title || UNKNOWN}
    </Text>
    {subtitle !== undefined && <Text style={texts.body}>{subtitle || UNKNOWN}</Text>}
  </View>
);

const CHIPS = [
  { fact: 'isSigned', label: 'SIGNED', icon: signedIcon },
  { fact: 'hasToken', label: 'ETH TOKEN', icon: tokenIcon },
  { fact: 'isPremium', label: 'PREMIUM MINT', icon: premiumIcon },
  { fact: 'isOnMarket', label: 'MARKET', icon: marketIcon },
] as const;

export const ItemStatusChips = ({ facts }: { facts: ItemFacts }) => (
  <View style={styles.part}>
    <TranslatedText translationKey="label_itemStatus" style={texts.label}>
      ITEM STATUS
    </TranslatedText>
    <View style={styles.chips}>
      {CHIPS.filter(({ fact }) => facts[fact]).map(({ fact, label, icon }) => (
        <View key={fact} style={styles.chip}>
          <PlatformImage source={icon} contentFit="contain" style={styles.icon} />
          <Text style={[texts.label, styles.white]}>{label}</Text>
        </View>
      ))}
    </View>
  </View>
);

interface FactProps {
  label: string;
  translationKey: string;
  value: ReactNode;
}

const Fact = ({ label, translationKey, value }: FactProps) => (
  <View style={styles.fact}>
    <TranslatedText translationKey={translationKey} style={texts.label}>
      {label}
    </TranslatedText>
    <Text style={texts.largeFigure}>{value}</Text>
  </View>
);

export const InfoFigures = ({ facts }: { facts: readonly FactProps[] }) => (
  <Panel style={styles.figures}>
    {facts.map((fact) => (
      <Fact key={fact.translationKey} {...fact} />
    ))}
  </Panel>
);

export const ItemId = ({ label, translationKey, value }: Omit<FactProps, 'value'> & { value?: string }) => (
  <View style={styles.part}>
    <TranslatedText translationKey={translationKey} style={texts.label}>
      {label}
    </TranslatedText>
    <Text selectable style={texts.name}>
      {value || UNKNOWN}
    </Text>
  </View>
);

interface TokenProps {
  transaction: string | undefined;
  label: string;
  translationKey: string;
}

export function TokenLink({ transaction, label, translationKey }: TokenProps) {
  if (!transaction) return null;
  return (
    <View style={styles.part}>
      <TranslatedText translationKey="label_etherscan" style={texts.label}>
        ETHERSCAN
      </TranslatedText>
      <PillButton
        label={label}
        translationKey={translationKey}
        onPress={() => openTransaction(transaction)}
        style={styles.link}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: space.page, padding: space.page },
  // Keep the players' own capitalization.
  name: { ...texts.title, textTransform: 'none' },
  part: { alignItems: 'flex-start', gap: space.s },
  chips: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingVertical: space.xs,
    paddingHorizontal: space.m,
    borderRadius: corner.round,
    backgroundColor: colors.lightPurple,
  },
  icon: { width: 16, height: 16, tintColor: colors.darkGreen },
  white: { color: colors.white },
  figures: { flexDirection: 'row', gap: space.s },
  fact: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-start', gap: space.xs },
  link: {
    alignSelf: 'flex-start',
    minWidth: 150,
    borderWidth: 2,
    borderColor: colors.darkGreen,
    backgroundColor: colors.midPurple,
  },
});
