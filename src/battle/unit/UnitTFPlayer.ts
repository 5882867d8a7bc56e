import type { IAIHandle } from "../ai/IAIHandle"
import { TFPlayerAI } from "../ai/TFPlayerAI"
import { Unit } from "./Unit"
import type { UnitData } from "./UnitData"

/** A player in lane defence. The hp bar shows the name. */
export class UnitTFPlayer extends Unit {
  override setHpBar(data: UnitData): void {
    super.setHpBar(data, true)
  }

  override newUnitAI(_data: UnitData): IAIHandle {
    return new TFPlayerAI()
  }
}
