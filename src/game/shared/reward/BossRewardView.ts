import type { Messages, Reward } from "../../../../build/generated/messages"
import { BOSS_LEVEL } from "../../../config/contract/fights"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { need } from "../../../ui/view/need"
import { ItemGrid } from "../widgets/ItemGrid"
import { popIn, showGlow } from "./popIn"
import { joinRewards, rewardQuality } from "./rewards"

const ENDLESS = 100
/** Goods that come first in the list: guild tokens, then diamonds. */
const first = [7001, 2]
/** Seconds until the first reward appears. */
const FIRST = 0.05
/** Seconds between two rewards. */
const INTERVAL = 0.1
/** The number of rewards that are animated. The others appear at full size. */
const ANIMATED = 15
/** Number of rewards that fit into the row. */
const VISIBLE = 4
/** Distance between two rewards in the row. */
const SLOT_WIDTH = 128

class BossReward extends ListItem<Reward> {
  #slot!: ItemGrid

  override onInit(): void {
    this.#slot = new ItemGrid(this.view, this.need("itemGrid"))
  }

  override onRender({ gtid, num }: Reward): void {
    this.#slot.SetItemId(gtid, num)
    this.#slot.node.active = false
  }

  reveal(isAnimated: boolean): void {
    const { node } = this.#slot
    const quality = rewardQuality(this.data)
    node.active = true
    if (isAnimated) popIn(this.view, node, this.need("light"), quality)
    else {
      node.setScale(1)
      showGlow(this.view, this.need("light"), quality)
    }
  }
}

/** The rewards of a fight against a boss with many levels. Its prefab is a `BossRewards`. */
export abstract class BossRewardView extends BasePopupView {
  declare openArgs: [result: Messages["dungeon.dungeon_result_s2c"]]
  override poolTime = 3000
  /** Keys in `ext` of the three numbers above the rewards. */
  protected abstract readonly figures: readonly number[]
  #list!: UIList<BossReward>
  #elapsed = 0
  #revealed = 0

  override onInit(): void {
    this.#list = this.addList("root/goods/scroll", BossReward, { atOnce: true })
    this.#list.virtual = false
    // The list is wider than the panel.
    this.closesOn("root", "root/goods/scroll")
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    audioMgr.playSound("common_shendengshengji")
    const [{ ext, reward_list }] = this.openArgs
    const figure = (key: number) => ext.find(({ k }) => k === key)?.v ?? 0
    for (const [i, key] of this.figures.entries()) {
      this.showFigure(this.need(`root/figures/figure${i}`), figure(key))
    }
    const level = figure(BOSS_LEVEL)
    this.need("root/level/txtLevel", Label).text = level > ENDLESS ? "Lv.∞" : `Lv.${level}`
    this.#elapsed = 0
    this.#revealed = 0
    const rewards = merged(reward_list)
    this.#list.datas = rewards
    // Centres the rewards if they don't fill the row.
    this.need("root/goods/scroll").x = (Math.max(0, VISIBLE - rewards.length) * SLOT_WIDTH) / 2
  }

  /** Reveals at most one reward per frame. */
  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    if (this.#revealed < (this.#list.datas?.length ?? 0) && this.#elapsed >= FIRST + INTERVAL * this.#revealed) {
      this.#list.getItemByListId(this.#revealed)?.reveal(this.#revealed < ANIMATED)
      this.#revealed++
    }
    this.#elapsed += dt
  }

  protected showFigure(line: Node, value: number): void {
    need(line, "txtFigure", Label).text = StringUtil.GetNumString(value)
  }
}

/** Adds up equal goods, and sorts them for display. */
function merged(rewards: readonly Reward[]): Reward[] {
  const weight = (reward: Reward) => {
    const place = first.indexOf(reward.gtid)
    return place < 0 ? rewardQuality(reward) : 1000 - place
  }
  return joinRewards(rewards).sort((a, b) => weight(b) - weight(a))
}
