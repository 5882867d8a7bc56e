/*
 * Shows three tabs of possible partners and lets the player invite them. Choosing a tab sends a
 * request, and the reply is filtered, sorted and kept in #people, from which the list is filled.
 * An invitation goes out from a row after a confirmation, and the row changes only when the
 * server's answer arrives. News about the couple can close the view.
 */
import type { TanabataPerson } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { Candidates, PartnerState } from "../../../config/contract/eventGames"
import { StringUtil } from "../../../core/util/StringUtil"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { TabRow } from "../../../ui/widgets/TabRow"
import { confirmWithYes, showCandidate } from "./people"
import { ActivityValentineEvent } from "./ValentineDefine"

/** Lists players whom the player can invite as a partner. Closes when one of them has accepted. */
export class ActivityValentineInviteView extends BaseView {
  #list!: UIList<CandidateRow>
  #tabs!: TabRow<Candidates>
  #people: readonly TanabataPerson[] = []

  override onInit(): void {
    this.#list = this.addList("people/scroll", CandidateRow)
    this.#tabs = new TabRow(this, "tabs/tab", [Candidates.Equals, Candidates.Guild, Candidates.Strongest], tab =>
      this.#selectTab(tab),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityValentineEvent.OnActivityQixiInviteList, ({ type, teammate_list }) => {
      // A late reply for a tab that the player has already left would otherwise replace the people
      // of the current one.
      if (type !== this.#tabs.current) return
      // Only the list of the strongest can lose the player's own entry. For the other tabs self is
      // 0, which leaves real role ids alone.
      const self = type === Candidates.Strongest ? ISN("RoleDataCache").GetRoleId() : 0
      // The filter makes a new array, so sorting in place doesn't reorder the message.
      this.#people = teammate_list.filter(({ role_id }) => role_id !== self).sort(byAvailability)
      this.#show()
    })
    this.addEvent(ActivityValentineEvent.OnActivityQixiInvite, ({ role_id }) => {
      // Replaces the one person by a changed copy without sorting again, so the row stays where
      // the player tapped it.
      this.#people = this.#people.map(person =>
        person.role_id === role_id ? { ...person, status: PartnerState.Invited } : person,
      )
      this.#show()
    })
    this.addEvent(ActivityValentineEvent.OnActivityValentinePassInfo, () => {
      const { ta_id = 0, ta_name = "" } = ISN("ActivityValentineDataCache").getPassInfo() ?? {}
      // The event also comes with updates for players without a partner, and then the view has to
      // stay open.
      if (!ta_id) return
      tip(Texts.PartnerFound, StringUtil.asRichText(ta_name))
      this.close()
    })
  }

  override onAfterOpen(): void {
    // Clears the people of the last visit, which would otherwise show until the first reply.
    this.#people = []
    this.#show()
    // The placeholder appears only after an empty reply.
    this.need("people/nodeEmpty").active = false
    this.#selectTab(Candidates.Equals)
  }

  #selectTab(tab: Candidates): void {
    // Comes before the request, as the reply is compared with the current tab.
    this.#tabs.choose(tab)
    this.#list.toStart()
    ISN("ActivityValentineControl").send_24_25(tab)
  }

  #show(): void {
    this.#list.datas = [...this.#people]
    this.need("people/nodeEmpty").active = !this.#people.length
  }
}

/**
 * Compares players: first those who can be invited, then those who are online, by descending combat power. Offline
 * players follow by their last logout, the latest first.
 */
function byAvailability(a: TanabataPerson, b: TanabataPerson): number {
  // An offline_time of 1 marks a player who is online; other values are compared as logout times.
  const isOnline = ({ offline_time }: TanabataPerson) => Number(offline_time === 1)
  // The first difference that isn't 0 decides. A free player who logged out at 500, a free one
  // online and an invited one online are ordered as: free online, free offline, invited. Two
  // online players both have 1 as offline_time, so their power decides, and the role id breaks the
  // last tie.
  return (
    Number(a.status !== PartnerState.Free) - Number(b.status !== PartnerState.Free) ||
    isOnline(b) - isOnline(a) ||
    b.offline_time - a.offline_time ||
    b.power - a.power ||
    a.role_id - b.role_id
  )
}

class CandidateRow extends ListItem<TanabataPerson> {
  override onInit(): void {
    this.onClick("answers/btnInvite", () =>
      confirmWithYes(Texts.InviteToGarden, () => ISN("ActivityValentineControl").send_24_26(this.data.role_id)),
    )
  }

  override onRender({ status }: TanabataPerson): void {
    showCandidate(this)
    // All three are set each time, so the button disappears when a free person becomes an invited
    // one.
    this.need("answers/btnInvite").active = status === PartnerState.Free
    this.need("answers/imgInvited").active = status === PartnerState.Invited
    this.need("answers/imgTaken").active = status === PartnerState.Taken
  }
}
