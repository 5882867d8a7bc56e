import type { RoleInfo } from "../scene/GameRole"

/** The player, the followers and the other runners on the track, by id. */
export class RunningGameDataCache {
  readonly roleMap = new Map<number, RoleInfo>()
}
