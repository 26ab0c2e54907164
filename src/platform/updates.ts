import {
  addUpdatesStateChangeListener,
  checkForUpdateAsync,
  fetchUpdateAsync,
  isEmbeddedLaunch,
  isEnabled,
  reloadAsync,
  runtimeVersion,
  setUpdateRequestHeadersOverride,
  updateId,
} from 'expo-updates';
import { UPDATE_KEYS } from './config';
import { platformName } from './device';
import { logError } from './log';
import { SECOND, withTimeout } from './time';

export type UpdateStatus = 'checking' | 'downloading' | 'installing' | 'up-to-date' | 'unknown-error';

export interface UpdateMetadata {
  appVersion?: string;
  label?: string;
}

interface UpdateProgress {
  receivedBytes: number;
  totalBytes: number;
}

export interface UpdateReports {
  onStatus?: (status: UpdateStatus) => void;
  onProgress?: (progress: UpdateProgress) => void;
}

/** How long a start waits to hear of a newer build: an iPhone would for a minute. The next start asks again. */
const PATIENCE = 10 * SECOND;

async function install({ onStatus, onProgress }: UpdateReports): Promise<UpdateStatus> {
  const deploymentKey = UPDATE_KEYS[platformName];
  if (__DEV__ || !isEnabled || !deploymentKey) return 'up-to-date';
  setUpdateRequestHeadersOverride({ 'expo-channel-name': deploymentKey });

  onStatus?.('checking');
  const { isAvailable, isRollBackToEmbedded } = await withTimeout(checkForUpdateAsync(), PATIENCE);
  if (!isAvailable && !isRollBackToEmbedded) return 'up-to-date';

  onStatus?.('downloading');
  // The phone tells a fraction, not the sizes.
  const progress = addUpdatesStateChangeListener(({ context }) =>
    onProgress?.({ receivedBytes: Math.round(context.downloadProgress * 100), totalBytes: 100 }),
  );
  try {
    await fetchUpdateAsync();
  } finally {
    progress.remove();
  }
  onStatus?.('installing');
  await reloadAsync();
  return 'installing';
}

/** New builds of the app's code, without the stores. */
export const updates = {
  /** What runs now; nothing when it is the code that came with the app. */
  async metadata(): Promise<UpdateMetadata | undefined> {
    if (!isEnabled || isEmbeddedLaunch || !updateId) return undefined;
    return { appVersion: runtimeVersion ?? undefined, label: updateId.slice(0, 8) };
  },

  /** Looks for a newer build, installs it and restarts the app at once. Never fails: the app goes on as it is. */
  async sync(reports: UpdateReports = {}): Promise<UpdateStatus> {
    const result = await install(reports).catch((error): UpdateStatus => {
      logError('The update failed', error);
      return 'unknown-error';
    });
    reports.onStatus?.(result);
    return result;
  },
};
