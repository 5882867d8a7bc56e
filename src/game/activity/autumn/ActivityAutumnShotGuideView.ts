/*
 * Supplies the shared paged guide with the slingshot's atlas and its configured pages, while the
 * paging comes from the base class.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView } from "../../shared/guide/PagedGuideView"
import { pagesOf } from "../../shared/guide/pagesOf"

/** The illustrated guide to the slingshot. */
export class ActivityAutumnShotGuideView extends PagedGuideView {
  protected readonly atlas = "icon_autumn_shot_guide"
  protected pages = () => pagesOf(ConfigGlobal.autumn_shot_guidance)
}
