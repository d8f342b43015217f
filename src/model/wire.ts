/** An object as the backend sends it: any field may be missing or null. */
export type Wire<T> = { [K in keyof T]?: T[K] | null };

export type Coordinates = { latitude: number; longitude: number };
