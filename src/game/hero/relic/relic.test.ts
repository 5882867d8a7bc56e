/*
 * Checks the relic red dots against a small table: two relics of two levels, for places 1 and 2.
 */
import { expect, test } from "vitest"
import { PlayerAttr } from "../../../config/contract/character"
import { reds, setUpFeature, stock } from "../../shared/testing/setUpFeature"
import { RelicDataCache } from "./RelicDataCache"

const SHARD = PlayerAttr.ROLE_RELIC_FRAG

setUpFeature({
  Relic: [101, 201].flatMap(id =>
    [1, 2].map(level => ({ id, level, type: Math.floor(id / 100), cost: level === 1 ? [[SHARD, 5]] : [] })),
  ),
  Relic_get: [{ id: 3, cost: [[SHARD, 100]] }],
})
const cache = IS(RelicDataCache)
const relic = (id: number, cfg_id: number, lv: number, location: number) => ({ id, cfg_id, lv, location })
const dots = () => [1, 2].map(place => reds[`relicequip-${place}`])

test("shows red dots for equipped relics while the player can pay their next level", () => {
  stock.set(SHARD, 5)
  cache.initRelicInfo([relic(1, 101, 1, 1), relic(2, 201, 1, 0)])
  // Relic 1 can be raised for 5 shards, and place 2 is unlocked but empty: 1 + 1 = 2. Both relics
  // are found, so finding adds 0.
  expect([dots(), reds.relic_main]).toEqual([[1, 0], 2])
  // The first relic is at its top level. The second one is equipped now.
  cache.updateRelicInfo([relic(1, 101, 2, 1), relic(2, 201, 1, 2)])
  expect([dots(), reds.relic_main]).toEqual([[0, 1], 1])
  stock.set(SHARD, 4)
  // With 4 shards the price of 5 is out of reach, and no unlocked place is empty.
  expect([dots(), reds.relic_main]).toEqual([[0, 0], 0])
})
