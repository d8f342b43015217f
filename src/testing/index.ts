export { alerts, pressAlertButton } from './alerts';
export { backend, logInAs } from './backend';
export { renderScreen, type RenderScreenOptions } from './renderScreen';
