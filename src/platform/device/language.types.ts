/** The language that the phone speaks, as a tag with its region: "es-CO", "pt-BR", "en-US". */
export type GetInterfaceLanguage = () => string;
