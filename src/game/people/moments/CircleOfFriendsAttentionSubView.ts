/*
 * Shows one of three paged lists of players, chosen by `openType`, which picks the title, the
 * cached pages, the request and the meaning of each row's button. Opening with arguments switches
 * the list, clears its pages and requests page 1. Replies reach the screen through the update
 * events, which redraw from the cache.
 */
import { Texts } from "../../../../build/generated/texts"
import { BLOCKED } from "../../../config/contract/moments"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { quickTaps } from "../../../engine/quickTaps"
import { ListItem } from "../../../ui/list/ListItem"
import { showAuthor } from "./author"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"
import {
  CircleOfFriendsEvent,
  isFollowed,
  type MomentsRoleEntry,
  OpenType,
  PageSize,
  ViewType,
} from "./CircleOfFriendsDefine"
import { MomentsPage } from "./MomentsPage"
import type { Pages } from "./Pages"

const titles = {
  [OpenType.Follows]: Texts.Following,
  [OpenType.Fans]: Texts.Fans,
  [OpenType.Blocked]: Texts.BlockedAuthors,
}

/** A list of players: those whom a player follows, a player's followers, or those blocked by the player. */
export class CircleOfFriendsAttentionSubView extends MomentsPage<
  [kind: OpenType, target: number, name: string],
  PersonRow
> {
  protected override readonly row = PersonRow
  openType = OpenType.Follows
  #target = 0

  override onInit(): void {
    super.onInit()
    this.need("nodeEmpty/txtEmpty", Label).text = GetLanguage(Texts.NobodyYet)
    this.closesOn("btnClose")
  }

  override leave(): void {
    // Clears the pages of the list in use, so this has to run while `openType` still names it.
    this.rows.clear()
    normalEvent.emit(CircleOfFriendsEvent.CloseChildView, ViewType.AttentionPanel)
  }

  override registerUpdateHandler(): void {
    const { UpdateAttentionInfo, UpdateFansInfo, UpdateBlockInfo } = CircleOfFriendsEvent
    // A change to a list that isn't shown is harmless here, because `#draw` reads just the pages
    // of the current `openType`.
    for (const change of [UpdateAttentionInfo, UpdateFansInfo, UpdateBlockInfo]) this.addEvent(change, this.#draw)
  }

  protected override get canRefresh(): boolean {
    return this.openType !== OpenType.Follows
  }

  protected override get rows(): Pages<MomentsRoleEntry> {
    // Looked up at each access, so that a new `openType` takes effect at once.
    const { follows, fans, blocked } = this.cache
    return { [OpenType.Follows]: follows, [OpenType.Fans]: fans, [OpenType.Blocked]: blocked }[this.openType]
  }

  protected override showContent(args: [kind: OpenType, target: number, name: string] | undefined): void {
    // Without arguments the kind, the target and the loaded pages stay as they are, and the list
    // is only redrawn.
    if (args) {
      const [kind, target, name] = args
      // Has to come before `rows.clear()` and `requestPage`, which both depend on it. Otherwise
      // the previous list would be cleared and requested.
      this.openType = kind
      this.#target = target
      const title = GetLanguage(titles[kind])
      this.need("txtTitle", Label).text = title
      this.need("txtOwner", Label).text = textWith(Texts.ListOfPlayer, name, title)
      this.rows.clear()
      this.scroll.scrollToTop()
      this.requestPage(1)
    }
    this.#draw()
  }

  protected override requestPage(page: number): void {
    if (this.openType === OpenType.Follows) this.control.sendToGetSubscrib(this.#target, page, PageSize)
    else if (this.openType === OpenType.Fans) this.control.sendToGetFan(this.#target, page, PageSize)
    else this.control.sendToGetBlock(page, PageSize)
  }

  #draw(): void {
    this.list.datas = this.rows.list
    this.onDrawn()
  }
}

/**
 * One player of the list. The same button blocks or follows, depending on the list that the view
 * shows.
 */
class PersonRow extends ListItem<MomentsRoleEntry, CircleOfFriendsAttentionSubView> {
  override onInit(): void {
    const control = IS(CircleOfFriendsControl)
    for (const picture of ["author/head", "author/official"])
      this.onClick(picture, () =>
        normalEvent.emit(CircleOfFriendsEvent.OpenChildView, ViewType.OtherPanel, [this.data.target_id]),
      )
    this.onClick("author/btnFollow", () => {
      const { target_id, is_block, state } = this.data
      // Both branches send the opposite of the current state: a blocked player gets 1 and another
      // gets `BLOCKED`, while a followed player gets 0 and one not followed gets 1.
      if (this.#isBlockList) control.sendToBlock(target_id, is_block === BLOCKED ? 1 : BLOCKED)
      else control.sendToSubscrib(target_id, Number(!isFollowed(state)))
    })
  }

  override onRender(person: MomentsRoleEntry): void {
    showAuthor(this.view, this.need("author"), person, person.head_url, person.head.frame_id)
    const isBlocked = person.is_block === BLOCKED
    // In the list of blocked players the text names what a tap will do. Elsewhere a followed
    // player's button names the current state instead, and is grey.
    const text = this.#isBlockList
      ? isBlocked
        ? Texts.UnblockAuthor
        : Texts.BlockAuthor
      : isFollowed(person.state)
        ? Texts.FollowingPlayer
        : Texts.Follow
    this.need("author/btnFollow/Label", Label).text = GetLanguage(text)
    this.need("author/btnFollow", Button).grey = !this.#isBlockList && isFollowed(person.state)
    quickTaps.setSubject(this.need("author/btnFollow"), text)
    // Players can't follow or block themselves, so their own row has no button.
    this.need("author/btnFollow").active = person.target_id !== ISN("RoleDataCache").GetRoleId()
  }

  get #isBlockList(): boolean {
    return this.view.openType === OpenType.Blocked
  }
}
