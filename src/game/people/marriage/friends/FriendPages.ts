import { printLogErr } from "../../../../base/log"
import { ScrollView } from "../../../../engine/components/ScrollView"
import { NodeEvent } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { type FavorFriend, MarryDialogDataCache } from "../MarryDialogDataCache"

const PAGE = 10
/** The list's sizes, by which it knows when more rows are needed. */
const [ROW, MARGIN, VISIBLE] = [90, 100, 682]

/** Friends by how fond they are of the player. They come in pages, the next before the reader reaches the end. */
export class FriendPages {
  readonly #cache = IS(MarryDialogDataCache)
  #page = 1
  #isWaiting = false

  /** `ahead`: how much of the list may be left below what is seen when the next page is asked for. */
  constructor(
    private readonly view: BaseView,
    private readonly scroll: string,
    private readonly ahead: number,
  ) {
    view.addComponentCallbackListener(view.need(scroll), NodeEvent.ScrollEnded, () => this.askForMore())
  }

  begin(): void {
    ISN("MarryControl").send_favor_friend_info_c2s(1)
    this.#page = 1
    this.#isWaiting = true
  }

  /** A page has come, or something about a friend. */
  take(): readonly FavorFriend[] {
    const { page = 1, friend_list = [] } = this.#cache.GetFavorFriendInfo() ?? {}
    this.#isWaiting = false
    this.#page = page
    return friend_list
  }

  askForMore(): void {
    const { total_num = 0, friend_list = [] } = this.#cache.GetFavorFriendInfo() ?? {}
    if (this.#isWaiting || friend_list.length >= total_num) return
    const seen = this.view.need(this.scroll, ScrollView).offsetY + VISIBLE + MARGIN
    if (seen <= ROW * friend_list.length + MARGIN - this.ahead) return
    this.#isWaiting = true
    if (this.#page + 1 > total_num / PAGE + 1) printLogErr(`favor: page ${this.#page + 1} of ${total_num} friends`)
    else ISN("MarryControl").send_favor_friend_info_c2s(++this.#page)
  }
}
