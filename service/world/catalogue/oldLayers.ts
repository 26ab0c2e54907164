import type { StreamerFrame, Treatment } from '@/data/records';
import type { Pictures } from './pictures';
import { isRendered } from './seasons';

/** The ground of an old team card holds the team, but for the design that has a place of its own for the logo. */
export function withTeam(treatment: Treatment, teamId: number): Treatment {
  if (isRendered(treatment.season) || treatment.variation === 'faceit_major_2018_team_card') return treatment;
  const url = `/art/team-card/${treatment.id}-${teamId}/background.png`;
  const images = treatment.images.map((image) => (image.name === 'background' ? { ...image, url } : image));
  return { ...treatment, images };
}

/** A clip card shows nothing but its portrait, which therefore brings the ground along, and a film. */
export function withClip(streamer: StreamerFrame, treatment: Treatment, pictures: Pictures): StreamerFrame {
  if (isRendered(treatment.season) || treatment.variation !== 'streamer_clips') return streamer;
  const entry = (url: string) => pictures.entry('streamer', streamer.id, 'portrait', url, treatment.id);
  return {
    ...streamer,
    images: [entry(`/art/clip-card/${treatment.id}-${streamer.id}/portrait.png`)],
    videos: [entry('/art/video/clip.mp4')],
  };
}
