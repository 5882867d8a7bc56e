/*
 * Asks the player to confirm a quick pass. The opener hands over the record together with the
 * level that the pass leads to, and the view shows both along with the target's boss and the
 * rewards. The pass is merely requested from here, and the window closes without waiting for an
 * answer.
 */
import { Texts } from "../../../../build/generated/texts"
import { CardType } from "../../../config/contract/privileges"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { showRules } from "../../shared/message/showRules"
import { GoodsCell } from "../../shared/widgets/GoodsCell"
import { showStageBoss } from "./showStageBoss"
import { hasCard, nameOfStage, quickPassRewards, stageOf, type TrialRecord } from "./trialStages"

/** Offers to pass all stages up to the record at once, and shows the rewards. */
export class WingDungeonFastView extends BaseView {
  declare openArgs: [record: TrialRecord, fastLevel: number]
  #record!: TrialRecord
  #rewards!: UIList<GoodsCell>

  override onInit(): void {
    this.#rewards = this.addList("rewards/scroll", GoodsCell, { atOnce: true })
    this.#rewards.lackCenter = true
    this.onClick("btnRule", () => showRules(Texts.WingTrialRules))
    this.onClick("btnBoss", () => uiMgr.openView("WingDungeonBossView", this.#record))
    this.onClick("btnPass", () => {
      // The request carries just the trial's type. The target level shown in this window is not
      // part of it.
      ISN("DungeonControl").reqWingQuickPass(this.#record.type)
      this.close()
    })
  }

  override onAfterOpen(): void {
    const [record, fastLevel] = this.openArgs
    this.#record = record
    const { type, max_level } = record
    const target = stageOf(type, fastLevel)
    this.need("txtRecord", Label).text = textWith(Texts.YourRecord, nameOfStage(stageOf(type, max_level)))
    // With a max_level of 0 no target is named, even if fastLevel has a stage.
    this.need("txtTarget", Label).text = textWith(Texts.QuickPassTo, nameOfStage(max_level ? target : undefined))
    // Without a stage for fastLevel the boss is left as it was, while the texts and rewards are
    // still filled.
    if (target) showStageBoss(this, target, 2)
    this.#rewards.datas = quickPassRewards(record, hasCard(CardType.Wing))
  }
}
