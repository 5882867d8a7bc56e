import type { PlanInfo } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { RolePreviews } from "./RolePreviews"

/** The plans of what the character wears, and which mode uses which. */
export abstract class RolePlans extends RolePreviews {
  readonly planIdToInfo = new Map<number, PlanInfo>()
  curPlan = 0
  /** The plan of each mode, from place 1 on. */
  presetList: number[] = []
  /** The plan of each mode as the preset window has it, until it is sent. */
  curPresetList: number[] = []
  curPreset = 1

  /** The server lists a plan once the player has it. */
  checkPlanUnlock(id: number): boolean {
    return this.planIdToInfo.has(id)
  }

  getPlanName(id: number): string {
    return (
      this.planIdToInfo.get(id)?.name || format(GetLanguage(Texts.PlanNumber), GetLanguage(Texts.FirstNumber - 1 + id))
    )
  }

  /** Whether the preset window holds what has not been sent. */
  judgeIsChanged(): boolean {
    return this.newPresets.length > 0
  }

  /** The choices of the preset window that the server doesn't know yet. */
  get newPresets(): readonly (readonly [mode: number, plan: number])[] {
    return [...this.curPresetList.entries()].filter(([mode, plan]) => mode && plan && plan !== this.presetList[mode])
  }
}
