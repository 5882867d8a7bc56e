import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"

/** Explains the trial's slingshot in pictures. */
export class ActivitySevenShotGuideView extends PagedGuideView {
  protected readonly atlas = "icon_seven_shot_guide"
  protected pages = () => pagesOf(ConfigGlobal.seven_trial_guidance)
}
