import * as glyphs from '../shapes/glyphs';
import { bolt, pin } from '../shapes/marks';
import {
  type Picture,
  type Pictures,
  type Svg,
  azure,
  blue,
  boxPath,
  cut,
  disc,
  green,
  ink,
  light,
  line,
  mint,
  orange,
  picture,
  put,
  rect,
  red,
  ring,
  shape,
  sky,
  slate,
  steel,
  tone,
  white,
  yellow,
} from '../shapes/svg';
import { parcel, streets } from '../shapes/things';

/** Icons that screens tint are drawn in one flat colour. */
const icon = (art: Svg, size = 24): Picture => picture([size, size], [24, 24], art);

/** A driver's view of the road: the choice of the navigation app that is made for cars. */
const driveApp = icon(
  cut(
    boxPath(1, 1, 22, 22, 6),
    rect(0, 0, 24, 24, azure) +
      shape('M9.500 9h5L21 24H3z', ink) +
      line('M12 11v1.500M12 15.500v2.500M12 21v3', white, 1.6),
  ) +
    put(
      12,
      9.5,
      `<path d="M0 -6.500L5.500 5L0 2.600L-5.500 5z" fill="${yellow}" stroke="${yellow}" stroke-width="1.500" stroke-linejoin="round"/>`,
    ),
  28,
);

/** A pin on a plan of streets: the choice of the map app. */
const mapApp = icon(
  cut(boxPath(1, 1, 22, 22, 6), streets(24, 24) + rect(0, 0, 24, 24, 'none')) +
    put(12.5, 20.5, pin(red, white, 5.5), { scale: 0.42 }),
  28,
);

const barcode = (x: number, y: number, w: number, h: number, colour: string): Svg =>
  [0, 5, 8, 14, 17, 22, 28, 32, 35, 41, 46, 49, 55, 58]
    .map((at, i) => rect(x + (at / 60) * w, y, ((i % 3) + 1) * (w / 60), h, colour))
    .join('');

const face = (colour: string, mouth: Svg): Picture =>
  picture(
    [42, 42],
    [42, 42],
    disc(21, 21, 20, colour) + disc(14.5, 17, 2.6, ink) + disc(27.5, 17, 2.6, ink) + mouth,
  );

const timer = (colour: string): Picture =>
  icon(
    ring(12, 13.5, 8, colour, 2.2) +
      line('M12 9.500v4l2.500 1.500M9.500 2.500h5M18.500 6l1.500 1.500', colour, 2.2),
  );

const app = (name: string) => `resources/icons/${name}.png`;
const kit = (name: string) => `src/app-components/assets/icons/${name}.png`;

