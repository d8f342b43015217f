export type Point = { x: number; y: number };

export const INK = '#1C1C1E';
export const PEN = 3;

const at = ({ x, y }: Point) => `${x.toFixed(1)} ${y.toFixed(1)}`;

/** Starts with a tiny segment, so that a tap leaves a dot. */
export const startStroke = (point: Point) =>
  `M${at(point)}L${at({ x: point.x + 0.1, y: point.y })}`;

/** Smooths the stroke with a quadratic curve at each sampled point. */
export const extendStroke = (stroke: string, last: Point, next: Point) =>
  `${stroke}Q${at(last)} ${at({ x: (last.x + next.x) / 2, y: (last.y + next.y) / 2 })}`;

export const endStroke = (stroke: string, last: Point) => `${stroke}L${at(last)}`;
