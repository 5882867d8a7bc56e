import { StorageUtil } from "../../../core/util/StorageUtil"
import { heroKey } from "../../shared/heroKey"

const SKIPS = "SkipJobAnim"
const seenKey = () => heroKey("JobSelectRecord")
const seen = () => StorageUtil.get<(boolean | null)[]>(seenKey()) || []

/** Settings on the device: the transfer animations that were seen, and whether the player skips them. */
export const transferNotes = {
  /** Returns whether this hero's player has seen the animation of the transfer that follows `times` earlier ones. */
  hasSeen(times: number): boolean {
    return !!seen()[times]
  },

  markSeen(times: number): void {
    const all = seen()
    all[times] = true
    StorageUtil.set(seenKey(), all)
  },

  get skips(): boolean {
    return StorageUtil.isOn(SKIPS)
  },

  set skips(on: boolean) {
    StorageUtil.set(SKIPS, on ? "1" : "0")
  },
}
