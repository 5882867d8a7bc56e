import type { FriendRoleInfo, Messages, ShotChapter, ShotUnit } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { GlobalDefine } from "../../../base/GlobalDefine"

export { CardDeal, CardTab } from "../../../config/contract/moonCards"

/** Goods of the moon festival with a meaning of their own. */
export enum AutumnGoods {
  Ticket = 1040,
  Coin = 1041,
  /** Brings the pass experience. */
  PassItem = 1042,
  Pebble = 1043,
  Cracker = 1051,
}

/** Where the device remembers which gift the player has looked at. */
export const GIFT_SEEN = "ActivityAutumnGiftRed"

/** Under this number servers hide what invites friends. */
const INVITATIONS = 9
export const hidesInvitations = () => GlobalDefine.IS_APP || ISN("RoleDataCache").isHaveHideByType(INVITATIONS)

/** The cards that the festival lets players collect, in their order. */
export const CardItemList = [1045, 1046, 1047, 1048, 1049]

/** On `normalEvent`. */
export const ActivityAutumnEventDefine = {
  UpdateActCardInfo: event("UpdateActCardInfo"),
  UpdateActCardSearchRoleInfo: event<[found: readonly FriendRoleInfo[]]>("UpdateActCardSearchRoleInfo"),
  /** What has become of the cards that the chat offers. */
  UpdateCardChatInfo: event("UpdateCardChatInfo"),
}

/** Of the slingshot, on `normalEvent`. */
export const AutumnShotEvent = {
  OnAutumnShotInfoBack: event<[info: Messages["act.act_autumn_angry_bird_info_s2c"]]>("OnAutumnShotInfoBack"),
  OnAutumnShotFinish: event<[units: readonly ShotUnit[]]>("OnAutumnShotFinish"),
  OnAutumnShotPointFetch: event("OnAutumnShotPointFetch"),
  OnAutumnShotHistoryBack: event<[chapters: readonly ShotChapter[]]>("OnAutumnShotHistoryBack"),
  OnAutumnShotSwitch: event<[bullet: number]>("OnAutumnShotSwitch"),
}
