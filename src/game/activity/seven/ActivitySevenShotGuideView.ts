import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView, pagesOf } from "../../shared/guide/PagedGuideView"

/** Picture help for the trial's slingshot. */
export class ActivitySevenShotGuideView extends PagedGuideView {
  protected readonly atlas = "icon_seven_shot_guide"
  protected pages = () => pagesOf(ConfigGlobal.seven_trial_guidance)
}
