import { registerRootComponent } from 'expo';
import { AppRegistry } from 'react-native';
import { App } from './src/app/App';
import { headlessTask } from './src/app/headlessTask';
import { tracker } from './src/platform/tracking/tracker';

registerRootComponent(App);
// The native projects start the app by this name; see `plugins/componentName.js`.
AppRegistry.registerComponent('Dovra', () => App);
tracker.defineTasks(headlessTask);
