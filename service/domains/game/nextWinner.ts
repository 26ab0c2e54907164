import type { Domain } from '../../Domain';
import { challengeBook } from './challenges';
import { chooseWinner, WINNERS } from './matches';
import { playPastMatches } from './pastMatches';

/** Lets the development page and tests choose the winner of a match. */
export const nextWinner: Domain = ({ world, dev }) => {
  dev.action('next-winner', 'Choose who wins the next match', { winner: WINNERS }, (input) => {
    // Seeded matches are played on first use. Play them now, or the choice would apply to one of them.
    challengeBook(world);
    playPastMatches(world);
    chooseWinner(world, input.text('winner'));
  });
};
