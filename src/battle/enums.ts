import { event } from "../base/event"
import type { CombatEntry, PlayerData, ServerHpState } from "./runner/BattleData"
import type { Unit } from "./unit/Unit"
import type { UnitLivesBoss } from "./unit/UnitLivesBoss"

/** Enumerations and events of fights. Tables, servers and stored fights use the same numbers. */

/** Fight modes. `Legacy` and `SeasonPvp` have no rules and can't be played. */
export enum ChapterType {
  Main = 1,
  Coin = 2,
  Diamond = 3,
  Legacy = 4,
  Arena = 5,
  Solo = 6,
  Team20 = 7,
  Team3 = 8,
  Mount = 9,
  Farm = 10,
  Fate = 11,
  RoleSolo = 12,
  WorldBoss = 13,
  Gvg = 14,
  CrossPvp = 15,
  StrategyActivity = 16,
  CrossWarPvp = 17,
  CrossWarMonster = 18,
  ParkPvp = 19,
  HalloweenPvp = 20,
  ShenQi = 21,
  ArtifactGem = 22,
  Seven = 23,
  Slave = 25,
  CrossParkPvp = 26,
  TowerDef = 27,
  Wing = 28,
  Wing2 = 29,
  Wing3 = 30,
  SeasonPvp = 31,
}

/** Only `Running` advances a fight. */
export enum RunState {
  Running = 0,
  Stop = 1,
  Pause = 2,
  Wait = 3,
  Loading = 4,
  LoadMap = 5,
}

/** `Record` replays a stored fight. `Check` replays a fight with its recorded manual casts. */
export enum RunMode {
  Main = 0,
  Record = 1,
  Check = 2,
}

/** Where a replay was opened from. */
export enum RecordSource {
  default = 0,
  chatShare = 1,
}

/** Bits of a runner's `battleFlag`. */
export enum BattleFlag {
  NONE = 0,
  /** Units deal no damage: the server sends it. */
  NOT_HURT = 1,
  /** In fights of many players only the local one casts skills. */
  LIMIT_SKILL = 2,
  LIMIT_ACT = 4,
  /** The fight is rendered. */
  OPEN_GRAPHIC = 8,
  /** Simplified display: fewer effects, no speech bubbles, no sounds. */
  SIMP_MODEL = 16,
  /** A full-screen view covers the fight. */
  UI_MASK = 32,
}

export enum StateType {
  Born = 0,
  Idle = 1,
  Move = 2,
  Skill = 3,
  Hit = 4,
  Over = 5,
  Dizz = 6,
  Dead = 7,
  HitBack = 8,
  HitThrow = 9,
  VirtualAct = 10,
}

/** Kinds of units; each has a row of rules in the table UnitType. */
export enum UnityType {
  Player = 1,
  /** A pet. */
  Partner = 2,
  Monster = 3,
  LeaderMonster = 4,
  Boss = 5,
  /** A summoned unit. */
  CallUnit = 6,
  NotHurtBoss = 7,
  /** The defended unit of tower defence. */
  DefBoss = 8,
}

/** Kinds of hp changes. */
export enum HealthType {
  Invalid = 0,
  Hurt = 1,
  Hurt_Crit = 2,
  Hurt_Ret = 3,
  Treat = 4,
  Treat_Crit = 5,
  Miss = 6,
  /** Absorbed by a shield; damage log only. */
  Absorb = 7,
  Break = 8,
  Double_Act = 9,
  Counter_Act = 10,
  Skill_Hpsteal = 11,
  Act_Hpsteal = 12,
  Hurt_Share_Damage = 13,
  Hurt_Share_Damage_Crit = 14,
  Hurt_Double = 15,
  Hurt_Double_Crit = 16,
  /** Damage log only, like `Shield`. */
  Dizz = 17,
  Shield = 18,
  Hurt_Bleed = 19,
}

export enum DmgType {
  Red = 1,
  Add = 2,
}

export enum AttackType {
  Miss = 0,
  Normal = 1,
  Cirt = 2,
}

/** Bits that select the units of a search, relative to the unit that searches. */
export enum TargetFilter {
  All = -1,
  Cast = 1,
  CastPartner = 2,
  Enemy = 4,
  FriendPlayer = 8,
  FriendPartner = 16,
  Friend = 32,
  EnemyPartner = 64,
}

/** How the result of a search is reduced to the requested number of units. */
export enum TargetSelectFilter {
  NotFilter = 0,
  NearTarget = 1,
  FarTarget = 2,
  RandomTarget = 3,
  MaxHpTarget = 4,
  MinHpTarget = 5,
  MaxHpValueTarget = 6,
  MinHpValueTarget = 7,
  HpSmallTarget = 8,
  HpBigTarget = 9,
}

export enum PathState {
  Seeking = 0,
  ResetPath = 1,
  Stop = 2,
}

export enum SkillType {
  USE = 1,
  /** The server has already added it to the attributes. */
  PASSIVE_ADD = 2,
  PASSIVE_EFFECT = 3,
  PARTNER_SKILL = 4,
}

/** Events that trigger a unit's skill effects. */
export enum EffectTriggerType {
  NORMAL_ATTACK = 0,
  HIT = 1,
  COUNTER = 2,
  DOUBLE_ATTACK = 3,
  USE_SKILL = 4,
  USE_PAR = 5,
  HP_CHANGE = 6,
  DIZZ = 7,
  CRIT_ATTACK = 8,
  NORMAL_DOUBLE_ATTACK = 9,
  SKILL_CRIT = 10,
}

