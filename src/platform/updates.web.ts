import type { UpdateMetadata, UpdateReports, UpdateStatus } from './updates';

/** Browsers always load the latest code from the server. */
export const updates = {
  async metadata(): Promise<UpdateMetadata | undefined> {
    return undefined;
  },
  async sync({ onStatus }: UpdateReports = {}): Promise<UpdateStatus> {
    onStatus?.('up-to-date');
    return 'up-to-date';
  },
};
