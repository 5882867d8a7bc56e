/*
 * Shows the outcome of a won team fight from the arguments that `TeamControl` passes to it. The
 * slots are built once in `onInit` and refilled at each opening, where the reward type selects the
 * title and the line about the gate or the help. Each member who is neither the player nor a
 * friend gets a button for a friend request. `#showButtons` reads the members from the slots, so
 * it runs after they are filled, and again whenever friend data arrives.
 */
import type { Reward, TeamMember } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { FriendDealType } from "../../../config/contract/friends"
import { MAX_DEFENCE, TEAM_SIZE, TeamReward } from "../../../config/contract/team"
import { goodsPairs } from "../../../config/pairs"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewType } from "../../../ui/view/ViewDefine"
import { FriendDefine } from "../../people/friend/FriendDefine"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { TeamSlot } from "./TeamSlot"

/** [least remaining defence, bonus] */
const bonuses = [
  [10, "+100%"],
  [7, "+50%"],
  [4, "+20%"],
] as const

/** Shows a team's victory: the rewards, the gate's remaining defence and the members. */
export class RewardGetView extends BaseView {
  declare openArgs: [type: number, rewards: readonly Reward[], members: readonly TeamMember[], defence: number]
  override viewType = ViewType.TopView
  override poolTime = 3000
  #goods!: ItemSlots
  #slots: TeamSlot[] = []
  /** Ids of members to whom a friend request was sent. */
  readonly #requested = new Set<number>()

  override onInit(): void {
    this.#goods = new ItemSlots(this, this.need("root/Node/rewards"))
    for (let place = 0; place < TEAM_SIZE; place++) {
      const node = this.need(`root/nodeTeamShow/NodeMember${place}`)
      const slot = new TeamSlot(this, node, { closesForCard: true })
      this.#slots.push(slot)
      // The handler reads the member at the time of the tap, since the slot is refilled at each
      // opening. The member exists then, because `#showButtons` hides the button of an empty slot.
      this.onClick(`root/nodeTeamShow/NodeMember${place}/btnAdd`, () => this.#befriend(slot.member!.role_id))
    }
  }

  override registerUpdateHandler(): void {
    this.addEvent(FriendDefine.FriendInfoBack, this.#showButtons)
  }

  override onAfterOpen(): void {
    const [type, rewards, members, defence] = this.openArgs
    // Requests are remembered for one opening only, so the next one offers the button afresh.
    this.#requested.clear()
    this.need("root/title/txtTitle", Label).text = GetLanguage(
      type === TeamReward.Ticket ? Texts.TheGateHeld : type === TeamReward.Help ? Texts.ThankYou : Texts.Won,
    )
    this.need("root/gate").active = type === TeamReward.Ticket
    this.need("root/txtHelped").active = type === TeamReward.Help
    this.need("root/gate/txtDefence", Label).text = format("%s/%s", defence, MAX_DEFENCE)
    // The first match counts, so `bonuses` must stay in descending order. A defence of 8 fails 10
    // but reaches 7 and gives "+50%"; a defence of 3 reaches none and leaves the text empty.
    this.need("root/gate/txtBonus", Label).text = bonuses.find(([least]) => defence >= least)?.[1] ?? ""
    this.#goods.show(goodsPairs(rewards))
    for (const [place, slot] of this.#slots.entries()) {
      // A team with fewer members than slots leaves the remaining places hidden.
      slot.node.active = !!members[place]
      slot.show(members[place])
    }
    this.#showButtons()
  }

  #showButtons(): void {
    const friends = ISN("FriendModel")
    for (const [place, { member, isOwn }] of this.#slots.entries()) {
      const path = `root/nodeTeamShow/NodeMember${place}/btnAdd`
      const isRequested = !!member && this.#requested.has(member.role_id)
      // The button stays visible after a request, with another label, until the player counts as a
      // friend.
      this.need(path).active = !!member && !isOwn && !friends.IsFriend(member.role_id)
      this.need(`${path}/Label`, Label).text = isRequested ? GetLanguage(Texts.Asked) : GetLanguage(Texts.Befriend)
    }
  }

  #befriend(roleId: number): void {
    // A repeated tap only shows a hint and sends nothing.
    if (this.#requested.has(roleId)) {
      tip(Texts.YouHaveAskedAlready)
      return
    }
    this.#requested.add(roleId)
    ISN("FriendControl").reqDealFriend(FriendDealType.AddFriend, roleId)
  }
}
