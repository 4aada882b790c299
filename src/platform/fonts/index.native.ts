/** The faces are part of the installed app (app.config.ts). */
export function loadFonts() {}
