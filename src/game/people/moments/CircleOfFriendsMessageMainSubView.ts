/*
 * Shows one post and its comments in a single list, and sends new comments. `showContent` puts the
 * post into the cache, empties the comments and requests page 1; update events then draw the list
 * from the cache again. Each `EntryRow` has a node for a post and one for a comment and shows the
 * one that fits its entry. The post's part is handled by `WholePost`, a `PostRow` that the list
 * doesn't manage itself.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { LikeAction } from "../../../config/contract/moments"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { quickTaps } from "../../../engine/quickTaps"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { ListItem } from "../../../ui/list/ListItem"
import { tip } from "../../../ui/text/tip"
import { UIEditBox } from "../../../ui/text/UIEditBox"
import { TranslateTips } from "../../shared/widgets/TranslateTips"
import { personalNameOf, showAuthor } from "./author"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"
import {
  CircleOfFriendsEvent,
  type DiscussInfo,
  type MomentInfo,
  PageSize,
  TRANSLATION_KEY,
  ViewType,
} from "./CircleOfFriendsDefine"
import { MomentsPage, type SomePages } from "./MomentsPage"
import { PostRow } from "./PostRow"

/** The detail page: a post followed by all its comments. */
export class CircleOfFriendsMessageMainSubView extends MomentsPage<[post: MomentInfo], EntryRow> {
  protected override readonly row = EntryRow

  override onInit(): void {
    super.onInit()
    this.#input.countsChineseTwice = false
    // The limit is taken from the config at run time, so a change there needs no change of the
    // layout.
    this.#input.maxLength = ConfigGlobal.circle_comment_limit
    this.#input.placeholder = GetLanguage_UI(Texts.WritingHint)
    this.closesOn("btnClose")
    this.onClick("btnReport", () => {
      // `showContent` hides the button for a post without `role_id`, so the defaults are just a
      // fallback.
      const { role_id: id = 0, name = "" } = this.dynamicData ?? {}
      uiMgr.openView("InformView", { id, name })
    })
    this.onClick("write/btnSend", () => this.#send())
    this.pressOnReturn("write/EditBox", "write/btnSend")
  }

  override registerUpdateHandler(): void {
    const { UpdateDynamicDiscuss, UpdateDynamicInfo, DeleteDynamicDiscuss, UpdateAttentionInfo } = CircleOfFriendsEvent
    const changes = [UpdateDynamicDiscuss, UpdateDynamicInfo, DeleteDynamicDiscuss, UpdateAttentionInfo]
    for (const change of [...changes, SdkEventDefine.UpdateTranslateResult]) this.addEvent(change, this.#draw)
    this.addEvent(CircleOfFriendsEvent.InsertDiscusses, () => {
      // Drawn first, so that the list already has the new row when it scrolls there.
      this.#draw()
      // Row 0 is the post, row 1 the newest comment.
      this.list.scrollTo(1, 0)
      this.requestPage(1)
    })
    this.addEvent(CircleOfFriendsEvent.DeleteDynamic, post => {
      // The event carries the id of the deleted post. The page closes if that is the open one, and
      // ignores other posts.
      if (post === this.dynamicData?.id) this.leave()
    })
  }

  get dynamicData(): MomentInfo | undefined {
    return this.cache.openPost
  }

  /** Moves the keyboard focus to the comment box. */
  ClickInput(): void {
    this.#input.focus()
  }

  protected override get rows(): SomePages {
    // Comments alone, without the post, although the list has one row more.
    return this.cache.discusses
  }

  protected override showContent(args: [post: MomentInfo] | undefined): void {
    // Without arguments the player comes back from another page: post, comments and unsent text
    // stay.
    if (args) {
      // Compared before `openPost` is replaced. Opening the same post again keeps the unsent text,
      // another post starts with an empty box.
      if (args[0].id !== this.dynamicData?.id) this.#input.text = ""
      this.cache.openPost = args[0]
      this.cache.discussDynamicId = args[0].id
      // Comments of the former post must not appear below the new one while page 1 is on its way.
      this.cache.discusses.clear()
      this.scroll.scrollToTop()
      this.requestPage(1)
    }
    this.need("btnReport").active = !!this.dynamicData?.role_id
    this.#draw()
  }

  protected override requestPage(page: number): void {
    // Needs an open post; `showContent` sets it before the first request.
    this.control.sendToGetDiscuss(this.dynamicData!.id, page, PageSize)
  }

  get #input(): UIEditBox {
    return this.need("write/EditBox", UIEditBox)
  }

  #draw(): void {
    const post = this.dynamicData
    if (!post) return
    // The post takes row 0, so comment n of the cache, counted from 0, is in row n + 1. With 20
    // comments the list has 21 rows.
    this.list.datas = [post, ...this.cache.discusses.list]
    this.onDrawn()
  }

