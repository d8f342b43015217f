import { lastWrites } from '@/platform/lastWrites';

export const restartApp = (): void => void lastWrites().then(() => window.location.reload());
