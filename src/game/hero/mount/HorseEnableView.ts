/*
 * Shows the talents with the chance and price of the next attempt, and sends attempts to the
 * server. The mount's picture is chosen once per opening, while `#show` redraws the rest whenever
 * mounts, talents or goods change. A tap leads through `#tryRaise` to `HorseControl`, whose reply
 * updates the cache and emits the event that calls `#show` again.
 */
import { Texts } from "../../../../build/generated/texts"
import { percent } from "../../../base/numbers"
import { HORSESHOE } from "../../../config/contract/goods"
import { LEVELS_PER_MOUNT, SEVERAL_ATTEMPTS, TALENTS } from "../../../config/contract/mounts"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseSubView } from "../../../ui/view/BaseSubView"
import { need } from "../../../ui/view/need"
import { firstOf, owned, priceColour, showPurse } from "../../shared/prices"
import { isAboveItsRider } from "../../shared/profile"
import { BagEventDefine } from "../bag/BagDefine"
import { HorseEvent, TALENT_RED } from "./HorseDefine"

const ONE_ATTEMPT = 0
/** Scale of mounts. */
const SCALE = 1.7
/** Scale of mounts that are too tall for the picture otherwise. */
const TALL_SCALE = 0.85

/** The three talents. Each attempt to raise one costs goods and can fail. */
export class HorseEnableView extends BaseSubView {
  override poolTime = 3000
  readonly #cache = ISN("HorseDataCache")
  #effect = 0

  override onInit(): void {
    // The purse has no action: the listener only adds the sound of a tap.
    this.onClick("purse", () => {})
    // Both buttons share one path and differ only in the `type` that is sent.
    this.onClick("attempt/btnOne", () => this.#tryRaise(ONE_ATTEMPT))
    this.onClick("attempt/btnMore", () => this.#tryRaise(SEVERAL_ATTEMPTS))
    this.addRedPoint(TALENT_RED, this.need("attempt/btnMore"), { x: 100, y: 30 })
  }

  override registerUpdateHandler(): void {
    this.addEvent(HorseEvent.TYPE_HORSE_CHANGE, this.#show)
    this.addEvent(HorseEvent.TYPE_HORSE_ENABLE_INFO, this.#show)
    // A change of goods can alter both the purse and the colour of the price.
    this.addEvent(BagEventDefine.GOODS_LIST_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    // Without a ridden mount, the tier of the current level serves as the id: with ten levels per
    // mount, level 23 gives 3.
    const mount = configMount.getDataByKey(this.#cache.horse_id || Math.ceil(this.#cache.curLevel / LEVELS_PER_MOUNT))
    // The view can be opened again with the effect of the last opening still in place, so that one
    // goes first. Otherwise two mounts would stand in the picture.
    this.removeUIEffect(this.#effect)
    const scale = mount && isAboveItsRider(mount.id) ? TALL_SCALE : SCALE
    this.#effect = mount ? this.addUIEffect(mount.path, this.need("show/effect"), -1, { x: 0, y: -110 }, scale) : 0
    this.#show()
  }

  #show(): void {
    const cache = this.#cache
    const total = cache.getTotalLevel()
    // At the highest sum there is nothing left to buy, so `top` replaces the controls.
    const isTop = total >= cache.highestTalentSum
    for (const id of TALENTS) {
      const node = this.need(`talents/talent${id}`)
      const level = cache.getTalentLevel(id)
      const [attribute, value] = firstOf(configMount_ability.getDataByKeys("id", id, "level", level)?.value_plus)
      need(node, "txtDesc", Label).text = configAttribute.getDataByKey(attribute)?.desc ?? ""
      need(node, "txtValue", Label).text = `+${percent(value / 100)}`
      need(node, "txtLevel", Label).text = `Lv.${level}`
    }
    this.need("top").active = isTop
    this.need("top/txtTop", Label).text = `Lv.${total}`
    this.need("attempt").active = !isTop
    // Stands before the early return, so the purse is also updated at the highest level.
    showPurse(this, this.need("purse"), HORSESHOE)
    if (isTop) return
    const row = configMount_abilitycost.getDataByKey(total)
    const [, price] = firstOf(row?.cost)
    this.need("attempt/odds/txtLevel", Label).text = `Lv.${total}`
    // The table's rate is divided by 100 first: 2500 reaches `percent` as 25.
    this.need("attempt/odds/txtRate", Label).text = percent((row?.success_rate ?? 0) / 100)
    const label = this.need("attempt/price/txtPrice", Label)
    label.text = `X${price}`
    label.color = priceColour(owned(HORSESHOE) >= price)
  }

  #tryRaise(type: number): void {
    // The price depends on the sum of all talent levels, as no single talent is chosen. For
    // repeated attempts too, the goods need to cover only one attempt here.
    const [, price] = firstOf(configMount_abilitycost.getDataByKey(this.#cache.getTotalLevel())?.cost)
    if (owned(HORSESHOE) >= price) {
      ISN("HorseControl").reqEnable(type)
      return
    }
    uiMgr.openView("ItemGetWayView", HORSESHOE)
    tip(Texts.TooLittle)
  }
}
