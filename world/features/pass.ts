import type { Messages, PassTask } from "../../build/generated/messages"
import { countedAtOnce, passItems } from "../../content/passes/eventPasses"
import { lasting } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { PAID_TASK, PassTaskState, PassTrack, ROAD_PASS } from "../../src/config/contract/tracks"
import type { Row } from "../../src/config/Tables"
import { daysRun, lastEdition, lastRound, openEdition } from "../activities"
import { countOf } from "../counts"
import { amountOf, type GoodsPair, pay, reward, rewardsOf } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { Session } from "../Session"
import { renewBundle } from "./payment"

declare module "../Feature" {
  interface PlayerData {
    /** By pass. */
    pass: Record<number, PassRecord>
  }
}

interface PassRecord {
  /** The season or edition that it belongs to. */
  season: number
  /** All experience, and boxes opened behind the last level. */
  experience: number
  boxes: number
  /** Paid tracks: 2 the first, 4 the second. */
  bought: Track[]
  claimed: Record<Track, number[]>
  milestones: number[]
  tasks: Record<number, { before: number; isPaid?: boolean }>
}

/** What somebody can have: levels are also claimed several at once. */
export type Track = Exclude<PassTrack, PassTrack.Several>

const tracks: readonly Track[] = [PassTrack.Free, PassTrack.First, PassTrack.Second]

/** The permanent pass has seasons; the others last as long as their event. */
const SEASON_DAYS = 28
enum Renewal {
  Daily = 1,
  Weekly = 2,
}

const ITEM_EXPERIENCE = 10

/** There are ranks for the experience of event passes, numbered from here. */
const RANKS = 3000
const rankedPasses = passItems.map(([, pass]) => pass)
/** What somebody of the cast gathers on a good day. */
const GOOD_DAY = 60
/** In days: nobody finds empty ranks on the first morning. */
const AT_LEAST = 0.3

/** The tasks that each line has been told of, and of which season of a pass. */
const told = new WeakMap<Session, Map<string, string>>()

