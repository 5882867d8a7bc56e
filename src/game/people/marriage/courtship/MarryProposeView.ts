import { Texts } from "../../../../../build/generated/texts"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { EditBox } from "../../../../engine/components/EditBox"
import { BaseView } from "../../../../ui/view/BaseView"
import { Channel, ChatLinkType } from "../../chat/ChatDefine"
import { MarryEventDefine } from "../MarryDefine"
import { MarryDialogDataCache } from "../MarryDialogDataCache"

/** What is asked, by whether the couple is of two genders or of one. */
const words = {
  date: [Texts.DateToFriendForTwo, Texts.DateToFriendForOne],
  proposal: [Texts.ProposalWithThousandCranes, Texts.ProposalWithTwoCranes],
}
/** The kind of text that the word filter is told: a private letter. */
const LETTER = 2

/** Writes the letter that asks for a date or, where there is a partner, for their hand. */
export class MarryProposeView extends BaseView {
  declare openArgs: [target?: number]
  readonly #cache = IS(MarryDialogDataCache)

  override onInit(): void {
    this.closesOn("btnCancel")
    this.onClick("btnSend", () => this.#send())
  }

  override registerUpdateHandler(): void {
    // If the two became partners meanwhile, or parted, this letter is out of date.
    this.addEvent(MarryEventDefine.MARRY_STATUS_UPDATE, () => {
      if (this.need("txtProposal").active !== this.#isProposal) this.close()
    })
  }

  override onAfterOpen(): void {
    const isProposal = this.#isProposal
    this.need("txtProposal").active = isProposal
    this.need("txtDate").active = !isProposal
    const text = this.#cache.wordingOf(isProposal ? words.proposal : words.date)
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
      (content, isFine) => {
        const letter = { player_id: ISN("RoleDataCache").GetRoleId(), content }
        if (isFine) ISN("ChatDataCache").SendShareData(type, letter, Channel.Private, target)
      },
      LETTER,
    )
    this.close()
  }
}
