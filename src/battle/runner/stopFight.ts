/** What fails in a timer of a fight stops the fight like any other fault: to go on would give a wrong result. */
export function stopFight(error: unknown): never {
  throw error
}