/** Passes: tasks bring experience, levels have rewards on a free track and two bought ones. */
export default feature({
  name: "pass",
  fresh: () => ({}),

  /** The cast goes to festivals too. */
  botData(member, draw) {
    return Object.fromEntries(
      rankedPasses.flatMap(pass => {
        const event = eventOf(member, pass)
        if (!lastEdition(member.world, event)) return []
        const days = Math.max(AT_LEAST, daysRun(member.world, event))
        const experience = Math.round(draw() * GOOD_DAY * days)
        return [[pass, { ...emptyRecord(seasonOf(member, pass)), experience }]]
      }),
    )
  },

  /** The ranks still stand when the event is over. */
  scores: Object.fromEntries(
    rankedPasses.map(pass => [
      RANKS + pass,
      player => {
        const record = player.data("pass")[pass]
        return record?.season === seasonOf(player, pass) ? record.experience : 0
      },
    ]),
  ),

  onEnter(player) {
    told.set(player.session!, new Map())
    for (const pass of runningPasses(player)) tell(player, pass)
  },

  onNewDay(player, isNewWeek) {
    for (const pass of runningPasses(player)) {
      const { tasks } = recordOf(player, pass)
      for (const { task_id, reset } of tasksOf(player, pass))
        if (reset === Renewal.Daily || (reset === Renewal.Weekly && isNewWeek)) delete tasks[task_id]
      if (player.session) tell(player, pass)
    }
  },

  onBundleBought(player, { id }) {
    for (const pass of runningPasses(player)) {
      const row = rowOf(player, pass)
      const track = id === row?.bundle_id ? PassTrack.First : id === row?.bundle_id2 ? PassTrack.Second : 0
      if (!track) continue
      recordOf(player, pass).bought.push(track)
      tell(player, pass)
    }
  },

  afterChanges(player) {
    for (const [gtid, pass] of countedAtOnce) {
      const count = amountOf(player, gtid)
      if (count && addPassExperience(player, pass, count * ITEM_EXPERIENCE)) pay(player, [[gtid, count]])
    }
    const known = player.session && told.get(player.session)
    if (!known) return
    const running = runningPasses(player)
    for (const { id } of player.world.tables.Wartoken.getDatas() ?? [])
      if (!running.includes(id) && known.delete(String(id))) player.send("war_token.war_token_close_s2c", { id })
    for (const pass of running) {
      // Its event may have begun a moment ago.
      if (known.get(String(pass)) !== String(seasonOf(player, pass))) tell(player, pass)
      for (const task of tasksOf(player, pass)) {
        const state = stateOf(player, pass, task)
        const key = `${pass}/${task.task_id}`
        const text = JSON.stringify(state)
        if (known.get(key) === text) continue
        known.set(key, text)
        if (pass === ROAD_PASS) player.send("act.act_war_token_update_task_s2c", { task_list: [state] })
        else player.send("war_token.war_token_update_task_s2c", { id: pass, task_list: [state] })
      }
    }
  },

  goodsEffects: Object.fromEntries(
    passItems.map(([gtid, pass]) => [
      gtid,
      (player, count) => addPassExperience(player, pass, count * ITEM_EXPERIENCE),
    ]),
  ),

  console: {
    /** "pass 1 300" brings a pass so much experience. */
    pass: (player, [id, amount]) => void addPassExperience(player, Number(id), Number(amount)),
  },

  requests: {
    "act.act_war_token_info_c2s": player => tell(player, ROAD_PASS),
    "war_token.war_token_info_c2s": (player, { id }) => runningPasses(player).includes(id) && tell(player, id),

    "act.act_war_token_task_reward_c2s"(player, { task_id }) {
      const answer = claimTask(player, ROAD_PASS, task_id)
      if (answer) player.send("act.act_war_token_task_reward_s2c", answer)
      tell(player, ROAD_PASS)
    },
    "war_token.war_token_task_reward_c2s"(player, { id, task_id }) {
      const answer = claimTask(player, id, task_id)
      if (answer) player.send("war_token.war_token_task_reward_s2c", { id, ...answer })
      tell(player, id)
    },

    "act.act_war_token_lev_reward_c2s"(player, { take_lev, type }) {
      const goods = claimLevels(player, ROAD_PASS, take_lev, type)
      if (goods.length) player.send("act.act_war_token_lev_reward_s2c", { take_lev, type })
      else refuse(player, Refusal.Invalid)
      tell(player, ROAD_PASS)
      reward(player, goods)
    },
    "war_token.war_token_lev_reward_c2s"(player, { id, take_lev, type }) {
      const goods = claimLevels(player, id, take_lev, type)
      if (goods.length) player.send("war_token.war_token_lev_reward_s2c", { id, take_lev, type })
      else refuse(player, Refusal.Invalid)
      tell(player, id)
      reward(player, goods)
    },

    "act.act_war_token_add_reward_c2s"(player) {
      const answer = openBox(player, ROAD_PASS)
      if (answer) player.send("act.act_war_token_add_reward_s2c", answer)
    },
    "war_token.war_token_add_reward_c2s"(player, { id }) {
      const answer = openBox(player, id)
      if (answer) player.send("war_token.war_token_add_reward_s2c", { id, ...answer })
    },

    "war_token.war_token_claim_special_reward_c2s"(player, { id, cfg_id }) {
      const record = recordOf(player, id)
      const milestones = ConfigGlobal.autumn_panghong_gift.find(([pass]) => pass === id)?.[1] ?? []
      const [, need = 0, goods] = milestones.find(([milestone]) => milestone === cfg_id) ?? []
      if (!goods || record.experience < need || record.milestones.includes(cfg_id)) {
        refuse(player, Refusal.Invalid)
        return
      }
      record.milestones.push(cfg_id)
      player.send("war_token.war_token_claim_special_reward_s2c", { id, special_reward_list: record.milestones })
      reward(player, [goods])
    },
  },
})

/** What tasks, items and events bring. False when the pass doesn't run. */
export function addPassExperience(player: Player, pass: number, amount: number): boolean {
  if (!runningPasses(player).includes(pass)) return false
  recordOf(player, pass).experience += amount
  tell(player, pass)
  return true
}

/** For events that reckon it themselves. */
export function setPassExperience(player: Player, pass: number, amount: number): void {
  if (!runningPasses(player).includes(pass) || recordOf(player, pass).experience === amount) return
  recordOf(player, pass).experience = amount
  tell(player, pass)
}

export function holdsTrack(player: Player, pass: number, track: Track): boolean {
  return recordOf(player, pass).bought.includes(track)
}

