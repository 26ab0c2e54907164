/*
 * Serves a user's alerts, their unseen count and the live connection, and adds development actions
 * that send alerts or raw live events to a named user. The example alerts are seeded before any
 * route is registered, so the first request already finds them.
 */
import type { AlertsPage } from '@service/records';
import { pageOf } from '../core/paging';
import { refuse } from '../core/Refusal';
import type { Domain } from '../Domain';
import { ALERT_EXAMPLES, seedAlerts } from './alertExamples';

export const alerts: Domain = ({ api, sockets, world, dev }) => {
  const { users, live } = world;
  seedAlerts(world);

  api.get('alerts', ({ user, query }): AlertsPage => {
    const { entries, ...numbers } = pageOf(world.alerts.of(user.id), query);
    return { alerts: entries, ...numbers, unseen: world.alerts.unseen(user.id) };
  });
  api.get('alerts/count', ({ user }) => ({ unseen: world.alerts.unseen(user.id) }));
  api.patch('alerts/seen', ({ user, body }) => world.alerts.markSeen(user.id, body.ids('ids')));

  sockets.on('live', ({ user, send }) => {
    // The check comes before `listen`, so an unconfirmed user is never subscribed.
    if (!user.verifiedEmail) refuse('Please confirm your email address first.');
    return live.listen(user.id, send);
  });

  const types = ALERT_EXAMPLES.map(([type]) => type);
  dev.action('alert', 'Send an alert', { user: 'collector', type: types }, (input) => {
    const { id } = users.named(input.text('user'));
    // `refuse` must not return here, because there would be no pair to destructure.
    const [type, example] =
      ALERT_EXAMPLES.find(([one]) => one === input.text('type')) ??
      refuse('This type of alert doesn’t exist.');
    const { data, message } = example(world, id);
    return world.alerts.add(id, type, data, message);
  });
  dev.action(
    'live-event',
    'Send a live event',
    { user: 'collector', type: 'fullscreen-alert', payload: '[]' },
    (input) => {
      // An empty payload becomes an empty list, while malformed JSON makes the action fail before
      // anything is sent.
      const payload: unknown = JSON.parse(input.text('payload') || '[]');
      live.sendAny(users.named(input.text('user')).id, { type: input.text('type'), payload });
    },
  );
};
