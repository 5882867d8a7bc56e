/*
 * Runs the choice of a fertilizer from opening to the request that spends it. Opening picks a
 * starting kind, and `#choose` then marks it and limits the amount to what is owned and useful.
 * `#chosen` and `#bonus` together determine `#unit`, on which both the limit and the shown time
 * depend, so a change to either has to go through `#choose` again. For another player's farm the
 * bonus arrives later, as the reply to a request sent on opening. `#fertilize` checks the choice
 * once more, sends it and closes the view.
 */
import { Texts } from "../../../../../build/generated/texts"
import { WHOLE } from "../../../../base/shares"
import { ADS_TYPE } from "../../../../config/contract/ads"
import { FarmGoods } from "../../../../config/contract/farm"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { Quantity } from "../../../../ui/widgets/Quantity"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { MarryEventDefine } from "../../../people/marriage/MarryDefine"
import { goodsName } from "../../../shared/goodsName"
import { showAdButton } from "../../../shared/hurry/showAdButton"
import { owned } from "../../../shared/prices"
import { ItemGrid } from "../../../shared/widgets/ItemGrid"
import { AdEventDefine } from "../../../trade/ads/AdDefine"
import { PlantEventDefine } from "../PlantDefine"

/**
 * Maps each node under `kinds` to the goods it stands for. The ad button is absent because it
 * starts an ad and selects nothing.
 */
const buttons = {
  btnFertilizeGet: FarmGoods.Fertilizer,
  btnFertilizeBuy: FarmGoods.BoughtFertilizer,
  btnFertilizeHelp: FarmGoods.HelpFertilizer,
}

/** Lets the player choose a fertilizer and its amount. Crops of other players are watered. */
export class FertilizeSelectView extends BaseView {
  /** `roleId`: the farm's owner, or 0 for the player. `secondsLeft`: the remaining growth time. */
  declare openArgs: [land: number, roleId: number, secondsLeft: number]
  readonly #slots = new Map<number, ItemGrid>()
  #quantity!: Quantity
  /**
   * The id of the chosen goods, or 0 while nothing is chosen, which greys the button and hides the
   * amount editor.
   */
  #chosen = 0
  /** The bonus on water by the friendship level, in parts of 10000. */
  #bonus = 0

