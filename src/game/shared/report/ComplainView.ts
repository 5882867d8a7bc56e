/*
 * Leads the player from the notice of a ban to an appeal form and on to a thank-you page. Each
 * opening asks the server how many appeals it has, and the answer arrives as an event that sets
 * `#appeals`. That number blocks a second appeal, both at the button that opens the form and at
 * the one that sends it. The last page appears only after the server has answered a submission
 * made since the opening.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { Appeal } from "../../../config/contract/chat"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { EditBox } from "../../../engine/components/EditBox"
import { RichText } from "../../../engine/components/RichText"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { CommonEventDefine } from "../CommonDefine"

const CHAT_BAN = 16
const MAX_LENGTH = 50
/** Higher notices than this are read like paragraphs: four lines. */
const HIGH = 120

type PageName = "warnTip" | "inputMessage" | "endNode"

/** Shows a chat ban with its remaining time, and lets the player send one appeal. */
export class ComplainView extends BaseView {
  declare openArgs: [type?: number]
  /** Number of appeals that the server has received from the player. */
  #appeals = 0
  /**
   * Reset at each opening, so a late answer to an earlier submission updates the count but doesn't
   * turn the page.
   */
  #isSent = false
  #timer = 0

  override onInit(): void {
    this.closesOn("warnTip/btnEnsure", "inputMessage/btnCancel", "endNode/btnEnsure")
    this.onClick("warnTip/btnAppeal", () => {
      if (this.#appeals) this.#refuse(Texts.AlreadyAppealed)
      else this.#show("inputMessage")
    })
    this.onClick("inputMessage/btnEnsure", () => this.#submit())
    this.need("inputMessage/EditBox", EditBox).placeholder = GetLanguage_UI(Texts.AppealHint)
  }

  override registerUpdateHandler(): void {
    this.addEvent(CommonEventDefine.UPDATE_APPEAL_RESULT, this.#onAnswer)
  }

  override onAfterOpen(): void {
    const [type = CHAT_BAN] = this.openArgs
    roleControl.send_role_appeal_c2s(Appeal.Ask)
    this.#isSent = false
    this.#appeals = 0
    // The view may have been open already.
    this.removeTimer(this.#timer)
    this.need("inputMessage/EditBox", EditBox).text = ""
    this.#show("warnTip")
    // Only a chat ban has a countdown. Other types show a fixed text.
    if (type === CHAT_BAN) this.#countDown()
    else this.#warn(GetLanguage(Texts.ConductBan), true)
  }

  #countDown(): void {
    const end = ISN("ChatDataCache").GetIsBanRole(ISN("RoleDataCache").GetRoleId())
    // No end time means that the player isn't banned, so there is nothing to show.
    if (!end) {
      this.close()
      return
    }
    const update = () =>
      this.#warn(textWith(Texts.ChatBan, TimeUtil.formatTimeStringForSecond(end - TimeUtil.serverTime)))
    // Fills the text at once; the timer's first call comes later.
    update()
    // With an end of 1000 and a server time of 940, the timer gets 60 calls, one per second. A ban
    // that has just run out gets no timer.
    const seconds = end - TimeUtil.serverTime
    if (seconds > 0) this.#timer = this.addTimer(1, seconds, update)
  }

  /** Shows a notice. With `aligns`, a high one is aligned to the left. */
  #warn(text: string, aligns = false): void {
    const notice = this.need("warnTip/txtTip", RichText)
    notice.text = text
    // The height is read after the text is set, because it depends on the text. The countdown
    // doesn't pass `aligns` and stays centred.
    notice.horizontalAlign = aligns && notice.node.height > HIGH ? "left" : "center"
  }

  #submit(): void {
    const text = this.need("inputMessage/EditBox", EditBox).text
    // Checked again here, because the server's count may arrive while the form is already open.
    if (this.#appeals) this.#refuse(Texts.AlreadyAppealed)
    else if (!text) this.#refuse(Texts.AppealIsEmpty)
    else if (text.length > MAX_LENGTH) this.#refuse(Texts.UpTo50Characters)
    else {
      roleControl.send_role_appeal_c2s(Appeal.Submit, text)
      this.#isSent = true
    }
  }

  #onAnswer({ type, num }: Messages["role.role_appeal_s2c"]): void {
    this.#appeals = num
    // The answer to `Appeal.Ask` also comes here, but only updates the count.
    if (type === Appeal.Submit && this.#isSent) this.#show("endNode")
  }

  #refuse(text: Texts): void {
    tip(text)
  }

  #show(page: PageName): void {
    for (const name of ["warnTip", "inputMessage", "endNode"]) this.need(name).active = name === page
  }
}
