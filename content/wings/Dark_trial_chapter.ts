/*
 * Joins each trial's mode and map with figures computed from the stage number, giving one row per
 * trial and stage. The ids of guards and bosses come from the same `guardOf` that numbers the
 * units in trials.ts, so the two tables match only while both call it with the same arguments.
 */
import { Goods } from "../../build/generated/goods"
import { AttribDefine } from "../../src/config/contract/attributes"
import { modelOf } from "../chapters/beasts"
import { levels } from "../curve"
import { bossOf, guardOf, idOf, powerOf, STAGES, STARS, trials } from "./trials"

/** Days after the realm's start on which the last boss of each difficulty is stronger. */
const stormyDays = levels(30, day => day * 3)

export default trials.flatMap(trial =>
  levels(STAGES, stage => {
    const { mode, map } = trial
    // Stars run from 1 to STARS within a difficulty: stage 7 gives 1 + 6 % 5 = 2, in difficulty
    // ceil(7 / 5) = 2.
    const star = 1 + ((stage - 1) % STARS)
    return {
      id: idOf(mode, stage),
      index: stage,
      type: 1,
      level: stage,
      part_type: mode,
      map,
      difficulty: Math.ceil(stage / STARS),
      star,
      power: powerOf(stage),
      interval: [0.6],
      time: 180,
      monster_refresh1: [
        [guardOf(mode, stage, 1), 1],
        [guardOf(mode, stage, 0), 2],
        [guardOf(mode, stage, 0), 3],
      ],
      first_reward: [
        [Goods.Feather, 20 + 5 * stage],
        [Goods.SkyThread, 1 + Math.floor(stage / 2)],
      ],
      daily_reward: [[Goods.Feather, 6 + stage]],
      difficulty_adjust:
        star === STARS
          ? stormyDays.map(day => [
              day,
              [
                [AttribDefine.att, 2500],
                [AttribDefine.hp, 2500],
              ],
            ])
          : [],
      bossModel: modelOf(bossOf(trial, stage)),
      time_limit: stage === STAGES ? 3 : 0,
    }
  }),
)
