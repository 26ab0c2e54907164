/*
 * Swaps the rifler of one roster for the best card and then for the worst, which moves the salary
 * over the cap and back. After each swap, both the amount on the screen and the flag from the
 * service must agree about the side of the cap.
 */
import { fetchRoster, fillSlot } from './fillSlot';
import { journey } from './helpers/journey';

export default journey(
  'Users can go over the salary cap and get back under it',
  async (user) => {
    const expectOverCap = async (isOver: boolean) => {
      const { salary, salaryOverLimit } = await fetchRoster(user.service, 'First Five');
      if (salaryOverLimit !== isOver) throw new Error(`The salary is $${salary}`);
    };
    await user.opensAppSignedIn();
    await user.taps('ROSTERS');
    await user.taps('Edit First Five');
    await expectOverCap(false);

    await fillSlot(user, /^Rifler/, 'best');
    // A plus sign marks the amount over the cap, a minus sign the room left below it.
    await user.sees(/^\+\$\d/);
    await user.takesScreenshot('over the cap');
    await expectOverCap(true);

    await fillSlot(user, /^Rifler/, 'worst');
    await user.sees(/^-\$\d/);
    await user.takesScreenshot('under the cap');
    await expectOverCap(false);
  },
  { isLean: true },
);
