/*
 * Lays out the open battles screen: a tab with battles to join, a tab with the user's own and a
 * footer button to create one. Creating takes three steps, each opened when the one before is
 * confirmed: roster, map bans and a last dialog. Nothing is sent to the service before that dialog
 * is confirmed.
 */
import { StyleSheet, View } from 'react-native';
import { Footer } from '@/components/ui/Footer';
import { PillButton } from '@/components/ui/PillButton';
import { TabbedView } from '@/components/ui/TabbedView';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmOpenBattle, pushSelectMapBans, pushSelectRoster } from '@/routes/matches';
import { t } from '@/translations/t';
import { withMaintenance } from '../withMaintenance';
import { MyBattlesTab } from './MyBattlesTab';
import { OpenBattlesTab } from './OpenBattlesTab';

/** Open battles are matches against the first user who joins. */
function PVPOpenBattles({ componentId }: ShownScreenProps<'nuvra.game.screens.PVPOpenBattles'>) {
  const create = () =>
    pushSelectRoster(componentId, {
      // The bans open above the picker, so going back from them leads to the choice of roster.
      onConfirm: ({ componentId: pickerId, rosterId }) =>
        pushSelectMapBans(pickerId, {
          rosterId,
          // The root is this screen and not the bans, because the user should be back at the list
          // once the battle exists.
          onConfirm: ({ userBannedMapIds }) =>
            confirmOpenBattle({ rosterId, bannedMapIds: userBannedMapIds, rootComponentId: componentId }),
        }),
    });

  return (
    <View style={styles.page}>
      <TabbedView
        tabs={[
          {
            key: 'open-battles',
            title: t('tabTitle_openBattles', 'OPEN BATTLES'),
            // Joining opens further screens, so this tab needs the `componentId`; the user's own
            // battles don't.
            tab: () => <OpenBattlesTab componentId={componentId} />,
          },
          { key: 'my-battles', title: t('tabTitle_myBattles', 'MY BATTLES'), tab: MyBattlesTab },
        ]}
      />
      <Footer>
        <PillButton
          label="CREATE NEW BATTLE"
          translationKey="button_createNewBattle"
          look="primary"
          size="footer"
          onPress={create}
        />
      </Footer>
    </View>
  );
}

export default withMaintenance(PVPOpenBattles);

const styles = StyleSheet.create({
  page: { flex: 1 },
});