  #send(): void {
    const input = this.#input
    const { text } = input
    // Spaces alone don't count as a comment, but a valid text is sent untrimmed.
    if (!text.trim()) {
      tip(Texts.WriteALineFirst)
      return
    }
    // Emptied at once rather than on the answer, so the same text can't be sent twice while
    // waiting.
    input.text = ""
    // A quick second tap doesn't report the empty text.
    quickTaps.markChanged(this.need("write/btnSend"))
    // The id is kept for the callback, which compares it with the post that is open by then.
    const { id } = this.dynamicData!
    this.control.sendToPostDiscuss(id, text, isPosted => {
      // By now, the player may be writing another comment, or reading another post.
      if (!isPosted && !input.text && this.dynamicData?.id === id) input.text = text
    })
  }

  override leave(): void {
    this.cache.discusses.clear()
    normalEvent.emit(CircleOfFriendsEvent.CloseChildView, ViewType.MessageMainPanel)
  }
}

/** The post on its detail page, where the comments have their own rows. */
class WholePost extends PostRow {
  /**
   * The surrounding `EntryRow` is the list's row and has the adaptive size instead.
   */
  override adaptiveSize = false
  /**
   * The detail page is already open, so a tap on the post leads nowhere.
   */
  override onTap(): void {}
  protected override showLatest(): void {}
  /**
   * The box is on the same page, so commenting just moves the focus there.
   */
  protected override comment(): void {
    const page = this.view
    if (page instanceof CircleOfFriendsMessageMainSubView) page.ClickInput()
  }
}

/** A row of the detail page: the post or a comment. */
class EntryRow extends ListItem<MomentInfo | DiscussInfo, CircleOfFriendsMessageMainSubView> {
  override adaptiveSize = true
  readonly #post = new WholePost()
  #translation!: TranslateTips

  override onInit(): void {
    // The list creates the `EntryRow` but not this inner row, so it is initialised by hand with
    // the same list and view.
    this.#post.init(this.list, this.need("post"), this.view)
    const comment = "comment/author"
    this.#translation = new TranslateTips(this.view, this.need("comment/bar/btnTranslate"))
    this.onClick(`${comment}/head`, () => {
      const { role_id } = this.data
      const isOwn = role_id === ISN("RoleDataCache").GetRoleId()
      // The player's own head and an entry without `role_id` open nothing.
      if (role_id && !isOwn) normalEvent.emit(CircleOfFriendsEvent.OpenChildView, ViewType.OtherPanel, [role_id])
    })
    this.onClick(`${comment}/btnMore`, () => {
      const { dynamicData: post } = this.view
      // Both ids are passed on. With a comment id the pop-up deletes that comment and not the
      // post.
      uiMgr.openView("CircleOfFriendsOperateView", this.need(`${comment}/btnMore`), post!.id, this.data.id)
    })
    this.onClick("comment/bar/btnLike", () => {
      const { id, is_like } = this.data
      IS(CircleOfFriendsControl).sendToPostDiscussLike(
        this.view.dynamicData!.id,
        id,
        is_like ? LikeAction.Withdraw : LikeAction.Like,
      )
    })
  }

  override onRender(entry: MomentInfo | DiscussInfo, index: number): void {
    // The two kinds of entry are told apart by the field `moment`, which a comment must therefore
    // never have.
    const isPost = "moment" in entry
    this.need("post").active = isPost
    this.need("comment").active = !isPost
    if (isPost) {
      // Data and index are set by hand too, before `onRender`, since the list does this for its
      // own rows only.
      this.#post.data = entry
      this.#post.index = index
      this.#post.onRender(entry)
      return
    }
    const own = ISN("RoleDataCache").GetRoleId()
    const author = this.need("comment/author")
    showAuthor(this.view, author, entry, entry.head_url, entry.head_frame, personalNameOf(entry))
    this.need("comment/author/txtTime", Label).text = TimeUtil.getDateDiff(entry.time)
    // Shown to the writer of the comment and to the writer of the post. For player 7, a comment by
    // 9 has the button below a post by 7, but not below a post by 8.
    this.need("comment/author/btnMore").active = [entry.role_id, this.view.dynamicData?.role_id].includes(own)
    // The prefix keeps the ids of comments apart from other ids under the same key. This has to
    // precede `GetShowContent`, which returns the text for the entry set here.
    this.#translation.SetTranslateInfo(TRANSLATION_KEY, `comment ${entry.id}`, entry.discuss)
    this.need("comment/txtText", Label).text = this.#translation.GetShowContent()
    this.need("comment/bar/btnLike/on").active = !!entry.is_like
    quickTaps.setSubject(this.need("comment/bar/btnLike"), entry.is_like)
    this.need("comment/bar/btnLike/txtNum", Label).text = String(entry.like_num)
  }
}
