import { aTemplate } from '@/testing/exampleCards';
import { framingOf } from './Portrait2019';

test.each([
  [
    { designation: 'Team', tier: 'Legendary Roles' },
    { isCut: true, pose: 'team' },
  ],
  [{ variation: 'full_2019_both' }, { isCut: true, pose: 'team' }],
  [{ tier: 'Limited Editions' }, { isCut: false, pose: 'straight' }],
  [{ tier: 'Onboarding' }, { isCut: false, pose: 'straight' }],
  [{ gameSide: 'T' }, { isCut: true, pose: 'left' }],
  [{ gameSide: 'CT' }, { isCut: true, pose: 'straight' }],
])('a treatment with %j frames its portrait %j', (parts, framing) => {
  const { treatment } = aTemplate('player', 'full_2019');
  expect(framingOf({ ...treatment, designation: 'Player', tier: 'Common', ...parts })).toEqual(framing);
});
