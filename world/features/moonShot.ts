/*
 * Runs a slingshot event in which a player clears chapters of targets. A shot is paid for, its
 * hits lower the hit points kept in `life`, and the goods of destroyed targets are given and noted
 * in `won`. When no target has hit points left, the chapter moves to `history` and the next one
 * begins. Layout and targets are derived from the chapter number and the tables on demand, so the
 * record of an edition holds only what the player has changed. The flag of the daily gift lies
 * beside the editions, not in them.
 */
import type { ShotUnit } from "../../build/generated/messages"
import { update } from "../../src/base/update"
import { ActivityType } from "../../src/config/contract/activities"
import { PebbleGift, SlingUnit } from "../../src/config/contract/eventGames"
import { AutumnGoods } from "../../src/config/contract/eventGoods"
import { openEdition } from "../activities"
import { type GoodsPair, give, pay, rewardsOf, summed } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    moonShot: Editions<Siege> & { hasFetched: boolean }
  }
}

/** A player's progress in one round of the event. */
interface Siege {
  /**
   * Starts at 1 and keeps growing past the number of layouts; only `layoutOf` wraps it around.
   */
  chapter: number
  /** The hit points of damaged targets in this chapter, by unit id. */
  life: Record<number, number>
  /** The rewards of this chapter so far. */
  won: GoodsPair[]
  /** The cleared chapters, the latest first. */
  history: { id: number; won: GoodsPair[] }[]
}

/** The daily gift. */
const PEBBLES: GoodsPair = [AutumnGoods.Pebble, 10]

const daily = () => ({ hasFetched: false })

/** The slingshot of the moon festival. The client reports the hits; the damage and the rewards are computed here. */
export default feature({
  name: "moonShot",
  fresh: daily,
  editions: { types: [ActivityType.AutumnGame], fresh: () => ({ chapter: 1, life: {}, won: [], history: [] }) },
  daily,

  onEnter(player) {
    if (openEdition(player.world, ActivityType.AutumnGame)) sendInfo(player)
  },

  onNewDay: player => player.session && openEdition(player.world, ActivityType.AutumnGame) && sendInfo(player),

  requests: {
    "act.act_autumn_angry_bird_info_c2s": sendInfo,

    "act.act_autumn_angry_bird_shot_c2s"(player, { shot_type, shot_list }) {
      if (refuseIfShut(player, ActivityType.AutumnGame)) return
      const { Moonfestival_bullet } = player.world.tables
      const bullet = Moonfestival_bullet.getDataByKey(shot_type)
      if (!bullet) {
        refuse(player, Refusal.Invalid)
        return
      }
      // Payment comes before the hits are looked at, so a shot that hits nothing still costs its
      // goods.
      if (!pay(player, [bullet.item_cost])) {
        refuse(player, Refusal.NotEnough)
        return
      }
      const record = recordOf(player)
      const hit = shot_list.flatMap(({ k, v }) => {
        const target = targetsOf(player).find(({ id }) => id === k)
        // An untouched target has no entry in `life` and starts from the table's value, while a
        // stored 0 means destroyed, hence `??`. With 100 hit points, a `demage_num` of 30 and `v`
        // = 2, 40 remain; a further such shot ends at 0, not at -20.
        const before = target ? (record.life[k] ?? target.unit.enemy_hp) : 0
        if (!target || before <= 0 || v <= 0) return []
        record.life[k] = Math.max(0, before - v * bullet.demage_num)
        return [target]
      })
      const goods = hit.flatMap(({ id, unit }) => (record.life[id] ? [] : [...unit.defeat_reward]))
      give(player, goods)
      record.won.push(...goods)
      const changed = new Set(hit.map(({ id }) => id))
      player.send("act.act_autumn_angry_bird_shot_s2c", {
        reward_list: rewardsOf(summed(goods)),
        unit_list: unitsOf(player).filter(({ id }) => changed.has(id)),
      })
      // This has to follow the reply above, because the next chapter replaces `life` and the
      // layout that `unitsOf` reads.
      if (unitsOf(player).every(({ hp }) => !hp)) startNextChapter(player)
    },

    "act.act_autumn_angry_bird_point_c2s"(player) {
      if (refuseIfShut(player, ActivityType.AutumnGame)) return
      const record = player.data("moonShot")
      if (record.hasFetched) {
        refuse(player, Refusal.Invalid)
        return
      }
      record.hasFetched = true
      give(player, [PEBBLES])
      player.send("act.act_autumn_angry_bird_point_s2c", { point_get: PebbleGift.Taken })
    },

    "act.act_autumn_angry_bird_history_c2s"(player) {
      const history = recordOf(player).history.map(({ id, won }) => ({ id, reward_list: rewardsOf(summed(won)) }))
      player.send("act.act_autumn_angry_bird_history_s2c", { history })
    },
  },
})

function recordOf(player: Player) {
  return player.edition("moonShot", ActivityType.AutumnGame)
}

/** Returns the layout of the player's chapter. After the last layout the first one is used again. */
function layoutOf(player: Player) {
  const rows = player.world.tables.Moonfestival_stagetemplate.rows
  // With 3 layouts, chapter 3 uses index 2 and chapter 4 index 0 again.
  return rows[(recordOf(player).chapter - 1) % rows.length]!
}

function targetsOf(player: Player) {
  const { Moonfestival_unit } = player.world.tables
  // `id` names the place in the layout and `unitId` the kind of unit. Damage is stored by `id`, so
  // two targets of the same kind lose hit points separately.
  return layoutOf(player).arrange.flatMap(([id, unitId]) => {
    const unit = Moonfestival_unit.getDataByKey(unitId)
    return unit?.type === SlingUnit.Target ? [{ id, unit }] : []
  })
}

function unitsOf(player: Player): ShotUnit[] {
  const { life } = recordOf(player)
  return targetsOf(player).map(({ id, unit }) => ({ id, hp: life[id] ?? unit.enemy_hp, max_hp: unit.enemy_hp }))
}

function startNextChapter(player: Player): void {
  const record = recordOf(player)
  // The entry takes over the `won` array itself. The record therefore needs a new array
  // afterwards; emptying the old one would also empty the history.
  record.history.unshift({ id: record.chapter, won: record.won })
  update(record, { chapter: record.chapter + 1, life: {}, won: [] })
  sendInfo(player)
}

function sendInfo(player: Player): void {
  const { hasFetched } = player.data("moonShot")
  player.send("act.act_autumn_angry_bird_info_s2c", {
    guanka_id: recordOf(player).chapter,
    cfg_id: layoutOf(player).id,
    unit_list: unitsOf(player),
    point_get: hasFetched ? PebbleGift.Taken : PebbleGift.Ready,
  })
}
