import { Sprite } from "../../engine/Sprite"
import type { BaseView } from "../../ui/view/BaseView"
import type { TrialStage } from "./trialStages"

/** Shows a stage's guardian and stars in a `Guardian`; gives the effect that the next one takes the place of. */
export function showGuardian(view: BaseView, path: string, stage: TrialStage, scale: number, before: number): number {
  for (let star = 1; star <= 5; star++)
    view.need(`${path}/stars/star${star}`, Sprite).picture =
      `kit/glyph-42/${stage.star >= star ? "gold" : "quiet"}/star`
  const model = configUnitModel.getDataByKey(stage.bossModel)
  view.removeUIEffect(before)
  if (!model) return 0
  return view.addUIEffect(model.path, view.need(`${path}/boss`), -1, { x: 0, y: 0 }, model.scale * scale)
}
