import questsIcon from '@assets/images/icons/achievements_icon.png';
import packIcon from '@assets/images/icons/pack_icon.png';
import type { ComponentType, ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HealthBar } from '@/components/match/HealthBar';
import { RosterLevelNotches } from '@/components/rosters/RosterLevelNotches';
import { RosterRatingBadge } from '@/components/rosters/RosterRatingBadge';
import { StatBonusChip } from '@/components/rosters/StatBonusChip';
import { BottomActionSheet } from '@/components/ui/BottomActionSheet';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Carousel } from '@/components/ui/Carousel';
import { Chevron } from '@/components/ui/Chevron';
import { CodeInput } from '@/components/ui/CodeInput';
import { CompletionCircle } from '@/components/ui/CompletionCircle';
import { CountdownText } from '@/components/ui/CountdownText';
import { CountedTabBar } from '@/components/ui/CountedTabBar';
import { CountUp } from '@/components/ui/CountUp';
import { DebouncedButton } from '@/components/ui/DebouncedButton';
import { EditionBadge } from '@/components/ui/EditionBadge';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { FlipCard } from '@/components/ui/FlipCard';
import { Footer } from '@/components/ui/Footer';
import { Loader } from '@/components/ui/Loader';
import { LoadFailure } from '@/components/ui/LoadFailure';
import { PagedList } from '@/components/ui/PagedList';
import { PageSection } from '@/components/ui/PageSection';
import { PageTitle } from '@/components/ui/PageTitle';
import { Panel } from '@/components/ui/Panel';
import { PillButton, PillLabel } from '@/components/ui/PillButton';
import { PriceView } from '@/components/ui/PriceView';
import { ProgressRing } from '@/components/ui/ProgressRing';
import { particlesAnimation } from '@/components/ui/particlesAnimation';
import { RowAction } from '@/components/ui/RowAction';
import { SectionedSelectList } from '@/components/ui/SectionedSelectList';
import { SectionTitle } from '@/components/ui/SectionTitle';
import { Switch } from '@/components/ui/Switch';
import { TabbedView } from '@/components/ui/TabbedView';
import { TableList } from '@/components/ui/TableList';
import { TextField } from '@/components/ui/TextField';
import { TierBadge } from '@/components/ui/TierBadge';
import { ValidationMessage } from '@/components/ui/ValidationMessage';
import { VerifiedBadge } from '@/components/ui/VerifiedBadge';
import { DAY, HOUR } from '@/platform/time';
import { VectorAnimation } from '@/platform/VectorAnimation';
import { colors } from '@/theme/colors';
import { corner, space, texts } from '@/theme/scale';
import { Text } from '@/theme/Text';
import { Corners, Distances, Texts } from './scale';
import { Toasts } from './Toasts';

const nothing = () => undefined;
const FULLY_LOADED = { hasMore: false, isLoading: false, reload: nothing, loadMore: nothing };
const fromNow = (time: number) => new Date(Date.now() + time).toISOString();

const Row = ({ children }: { children: ReactNode }) => <View style={styles.row}>{children}</View>;

/** A box with a fixed height, for components that fill their parent. */
const Stage = ({ height = 160, children }: { height?: number; children: ReactNode }) => (
  <View style={[styles.stage, { height }]}>{children}</View>
);

