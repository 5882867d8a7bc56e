import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { type GuidePage, PagedGuideView, pagesOf } from "../../../shared/guide/PagedGuideView"

/** Explains the war in pictures. */
export class GvGGuideView extends PagedGuideView {
  protected readonly atlas = "icon_gvg_guide"

  protected pages(): GuidePage[] {
    return pagesOf(ConfigGlobal.familybattle_guidance)
  }
}
