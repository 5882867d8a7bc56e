import type { PlanInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { textWith } from "../../../core/util/textWith"
import { RolePreviews } from "./RolePreviews"

/** Build plans, and the presets: the plan that each game mode uses. */
export abstract class RolePlans extends RolePreviews {
  readonly planIdToInfo = new Map<number, PlanInfo>()
  curPlan = 0
  /** The plan of each mode as received, by slot from 1 on. */
  presetList: number[] = []
  /** The plan of each mode as edited on the preset page. */
  curPresetList: number[] = []
  /** The slot whose plans were unfolded last. */
  curPreset = 1

  /** Returns whether the player has a plan. The server only lists unlocked plans. */
  checkPlanUnlock(id: number): boolean {
    return this.planIdToInfo.has(id)
  }

  getPlanName(id: number): string {
    return this.planIdToInfo.get(id)?.name || textWith(Texts.PlanNumber, GetLanguage(Texts.FirstNumber - 1 + id))
  }

  /** Returns whether there are unsaved presets. */
  judgeIsChanged(): boolean {
    return this.newPresets.length > 0
  }

  /** The unsaved presets. */
  get newPresets(): readonly (readonly [slot: number, plan: number])[] {
    return [...this.curPresetList.entries()].filter(([slot, plan]) => slot && plan && plan !== this.presetList[slot])
  }
}
