import teamIcon from '@assets/images/icons/team_icon.png';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EmptyMessage } from '@/components/ui/EmptyMessage';
import { growIn } from '@/components/ui/entrances';
import { PagedList } from '@/components/ui/PagedList';
import { PillButton } from '@/components/ui/PillButton';
import { queryList } from '@/components/ui/queryList';
import { useMaps, usePlayerRoles, useUserRosters } from '@/data/queryHooks';
import type { ShownScreenProps } from '@/navigation/types';
import { confirmCreateRoster } from '@/routes/rosters';
import { withMaintenance } from '@/screens/Game/shared';
import { space } from '@/theme/scale';
import { useRosterParams } from '../useRosterParams';
import { RosterListItem } from './RosterListItem';
import { RostersLeft } from './RostersLeft';

function MyRosters({ componentId }: ShownScreenProps<'nuvra.screens.rosters.Home'>) {
  const { bottom } = useSafeAreaInsets();
  const params = useRosterParams();
  const rosters = useUserRosters(params);
  // Load the roles and maps in advance, for the roster editor.
  usePlayerRoles(params.categoryId);
  useMaps(params.categoryId);

  return (
    <Animated.View style={[styles.page, growIn(250, 250)]}>
      <PagedList
        {...queryList(rosters, rosters.data)}
        keyOf={({ id }) => id}
        renderItem={({ item }) => <RosterListItem componentId={componentId} roster={item} />}
        ListHeaderComponent={<RostersLeft count={rosters.data?.length ?? 0} />}
        ItemSeparatorComponent={Gap}
        empty={
          <EmptyMessage
            icon={teamIcon}
            translate
            messageTranslationKey="label_noRostersYet"
            message="You don’t have any rosters yet."
          />
        }
        contentContainerStyle={styles.list}
      />
      {rosters.data && (
        <PillButton
          look="primary"
          size="footer"
          label="CREATE NEW ROSTER"
          translationKey="button_createNewRoster"
          onPress={() => confirmCreateRoster(componentId)}
          style={[styles.create, { marginBottom: space.m + bottom }]}
        />
      )}
    </Animated.View>
  );
}

export default withMaintenance(MyRosters);

const Gap = () => <View style={styles.gap} />;

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingTop: space.m, paddingHorizontal: space.page, paddingBottom: space.m },
  gap: { height: space.m },
  create: { marginTop: space.m, marginHorizontal: space.page },
});
