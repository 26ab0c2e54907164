import type { UpdateMetadata, UpdateReports, UpdateStatus } from './updates';

/** A page is as new as the server that sent it. */
export const updates = {
  async metadata(): Promise<UpdateMetadata | undefined> {
    return undefined;
  },
  async sync({ onStatus }: UpdateReports = {}): Promise<UpdateStatus> {
    onStatus?.('up-to-date');
    return 'up-to-date';
  },
};
