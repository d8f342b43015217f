import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';
import { headlessTask } from './src/app/headlessTask';
import { tracker } from './src/platform/tracking/tracker';

registerRootComponent(App);
// The phones' own shells start the app by this name.
AppRegistry.registerComponent('Dovra', () => App);
tracker.defineTasks(headlessTask);
