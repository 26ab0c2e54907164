import type { Domain } from '../../Domain';
import { challengeBook } from './challenges';
import { chooseWinner, WINNERS } from './matches';
import { playPastMatches } from './pastMatches';

/** Lets somebody decide matches that chance would decide. */
export const luck: Domain = ({ world, dev }) => {
  dev.action('next-winner', 'Choose who wins the next match', { winner: WINNERS }, (input) => {
    // Those of the past are played when they are first asked for: none of them is meant.
    challengeBook(world);
    playPastMatches(world);
    chooseWinner(world, input.text('winner'));
  });
};
