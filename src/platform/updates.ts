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

/** How long the start of the app waits for the update check. By default, iPhones would wait for a minute. */
const CHECK_TIMEOUT = 10 * SECOND;

async function install({ onStatus, onProgress }: UpdateReports): Promise<UpdateStatus> {
  const deploymentKey = UPDATE_KEYS[platformName];
  if (__DEV__ || !isEnabled || !deploymentKey) return 'up-to-date';
  setUpdateRequestHeadersOverride({ 'expo-channel-name': deploymentKey });

  onStatus?.('checking');
  const { isAvailable, isRollBackToEmbedded } = await withTimeout(checkForUpdateAsync(), CHECK_TIMEOUT);
  if (!isAvailable && !isRollBackToEmbedded) return 'up-to-date';

  onStatus?.('downloading');
  // The phone reports only the downloaded fraction, not the number of bytes. So report percent instead.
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

/** Over-the-air updates: they replace the app's JavaScript code without a new version in the app stores. */
export const updates = {
  /** Returns the update that is running, or undefined if it is the code that the app was installed with. */
  async metadata(): Promise<UpdateMetadata | undefined> {
    if (!isEnabled || isEmbeddedLaunch || !updateId) return undefined;
    return { appVersion: runtimeVersion ?? undefined, label: updateId.slice(0, 8) };
  },

  /** Installs an update if there is one, and restarts the app. Never rejects: if updating fails, the app continues. */
  async sync(reports: UpdateReports = {}): Promise<UpdateStatus> {
    const result = await install(reports).catch((error): UpdateStatus => {
      logError('The update failed', error);
      return 'unknown-error';
    });
    reports.onStatus?.(result);
    return result;
  },
};
