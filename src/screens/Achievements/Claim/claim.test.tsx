import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { AppStore } from '@/core/store';
import type { Achievement } from '@/data/records';
import { dismissOverlay } from '@/navigation/navigator';
import { achievementOverlay } from '@/routes/achievements';
import { QuestBlock } from '@/screens/Home/Home/blocks/QuestBlock';
import { MyPacksButton } from '@/screens/Home/Home/shortcuts/MyPacksButton';
import { renderScreen } from '@/testing/renderScreen';
import type { Connection } from '@/testing/startService';
import { startSignedIn } from '@/testing/startSignedIn';
import { fetchAchievements } from '../Home/slice';
import Claim from './index';

jest.mock('@/navigation/navigator', () => ({
  ...jest.requireActual('@/navigation/navigator'),
  dismissOverlay: jest.fn(),
}));
jest.mock('@/routes/achievements', () => ({
  ...jest.requireActual('@/routes/achievements'),
  achievementOverlay: jest.fn(),
}));

let connection: Connection;
let store: AppStore;
let quest: Achievement;

beforeEach(async () => {
  jest.clearAllMocks();
  ({ connection, store } = await startSignedIn());
  store.dispatch(fetchAchievements());
  quest = await waitFor(() => {
    const { achievements } = store.getState().screens.achievements.Home.achievements;
    const found = achievements.find(({ title }) => title === 'First purchase');
    if (!found) throw new Error('No quest to claim yet');
    return found;
  });
});

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const said = () => store.getState().notifications.map(({ subtitle }) => subtitle);

const showBoth = () =>
  renderScreen(
    <>
      <MyPacksButton />
      <QuestBlock />
      <Claim item={quest} componentId="claim" />
    </>,
    store,
  );

test('a collected quest leaves the Home tab, the next one takes its place, and its pack is there', async () => {
  showBoth();
  const packs = await screen.findByRole('button', { name: /^MY PACKS/ });
  const count = Number(/\d+/.exec(packs.props.accessibilityLabel)?.[0]);
  await screen.findByRole('button', { name: 'CLAIM First purchase' });
  press('COLLECT REWARD');
  press('COLLECT REWARD');
  expect(dismissOverlay).toHaveBeenCalledWith('claim');
  await screen.findByRole('button', { name: 'CLAIM Workbench' });
  await screen.findByRole('button', { name: `MY PACKS, ${count + 1}` });
  expect(said()).toEqual(['Congratulations, you have received your reward.']);
  expect(connection.calls.filter((call) => call.includes('/claim'))).toHaveLength(1);
});

test('a refused claim says why, and the quest stays', async () => {
  await connection.dev('fault', { path: `achievements/${quest.id}/claim`, error: 'Not today.', times: 1 });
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
