import axios from 'axios';
import { Alert, Platform } from 'react-native';
import { appState } from '../lifecycle/appState';
import { tracker } from './tracker';
import { type HeadlessEvent } from './tracker.types';

type Task = (event: { data: object; error?: object }) => Promise<void>;

const mockTasks = new Map<string, Task>();
jest.mock('expo-task-manager', () => ({
  defineTask: (name: string, task: Task) => void mockTasks.set(name, task),
}));

/** The Android phone that the mock of expo-location acts like. */
const mockPhone = {
  /** Of the updates that arrive. */
  accuracy: undefined as string | undefined,
  /** A task stays registered when its updates or geofences are dropped. */
  isTracking: false,
  isGeofencing: false,
  /** How many geofences Android watches. */
  fences: 0,
  starts: 0,
  isLocationOn: true,
  isPermitted: true,
  isInBackground: false,
  allowsBackground: false,
  canAskAgain: false,
};
const mockInBackgroundOnly = async () => {
  if (!mockPhone.allowsBackground)
    throw new Error('Not authorized to use background location services');
};
jest.mock('expo-location', () => ({
  LocationAccuracy: { Highest: 'highest', Balanced: 'balanced' },
  LocationGeofencingEventType: { Enter: 1, Exit: 2 },
  hasServicesEnabledAsync: async () => mockPhone.isLocationOn,
  getProviderStatusAsync: async () => ({ networkAvailable: mockPhone.isLocationOn }),
  getForegroundPermissionsAsync: async () => ({ granted: mockPhone.isPermitted }),
  getBackgroundPermissionsAsync: async () => ({
    granted: mockPhone.allowsBackground,
    canAskAgain: mockPhone.canAskAgain,
  }),
  getLastKnownPositionAsync: async () => null,
  startLocationUpdatesAsync: async (
    _: string,
    options: { accuracy: string; foregroundService?: object },
  ) => {
    mockPhone.starts += 1;
    if (!mockPhone.isPermitted) throw new Error('Not authorized to use location services');
    if (!options.foregroundService) await mockInBackgroundOnly();
    else if (mockPhone.isInBackground) throw new Error('Foreground service cannot be started');
    mockPhone.isTracking = true;
    mockPhone.accuracy = mockPhone.isLocationOn ? options.accuracy : undefined;
  },
  stopLocationUpdatesAsync: async () => void (mockPhone.isTracking = false),
  hasStartedLocationUpdatesAsync: async () => mockPhone.isTracking,
  startGeofencingAsync: async (_: string, fences: object[]) => {
    await mockInBackgroundOnly();
    Object.assign(mockPhone, {
      isGeofencing: true,
      fences: mockPhone.isLocationOn ? fences.length : 0,
    });
  },
  hasStartedGeofencingAsync: async () => {
    await mockInBackgroundOnly();
    return mockPhone.isGeofencing;
  },
  stopGeofencingAsync: async () => {
    await mockInBackgroundOnly();
    mockPhone.isGeofencing = false;
  },
}));

const store = { latitude: 19.4, longitude: -99.1 };
const rationale = { title: '', message: '', positiveAction: 'Yes', negativeAction: 'No' };
const options = { url: '/positions', token: 'token', worker: 'Ana', rationale };
let events: HeadlessEvent[];

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  jest.replaceProperty(Platform, 'OS', 'android');
  jest
    .spyOn(appState, 'current')
    .mockImplementation(() => (mockPhone.isInBackground ? 'background' : 'active'));
  Object.assign(mockPhone, {
    isLocationOn: true,
    isPermitted: true,
    isInBackground: false,
    allowsBackground: true,
    canAskAgain: false,
  });
  jest.spyOn(axios, 'post').mockResolvedValue({ status: 200, data: '' });
  events = [];
  tracker.defineTasks((event) => void events.push(event));
});
afterEach(async () => {
  await tracker.removeGeofences();
  await tracker.stop();
  jest.useRealTimers();
});

/** A fix north of the store, `seconds` later. No timer runs meanwhile, as in the background. */
async function fixAt(metres: number, { seconds = 0, accuracy = 5 } = {}) {
  jest.setSystemTime(Date.now() + seconds * 1000);
  const coords = { ...store, latitude: store.latitude + metres / 111_195, accuracy };
  await mockTasks.get('positions')?.({ data: { locations: [{ coords, timestamp: Date.now() }] } });
  return mockPhone.accuracy;
}

const reportFence = async (event: Parameters<Task>[0]) => mockTasks.get('fences')?.(event);

test('tracks and reports geofences with only the foreground permission', async () => {
  mockPhone.allowsBackground = false;
  await tracker.start();
  await tracker.addGeofence({ identifier: 'STORE', radius: 500, ...store });
  await fixAt(0);
  expect(events).toMatchObject([
    { name: 'geofence', params: { identifier: 'STORE', action: 'ENTER' } },
    { name: 'location', params: { coords: store } },
  ]);
  // It could not be woken in the background.
  expect(await fixAt(0, { seconds: 120 })).toBe('highest');
});

test('in the background, rests after a minute and wakes at the first movement', async () => {
  await tracker.start();
  mockPhone.isInBackground = true;
  await fixAt(0);
  expect(await fixAt(30, { seconds: 50 })).toBe('highest');
  expect(await fixAt(35, { seconds: 59 })).toBe('highest');
  expect(await fixAt(35, { seconds: 1 })).toBe('balanced');
  expect(await fixAt(70, { seconds: 15, accuracy: 60 })).toBe('balanced');
  expect(events).toHaveLength(2);
  expect(await fixAt(140, { seconds: 15, accuracy: 900 })).toBe('highest');
  expect(events).toHaveLength(3);
});

