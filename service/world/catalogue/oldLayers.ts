import type { Image, StreamerFrame, Treatment } from '@service/records';
import type { Pictures } from './pictures';
import { isRendered } from './seasons';

/** Player designs that show their portrait as large as the card. */
const WHOLE_PORTRAITS = ['full', 'full_2019', 'full_2019_role', 'full_minimal', 'relic_2019'];

/** Someone's portraits for a card: the general one, and for designs that need another one made for the treatment. */
export function portraitsFor(
  kind: 'player' | 'streamer',
  { id, images }: { id: number; images: Image[] },
  treatment: Treatment,
  pictures: Pictures,
): Image[] {
  const isInDisc = treatment.variation.startsWith('blast');
  if (kind === 'player' && !isInDisc && !WHOLE_PORTRAITS.includes(treatment.variation)) return images;
  const url = `/art/${kind}/${id}-${treatment.id}/${isInDisc ? 'disc' : 'standing'}.png`;
  return [...images, pictures.entry(kind, id, 'portrait', url, treatment.id)];
}

/** The ground of an old team card bears the team's name. */
export function withTeam(treatment: Treatment, teamId: number): Treatment {
  if (isRendered(treatment.season)) return treatment;
  const url = `/art/team-card/${treatment.id}-${teamId}/background.png`;
  const images = treatment.images.map((image) => (image.name === 'background' ? { ...image, url } : image));
  return { ...treatment, images };
}

/**
 * What a streamer's card shows of its streamer. A clip card shows nothing but its portrait, which therefore brings
 * the ground along, and a film. In the opening of a pack that holds for the newer seasons too.
 */
export function streamerFor(
  streamer: StreamerFrame,
  treatment: Treatment,
  pictures: Pictures,
): StreamerFrame {
  if (treatment.variation !== 'streamer_clips')
    return { ...streamer, images: portraitsFor('streamer', streamer, treatment, pictures) };
  const entry = (url: string) => pictures.entry('streamer', streamer.id, 'portrait', url, treatment.id);
  return {
    ...streamer,
    images: [entry(`/art/clip-card/${treatment.id}-${streamer.id}/portrait.png`)],
    videos: [entry('/art/video/clip.mp4')],
  };
}
