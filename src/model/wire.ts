/** A record as the backend sends it: any field may be missing or null, which reads as empty. */
export type Wire<T> = { [K in keyof T]?: T[K] | null };

export type Coordinates = { latitude: number; longitude: number };
