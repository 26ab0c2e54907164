import type { Image, StreamerFrame, Treatment } from '@service/records';
import type { ImageFactory } from './images';
import { isRendered } from './seasons';

const FULL_SIZE_PORTRAITS = ['full', 'full_2019', 'full_2019_role', 'full_minimal', 'relic_2019'];

/** Returns the portraits for a card: the general one, and a special one if the card's design needs it. */
export function portraitsFor(
  kind: 'player' | 'streamer',
  { id, images }: { id: number; images: Image[] },
  treatment: Treatment,
  imageFactory: ImageFactory,
): Image[] {
  const isRound = treatment.variation.startsWith('blast');
  if (kind === 'player' && !isRound && !FULL_SIZE_PORTRAITS.includes(treatment.variation)) return images;
  const url = `/art/${kind}/${id}-${treatment.id}/${isRound ? 'disc' : 'standing'}.png`;
  return [...images, imageFactory.entry(kind, id, 'portrait', url, treatment.id)];
}

/**
 * Returns the treatment (card design) with a background for this team. Cards that are sent as finished images don't
 * need that.
 */
export function withTeam(treatment: Treatment, teamId: number): Treatment {
  if (isRendered(treatment.season)) return treatment;
  const url = `/art/team-card/${treatment.id}-${teamId}/background.png`;
  const images = treatment.images.map((image) => (image.name === 'background' ? { ...image, url } : image));
  return { ...treatment, images };
}

/** On a card with a video clip, the portrait includes the background, because the app doesn't show a separate one. */
export function streamerFor(
  streamer: StreamerFrame,
  treatment: Treatment,
  imageFactory: ImageFactory,
): StreamerFrame {
  if (treatment.variation !== 'streamer_clips')
    return { ...streamer, images: portraitsFor('streamer', streamer, treatment, imageFactory) };
  const entry = (url: string) => imageFactory.entry('streamer', streamer.id, 'portrait', url, treatment.id);
  return {
    ...streamer,
    images: [entry(`/art/clip-card/${treatment.id}-${streamer.id}/portrait.png`)],
    videos: [entry('/art/video/clip.mp4')],
  };
}
