import { createInvitationSlice } from '../challenges/createInvitationSlice';

export const confirmSendChallengeSlice = createInvitationSlice({
  key: 'ConfirmSendChallenge',
  challengeType: 'private',
});
