import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { ItemIdDefine } from "../../../config/contract/goods"
import type { Pairs } from "../../../config/pairs"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { showPurse } from "../prices"
import { GoodsCell } from "../widgets/GoodsCell"

/** A paid track of a reward ladder. */
export interface TrackOnSale {
  /** Id of the track's bundle in `Pay_mall`. */
  bundle: number
  /** The rewards of each level, from the first. */
  levels: readonly Pairs[]
  /** Number of levels that the player has reached. */
  reached: number
  /** The last level, or the points that it needs if `points` is set. */
  last: number
  /** Text id of the points' name. */
  points?: number
  /** False once the track is bought or its event is over. */
  isForSale: boolean
}

/** Asks whether to buy a track with vouchers. Subclasses return the track. */
export abstract class TrackBuyView extends BasePopupView {
  #now!: UIList<GoodsCell>
  #all!: UIList<GoodsCell>

  protected abstract get track(): TrackOnSale
  /** The event after which the track may no longer be for sale. */
  protected abstract readonly changedEvent: Event

  override onInit(): void {
    this.#now = this.addList("root/now/scrollNow", GoodsCell)
    this.#all = this.addList("root/all/scrollAll", GoodsCell)
    this.#now.lackCenter = this.#all.lackCenter = true
    this.closesOn("root/buttons/btnCancel")
    this.onClick("root/buttons/btnEnsure", () => {
      ISN("PayControl").send_19_5(this.track.bundle)
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(this.changedEvent, () => this.track.isForSale || this.close())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { bundle, levels, reached, last, points } = this.track
    const { name = "", price = 0 } = configPay_mall.getDataByKey(bundle) ?? {}
    this.need("root/imgTitle/txtTitle", Label).text = name
    this.need("root/txtDesc", Label).text = textWith(Texts.PayInVouchers, price)
    this.need("root/all/txtAll", Label).text = points
      ? textWith(Texts.AllRewardsByPoints, GetLanguage(points), last)
      : textWith(Texts.AllRewardsByLevel, last)
    showPurse(this, this.need("root/purse"), ItemIdDefine.FakeRechare)
    const now = summed(levels.slice(0, reached))
    this.need("root/now").active = now.length > 0
    this.#now.datas = now
    this.need("root/all").active = reached < levels.length
    this.#all.datas = summed(levels)
  }
}

/** Adds up equal goods, and sorts them by descending quality. */
function summed(levels: readonly Pairs[]): [gtid: number, count: number][] {
  const sums = new Map<number, number>()
  for (const [gtid = 0, count = 0] of levels.flat()) sums.set(gtid, (sums.get(gtid) ?? 0) + count)
  const qualityOf = (gtid: number) => configGoods.getDataByKey(gtid)?.quality ?? 0
  return [...sums].sort(([a], [b]) => qualityOf(b) - qualityOf(a) || a - b)
}