/** A paid track that came some other way than by its own bundle. */
export function grantTrack(player: Player, pass: number, track: Track): void {
  if (!runningPasses(player).includes(pass) || holdsTrack(player, pass, track)) return
  recordOf(player, pass).bought.push(track)
  tell(player, pass)
}

// Tables

type PassRow = Row<"Battlepass"> | Row<"Wartoken">

function rowOf({ world: { tables } }: Player, pass: number): PassRow | undefined {
  return pass === ROAD_PASS ? tables.Battlepass.getDataByKey(pass) : tables.Wartoken.getDataByKey(pass)
}

function levelsOf({ world: { tables } }: Player, pass: number): readonly Row<"Wartoken_reward">[] {
  return (pass === ROAD_PASS ? tables.Battlepass_reward : tables.Wartoken_reward).getDataListByKey(pass) ?? []
}

/** Event passes name theirs; the permanent one has all of its table. */
function tasksOf(player: Player, pass: number): readonly Row<"Wartoken_task">[] {
  const { tables } = player.world
  if (pass === ROAD_PASS) return tables.Battlepass_task.getDatas() ?? []
  const named = rowOf(player, pass)?.task_group ?? []
  return (tables.Wartoken_task.getDatas() ?? []).filter(({ task_id }) => named.includes(task_id))
}

// Records

function runningPasses(player: Player): number[] {
  const events = player.world.tables.Wartoken.getDatas() ?? []
  return [ROAD_PASS, ...events.filter(({ act_type }) => openEdition(player.world, act_type)).map(({ id }) => id)]
}

/** The season of the permanent pass, or the last edition of a pass's event. */
function seasonOf(player: Player, pass: number): number {
  const { world } = player
  if (pass === ROAD_PASS) return Math.floor((world.openDay() - 1) / SEASON_DAYS)
  return lastRound(world, eventOf(player, pass))
}

function eventOf({ world }: Player, pass: number): number {
  return world.tables.Wartoken.getDataByKey(pass)?.act_type ?? 0
}

function endOf(player: Player, pass: number): number {
  const { world } = player
  if (pass === ROAD_PASS) return world.midnight(SEASON_DAYS - ((world.openDay() - 1) % SEASON_DAYS))
  return openEdition(world, eventOf(player, pass))?.show ?? 0
}

function recordOf(player: Player, pass: number): PassRecord {
  const passes = player.data("pass")
  const season = seasonOf(player, pass)
  const known = passes[pass]
  if (known?.season === season) return known
  const { bundle_id = 0, bundle_id2 = 0 } = rowOf(player, pass) ?? {}
  if (known) for (const bundle of [bundle_id, bundle_id2]) renewBundle(player, bundle)
  passes[pass] = emptyRecord(season)
  return passes[pass]
}

function emptyRecord(season: number): PassRecord {
  const claimed = { [PassTrack.Free]: [], [PassTrack.First]: [], [PassTrack.Second]: [] }
  return { season, experience: 0, boxes: 0, bought: [PassTrack.Free], claimed, milestones: [], tasks: {} }
}

/**
 * The level reached, and the experience since. Behind the last it gathers for boxes. Events with a screen of their own begin
 * at the first level, and what a level asks for leads to the next; elsewhere it leads to the level itself.
 */
function progressOf(player: Player, pass: number): { lev: number; exp: number; need_exp: number } {
  const { experience, boxes } = recordOf(player, pass)
  const levels = levelsOf(player, pass)
  const first = pass === ROAD_PASS || rowOf(player, pass)?.view ? 0 : 1
  let exp = experience
  for (const [i, { exp: need_exp }] of levels.slice(0, levels.length - first).entries()) {
    if (exp < need_exp) return { lev: i + first, exp, need_exp }
    exp -= need_exp
  }
  const spent = boxes * (rowOf(player, pass)?.add_reward_exp ?? 0)
  return { lev: levels.length, exp: exp - spent, need_exp: 0 }
}

function stateOf(player: Player, pass: number, row: Row<"Wartoken_task">): PassTask {
  const { task_id, type, reset, condition, reward: add_exp } = row
  const { tasks } = recordOf(player, pass)
  const done = countOf(player, condition) ?? 0
  tasks[task_id] ??= { before: lasting.has(condition[0]!) ? 0 : done }
  const { before, isPaid } = tasks[task_id]
  const target = condition[2] ?? 1
  const count = Math.min(done - before, target)
  const state = isPaid ? PassTaskState.Claimed : count < target ? PassTaskState.Running : PassTaskState.Done
  const { world } = player
  const reset_time =
    reset === Renewal.Daily ? world.midnight(1) : reset === Renewal.Weekly ? world.nextMonday() : endOf(player, pass)
  return { task_id, type, state, count, add_exp, reset_time }
}

