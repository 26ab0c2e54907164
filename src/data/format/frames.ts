import type { Amount, GameFrame, InsertFrame, PlayerFrame, StreamerFrame, TeamFrame } from '../records';
import { each, formatProperties } from './formatting';
import { formatImage, formatVideo } from './images';

/** The same player or team has a frame for every period: its own id is made of both. */
const periodId = ({ id, dateStart, dateEnd }: { id: Amount; dateStart: string; dateEnd?: string }) =>
  `${id}_${dateStart}_${dateEnd || 'current'}`;

export const formatGameFrame = (frame: GameFrame) => ({
  ...formatProperties(frame),
  id: periodId(frame),
  _id: periodId(frame),
  gameId: frame.id,
  images: each(frame.images, formatImage),
});

export const formatPlayerFrame = (frame: PlayerFrame) => ({
  ...formatProperties(frame),
  id: periodId(frame),
  _id: periodId(frame),
  playerId: frame.id,
  images: each(frame.images, formatImage),
  videos: each(frame.videos, formatVideo),
});

export const formatTeamFrame = (frame: TeamFrame) => ({
  ...formatProperties(frame),
  id: periodId(frame),
  _id: periodId(frame),
  teamId: Number(frame.id),
  gameId: Number(frame.gameId),
  images: each(frame.images, formatImage),
});

/** The pictures' owner identifies a streamer. */
export function formatStreamerFrame(frame: StreamerFrame) {
  const id = frame.images?.[0]?.parentId || frame.videos?.[0]?.parentId || periodId(frame);
  return {
    ...formatProperties(frame),
    id,
    _id: String(id),
    streamerId: frame.id,
    images: each(frame.images, formatImage),
    videos: each(frame.videos, formatVideo),
  };
}

export const formatInsert = (frame: InsertFrame) => ({
  ...formatProperties(frame),
  images: each(frame.images, formatImage),
  videos: each(frame.videos, formatVideo),
});
