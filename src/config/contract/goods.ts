/** Goods ids that the code refers to. */
export enum ItemIdDefine {
  Gold = 1,
  Diamond = 2,
  Experience = 3,
  GuildExp = 8,
  /** Cash vouchers, in hundredths. */
  FakeRechare = 999,
  TreasureBox = 1001,
  ArenaTicket = 1006,
}

/** Kinds of goods: `type` of `Goods`. */
export enum GoodsType {
  Normal = 1,
  Equip = 2,
  Skill = 3,
  Pet = 4,
  Skin = 5,
  Privilege = 6,
  Dress = 11,
  Fate = 12,
  /** Gives goods from a drop group of `Output`. */
  Group = 13,
  /** Gives one of several goods that the player chooses. */
  Choice = 20,
  Mount = 27,
  Artifact = 28,
  Wing = 32,
}

/** Where a reward comes from: `type` of `goods.goods_show_s2c`. For all other sources the local world sends 0. */
export enum RewardSource {
  TreasureBox = 1001007,
  FarmTheft = 10400005,
}

/** The ticket of the team dungeon. */
export const ROPE = 1009
/** The ticket of the team dungeon for helping others without a `ROPE`. */
export const KNOT = 1010

/** The item that gives experience to artifacts. */
export const WHETSTONE = 1017
/** The item that gives experience to gems. */
export const CLOTH = 1141

/** The item that raises the level of mounts. */
export const OATS = 1008
/** The item that raises the level of mounts' talents. */
export const HORSESHOE = 1025

/** The item that raises feathers. */
export const FEATHER_ITEM = 1084
/** The item that pays for talents of wings. */
export const TALENT_ITEM = 1085

/** Goods with lower ids are currencies. They are part of the hero's record and not of the bag. */
export const FIRST_ITEM = 1000

/** What a request composes: the material of skills or of pets. */
export enum ComposeKind {
  Skills = 0,
  Pets = 1,
}

/** Whether a request composes the material of one skill or pet, or all of it. */
export enum ComposeAmount {
  One = 0,
  All = 1,
}
