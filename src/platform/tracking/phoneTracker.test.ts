import { tracker } from './tracker';
import { type HeadlessEvent } from './tracker.types';

type Task = (event: { data: object }) => Promise<void>;

const mockTasks = new Map<string, Task>();
jest.mock('expo-task-manager', () => ({
  defineTask: (name: string, task: Task) => void mockTasks.set(name, task),
}));

const mockRunning = new Set<string>();
/** Like Android when the app has only the foreground location permission. */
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

test('tracks and reports geofences with only the foreground permission', async () => {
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
