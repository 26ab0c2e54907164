/*
 * Fills the public chat rooms with past messages, so that they aren't empty at the start. Each row
 * of age, speaker and text goes through the rooms' own write method, called inside clock.ago with
 * the row's age.
 */
import { RIVAL } from '../world/seedUsers';
import { MINUTE } from '../world/time';
import type { World } from '../world/World';
import type { ChatRooms } from './chat';

/**
 * Rows run from oldest to newest, since they are written in this order: 25 * 60 is 1500 minutes
 * ago, and 25 * 60 - 1 is one minute later.
 */
const SMALL_TALK: [minutesAgo: number, speaker: number, text: string][] = [
  [26 * 60, 0, 'Anyone have a spare Tier 2 Epic?'],
  [25 * 60, 1, 'I’ve got two. What do you have?'],
  [25 * 60 - 1, 1, 'Mostly after commons I’m missing'],
  [24 * 60, 0, 'I’ll send you an offer'],
  [190, 2, 'The Weekend Pack is worth it'],
  [185, 3, 'Pulled the same card three times…'],
  [184, 3, 'Will trade them for anything'],
  [42, 1, 'Deal!'],
  [12, 0, 'Who collects stickers?'],
];

const GAME_TALK: typeof SMALL_TALK = [
  [21 * 60, 2, 'Anyone up for a match before work?'],
  [21 * 60 - 2, 1, 'Me. Be gentle'],
  [20 * 60, 2, 'You won. I wasn’t gentle, just unlucky'],
  [95, 3, 'Never ban Old Harbour against me'],
  [94, 3, 'That’s all I’m saying'],
  [31, 1, 'Looking for someone around 85'],
  [9, 0, 'My Night Shift takes challenges'],
];

export function seedChat({ users, clock, random }: World, rooms: ChatRooms) {
  const rival = users.named(RIVAL.username);
  // Only users without an email address: no one can sign in as them.
  const crowd = users.all().filter(({ email }) => !email);
  // Index 0 is the rival, and 1 to 3 are drawn from the crowd. If the draw gives fewer users, the
  // rows of the others are skipped below.
  const speakers = [rival, ...random('chat').some(crowd, 3)];
  const said = {
    'messages/1/trading': SMALL_TALK,
    'messages/2/trading': SMALL_TALK,
    'messages/1/pvp': GAME_TALK,
  };
  for (const [room, talk] of Object.entries(said)) {
    for (const [minutes, speaker, text] of talk) {
      const user = speakers[speaker];
      if (user) clock.ago(minutes * MINUTE, () => rooms.write(room, user, { text }));
    }
  }
}
