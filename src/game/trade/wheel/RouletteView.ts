import type { Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ADS_TYPE } from "../../../config/contract/ads"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { cloneNode } from "../../../engine/Prefab"
import { EasingMethod } from "../../../ui/tween/EasingMethod"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { openResult } from "../../shared/fights/openResult"
import { goodsName } from "../../shared/goodsName"
import { joinRewards } from "../../shared/reward/rewards"
import { wheelStopAngle } from "../../shared/wheelStopAngle"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import { AdEventDefine } from "../ads/AdDefine"
import { RouletteEventDefine } from "./RouletteDefine"

const AD = ADS_TYPE.AD_TURNTABLE
const SPIN_SECONDS = 5
/** Full turns before the wheel stops. */
const TURNS = 2

/** The lucky wheel. One turn per day is free, ads give more. */
export class RouletteView extends BaseView {
  override poolTime = 3000
  #spin?: Tween
  /** The prizes that haven't been shown yet. There are several if the wheel is turned again before it stops. */
  #prizes: Reward[] = []
  /** The number of watched ads when the player last requested one; undefined if a turn was available. */
  #adsBefore?: number

  override onInit(): void {
    const rows = configTurntable.rows
    const table = this.need("root/wheel/turn/img", Sprite)
    table.picture = `kit/fan-${table.node.width}/coral/${rows.length}`
    const ring = this.need("root/wheel/turn/itemRoll")
    const first = need(ring, "itemGrid0")
    const radius = first.y
    const maxWidth = 2 * radius * Math.sin(Math.PI / Math.max(rows.length, 2))
    for (let i = 1; i < rows.length; i++) {
      const slot = cloneNode(first)
      slot.name = `itemGrid${i}`
      ring.addChild(slot)
    }
    for (const [i, { reward }] of rows.entries()) {
      const slot = need(ring, `itemGrid${i}`)
      const turn = (2 * Math.PI * i) / rows.length
      slot.setPosition(radius * Math.sin(turn), radius * Math.cos(turn))
      // Rotated so that each prize is upright at the top of the wheel.
      slot.angle = (-360 / rows.length) * i
      slot.setScale(Math.min(1, maxWidth / slot.width))
      const [gtid, num] = reward
      // "Four hours of gold" with a 1 would look like a single coin.
      new ItemGrid(this, slot).SetItemId(gtid, num === 1 ? 0 : num)
      // The prizes lie on the wheel without slots, whose lower edges would point in all directions.
      need(slot, "imgFrame").opacity = 0
    }
    this.onClick("root/wheel/arrow", () => this.#turn())
    this.onClick("root/below/btnAd", () => this.#turn())
    this.onClick("imgMask", () => !this.#spin && this.close())
  }

  override registerUpdateHandler(): void {
    this.addEvent(RouletteEventDefine.ROULETTE_INFO_UPDATE, () => {
      this.#show()
      this.#roll()
    })
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => ad === AD && this.#onUpdate())
    this.addEvent(RouletteEventDefine.ROULETTE_TURNS_UPDATE, this.#onUpdate)
    this.every(1, () => this.#showTime())
  }

  override onAfterOpen(): void {
    this.#spin = undefined
    this.#adsBefore = undefined
    this.need("root/below/btnAd/imgIcon").active = ISN("AdModel").hasAds
    this.need("root/wheel/turn").angle = 0
    this.#highlight()
    this.#show()
  }

  /** Shows the prizes if the wheel is still turning, because the player has already received them. */
  override onBeforeClose(): void {
    if (this.#prizes.length) this.#showPrizes()
  }

  #turn(): void {
    audioMgr.playSound("common_zhuanpan")
    const control = ISN("RouletteControl")
    this.#adsBefore = control.rollTime > 0 ? undefined : ISN("AdModel").getAdTotalWatchCount(AD)
    control.reqStartRoll()
  }

  /** After a requested ad, turns the wheel. The new ad count and the new turn can arrive in any order. */
  #onUpdate(): void {
    this.#show()
    const isAdWatched = ISN("AdModel").getAdTotalWatchCount(AD) > (this.#adsBefore ?? Number.POSITIVE_INFINITY)
    if (isAdWatched && ISN("RouletteControl").rollTime > 0) this.#turn()
  }

  #show(): void {
    const { rollTime, rollCD, adsLeft } = ISN("RouletteControl")
    this.need("root/txtTurns", Label).text = textWith(Texts.Turns, rollTime)
    this.need("root/wheel/arrow/red").active = ISN("RouletteControl").checkRedPoint() > 0
    if (rollCD > TimeUtil.serverTime) this.need("root/below/btnAd").active = false
    // With a free turn, the button stays as it was.
    else if (rollTime <= 0) this.need("root/below/btnAd").active = adsLeft >= 0
    this.need("root/below/btnAd/txtAd", Label).text = `${adsLeft}/${ISN("AdModel").getAdLimit(AD)}`
    this.#showTime()
  }

  #showTime(): void {
    const left = ISN("RouletteControl").rollCD - TimeUtil.serverTime
    const clock = this.need("root/below/time")
    const isOver = clock.active && left <= 0
    clock.active = left > 0
    this.need("root/below/txtHint").active = left <= 0 && ISN("RouletteControl").rollTime > 0
    this.need("root/below/time/txtTime", Label).text = left > 0 ? TimeUtil.formatTimeForSecond(left) : ""
    this.need("root/wheel/arrow", Button).grey = left > 0
    if (isOver) this.#show()
  }

  #roll(): void {
    const rows = configTurntable.rows
    const place = ISN("RouletteControl").rewardNum - 1
    const wheel = this.need("root/wheel/turn")
    const [gtid, num] = rows[place]!.reward
    this.#prizes = joinRewards([...this.#prizes, { gtid, num, type: 0 }])
    this.#spin?.stop()
    this.#highlight()
    this.#spin = this.addTween(0, wheelStopAngle(place, rows.length, TURNS), SPIN_SECONDS, (_, angle) => {
      wheel.angle = angle
    })
      .easing(EasingMethod.CUBIC_OUT)
      .call(() => {
        this.#highlight(place)
        this.#showPrizes()
      })
      .start()
  }

  #showPrizes(): void {
    this.#spin = undefined
    const prizes = this.#prizes
    this.#prizes = []
    const name = prizes.length === 1 && prizes[0]!.num === 1 ? goodsName(prizes[0]!.gtid) : undefined
    openResult("GoodsGetView", prizes, undefined, name)
  }

  #highlight(place = -1): void {
    for (const i of configTurntable.rows.keys())
      this.need(`root/wheel/turn/itemRoll/itemGrid${i}/select`).active = i === place
  }
}
