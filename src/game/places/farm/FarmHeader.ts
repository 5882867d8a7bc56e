/*
 * Fills the `top` part of the farm screen and keeps it current. The constructor sets the icon and
 * the tap of each counter once; `show` then writes the level, the counts and the countdowns. Later
 * changes can be shown alone through `showLevel`, `showGoods`, `showRefills` and `tick`. The level
 * and the counts come from the player's own caches even while another farm is shown;
 * `farm.isOther` only hides the fertilizer countdown and the bonus.
 */
import { Texts } from "../../../../build/generated/texts"
import { format, formatValue } from "../../../base/format"
import { FarmGoods } from "../../../config/contract/farm"
import { GainBuffType } from "../../../config/contract/gainBuffs"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import { need } from "../../../ui/view/need"
import { GainBuffItemId } from "../../hero/gainBuff/GainBuffDefine"
import { owned } from "../../shared/prices"
import { GainBuff } from "../../shared/widgets/GainBuff"
import { EOpenType } from "./crops/PlantShopView"
import type { ShownFarm } from "./fields/Field"

/** The counters and their items. `refills`: the item regenerates up to a limit. `isSold`: a tap opens the shop. */
const counters: readonly { node: string; goods: FarmGoods; refills?: boolean; isSold?: boolean }[] = [
  { node: "own/oil", goods: FarmGoods.Oil },
  { node: "guest/oil", goods: FarmGoods.Oil },
  { node: "own/timber", goods: FarmGoods.Timber },
  { node: "goods/seed", goods: FarmGoods.Seed, refills: true },
  { node: "goods/boughtSeed", goods: FarmGoods.BoughtSeed, isSold: true },
  { node: "goods/rareSeed", goods: FarmGoods.RareSeed },
  { node: "goods/fertilizer", goods: FarmGoods.Fertilizer, refills: true },
  { node: "goods/boughtFertilizer", goods: FarmGoods.BoughtFertilizer, isSold: true },
  { node: "guest/water", goods: FarmGoods.HelpFertilizer, refills: true },
]

/** The header of the farm screen: the level of the player's farm, and counters of farm items. */
export class FarmHeader {
  readonly #data = ISN("PlantDataCache")
  readonly #buff: GainBuff

  constructor(readonly farm: ShownFarm) {
    for (const { node, goods, isSold } of counters) {
      const counter = farm.need(`top/${node}`)
      farm.loadGoodsIcon(need(counter, "imgIcon", Sprite), goods)
      farm.onClick(counter, () =>
        isSold ? uiMgr.openView("PlantShopView", EOpenType.Seed) : ISN("BagModel").OpenItemTips(goods, counter),
      )
    }
    farm.onClick("top/own/level", () => this.#explainLevel())
    const buff = GainBuffType.FarmBuff
    this.#buff = new GainBuff(farm.need("top/buff"), farm, buff, GainBuffItemId[buff])
  }

  show(): void {
    this.showLevel()
    this.showGoods()
    this.tick()
  }

  showLevel(): void {
    const { farmLevel, farmExp } = this.#data
    // `expend` is used as the total experience at which a level starts. If level 2 starts at 100
    // and level 3 at 250, a farm at level 2 with 160 experience shows 60/150, and the bar is
    // filled to 0.4.
    const startOf = (level: number) => configFarm_level.getDataByKey(level)?.expend
    const start = startOf(farmLevel) ?? 0
    const next = startOf(farmLevel + 1)
    // The highest level has no next start, so its text borrows the length of the level before. If
    // that is missing too, the length is 0; the bar is then set to full without a division.
    const whole = next === undefined ? start - (startOf(farmLevel - 1) ?? start) : next - start
    const node = this.farm.need("top/own/level")
    need(node, "txtLevel", Label).text = `Lv.${farmLevel}`
    need(node, "ProgressBar/txtExp", Label).text = `${farmExp - start}/${whole}`
    need(node, "ProgressBar", ProgressBar).progress = next === undefined ? 1 : (farmExp - start) / whole
    need(node, "btnTip").active = next !== undefined
  }

  /** Updates the counter of one item, or by default all counters. */
  showGoods(gtid = 0): void {
    // The loop goes on after a match, because an item can have two counters: oil has one in `own`
    // and one in `guest`. A refilling item without refresh data shows 0 as its limit.
    for (const { node, goods, refills } of counters) {
      if (gtid && goods !== gtid) continue
      const { max_num = 0 } = ISN("RoleDataCache").getGoodsFrfreshInfo(goods) ?? {}
      this.farm.need(`top/${node}/txtNum`, Label).text = refills
        ? format("%s/%s", owned(goods), max_num)
        : formatValue(owned(goods))
    }
    if (!gtid || gtid === FarmGoods.Fertilizer) this.#showRecovery()
  }

  /** Updates the counters of the items that regenerate. */
  showRefills(): void {
    for (const { goods, refills } of counters) if (refills) this.showGoods(goods)
  }

  /** Updates the countdowns of the next fertilizer and of the bonus. Runs once a second. */
  tick(): void {
    this.#showRecovery()
    this.#buff.update()
    // Must follow `update`, so that the bonus ends up hidden on another player's farm whatever the
    // update has set.
    if (this.farm.isOther) this.#buff.node.active = false
  }

  /** Shows the time until the next fertilizer. */
  #showRecovery(): void {
    const { next_time = 0 } = ISN("RoleDataCache").getGoodsFrfreshInfo(FarmGoods.Fertilizer) ?? {}
    // Clamped, because the time can pass before new data arrives: 130 at server time 100 leaves 30
    // seconds, at 140 it leaves 0.
    const left = Math.max(0, next_time - TimeUtil.serverTime)
    this.farm.need("top/recover").active = next_time > 0 && !this.farm.isOther
    this.farm.need("top/recover/txtTime", Label).text = TimeUtil.formatTimeForSecond(left)
  }

  #explainLevel(): void {
    // The highest level has no next row, so a tap there opens nothing.
    const next = configFarm_level.getDataByKey(this.#data.farmLevel + 1)?.effect[0]
    if (!next) return
    const text = textWith(Texts.HarvestBonusOfNextLevel, next[1])
    uiMgr.openView("CommonPopTipsView", text, this.farm.need("top/own/level"))
  }
}
