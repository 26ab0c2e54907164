/*
 * Answers lookups in the catalogue: card templates by id or UUID, and lists of players, roles,
 * streamers and teams. Templates are built for the user who asks, while the lists are the same for
 * everyone. The lists of players, streamers and teams are filtered first and then cut into pages,
 * so a page is never short because of entries from other categories. Without a `categoryId`, lists
 * are for category 1.
 */
import { pageOf } from '../core/paging';
import { notFound } from '../core/Refusal';
import type { Domain } from '../Domain';
import { PLAYER_ROLES } from '../world/catalogue/people';

const MAX_TEMPLATES_PER_REQUEST = 10;

export const catalogue: Domain = ({ api, world }) => {
  const { items } = world;

  // Unknown ids are dropped without an error, but only after the limit is applied, so they use up
  // places: if two of the first ten ids are unknown, eight templates are returned, even if more
  // ids follow.
  api.get('card-template', ({ query, user }) =>
    query
      .ids('ids')
      .slice(0, MAX_TEMPLATES_PER_REQUEST)
      .filter((id) => world.catalogue.findCardTemplate(id))
      .map((id) => items.template(id, user.id)),
  );

  api.get('uuid/card-template/:uuid', ({ path, user }) => {
    const template = world.catalogue.findCardTemplateByUuid(path.text('uuid'));
    if (!template) return notFound('This card doesn’t exist.');
    return { cardTemplate: items.template(template.id, user.id) };
  });

  api.get('players', ({ query }) => {
    const categoryId = query.number('categoryId') ?? 1;
    const role = query.text('role');
    // `role` may hold either the id or the name of a role, and an empty one matches all players. A
    // role that isn't in `PLAYER_ROLES` matches nobody.
    const isRequested = (roleId: number) =>
      role === '' ||
      PLAYER_ROLES.some(({ id, name }) => id === roleId && (String(id) === role || name === role));
    const players = world.catalogue.players.filter(
      (player) => player.categoryId === categoryId && isRequested(player.playerRoleId),
    );
    const { entries, count } = pageOf(players, query);
    return { players: entries, count };
  });

  api.get('players/roles', ({ query }) => {
    const categoryId = query.number('categoryId') ?? 1;
    // The roles belong to category 1 alone; other categories get an empty list, not an error.
    if (categoryId !== 1) return [];
    return PLAYER_ROLES.map(({ id, name }) => ({
      id,
      categoryId,
      name,
      images: [{ id, name: 'icon', url: `/art/role/${id}.png`, parentType: 'player_role', parentId: id }],
    }));
  });

  api.get('streamers', ({ query }) => {
    const categoryId = query.number('categoryId') ?? 1;
    const streamers = world.catalogue.streamers.filter((streamer) => streamer.categoryId === categoryId);
    const { entries, count } = pageOf(streamers, query);
    return { streamers: entries, count };
  });

  api.get('teams', ({ query }) => {
    const categoryId = query.number('categoryId') ?? 1;
    const teams = world.catalogue.teams.filter((team) => team.categoryId === categoryId);
    const { entries, count } = pageOf(teams, query);
    return { teams: entries, count };
  });
};