/** Events that trigger a unit's state buffs. */
export enum StateTrigerType {
  All = 0,
  Double_Act = 1,
  Counter_Act = 2,
  Miss = 3,
  Dizz = 4,
  BanAct = 5,
  Skill_Crit = 7,
  Shield = 8,
  Skill_Effect = 9,
  Normal_Act = 10,
}

/** Kinds of buffs that each unit counts, so that it is only searched for those it has. */
export enum SpBuffState {
  ShareDamage = 0,
  StateTriger = 1,
  DelayDamage = 2,
  PetAddBuff = 3,
  HpChangeTriger = 4,
  AddBuffTrigger = 5,
  TotalDamageTrigger = 6,
}

/** The `group` column of the table Buff. */
export enum BuffGroupType {
  HURT = 1,
  CTR = 3,
  ADD = 4,
  TRAP_FOLLOW = 10,
  SHIELD = 20,
  NORMAL_ACT_NUM_TRIGGER = 30,
  BULLET_NUM = 40,
  USE_SKILL_NORMAL_ADD = 50,
  SKILL_DAMAGE_ADD = 60,
  SHARE_DAMAGE = 70,
  ATTRIB_CONDITION = 80,
  DESTROY_WHEN_NORMAL_AFTER = 90,
  NORMAL_BULLET_NUM = 100,
  STATE_TRIGER = 110,
  DELAY_DEMAGE = 120,
  ADDBUFF_TOPET = 130,
  HP_CHANGE_TRIGER = 140,
  AddBuffTrigger = 150,
  UnitCallDamageAdd = 160,
  DOUBLE_TRIGGER = 170,
  TOTAL_DAMAGE_TRIGGER = 180,
  USE_SKILL_ADD = 190,
  FRAGILE_EFFECT = 200,
  TRIGGER_BULLET = 210,
  SKILL_COUNTER = 220,
  IMMUNE_DEATH = 230,
  BLOCK = 240,
  IGNORE_BUFFIDS = 330,
}

/** Points of a unit's model at which effects, bars and bullets attach. */
export enum BindType {
  bp_lead = 1,
  bp_bottom = 2,
  bp_top = 3,
}

export enum UnitConfig {
  ANIMATOR_IDLE = "idle",
  ANIMATOR_MOVE = "run",
  ANIMATOR_HIT = "hit",
  ANIMATOR_BORN = "born",
  ANIMATOR_WIN = "win",
  ANIMATOR_STUN = "stun",
  ANIMATOR_DEAD = "dead",
  ANIMATOR_JIFEI = "jifei",
  ANIMATOR_CHUXIAN = "chuxian",
  HATE_WARRING_CAST = 1,
  HATE_WARRING_TARGET = 2,
  HATE_HURT_CAST = 4,
  HATE_HURT_TARGET = 8,
  HATE_SKILL_CAST = 16,
  HATE_SKILL_TARGET = 32,
}

/** Whether an animation loops. Animations that aren't listed play once. */
export const AniConfig: Readonly<Record<string, boolean>> = {
  idle: true,
  run: true,
  hit: false,
  born: false,
  dead: false,
  jifei: false,
}

/** Events of a fight. The rendered runner sends them to `battleEvent`, a headless runner to its own listeners only. */
export const EventDefine = {
  UnitDead: event<[unit: Unit]>("UnitDead"),
  /** A unit was hit or healed, or the server has set its hit points. `change` is 0 in the second case. */
  UnitHpChange: event<[unit: Unit, change: number]>("UnitHpChange"),
  /** A unit that isn't immune to control has survived a hit, or a pet has attacked. */
  UnitHit: event<[unit: Unit]>("UnitHit"),
  /** Shows the value of a hit, heal or miss above the unit. */
  FlyNum: event<[unit: Unit, value: number, kind: HealthType]>("FlyNum"),
  /** Sent by bosses with several lives, with the number of lives lost. */
  UnitHpNumChange: event<[livesLost: number]>("UnitHpNumChange"),
  /** The hit points of a boss with several lives have changed. `change` is always 0. */
  BossHpChange: event<[boss: Unit, change: number]>("BossHpChange"),
  /** A monster has reached the defence of the team fight. `type` is its `UnityType`. */
  TFMonsterTriggerDef: event<[type: number]>("TFMonsterTriggerDef"),
  /** The remaining defence has changed: lives in the team fight, living defenders in the tower defence. */
  TFDefChange: event<[defence: number]>("TFDefChange"),
  /** Another member has joined the guild's hunt. */
  T20AddPlayer: event<[player: PlayerData]>("T20AddPlayer"),
  /** The server has sent hits and heals of the guild's hunt. */
  T20CombatList: event<[list: readonly CombatEntry[]]>("T20CombatList"),
  /** The server makes a unit of the guild's hunt cast a skill. `role` is 0 for the boss. */
  T20BossSkill: event<[role: number, skill: number]>("T20BossSkill"),
  /** The server has sent hit points of the hunt's boss or players. */
  T20HpState: event<[list: readonly ServerHpState[]]>("T20HpState"),
  /** Never emitted. */
  MountDebuffChange: event<[debuff: number]>("MountDebuffChange"),
  /** Emitted every second during a fight against the world boss. */
  WorldBossRank: event<[flow: { readonly boss: UnitLivesBoss }]>("WorldBossRank"),
  /** The next wave of the strategy event begins. Waves are counted from 1. */
  WaveUpdate: event<[wave: number]>("WaveUpdate"),
  /** Never emitted. */
  BossUseSkill: event("BossUseSkill"),
}
