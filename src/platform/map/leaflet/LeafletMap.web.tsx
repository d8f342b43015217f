import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useLatest } from '@/lib/useLatest';
import { CanvasContext } from '@/platform/map/map';
import { type MapProps, type MapRegion } from '@/platform/map/map.types';
import { createCanvas, type MapCanvas } from './canvas.web';
import { LocateButton, UserLocationMarker } from './UserLocation.web';
import './styles.web';

export function LeafletMap(props: MapProps) {
  const { region } = props;
  const container = useRef<HTMLDivElement>(null);
  const [canvas, setCanvas] = useState<MapCanvas | null>(null);
  const latest = useLatest(props);
  const lastRegion = useRef(region);

  // Not a layout effect: its cleanup would remove the markers' DOM nodes before React does.
  useEffect(() => {
    if (!container.current) return;
    const onRegionChange = (reported: MapRegion) => {
      lastRegion.current = reported;
      latest.current.onRegionChange?.(reported);
    };
    const created = createCanvas(container.current, {
      ...latest.current,
      onRegionChange,
      onPress: (point) => latest.current.onPress?.(point),
    });
    setCanvas(created);
    return created.remove;
  }, [latest]);

  useEffect(() => {
    if (region === lastRegion.current) return;
    lastRegion.current = region;
    canvas?.show(region);
  }, [canvas, region]);

  useImperativeHandle(
    props.ref,
    () => ({ fitTo: (points, margins) => canvas?.fitTo(points, margins) }),
    [canvas],
  );

  useEffect(() => {
    if (canvas) latest.current.onReady?.();
  }, [canvas, latest]);

  return (
    <>
      <div ref={container} data-testid={props.testID} style={{ position: 'absolute', inset: 0 }} />
      {canvas && props.locateButton ? (
        <LocateButton {...props.locateButton} onLocate={canvas.panTo} />
      ) : null}
      {canvas?.layer
        ? createPortal(
            <CanvasContext value={canvas}>
              {props.showsUserLocation ? <UserLocationMarker /> : null}
              {props.children}
            </CanvasContext>,
            canvas.layer,
          )
        : null}
    </>
  );
}
