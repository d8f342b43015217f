/*
 * Renders one pin with a mocked map marker, fires the logo's load event and checks that the key
 * handed to the marker changes. The mock copies each `renderKey` into `mockRenderKey`, which the
 * test reads before and after the load.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { type MapMarkerProps } from '@/platform/map/map.types';
import { StoreMarker } from './StoreMarkers';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use an outer variable only if the
 * name starts with `mock`.
 */
let mockRenderKey = '';
jest.mock('@/platform/map/map', () => ({
  MapMarker: ({ renderKey, children }: MapMarkerProps) => {
    mockRenderKey = renderKey;
    return children;
  },
}));

test('a pin shows its logo with an image that Android can draw on the map, and is redrawn for it', () => {
  const logoUrl = 'https://logos.test/1.png';
  const at = { latitude: 19.43, longitude: -99.13 };
  const store = { id: 1, name: 'Roma', retailer: { id: 1, name: 'Solana', logoUrl } };
  const listing = { store, location: at, type: 'SALES', reward: 120 };
  render(
    <StoreMarker listing={listing} at={at} position={1} onPress={() => {}} currencySymbol="$" />,
  );
  const withoutLogo = mockRenderKey;
  // React Native's own. expo-image's hardware bitmaps crash the app there.
  const logo = screen.UNSAFE_getByType(Image);
  expect(logo.props.source).toMatchObject({ uri: logoUrl });
  fireEvent(logo, 'load');
  expect(mockRenderKey).not.toBe(withoutLogo);
});
