/*
 * Defines the maps and gives each player of category 1 a weight for every map, which `strengthOf`
 * averages for a roster.
 */
import type { GameMap, UTPlayer } from '@service/records';
import { domainState } from '../../world/parts';

const NAMES = [
  'Quarry',
  'Old Harbour',
  'Cable Car',
  'Sunken Market',
  'Relay',
  'Glassworks',
  'Monastery',
  'Switchyard',
];

/**
 * Ids come from the position in `NAMES`, so a new name belongs at the end to keep the others' ids.
 */
export const MAPS: readonly GameMap[] = NAMES.map((name, index) => {
  const id = index + 1;
  const url = `/art/map/${id}/background.png`;
  return { id, name, images: [{ id, name: 'background', url, parentType: 'map', parentId: id }] };
});

/** How well players do on each map: 1 is average, more is better. */
export const mapProfiles = domainState(({ catalogue, random: randomFor }): readonly UTPlayer[] => {
  const random = randomFor('maps');
  return catalogue.players
    .filter(({ categoryId }) => categoryId === 1)
    .map(({ id }) => ({
      playerId: id,
      properties: { maps: MAPS.map((map) => ({ mapId: map.id, weight: random.whole(88, 112) / 100 })) },
    }));
});
