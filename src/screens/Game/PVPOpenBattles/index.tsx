import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PillButton } from '@/components/ui/PillButton';
import { TabbedView } from '@/components/ui/TabbedView';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmOpenBattle, pushSelectMapBans, pushSelectRoster } from '@/routes/matches';
import { space } from '@/theme/scale';
import { t } from '@/translations/t';
import { withMaintenance } from '../withMaintenance';
import { MyBattlesTab } from './MyBattlesTab';
import { OpenBattlesTab } from './OpenBattlesTab';

/** Matches for whoever comes first. */
function PVPOpenBattles({ componentId }: ShownScreenProps<'nuvra.game.screens.PVPOpenBattles'>) {
  const { bottom } = useSafeAreaInsets();

  const create = () =>
    pushSelectRoster(componentId, {
      onConfirm: ({ componentId: pickerId, rosterId }) =>
        pushSelectMapBans(pickerId, {
          rosterId,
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
            tab: () => <OpenBattlesTab componentId={componentId} />,
          },
          { key: 'my-battles', title: t('tabTitle_myBattles', 'MY BATTLES'), tab: MyBattlesTab },
        ]}
      />
      <PillButton
        label="CREATE NEW BATTLE"
        translationKey="button_createNewBattle"
        look="primary"
        size="large"
        onPress={create}
        style={[styles.button, { marginBottom: space.m + bottom }]}
      />
    </View>
  );
}

export default withMaintenance(PVPOpenBattles);

const styles = StyleSheet.create({
  page: { flex: 1 },
  button: { marginTop: space.m, marginHorizontal: space.page },
});
