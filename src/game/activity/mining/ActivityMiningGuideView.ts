/*
 * Gives the paged guide base an atlas name and a function that builds the pages from global config
 * when called.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView } from "../../shared/guide/PagedGuideView"
import { pagesOf } from "../../shared/guide/pagesOf"

/** The illustrated guide of the mining event. */
export class ActivityMiningGuideView extends PagedGuideView {
  protected readonly atlas = "icon_msqql_guidance"
  protected pages = () => pagesOf(ConfigGlobal.msqql_guidance)
}
