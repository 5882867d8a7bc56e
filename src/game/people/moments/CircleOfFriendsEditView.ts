/*
 * Collects a text and an optional picture and hands both to the control as one post. The picture
 * arrives separately: the photo button asks for an image, and a later upload event delivers its
 * address, which `picUrl` holds until sending. Opening clears the text, the picture and the
 * sending flag. The editor closes itself only after an accepted post whose text is still in the
 * input.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { NodeEvent } from "../../../engine/Node"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { tip } from "../../../ui/text/tip"
import { UIEditBox } from "../../../ui/text/UIEditBox"
import { BaseView } from "../../../ui/view/BaseView"
import { askForPicture } from "../../shared/askForPicture"
import { fitInto } from "../../shared/pictures/fitInto"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"

/** The image type that the app's shell uses for pictures of posts. */
const MOMENT = "2"
/** Largest width and height of the preview. */
const PHOTO_SIZE = 200

/** The editor of a new post with an optional picture. */
export class CircleOfFriendsEditView extends BaseView {
  picUrl = ""
  /** Whether the service hasn't replied to the post yet. */
  #isSending = false
  #input!: UIEditBox

  override onInit(): void {
    this.#input = this.need("EditBox", UIEditBox)
    this.#input.countsChineseTwice = false
    this.#input.placeholder = GetLanguage_UI(Texts.WritingHint)
    this.addComponentCallbackListener(this.#input.node, NodeEvent.EditChanged, () => this.#count())
    this.onClick("btnPhoto", () => this.UpLoadPic())
    this.onClick("btnSend", () => this.#send())
  }

  override registerUpdateHandler(): void {
    this.addEvent(SdkEventDefine.PhotoUpLoadSuccess, (url, type) => {
      // Uploads of other types leave the picture alone. `String` makes a numeric 2 match as well
      // as "2".
      if (String(type) === MOMENT) this.#showPhoto(url)
    })
  }

  override onAfterOpen(): void {
    this.#isSending = false
    this.#input.maxLength = ConfigGlobal.circle_text_limit
    this.#input.text = ""
    this.#showPhoto("")
    this.#count()
  }

  UpLoadPic(): void {
    // Without a ban time, 0 never exceeds the server time. The control checks again on sending,
    // because a ban can begin after the picture is chosen.
    const bannedUntil = ISN("ChatDataCache").GetIsBanRole(ISN("RoleDataCache").GetRoleId()) ?? 0
    if (bannedUntil > TimeUtil.serverTime) {
      tip(Texts.WritingIsForbidden)
      return
    }
    askForPicture(MOMENT)
  }

  #send(): void {
    const { text } = this.#input
    // A picture alone isn't enough: blank text is refused even when `picUrl` is set.
    if (!text.trim()) {
      tip(Texts.WriteALineFirst)
      return
    }
    if (this.#isSending) return
    this.#isSending = true
    IS(CircleOfFriendsControl).sendToPostMoment(text, this.picUrl, isPosted => {
      this.#isSending = false
      // By now, the player may be writing another post.
      if (isPosted && this.#input.text === text) this.close()
    })
  }

  /**
   * An empty address means no picture: the icon replaces the preview, nothing is loaded, and the
   * post goes out with an empty `photo`.
   */
  #showPhoto(url: string): void {
    this.picUrl = url
    this.need("btnPhoto/picture").active = !!url
    this.need("btnPhoto/imgIcon").active = !url
    if (url) this.loadRemoteIcon(url, this.need("btnPhoto/picture", Sprite), fitInto(PHOTO_SIZE, PHOTO_SIZE))
  }

  #count(): void {
    const { length } = this.#input.text
    this.need("txtCount", Label).text = format("(%s/%s)", length, ConfigGlobal.circle_text_limit)
  }
}
