/*
 * Shows who has invited the player and sends the answers. Opening the view stores the time of the
 * visit, empties the list and requests the invitations, and the reply fills it. A row only sends
 * its answer; it disappears when the answer's event comes back and the view filters that person
 * out.
 */
import type { TanabataPerson } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { InvitationAnswer } from "../../../config/contract/eventGames"
import { StorageUtil } from "../../../core/util/StorageUtil"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { confirmWithYes, showCandidate } from "./people"
import { ActivityValentineEvent, invitationsSeen } from "./ValentineDefine"

/** Lists the received invitations. */
export class ActivityValentineSelectView extends BaseView {
  #list!: UIList<InvitationRow>
  #invitations: readonly TanabataPerson[] = []

  override onInit(): void {
    this.#list = this.addList("people/scroll", InvitationRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityValentineEvent.OnActivityQixiAskList, ({ ask_list }) => this.#show(ask_list))
    this.addEvent(ActivityValentineEvent.OnActivityQixiAsk, answer =>
      this.#show(this.#invitations.filter(({ role_id }) => role_id !== answer.role_id)),
    )
  }

  override onAfterOpen(): void {
    StorageUtil.set(invitationsSeen(), Math.floor(TimeUtil.serverTime))
    // #show turns the placeholder on for an empty list, so it has to be hidden after this call and
    // not before.
    this.#show([])
    // The placeholder appears only after an empty reply.
    this.need("people/nodeEmpty").active = false
    ISN("ActivityValentineControl").send_24_27()
  }

  #show(invitations: readonly TanabataPerson[]): void {
    this.#invitations = invitations
    // The list gets its own copy, so the invitations kept for filtering stay untouched.
    this.#list.datas = [...invitations]
    this.need("people/nodeEmpty").active = !invitations.length
  }
}

class InvitationRow extends ListItem<TanabataPerson> {
  override onInit(): void {
    // The person is read at the tap, so the answer goes to whoever the row shows then. Accepting
    // asks for confirmation, refusing is sent at once.
    const answer = (type: InvitationAnswer) => ISN("ActivityValentineControl").send_24_28(this.data.role_id, type)
    this.onClick("btnAccept", () => confirmWithYes(Texts.ShareGarden, () => answer(InvitationAnswer.Accept)))
    this.onClick("btnRefuse", () => answer(InvitationAnswer.Refuse))
  }

  override onRender(): void {
    showCandidate(this)
  }
}
