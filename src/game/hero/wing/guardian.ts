/*
 * Fills the nodes below `guardian`, which `view` must already contain, with a stage's stars and
 * boss model.
 */
import { Sprite } from "../../../engine/components/Sprite"
import { modelSize } from "../../../ui/model/modelSize"
import type { BaseView } from "../../../ui/view/BaseView"
import type { TrialStage } from "./trialStages"

/** Shows a stage's guardian and stars in a `Guardian`. */
export function showGuardian(view: BaseView, stage: TrialStage, scale: number): void {
  // A stage with star 3 gets three gold stars and two quiet ones.
  for (let star = 1; star <= 5; star++)
    view.need(`guardian/stars/star${star}`, Sprite).picture =
      `kit/glyph-42/${stage.star >= star ? "gold" : "quiet"}/star`
  // The model's own size multiplies the caller's scale.
  const size = modelSize(configUnitModel.getDataByKey(stage.bossModel))
  view.showMonster(stage.bossModel, view.need("guardian/boss"), scale * size)
}