export const icons: Pictures = {
  [app('forum')]: icon(glyphs.forum(ink)),
  [app('ic-back_ios')]: icon(glyphs.chevronLeft(ink, 2.6)),
  [app('ic-back_android')]: icon(glyphs.arrowLeft(ink, 2.4)),
  [app('close')]: icon(glyphs.cross(ink)),
  [app('handler-tasks')]: icon(glyphs.clipboardCheck(blue), 32),
  [app('handler-next-tasks')]: icon(glyphs.clipboardNext(blue), 32),
  [app('handler-users')]: icon(glyphs.users(blue), 32),
  [app('menu')]: icon(glyphs.menu(ink)),
  [app('option')]: icon(glyphs.roundCheck(blue)),
  [app('success-small')]: icon(
    `<path fill-rule="evenodd" fill="${white}" d="M12 2a10 10 0 1 0 0 20a10 10 0 0 0 0 -20zM17.500 9.900l-6.100 6.700a1.200 1.200 0 0 1 -1.750 0l-3.150 -3.250a1.200 1.200 0 0 1 1.750 -1.650l2.250 2.350l5.250 -5.750a1.200 1.200 0 0 1 1.750 1.600z"/>`,
    20,
  ),
  [app('chevron-right')]: icon(glyphs.chevronRight(ink)),
  [app('close2')]: icon(glyphs.roundCross(slate)),
  [app('barcode-black')]: picture(
    [102, 62],
    [102, 62],
    line(
      'M4 16V8a4 4 0 0 1 4 -4h8M86 4h8a4 4 0 0 1 4 4v8M98 46v8a4 4 0 0 1 -4 4h-8M16 58H8a4 4 0 0 1 -4 -4v-8',
      blue,
      4,
    ),
    barcode(17, 14, 68, 34, '#000000'),
  ),
  [app('ellipse-checkin')]: picture(
    [12, 12],
    [12, 12],
    disc(6, 6, 6, white),
    disc(6, 6, 4.2, tone(green, 0.1)),
  ),
  [app('store-pin')]: picture(
    [36, 44],
    [36, 44],
    shape('M18 43C16 43 2 29 2 17.500a16 16 0 0 1 32 0C34 29 20 43 18 43z', white),
    shape(
      'M18 40.500C16.500 40.500 4 28 4 17.500a14 14 0 0 1 28 0C32 28 19.500 40.500 18 40.500z',
      blue,
    ),
    put(8.4, 7.6, glyphs.store(white), { scale: 0.8 }),
  ),
  [app('point')]: picture(
    [24, 24],
    [24, 24],
    disc(12, 12, 11, white),
    disc(12, 12, 8.5, blue),
    disc(12, 12, 3, white),
  ),
  [app('waze')]: driveApp,
  [app('maps')]: mapApp,
  [app('chat-bubble')]: icon(glyphs.chat(ink)),
  [app('cart')]: icon(glyphs.cart(ink, 2.6), 16),
  [app('check-mark')]: icon(glyphs.check(ink, 3.6), 16),
  [app('icon-delivery-box')]: picture([48, 48], [64, 64], put(32, 56, parcel())),
  [app('ico-current-location')]: icon(
    ring(12, 12, 6.5, blue, 2.2) +
      disc(12, 12, 3, blue) +
      line('M12 2v3M12 19v3M2 12h3M19 12h3', blue, 2.2),
  ),
  [app('check-blue')]: icon(glyphs.roundCheck(blue)),
  [app('resend-blue')]: icon(glyphs.resend(blue)),
  [app('camera-blue')]: icon(glyphs.camera(blue)),
  [app('copy')]: icon(glyphs.copy(blue)),
  [app('assignment')]: icon(glyphs.clipboard(blue)),
  'resources/recommendations/clock.png': icon(glyphs.clock(slate)),

  [kit('ic-alert')]: icon(glyphs.triangle(orange)),
  [kit('ic-camera')]: icon(glyphs.camera(blue)),
  [kit('ic-check')]: icon(glyphs.pierced(glyphs.roundCheck, green)),
  [kit('ic-cancel')]: icon(glyphs.cross(ink, 3)),
  [kit('ic-calendar')]: icon(glyphs.calendar(blue)),
  [kit('ic-info')]: icon(glyphs.roundInfo(azure)),
  [kit('ic-pronto')]: icon(disc(12, 12, 11, orange) + put(12, 12, bolt(0, 0, 7, white))),
  [kit('flash_on')]: icon(glyphs.bolt(orange)),
  [kit('ic-next')]: icon(glyphs.chevronRight(blue, 2.6)),
  [kit('ic-warning')]: icon(glyphs.triangle(tone(orange, -0.15))),
  [kit('ic-warning-red')]: icon(glyphs.roundAlert(red)),
  [kit('ic-round-warning')]: icon(glyphs.pierced(glyphs.roundAlert, orange)),
  [kit('ic-lock')]: icon(glyphs.padlock(ink)),
  [kit('ic-location-pin')]: icon(glyphs.pin(blue)),
  [kit('ic-navigate')]: icon(glyphs.navigate(blue)),
  [kit('ic-unlock')]: icon(glyphs.padlockOpen(ink)),
  [kit('ic-arrow')]: icon(glyphs.chevronDown(ink, 2.4)),
  [kit('ic-delete-photo')]: picture(
    [32, 32],
    [32, 32],
    disc(16, 16, 13, white),
    disc(16, 16, 11, red),
    line('M11.800 11.800l8.400 8.400M20.200 11.800l-8.400 8.400', white, 2.8),
  ),
  [kit('ic-disabled')]: icon(
    ring(12, 12, 9, slate, 2.4) + line('M5.800 5.800l12.400 12.400', slate, 2.4),
  ),
  [kit('ic-open-arrow')]: icon(glyphs.chevronDown(blue, 2.4)),
  [kit('ic-close-arrow')]: icon(glyphs.chevronUp(blue, 2.4)),
  [kit('ic-close')]: icon(glyphs.cross(ink, 2.6)),
  [kit('ic-clock')]: icon(glyphs.clock(ink, 2.2)),
  [kit('ic-complete')]: icon(glyphs.clipboardCheck(green)),
  [kit('ic-gray-warning')]: icon(glyphs.triangle(slate)),
  [kit('ic-reject')]: icon(glyphs.roundCross(red)),
  [kit('ic-phone')]: icon(glyphs.phone(blue)),
  [kit('ic-google-maps')]: mapApp,
  [kit('ic-waze')]: driveApp,
  [kit('ic-bad-rating')]: face('#F4728A', line('M13 30q8 -9 16 0', ink, 2.8)),
  [kit('ic-fair-rating')]: face('#F8A54A', line('M14 29q7 -4.500 14 0', ink, 2.8)),
  [kit('ic-ok-rating')]: face(yellow, line('M14 28h14', ink, 2.8)),
  [kit('ic-good-rating')]: face('#A6E36B', line('M13.500 26q7.500 7 15 0', ink, 2.8)),
  [kit('ic-excellent-rating')]: face(
    mint,
    shape('M12 24.500h18a9 9.500 0 0 1 -18 0z', ink) +
      shape('M15 25.500h12v2a1 1 0 0 1 -1 1h-10a1 1 0 0 1 -1 -1z', white),
  ),
  [kit('ic-bookmark')]: icon(glyphs.bookmark(blue)),
  [kit('ic-timer-red')]: timer(red),
  [kit('ic-timer-orange')]: timer(tone(orange, -0.1)),
  [kit('receipt/receipt_24px')]: icon(glyphs.receipt(blue)),
  [kit('ic-chevron-right')]: icon(glyphs.chevronRight(ink, 2.6)),
  [kit('ic-placeholder')]: icon(glyphs.image(white), 48),
  'src/app-components/assets/images/img-tick.png': icon(glyphs.check(ink, 3)),
  'src/app-components/assets/images/img-barcode.png': picture(
    [200, 48],
    [200, 48],
    barcode(4, 0, 192, 48, sky),
  ),
  'src/app-components/assets/images/img-camera.png': picture(
    [28, 24],
    [28, 24],
    put(2, 0, glyphs.camera(blue)),
  ),
  'resources/img/signup/signup-check.png': picture([25, 25], [24, 24], glyphs.roundCheck(green)),
  'resources/img/signup/signup-active-step.png': picture(
    [25, 25],
    [24, 24],
    disc(12, 12, 10, blue),
    disc(12, 12, 4, white),
  ),
  'resources/img/signup/signup-inactive-step.png': picture(
    [25, 25],
    [24, 24],
    ring(12, 12, 8.8, steel, 2.4),
  ),
  'resources/img/divider.png': picture([320, 2], [320, 2], line('M1 1H319', light, 1.6, '0.1 6')),
  'resources/img/warning-red.png': picture([72, 72], [24, 24], glyphs.triangle(red)),
  [kit('ic-red-warning')]: picture([64, 64], [24, 24], glyphs.triangle(red)),
  [kit('ic-blue-warning')]: picture([108, 97], [27, 24.25], put(1.5, 0.4, glyphs.triangle(blue))),
  [kit('ic-warning-orange')]: picture([80, 80], [24, 24], glyphs.triangle(orange)),
};