test('rests when no fix arrives, and wakes when a geofence is crossed', async () => {
  await tracker.start();
  await tracker.addGeofence({ identifier: 'STORE', radius: 500, ...store });
  await reportFence({ data: { eventType: 1, region: { identifier: 'STORE' } } });
  await fixAt(490);
  await jest.advanceTimersByTimeAsync(61_000);
  expect(mockPhone.accuracy).toBe('balanced');

  mockPhone.isInBackground = true;
  await reportFence({ data: { eventType: 2, region: { identifier: 'STORE' } } });
  expect(events.at(-1)).toMatchObject({ params: { action: 'EXIT' } });
  expect(mockPhone.accuracy).toBe('highest');
});

test.each<[string, () => Promise<unknown>]>([
  [
    'was switched off for a while',
    async () => {
      await tracker.start();
      await fixAt(0);
      mockPhone.isLocationOn = false;
    },
  ],
  [
    'was off at the start',
    async () => {
      mockPhone.isLocationOn = false;
      await tracker.start();
    },
  ],
  [
    'permission had expired',
    async () => {
      await tracker.start();
      Object.assign(mockPhone, { isPermitted: false, accuracy: undefined });
      await tracker.ready(options);
    },
  ],
])('tracks again after the location %s', async (_, interrupt) => {
  await interrupt();
  await jest.advanceTimersByTimeAsync(600_000);
  Object.assign(mockPhone, { isLocationOn: true, isPermitted: true, starts: 0 });
  await jest.advanceTimersByTimeAsync(10_000);
  expect(mockPhone.accuracy).toBe('highest');
  await jest.advanceTimersByTimeAsync(600_000);
  expect(mockPhone).toMatchObject({ accuracy: 'balanced', starts: 2 });
});

test('in the background, leaves updates alone that came back by themselves', async () => {
  mockPhone.allowsBackground = false;
  await tracker.start();
  await fixAt(0);
  mockPhone.isLocationOn = false;
  await jest.advanceTimersByTimeAsync(70_000);
  Object.assign(mockPhone, { isLocationOn: true, isInBackground: true, starts: 0 });
  await fixAt(30);
  await fixAt(60, { seconds: 10 });
  expect(mockPhone).toMatchObject({ accuracy: 'highest', starts: 0 });
});

test('rests after an interruption that a single fix has ended', async () => {
  await tracker.start();
  await fixAt(0);
  mockPhone.isLocationOn = false;
  await jest.advanceTimersByTimeAsync(70_000);
  mockPhone.isLocationOn = true;
  expect(await fixAt(0)).toBe('highest');
  await jest.advanceTimersByTimeAsync(61_000);
  expect(mockPhone.accuracy).toBe('balanced');
});

test('a geofence event in the background starts updates that had been dropped', async () => {
  mockPhone.isLocationOn = false;
  await tracker.start();
  await tracker.addGeofence({ identifier: 'STORE', radius: 500, ...store });
  Object.assign(mockPhone, { isLocationOn: true, isInBackground: true });
  await reportFence({ data: { eventType: 1, region: { identifier: 'STORE' } } });
  expect(mockPhone.accuracy).toBe('highest');
});

test.each([
  ['watches the geofences again that Android drops with the location', 'android', false, 1],
  ['does so if the location is back before Android reports it', 'android', true, 1],
  ['leaves the geofences alone when iOS reports another failure', 'ios', true, 0],
] as const)('%s', async (_, os, isLocationOn, fences) => {
  jest.replaceProperty(Platform, 'OS', os);
  await tracker.start();
  await tracker.addGeofence({ identifier: 'STORE', radius: 500, ...store });
  Object.assign(mockPhone, { isLocationOn, isInBackground: true, fences: 0 });
  await reportFence({ data: {}, error: { message: 'Geofencing not available.' } });
  // Taken before the location was switched off.
  await fixAt(0);
  mockPhone.isLocationOn = true;
  await fixAt(0);
  expect(mockPhone.fences).toBe(fences);
});

test('a change of pace does not restart a tracker that is being stopped', async () => {
  await tracker.start();
  await Promise.all([tracker.changePace(false), tracker.stop()]);
  expect(await tracker.isEnabled()).toBe(false);
});

test('starts although the app left the foreground before the rationale was shown', async () => {
  Object.assign(mockPhone, { isInBackground: true, allowsBackground: false, canAskAgain: true });
  const watch = jest.spyOn(appState, 'watch');
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => {
    // Android drops an alert that is raised in the background.
    if (!mockPhone.isInBackground) buttons?.[0]?.onPress?.();
  });
  tracker.setRationale(rationale);
  const started = tracker.start();
  await jest.advanceTimersByTimeAsync(0);
  mockPhone.isInBackground = false;
  watch.mock.calls.forEach(([listener]) => listener('active'));
  await jest.advanceTimersByTimeAsync(0);
  expect(mockPhone.accuracy).toBe('highest');
  await started;
});

test.each([
  ['ends before the upload while a session listens', true],
  ['waits for the upload in a headless start', false],
])('the background task %s', async (_, hasSession) => {
  const uploading = new Promise<() => void>((onRequest) => {
    jest.spyOn(axios, 'post').mockImplementation(
      () =>
        new Promise((resolve) => {
          onRequest(() => resolve({ status: 200, data: '' }));
        }),
    );
  });
  await tracker.ready(options);
  const unsubscribe = hasSession ? tracker.on('location', () => {}) : () => {};
  await tracker.start();

  let hasEnded = false;
  const task = fixAt(0).then(() => (hasEnded = true));
  const respond = await uploading;
  await new Promise(setImmediate);
  const endedFirst = hasEnded;
  respond();
  await task;
  await tracker.sync();
  unsubscribe();
  expect(endedFirst).toBe(hasSession);
});
