import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { SET_USER } from '@/core/session/slice';
import { showScanQR } from '@/routes/nav';
import { mockAppState } from '@/testing/mockAppState';
import { openApp, press, settle } from '@/testing/openApp';
import { skipCooldown } from '@/testing/skipCooldown';

const mockCamera = {
  permission: { status: 'granted', granted: true, canAskAgain: true },
  ask: jest.fn(),
  /** Tells the app of the permission as it is now. */
  read: () => {},
  onBarcodeScanned: (_: { data: string }) => undefined as unknown,
};

jest.mock('expo-camera', () => ({
  useCameraPermissions: () => {
    const [permission, set] = jest.requireActual('react').useState(mockCamera.permission);
    mockCamera.read = () => set(mockCamera.permission);
    return [permission, mockCamera.ask, mockCamera.read];
  },
  CameraView: ({ onBarcodeScanned }: Pick<typeof mockCamera, 'onBarcodeScanned'>) => {
    mockCamera.onBarcodeScanned = onBarcodeScanned;
    return null;
  },
}));

/** What the camera sees, some frames long. */
const sees = (text: string) =>
  settle(() => {
    for (let frame = 0; frame < 3; frame++) mockCamera.onBarcodeScanned({ data: text });
  });

function answers(permission: typeof mockCamera.permission) {
  mockCamera.permission = permission;
  return settle(mockCamera.read);
}

async function openScanner({ isStaff = false } = {}) {
  const { connection, store, user } = await openApp(() => undefined);
  if (isStaff) act(() => void store.dispatch(SET_USER({ user: { ...user, group: 1 } })));
  await settle(showScanQR);
  return {
    requests: (what: string) => connection.calls.filter((call) => call.startsWith(`POST qr-codes/${what}`)),
    toasts: () => store.getState().notifications,
  };
}

test('a code is read once, other texts are passed over', async () => {
  const { requests } = await openScanner();
  await sees('https://example.org/BOX-FREE-1');
  await sees('nuvra://qr/');
  expect(requests('preview')).toEqual([]);
  await sees('nuvra://qr/BOX-FREE-1');
  await screen.findByText('Redemption Success');
  expect(requests('preview')).toHaveLength(1);
});

test('after a failure the scanner reads on, but the same code only once it has been out of the picture', async () => {
  const { requests, toasts } = await openScanner();
  await sees('nuvra://qr/BOX-NONE');
  await waitFor(() => expect(toasts()).toHaveLength(1));
  await sees('nuvra://qr/BOX-NONE');
  expect(requests('preview')).toHaveLength(1);

  await sees('nuvra://qr/BOX-MINE');
  await screen.findByText('Already Owned');
  await press('SCAN ANOTHER');
  skipCooldown();
  skipCooldown();
  await sees('nuvra://qr/BOX-MINE');
  await screen.findByText('Already Owned');
  expect(requests('preview')).toHaveLength(3);
});

test('staff look at a card without claiming it, unless they want to', async () => {
  const { requests } = await openScanner({ isStaff: true });
  await sees('nuvra://qr/BOX-FREE-1');
  await screen.findByText('Preview Redemption Success');
  expect(requests('claim')).toEqual([]);
  await press('SCAN ANOTHER');
  fireEvent(screen.getByRole('switch', { name: 'Preview only' }), 'valueChange', false);
  await sees('nuvra://qr/BOX-FREE-2');
  await screen.findByText('Redemption Success');
});

test('without the camera the scanner says what it needs it for, and reads once the phone’s settings allow it', async () => {
  const change = mockAppState();
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  mockCamera.permission = { status: 'undetermined', granted: false, canAskAgain: true };
  const { requests } = await openScanner();
  expect(mockCamera.ask).toHaveBeenCalledTimes(1);

  await answers({ status: 'denied', granted: false, canAskAgain: true });
  await press('ALLOW CAMERA');
  expect(mockCamera.ask).toHaveBeenCalledTimes(2);

  await answers({ status: 'denied', granted: false, canAskAgain: false });
  skipCooldown();
  await press('ALLOW CAMERA');
  expect(openSettings).toHaveBeenCalledTimes(1);
  expect(mockCamera.ask).toHaveBeenCalledTimes(2);

  mockCamera.permission = { status: 'granted', granted: true, canAskAgain: true };
  await change('background', 'active');
  await sees('nuvra://qr/BOX-MINE');
  expect(requests('preview')).toHaveLength(1);
});
