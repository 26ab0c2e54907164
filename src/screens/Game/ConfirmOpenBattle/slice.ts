import { createInvitationSlice } from '../challenges/createInvitationSlice';

export const confirmOpenBattleSlice = createInvitationSlice({
  key: 'ConfirmOpenBattle',
  challengeType: 'public',
});
