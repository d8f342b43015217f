import { injectCss } from '@/platform/display/injectCss.web';

/** The required subset of leaflet.css. Importing that file would load it on every start. */
injectCss(`
.leaflet-pane, .leaflet-tile, .leaflet-marker-icon, .leaflet-tile-container, .leaflet-layer {
  position: absolute; left: 0; top: 0;
}
.leaflet-pane > svg { position: absolute; left: 0; top: 0; pointer-events: none; }
.leaflet-container {
  overflow: hidden; outline-offset: -3px; -webkit-tap-highlight-color: transparent;
}
.leaflet-tile, .leaflet-marker-icon { user-select: none; -webkit-user-drag: none; }
.leaflet-tile { visibility: hidden; pointer-events: none; max-width: none; max-height: none; }
/* Hides the seams between tiles at fractional zoom levels. */
.leaflet-container img.leaflet-tile { mix-blend-mode: plus-lighter; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-touch-drag.leaflet-touch-zoom { touch-action: none; }
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-marker-icon { pointer-events: none; }
.leaflet-marker-icon.leaflet-interactive { pointer-events: auto; cursor: pointer; }
.leaflet-marker-icon.leaflet-interactive:active { opacity: 0.6; }
.leaflet-marker-draggable img { pointer-events: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-zoom-anim .leaflet-tile, .leaflet-pan-anim .leaflet-tile { transition: none; }
.leaflet-grab { cursor: grab; }
.leaflet-dragging .leaflet-grab, .leaflet-dragging .leaflet-interactive { cursor: grabbing; }
`);
