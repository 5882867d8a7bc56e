import type { Messages, RedBagInfo } from "../../../../../build/generated/messages"
import { OWN_ENVELOPE, RedBagReply, RedBagState } from "../../../../config/contract/chat"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { ChatEventDefine } from "../ChatDefine"

type Envelopes = Map<number, RedBagInfo>

/** Stores red envelopes: the player's own that aren't sent yet, and those that can be grabbed. */
export abstract class RedBagCache {
  redBagSendDict: Envelopes = new Map()
  redBagGrabDict: Envelopes = new Map()
  /** The envelopes that the list window shows. */
  redBagShowSendDict: Envelopes = new Map()
  redBagShowGrabDict: Envelopes = new Map()
  /** Whether the server has sent them since the window opened. */
  hasShownEnvelopes = false
  /** The latest envelopes that the server has pushed, until the player has seen them. */
  newRedBag: RedBagInfo | undefined
  newGrabRedBag: RedBagInfo | undefined
  isClickedGrabRed = false

  abstract GetChatRed(): number

  /** Returns undefined for envelopes that the server no longer lists. */
  GetRedBagById(id: number): RedBagInfo | undefined {
    return this.redBagGrabDict.get(id) ?? this.redBagSendDict.get(id)
  }

  /** Returns the envelopes to grab for type 0, and the player's own for type 1. */
  GetRedBagDictByType(type: number): ReadonlyMap<number, RedBagInfo> {
    return type ? this.redBagShowSendDict : this.redBagShowGrabDict
  }

  GetSendRedBagRed(): number {
    return this.newRedBag && !isOver(this.newRedBag) ? 1 : 0
  }

  /** After the player has opened the list, only new envelopes count for the red dot. */
  GetGrabRedBagRed(): number {
    const waiting = this.isClickedGrabRed ? [this.newGrabRedBag] : [...this.redBagGrabDict.values()]
    return waiting.some(envelope => envelope?.state === RedBagState.UnClaimed && !isOver(envelope)) ? 1 : 0
  }

  GetRedBagRed(): number {
    return this.GetSendRedBagRed() + this.GetGrabRedBagRed()
  }

  SetNewSendRedBagEmpty(): void {
    this.newRedBag = undefined
  }

  SetNewGrabRedBagEmpty(): void {
    this.newGrabRedBag = undefined
    this.isClickedGrabRed = true
  }

  UpdateRedBagInfo({ send_list, grab_list }: Messages["red.red_all_list_s2c"]): void {
    this.redBagSendDict = byId(send_list)
    this.redBagGrabDict = byId(grab_list)
    // The latest envelope may be from a guild that the player has left.
    if (this.newGrabRedBag && !this.redBagGrabDict.has(this.newGrabRedBag.id)) this.newGrabRedBag = undefined
    normalEvent.emit(ChatEventDefine.UpdateRedBagList)
  }

  UpdateShowRedBagInfo({ send_list, grab_list }: Messages["red.red_brief_list_s2c"]): void {
    this.redBagShowSendDict = byId(send_list)
    this.redBagShowGrabDict = byId(grab_list)
    this.hasShownEnvelopes = true
    for (const envelope of send_list) this.redBagSendDict.set(envelope.id, envelope)
    for (const envelope of grab_list) this.redBagGrabDict.set(envelope.id, envelope)
    normalEvent.emit(ChatEventDefine.UpdateRedBagList)
  }

  UpdateRedBagBySend(reply: Messages["red.red_send_s2c"]): void {
    const { code, id, red } = reply
    if (code || !red) return
    this.redBagSendDict.delete(id)
    this.redBagShowSendDict.delete(id)
    if (this.newRedBag?.id === id) this.newRedBag = undefined
    this.redBagGrabDict.set(red.id, red)
    normalEvent.emit(ChatEventDefine.UpdateRedBagList)
    normalEvent.emit(ChatEventDefine.ShowRedBagInChat, reply)
    uiMgr.close("RedBagListView")
  }

  UpdateRedBagByGrab({ code, red_envelope }: Messages["red.red_grab_s2c"]): void {
    if (!red_envelope) return
    if (this.newGrabRedBag?.id === red_envelope.id) this.newGrabRedBag = undefined
    for (const envelopes of [this.redBagGrabDict, this.redBagShowGrabDict])
      if (code === RedBagReply.Gone) envelopes.delete(red_envelope.id)
      else envelopes.set(red_envelope.id, red_envelope)
    if (code !== RedBagReply.Gone) uiMgr.openView("RedBagShowView", red_envelope)
    normalEvent.emit(ChatEventDefine.UpdateRedBagList)
  }

  /** Handles an envelope that the server has pushed. */
  UpdateRedBagPop({ type, red }: Messages["red.red_pop_s2c"]): void {
    if (!red) return
    if (type === OWN_ENVELOPE) this.newRedBag = red
    else this.newGrabRedBag = red
    if (!this.redBagGrabDict.has(red.id)) {
      this.redBagGrabDict.set(red.id, red)
      normalEvent.emit(ChatEventDefine.UpdateRedBagList)
    }
  }
}

/** Whether an envelope can no longer be sent or opened. */
export function isOver({ expiry_time }: RedBagInfo): boolean {
  return expiry_time <= TimeUtil.serverTime
}

function byId(list: readonly RedBagInfo[]): Envelopes {
  return new Map(list.map(envelope => [envelope.id, envelope]))
}
