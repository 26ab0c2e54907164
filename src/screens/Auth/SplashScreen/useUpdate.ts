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
  // An update that fails holds nobody up: the app goes on as it is.
  'unknown-error': 'up-to-date',
};

async function readBuild(): Promise<string> {
  const running = await updates.metadata();
  return running ? `${running.appVersion ?? APP_VERSION} (${running.label ?? 'PRIME'})` : APP_VERSION;
}

/** Looks for a newer build of the app's code, which restarts the app once it is there. */
export function useUpdate() {
  const [status, setStatus] = useState<Status>('boot');
  const [percentage, setPercentage] = useState(0);
  const [build, setBuild] = useState(APP_VERSION);

  useEffect(() => {
    readBuild()
      .then(setBuild)
      .catch((error) => logError('No metadata of the update', error));
    setStatus('checking');
    updates
      .sync({
        onStatus: (serviceStatus) => setStatus(STATUS_OF[serviceStatus]),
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
