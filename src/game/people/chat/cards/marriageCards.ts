/*
 * Fills the chat's letters about dating, marriage, weddings and divorce, and handles their
 * answers. `fill` gets the text from the subclass's `textOf`, keeps it in `txtContent` and shows
 * it; a tap on the button passes the current message to `answer`. Applications and invitations
 * open a window with the kept text, a divorce request asks in a box and sends the choice to the
 * server.
 */
import { Texts } from "../../../../../build/generated/texts"
import { MarryAnswer } from "../../../../config/contract/marriage"
import { textWith } from "../../../../core/util/textWith"
import { TYPE_CANCEL, TYPE_YES } from "../../../shared/message/BoxTipDefine"
import type { ChatMessage } from "../ChatDefine"
import { ChatShareMessageView } from "./ChatShareMessageView"

type Link = ChatMessage["links"][number]

/** A letter from one player to another, with a button to answer it. */
abstract class LetterCard extends ChatShareMessageView {
  /**
   * Name of the text's node in the layout. A subclass whose layout names it differently must
   * override this.
   */
  protected readonly label: string = "Label"
  txtContent = ""

  protected abstract textOf(link: Link): string
  protected abstract answer(message: ChatMessage): void

  protected override onInit(): void {
    this.onClick("receiveBtn", () => this.answer(this.poolInfo))
  }

  /**
   * Players can't answer their own letters, so those show no button. It is set both ways, as the
   * card may have shown another message before.
   */
  protected override fill(link: Link, { is_my }: ChatMessage): void {
    this.txtContent = this.textOf(link)
    this.write(this.label, this.txtContent)
    this.need("receiveBtn").active = !is_my
  }
}

/** An applicant's letter. A tap on its button opens the answer window. */
abstract class ApplicationCard extends LetterCard {
  protected override textOf({ string_list }: Link): string {
    return string_list[0] ?? ""
  }

  /**
   * Without a link `Number(undefined)` is NaN, which equals no id, so no window opens.
   */
  protected override answer({ is_my, role_id, links: [link] }: ChatMessage): void {
    // The link must name the sender of the message, otherwise it could be forged.
    if (!is_my && Number(link?.args_list[0]) === role_id) uiMgr.openView("MarryAcceptView", role_id, this.txtContent)
  }
}

export class DateApply extends ApplicationCard {
  protected override readonly label = "txtContent"
}

export class MarryApply extends ApplicationCard {}

/** Texts for couples of the same gender, and for others. */
const invitations = [Texts.BondInvitationCard, Texts.WeddingInvitationCard]

export class WeddingInvite extends LetterCard {
  /**
   * `args_list` [2, "Ida", "Odo"] and `string_list` ["20:00"] give the bond text with "20:00",
   * "Ida" and "Odo". A kind of 1 gives the wedding text.
   */
  protected override textOf({ args_list: [kind, self, lover], string_list: [time] }: Link): string {
    return textWith(invitations[kind === 1 ? 1 : 0]!, time, self, lover)
  }

  protected override answer({ is_my, role_id }: ChatMessage): void {
    if (!is_my) uiMgr.openView("MarryWeddingAcceptView", role_id, this.txtContent)
  }
}

export class DivoreApply extends LetterCard {
  protected override textOf(): string {
    return GetLanguage(Texts.DivorceRequest)
  }

  protected override answer(): void {
    const answers: Readonly<Partial<Record<string, MarryAnswer>>> = {
      [TYPE_YES]: MarryAnswer.Yes,
      [TYPE_CANCEL]: MarryAnswer.No,
    }
    // Results other than yes and cancel send nothing. The comparison with undefined lets an answer
    // with the value 0 through.
    const func = (result: string) => {
      const choice = answers[result]
      if (choice !== undefined) ISN("MarryControl").send_marry_divorce_resp_c2s(choice)
    }
    ISN("MessageView").showBoxTip({ tip: GetLanguage(Texts.DivorceRequest), func })
  }
}
