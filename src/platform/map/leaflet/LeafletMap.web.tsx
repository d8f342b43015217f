import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import { useLatest } from '@/lib/useLatest';
import { CanvasContext } from '@/platform/map/map';
import { type MapProps, type MapRegion } from '@/platform/map/map.types';
import { createCanvas, type MapCanvas } from './canvas.web';
import { UserLocationMarker } from './UserLocationMarker.web';
import './styles.web';

export function LeafletMap(props: MapProps) {
  const { region } = props;
  const box = useRef<HTMLDivElement>(null);
  const [canvas, setCanvas] = useState<MapCanvas | null>(null);
  const latest = useLatest(props);
  const known = useRef(region);

  // Not a layout effect: its end would take the markers from under React's hands.
  useEffect(() => {
    if (!box.current) return;
    const onRegionChange = (reported: MapRegion) => {
      known.current = reported;
      latest.current.onRegionChange?.(reported);
    };
    const own = createCanvas(box.current, { ...latest.current, onRegionChange });
    setCanvas(own);
    return own.remove;
  }, [latest]);

  useEffect(() => {
    if (region === known.current) return;
    known.current = region;
    canvas?.show(region);
  }, [canvas, region]);

  useImperativeHandle(
    props.ref,
    () => ({ fitTo: (points, margins) => canvas?.fitTo(points, margins) }),
    [canvas],
  );

  return (
    <>
      <div ref={box} data-testid={props.testID} style={{ position: 'absolute', inset: 0 }} />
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
