/*
 * Runs an endless digging game whose saved state is a scroll position, a list of area templates
 * and the hits on blocks. Block kinds are not saved: they are looked up from the template of the
 * area, and a block's remaining strength is its kind's number minus its hits. A dig request is
 * checked, paid for and passed to useTool, which records hits, pays ore, scrolls the view,
 * collects loot left above it and adds areas below. That order matters, because adding areas also
 * deletes old hits. Pickaxe recovery runs beside this on a single timestamp, nextPick.
 */
import type { KV, Messages } from "../../build/generated/messages"
import { TaskKind } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { ADS_TYPE } from "../../src/config/contract/ads"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import type { Row } from "../../src/config/Tables"
import { pickBy, pickOne } from "../chance"
import { amountOf, type GoodsPair, give, pay, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { pairsOf } from "../pairs"
import { Refusal, refuse } from "../refuse"
import { withBuff } from "./gainBuff"

declare module "../Feature" {
  interface PlayerData {
    mine: {
      /** The first visible row. */
      baseline: number
      /** Ids of templates by area. Area 0 is at the top. */
      areas: number[]
      /** Hits by block id. A block whose loot was collected has one hit more than it needed. */
      hits: Record<number, number>
      /** The time of the next pickaxe; 0 while the player has enough. */
      nextPick: number
      /**
       * Running total of broken blocks, which feeds the DigBlocks task. It can't be recomputed
       * from hits, since old hits are deleted.
       */
      broken: number
    }
  }
}

const [COLUMNS, ROWS] = ConfigGlobal.mine_template_size
const VISIBLE_ROWS = 7
/** The depth in the visible rows from which the view scrolls. */
const SCROLL_DEPTH = 4
const { mine_pickaxe: PICKAXE, mine_drill: DRILL, mine_bomb: BOMB } = ConfigGlobal
/**
 * RECOVERY is the seconds per regained pickaxe. MOST_PICKS limits recovery alone: a player may
 * hold more, and then no timer runs.
 */
const [RECOVERY, MOST_PICKS] = ConfigGlobal.mine_pickaxe_recover

type Place = readonly [row: number, column: number]
/** Block ids: 100 * row + column. */
const idOf = ([row, column]: Place) => 100 * row + column
/**
 * Inverse of idOf: 1203 becomes row 12, column 3. This holds while columns stay between 0 and 99.
 */
const placeOf = (id: number): Place => [Math.floor(id / 100), id % 100]

/** An endless mine. Pickaxes regenerate, and blocks can be hit from above or from broken neighbours. */
export default feature({
  name: "mine",
  fresh: () => ({ baseline: 0, areas: [], hits: {}, nextPick: 0, broken: 0 }),

  counts: { [TaskKind.DigBlocks]: player => player.data("mine").broken },

  /** Automatic digging. The client starts it by itself. */
  adRewards: { [ADS_TYPE.AD_MINE_AUTO]() {} },

  onEnter: sendRecovery,

  afterChanges(player) {
    const record = player.data("mine")
    const isFull = amountOf(player, PICKAXE) >= MOST_PICKS
    // Returns if the timer already matches the stock: stopped when full, running when not. Without
    // this, spending a second pickaxe would restart a running countdown.
    if (isFull === !record.nextPick) return
    record.nextPick = isFull ? 0 : player.world.seconds() + RECOVERY
    sendRecovery(player)
  },

  due: player => player.data("mine").nextPick,

  onDue(player) {
    const record = player.data("mine")
    // Seconds past the due time, which can span several intervals after an absence. With a
    // RECOVERY of 600 and 1300 seconds late, 1 + 2 = 3 pickaxes are due, limited to the number
    // missing.
    const late = player.world.seconds() - record.nextPick
    const missing = MOST_PICKS - amountOf(player, PICKAXE)
    if (missing > 0) give(player, [[PICKAXE, Math.min(1 + Math.floor(late / RECOVERY), missing)]])
    // Advances by whole intervals rather than from the current time, so partial progress is kept.
    // In the example above it moves 1800 seconds, leaving 500 to wait.
    record.nextPick += (1 + Math.floor(late / RECOVERY)) * RECOVERY
    sendRecovery(player)
  },

  requests: {
    "home.home_mine_info_c2s"(player) {
      // A new player has no areas yet, so they must be created before the mine is sent.
      addAreas(player)
      sendMine(player)
      sendRecovery(player)
    },

    "home.home_mine_use_goods_c2s"(player, { goods_id, grid_id }) {
      // Payment is the last check below, so a wrong tool or an unreachable block costs nothing.
      const place = placeOf(grid_id)
      // The first of two quick taps may have broken the block already.
      if (!strengthOf(player, place)) sendBlocks(player, [])
      else if (![PICKAXE, DRILL, BOMB].includes(goods_id) || !isReachable(player, place))
        refuse(player, Refusal.Invalid)
      else if (!pay(player, [[goods_id, 1]])) refuse(player, Refusal.NotEnough)
      else player.send("home.home_mine_use_goods_s2c", useTool(player, goods_id, place))
    },

    "home.home_mine_auto_use_goods_c2s"(player) {
      const place = nextPlace(player)
      if (!place || !pay(player, [[PICKAXE, 1]])) refuse(player, Refusal.NotEnough)
      else player.send("home.home_mine_auto_use_goods_s2c", useTool(player, PICKAXE, place))
    },

    "home.home_mine_get_reward_c2s"(player, { grid_id }) {
      const kind = kindOf(player, placeOf(grid_id))
      const { hits } = player.data("mine")
      // Hits equal to the kind's number mean broken with the loot still inside. Fewer hits mean
      // the block stands, and one more means the loot is gone, so a repeated request is refused.
      if (!holdsLoot(kind) || hits[grid_id] !== kind.num) {
        refuse(player, Refusal.Invalid)
        return
      }
      hits[grid_id] = kind.num + 1
      const loot = lootOf(player, kind)
      give(player, loot)
      sendBlocks(player, [{ k: grid_id, v: kind.num + 1 }])
      player.send("home.home_mine_get_reward_s2c", { reward_list: rewardsOf(loot) })
    },
  },
})

function useTool(player: Player, tool: number, [row, column]: Place): Messages["home.home_mine_use_goods_s2c"] {
  const record = player.data("mine")
  const places: Place[] =
    tool === PICKAXE
      ? [[row, column]]
      : tool === DRILL
        ? Array.from({ length: record.baseline + VISIBLE_ROWS - row }, (_, i) => [row + i, column] as const)
        : [-1, 0, 1].flatMap(y => [-1, 0, 1].map(x => [row + y, column + x] as const))
  const grid_list: KV[] = []
  let broken = 0
  let deepest = 0
  for (const place of places) {
    const strength = strengthOf(player, place)
    // The column check prevents wrapping: kindOf would read a column past the right edge as the
    // first block of the next row.
    if (!strength || place[1] < 0 || place[1] >= COLUMNS || place[0] < 0) continue
    const id = idOf(place)
    // Drills and bombs break a block with one hit.
    record.hits[id] = (record.hits[id] ?? 0) + (tool === PICKAXE ? 1 : strength)
    grid_list.push({ k: id, v: record.hits[id] })
    if (strengthOf(player, place)) continue
    broken++
    deepest = Math.max(deepest, place[0])
  }
  record.broken += broken
  // Uses the baseline from before scrolling, so all blocks broken by one use pay the same rate.
  const ore = oreAt(player, record.baseline) * broken
  const found: GoodsPair[] = broken ? [[ConfigGlobal.mine_ore, withBuff(player, GainBuffType.MineBuff, ore)]] : []
  // Scrolls so that the deepest broken row ends at depth 3. With baseline 3 and row 9 broken, 6 >=
  // 4 and the baseline becomes 6. If nothing broke, deepest is 0 and the view stays.
  if (deepest - record.baseline >= SCROLL_DEPTH) {
    record.baseline = deepest - SCROLL_DEPTH + 1
    // Must follow the new baseline and precede addAreas, which may delete the hits that mark
    // uncollected loot. It can add a block to grid_list a second time, with the higher count last.
    found.push(...collectLootAbove(player, grid_list))
  }
  if (addAreas(player)) sendMine(player)
  give(player, found)
  return { code: 0, baseline: record.baseline, grid_list, reward_list: rewardsOf(found) }
}

/** Collects the loot above the visible rows, which the player can't reach any more. */
function collectLootAbove(player: Player, changed: KV[]): GoodsPair[] {
  const { baseline, hits } = player.data("mine")
  return Object.entries(hits).flatMap(([id, count]) => {
    const kind = kindOf(player, placeOf(+id))
    // Dividing an id by 100 gives the row plus a fraction for the column, so comparing with a
    // whole baseline compares rows.
    if (+id / 100 >= baseline || !holdsLoot(kind) || count !== kind.num) return []
    hits[+id] = count + 1
    changed.push({ k: +id, v: count + 1 })
    return lootOf(player, kind)
  })
}

function holdsLoot(kind: Row<"Mine_grid"> | undefined): kind is Row<"Mine_grid"> {
  return !!(kind?.goods.length || kind?.reward)
}

/** Returns the loot of a block: its goods, and a random item of its group. */
function lootOf({ world }: Player, { goods, reward }: Row<"Mine_grid">): GoodsPair[] {
  // A group without entries adds nothing to the goods. A missing or zero prob counts as 1.
  const group = (reward && world.tables.Output.getDataByList("groupid", reward)) || []
  return group.length ? [...goods, pickBy(group, ({ prob }) => prob || 1).item] : [...goods]
}

/** Adds areas below the player, and removes the hits of blocks far above. Returns whether areas were added. */
function addAreas(player: Player): boolean {
  const { baseline, areas, hits } = player.data("mine")
  const templates = player.world.tables.Mine_template.rows
  const known = areas.length
  // Keeps areas filled for two screens from the baseline. With ten rows per area and baseline 0,
  // 14 rows are needed, so two areas are added: template 1, then a random one.
  while (areas.length * ROWS < baseline + 2 * VISIBLE_ROWS) areas.push(areas.length ? pickOne(templates).id : 1)
  // Two rows above the baseline keep their hits, because isReachable looks at the row just above
  // the view. At baseline 10, block 703 is deleted and 800 stays.
  for (const id of Object.keys(hits)) if (+id / 100 < baseline - 2) delete hits[+id]
  return areas.length > known
}

function kindOf(player: Player, [row, column]: Place): Row<"Mine_grid"> | undefined {
  const { Mine_template, Mine_grid } = player.world.tables
  // Finds the area by row, then the cell in its row-by-row arrangement. With 6 columns and 10
  // rows, row 23 and column 2 give area 2, cell 3 * 6 + 2 = 20.
  const template = Mine_template.getDataByKey(player.data("mine").areas[Math.floor(row / ROWS)] ?? 0)
  return Mine_grid.getDataByKey(template?.arrange[(row % ROWS) * COLUMNS + column] ?? 0)
}

function strengthOf(player: Player, place: Place): number {
  const hits = player.data("mine").hits[idOf(place)] ?? 0
  // Collected blocks have one hit too many, hence the floor of 0. A place without a kind also has
  // strength 0, so it counts as open space.
  return Math.max(0, (kindOf(player, place)?.num ?? 0) - hits)
}

function isReachable(player: Player, [row, column]: Place): boolean {
  const { baseline } = player.data("mine")
  if (column >= COLUMNS || row < baseline || row >= baseline + VISIBLE_ROWS || !strengthOf(player, [row, column]))
    return false
  const beside: Place[] = [
    [row - 1, column],
    [row + 1, column],
    [row, column - 1],
    [row, column + 1],
  ]
  // Row 0 is open from above. Other blocks need an open neighbour, and neighbours beyond the side
  // edges are excluded because their lookup would wrap into another row.
  return row === 0 || beside.some(place => place[1] >= 0 && place[1] < COLUMNS && !strengthOf(player, place))
}

/** Returns the lowest block that can be hit. */
function nextPlace(player: Player): Place | undefined {
  const { baseline } = player.data("mine")
  // Scans upwards from the bottom visible row, left to right within a row, so automatic digging
  // heads downwards and ignores loot.
  for (let row = baseline + VISIBLE_ROWS - 1; row >= baseline; row--)
    for (let column = 0; column < COLUMNS; column++) if (isReachable(player, [row, column])) return [row, column]
  return undefined
}

function oreAt(player: Player, depth: number): number {
  const rows = player.world.tables.Mine_add.rows
  // The last row whose range starts at or above the surface side of this depth wins, so the table
  // must be sorted by range start. With starts 0, 50 and 100, depth 70 uses the second. Without a
  // match, a block pays 1.
  return rows.findLast(({ range }) => depth >= range[0])?.template[0]?.[1] ?? 1
}

function sendMine(player: Player): void {
  const { baseline, areas, hits } = player.data("mine")
  player.send("home.home_mine_info_s2c", {
    baseline,
    area_list: pairsOf(areas),
    grid_list: pairsOf(hits),
  })
}

function sendBlocks(player: Player, grid_list: KV[]): void {
  const { baseline } = player.data("mine")
  // Reuses the tool reply to report block changes without a reward. An empty list still gives the
  // client an answer and the current baseline.
  player.send("home.home_mine_use_goods_s2c", { code: 0, baseline, grid_list, reward_list: [] })
}

function sendRecovery(player: Player): void {
  player.send("home.home_mine_update_recover_s2c", { num: MOST_PICKS, next_time: player.data("mine").nextPick })
}
