import type { Messages, Reward } from "../../../../build/generated/messages"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { need } from "../../../ui/view/need"
import { RewardSlot } from "./RewardSlot"
import { rewardQuality } from "./rewards"

/** In the result: the beast's level. */
const LEVEL = 5
const ENDLESS = 100
/** Guild tokens, then diamonds, then the best. */
const first = [7001, 2]

class RewardCell extends ListItem<Reward, BossRewardView> {
  #slot!: RewardSlot

  override onInit(): void {
    this.#slot = new RewardSlot(this.view, this.node)
  }

  override onRender(reward: Reward): void {
    this.#slot.show(reward)
    this.view.place(this.#slot)
  }
}

/** What a fight against a beast of many lives has brought. Its prefab is a `BossRewards`. */
export abstract class BossRewardView extends BasePopupView {
  declare openArgs: [result: Messages["dungeon.dungeon_result_s2c"]]
  override poolTime = 3000
  /** Where the result has the three figures that stand on top. */
  protected abstract readonly figures: readonly number[]
  #list!: UIList<RewardCell>
  #time = 0
  /** When the next reward is laid down. */
  #next = 0

  override onInit(): void {
    this.#list = this.addUIList(this.need("root/goods/scroll", ScrollView), RewardCell)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    audioMgr.playSound("common_shendengshengji")
    const [{ ext, reward_list }] = this.openArgs
    const figure = (key: number) => ext.find(({ k }) => k === key)?.v ?? 0
    for (const [i, key] of this.figures.entries()) {
      const line = this.need(`root/figures/figure${i}`)
      // Nothing was gained on the best so far.
      line.active = i < 2 || figure(key) > 0
      need(line, "txtFigure", Label).text = StringUtil.GetNumString(figure(key))
    }
    const level = figure(LEVEL)
    this.need("root/txtLevel", Label).text = level > ENDLESS ? "Lv.∞" : `Lv.${level}`
    this.#time = 0
    this.#next = 0.05
    this.#list.datas = merged(reward_list)
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    this.#time += dt
  }

  /** Those that are scrolled to later are just there. */
  place(slot: RewardSlot): void {
    if (this.#time > 0.1) slot.rest()
    else this.#next = slot.place(this.#next)
  }
}

/** Each kind of goods once, in the order in which they are laid down. */
function merged(rewards: readonly Reward[]): Reward[] {
  const sums = new Map<number, Reward>()
  for (const reward of rewards) {
    const known = sums.get(reward.gtid)
    sums.set(reward.gtid, known ? { ...known, num: known.num + reward.num } : reward)
  }
  const weight = (reward: Reward) => {
    const place = first.indexOf(reward.gtid)
    return place < 0 ? rewardQuality(reward) : 1000 - place
  }
  return [...sums.values()].sort((a, b) => weight(b) - weight(a))
}
