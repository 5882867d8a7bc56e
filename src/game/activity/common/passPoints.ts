import { lastLevel, passLevels } from "../../trade/pass/BattlePassDefine"

/** The experience from the first to the last level of a pass. */
export const pointsOf = (pass: number) =>
  passLevels(pass)
    .slice(0, lastLevel(pass) - 1)
    .reduce((sum, { exp }) => sum + exp, 0)
