import type { UpdateMetadata, UpdateReports, UpdateStatus } from './updates';

/** Browsers load the code from the server, so there is nothing to install. */
export const updates = {
  async metadata(): Promise<UpdateMetadata | undefined> {
    return undefined;
  },
  async sync({ onStatus }: UpdateReports = {}): Promise<UpdateStatus> {
    onStatus?.('up-to-date');
    return 'up-to-date';
  },
};
