import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { format } from "../../../base/format"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { ItemIdDefine } from "../../hero/bag/BagDefine"
import { owned, showPurse } from "../prices"
import { GoodsCell } from "../widgets/GoodsCell"

type Goods = readonly (readonly number[])[]

/** A track of a ladder that is for sale. */
export interface TrackOnSale {
  /** Its bundle. */
  bundle: number
  /** What it has at each level, from the first. */
  levels: readonly Goods[]
  /** How many of them the player has reached. */
  reached: number
  /** What the last of them asks for, and what that is called where it has a name of its own. */
  last: number
  points?: number
  /** Neither bought nor over. */
  isForSale: boolean
}

/** Pays for a track with vouchers. Each kind of ladder says which track it is about. */
export abstract class TrackBuyView extends BasePopupView {
  #now!: UIList<GoodsCell>
  #all!: UIList<GoodsCell>

  protected abstract get track(): TrackOnSale
  /** What tells that it may be gone: by an order that was already booked, by a quicker tap, or with its event. */
  protected abstract readonly changedEvent: Event

  override onInit(): void {
    this.#now = this.addUIList(this.need("goods/now/scrollNow", ScrollView), GoodsCell)
    this.#all = this.addUIList(this.need("goods/all/scrollAll", ScrollView), GoodsCell)
    this.closesOn("btnCancel")
    this.onClick("btnEnsure", () => {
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
    this.need("imgTitle/txtTitle", Label).text = name
    this.need("txtDesc", Label).text = format(GetLanguage(Texts.PayInVouchers), price)
    this.need("goods/all/txtAll", Label).text = points
      ? StringUtil.formatStr(GetLanguage(Texts.AllOfItBy), GetLanguage(points), last)
      : format(GetLanguage(Texts.AllOnceReached), last)
    showPurse(this, this.need("purse"), ItemIdDefine.FakeRechare)
    const now = summed(levels.slice(0, reached))
    this.need("goods/now").active = now.length > 0
    this.#now.datas = now
    this.need("goods/all").active = reached < levels.length
    this.#all.datas = summed(levels)
  }
}

/** Buys a track: with vouchers where they suffice, which its own window asks, else at the store. */
export function buyTrack(bundle: number, askForVouchers: () => void): void {
  const { price = 0 } = configPay_mall.getDataByKey(bundle) ?? {}
  if (owned(ItemIdDefine.FakeRechare) >= price) askForVouchers()
  else ISN("PayDataCache").Pay(bundle)
}

/** Each of the goods once, the best first. */
function summed(levels: readonly Goods[]): [gtid: number, count: number][] {
  const sums = new Map<number, number>()
  for (const [gtid = 0, count = 0] of levels.flat()) sums.set(gtid, (sums.get(gtid) ?? 0) + count)
  const qualityOf = (gtid: number) => configGoods.getDataByKey(gtid)?.quality ?? 0
  return [...sums].sort(([a], [b]) => qualityOf(b) - qualityOf(a) || a - b)
}
