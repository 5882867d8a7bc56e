import type { Messages, Reward } from "../../../../build/generated/messages"
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { UIList } from "../../../ui/list/UIList"
import { need } from "../../../ui/view/need"
import { RewardCell, RewardsView } from "./RewardsView"
import { rewardQuality } from "./rewards"

/** Key in `ext`: the boss's level. */
const LEVEL = 5
const ENDLESS = 100
/** Goods that come first in the list: guild tokens, then diamonds. */
const first = [7001, 2]

/** The rewards of a fight against a boss with many levels. Its prefab is a `BossRewards`. */
export abstract class BossRewardView extends RewardsView {
  declare openArgs: [result: Messages["dungeon.dungeon_result_s2c"]]
  override poolTime = 3000
  /** Keys in `ext` of the three numbers above the rewards. */
  protected abstract readonly figures: readonly number[]
  #list!: UIList<RewardCell>

  override onInit(): void {
    this.#list = this.addUIList(this.need("root/goods/scroll", ScrollView), RewardCell)
    // Centres the rewards if they don't fill the row.
    this.#list.lackCenter = true
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    audioMgr.playSound("common_shendengshengji")
    const [{ ext, reward_list }] = this.openArgs
    const figure = (key: number) => ext.find(({ k }) => k === key)?.v ?? 0
    for (const [i, key] of this.figures.entries()) {
      const line = this.need(`root/figures/figure${i}`)
      // The third number, the gain over the previous best, is hidden if it is 0.
      line.active = i < 2 || figure(key) > 0
      need(line, "txtFigure", Label).text = StringUtil.GetNumString(figure(key))
    }
    const level = figure(LEVEL)
    this.need("root/txtLevel", Label).text = level > ENDLESS ? "Lv.∞" : `Lv.${level}`
    this.beginAfter(0.05)
    this.#list.datas = merged(reward_list)
  }
}

/** Adds up equal goods, and sorts them for display. */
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
