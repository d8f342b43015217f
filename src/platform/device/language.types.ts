/** The device language as a tag with a region: "es-CO", "pt-BR", "en-US". */
export type GetInterfaceLanguage = () => string;

/** The device's time zone, as in "America/Bogota". */
export type GetTimeZone = () => string;
