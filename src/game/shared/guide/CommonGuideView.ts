import { type GuidePage, PagedGuideView } from "./PagedGuideView"

/** Picture help for a feature: the rows of one type of `Pic_text_guide`. */
export class CommonGuideView extends PagedGuideView {
  declare openArgs: [type: number]
  protected readonly atlas = "icon_common_guide"

  protected pages(): GuidePage[] {
    const [type] = this.openArgs
    const rows = configPic_text_guide.rows.filter(row => row.type === type)
    return rows.sort((a, b) => a.order - b.order).map(({ pic, text }) => [pic, text])
  }
}
