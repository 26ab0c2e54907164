import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { buildScreenRegistry } from '@/core/registry/buildScreenRegistry';
import { saveLoginJWT } from '@/core/session/operations';
import type { AppStore } from '@/core/store';
import { queryClient } from '@/data/queryClient';
import type { Achievement, UserAchievements } from '@/data/records';
import { dismissOverlay } from '@/navigation/navigator';
import { secondsToUtcDate } from '@/platform/dates';
import { achievementOverlay } from '@/routes/achievements';
import { QuestBlock } from '@/screens/Home/Home/blocks/QuestBlock';
import { sections } from '@/screens/sections';
import { renderScreen } from '@/testing/renderScreen';
import { startService } from '@/testing/startService';
import Claim from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissOverlay: jest.fn(),
}));
jest.mock('@/routes/achievements', () => ({
  ...jest.requireActual('@/routes/achievements'),
  achievementOverlay: jest.fn(),
}));

let service: ReturnType<typeof startService>;
let store: AppStore;
let quest: Achievement;

beforeEach(async () => {
  jest.clearAllMocks();
  queryClient.clear();
  service = startService();
  store = buildScreenRegistry(sections);
  const session = await service.signIn();
  store.dispatch(saveLoginJWT({ ...session, tokenExpires: secondsToUtcDate(session.expires) ?? '' }));

  const answer = await service.service.fetch(
    new Request(`http://localhost:4000/api/v1/achievements/${session.user.id}/user?categoryId=1`, {
      headers: { 'X-User-JWT': session.jwt },
    }),
  );
  const { achievements }: UserAchievements = (await answer.json()).data;
  const found = achievements.find(({ title }) => title === 'First purchase');
  if (!found) throw new Error('No quest to claim');
  quest = found;
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const said = () => store.getState().notifications.map(({ subtitle }) => subtitle);

const showBoth = () =>
  renderScreen(
    <>
      <QuestBlock />
      <Claim item={quest} componentId="claim" />
    </>,
    store,
  );

test('a collected quest leaves the Home tab, and the next one takes its place', async () => {
  showBoth();
  await screen.findByRole('button', { name: 'CLAIM First purchase' });
  press('COLLECT REWARD');
  press('COLLECT REWARD');
  expect(dismissOverlay).toHaveBeenCalledWith('claim');
  await screen.findByRole('button', { name: 'CLAIM Workbench' });
  expect(said()).toEqual(['Congratulations, you have received your reward.']);
  expect(service.calls.filter((call) => call.includes('/claim'))).toHaveLength(1);
});

test('a refused claim says why, and the quest stays', async () => {
  await service.dev('fault', { path: `achievements/${quest.id}/claim`, error: 'Not today.', times: 1 });
  showBoth();
  await screen.findByRole('button', { name: 'CLAIM First purchase' });
  press('COLLECT REWARD');
  await waitFor(() => expect(said()).toEqual(['Not today.']));
  expect(screen.getByRole('button', { name: 'CLAIM First purchase' })).toBeTruthy();
});

test('a closed overlay lets the next waiting quest come', async () => {
  const waiting = { ...quest, id: 5 };
  const { unmount } = showBoth();
  act(() => void store.dispatch({ type: 'nuvramobile/app/ADD_ACHIEVEMENT', payload: waiting }));
  unmount();
  expect(achievementOverlay).toHaveBeenCalledWith({ achievement: waiting });
});
