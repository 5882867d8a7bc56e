/**
 * Scripts that the start doesn't wait for. Boot knows where they lie; the game asks for them once the login stands, and
 * connects to its server when they have run.
 */
export const laterScripts = {
  /** Loads all scripts that come later, unless some are named. */
  load: (_scripts?: readonly string[]): Promise<boolean> => Promise.resolve(true),
  /** The scripts have run, and the tables that come beside them are there. */
  hasRun: false,
  /** Whether the host has other files by now than the game was begun with: what is still to come no longer fits. */
  areOutdated: (): Promise<boolean> => Promise.resolve(false),
}
