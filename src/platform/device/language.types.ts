/** The device language as a tag with a region: "es-CO", "pt-BR", "en-US". */
export type GetInterfaceLanguage = () => string;
