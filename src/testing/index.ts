export { alerts, pressAlertButton } from './alerts';
export { backend, logInAs } from './backend';
export { pasteText } from './pasteText';
export { renderScreen } from './renderScreen';
