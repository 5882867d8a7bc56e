import { countRed } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"

declare global {
  interface Singletons {
    SevenLoginDataCache: SevenLoginDataCache
  }
}

export const DAYS = 7

/** On how many days the player came, and which of them are paid for. They are shown in pages of seven. */
export class SevenLoginDataCache {
  day = 0
  /** The paid days, in order. */
  getDayMax: readonly number[] = []

  setPaid(days: readonly number[]): void {
    this.getDayMax = [...days].sort((a, b) => a - b)
  }

  /** The first page with something left, from 0; −1: none. */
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
    const isDone = paid % DAYS === 0 && paid === this.day && paid > 0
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
