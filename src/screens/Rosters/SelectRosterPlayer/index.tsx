import { getRoleText } from '@/components/rosters/rating';
import { combineQueries } from '@/components/ui/combineQueries';
import { LoadedContent } from '@/components/ui/LoadedContent';
import { TabbedView } from '@/components/ui/TabbedView';
import { useCategoryId } from '@/core/store';
import { usePlayerRoles } from '@/data/queryHooks';
import type { UltimateTeamRole } from '@/data/records';
import type { ShownScreenProps } from '@/navigation/types';
import { isFlexRole } from '../roles';
import { RosterPlayerList } from './RosterPlayerList';

type Props = ShownScreenProps<'nuvra.screens.rosters.SelectRosterPlayer'>;

const SEASONS = ['2022', '2021', '2020', '2019'];

/** The first step of filling a slot: the user chooses a player. */
export default function SelectRosterPlayer(props: Props) {
  const roles = usePlayerRoles(useCategoryId());
  return (
    <LoadedContent {...combineQueries({ roles })}>
      {({ roles }) => (
        <TabbedView
          initialTab={1}
          // Don't swipe between the seasons: swiping switches between the roles, which are tabs inside each season.
          swipeEnabled={false}
          tabs={SEASONS.map((season) => ({
            key: `${season}Tab`,
            title: `${season} Season`,
            tab: () => (
              <Season {...props} roles={roles.filter((role) => !isFlexRole(role))} season={season} />
            ),
          }))}
        />
      )}
    </LoadedContent>
  );
}

function Season({
  componentId,
  rosterData,
  roles,
  season,
}: Props & { roles: readonly UltimateTeamRole[]; season: string }) {
  // The flexible slot has no tab, so start with the first role.
  const roleTab = roles.findIndex(({ id }) => id === rosterData.role.id);
  return (
    <TabbedView
      initialTab={Math.max(0, roleTab)}
      tabs={roles.map((role) => ({
        key: String(role.id),
        title: getRoleText(role.name).toUpperCase(),
        tab: () => (
          <RosterPlayerList
            rootComponentId={componentId}
            rosterData={rosterData}
            role={role}
            season={season}
          />
        ),
      }))}
    />
  );
}
