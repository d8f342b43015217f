import { symbol, wordmark } from '../shapes/marks';
import { type Pictures, blue, disc, picture, put, rect, white } from '../shapes/svg';

export const brand: Pictures = {
  'resources/img/logo-horizontal.png': picture([158, 36], [105, 24], put(1, 0, wordmark(white))),
  'resources/img/quorvi-blue-primary.png': picture([140, 32], [105, 24], put(1, 0, wordmark(blue))),
  'resources/img/quorvi-icon.png': picture([32, 32], [28, 28], put(13, 14, symbol(blue))),
  'resources/img/symbol.png': picture([32, 32], [28, 28], put(13, 14, symbol(blue))),
  'resources/app/icon.png': picture(
    [1024, 1024],
    [64, 64],
    rect(0, 0, 64, 64, blue),
    put(31, 31.5, symbol(white), { scale: 1.62 }),
  ),
  // Android shows the middle two thirds and masks them with the launcher's shape.
  'resources/app/adaptive.png': picture(
    [1024, 1024],
    [108, 108],
    put(52.5, 53.4, symbol(white), { scale: 1.95 }),
  ),
  // Android shows only its silhouette in the status bar.
  'resources/app/notification.png': picture([96, 96], [28, 28], put(13, 14, symbol(white))),
  'resources/app/splash.png': picture(
    [600, 600],
    [64, 64],
    disc(32, 32, 30, blue),
    put(31, 31.5, symbol(white), { scale: 1.45 }),
  ),
  'resources/app/favicon.png': picture(
    [64, 64],
    [32, 32],
    rect(0, 0, 32, 32, blue, 8),
    put(15.4, 15.7, symbol(white), { scale: 0.92 }),
  ),
};
