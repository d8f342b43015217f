/**
 * Lets the worker choose photos of the phone. The answer names compressed copies of them, in the
 * order of the choice, which are there until the system wants their space; none when the worker
 * chose nothing.
 */
export type PickPhotos = () => Promise<string[]>;
