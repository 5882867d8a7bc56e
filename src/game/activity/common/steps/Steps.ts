import { percent } from "../../../../base/numbers"
import type { ADS_TYPE } from "../../../../config/contract/ads"
import { GiftType } from "../../../../config/contract/bundles"
import { StepPrice } from "../../../../config/contract/eventGames"
import type { Pairs } from "../../../../config/pairs"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { BaseView } from "../../../../ui/view/BaseView"
import type { Bundle } from "../../../trade/payment/PayDefine"
import { choicesOf, regularGoodsOf } from "../../../trade/payment/public/customBundle"
import { PackCells } from "../../../trade/payment/public/PackCells"

/** A reward in a sequence that is claimed in order. */
export interface Step {
  readonly id: number
  readonly get_way: readonly number[]
  readonly reward: Pairs
  /** The text of the missing condition. Empty once it is met. */
  readonly target: string
  readonly isTaken: boolean
  /** Whether an earlier step has to be claimed first. */
  readonly isLater: boolean
  /** Whether the step is marked as the one to claim next. */
  readonly isCurrent: boolean
  /** Whether the button has its colour. It is grey otherwise, and for sold-out bundles. */
  readonly isReady: boolean
  readonly hasRed: boolean
}

interface Rules {
  claim(id: number): void
  /** The ad for steps that cost one. Without it, taps on these steps do nothing. */
  ad?: ADS_TYPE
  /** Called for each tap on a button, before the tap is handled. */
  onTap?(step: Step): void
}

/** The `y` of the rewards without a condition text, in the middle of the card above its lip. */
const ALONE_Y = 4

const rulesOf = new WeakMap<UIList, Rules>()

/** Fills a `StepList`. */
export class Steps {
  readonly #list: UIList<StepItem>

  constructor(view: BaseView, rules: Rules, path = "scroll") {
    this.#list = view.addList(path, StepItem)
    rulesOf.set(this.#list as UIList, rules)
  }

  show(steps: readonly Step[]): void {
    this.#list.datas = [...steps]
  }

  toStart(): void {
    this.#list.toStart()
  }

  scrollTo(place: number): void {
    this.#list.scrollTo(place)
  }
}

class StepItem extends ListItem<Step> {
  #cells!: PackCells
  /** The `y` of the rewards below the condition text. */
  #rewardsY = 0

  override onInit(): void {
    this.#cells = new PackCells(this.view, this.need("rewards"))
    this.#rewardsY = this.need("rewards").y
    for (const button of ["btnGet", "btnCharge"]) this.onClick(button, () => this.#take())
  }

  override onRender({ get_way: [way], reward, target, isTaken, isLater, isCurrent, isReady, hasRed }: Step): void {
    const bundle = bundleOf(this.data)
    const isGrey = !isReady || (!!bundle && ISN("PayDataCache").CheckSoldOut(bundle.id))
    const hasAd = way === StepPrice.Ad && ISN("AdModel").hasAds
    this.need("txtTarget", RichText).text = target
    this.need("rewards").y = target ? this.#rewardsY : ALONE_Y
    this.need("imgNext").active = isCurrent
    this.need("imgTaken").active = isTaken
    this.need("lock").active = !isTaken && isLater
    this.need("slip").active = !!bundle?.ratio
    this.need("btnGet").active = !isTaken && !bundle
    this.need("btnGet", Button).grey = isGrey
    this.need("btnGet/imgAd").active = hasAd
    this.need("btnGet/Label").active = !hasAd
    this.need("btnGet/red").active = hasRed
    this.need("btnCharge").active = !isTaken && !!bundle
    this.need("btnCharge", Button).grey = isGrey
    this.need("btnCharge/red").active = hasRed
    if (!bundle) {
      this.#cells.show(reward)
      return
    }
    const change = (slot: number) => uiMgr.openView("PayOptionalSelectView", bundle.id, slot)
    this.#cells.show(regularGoodsOf(bundle), bundle.type === GiftType.Custom ? choicesOf(bundle, change) : [])
    this.need("slip/txtSlip", Label).text = percent(Math.round(bundle.ratio * 100))
    this.need("btnCharge/Label", Label).text = ISN("PayDataCache").GetPriceString(bundle.cost_level)
  }

  #take(): void {
    const { id, get_way, target, isTaken, isLater } = this.data
    const { claim, ad, onTap } = rulesOf.get(this.list)!
    const bundle = bundleOf(this.data)
    onTap?.(this.data)
    if (target || isTaken || isLater) return
    if (bundle) {
      if (!ISN("PayDataCache").CheckSoldOut(bundle.id)) ISN("PayDataCache").Pay(bundle.id)
    } else if (get_way[0] !== StepPrice.Ad) claim(id)
    else if (ad) ISN("AdModel").tryWatchAd(ad)
  }
}

function bundleOf({ get_way: [way, bundle = 0] }: Step): Bundle | undefined {
  return way === StepPrice.Bundle ? configPay_mall.getDataByKey(bundle) : undefined
}
