import { registerRootComponent } from 'expo';
import { App } from './src/app/App';
import { headlessTask } from './src/app/headlessTask';
import { tracker } from './src/platform/tracker';

registerRootComponent(App);
tracker.defineTasks(headlessTask);
