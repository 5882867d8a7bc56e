import { event } from "../../../base/event"
import { GainBuffType } from "../../../config/contract/gainBuffs"

/** The goods whose details describe each bonus. */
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

/** Events on `normalEvent`. */
export const GainBuffEventDefine = { GAINBUFF_INFO_UPDATE: event("GAINBUFF_INFO_UPDATE") }
