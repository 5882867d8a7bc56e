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

/** The `code` of replies to a break-up. */
export enum BreakUpReply {
  Failed = 0,
  Done = 1,
}

/** The id of the last text in `Wedding_talk`. A dog reads the texts out. Those before the last are its quiz questions. */
export const LAST_WORD = 3
