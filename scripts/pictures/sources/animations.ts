export const animations: Record<string, unknown> = {};
