const noSlowWarning = { warnAfter: Infinity };

/** Redux Toolkit's dev checks for test stores, without their slowness warning on busy machines. */
export const testChecks = { immutableCheck: noSlowWarning, serializableCheck: noSlowWarning };
