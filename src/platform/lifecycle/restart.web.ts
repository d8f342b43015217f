import { reloadWith } from './reload';

export const restartApp = (_onFailure?: () => void): void =>
  void reloadWith(async () => window.location.reload());
