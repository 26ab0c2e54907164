/*
 * Starts one update sync on mount and turns its reports into a line of text and a flag that says
 * whether the app may go on. A failed sync ends as `up-to-date` too, so it can't hold up the
 * start.
 */
import { useEffect, useState } from 'react';
import { APP_VERSION } from '@/platform/config';
import { logError } from '@/platform/log';
import { type UpdateStatus as ServiceStatus, updates } from '@/platform/updates';

type Status = 'boot' | 'checking' | 'downloading' | 'installing' | 'up-to-date';

const STATUS_OF: Record<ServiceStatus, Status> = {
  checking: 'checking',
  downloading: 'downloading',
  installing: 'installing',
  'up-to-date': 'up-to-date',
  // After a failed update, the app continues with its current code.
  'unknown-error': 'up-to-date',
};

async function readBuild(): Promise<string> {
  const running = await updates.metadata();
  // For `{ label: 'v7' }` without an `appVersion`, this gives `APP_VERSION` followed by `(v7)`.
  return running ? `${running.appVersion ?? APP_VERSION} (${running.label ?? 'PRIME'})` : APP_VERSION;
}

/** Installs an over-the-air update if there is one, which restarts the app. */
export function useUpdate() {
  const [status, setStatus] = useState<Status>('boot');
  const [percentage, setPercentage] = useState(0);
  const [build, setBuild] = useState(APP_VERSION);

  useEffect(() => {
    // Not awaited, so a slow or failed read doesn't delay the sync. Until it succeeds, the text
    // shows `APP_VERSION`.
    readBuild()
      .then(setBuild)
      .catch((error) => logError('Couldn’t read which update is running', error));
    setStatus('checking');
    updates
      .sync({
        onStatus: (serviceStatus) => setStatus(STATUS_OF[serviceStatus]),
        // 512 of 2,048 bytes gives 512 / 20.48 = 25. Fractions are rounded down.
        onProgress: ({ receivedBytes, totalBytes }) =>
          setPercentage(Math.floor(receivedBytes / (totalBytes / 100))),
      })
      .catch(() => setStatus('up-to-date'));
  }, []);

  const texts: Record<Status, string> = {
    boot: '',
    checking: `Build ${build}`,
    downloading: `Downloading Update: ${percentage}%`,
    installing: 'Installing update...',
    'up-to-date': `Build ${build}`,
  };
  return { isUpToDate: status === 'up-to-date', text: texts[status] };
}
