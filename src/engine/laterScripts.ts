/**
 * Scripts that load after the start. `src/boot` sets these functions. The game calls `load` once the login screen is
 * open, and connects to its server when the scripts have run.
 */
export const laterScripts = {
  /** Loads the named scripts, or all later ones. Returns false if one couldn't be loaded. */
  load: (_scripts?: readonly string[]): Promise<boolean> => Promise.resolve(true),
  /** Whether the scripts have run and the tables that belong to them are loaded. */
  hasRun: false,
  /** Whether the host has released other files since the game started, so that later scripts no longer fit. */
  areOutdated: (): Promise<boolean> => Promise.resolve(false),
}
