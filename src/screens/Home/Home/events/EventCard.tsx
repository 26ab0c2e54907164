import { useTimer } from '@/components/ui/useTimer';
import type { CalendarEvent, PackTemplate } from '@/data/records';
import { AcquireTypeBadge } from './AcquireTypeBadge';
import { EventAction } from './EventAction';
import { EventCountdown } from './EventCountdown';
import { EventImage } from './EventImage';
import { EventSlide } from './EventSlide';
import { phaseOf } from './eventTime';
import { openEvent } from './openEvent';
import { PhaseBubble } from './PhaseBubble';

interface Props {
  event: CalendarEvent;
  pack?: PackTemplate;
  /** The screen that contains the card. Some events push a screen onto its stack. */
  componentId: string;
}

export function EventCard(props: Props) {
  return props.event.start && props.event.end ? <DatedEvent {...props} /> : null;
}

const DatedEvent = ({ event, pack, componentId }: Props) => (
  <EventSlide
    title={event.title}
    image={<EventImage event={event} pack={pack} />}
    badge={<AcquireTypeBadge types={pack?.acquireType ?? []} />}
    onPress={() => openEvent(event, pack, componentId)}
  >
    <EventStatus event={event} pack={pack} />
  </EventSlide>
);

/** Separate from the card, because this renders every second. */
function EventStatus({ event, pack }: Pick<Props, 'event' | 'pack'>) {
  const now = useTimer().getTime();
  const phase = phaseOf(event, now);
  return (
    <>
      {phase !== 'over' && <PhaseBubble isLive={phase === 'live'} />}
      <EventCountdown event={event} phase={phase} now={now} />
      {phase === 'live' && <EventAction type={event.type} pack={pack} />}
    </>
  );
}
