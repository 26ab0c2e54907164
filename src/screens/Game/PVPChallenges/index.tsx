/*
 * Lays out the PVP challenges screen: a strip of active matches on top, three tabs below it and a
 * footer button that starts the search for an opponent. The strip and the tabs get their lists
 * from the slice themselves. What they need from here is the `componentId`, if they open matches.
 */
import { StyleSheet, View } from 'react-native';
import { Footer } from '@/components/ui/Footer';
import { PillButton } from '@/components/ui/PillButton';
import { TabbedView } from '@/components/ui/TabbedView';
import type { ShownScreenProps } from '@/navigation/types';
import { t } from '@/translations/t';
import { findChallenger } from '../challenges/findChallenger';
import { withMaintenance } from '../withMaintenance';
import { ActiveChallengesStrip } from './ActiveChallengesStrip';
import { ChallengeHistoryTab } from './ChallengeHistoryTab';
import { ChallengeTabBar } from './ChallengeTabBar';
import { IncomingChallengesTab } from './IncomingChallengesTab';
import { OutgoingChallengesTab } from './OutgoingChallengesTab';

/** The screen's `componentId`: matches open on its stack, and return to it. */
export type TabProps = Pick<ShownScreenProps<'nuvra.game.screens.PVPChallenges'>, 'componentId'>;

function PVPChallenges({ componentId, initialTab }: ShownScreenProps<'nuvra.game.screens.PVPChallenges'>) {
  // The keys `incoming` and `outgoing` have to stay the same as in `ChallengeTabBar`, which sets
  // its counts by them.
  return (
    <View style={styles.page}>
      <ActiveChallengesStrip componentId={componentId} />
      <TabbedView
        initialTab={initialTab}
        renderTabBar={(props) => <ChallengeTabBar {...props} />}
        tabs={[
          {
            key: 'incoming',
            title: t('tabTitle_incoming', 'INCOMING'),
            // The closure hands the tab its `componentId`. The outgoing tab opens no screen, so it
            // can be passed as it is.
            tab: () => <IncomingChallengesTab componentId={componentId} />,
          },
          { key: 'outgoing', title: t('tabTitle_outgoing', 'OUTGOING'), tab: OutgoingChallengesTab },
          {
            key: 'history',
            title: t('tabTitle_closed', 'CLOSED'),
            tab: () => <ChallengeHistoryTab componentId={componentId} />,
          },
        ]}
      />
      <Footer>
        <PillButton
          label="SEND CHALLENGE"
          translationKey="button_sendChallenge"
          look="primary"
          size="footer"
          onPress={findChallenger}
        />
      </Footer>
    </View>
  );
}

/**
 * Other modules get the wrapped screen; the bare component isn't exported.
 */
export default withMaintenance(PVPChallenges);

const styles = StyleSheet.create({
  page: { flex: 1 },
});
