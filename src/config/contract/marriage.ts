/** The relationship of a couple. */
export enum MarryRelationState {
  Single = 0,
  Dating = 1,
  Engaged = 2,
  Married = 3,
}

/** The stage of a wedding party. */
export enum WeddingStage {
  NotStart = 0,
  /** Announced. */
  previewStart = 1,
  /** The ceremony. */
  Main = 2,
  Question = 3,
  /** The feast. */
  SubMain = 4,
  End = 5,
  Over = 6,
}

/** Actions of the guests at a wedding party. */
export enum PartyAction {
  Cheer = 1,
  Fireworks = 2,
}

/** The groups of levels in `Favorability_level`. */
export enum FavorGroup {
  Friends = 1,
  Together = 2,
  Married = 3,
}

/** The id in `Marry` of the wedding without a party. It is paid with goods. */
export const QUIET_WEDDING = 1

// Goods ids
export const FLOWER = 1106
export const FIREWORK = 1107
export const SILVER = 1114

/** Id of the wedding clothes in `Skin`. */
export const WEDDING_CLOTHES = 14

/** The `code` of replies to a break-up. */
export enum BreakUpReply {
  Failed = 0,
  Done = 1,
}

/** The id of the last text in `Wedding_talk`. A dog reads the texts out. Those before the last are its quiz questions. */
export const LAST_WORD = 3

/** The `type` of a `Talk_stage` row. 1 to 3 offer the wedding with that id in `Marry`. */
export enum TalkStageType {
  Talk = 0,
  Quiet = 1,
  Garden = 2,
  Lanterns = 3,
  ChooseTime = 4,
  Booked = 5,
}

/** The `type` of a `Talk_option` row. */
export enum TalkOptionType {
  Close = 0,
  JumpStage = 1,
  OpenView = 2,
  ReserveWedding = 3,
  BuyWedding = 4,
  Confirm = 5,
}

/** The answer to a request for a date, a proposal, an invitation or a request for a divorce: `resp`. */
export enum MarryAnswer {
  No = 0,
  Yes = 1,
}

/** The state of an invitation to a wedding. */
export enum Invitation {
  None = -1,
  Sent = 0,
  Accepted = 1,
  Refused = 2,
}

/** The positions of the couple at the end of the ceremony, the left partner first. */
export const ALTAR = [
  { x: -80, y: 88 },
  { x: 80, y: 88 },
] as const

// Fields in the lists `ext` of messages, by key

/** `marry_status_s2c`: the couple. */
export const MarryStatusExtElemDefine = {
  1: "wedding_time_id",
  2: "wedding_type",
  3: "divorce_timeLeft",
  4: "lover_gender",
  5: "isWedding",
  6: "weddingDate",
} as const
/** `marry_scene_enter_s2c`: the wedding hall. */
export const MarryStageExtElemDefine = { 1: "cheerNum", 2: "fireNum", 3: "fire_max", 4: "isEnterMoney" } as const
/** `marry_party_info_s2c`: the party. */
export const MarryStateExtElemDefine = { 1: "invitationCard" } as const
/** `marry_photo_album_s2c`: a page of the album. */
export const MarryPhotoExtElemDefine = { 1: "haveMy" } as const
