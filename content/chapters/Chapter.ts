import { Goods } from "../../build/generated/goods"
import { growth, levels, powerAgainst, tidy } from "../curve"
import { modelOf } from "./beasts"
import { CHAPTERS, landOf, levelOfStage, PARTS, REGIONS, STAGES, unitOf } from "./regions"

/** The waves of each part of a stage, as kinds of monsters. Each part has more monsters. The last one has the boss. */
const waves = [
  [
    [0, 0, 1],
    [0, 1, 0],
  ],
  [
    [0, 1, 0],
    [0, 0, 2, 1],
  ],
  [
    [0, 1, 2],
    [1, 1, 0, 0],
  ],
  [
    [2, 1, 0, 1],
    [2, 2, 1, 0, 1],
  ],
]

const spawns = (stage: number, kinds: readonly number[] | undefined) =>
  kinds?.map((kind, i) => [unitOf(stage, kind), 2 + i]) ?? []

/** Extra idle rewards, from the stage at which players can use them: relic shards, and dust for the statue. */
const treasuresOf = (stage: number, num: number) => [
  ...(stage < 30 ? [] : [[Goods.RelicShard, num]]),
  ...(stage < 45 ? [] : [[Goods.SunOil, 4 * num]]),
]

const count = REGIONS * CHAPTERS * STAGES

export default levels(count * PARTS, id => {
  const stage = Math.floor((id - 1) / PARTS)
  const part = 1 + ((id - 1) % PARTS)
  const chapter = Math.floor(stage / STAGES)
  const isBoss = part === PARTS
  const land = landOf(stage)
  const gold = tidy(60 * growth(levelOfStage(stage) / 2))
  return {
    id,
    part,
    index: stage + 1,
    level: 1 + Math.floor(chapter / CHAPTERS),
    map: land.map,
    power: powerAgainst(growth(levelOfStage(stage))),
    chapter: 1 + (chapter % CHAPTERS),
    section: 1 + (stage % STAGES),
    part_type: isBoss ? 1 : 0,
    next_part: id < count * PARTS ? id + 1 : 0,
    interval: isBoss ? [0] : [0.3, 0.3],
    monster_refresh1: isBoss ? [[unitOf(stage, 9), 1]] : spawns(stage, waves[part - 1]![0]),
    monster_refresh2: isBoss ? [] : spawns(stage, waves[part - 1]![1]),
    time: isBoss ? 60 : 0,
    online_reward1: [[Goods.Gold, gold]],
    online_reward2: [[Goods.Box, 6 + Math.floor(stage / 6)], ...treasuresOf(stage, 3)],
    offline_reward1: [[Goods.Gold, Math.round(gold * 0.6)]],
    // A night of idle rewards gives as many boxes as a player opens in one or two sessions.
    offline_reward2: [[Goods.Box, 4 + Math.floor(stage / 8)], ...treasuresOf(stage, 2)],
    bossModel: modelOf(land.boss),
  }
})
