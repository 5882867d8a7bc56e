/*
 * Shows the guild's line-up on a road and lets permitted players reorder it. `#members` keeps the
 * list as the server sent it last, and `#moved` lays the unsaved places over it; `orderOf`
 * combines the two for drawing, sorting and saving. Moves stay in the view until `#save` sends
 * them, and they are dropped when a different line-up arrives, the right to change it ends or the
 * window closes.
 */
import type { GvGRoadMember } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { PermissionType } from "../../../../config/contract/guild"
import { GvGLine, GvGRed, GvGStep } from "../../../../config/contract/guildWar"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { TYPE_CANCEL, TYPE_CLOSE, TYPE_YES } from "../../../shared/message/BoxTipDefine"
import { GuildEventDefine } from "../../guild/GuildDefine"
import { GvGEventDefine } from "../GvGDefine"
import { showFighter } from "../showFighter"
import { roadName } from "./roadNames"

/**
 * Places count from 1 at the top, so moving up lowers the number.
 */
const UP = -1
const DOWN = 1

class MemberRow extends ListItem<GvGRoadMember, GvGRoadInfoView> {
  override onInit(): void {
    this.onClick("btnUp", () => this.view.changeRoleOrder(this.data, UP))
    this.onClick("btnDown", () => this.view.changeRoleOrder(this.data, DOWN))
  }

  override onRender(member: GvGRoadMember): void {
    const place = this.view.orderOf(member)
    showFighter(this.view, this.node, member)
    this.need("txtOrder", Label).text = String(place)
    // The first has nobody above and the last nobody below, provided that the places run from 1 to
    // `count`.
    this.need("btnUp").active = this.view.canAdjust && place > 1
    this.need("btnDown").active = this.view.canAdjust && place < this.view.count
  }
}

/** The line-up of the player's guild on a road. Officers can change its order. */
export class GvGRoadInfoView extends BaseView {
  declare openArgs: [road: number]
  readonly #data = ISN("GvGDataCache")
  #members: readonly GvGRoadMember[] = []
  /** Unsaved new places, by role id. */
  readonly #moved = new Map<number, number>()
  /**
   * Stays true when moves have cancelled each other out. `#save` notices this by comparing the
   * places.
   */
  #hasUnsavedMoves = false
  /** The dialog that asks whether to save is open. */
  #isAsking = false
  /** The server's step for which the line-up was requested last. */
  #requestedStep = 0
  #list!: UIList<MemberRow>

  /**
   * Worked out on each use, since the step and the player's permission can both change while the
   * window is open.
   */
  get canAdjust(): boolean {
    return this.#data.step === GvGStep.Adjust && ISN("GuildDataCache").CheckPermissioByType(PermissionType.EditGvg)
  }

  get count(): number {
    return this.#members.length
  }