/** Add new shared components here, in all their states. */
export const EXAMPLES: Record<string, ComponentType> = {
  texts: Texts,
  space: Distances,
  corner: Corners,

  PillButton: () => (
    <Row>
      <PillButton label="CLOSE" />
      <PillButton label="QUESTS" icon={questsIcon} />
      <PillButton look="primary" label="BUY NOW" />
      <PillButton look="success" label="LOGIN" />
      <PillButton look="outline" label="NOT NOW" />
      <PillButton look="reward" size="small" label="CLAIM" />
      <PillButton disabled label="DISABLED" />
      <PillButton loading label="LOADING" />
      <PillButton look="primary" size="large" label="CONTINUE" style={styles.whole} />
      <PillButton look="zuq" size="large" loading label="SIGN IN WITH ZUQ ID" style={styles.whole} />
    </Row>
  ),
  DebouncedButton: () => (
    <Row>
      <DebouncedButton style={styles.tile}>
        <Text style={texts.name}>A tile</Text>
      </DebouncedButton>
      <DebouncedButton busy style={styles.tile}>
        <Text style={texts.name}>A busy tile</Text>
      </DebouncedButton>
    </Row>
  ),
  Switch: () => (
    <Row>
      <Switch accessibilityLabel="On" value />
      <Switch accessibilityLabel="Off" value={false} />
    </Row>
  ),

  Panel: () => (
    <View style={styles.panels}>
      <Panel>
        <Text style={texts.name}>Holds what belongs together</Text>
        <Text style={texts.body}>The card on a page.</Text>
      </Panel>
      <Panel onPress={nothing} style={styles.apart}>
        <Text style={texts.name}>A row that leads on</Text>
        <Chevron />
      </Panel>
      <Panel busy onPress={nothing} style={styles.apart}>
        <Text style={texts.name}>A busy row</Text>
        <Chevron />
      </Panel>
    </View>
  ),
  Footer: () => (
    <View style={styles.wholePage}>
      <Footer>
        <PillButton look="primary" size="footer" label="DONE" />
      </Footer>
    </View>
  ),
  PageTitle: () => (
    <View style={styles.wholePage}>
      <PageTitle title="A page">
        <PillButton label="ANOTHER" />
      </PageTitle>
    </View>
  ),
  PageSection: () => (
    <View style={styles.wholePage}>
      <PageSection title="A part of a page" onPress={nothing}>
        <Panel onPress={nothing} style={styles.apart}>
          <Text style={texts.name}>A panel that is a button</Text>
          <PillLabel look="primary" label="BUY" />
        </Panel>
      </PageSection>
    </View>
  ),
  SectionTitle: () => (
    <SectionTitle title="Over a part of a page" label="3/12 Cards">
      <CompletionCircle percentage={25} size={30} width={2} fontSize={8} />
    </SectionTitle>
  ),

  BottomSheet: () => (
    <Stage height={300}>
      <BottomSheet title="Select Season" onClose={nothing}>
        <ScrollView>
          {[2022, 2021, 2020, 2019, 2018, 2017].map((year) => (
            <Text key={year} style={styles.line}>{`Season ${year}`}</Text>
          ))}
        </ScrollView>
      </BottomSheet>
    </Stage>
  ),
  BottomActionSheet: () => (
    <Stage height={300}>
      <BottomActionSheet
        title="Confirm Purchase"
        message="Are you sure you want to purchase this pack?"
        actions={[{ label: 'CONFIRM', primary: true }]}
        onCancel={nothing}
      />
    </Stage>
  ),

  addNotification: () => (
    <Row>
      <Toasts />
    </Row>
  ),

  Loader: () => (
    <Stage>
      <Loader message="Loading your cards" />
    </Stage>
  ),
  LoadFailure: () => (
    <Stage>
      <LoadFailure onRetry={nothing} />
    </Stage>
  ),
  EmptyMessage: () => (
    <Stage>
      <EmptyMessage icon={packIcon} title="No packs" message="Packs that you buy show up here." />
    </Stage>
  ),

  'Badges: Tier, Edition, Verified': () => (
    <Row>
      {['Common', 'Uncommon', 'Tier 1 Superior', 'Tier 2 Epic', 'Tier 3 Legendary'].map((tier) => (
        <TierBadge key={tier} tier={tier} />
      ))}
      <EditionBadge edition={250} />
      {[1, 2, 3].map((group) => (
        <View key={group} style={styles.words}>
          <VerifiedBadge user={{ group }} showLabel />
        </View>
      ))}
    </Row>
  ),
  PriceView: () => (
    <Row>
      {['usd', 'deruduvi', 'silvercoins', 'craftingcoins'].map((costType) => (
        <PriceView
          key={costType}
          price={1250}
          costType={costType}
          imageStyle={styles.coin}
          priceStyle={texts.figure}
        />
      ))}
      <PriceView
        whole
        price={1250}
        costType="silvercoins"
        imageStyle={styles.coin}
        priceStyle={texts.figure}
      />
    </Row>
  ),
  RowAction: () => (
    <Row>
      <RowAction label="View Pack" />
      <RowAction label="Craft">
        <PriceView
          whole
          price={100}
          costType="silvercoins"
          imageStyle={styles.coin}
          priceStyle={texts.figure}
        />
      </RowAction>
    </Row>
  ),
  'Rosters: rating and level, bonuses': () => (
    <Row>
      {[60, 71, 77, 85, 92].map((rating, index) => (
        <RosterRatingBadge key={rating} rating={rating} rosterLevel={index + 1} style={styles.rating} />
      ))}
      <RosterLevelNotches rosterLevel={2} rating={93} />
      <RosterLevelNotches rosterLevel={2} color={colors.darkGreen} reverse />
      <StatBonusChip label="TEAM BONUS" value={0.02} />
      <StatBonusChip label="ROLE" value={-0.04} />
      <StatBonusChip label="ROSTER LEVEL 1" showValue />
    </Row>
  ),
  CountUp: () => (
    <Row>
      <CountUp value={1250} style={texts.largeFigure} />
      <CountUp value={-12} style={texts.largeFigure} />
    </Row>
  ),
  HealthBar: () => (
    <View style={styles.whole}>
      <HealthBar health={100} color={colors.gameCT} />
      <HealthBar health={35} color={colors.gameT} />
      <HealthBar health={0} />
    </View>
  ),
  CountdownText: () => (
    <Row>
      <CountdownText dateTime={fromNow(50 * HOUR)} style={texts.figure} />
      <CountdownText dateTime={fromNow(3.5 * DAY)} format="days" style={texts.figure} />
      <CountdownText dateTime={fromNow(-HOUR)} style={texts.figure} />
    </Row>
  ),
  CompletionCircle: () => (
    <Row>
      {[0, 37, 100].map((percentage) => (
        <CompletionCircle key={percentage} percentage={percentage} size={56} width={4} />
      ))}
    </Row>
  ),

  ProgressRing: () => (
    <Row>
      {[25, 100].map((percentage) => (
        <View key={percentage} style={{ width: 56, height: 56 }}>
          <ProgressRing
            percentage={percentage}
            size={56}
            width={4}
            color={colors.faceitOrange}
            trackColor={colors.transwhite20}
          />
        </View>
      ))}
    </Row>
  ),

  TextField: () => (
    <Panel style={styles.fields}>
      <TextField placeholder="Email Address" purpose="email" />
      <TextField placeholder="Username" defaultValue="moonwatcher" showSuccess />
      <TextField placeholder="Price" defaultValue="12.50" before={<Text style={texts.name}>$</Text>} />
      <TextField placeholder="Disabled" defaultValue="moon@fan.test" disabled />
    </Panel>
  ),
  ValidationMessage: () => <ValidationMessage message="Your passwords do not match." />,
  CodeInput: () => <CodeInput autoFocus={false} accessibilityLabel="Code" onChange={nothing} />,
  TabbedView: () => (
    <Stage>
      <TabbedView
        tabs={['CARDS', 'STICKERS', 'PACKS'].map((title) => ({
          key: title,
          title,
          tab: () => <Text style={[texts.body, styles.centered]}>{title}</Text>,
        }))}
      />
    </Stage>
  ),
  CountedTabBar: () => (
    <Stage>
      <TabbedView
        tabs={['INCOMING', 'OUTGOING'].map((title) => ({ key: title, title, tab: View }))}
        renderTabBar={(props) => <CountedTabBar {...props} counts={new Map([['INCOMING', 3]])} />}
      />
    </Stage>
  ),
  PagedList: () => (
    <Stage height={220}>
      <PagedList
        {...FULLY_LOADED}
        items={['One', 'Two']}
        hasMore
        failed="more"
        keyOf={(item) => item}
        renderItem={({ item }) => <Text style={styles.line}>{item}</Text>}
      />
    </Stage>
  ),
  SectionedSelectList: () => (
    <Stage height={260}>
      <SectionedSelectList
        items={[
          { title: 'Epic', data: [{ id: 'Carnival' }, { id: 'Holo' }] },
          { title: 'Legendary', data: [{ id: 'Gold' }] },
        ]}
        formatItem={({ id }) => ({ id, title: id, isBusy: id === 'Holo' })}
        handleSelect={nothing}
      />
    </Stage>
  ),
  TableList: () => (
    <Stage>
      <TableList
        headers={[
          { id: 'mint', content: 'Mint', width: 1 },
          { id: 'price', content: 'Price', width: 1 },
        ]}
        items={['B221', 'A7'].map((mint) => ({
          id: mint,
          data: [
            { id: 'mint', content: <Text style={texts.figure}>{mint}</Text> },
            { id: 'price', content: <Text style={texts.figure}>$1.20</Text> },
          ],
        }))}
        {...FULLY_LOADED}
      />
    </Stage>
  ),
  Carousel: () => (
    <Stage>
      <Carousel
        isRing
        items={['One', 'Two', 'Three']}
        keyOf={(item) => item}
        itemWidth={160}
        height={160}
        left={0}
        styleAt={(steps) => {
          'worklet';
          return { transform: [{ translateX: steps * 160 }] };
        }}
        renderItem={(item) => (
          <Panel style={styles.slide}>
            <Text style={texts.name}>{item}</Text>
          </Panel>
        )}
      />
    </Stage>
  ),
  FlipCard: () => (
    <FlipCard
      front={<PillLabel label="FRONT" look="primary" />}
      back={<PillLabel label="BACK" look="success" />}
    />
  ),
  particlesAnimation: () => (
    <Stage height={220}>
      <VectorAnimation source={particlesAnimation} loop fit="cover" style={StyleSheet.absoluteFill} />
    </Stage>
  ),
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  stage: { overflow: 'hidden', borderRadius: corner.card, backgroundColor: colors.darkerPurple },
  tile: {
    width: 120,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.card,
    backgroundColor: colors.lightPurple,
  },
  // For components that have their own margins: cancels those of the page.
  wholePage: { marginHorizontal: -space.page },
  panels: { gap: space.s },
  apart: { justifyContent: 'space-between' },
  line: { ...texts.name, padding: space.m, borderTopWidth: 1, borderColor: colors.midPurple },
  words: { flexDirection: 'row', alignItems: 'center' },
  whole: { width: '100%' },
  fields: { gap: space.m, backgroundColor: colors.lightPurple },
  // Leaves space for the badge's ring, which extends beyond the badge.
  rating: { margin: space.xs },
  coin: { width: 16, height: 16, marginRight: space.xs },
  centered: { textAlign: 'center' },
  slide: { flex: 1, marginRight: space.m },
});
