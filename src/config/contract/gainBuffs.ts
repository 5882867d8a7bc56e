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
