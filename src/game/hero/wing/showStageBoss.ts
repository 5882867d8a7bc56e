/*
 * Fills the nodes below `stage`, which `view` must already contain, with a stage's stars and boss
 * model.
 */
import { Sprite } from "../../../engine/components/Sprite"
import { modelSize } from "../../../ui/model/modelSize"
import type { BaseView } from "../../../ui/view/BaseView"
import type { TrialStage } from "./trialStages"

/** Shows the boss and the stars of a stage in a `StageBoss`. */
export function showStageBoss(view: BaseView, stage: TrialStage, scale: number): void {
  // Sets all five pictures, so stars lit for an earlier stage go quiet again.
  for (let star = 1; star <= 5; star++)
    view.need(`stage/stars/star${star}`, Sprite).picture = `kit/glyph-42/${stage.star >= star ? "gold" : "quiet"}/star`
  // The model's own size multiplies the caller's scale.
  const size = modelSize(configUnitModel.getDataByKey(stage.bossModel))
  view.showMonster(stage.bossModel, view.need("stage/boss"), scale * size)
}
