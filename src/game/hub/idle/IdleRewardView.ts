import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ownHero } from "../../shared/loadouts/heroModel"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { IdleControl } from "./IdleControl"
import { IdleEventDefine, IdleType, REST_FILM } from "./IdleDefine"

/** Rewards are told a minute and every ten minutes; players think in hours. */
const MINUTES = 60
const TEN_MINUTES = 6
/** How many rows rewards stand in, and how many are in each. */
const [ROWS, IN_ROW] = [2, 2]

/** The hero rests by the fire, and beside it lies what the road gave meanwhile. */
export class IdleRewardView extends BaseView {
  declare openArgs: [type?: IdleType]
  #type = IdleType.Online
  #slots!: ItemSlots

  override onInit(): void {
    this.#slots = new ItemSlots(this, this.need("root/bag/rewards"))
    this.onClick("root/buttons/btnClaim", () => IS(IdleControl).reqClaim(this.#type))
    this.onClick("root/buttons/btnFilm", () => ISN("AdModel").tryWatchAd(REST_FILM))
    this.closesOn("root/btnClose")
  }

  override registerUpdateHandler(): void {
    this.addEvent(IdleEventDefine.IDLE_REWARD_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    const [type = IS(IdleControl).hasWelcome ? IdleType.Offline : IdleType.Online] = this.openArgs
    this.#type = type
    this.need("root/text/away").active = type === IdleType.Offline
    this.need("root/text/here").active = type === IdleType.Online
    this.need("root/buttons/btnFilm").active = type === IdleType.Online
    IS(IdleControl).reqInfo(type)
    this.addUnitModel(ownHero(this.need("root/scene/hero")), undefined, 1.9)
    this.#showRates()
    this.#show()
    this.addTimer(1, -1, () => this.#showTime())
  }

  #show(): void {
    const rewards = IS(IdleControl).waiting.get(this.#type)?.rewards ?? []
    this.#slots.show(rewards.map(({ gtid, num }) => [gtid, num]))
    this.need("root/bag/txtEmpty").active = !rewards.length
    this.need("root/buttons/btnClaim", Button).grey = !rewards.length
    this.#showTime()
  }

  #showTime(): void {
    const most = ConfigGlobal.online_reward_maxtime
    const seconds = Math.min(IS(IdleControl).secondsOf(this.#type), most)
    this.need("root/time", ProgressBar).progress = seconds / most
    this.need("root/time/txtTime", Label).text = `${clock(seconds)} / ${clock(most)}`
  }

  /** What an hour brings at this place of the road. */
  #showRates(): void {
    const chapter = chapterDataCache.getChapterConfig(chapterDataCache.curChapterId)
    const isOnline = this.#type === IdleType.Online
    const perMinute = (isOnline ? chapter?.online_reward1 : chapter?.offline_reward1) ?? []
    const perTen = (isOnline ? chapter?.online_reward2 : chapter?.offline_reward2) ?? []
    const rates = [
      ...perMinute.map(([gtid = 0, num = 0]) => [gtid, num * MINUTES]),
      ...perTen.map(([gtid = 0, num = 0]) => [gtid, num * TEN_MINUTES]),
    ]
    for (let i = 0; i < ROWS * IN_ROW; i++) {
      const [gtid = 0, num = 0] = rates[i] ?? []
      const row = this.need(`root/rates${Math.floor(i / IN_ROW)}`)
      const rate = need(row, `rate${i % IN_ROW}`)
      rate.active = !!gtid
      if (i % IN_ROW === 0) row.active = !!gtid
      if (!gtid) continue
      this.loadGoodsIcon(need(rate, "imgIcon", Sprite), gtid)
      need(rate, "txtRate", Label).text = `${StringUtil.GetNumString(num)}/h`
    }
  }
}

function clock(seconds: number): string {
  const [, minutes, hours, days] = TimeUtil.getTimeData(seconds)
  return `${days * 24 + hours}:${String(minutes).padStart(2, "0")}`
}
