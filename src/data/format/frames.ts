import type { Amount, GameFrame, InsertFrame, PlayerFrame, StreamerFrame, TeamFrame } from '../records';
import { formatEach, formatProperties } from './formatting';
import { formatImage, formatVideo } from './images';

/** A player or team has one frame for each period, so the period is part of the frame's id. */
const periodId = ({ id, dateStart, dateEnd }: { id: Amount; dateStart: string; dateEnd?: string }) =>
  `${id}_${dateStart}_${dateEnd || 'current'}`;

export const formatGameFrame = (frame: GameFrame) => ({
  ...formatProperties(frame),
  id: periodId(frame),
  _id: periodId(frame),
  gameId: frame.id,
  images: formatEach(frame.images, formatImage),
});

export const formatPlayerFrame = (frame: PlayerFrame) => ({
  ...formatProperties(frame),
  id: periodId(frame),
  _id: periodId(frame),
  playerId: frame.id,
  images: formatEach(frame.images, formatImage),
  videos: formatEach(frame.videos, formatVideo),
});

export const formatTeamFrame = (frame: TeamFrame) => ({
  ...formatProperties(frame),
  id: periodId(frame),
  _id: periodId(frame),
  teamId: Number(frame.id),
  gameId: Number(frame.gameId),
  images: formatEach(frame.images, formatImage),
});

/** The frame's id is the `parentId` of its images or videos, or the `periodId` if they have no `parentId`. */
export function formatStreamerFrame(frame: StreamerFrame) {
  const id = frame.images?.[0]?.parentId || frame.videos?.[0]?.parentId || periodId(frame);
  return {
    ...formatProperties(frame),
    id,
    _id: String(id),
    streamerId: frame.id,
    images: formatEach(frame.images, formatImage),
    videos: formatEach(frame.videos, formatVideo),
  };
}

export const formatInsert = (frame: InsertFrame) => ({
  ...formatProperties(frame),
  images: formatEach(frame.images, formatImage),
  videos: formatEach(frame.videos, formatVideo),
});
