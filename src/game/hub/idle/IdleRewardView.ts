/*
 * Fills the idle reward window for one idle type, which is settled when the window opens. Opening
 * sets the texts and buttons for that type, requests its state from `IdleControl` and draws at
 * once from what is already known; the update event later draws the rewards again. Claims go
 * through `IdleControl` as well, and the view keeps no copy of the rewards.
 */
import { Texts } from "../../../../build/generated/texts"
import { HOUR } from "../../../base/seconds"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { IdleType } from "../../../config/contract/idle"
import { goodsPairs } from "../../../config/pairs"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ownHero } from "../../shared/loadouts/heroModel"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { IDLE_AD, IdleEventDefine } from "./IdleDefine"

const MINUTES_PER_HOUR = 60
/** Periods of ten minutes in an hour. */
const TEN_MINUTES_PER_HOUR = 6
/** Number of rows of rates. */
const ROWS = 2
/** Number of rates in a row. */
const IN_ROW = 2

/** Shows the idle rewards, for the time in the game or for the time away from it. */
export class IdleRewardView extends BaseView {
  declare openArgs: [type?: IdleType]
  #type = IdleType.Online
  #slots!: ItemSlots

  override onInit(): void {
    this.#slots = new ItemSlots(this, this.need("root/bag/rewards"))
    this.onClick("root/buttons/btnClaim", () => ISN("IdleControl").reqClaim(this.#type))
    this.onClick("root/buttons/btnAd", () => ISN("AdModel").tryWatchAd(IDLE_AD))
  }

  override registerUpdateHandler(): void {
    // The type sent with the event isn't compared with `#type`: an update for the other type just
    // draws the current one again.
    this.addEvent(IdleEventDefine.IDLE_REWARD_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    // A type passed by the caller wins. Without one, waiting offline rewards come before the
    // online ones.
    const [type = ISN("IdleControl").hasOfflineReward ? IdleType.Offline : IdleType.Online] = this.openArgs
    // Has to come before `#showRates` and `#show`, which read the field.
    this.#type = type
    this.need("root/text/away").active = type === IdleType.Offline
    this.need("root/text/here").active = type === IdleType.Online
    this.need("root/buttons/btnAd").active = type === IdleType.Online
    // The unary plus below drops a trailing zero: 2 hours become "2.0" and then 2, while 1.5 hours
    // stay 1.5.
    const hours = ISN("AdModel").getAdRewardValue(IDLE_AD) / HOUR
    this.need("root/buttons/btnAd/Label", Label).text = textWith(Texts.MoreHours, +hours.toFixed(1))
    ISN("IdleControl").reqInfo(type)
    this.addUnitModel(ownHero(this.need("root/scene/hero")), undefined, 1.9)
    this.#showRates()
    this.#show()
    // The absence is over: its time and rewards stay as they are.
    if (type === IdleType.Online) this.every(1, () => this.#showTime())
  }

  #show(): void {
    // A type without an entry counts as having no rewards, which shows `txtEmpty` and greys the
    // claim button.
    const rewards = ISN("IdleControl").unclaimed.get(this.#type)?.rewards ?? []
    this.#slots.show(goodsPairs(rewards))
    this.need("root/bag/txtEmpty").active = !rewards.length
    this.need("root/buttons/btnClaim", Button).grey = !rewards.length
    this.#showTime()
  }

  #showTime(): void {
    const limit = ConfigGlobal.online_reward_maxtime
    // Time beyond the limit is cut off, so the bar stops at 1 and the text ends with the same time
    // on both sides.
    const seconds = Math.min(ISN("IdleControl").secondsOf(this.#type), limit)
    this.need("root/time", ProgressBar).progress = seconds / limit
    this.need("root/time/txtTime", Label).text = `${clock(seconds)} / ${clock(limit)}`
  }

  /** Shows the rewards per hour in the current chapter. */
  #showRates(): void {
    // An unknown chapter gives two empty lists, and then both rows are hidden.
    const chapter = chapterDataCache.getChapterConfig(chapterDataCache.curChapterId)
    const isOnline = this.#type === IdleType.Online
    const perMinute = (isOnline ? chapter?.online_reward1 : chapter?.offline_reward1) ?? []
    const perTen = (isOnline ? chapter?.online_reward2 : chapter?.offline_reward2) ?? []
    // Brings both lists to one hour: 5 per minute become 300, and 5 per ten minutes become 30.
    const rates = [
      ...perMinute.map(([gtid, num]) => [gtid, num * MINUTES_PER_HOUR]),
      ...perTen.map(([gtid, num]) => [gtid, num * TEN_MINUTES_PER_HOUR]),
    ]
    // Index 2 leads to `rates1/rate0`. Rates after the fourth aren't shown.
    for (let i = 0; i < ROWS * IN_ROW; i++) {
      const [gtid = 0, num = 0] = rates[i] ?? []
      const row = this.need(`root/rates${Math.floor(i / IN_ROW)}`)
      const rate = need(row, `rate${i % IN_ROW}`)
      rate.active = !!gtid
      // Rates fill the places from the front, so the first one of a row decides whether the row is
      // shown.
      if (i % IN_ROW === 0) row.active = !!gtid
      if (!gtid) continue
      this.loadGoodsIcon(need(rate, "imgIcon", Sprite), gtid)
      need(rate, "txtRate", Label).text = `${StringUtil.GetNumString(num)}/h`
    }
  }
}

/** Formats seconds as hours and minutes, such as "2:05". */
function clock(seconds: number): string {
  // Days are turned into hours, so 1 day, 2 hours and 5 minutes give "26:05". Seconds are dropped.
  const [, minutes, hours, days] = TimeUtil.getTimeData(seconds)
  return `${days * 24 + hours}:${String(minutes).padStart(2, "0")}`
}
