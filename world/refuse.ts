import type { Player } from "./Player"

/** Why the world says no, by the row of `ErrorInfo` that tells the player. */
export enum Refusal {
  Invalid = 1,
  NotEnough = 2,
  NotOpen = 3,
  AlreadyTaken = 4,
  DevelopersOnly = 5,
}

/** The only answer to a request that the rules forbid. */
export function refuse(player: Player, reason: Refusal | number, msg = ""): void {
  player.send("error.error_info_s2c", { code: reason, msg })
}

/** Clients send any number; only whole ones above 0 say how many. */
export function isCount(value: number): boolean {
  return Number.isSafeInteger(value) && value > 0
}
