import { tracker } from './tracker';
import { type HeadlessEvent } from './tracker.types';

type Task = (event: { data: object }) => Promise<void>;

const mockTasks = new Map<string, Task>();
jest.mock('expo-task-manager', () => ({
  defineTask: (name: string, task: Task) => void mockTasks.set(name, task),
}));

const mockRunning = new Set<string>();
/** As Android does it for an app that may know positions only while it is open. */
const mockRefused = async () => {
  throw new Error('Not authorized to use background location services');
};
jest.mock('expo-location', () => ({
  LocationAccuracy: {},
  requestForegroundPermissionsAsync: async () => ({ granted: true }),
  getBackgroundPermissionsAsync: async () => ({ granted: false, canAskAgain: false }),
  startLocationUpdatesAsync: async (name: string) => void mockRunning.add(name),
  hasStartedLocationUpdatesAsync: async (name: string) => mockRunning.has(name),
  startGeofencingAsync: () => mockRefused(),
  hasStartedGeofencingAsync: () => mockRefused(),
  stopGeofencingAsync: () => mockRefused(),
}));

test('a phone that allows positions only while the app is open tracks and tells fences', async () => {
  const events: HeadlessEvent[] = [];
  tracker.defineTasks((event) => void events.push(event));
  await tracker.start();
  const store = { latitude: 19.4, longitude: -99.1 };
  await tracker.addGeofence({ identifier: 'STORE', radius: 500, ...store });

  const coords = { ...store, accuracy: 5 };
  await mockTasks.get('positions')?.({ data: { locations: [{ coords, timestamp: 1 }] } });
  expect(events).toMatchObject([
    { name: 'geofence', params: { identifier: 'STORE', action: 'ENTER' } },
    { name: 'location', params: { coords } },
  ]);
});
