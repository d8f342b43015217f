/** Whether a drawer can be dragged in from the screen's edge. */
export const canSwipeDrawers: boolean = true;