// Claims

function claimTask(player: Player, pass: number, task_id: number) {
  const row = tasksOf(player, pass).find(task => task.task_id === task_id)
  const record = recordOf(player, pass)
  const isAllowed = row?.type !== PAID_TASK || record.bought.includes(PassTrack.First)
  if (!row || !isAllowed || stateOf(player, pass, row).state !== PassTaskState.Done) {
    refuse(player, Refusal.Invalid)
    return undefined
  }
  record.tasks[task_id]!.isPaid = true
  record.experience += row.reward
  const { lev, exp } = progressOf(player, pass)
  return { task_id, add_exp: row.reward, lev, exp }
}

/** Without a level all that is ready; with one, all of that. */
function claimLevels(player: Player, pass: number, level: number, type: number): GoodsPair[] {
  const { bought, claimed } = recordOf(player, pass)
  const { lev } = progressOf(player, pass)
  return levelsOf(player, pass)
    .filter(row => row.level <= lev && (!level || row.level === level))
    .flatMap(row =>
      tracks.flatMap((track): readonly GoodsPair[] => {
        const isAsked = type === PassTrack.Several || (type === track && level > 0)
        const goods = goodsOf(row, track)
        if (!isAsked || !goods.length || !bought.includes(track) || claimed[track].includes(row.level)) return []
        claimed[track].push(row.level)
        return goods
      }),
    )
}

function goodsOf({ reward, high_reward, middle_reward }: Row<"Wartoken_reward">, track: Track): readonly GoodsPair[] {
  return { [PassTrack.Free]: reward, [PassTrack.First]: high_reward, [PassTrack.Second]: middle_reward }[track]
}

function openBox(player: Player, pass: number): { exp: number; extra_times: number } | undefined {
  const record = recordOf(player, pass)
  const { add_reward_exp = 0, add_reward_times = 0, add_reward = [] } = rowOf(player, pass) ?? {}
  const { lev, exp } = progressOf(player, pass)
  const isReady = lev === levelsOf(player, pass).length && exp >= add_reward_exp && record.boxes < add_reward_times
  if (!isReady || !record.bought.includes(PassTrack.First)) {
    refuse(player, Refusal.Invalid)
    return undefined
  }
  record.boxes++
  reward(player, add_reward)
  return { exp: exp - add_reward_exp, extra_times: record.boxes }
}

function tell(player: Player, pass: number): void {
  const row = rowOf(player, pass)
  if (!row) return
  if (player.session) told.get(player.session)?.set(String(pass), String(seasonOf(player, pass)))
  const { experience, boxes, bought, claimed, milestones } = recordOf(player, pass)
  const progress = progressOf(player, pass)
  const levels = levelsOf(player, pass)
  const statesOf = (track: Track) =>
    levels.map(({ level }) => ({
      status: claimed[track].includes(level)
        ? PassTaskState.Claimed
        : level <= progress.lev
          ? PassTaskState.Done
          : PassTaskState.Running,
    }))
  const message: Messages["war_token.war_token_info_s2c"] = {
    id: pass,
    if_buy: bought.includes(PassTrack.First) ? 1 : 0,
    if_buy_2: bought.includes(PassTrack.Second) ? 1 : 0,
    end_time: endOf(player, pass),
    ...progress,
    max_lev: levels.length,
    extra_times: boxes,
    extra_max_times: row.add_reward_times,
    extra_need_exp: row.add_reward_exp,
    bundle_id: row.bundle_id,
    total_exp: experience,
    extra_reward: rewardsOf(row.add_reward),
    free_reward: statesOf(PassTrack.Free),
    high_reward: statesOf(PassTrack.First),
    high_reward_2: row.bundle_id2 ? statesOf(PassTrack.Second) : [],
    task_list: tasksOf(player, pass).map(task => stateOf(player, pass, task)),
    special_reward_list: milestones,
  }
  if (pass === ROAD_PASS) player.send("act.act_war_token_info_s2c", message)
  else player.send("war_token.war_token_info_s2c", message)
}
