/*
 * Shows the announcements held by NoticeCotrol. They are read at opening and again at each
 * NOTICE_UPDATE, because loading may end while the window is open.
 */
import { Label } from "../../../engine/components/Label"
import { layOut } from "../../../engine/components/Layout"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { NOTICE_UPDATE, type Notice } from "./NoticeCotrol"

/** Lists the announcements. */
export class NoticeView extends BaseView {
  #list!: UIList<NoticeRow>

  override onInit(): void {
    this.#list = this.addList("notices/scroll", NoticeRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(NOTICE_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const { notices } = ISN("NoticeCotrol")
    this.#list.datas = notices
    this.need("notices/nodeEmpty").active = !notices.length
  }
}

class NoticeRow extends ListItem<Notice, NoticeView> {
  override adaptiveSize = true

  override onRender({ title, text }: Notice): void {
    this.need("txtTitle", Label).text = title
    this.need("txtText", Label).text = text
    // The row's height depends on the texts just set, so the layout runs at once instead of
    // leaving the height of the previous texts.
    layOut(this.node)
  }
}
