import { lastWrites } from './lastWrites';

export const restartApp = (): void => void lastWrites().then(() => window.location.reload());
