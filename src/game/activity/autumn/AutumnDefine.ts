import type { FriendRoleInfo, Messages, ShotChapter, ShotUnit } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { HiddenPart } from "../../../config/contract/functions"

/** Pictures of the moon festival's cards in the atlas "autumn2", by goods id. */
export const CardItemIcon: Readonly<Record<number, string>> = {
  1045: "zq_icon01_hua",
  1046: "zq_icon02_hao",
  1047: "zq_icon03_yue",
  1048: "zq_icon04_yuan",
  1049: "zq_icon05_ye",
}

/** Storage key for the last round whose gift the player has seen. */
export const GIFT_SEEN = "ActivityAutumnGiftRed"

/** Whether the buttons that invite friends are hidden. */
export const hidesInvitations = () =>
  GlobalDefine.IS_APP || ISN("RoleDataCache").isHaveHideByType(HiddenPart.Invitations)

/** Events about card trades, emitted on `normalEvent`. */
export const ActivityAutumnEventDefine = {
  /** Offers or requests for moon cards have changed, or how many the player can still send. */
  UpdateActCardInfo: event("UpdateActCardInfo"),
  /** The search for a player has a result. */
  UpdateActCardSearchRoleInfo: event<[found: readonly FriendRoleInfo[]]>("UpdateActCardSearchRoleInfo"),
  /** The states of the card trades in the chat have changed. */
  UpdateCardChatInfo: event("UpdateCardChatInfo"),
}

/** Events of the slingshot, emitted on `normalEvent`. */
export const AutumnShotEvent = {
  /** The state of the moon festival's slingshot has arrived. */
  OnAutumnShotInfoBack: event<[info: Messages["act.act_autumn_angry_bird_info_s2c"]]>("OnAutumnShotInfoBack"),
  /** The server has confirmed a shot. `units` are the targets with their hit points. */
  OnAutumnShotFinish: event<[units: readonly ShotUnit[]]>("OnAutumnShotFinish"),
  /** A reward for points was claimed. */
  OnAutumnShotPointFetch: event("OnAutumnShotPointFetch"),
  /** The results of the finished levels have arrived. */
  OnAutumnShotHistoryBack: event<[chapters: readonly ShotChapter[]]>("OnAutumnShotHistoryBack"),
  /** The player has chosen other ammunition. */
  OnAutumnShotSwitch: event<[bullet: number]>("OnAutumnShotSwitch"),
}
