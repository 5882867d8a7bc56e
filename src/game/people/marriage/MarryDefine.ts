import type { KV, Messages } from "../../../../build/generated/messages"
import { event } from "../../../base/event"
import {
  ALTAR,
  MarryPhotoExtElemDefine,
  MarryStageExtElemDefine,
  MarryStateExtElemDefine,
  MarryStatusExtElemDefine,
} from "../../../config/contract/marriage"

/** On `normalEvent`. */
export const MarryEventDefine = {
  /** Gifts in the wedding hall have appeared, or a player has opened one. */
  MARRY_BOX_SHOW: event("MARRY_BOX_SHOW"),
  /** The wedding hall is loaded and shown. Emitted at each opening. */
  MARRY_SCENE_LOAD_FINISH: event("MARRY_SCENE_LOAD_FINISH"),
  /** The state of the current party has arrived. */
  MARRY_PARTY_INFO: event("MARRY_PARTY_INFO"),
  /** The player's own look for weddings has changed. */
  MARRY_PARTY_FIGURE_CHANGE: event("MARRY_PARTY_FIGURE_CHANGE"),
  /** The points for fireworks at the current wedding have changed. */
  MARRY_FIRE_UPDATE: event("MARRY_FIRE_UPDATE"),
  /** The player's marital status has arrived. */
  MARRY_STATUS_UPDATE: event("MARRY_STATUS_UPDATE"),
  /** The player has booked a time for the wedding. */
  MARRY_PARTY_RESERVE_UPDATE: event("MARRY_PARTY_RESERVE_UPDATE"),
  /** The player has left a partner before the wedding. */
  MARRY_BREAK_UP: event("MARRY_BREAK_UP"),
  /** The player has started a divorce without the partner's consent. */
  MARRY_BREAK_UP_FORCE: event("MARRY_BREAK_UP_FORCE"),
  /** A question of the wedding's quiz has arrived, or its answer. */
  MARRY_MAIN_QUESTION: event("MARRY_MAIN_QUESTION"),
  /** The answer to the current question has arrived. Follows MARRY_MAIN_QUESTION. */
  MARRY_MAIN_QUESTION_ANSWER: event("MARRY_MAIN_QUESTION_ANSWER"),
  /** The stage of the wedding has arrived, or the number of the player's toasts or fireworks has changed. */
  MARRY_STAGE_STATE: event("MARRY_STAGE_STATE"),
  /** The player has entered the wedding hall. */
  MARRY_SCENE_ENTER: event("MARRY_SCENE_ENTER"),
  /** The matchmaker's dialogue has moved to another stage. */
  MARRY_DIALOG_STAGE_CHANGE: event("MARRY_DIALOG_STAGE_CHANGE"),
  /** A guest has made a toast or lit fireworks. */
  MARRY_OPERATE_CHANGE: event<[action: Messages["marry.marry_party_action_all_s2c"]]>("MARRY_OPERATE_CHANGE"),
  /** The times that are taken by other weddings have arrived. */
  MARRY_PARTY_RESERVE_LIST_UPDATE: event("MARRY_PARTY_RESERVE_LIST_UPDATE"),
  /** The invited guests and their answers have arrived. */
  MARRY_INVITE_FRIEND_LIST_UPDATE: event("MARRY_INVITE_FRIEND_LIST_UPDATE"),
  /** A page of the album has arrived. */
  MARRY_PHOTO_PAGE_UPDATE: event("MARRY_PHOTO_PAGE_UPDATE"),
  /** Says whether the player may enter the wedding hall. */
  MARRY_IS_CAN_ENTER: event<[answer: Messages["marry.marry_scene_status_s2c"]]>("MARRY_IS_CAN_ENTER"),
  /** The favor of friends, its rewards or the number of flowers left to buy have changed. */
  MARRY_FAVOR_FRIEND_INFO_UPDATE: event("MARRY_FAVOR_FRIEND_INFO_UPDATE"),
  /** The player has bought flowers. */
  MARRY_FAVOR_FRIEND_BUY_FLOWER: event("MARRY_FAVOR_FRIEND_BUY_FLOWER"),
  /** The rewards for a friend's favor have arrived. */
  MARRY_FAVOR_FRIEND_INFO_DETAIL_UPDATE: event<[answer: Messages["marry.favor_reward_info_s2c"]]>(
    "MARRY_FAVOR_FRIEND_INFO_DETAIL_UPDATE",
  ),
  /** The start of the marriage and the time of its next reward have arrived. */
  MARRY_FAVOR_MARK_INFO_UPDATE: event<[answer: Messages["marry.marry_mark_info_s2c"]]>("MARRY_FAVOR_MARK_INFO_UPDATE"),
  /** Several features request levels: compare `role_id`. */
  MARRY_FAVOR_FRIEND_LV_BACK: event<[answer: Messages["marry.favor_friend_lv_s2c"]]>("MARRY_FAVOR_FRIEND_LV_BACK"),
  /** The ring has gained experience. If it is enough for a new level, MARRY_RING_INFO_UPDATE follows. */
  MARRY_RING_ADD_EXP: event("MARRY_RING_ADD_EXP"),
  /** The player wears another ring. */
  MARRY_RING_USE_CHANGE: event("MARRY_RING_USE_CHANGE"),
  /** The state of all rings has arrived. */
  MARRY_RING_INFO_UPDATE: event("MARRY_RING_INFO_UPDATE"),
  /** The player uses another skill of the rings. */
  MARRY_RING_SKILL_USE_CHANGE: event("MARRY_RING_SKILL_USE_CHANGE"),
  /** True when the names in the hall are hidden. */
  MARRY_SHOW_NAME_STATE: event<[areHidden: boolean]>("MARRY_SHOW_NAME_STATE"),
}

/** The rows of `Talk_stage` with which the matchmaker begins. Her options lead to further rows. */
export enum MarryInitDialogStage {
  Normal = 1,
  Dating = 2,
  Engaged = 3,
  WeddingDate = 8,
  Wedding = 10,
  Marry = 11,
  MarryFinish = 14,
  Divore = 15,
  MarryWeddingDate = 17,
  MarryWedding = 18,
  isWedding = 25,
}

/** The prefab of the hall, by the id in `Marry`. 0: the empty hall. */
export const MarryMap: Readonly<Record<number, string>> = {
  0: "ui/module/marry/MarryMapScene_1",
  2: "ui/module/marry/MarryMapScene_1",
  3: "ui/module/marry/MarryMapScene_2",
}

const aisle = {
  from: [
    { x: -660, y: 88 },
    { x: 660, y: 88 },
  ],
  to: ALTAR,
} as const

/** Start and end positions of the couple, the left partner first, by the id in `Marry`. */
export const BridPos: Readonly<Record<number, typeof aisle>> = { 2: aisle, 3: aisle }

/** Converts the pairs of a record to named fields. Unknown keys are left out. */
function readExt<Name extends string>(names: Readonly<Record<number, Name>>, ext: readonly KV[]) {
  return Object.fromEntries(ext.flatMap(({ k, v }) => (names[k] ? [[names[k], v]] : []))) as { [N in Name]?: number }
}

export const readStatusExt = (ext: readonly KV[]) => readExt(MarryStatusExtElemDefine, ext)
export const readStageExt = (ext: readonly KV[]) => readExt(MarryStageExtElemDefine, ext)
export const readStateExt = (ext: readonly KV[]) => readExt(MarryStateExtElemDefine, ext)
export const readPhotoExt = (ext: readonly KV[]) => readExt(MarryPhotoExtElemDefine, ext)

export const RING_RED = "marry_ring_upgrade_active"
