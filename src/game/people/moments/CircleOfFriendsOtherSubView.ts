/*
 * Shows the card and posts of the player whose id is in `target_id`, with buttons to follow or
 * block that player. `showContent` sets the id and requests both; the answers come through the
 * cache and update events, which call `#showCard` and `#draw` separately. The cache has room for
 * one foreign card, so `#card` checks whose it is before anything uses it.
 */
import { Texts } from "../../../../build/generated/texts"
import { BLOCKED } from "../../../config/contract/moments"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { quickTaps } from "../../../engine/quickTaps"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { personalNameOf, showCard } from "./author"
import {
  CircleOfFriendsEvent,
  isFollowed,
  type MomentsRoleInfo,
  OpenType,
  PageSize,
  ViewType,
} from "./CircleOfFriendsDefine"
import { MomentsPage, type SomePages } from "./MomentsPage"
import { PostRow } from "./PostRow"

/** Texts by follow state; 0 for none. */
const relationTexts = [0, Texts.FollowingPlayer, Texts.FollowsYou, Texts.YouFollowEachOther]

/** The page of another player: card and posts. */
export class CircleOfFriendsOtherSubView extends MomentsPage<[role: number], PostRow> {
  protected override readonly row = PostRow
  /**
   * Stays 0 until the page is first opened for a player.
   */
  target_id = 0
  /** The page of posts that was requested last. */
  #page = 1

  override onInit(): void {
    super.onInit()
    this.need("nodeEmpty/txtEmpty", Label).text = GetLanguage(Texts.NothingHereYet)
    this.closesOn("btnClose")
    this.onClick("card/head", () => ISN("FriendControl").reqOtherRoleNotice(this.target_id))
    this.onClick("btnFollow", () => {
      // Sends 1 to follow and 0 to stop following, the opposite of the current state. Without a
      // card the state is unknown, so the tap does nothing.
      if (this.#card) this.control.sendToSubscrib(this.target_id, Number(!isFollowed(this.#card.state)))
    })
    this.onClick("btnBlock", () => {
      // The button toggles: a blocked player gets 1, any other gets `BLOCKED`.
      if (this.#card) this.control.sendToBlock(this.target_id, this.#card.is_block === BLOCKED ? 1 : BLOCKED)
    })
    for (const [name, kind] of Object.entries({ btnAttention: OpenType.Follows, btnFans: OpenType.Fans }))
      this.onClick(`card/${name}`, () => {
        const card = this.#card
        if (card)
          normalEvent.emit(CircleOfFriendsEvent.OpenChildView, ViewType.AttentionPanel, [
            kind,
            this.target_id,
            personalNameOf(card),
          ])
      })
  }

  override leave(): void {
    this.cache.others.clear()
    normalEvent.emit(CircleOfFriendsEvent.CloseChildView, ViewType.OtherPanel)
  }

  override registerUpdateHandler(): void {
    const { UpdateRoleInfo, UpdateAttentionInfo, UpdateBlockInfo } = CircleOfFriendsEvent
    // `UpdateAttentionInfo` is registered here and again below, since a follow changes both the
    // card and the posts.
    for (const change of [UpdateRoleInfo, UpdateAttentionInfo, UpdateBlockInfo]) this.addEvent(change, this.#showCard)
    this.addEvent(CircleOfFriendsEvent.InsertDynamic, () => {
      this.scroll.scrollToTop()
      this.control.sendToGetRole(this.target_id)
      this.requestPage(this.#page)
    })
    const changes = [
      CircleOfFriendsEvent.UpdateDynamicInfo,
      CircleOfFriendsEvent.UpdateDynamicDiscuss,
      CircleOfFriendsEvent.InsertDiscusses,
      CircleOfFriendsEvent.DeleteDynamic,
      CircleOfFriendsEvent.DeleteDynamicDiscuss,
      // The posts have follow buttons.
      UpdateAttentionInfo,
      SdkEventDefine.UpdateTranslateResult,
    ]
    for (const change of changes) this.addEvent(change, this.#draw)
  }

  protected override get rows(): SomePages {
    return this.cache.others
  }

  protected override showContent(args: [role: number] | undefined): void {
    // Checked before `target_id` changes. Posts of another player are dropped at once, while those
    // of the same player stay visible until the answer comes.
    if (args && args[0] !== this.target_id) this.cache.others.clear()
    if (args) {
      this.target_id = args[0]
      this.scroll.scrollToTop()
    }
    // The card is requested on every showing, also when coming back from a child page. The posts
    // are requested just when the page is opened with a player.
    this.control.sendToGetRole(this.target_id)
    if (args) this.requestPage(1)
    this.#showCard()
    this.#draw()
  }

  protected override requestPage(page: number): void {
    this.#page = page
    this.control.sendToGetMoment(this.target_id, page, PageSize)
  }

  /** The card of this page's player; undefined until it is received. */
  get #card(): MomentsRoleInfo | undefined {
    const { otherRoleInfo: card } = this.cache
    // With the card of player 5 in the cache and this page on player 8, the result is undefined
    // and the card stays hidden.
    return card?.target_id === this.target_id ? card : undefined
  }

  #draw(): void {
    this.list.datas = this.cache.others.list
    this.onDrawn()
  }

  #showCard(): void {
    const card = this.#card
    // Hidden together until the card is there, so no button shows the state of the player seen
    // before.
    for (const name of ["card", "btnFollow", "btnBlock", "txtTie"]) this.need(name).active = !!card
    if (!card) return
    const follows = isFollowed(card.state)
    const isBlocked = card.is_block === BLOCKED
    showCard(this, this.need("card"), card)
    this.need("btnFollow/Label", Label).text = GetLanguage(follows ? Texts.FollowingPlayer : Texts.Follow)
    this.need("btnFollow", Button).grey = follows
    this.need("btnBlock/Label", Label).text = GetLanguage(isBlocked ? Texts.UnblockAuthor : Texts.BlockAuthor)
    quickTaps.setSubject(this.need("btnFollow"), follows)
    quickTaps.setSubject(this.need("btnBlock"), isBlocked)
    // The state is the index: 3 gives the text for following each other. State 0, or one outside
    // the table, leaves the label empty.
    const relation = relationTexts[card.state]
    this.need("txtTie", Label).text = relation ? GetLanguage(relation) : ""
  }
}
