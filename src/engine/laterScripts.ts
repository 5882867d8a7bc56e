/**
 * Scripts that the start doesn't wait for. Boot knows where they lie; the game asks for them once the login stands, and is
 * entered when they have run.
 */
export const laterScripts = {
  /** All of those, unless others are named. */
  load: (_scripts?: readonly string[]): Promise<boolean> => Promise.resolve(true),
  hasRun: false,
}
