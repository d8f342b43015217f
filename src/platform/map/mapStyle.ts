/*
 * Defines the colours that the native map receives as `customMapStyle`. The first four rules cover
 * all features, and the later ones refine them for parcels, points of interest, roads, transit and
 * water. Google applies the rules in order, so a general rule moved to the end would undo the
 * specific ones. For example, the geometry of a highway is set to #f4f4f5, then to #ffffff as a
 * road, and ends as #dadade.
 */
import { type MapStyleElement } from 'react-native-maps';

/**
 * Stays in force when a later rule only sets a colour: the labels of local roads remain hidden
 * although their text fill is set afterwards.
 */
const hidden = [{ visibility: 'off' }];
const filled = (color: string) => [{ color }];

/** Pale greys, so that markers stand out in sunlight. */
export const mapStyle: MapStyleElement[] = [
  { elementType: 'geometry', stylers: filled('#f4f4f5') },
  { elementType: 'labels.icon', stylers: hidden },
  { elementType: 'labels.text.fill', stylers: filled('#626470') },
  { elementType: 'labels.text.stroke', stylers: filled('#f4f4f5') },
  { featureType: 'administrative.land_parcel', elementType: 'labels', stylers: hidden },
  {
    featureType: 'administrative.land_parcel',
    elementType: 'labels.text.fill',
    stylers: filled('#bcbdc4'),
  },
  { featureType: 'poi', elementType: 'geometry', stylers: filled('#eeeeef') },
  { featureType: 'poi', elementType: 'labels.text', stylers: hidden },
  { featureType: 'poi', elementType: 'labels.text.fill', stylers: filled('#757783') },
  { featureType: 'poi.business', stylers: hidden },
  { featureType: 'poi.park', elementType: 'geometry', stylers: filled('#e4e5e6') },
  { featureType: 'poi.park', elementType: 'labels.text', stylers: hidden },
  { featureType: 'poi.park', elementType: 'labels.text.fill', stylers: filled('#9d9fa8') },
  { featureType: 'road', elementType: 'geometry', stylers: filled('#ffffff') },
  { featureType: 'road.arterial', elementType: 'labels.text.fill', stylers: filled('#757783') },
  { featureType: 'road.highway', elementType: 'geometry', stylers: filled('#dadade') },
  { featureType: 'road.highway', elementType: 'labels.text.fill', stylers: filled('#626470') },
  { featureType: 'road.local', elementType: 'labels', stylers: hidden },
  { featureType: 'road.local', elementType: 'labels.text.fill', stylers: filled('#9d9fa8') },
  { featureType: 'transit.line', elementType: 'geometry', stylers: filled('#e4e5e6') },
  { featureType: 'transit.station', elementType: 'geometry', stylers: filled('#eeeeef') },
  { featureType: 'water', elementType: 'geometry', stylers: filled('#c8c9ce') },
  { featureType: 'water', elementType: 'labels.text.fill', stylers: filled('#9d9fa8') },
];
