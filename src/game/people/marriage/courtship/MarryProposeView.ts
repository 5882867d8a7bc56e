import { Texts } from "../../../../../build/generated/texts"
import { Channel, ChatLinkType } from "../../../../config/contract/chat"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { EditBox } from "../../../../engine/components/EditBox"
import { BaseView } from "../../../../ui/view/BaseView"

/** The default texts: for a couple of different genders, and of the same gender. */
const defaultTexts = {
  date: [Texts.DateRequestText, Texts.DateRequestTextSameGender],
  proposal: [Texts.ProposalText, Texts.ProposalTextSameGender],
}
/** The text filter's mode for private messages. */
const PRIVATE_TEXT = 2

/** Sends a request for a date or, if the player has a partner, a marriage proposal. */
export class MarryProposeView extends BaseView {
  declare openArgs: [target?: number]
  /** The kind of request and its receiver, as they were when the view opened. */
  #type = ChatLinkType.DateApply
  #target = 0

  override onInit(): void {
    this.closesOn("btnCancel")
    this.onClick("btnSend", () => this.#send())
  }

  override onAfterOpen(): void {
    const cache = ISN("MarryDialogDataCache")
    const isProposal = cache.GetLoverId() !== 0
    this.#type = isProposal ? ChatLinkType.MarryApply : ChatLinkType.DateApply
    this.#target = this.openArgs?.[0] || cache.GetLoverId()
    this.need("txtProposal").active = isProposal
    this.need("txtDate").active = !isProposal
    const text = cache.textForCouple(isProposal ? defaultTexts.proposal : defaultTexts.date)
    const box = this.need("edit", EditBox)
    box.placeholder = text
    box.text = text
  }

  #send(): void {
    const box = this.need("edit", EditBox)
    const [type, target] = [this.#type, this.#target] as const
    if (!target || PlatformUtil.checkIsCurrentEditBox(box)) return
    sdkControl.checkStr(
      box.text,
      (content, isAllowed) => {
        const data = { player_id: ISN("RoleDataCache").GetRoleId(), content }
        if (isAllowed) ISN("ChatDataCache").SendShareData(type, data, Channel.Private, target)
      },
      PRIVATE_TEXT,
    )
    this.close()
  }
}
