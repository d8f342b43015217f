// On phones the fonts are embedded at build time; see `app.config.ts`.
export {};
