import type { Circuit, PveRoster } from '@/data/records';
import { push, screen } from '@/navigation/navigator';
import { HIDDEN_TOP_BAR, openModal, openOverlay, pushTitled } from '@/navigation/open';
import type { ScreenLayout, ScreenProps } from '@/navigation/types';
import { colors } from '@/theme/colors';
import { t } from '@/translations/t';
import type { BanPick, CardsHealth, ChallengePayload, MatchProps } from './game';
import type { EnemyRosterPick, EnemyUser } from './rosters';

/*
 * Opens the screens for a match.
 *
 * Before a match, the user chooses a roster and then bans maps. To challenge another user, they first choose one of
 * that user's rosters. Each of these screens passes the choice to `onConfirm`, together with its own component id, from
 * which the next screen is pushed.
 */

const selectRosterTitle = () => t('screenTitle_selectRoster', 'Select Roster');
const selectMapBansTitle = () => t('screenTitle_selectMapBans', 'Select Map Bans');

export function pushSelectRoster(
  componentId: string,
  props: ScreenProps['nuvra.screens.rosters.SelectRoster'],
): void {
  pushTitled(componentId, screen('nuvra.screens.rosters.SelectRoster', props), selectRosterTitle());
}

type BansProps = Omit<
  ScreenProps['nuvra.screens.game.SelectMapBans'],
  'type' | 'description' | 'descriptionTranslationKey'
>;

/** For a match between users. Set `pvpBannedMapIds` if the opponent has already banned two maps. */
export function pushSelectMapBans(componentId: string, props: BansProps): void {
  const explanation = props.pvpBannedMapIds
    ? {
        descriptionTranslationKey: 'youCanBanTwoMapsPvpYouLast',
        description:
          'You can ban two maps you don’t want to play. Your opponent has already banned two maps. The map you play will be randomly chosen from the rest in the map pool.',
      }
    : {
        descriptionTranslationKey: 'youCanBanTwoMapsPvp',
        description:
          'You can ban two maps you don’t want to play. Your opponent will also ban two maps. The map you play will be randomly chosen from the rest in the map pool.',
      };
  const bans = screen('nuvra.screens.game.SelectMapBans', { ...props, ...explanation, type: 'pvp' });
  pushTitled(componentId, bans, selectMapBansTitle());
}

export function newPveBattleModal(
  enemyRoster: PveRoster,
  onConfirm: (pick: BanPick) => void,
  circuit?: Circuit,
): void {
  const picker = screen('nuvra.screens.rosters.SelectRoster', {
    enemyRoster,
    type: 'pve',
    circuitRules: circuit?.rules,
    onConfirm: ({ componentId, rosterId }) => {
      const props = {
        rosterId,
        enemyRoster,
        type: 'pve',
        description:
          'You can ban two maps you don’t want to play. The map you play will be randomly chosen from the rest in the map pool.',
        descriptionTranslationKey: 'youCanBanTwoMaps',
        onConfirm,
      } as const;
      const options = { topBar: { backButton: false } };
      pushTitled(
        componentId,
        screen('nuvra.screens.game.SelectMapBans', props, { options }),
        selectMapBansTitle(),
      );
    },
  });
  openModal(picker, {
    title: selectRosterTitle(),
    closeButtonId: 'closeRosters',
    presentation: 'fullScreen',
  });
}

/**
 * Lets the user prepare a challenge: choose both rosters, ban maps, and confirm.
 *
 * - `show` opens the first screen.
 * - `modalOf` returns the id of a screen. Once the challenge is sent, the modal with that screen closes.
 */
function challenge(
  enemyUser: EnemyUser,
  show: (first: ScreenLayout) => void,
  modalOf: (bansComponentId: string) => string,
): void {
  const confirmSending = (challengePayload: ChallengePayload, bansComponentId: string) =>
    openOverlay(
      screen('nuvra.screens.market.ConfirmSendChallenge', {
        enemyPlayer: enemyUser,
        challengePayload,
        rootComponentId: modalOf(bansComponentId),
      }),
    );

  const chooseOwnRoster = ({ componentId, enemyRoster }: EnemyRosterPick) =>
    pushSelectRoster(componentId, {
      enemyRoster,
      onConfirm: (own) =>
        pushSelectMapBans(own.componentId, {
          rosterId: own.rosterId,
          enemyRoster,
          onConfirm: (bans) =>
            confirmSending(
              {
                userId: enemyUser.id,
                rosterId: bans.rosterId,
                enemyRosterId: enemyRoster.id,
                bannedMapIds: bans.userBannedMapIds,
              },
              bans.componentId,
            ),
        }),
    });

  show(screen('nuvra.screens.rosters.SelectEnemyRoster', { enemyUser, onConfirm: chooseOwnRoster }));
}

const selectEnemyRosterTitle = () => t('screenTitle_selectEnemyRoster', 'Select Enemy Roster');

/** Challenges a user from within a modal, which closes once the challenge is sent. */
export function sendPvpChallenge(componentId: string, enemyUser: EnemyUser): void {
  challenge(
    enemyUser,
    (first) => pushTitled(componentId, first, selectEnemyRosterTitle()),
    () => componentId,
  );
}

export function sendPvpChallengeModal(enemyUser: EnemyUser): void {
  challenge(
    enemyUser,
    (first) =>
      openModal(first, {
        title: selectEnemyRosterTitle(),
        closeButtonId: 'closeRosters',
        presentation: 'fullScreen',
      }),
    (bansComponentId) => bansComponentId,
  );
}

export function confirmOpenBattle(props: ScreenProps['nuvra.screens.game.ConfirmOpenBattle']): void {
  openOverlay(screen('nuvra.screens.game.ConfirmOpenBattle', props));
}

/*
 * The screens of the match itself. Usually, users can't swipe back from them, because the screens below belong to steps
 * that are over.
 */

const MATCH_OPTIONS = {
  ...HIDDEN_TOP_BAR,
  hidesBottomTabs: true,
  background: colors.darkerPurple,
  canGoBack: false,
};

export function openBattleMatchup(componentId: string, props: MatchProps): void {
  // If the match is opened directly from a list, the user can swipe back to that list.
  const options = { ...MATCH_OPTIONS, canGoBack: props.popToComponentId === componentId };
  push(componentId, screen('nuvra.screens.game.BattleMatchup', props, { options }));
}

export function startGame(componentId: string, props: MatchProps): void {
  push(componentId, screen('nuvra.game.screens.StartGameAnimation', props, { options: MATCH_OPTIONS }));
}

export function watchGame(componentId: string, props: MatchProps): void {
  push(componentId, screen('nuvra.screens.game.WatchGame', props, { options: MATCH_OPTIONS }));
}

export function openGameResult(componentId: string, props: MatchProps & { health?: CardsHealth }): void {
  push(componentId, screen('nuvra.screens.game.PostGameResult', props, { options: MATCH_OPTIONS }));
}

export function openMatchBreakdown(props: ScreenProps['nuvra.screens.game.MatchBreakdown']): void {
  openModal(screen('nuvra.screens.game.MatchBreakdown', props), {
    title: t('screenTitle_matchBreakdown', 'Match Breakdown'),
    closeButtonId: 'matchBreakdownModal',
  });
}
