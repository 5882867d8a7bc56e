import type { MonopolyEvent, MonopolyGrid, MonopolyReward } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ActivityType } from "../../src/config/contract/activities"
import { CELL_COUNT, CellKind, FREEING_ROLL, Gain, LUCKY_CELL } from "../../src/config/contract/eventGames"
import { DICE_COIN, DIE, DOUBLE_CARD } from "../../src/config/contract/eventGoods"
import { openEdition } from "../activities"
import { between } from "../chance"
import { countTask } from "../counts"
import { amountOf, type GoodsPair, give, pay, reward, rewardsOf } from "../economy"
import { type Editions, feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import { refuseIfShut } from "../refuseIfShut"

declare module "../Feature" {
  interface PlayerData {
    monopoly: Editions<Board>
  }
}

interface Board {
  /** The number of completed laps. */
  circle: number
  pos: number
  /** The levels of all cells, in their order. */
  levels: number[]
  event: MonopolyEvent | null
  isDoubled: boolean
  /** The coins that cities have paid so far, without doubling. */
  earned: number
  /** The time at which the player gets the next die, in seconds. 0 if the player has the maximum. */
  nextDie: number
}

const MAX_LEVEL = ConfigGlobal.monopoly_best_grid
const [INITIAL_DICE, MAX_DICE, DIE_SECONDS] = ConfigGlobal.monopoly_dice
/** Rows of `Monopoly_random`. */
enum Event {
  Lucky = 1,
  Bad = 2,
  Prison = 3,
  Police = 4,
  Tax = 5,
  Wheel = 6,
}
/** The number of rolls in prison. */
const PRISON_ROLLS = 2
/** The number of rolls during an arrest. */
const ARREST_ROLLS = 3
/** The number of cities that gain a level with each lap. */
const GROWING = 3

/** The dice board. All rolls, events and rewards are computed here. */
export default feature({
  name: "monopoly",
  fresh: () => ({}),
  /** Players get some dice when the event opens. */
  editions: { types: [ActivityType.Monopoly], fresh, onOpen: player => give(player, [[DIE, INITIAL_DICE]]) },

  countedTasks: [TaskKind.TownThrows, TaskKind.TownLaps],

  console: {
    /** "town 4": completes four laps, so that cities gain levels. */
    town(player, [laps = "1"]) {
      const record = recordOf(player)
      record.circle += Number(laps)
      for (let lap = 0; lap < Number(laps); lap++) grow(player)
    },
  },

  /** The card also doubles its own purchase limit, and has no effect after the event. */
  isBundleUnlocked: (player, { id }) =>
    id === DOUBLE_CARD && (recordOf(player).isDoubled || !openEdition(player.world, ActivityType.Monopoly)),

  onBundleBought(player, { id }) {
    if (id !== DOUBLE_CARD) return
    const record = recordOf(player)
    record.isDoubled = true
    if (record.earned) reward(player, [[DICE_COIN, record.earned]])
  },

  eventMultiplier: (player, activity) => (activity === ActivityType.Monopoly && recordOf(player).isDoubled ? 2 : 1),

  afterChanges(player) {
    if (!openEdition(player.world, ActivityType.Monopoly)) return
    const record = recordOf(player)
    const isFull = amountOf(player, DIE) >= MAX_DICE
    if (isFull === !record.nextDie) return
    record.nextDie = isFull ? 0 : player.world.seconds() + DIE_SECONDS
    player.send("act.act_monopoly_dice_time_s2c", { dice_time: record.nextDie })
  },

  due: player => (openEdition(player.world, ActivityType.Monopoly) ? recordOf(player).nextDie : 0),

  onDue(player) {
    const record = recordOf(player)
    const passed = 1 + Math.floor((player.world.seconds() - record.nextDie) / DIE_SECONDS)
    give(player, [[DIE, Math.max(0, Math.min(passed, MAX_DICE - amountOf(player, DIE)))]])
    record.nextDie += passed * DIE_SECONDS
    player.send("act.act_monopoly_dice_time_s2c", { dice_time: record.nextDie })
  },

  /** Exchanges remaining coins for the store's unlimited offer, because the store closes with the board. */
  claimRest(player, type) {
    if (type !== ActivityType.Monopoly) return []
    const offers = player.world.tables.Mall.rows
    const offer = offers.find(({ price, limit }) => price[0] === DICE_COIN && limit < 0)
    const coins = amountOf(player, DICE_COIN)
    if (!offer || !coins) return []
    pay(player, [[DICE_COIN, coins]])
    // Rounded up, so that no coins are left.
    return [[offer.goods[0], Math.ceil(coins / offer.price[1]) * offer.goods[1]]]
  },

  requests: {
    "act.act_monopoly_info_c2s"(player) {
      const { circle, pos, nextDie, isDoubled, event } = recordOf(player)
      player.send("act.act_monopoly_info_s2c", {
        circle,
        pos,
        event,
        dice_time: nextDie,
        double_card_open: Number(isDoubled),
        grid_list: Array.from({ length: CELL_COUNT }, (_, i) => gridOf(player, i + 1)),
      })
    },

    "act.act_monopoly_dice_c2s"(player) {
      if (refuseIfShut(player, ActivityType.Monopoly)) return
      if (!isArrested(player) && !pay(player, [[DIE, 1]])) refuse(player, Refusal.NotEnough)
      else roll(player)
    },

    "act.act_monopoly_double_c2s"(player) {
      const { earned, levels } = recordOf(player)
      player.send("act.act_monopoly_double_s2c", {
        reward_list: rewardsOf([[DICE_COIN, earned]]),
        grid_level: Math.max(...levels),
      })
    },
  },
})

function fresh(): Board {
  return {
    circle: 0,
    pos: 1,
    event: null,
    isDoubled: false,
    earned: 0,
    nextDie: 0,
    levels: Array<number>(CELL_COUNT).fill(1),
  }
}

function recordOf(player: Player) {
  return player.edition("monopoly", ActivityType.Monopoly)
}

/** Whether the player is arrested. Rolls are free then, so that the arrest always ends. */
function isArrested(player: Player): boolean {
  const { event } = recordOf(player)
  return event?.id === Event.Police && event.times > 0
}

function gridOf(player: Player, pos: number): MonopolyGrid {
  return { pos, id: pos, level: recordOf(player).levels[pos - 1]! }
}

function roll(player: Player): void {
  const record = recordOf(player)
  countTask(player, TaskKind.TownThrows)
  const dice_num = between(1, 6)
  const activeEvent = record.event && record.event.times > 0 ? record.event.id : 0
  const gains = activeEvent ? rollInPlace(player, dice_num) : moveToken(player, dice_num)
  const { circle, pos, nextDie, event } = record
  player.send("act.act_monopoly_dice_s2c", { dice_num, circle, pos, dice_time: nextDie, event, reward: gains })
  // Events that don't apply to later rolls are only shown once.
  if (event && !event.times) record.event = null
}

/** A roll in prison or during an arrest. A six ends the arrest. The last roll ends both, and an arrest costs a fine. */
function rollInPlace(player: Player, dice_num: number): MonopolyReward[] {
  const record = recordOf(player)
  const { id, times } = record.event!
  record.event = times > 1 && !(id === Event.Police && dice_num === FREEING_ROLL) ? { id, times: times - 1 } : null
  return id === Event.Police && !record.event && dice_num !== FREEING_ROLL ? [lose(player, 40)] : []
}

function moveToken(player: Player, steps: number): MonopolyReward[] {
  const record = recordOf(player)
  record.pos += steps
  if (record.pos > CELL_COUNT) {
    record.pos -= CELL_COUNT
    record.circle++
    countTask(player, TaskKind.TownLaps)
    const grid = grow(player).map(pos => gridOf(player, pos))
    if (grid.length) player.send("act.act_monopoly_dice_grid_s2c", { grid, type: 1 })
  }
  return land(player)
}

/** Raises the level of some cities, the lowest first, and returns their positions. */
function grow(player: Player): number[] {
  const { levels } = recordOf(player)
  const cities = player.world.tables.Monopoly.rows.filter(({ type }) => type === CellKind.City)
  const growing = cities
    .map(({ id }) => ({ id, order: levels[id - 1]! + Math.random() }))
    .filter(({ id }) => levels[id - 1]! < MAX_LEVEL)
    .sort((a, b) => a.order - b.order)
    .slice(0, GROWING)
  for (const { id } of growing) levels[id - 1]!++
  return growing.map(({ id }) => id)
}

/** Applies the effect of the cell that the token has reached. */
function land(player: Player): MonopolyReward[] {
  const record = recordOf(player)
  const { Monopoly, Monopoly_random } = player.world.tables
  const cell = Monopoly.getDataByKey(record.pos)!
  const startEvent = (id: Event, times = 0) => {
    record.event = { id, times }
  }
  switch (cell.type as CellKind) {
    case CellKind.Chance:
      if (record.pos !== LUCKY_CELL) {
        startEvent(Event.Bad)
        return [lose(player, 30)]
      }
      startEvent(Event.Lucky)
      return [win(player, Gain.Luck, [DICE_COIN, between(40, 99)])]
    case CellKind.Prison:
      startEvent(Event.Prison, PRISON_ROLLS)
      return []
    case CellKind.Police:
      startEvent(Event.Police, ARREST_ROLLS)
      return []
    case CellKind.Tax:
      startEvent(Event.Tax)
      return [lose(player, Math.floor(amountOf(player, DICE_COIN) / 10))]
    case CellKind.Roulette: {
      startEvent(Event.Wheel)
      const [, prizes] = Monopoly_random.getDataByKey(Event.Wheel)!.type as [number, GoodsPair[][]]
      const index = between(0, prizes.length - 1)
      return [{ ...win(player, Gain.Wheel, prizes[index]![0]!), index: index + 1 }]
    }
    case CellKind.City: {
      const [, [gtid, count]] = cell.city_lvl_reward[record.levels[record.pos - 1]! - 1]!
      record.earned += count
      return [win(player, Gain.City, [gtid, count * (record.isDoubled ? 2 : 1)])]
    }
    default:
      return []
  }
}

/** Gives goods to the player and returns them for the reply. */
function win(player: Player, type: Gain, goods: GoodsPair): MonopolyReward {
  give(player, [goods])
  return { type, goods_list: rewardsOf([goods]), index: 0 }
}

/** Takes up to `most` coins from the player and returns them for the reply. */
function lose(player: Player, most: number): MonopolyReward {
  const goods: GoodsPair = [DICE_COIN, Math.min(most, amountOf(player, DICE_COIN))]
  if (goods[1]) pay(player, [goods])
  return { type: Gain.Loss, goods_list: rewardsOf([goods]), index: 0 }
}