  get #road(): number {
    return this.openArgs[0]
  }

  override onInit(): void {
    this.onClick("root/buttons/btnJoin", () => ISN("GvGControl").reqGvGSelectRoad(this.#road))
    this.onClick("root/buttons/btnSave", () => this.#save())
    this.onClick("root/buttons/btnExchange", () => {
      // An exchange sends the members to another road, so unsaved moves would no longer fit the
      // line-up shown here.
      if (this.#hasUnsavedMoves) tip(Texts.SaveTheLineUpFirst)
      else uiMgr.openView("GvGRoadExchangeView", this.#road)
    })
    this.#list = this.addList("root/members/scroll", MemberRow)
  }

  /**
   * Closes at once if nothing is unsaved. Otherwise a box asks: yes saves and closes, cancel
   * closes without saving, and any other answer leaves the window open with its moves.
   */
  override leave(): void {
    if (!this.#hasUnsavedMoves) {
      this.close()
      return
    }
    this.#isAsking = true
    ISN("MessageView").showBoxTip({
      tip: GetLanguage(Texts.AskToSaveLineUp),
      func: answer => {
        this.#isAsking = false
        // Saving has to come first, because closing drops the moves.
        if (answer === TYPE_YES) this.#save()
        if (answer === TYPE_YES || answer === TYPE_CANCEL) this.close()
      },
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_INFO_UPDATE, () => {
      // Requests the line-up once for each new `factStep`. Other updates just redraw the window.
      const { factStep, step } = this.#data
      // When line-ups begin, members without a road have been assigned one.
      if (factStep !== this.#requestedStep && step <= GvGStep.Waiting) this.#request()
      this.#show()
    })
    this.addEvent(GvGEventDefine.GVG_ROAD_INFO_UPDATE, (road, isChanged, members = []) => {
      if (road !== this.#road) return
      // An update without a change leaves the members alone and so keeps the unsaved moves.
      if (isChanged) this.#setMembers(members)
      this.#show()
    })
    this.addEvent(GvGEventDefine.GVG_ROAD_INFO_BACK, (type, road, members) => {
      // The enemy's line-ups and those of other roads arrive through the same event.
      if (type !== GvGLine.Own || road !== this.#road) return
      // A repeated request after a lost connection must not drop unsaved moves.
      if (!this.#isUnchanged(members)) this.#setMembers(members)
      this.#showList()
    })
    // Members can be appointed or dismissed as officers.
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.need("root/imgTitle/txtTitle", Label).text = roadName(this.#road)
    this.#request()
    this.#show()
  }

  override onBeforeClose(): void {
    // The window can also close while the box is open, for example because the step has changed.
    // For `TYPE_CLOSE` the callback neither saves nor closes.
    if (this.#isAsking) ISN("MessageView").closeBoxTip(TYPE_CLOSE)
    this.#setMembers([])
  }

  orderOf({ role_id, order }: GvGRoadMember): number {
    return this.#moved.get(role_id) ?? order
  }

  /** Exchanges a member with the next one above (`step` -1) or below (1). */
  changeRoleOrder(member: GvGRoadMember, step: number): void {
    // Neighbours are found by their current places, unsaved moves included. With A, B and C at 1,
    // 2 and 3, moving C up gives C 2 and B 3. Moving it up again finds A at 1 and gives C 1 and A
    // 2, so the order is C, A, B. At either end there is no neighbour and nothing changes.
    const place = this.orderOf(member)
    const neighbour = this.#members.find(other => this.orderOf(other) === place + step)
    if (!neighbour) return
    this.#hasUnsavedMoves = true
    this.#moved.set(member.role_id, place + step)
    this.#moved.set(neighbour.role_id, place)
    this.#showList()
  }

  #request(): void {
    // Remembered so that the next update with the same step doesn't repeat the request.
    this.#requestedStep = this.#data.factStep
    ISN("GvGControl").reqGvGRoadInfo(GvGLine.Own, this.#road)
    if (this.canAdjust) ISN("GvGControl").reqGvGCancelRedPoint(GvGRed.LineUps)
  }

  /** Whether the same members stand in the same places as in the list received last. */
  #isUnchanged(members: readonly GvGRoadMember[]): boolean {
    // Compares what the server sent, not the unsaved places. The lengths have to match as well,
    // because `every` alone would not notice a member who is missing from the new list.
    const places = new Map(this.#members.map(({ role_id, order }) => [role_id, order]))
    return members.length === places.size && members.every(({ role_id, order }) => places.get(role_id) === order)
  }

  #setMembers(members: readonly GvGRoadMember[]): void {
    this.#members = members
    // The moves belong to the old list. Kept for a new one, they could put two members in the same
    // place.
    this.#dropMoves()
  }

  #dropMoves(): void {
    this.#moved.clear()
    this.#hasUnsavedMoves = false
  }

  #show(): void {
    const { step, myRoad } = this.#data
    if (step > GvGStep.Waiting) {
      this.close()
      return
    }
    const isReady = step === GvGStep.Ready
    const { canAdjust } = this
    // Moves that can no longer be saved go before the list is drawn, so the rows return to the
    // server's order.
    if (!canAdjust) this.#dropMoves()
    // Joining is offered in step `Ready` on roads other than the player's own. On the own road the
    // mark appears instead of the button.
    this.need("root/buttons/btnJoin").active = isReady && myRoad !== this.#road
    this.need("root/buttons/btnJoin/red").active = this.#data.getSelectRoadRedPoint() > 0
    this.need("root/buttons/imgUsed").active = isReady && myRoad === this.#road
    this.need("root/buttons/btnSave").active = canAdjust
    this.need("root/buttons/btnExchange").active = canAdjust
    // Without buttons the window is shorter.
    this.need("root/buttons").active = isReady || canAdjust
    this.need("root/hints/order").active = canAdjust
    this.need("root/hints/look").active = !canAdjust
    this.#showList()
  }

  #showList(): void {
    // Sorts a copy, because `#members` is read-only and keeps the server's order.
    this.#list.datas = [...this.#members].sort((a, b) => this.orderOf(a) - this.orderOf(b))
  }

  /** Sends the moves. If all members are back in their places, there is nothing to send. */
  #save(): void {
    if (!this.#hasUnsavedMoves) return
    // Members who were moved and moved back still have an entry in `#moved`, but it equals their
    // old place, so they are left out. If C went from 3 to 1 past A and B, all three are sent: C
    // 1, A 2 and B 3.
    const changed = this.#members.filter(member => this.orderOf(member) !== member.order)
    if (changed.length) {
      const places = changed.map(member => ({ k: member.role_id, v: this.orderOf(member) }))
      // The moves aren't dropped here, so the rows keep the new order until the server's changed
      // line-up replaces it.
      ISN("GvGControl").reqGvGRoadChange(this.#road, places)
    } else this.#dropMoves()
  }
}
