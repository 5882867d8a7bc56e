/*
 * Draws one post in a list and turns taps on its parts into requests, events or other views. The
 * handlers are attached once in `onInit` and read `this.data` at the time of the tap, so they act
 * on the post that the row holds then. `onRender` sets the visibility of each optional part in
 * both directions, so nothing of an earlier post stays visible when the row gets another one.
 * Subclasses can change what the comment button does and how the latest comments are shown.
 */
import { Texts } from "../../../../build/generated/texts"
import { LATEST_COMMENTS, LikeAction } from "../../../config/contract/moments"
import { LabelUtil } from "../../../core/util/LabelUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { quickTaps } from "../../../engine/quickTaps"
import { ListItem } from "../../../ui/list/ListItem"
import { fitInto } from "../../shared/pictures/fitInto"
import { TranslateTips } from "../../shared/widgets/TranslateTips"
import { nameOf, showAuthor } from "./author"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"
import { CircleOfFriendsEvent, isFollowed, type MomentInfo, TRANSLATION_KEY, ViewType } from "./CircleOfFriendsDefine"

/** A post with its picture, likes and latest comments. Its height depends on the content. */
export class PostRow extends ListItem<MomentInfo> {
  override adaptiveSize = true
  readonly #control = IS(CircleOfFriendsControl)
  /**
   * Set in `onInit` and used by each `onRender`, so `onInit` has to run first.
   */
  #translation!: TranslateTips

  override onInit(): void {
    this.#translation = new TranslateTips(this.view, this.need("bar/btnTranslate"))
    this.onClick("author/head", () => {
      const { role_id } = this.data
      // The official account has `role_id` 0 and no player page to open.
      if (role_id) normalEvent.emit(CircleOfFriendsEvent.OpenChildView, ViewType.OtherPanel, [role_id])
    })
    this.onClick("author/btnFollow", () => {
      // The button stays visible for a followed player, but a tap then sends nothing.
      if (!isFollowed(this.data.state)) this.#control.sendToSubscrib(this.data.role_id, 1)
    })
    this.onClick("author/btnMore", () =>
      uiMgr.openView("CircleOfFriendsOperateView", this.need("author/btnMore"), this.data.id),
    )
    this.onClick("photo", () => {
      // The sprite has no frame until a picture is there, and a tap before that opens nothing.
      const { frame } = this.need("photo/mask/picture", Sprite)
      if (frame) uiMgr.openView("CircleOfFriendsPicCheckView", frame)
    })
    // The same button gives and takes back a like; `is_like` of the current post decides which.
    this.onClick("bar/btnLike", () =>
      this.#control.sendToPostMomentLike(this.data.id, this.data.is_like ? LikeAction.Withdraw : LikeAction.Like),
    )
    this.onClick("bar/btnComment", () => this.comment())
  }

  override onRender(post: MomentInfo): void {
    const isOwn = post.role_id === ISN("RoleDataCache").GetRoleId()
    showAuthor(this.view, this.need("author"), post, post.head_url, post.head_frame)
    // A post without a known place gives undefined here. The filter below drops it, so the time
    // stands alone without a dangling " · ".
    const place = configCircle_location.getDataByKey(post.area1)?.name
    this.need("author/txtTime", Label).text = [TimeUtil.getDateDiff(post.time), place].filter(Boolean).join(" · ")
    // Neither the player's own posts nor official ones can be followed.
    this.need("author/btnFollow").active = !isOwn && !!post.role_id
    this.need("author/btnFollow", Button).grey = isFollowed(post.state)
    this.need("author/btnFollow/Label", Label).text = GetLanguage(
      isFollowed(post.state) ? Texts.FollowingPlayer : Texts.Follow,
    )
    this.need("author/btnMore").active = isOwn

    // The label takes its text from the helper, so the helper must be given this post first.
    this.#translation.SetTranslateInfo(TRANSLATION_KEY, String(post.id), post.moment)
    this.need("txtText", Label).text = this.#translation.GetShowContent()
    this.need("photo").active = !!post.photo
    if (post.photo) {
      // The space available is that of the outer node. The mask is resized only after `fitInto`,
      // because it copies the size that the picture has then.
      const { width, height } = this.need("photo")
      this.view.loadRemoteIcon(post.photo, this.need("photo/mask/picture", Sprite), picture => {
        fitInto(width, height)(picture)
        this.need("photo/mask").setSize(picture.node.width, picture.node.height)
      })
    }
    this.need("bar/btnLike/on").active = !!post.is_like
    quickTaps.setSubject(this.need("bar/btnLike"), post.is_like)
    this.need("bar/btnLike/txtNum", Label).text = String(post.like_num)
    this.need("bar/btnComment/txtNum", Label).text = String(post.discuss_num)
    this.showLatest(post)
  }

  override onTap(): void {
    normalEvent.emit(CircleOfFriendsEvent.OpenChildView, ViewType.MessageMainPanel, [this.data])
  }

  protected comment(): void {
    uiMgr.openView("CircleOfFriendsCommentView", this.data.id)
  }

  /**
   * Joins the first `LATEST_COMMENTS` comments, one per line. A comment without a name gets the
   * one from `nameOf`. An empty list joins to "", which is falsy, so the label shows the
   * `NoCommentsYet` text.
   */
  protected showLatest({ discusses }: MomentInfo): void {
    const label = this.need("latest/txtLatest", Label)
    const lines = discusses
      .slice(0, LATEST_COMMENTS)
      .map(comment => LabelUtil.startOf(`${comment.name || nameOf(comment)}: ${comment.discuss}`, label))
    label.text = lines.join("\n") || GetLanguage(Texts.NoCommentsYet)
  }
}
