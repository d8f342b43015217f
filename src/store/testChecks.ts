const patient = { warnAfter: Infinity };

/** The toolkit's checks for stores of tests. On a busy computer they warn of their own slowness. */
export const testChecks = { immutableCheck: patient, serializableCheck: patient };
