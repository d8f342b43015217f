export { alerts, pressAlertButton } from './alerts';
export { backend, logInAs } from './backend';
export { renderScreen } from './renderScreen';
