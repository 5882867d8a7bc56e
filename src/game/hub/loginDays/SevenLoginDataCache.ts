import { OpenFunction } from "../../../config/contract/functions"
import { countRed } from "../../../ui/red/countRed"

declare global {
  interface Singletons {
    SevenLoginDataCache: SevenLoginDataCache
  }
}

/** Days per page. */
export const DAYS = 7

/** The player's number of login days, and the days whose rewards are claimed. */
export class SevenLoginDataCache {
  day = 0
  /** The days whose rewards are claimed, in ascending order. */
  getDayMax: readonly number[] = []

  setClaimed(days: readonly number[]): void {
    this.getDayMax = [...days].sort((a, b) => a - b)
  }

  /** Returns the index of the first page with an unclaimed reward, or -1 if there is none. */
  getCurShowGroup(): number {
    if (!this.getDayMax.length) return 0
    const pages = Math.ceil(this.day / DAYS)
    for (let page = 0; page < pages; page++)
      if (this.getDayMax.filter(day => day <= this.day && Math.floor((day - 1) / DAYS) === page).length < DAYS)
        return page
    return this.day === this.getDayMax.length ? pages - 1 : pages || -1
  }

  getIsShowBtn(): boolean {
    const paid = this.getDayMax.length
    const isDone = paid % DAYS === 0 && paid === this.day
    return ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_SEVEN_LOGIN) && this.getCurShowGroup() >= 0 && !isDone
  }
}

countRed(
  "btnSevenLogin",
  () => {
    const { day, getDayMax } = ISN("SevenLoginDataCache")
    return !getDayMax.includes(day) || getDayMax.length !== day
  },
  OpenFunction.FUNC_SEVEN_LOGIN,
)
