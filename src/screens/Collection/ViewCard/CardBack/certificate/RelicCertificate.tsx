/*
 * Renders the certificate of origin for the in-game item attached to a card: a statement, two
 * signature columns and a table of facts. The item and tournament are read through optional
 * chains, so missing data leaves a value blank while its title stays. Whether the relic counts as
 * used controls the wording of the statement and the two rows about the game. The player's
 * signature depends on a separate check of the treatment's designation.
 */
import logo from '@assets/images/logos/nuvra-gold.png';
import officerSignature from '@assets/images/signatures/officer.png';
import playerSignature from '@assets/images/signatures/player.png';
import type { ReactNode } from 'react';
import { type ImageRequireSource, StyleSheet, View } from 'react-native';
import { PlatformImage } from '@/components/ui/PlatformImage';
import { formatDate } from '@/platform/dates';
import { colors } from '@/theme/colors';
import { fontWeightBold } from '@/theme/fonts';
import { space } from '@/theme/scale';
import { Text } from '@/theme/Text';
import type { PaneProps } from '../PaneProps';
import { isUnusedRelic, UNUSED_RELIC } from '../unusedRelic';

/**
 * Stands under the officer's signature, alone by default and after 'CEO' on
 * `CardRelicCertificate`.
 */
const COMPANY = 'Brivo Vaziruz Odidarudozar Inc.';
const SIGNER = 'Mara Lindqvist';

/**
 * Gives an empty text for a missing date, so `formatDate` isn't called without one.
 */
const dateText = (date: string | undefined, pattern: string) => (date ? formatDate(date, pattern) : '');

interface Props extends PaneProps {
  /**
   * The line below the officer's name. It is the only thing in which the two exported certificates
   * differ.
   */
  signerTitle?: string;
}

/** A certificate for the in-game item that comes with a card. Always in English. */
export function RelicCertificate({ card, signerTitle = COMPANY }: Props) {
  const { relic, cardTemplate: template } = card;
  const item = relic?.csgo?.csgoItem;
  const tournament = relic?.csgo?.tournament;
  // The tests cover three template fields that mark a relic as unused: `rarity`, `cardRarity` and
  // `card_rarity`.
  const isUsed = !isUnusedRelic(template);
  // Has no full stop, because the text below either continues the sentence or ends it.
  const statement = 'We certify that the attached skin has been sourced by official staff at Nuvra';
  return (
    <View style={styles.pane}>
      <PlatformImage source={logo} contentFit="contain" style={styles.logo} />
      <Text accessibilityRole="header" style={styles.title}>
        Certificate of Origin
      </Text>
      <Text style={styles.statement}>
        {isUsed ? `${statement}, and has been used in game by player listed.` : `${statement}.`}
      </Text>
      <View style={styles.row}>
        <Signer signature={officerSignature} name={SIGNER} title={signerTitle} />
        {template.treatment?.designation === UNUSED_RELIC ? (
          <View style={styles.half} />
        ) : (
          <Signer signature={playerSignature} name={template.player?.handle} title={template.player?.name} />
        )}
      </View>
      <Fact title="Skin">{item?.csgoSkin?.name}</Fact>
      <Fact title="Type">{item?.csgoSkin?.itemType}</Fact>
      <Fact title="Wear">{item?.csgoSkin?.wear}</Fact>
      <Fact title="Wear Quality">{item?.wearQuality}</Fact>
      <Fact title="Name Tag">{relic?.name && `"${relic.name}"`}</Fact>
      {isUsed && <Fact title="Game Used Location">{tournament?.name}</Fact>}
      {isUsed && <Fact title="Game Date">{dateText(tournament?.dateStart, 'MMMM Do YYYY')}</Fact>}
      <Fact title="Relic Minted">{dateText(relic?.created, 'MMM Do YYYY, H:mm:ss')}</Fact>
    </View>
  );
}

/** For cards outside the esports category. */
export const CardRelicCertificate = (props: PaneProps) => (
  <RelicCertificate {...props} signerTitle={`CEO ${COMPANY}`} />
);

interface SignerProps {
  signature: ImageRequireSource;
  name: string | undefined;
  title: string | undefined;
}

/**
 * One of two equal columns. If the player's signature is left out, an empty `half` view takes its
 * place, so that the officer's column doesn't spread over the whole row.
 */
function Signer({ signature, name, title }: SignerProps) {
  return (
    <View style={styles.half}>
      <PlatformImage source={signature} contentFit="contain" style={styles.signature} />
      <Text style={styles.name}>{name}</Text>
      <Text style={styles.signerTitle}>{title}</Text>
    </View>
  );
}

/**
 * Both texts take half of the row, which lines up the values of all rows in one column. `children`
 * may be undefined or empty, and then just the title shows.
 */
function Fact({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <Text style={[styles.half, styles.factTitle]}>{title}</Text>
      <Text style={[styles.half, styles.fact]}>{children}</Text>
    </View>
  );
}

/**
 * Shared by title and value, so that the two halves of a row keep the same line height.
 */
const fact = { fontSize: 11, lineHeight: 20 };

/**
 * `row` needs `alignSelf: 'stretch'`, because the pane centers its children and a row would
 * otherwise not fill the width that its halves divide.
 */
const styles = StyleSheet.create({
  pane: { alignItems: 'center', padding: space.m },
  logo: { width: 100, height: 100 },
  title: { fontSize: 30, lineHeight: 38, color: colors.white, textAlign: 'center' },
  statement: {
    marginVertical: space.m,
    fontSize: 12,
    lineHeight: 16,
    color: colors.transwhite70,
    textAlign: 'center',
  },
  row: { flexDirection: 'row', gap: space.m, alignSelf: 'stretch' },
  half: { flex: 1 },
  signature: { width: '80%', height: 80 },
  name: { ...fontWeightBold(), fontSize: 14, color: colors.white },
  signerTitle: { marginBottom: space.s, fontSize: 10, color: colors.transwhite70 },
  factTitle: { ...fact, color: colors.transwhite70 },
  fact: { ...fact, color: colors.white },
});