  override onInit(): void {
    for (const [button, kind] of Object.entries(buttons)) {
      this.#slots.set(kind, new ItemGrid(this, this.need(`kinds/${button}/item`)))
      this.onClick(`kinds/${button}`, () => this.#choose(kind))
      this.need(`kinds/${button}/txtName`, Label).text = goodsName(kind)
    }
    // Reads `#unit` at each call, so the same callback serves every kind and bonus. A count of 3
    // with a unit of 600 seconds shows the text for 1800 seconds.
    const showTime = (count: number) => {
      this.need("edit/time/txtTime", Label).text = TimeUtil.formatTimeForSecond(count * this.#unit)
    }
    this.#quantity = new Quantity(this, showTime, { root: "edit" })
    this.onClick("kinds/btnFertilizeAd", () => ISN("AdModel").tryWatchAd(ADS_TYPE.AD_FARM_FERTILE))
    this.onClick("btnUse", () => this.#fertilize())
  }

  override registerUpdateHandler(): void {
    this.addEvent(AdEventDefine.AD_INFO_UPDATE, ad => ad === ADS_TYPE.AD_FARM_FERTILE && this.#showKinds())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => {
      this.#showKinds()
      // Selects the fertilizer once the player owns some, for example after an ad. It requires
      // that nothing is chosen yet, so an update never overrides the player's own choice.
      if (!this.#chosen && !this.#isOther && owned(FarmGoods.Fertilizer)) this.#choose(FarmGoods.Fertilizer)
    })
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_LV_BACK, ({ role_id, favor_lv }) => {
      // The event may concern another friend, whose level must not change the bonus for this farm.
      if (role_id !== this.openArgs[1]) return
      const { buff = [] } = configFavorability_level.getDataByKey(favor_lv) ?? {}
      this.#bonus = favor_lv ? (buff.find(([name]) => name === "fertile")?.[1] ?? 0) : 0
      // Choosing the same kind again recalculates the limit, because a larger bonus means that
      // fewer units are needed. It also restarts the amount.
      this.#choose(this.#chosen)
    })
  }

  override onAfterOpen(): void {
    // Drops the bonus of the previously shown farm. This must come before `#choose`, which divides
    // by a unit that includes the bonus.
    this.#bonus = 0
    this.#showKinds()
    // Prefers the fertilizer over the bought one when both are owned. With neither, 0 leaves the
    // choice open.
    const own = [FarmGoods.Fertilizer, FarmGoods.BoughtFertilizer].find(kind => owned(kind) > 0) ?? 0
    this.#choose(this.#isOther ? FarmGoods.HelpFertilizer : own)
    if (this.#isOther) ISN("MarryControl").send_favor_friend_lv_c2s(this.openArgs[1])
  }

  get #isOther(): boolean {
    const [, roleId] = this.openArgs
    return !!roleId && roleId !== ISN("RoleDataCache").GetRoleId()
  }

  /** Seconds by which one unit of the chosen fertilizer shortens the growth. */
  get #unit(): number {
    // Only the help fertilizer gets the bonus. With WHOLE at 10000, an effect of 600 seconds and a
    // bonus of 2000 give 600 * 12000 / 10000 = 720 seconds.
    const seconds = Number(configGoods.getDataByKey(this.#chosen)?.effect[1] ?? 0)
    return this.#chosen === FarmGoods.HelpFertilizer ? (seconds * (WHOLE + this.#bonus)) / WHOLE : seconds
  }

  #choose(kind: number): void {
    this.#chosen = kind
    for (const [button, other] of Object.entries(buttons)) this.need(`kinds/${button}/chosen`).active = other === kind
    this.need("btnUse", Button).grey = !kind
    this.need("edit").active = !!kind
    if (!kind) return
    // Rounds up so that the last unit covers the remainder, and stops there so that no whole unit
    // is wasted. With 3500 seconds left and a unit of 600, six units are useful; a player who owns
    // four can use four. A unit of 0 makes the quotient infinite, which leaves the owned count as
    // the limit.
    const most = Math.min(owned(kind), Math.ceil(this.openArgs[2] / this.#unit))
    this.#quantity.begin(Math.max(0, most), most)
  }

  #showKinds(): void {
    for (const [kind, slot] of this.#slots) {
      slot.SetItemId(kind)
      slot.SetItemNum(undefined, true)
    }
    const ad = this.need("kinds/btnFertilizeAd")
    // Must run before `ad.active` is read below, since the result is only narrowed there: the ad
    // also needs the player's own farm and an empty stock.
    showAdButton(ad, ADS_TYPE.AD_FARM_FERTILE)
    const hasOwn = owned(FarmGoods.Fertilizer) > 0
    // The fertilizer and its ad exclude each other, so at most one of them shows. On another
    // player's farm the help fertilizer is the only choice.
    const shown: Record<string, boolean> = {
      btnFertilizeGet: !this.#isOther && hasOwn,
      btnFertilizeAd: ad.active && !this.#isOther && !hasOwn,
      btnFertilizeBuy: !this.#isOther,
      btnFertilizeHelp: this.#isOther,
    }
    for (const [button, isShown] of Object.entries(shown)) this.need(`kinds/${button}`).active = isShown
  }

  /**
   * The stock is checked again here because it can change while the view is open, and a kind can
   * be chosen without owning it.
   */
  #fertilize(): void {
    const [land, roleId] = this.openArgs
    if (!this.#chosen) tip(Texts.ChooseFertilizerFirst)
    else if (!owned(this.#chosen)) tip(Texts.YouHaveNoneOfThat)
    else {
      // The request uses 0 for the player's own farm, even when the view was opened with the
      // player's own id.
      ISN("PlantControl").reqHomeFarmFertilize(this.#isOther ? roleId : 0, land, this.#chosen, this.#quantity.value)
      normalEvent.emit(PlantEventDefine.FARM_FERTILIZE_PLANT_ACTION, land)
      this.close()
      // Also closes the crop's details, from which this view is opened.
      uiMgr.close("PlantDetailView")
    }
  }
}
