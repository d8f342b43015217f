/** A browser has one thread for both. */
export const useNativeDriver = false;
