/*
 * Takes the pages from the `familybattle_guidance` setting by way of `pagesOf`. `PagedGuideView`
 * does the rest, with pictures from the named atlas.
 */
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { type GuidePage, PagedGuideView } from "../../../shared/guide/PagedGuideView"
import { pagesOf } from "../../../shared/guide/pagesOf"

/** The picture guide to the guild war. */
export class GvGGuideView extends PagedGuideView {
  protected readonly atlas = "icon_gvg_guide"

  protected pages(): GuidePage[] {
    return pagesOf(ConfigGlobal.familybattle_guidance)
  }
}
