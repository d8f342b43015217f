// The fonts are built into the phones' packages, see `app.config.ts`.
export {};
