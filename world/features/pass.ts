import type { Messages, PassTask } from "../../build/generated/messages"
import { countedAtOnce, maxBotExperience, passItems } from "../../content/passes/eventPasses"
import { lasting } from "../../content/tasks/kinds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { Renewal } from "../../src/config/contract/malls"
import { PAID_TASK, PassTaskState, PassTrack, ROAD_PASS, RungState } from "../../src/config/contract/tracks"
import type { Row } from "../../src/config/Tables"
import { lastEdition, lastRound, nightsRun, openEdition } from "../activities"
import { countOf } from "../counts"
import { amountOf, type GoodsPair, pay, reward, rewardsOf, summed } from "../economy"
import { feature } from "../Feature"
import type { Player } from "../Player"
import { Refusal, refuse } from "../refuse"
import type { Session } from "../Session"
import { isVisibleTo } from "./activity"
import { mailUnclaimed } from "./mail"
import { renewBundle } from "./payment"
import { functionsOf } from "./role"

declare module "../Feature" {
  interface PlayerData {
    /** By pass id. */
    pass: Record<number, PassRecord>
  }
}

interface PassRecord {
  /** The season of the permanent pass, or the round of the event. */
  season: number
  /** Total experience. */
  experience: number
  /** Number of boxes opened after the last level. */
  boxes: number
  /** The unlocked tracks, including the free one. */
  bought: Track[]
  claimed: Record<Track, number[]>
  milestones: number[]
  /** By task id. `before` is the count when the task began, which is subtracted. */
  tasks: Record<number, { before: number; isPaid?: boolean }>
}

/** A single track. `PassTrack.Several` is only used in requests. */
export type Track = Exclude<PassTrack, PassTrack.Several>

const tracks: readonly Track[] = [PassTrack.Free, PassTrack.First, PassTrack.Second]

/** The length of a season of the permanent pass. Other passes last as long as their event. */
const SEASON_DAYS = 28

/** The experience that an item of `passItems` gives. */
const ITEM_EXPERIENCE = 10

/** Rankings by the experience of event passes have this id plus the id of the pass. */
const RANKS = 3000
const rankedPasses = passItems.map(([, pass]) => pass)
/** The number of days for which bots have experience at the start, so that rankings are never empty. */
const FIRST_DAYS = 0.3

/** What each session has received: the season by pass, and the state as JSON by "pass/task". */
const sentStates = new WeakMap<Session, Map<string, string>>()

