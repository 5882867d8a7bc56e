/** Temporary bonuses: ids of the table `Specil_buff`. */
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

/** Keys of a bonus's values in messages. */
export enum GainBuffKey {
  /** The remaining uses. */
  Uses = 1,
  /** The end time, in server seconds. */
  Until = 2,
}
