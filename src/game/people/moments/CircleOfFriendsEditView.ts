import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { StringUtil } from "../../../core/util/StringUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { EditBox } from "../../../engine/components/EditBox"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { NodeEvent } from "../../../engine/Node"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { askForPicture } from "../../shared/askForPicture"
import { fitInto } from "../../shared/pictures/fitInto"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"

/** The kind of picture, as the app knows it. */
const MOMENT = "2"
const PHOTO = 200

/** Writes a post, with a picture where the player likes. What couldn't be sent is there again. */
export class CircleOfFriendsEditView extends BaseView {
  picUrl = ""
  #input!: EditBox
  /** Kept until the service has it. */
  #draft = { text: "", photo: "" }

  override onInit(): void {
    this.#input = this.need("EditBox", EditBox)
    this.addComponentCallbackListener(this.#input.node, NodeEvent.EditChanged, () => this.#count())
    this.onClick("btnPhoto", () => this.UpLoadPic())
    this.onClick("btnSend", () => this.#send())
  }

  override registerUpdateHandler(): void {
    this.addEvent(SdkEventDefine.PhotoUpLoadSuccess, (url, type) => {
      if (String(type) === MOMENT) this.#showPhoto(url)
    })
  }

  override onAfterOpen(): void {
    this.#input.maxLength = ConfigGlobal.circle_text_limit
    this.#input.text = this.#draft.text
    this.#showPhoto(this.#draft.photo)
    this.#draft = { text: "", photo: "" }
    this.#count()
  }

  UpLoadPic(): void {
    const silence = ISN("ChatDataCache").GetIsBanRole(ISN("RoleDataCache").GetRoleId()) ?? 0
    if (silence > TimeUtil.serverTime) {
      tip(Texts.WritingIsForbidden)
      return
    }
    askForPicture(MOMENT)
  }

  #send(): void {
    const { text } = this.#input
    if (!text.trim()) {
      tip(Texts.WriteALineFirst)
      return
    }
    const draft = { text, photo: this.picUrl }
    this.#draft = draft
    IS(CircleOfFriendsControl).sendToPostMoment(text, this.picUrl, () => {
      if (this.#draft === draft) this.#draft = { text: "", photo: "" }
    })
    this.close()
  }

  #showPhoto(url: string): void {
    this.picUrl = url
    this.need("btnPhoto/picture").active = !!url
    if (url) this.loadRemoteIcon(url, this.need("btnPhoto/picture", Sprite), fitInto(PHOTO, PHOTO))
  }

  #count(): void {
    const length = StringUtil.getStrLength(this.#input.text)
    this.need("txtCount", Label).text = format("(%s/%s)", length, ConfigGlobal.circle_text_limit)
  }
}
