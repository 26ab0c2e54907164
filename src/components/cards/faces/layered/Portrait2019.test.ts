/*
 * Checks how the parts of a treatment decide the pose and the cropping of its portrait.
 */
import { aTemplate } from '@/testing/exampleCards';
import { framingOf } from './Portrait2019';

// The first row combines `Team` with a tier that would otherwise remove the cropping, so it also
// checks which rule wins.
test.each([
  [
    { designation: 'Team', tier: 'Legendary Roles' },
    { isCropped: true, pose: 'team' },
  ],
  [{ variation: 'full_2019_both' }, { isCropped: true, pose: 'team' }],
  [{ tier: 'Limited Editions' }, { isCropped: false, pose: 'straight' }],
  [{ tier: 'Onboarding' }, { isCropped: false, pose: 'straight' }],
  [{ gameSide: 'T' }, { isCropped: true, pose: 'left' }],
  [{ gameSide: 'CT' }, { isCropped: true, pose: 'straight' }],
])('a treatment with %j shows its portrait with %j', (parts, framing) => {
  const { treatment } = aTemplate('player', 'full_2019');
  // `parts` comes last to override the neutral values.
  expect(framingOf({ ...treatment, designation: 'Player', tier: 'Common', ...parts })).toEqual(framing);
});
