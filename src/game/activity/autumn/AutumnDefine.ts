import type { FriendRoleInfo, Messages, ShotChapter, ShotUnit } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { GlobalDefine } from "../../../base/GlobalDefine"

export { CardDeal, CardTab } from "../../../config/contract/moonCards"

/** Goods of the moon festival that the code refers to. */
export enum AutumnGoods {
  Ticket = 1040,
  Coin = 1041,
  /** Can be exchanged for pass experience. */
  PassItem = 1042,
  Pebble = 1043,
  Cracker = 1051,
}

/** Storage key for the last round whose gift the player has seen. */
export const GIFT_SEEN = "ActivityAutumnGiftRed"

/** The type with which servers hide buttons that invite friends. */
const INVITATIONS = 9
/** Whether the buttons that invite friends are hidden. */
export const hidesInvitations = () => GlobalDefine.IS_APP || ISN("RoleDataCache").isHaveHideByType(INVITATIONS)

/** The ids of the cards that players collect, in display order. */
export const CardItemList = [1045, 1046, 1047, 1048, 1049]

/** Events about card trades, emitted on `normalEvent`. */
export const ActivityAutumnEventDefine = {
  UpdateActCardInfo: event("UpdateActCardInfo"),
  UpdateActCardSearchRoleInfo: event<[found: readonly FriendRoleInfo[]]>("UpdateActCardSearchRoleInfo"),
  /** The states of the card trades in the chat have changed. */
  UpdateCardChatInfo: event("UpdateCardChatInfo"),
}

/** Events of the slingshot, emitted on `normalEvent`. */
export const AutumnShotEvent = {
  OnAutumnShotInfoBack: event<[info: Messages["act.act_autumn_angry_bird_info_s2c"]]>("OnAutumnShotInfoBack"),
  OnAutumnShotFinish: event<[units: readonly ShotUnit[]]>("OnAutumnShotFinish"),
  OnAutumnShotPointFetch: event("OnAutumnShotPointFetch"),
  OnAutumnShotHistoryBack: event<[chapters: readonly ShotChapter[]]>("OnAutumnShotHistoryBack"),
  OnAutumnShotSwitch: event<[bullet: number]>("OnAutumnShotSwitch"),
}
