import { StorageUtil } from "../../../core/util/StorageUtil"

const SKIPS = "SkipJobAnim"
const seenKey = () => `JobSelectRecord${ISN("RoleDataCache").GetRoleId()}`
const seen = () => StorageUtil.get<(boolean | null)[]>(seenKey()) || []

/** What the device remembers of transfers: which animations were seen, and whether the player would rather skip them. */
export const transferNotes = {
  /** Whether the way on from a job of so many transfers was ever shown to this character. */
  hasSeen(times: number): boolean {
    return !!seen()[times]
  },

  markSeen(times: number): void {
    const all = seen()
    all[times] = true
    StorageUtil.set(seenKey(), all)
  },

  get skips(): boolean {
    return StorageUtil.get(SKIPS, false) === "1"
  },

  set skips(on: boolean) {
    StorageUtil.set(SKIPS, on ? "1" : "0")
  },
}
