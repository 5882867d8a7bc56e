import { event } from "../../../base/event"

/** Events on `normalEvent`. */
export const GameClubDefine = {
  /** The rewards of the game's forum have changed. */
  GameClubInfoBack: event("GameClubInfoBack"),
  /** `state` is 1 when the sidebar reward has been claimed. */
  ByteDanceInfoBack: event<[state: number]>("ByteDanceInfoBack"),
}
