/*
 * Lets the player pick an emoticon from one of several tabs, some shown only for a limited time.
 * On opening, the tabs are filtered by server time, and `ChangeTab` then selects the first visible
 * one and fills its list. Tabs are counted in two ways: by position in `tabListDefine`, which
 * gives the node names, and by position among the visible tabs.
 */
import { ChatContentType } from "../../../../config/contract/chat"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { ChatEventDefine } from "../ChatDefine"
import type { ChatView } from "../ChatView"

type Moment = readonly [year: number, month: number, day: number, hour: number, minute: number, second: number]

/** A tab with `count` emoticons. The suffix selects their size. `from` and `to` limit the time in which it is shown. */
interface FaceTab {
  count: number
  suffix: string
  list: string
  from?: Moment
  to?: Moment
}

/**
 * The order matters: the entry at index 0 belongs to the node `face1`, the next to `face2`.
 */
const tabListDefine: readonly FaceTab[] = [
  { count: 20, suffix: "_2", list: "ScrollViewBig", from: [2024, 4, 26, 0, 0, 0], to: [2024, 5, 26, 23, 59, 59] },
  { count: 24, suffix: "_1", list: "ScrollView" },
]

class FaceItem extends ListItem<string> {
  override onRender(face: string): void {
    this.view.loadIcon(this.need("icon", Sprite), "icon_chat", face)
  }

  override onTap(): void {
    normalEvent.emit(ChatEventDefine.SendFace, this.data, ChatContentType.Face)
  }
}

/** The emoticon picker. A tap on an emoticon sends it. */
export class ChatFaceSubView extends BaseSubView {
  #shown: FaceTab[] = []
  #tabs!: TabRow
  #lists!: ReadonlyMap<FaceTab, UIList<FaceItem>>

  override onInit(): void {
    const listOf = (tab: FaceTab) => this.addList(tab.list, FaceItem)
    this.#lists = new Map(tabListDefine.map(tab => [tab, listOf(tab)]))
    // `TabRow` passes the number of the node, which is turned into an index among the visible
    // tabs.
    this.#tabs = new TabRow(this, "tabContent/face", [1, 2], number =>
      this.ChangeTab(this.#shown.indexOf(tabListDefine[number - 1]!)),
    )
    this.onClick("mask", () => (this.parentView as ChatView).showFaceView(false))
  }

  override onAfterOpen(): void {
    ;(this.parentView as ChatView).facePanelMask.active = true
    const now = TimeUtil.serverTime
    const at = (moment: Moment) => TimeUtil.getLocalTimeToUTC8(...moment)
    // Must run before `ChangeTab`, which looks up the tab in `#shown`. A tab without limits always
    // passes.
    this.#shown = tabListDefine.filter(({ from, to }) => (!from || now >= at(from)) && (!to || now < at(to)))
    this.ChangeTab(0)
  }

  override onBeforeClose(): void {
    ;(this.parentView as ChatView).facePanelMask.active = false
  }

  /** `index` counts the visible tabs only. */
  ChangeTab(index: number): void {
    // If only the second entry is visible, index 0 selects number 2.
    this.#tabs.choose(tabListDefine.indexOf(this.#shown[index]!) + 1)
    for (const [i, tab] of tabListDefine.entries()) {
      // This is -1 for a hidden tab, which therefore gets no button, line or list.
      const place = this.#shown.indexOf(tab)
      this.#tabs.node(i + 1).active = place >= 0
      // The line appears on tabs after the selected one, except the last. With three visible tabs
      // and the first selected, only the second has it.
      this.need(`tabContent/face${i + 1}/line`).active = place > index && place < this.#shown.length - 1
      this.need(tab.list).active = place === index
    }
    this.RefreshFace()
  }

  RefreshFace(): void {
    const tab = tabListDefine[this.#tabs.current - 1]
    if (!tab) return
    // Builds the picture names from 1 up, such as `1_2` to `20_2` for the large emoticons.
    this.#lists.get(tab)!.datas = Array.from({ length: tab.count }, (_, i) => `${i + 1}${tab.suffix}`)
  }
}
