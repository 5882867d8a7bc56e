/** Error handler for the timers of a fight. It stops the fight, because its result would be wrong. */
export function stopFight(error: unknown): never {
  throw error
}