/** Passes: tasks give experience, and levels have rewards on a free track and on up to two paid ones. */
export default feature({
  name: "pass",
  fresh: () => ({}),

  /** Gives bots experience in the passes of events. */
  botData(member, draw) {
    return Object.fromEntries(
      rankedPasses.flatMap(pass => {
        const event = eventOf(member, pass)
        if (!lastEdition(member.world, event)) return []
        const days = FIRST_DAYS + nightsRun(member.world, event)
        const experience = Math.round(draw() * maxBotExperience[pass]! * days)
        return [[pass, { ...emptyRecord(seasonOf(member, pass)), experience }]]
      }),
    )
  },

  /** The scores remain until the next round of the event. */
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
    sentStates.set(player.session!, new Map())
    for (const pass of runningPasses(player)) sendPass(player, pass)
  },

  /** Finished tasks give their experience before they are reset. */
  onNewDay(player, isNewWeek) {
    for (const pass of runningPasses(player)) {
      const { tasks } = recordOf(player, pass)
      for (const task of tasksOf(player, pass)) {
        if (task.reset !== Renewal.Daily && !(task.reset === Renewal.Weekly && isNewWeek)) continue
        endTask(player, pass, task)
        delete tasks[task.task_id]
      }
      if (player.session) sendPass(player, pass)
    }
  },

  claimRest(player, type) {
    const passes = player.world.tables.Wartoken.rows.filter(({ act_type }) => act_type === type)
    return passes.flatMap(({ id }) => {
      const record = player.data("pass")[id]
      // The record can be that of an earlier edition.
      if (record?.season === seasonOf(player, id)) for (const task of tasksOf(player, id)) endTask(player, id, task)
      return claimReached(player, id, record)
    })
  },

  onBundleBought(player, { id }) {
    const events = player.world.tables.Wartoken.rows
    for (const pass of [ROAD_PASS, ...events.map(row => row.id)]) {
      const row = rowOf(player, pass)
      const track = id === row?.bundle_id ? PassTrack.First : id === row?.bundle_id2 ? PassTrack.Second : 0
      if (track) grantTrack(player, pass, track)
    }
  },

  afterChanges(player) {
    for (const [gtid, pass] of countedAtOnce) {
      const count = amountOf(player, gtid)
      if (count && addPassExperience(player, pass, count * ITEM_EXPERIENCE)) pay(player, [[gtid, count]])
    }
    const known = player.session && sentStates.get(player.session)
    if (!known) return
    const running = runningPasses(player)
    for (const { id } of player.world.tables.Wartoken.rows)
      if (!running.includes(id) && known.delete(String(id))) player.send("war_token.war_token_close_s2c", { id })
    for (const pass of running) {
      // The event or season may have just begun.
      if (known.get(String(pass)) !== String(seasonOf(player, pass))) sendPass(player, pass)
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
    /** "pass 1 300" gives pass 1 300 experience. */
    pass: (player, [id, amount]) => void addPassExperience(player, Number(id), Number(amount)),
  },

  requests: {
    "act.act_war_token_info_c2s": player => sendPass(player, ROAD_PASS),
    "war_token.war_token_info_c2s": (player, { id }) => runningPasses(player).includes(id) && sendPass(player, id),

    "act.act_war_token_task_reward_c2s"(player, { task_id }) {
      const answer = claimTask(player, ROAD_PASS, task_id)
      if (answer) player.send("act.act_war_token_task_reward_s2c", answer)
      sendPass(player, ROAD_PASS)
    },
    "war_token.war_token_task_reward_c2s"(player, { id, task_id }) {
      const answer = claimTask(player, id, task_id)
      if (answer) player.send("war_token.war_token_task_reward_s2c", { id, ...answer })
      sendPass(player, id)
    },

    "act.act_war_token_lev_reward_c2s"(player, { take_lev, type }) {
      const goods = claimLevels(player, ROAD_PASS, take_lev, type)
      if (goods.length) player.send("act.act_war_token_lev_reward_s2c", { take_lev, type })
      else refuse(player, Refusal.Invalid)
      sendPass(player, ROAD_PASS)
      reward(player, summed(goods))
    },
    "war_token.war_token_lev_reward_c2s"(player, { id, take_lev, type }) {
      // Claims all rewards at once, because each claim opens a window.
      const goods = claimLevels(player, id, 0, PassTrack.Several)
      if (goods.length) player.send("war_token.war_token_lev_reward_s2c", { id, take_lev, type })
      else refuse(player, Refusal.Invalid)
      sendPass(player, id)
      reward(player, summed(goods))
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
      const [, need = 0, goods] = milestonesOf(id).find(([milestone]) => milestone === cfg_id) ?? []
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

/** Adds experience to a pass. Returns false if the pass is not running. */
export function addPassExperience(player: Player, pass: number, amount: number): boolean {
  if (!runningPasses(player).includes(pass)) return false
  recordOf(player, pass).experience += amount
  sendPass(player, pass)
  return true
}

/** Sets the total experience, for events that calculate it themselves. */
export function setPassExperience(player: Player, pass: number, amount: number): void {
  if (!runningPasses(player).includes(pass) || recordOf(player, pass).experience === amount) return
  recordOf(player, pass).experience = amount
  sendPass(player, pass)
}

/** Sets the total experience after the end of the event. Returns the unclaimed rewards. */
export function finishPass(player: Player, pass: number, experience: number): GoodsPair[] {
  const record = recordOf(player, pass)
  record.experience = experience
  return claimReached(player, pass, record)
}

export function holdsTrack(player: Player, pass: number, track: Track): boolean {
  return recordOf(player, pass).bought.includes(track)
}

/** Unlocks a paid track. If the event is over, the rewards of the reached levels come by mail. */
export function grantTrack(player: Player, pass: number, track: Track): void {
  const record = recordOf(player, pass)
  if (record.bought.includes(track)) return
  record.bought.push(track)
  if (runningPasses(player).includes(pass)) sendPass(player, pass)
  else mailUnclaimed(player, claimReached(player, pass, record), Number(rowOf(player, pass)?.language_id))
}

// Tables

type PassRow = Row<"Battlepass"> | Row<"Wartoken">

function rowOf({ world: { tables } }: Pick<Player, "world">, pass: number): PassRow | undefined {
  return pass === ROAD_PASS ? tables.Battlepass.getDataByKey(pass) : tables.Wartoken.getDataByKey(pass)
}

function levelsOf({ world: { tables } }: Pick<Player, "world">, pass: number): readonly Row<"Wartoken_reward">[] {
  return (pass === ROAD_PASS ? tables.Battlepass_reward : tables.Wartoken_reward).getDataListByKey(pass) ?? []
}

/** Returns the tasks of a pass: all rows for the permanent pass, those in `task_group` for event passes. */
function tasksOf(player: Player, pass: number): readonly Row<"Wartoken_task">[] {
  const { tables } = player.world
  if (pass === ROAD_PASS) return tables.Battlepass_task.rows
  const named = rowOf(player, pass)?.task_group ?? []
  return tables.Wartoken_task.rows.filter(({ task_id }) => named.includes(task_id))
}

function milestonesOf(pass: number) {
  return ConfigGlobal.autumn_panghong_gift.find(([id]) => id === pass)?.[1] ?? []
}

// Records

/** Returns the running passes, without those of events that the player doesn't see yet. */
function runningPasses(player: Player): number[] {
  const events = player.world.tables.Wartoken.rows
  const isRunning = ({ id, act_type }: Row<"Wartoken">) => openEdition(player.world, act_type) && isUnlocked(player, id)
  return [ROAD_PASS, ...events.filter(isRunning).map(({ id }) => id)]
}

/** Whether the player's level is high enough for the pass. */
function isUnlocked(player: Player, pass: number): boolean {
  if (pass === ROAD_PASS) return functionsOf(player).includes(OpenFunction.FUNC_BATTLEPASS)
  const event = eventOf(player, pass)
  const edition = lastEdition(player.world, event)
  return !!edition && isVisibleTo(player, [event, edition])
}

/** Returns the season of the permanent pass, or the last round of the event of a pass. */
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
  const saved = passes[pass]
  if (saved?.season === season) return saved
  const { bundle_id = 0, bundle_id2 = 0, language_id } = rowOf(player, pass) ?? {}
  // Tasks of event passes end with the event.
  if (saved && pass === ROAD_PASS) for (const task of tasksOf(player, pass)) endTask(player, pass, task, saved)
  mailUnclaimed(player, claimReached(player, pass, saved), Number(language_id))
  if (saved) for (const bundle of [bundle_id, bundle_id2]) renewBundle(player, bundle)
  passes[pass] = emptyRecord(season)
  return passes[pass]
}

function emptyRecord(season: number): PassRecord {
  const claimed = { [PassTrack.Free]: [], [PassTrack.First]: [], [PassTrack.Second]: [] }
  return { season, experience: 0, boxes: 0, bought: [PassTrack.Free], claimed, milestones: [], tasks: {} }
}

/**
 * Returns the experience from each level to the next. The column `exp` of a level is the experience to reach it. In
 * passes of events with their own pass screen, which start at level 1, it is the experience to reach the next level.
 */
export function stepsOf(owner: Pick<Player, "world">, pass: number): number[] {
  const levels = levelsOf(owner, pass)
  const first = pass === ROAD_PASS || rowOf(owner, pass)?.view ? 0 : 1
  return levels.slice(0, levels.length - first).map(({ exp }) => exp)
}

/** Returns the reached level and the experience since then. After the last level, the experience fills boxes. */
function progressOf(player: Player, pass: number, { experience, boxes } = recordOf(player, pass)) {
  const levels = levelsOf(player, pass)
  const steps = stepsOf(player, pass)
  let exp = experience
  for (const [i, need_exp] of steps.entries()) {
    if (exp < need_exp) return { lev: i + levels.length - steps.length, exp, need_exp }
    exp -= need_exp
  }
  const spent = boxes * (rowOf(player, pass)?.add_reward_exp ?? 0)
  // Boxes that were opened before the levels needed more experience can have cost more than is left.
  return { lev: levels.length, exp: Math.max(0, exp - spent), need_exp: 0 }
}

function stateOf(
  player: Player,
  pass: number,
  { task_id, type, reset, condition, reward: add_exp }: Row<"Wartoken_task">,
  { tasks } = recordOf(player, pass),
): PassTask {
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
  if (!row || !endTask(player, pass, row)) {
    refuse(player, Refusal.Invalid)
    return undefined
  }
  const { lev, exp } = progressOf(player, pass)
  return { task_id, add_exp: row.reward, lev, exp }
}

/** Adds the experience of a finished task. Returns false if the task can't be claimed. */
function endTask(player: Player, pass: number, row: Row<"Wartoken_task">, record = recordOf(player, pass)): boolean {
  const isAllowed = isUnlocked(player, pass) && (row.type !== PAID_TASK || record.bought.includes(PassTrack.First))
  if (!isAllowed || stateOf(player, pass, row, record).state !== PassTaskState.Done) return false
  record.tasks[row.task_id]!.isPaid = true
  record.experience += row.reward
  return true
}

/** Marks rewards as claimed and returns their goods. `level` 0 claims all levels. */
function claimLevels(
  player: Player,
  pass: number,
  level: number,
  type: PassTrack,
  record = recordOf(player, pass),
): GoodsPair[] {
  const { bought, claimed } = record
  const { lev } = progressOf(player, pass, record)
  return levelsOf(player, pass)
    .filter(row => row.level <= lev && (!level || row.level === level))
    .flatMap(row =>
      tracks.flatMap((track): readonly GoodsPair[] => {
        const isRequested = type === PassTrack.Several || (type === track && level > 0)
        const goods = goodsOf(row, track)
        if (!isRequested || !goods.length || !bought.includes(track) || claimed[track].includes(row.level)) return []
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
  const { add_reward_exp = 0, add_reward = [] } = rowOf(player, pass) ?? {}
  const { exp } = progressOf(player, pass)
  if (!isBoxReady(player, pass, record)) {
    refuse(player, Refusal.Invalid)
    return undefined
  }
  record.boxes++
  reward(player, add_reward)
  return { exp: exp - add_reward_exp, extra_times: record.boxes }
}

function isBoxReady(player: Player, pass: number, record: PassRecord): boolean {
  const { add_reward_exp = 0, add_reward_times = 0 } = rowOf(player, pass) ?? {}
  const { lev, exp } = progressOf(player, pass, record)
  const isFull = lev === levelsOf(player, pass).length && exp >= add_reward_exp
  return isFull && record.boxes < add_reward_times && record.bought.includes(PassTrack.First)
}

/** Claims all levels, boxes and milestones that a player has reached, and returns their goods. */
function claimReached(player: Player, pass: number, record: PassRecord | undefined): GoodsPair[] {
  // Some passes begin at level 1. Players who never took part get nothing for it.
  if (!record || (!record.experience && record.bought.length === 1)) return []
  const goods = claimLevels(player, pass, 0, PassTrack.Several, record)
  for (; isBoxReady(player, pass, record); record.boxes++) goods.push(...rowOf(player, pass)!.add_reward)
  for (const [id, need, prize] of milestonesOf(pass)) {
    if (record.experience < need || record.milestones.includes(id)) continue
    record.milestones.push(id)
    goods.push(prize)
  }
  return goods
}

function sendPass(player: Player, pass: number): void {
  const row = rowOf(player, pass)
  if (!row) return
  if (player.session) sentStates.get(player.session)?.set(String(pass), String(seasonOf(player, pass)))
  const { experience, boxes, bought, claimed, milestones } = recordOf(player, pass)
  const progress = progressOf(player, pass)
  const levels = levelsOf(player, pass)
  const statesOf = (track: Track) =>
    levels.map(({ level }) => ({
      status: claimed[track].includes(level)
        ? RungState.Claimed
        : level <= progress.lev
          ? RungState.Claimable
          : RungState.Ahead,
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
