/*
 * Tests the scanner in the running app with a fake camera. `mockCamera` is the state shared by the
 * tests and the mocked module: tests set its permission and call the scan handler that the screen
 * last rendered. What the scanner did is then judged by the texts on screen, the toasts and the
 * recorded requests.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { SET_USER } from '@/core/session/slice';
import { showScanQR } from '@/routes/nav';
import { mockAppState } from '@/testing/mockAppState';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

/**
 * The name has to begin with `mock`, because Jest moves `jest.mock` calls to the top and lets
 * their factories use only outer variables named like that.
 */
const mockCamera = {
  permission: { status: 'granted', granted: true, canAskAgain: true },
  ask: jest.fn(),
  /** Makes the app read the current permission. */
  read: () => {},
  // Does nothing until `CameraView` renders and puts the app's handler here.
  onBarcodeScanned: (_: { data: string }) => undefined as unknown,
};

jest.mock('expo-camera', () => ({
  useCameraPermissions: () => {
    // React is required inside the factory, since the factory can't refer to this file's imports.
    // Keeping the permission in state makes the app render again when `read` sets a new one.
    const [permission, set] = jest.requireActual('react').useState(mockCamera.permission);
    mockCamera.read = () => set(mockCamera.permission);
    return [permission, mockCamera.ask, mockCamera.read];
  },
  CameraView: ({ onBarcodeScanned }: Pick<typeof mockCamera, 'onBarcodeScanned'>) => {
    // Replaced on each render, so that a scan reaches the current handler and not one with
    // outdated props.
    mockCamera.onBarcodeScanned = onBarcodeScanned;
    return null;
  },
}));

/** Shows a QR code to the camera for a few frames. */
const scan = (text: string) =>
  settle(() => {
    // A real camera reports the same code repeatedly. The frames come without a pause, so tests
    // that expect a single request also prove that repeats are ignored.
    for (let frame = 0; frame < 3; frame++) mockCamera.onBarcodeScanned({ data: text });
  });

/**
 * The new value must be stored before `read` runs, because `read` copies it into the state of the
 * app.
 */
function setPermission(permission: typeof mockCamera.permission) {
  mockCamera.permission = permission;
  return settle(mockCamera.read);
}

async function openScanner({ isStaff = false } = {}) {
  const { connection, store, user } = await openApp(() => undefined);
  // The group has to change before the scanner opens, as the screen picks its initial preview mode
  // on its first render.
  if (isStaff) act(() => void store.dispatch(SET_USER({ user: { ...user, group: 1 } })));
  await settle(showScanQR);
  return {
    requests: (what: string) => connection.calls.filter((call) => call.startsWith(`POST qr-codes/${what}`)),
    toasts: () => store.getState().notifications,
  };
}

test('a code is read only once, and other texts are ignored', async () => {
  const { requests } = await openScanner();
  await scan('https://example.org/BOX-FREE-1');
  await scan('nuvra://qr/');
  expect(requests('preview')).toEqual([]);
  await scan('nuvra://qr/BOX-FREE-1');
  await screen.findByText('Redemption Success');
  expect(requests('preview')).toHaveLength(1);
});

test('after a failure, the scanner continues, but ignores the same code until it has been out of view', async () => {
  const { requests, toasts } = await openScanner();
  await scan('nuvra://qr/BOX-NONE');
  await waitFor(() => expect(toasts()).toHaveLength(1));
  await scan('nuvra://qr/BOX-NONE');
  // Still one request, although the code was scanned twice.
  expect(requests('preview')).toHaveLength(1);

  await scan('nuvra://qr/BOX-MINE');
  await screen.findByText('Already Owned');
  await press('SCAN ANOTHER');
  // The clock has to move past the rescan delay, or the same card would still count as being in
  // view.
  skipCooldown();
  skipCooldown();
  await scan('nuvra://qr/BOX-MINE');
  await screen.findByText('Already Owned');
  // One request for BOX-NONE and two for BOX-MINE.
  expect(requests('preview')).toHaveLength(3);
});

test('staff can preview a card without claiming it', async () => {
  const { requests } = await openScanner({ isStaff: true });
  await scan('nuvra://qr/BOX-FREE-1');
  await screen.findByText('Preview Redemption Success');
  expect(requests('claim')).toEqual([]);
  await press('SCAN ANOTHER');
  // No delay needs skipping after this: the changed mode is enough for the same code to be read
  // again.
  fireEvent(screen.getByRole('switch', { name: 'Preview only' }), 'valueChange', false);
  await scan('nuvra://qr/BOX-FREE-1');
  await screen.findByText('Redemption Success');
});

test('without access to the camera, the scanner says why it needs it, and starts once the settings allow it', async () => {
  const change = mockAppState();
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  mockCamera.permission = { status: 'undetermined', granted: false, canAskAgain: true };
  const { requests } = await openScanner();
  // The scanner asks once by itself when it opens. The second request comes from the button.
  expect(mockCamera.ask).toHaveBeenCalledTimes(1);

  await setPermission({ status: 'denied', granted: false, canAskAgain: true });
  await press('ALLOW CAMERA');
  expect(mockCamera.ask).toHaveBeenCalledTimes(2);

  // When the system no longer allows asking, the button opens the settings instead, so the number
  // of requests stays at 2.
  await setPermission({ status: 'denied', granted: false, canAskAgain: false });
  skipCooldown();
  await press('ALLOW CAMERA');
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(mockCamera.ask).toHaveBeenCalledTimes(2);

  // Set without `setPermission`, so the app has to notice the change itself when it becomes active
  // again.
  mockCamera.permission = { status: 'granted', granted: true, canAskAgain: true };
  await change('background', 'active');
  await scan('nuvra://qr/BOX-MINE');
  expect(requests('preview')).toHaveLength(1);
});
