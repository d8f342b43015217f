/** React Navigation's drawer has no gestures in the browser. */
export const canSwipeDrawers: boolean = false;
