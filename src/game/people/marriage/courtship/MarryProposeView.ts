import { Texts } from "../../../../../build/generated/texts"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { EditBox } from "../../../../engine/components/EditBox"
import { BaseView } from "../../../../ui/view/BaseView"
import { Channel, ChatLinkType } from "../../chat/ChatDefine"
import { MarryEventDefine } from "../MarryDefine"
import { MarryDialogDataCache } from "../MarryDialogDataCache"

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
  readonly #cache = IS(MarryDialogDataCache)

  override onInit(): void {
    this.closesOn("btnCancel")
    this.onClick("btnSend", () => this.#send())
  }

  override registerUpdateHandler(): void {
    // If the player has found or lost a partner meanwhile, the open request is the wrong one.
    this.addEvent(MarryEventDefine.MARRY_STATUS_UPDATE, () => {
      if (this.need("txtProposal").active !== this.#isProposal) this.close()
    })
  }

  override onAfterOpen(): void {
    const isProposal = this.#isProposal
    this.need("txtProposal").active = isProposal
    this.need("txtDate").active = !isProposal
    const text = this.#cache.textForCouple(isProposal ? defaultTexts.proposal : defaultTexts.date)
    const box = this.need("edit", EditBox)
    box.placeholder = text
    box.text = text
  }

  get #isProposal(): boolean {
    return this.#cache.GetLoverId() !== 0
  }

  #send(): void {
    const box = this.need("edit", EditBox)
    const target = this.openArgs?.[0] || this.#cache.GetLoverId()
    if (!target || PlatformUtil.checkIsCurrentEditBox(box)) return
    const type = this.#isProposal ? ChatLinkType.MarryApply : ChatLinkType.DateApply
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
