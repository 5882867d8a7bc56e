/*
 * Supplies the shared paged guide with its atlas and its pages. `pages` is a function, so the
 * config is read on each call.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView } from "../../shared/guide/PagedGuideView"
import { pagesOf } from "../../shared/guide/pagesOf"

/** Picture help for the trial's slingshot. */
export class ActivitySevenShotGuideView extends PagedGuideView {
  protected readonly atlas = "icon_seven_shot_guide"
  protected pages = () => pagesOf(ConfigGlobal.seven_trial_guidance)
}
