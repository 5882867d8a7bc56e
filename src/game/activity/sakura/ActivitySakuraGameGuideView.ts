/*
 * Takes the pages from the global config and their pictures from one atlas; the paging itself is
 * inherited from `PagedGuideView`.
 */
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { PagedGuideView } from "../../shared/guide/PagedGuideView"
import { pagesOf } from "../../shared/guide/pagesOf"

/** The illustrated rules of the pipe puzzles. */
export class ActivitySakuraGameGuideView extends PagedGuideView {
  protected readonly atlas = "icon_sakura_guide"
  protected pages = () => pagesOf(ConfigGlobal.yinghua_lightshow_guidance)
}
