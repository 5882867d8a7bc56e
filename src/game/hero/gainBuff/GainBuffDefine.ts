import { event } from "../../../base/event"
/** Bonuses for a while, by what they help. */
export enum GainBuffType {
  BoxBuff = 10001,
  MineBuff = 20001,
  IdleBuff = 30001,
  StatueBuff = 40001,
  BasicBuff = 50001,
  FarmBuff = 60001,
  SkillBuff = 70001,
  PetBuff = 80001,
}

/** The goods that explain each bonus. */
export const GainBuffItemId: Readonly<Record<GainBuffType, number>> = {
  [GainBuffType.BoxBuff]: 240001,
  [GainBuffType.MineBuff]: 240002,
  [GainBuffType.IdleBuff]: 240003,
  [GainBuffType.StatueBuff]: 240004,
  [GainBuffType.BasicBuff]: 240005,
  [GainBuffType.FarmBuff]: 240006,
  [GainBuffType.SkillBuff]: 240007,
  [GainBuffType.PetBuff]: 240008,
}

/** On `normalEvent`: some bonus has changed. */
export const GainBuffEventDefine = { GAINBUFF_INFO_UPDATE: event("GAINBUFF_INFO_UPDATE") }
