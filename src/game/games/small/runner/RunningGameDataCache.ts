import type { RoleInfo } from "../scene/GameRole"

/** The player, the others on the track and those who follow, by their ids. */
export class RunningGameDataCache {
  readonly roleMap = new Map<number, RoleInfo>()
}
