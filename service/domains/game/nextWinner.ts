import type { Domain } from '../../Domain';
import { challengeBook } from './challenges';
import { chooseWinner, WINNERS } from './matches';
import { playPastMatches } from './pastMatches';

export const nextWinner: Domain = ({ world, dev }) => {
  dev.action('next-winner', 'Choose who wins the next match', { winner: WINNERS }, (input) => {
    // Seeded matches are played when they are first needed. Play them now, or one of them would get the chosen winner.
    challengeBook(world);
    playPastMatches(world);
    chooseWinner(world, input.text('winner'));
  });
};
