import { afterEach, expect } from "vitest"
import type { Reward } from "../../build/generated/messages"
import { GoodsType, ItemIdDefine } from "../../src/config/contract/goods"
import { goodsPairs } from "../../src/config/pairs"
import { sumOf } from "../../world/pairs"
import { World } from "../../world/World"

/** Replies that show what the player can claim later. */
const OFFERS = /(_info|\.capture_slave_reward|\.act_monopoly_double)_s2c$/
/** Fate cards aren't kept in the bag, and chests are given as their contents. */
const CONVERTED: readonly (number | undefined)[] = [GoodsType.Fate, GoodsType.Group]

/** Rewards that a reply has shown, but that the player didn't get. */
const missing: string[] = []
/** Some results are sent again after a lost connection. */
const sent = new WeakSet<object>()

const { answer } = World.prototype

/** Compares the `reward_list` of each reply with what the player got during the request. */
World.prototype.answer = function (player, name, body) {
  const { saved, send } = player
  const shown: [reply: string, rewards: readonly Reward[]][] = []
  const got = new Map<number, number>()
  let before = { ...saved.goods }
  // The request can also take the same goods, so each change counts by itself.
  const addGains = () => {
    for (const gtid of Object.keys(saved.goods).map(Number)) {
      const gain = saved.goods[gtid]! - (before[gtid] ?? 0)
      if (gain > 0) got.set(gtid, (got.get(gtid) ?? 0) + gain)
    }
    before = { ...saved.goods }
  }
  player.send = (reply, message) => {
    addGains()
    if ("reward_list" in message && !OFFERS.test(reply) && !sent.has(message))
      shown.push([reply, message.reward_list as Reward[]])
    sent.add(message)
    send.call(player, reply, message)
  }
  try {
    answer.call(this, player, name, body)
  } finally {
    player.send = send
  }
  addGains()
  for (const [reply, rewards] of shown)
    for (const [gtid, num] of sumOf(goodsPairs(rewards))) {
      // The experience belongs to the guild.
      if (gtid === ItemIdDefine.GuildExp || CONVERTED.includes(this.tables.Goods.getDataByKey(gtid)?.type)) continue
      const real = got.get(gtid) ?? 0
      if (num > real) missing.push(`${reply} shows ${num} of goods ${gtid}, but the player got ${real}`)
    }
}

afterEach(() => {
  expect(missing.splice(0)).toEqual([])
})
