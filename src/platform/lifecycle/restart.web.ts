import { reloadWith } from './reload';

export const restartApp = (): void => void reloadWith(async () => window.location.reload());
