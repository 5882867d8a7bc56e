import { Sprite } from "../../../engine/components/Sprite"
import type { BaseView } from "../../../ui/view/BaseView"
import type { TrialStage } from "./trialStages"

/** Shows a stage's guardian and stars in a `Guardian`. */
export function showGuardian(view: BaseView, stage: TrialStage, scale: number): void {
  for (let star = 1; star <= 5; star++)
    view.need(`guardian/stars/star${star}`, Sprite).picture =
      `kit/glyph-42/${stage.star >= star ? "gold" : "quiet"}/star`
  view.showMonster(stage.bossModel, view.need("guardian/boss"), scale)
}
