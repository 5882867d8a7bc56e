import { type Plan, schedule } from "../content/activities/schedule"
import { DAY, HOUR } from "../src/base/seconds"
import { ActivityState, type ActivityType } from "../src/config/contract/activities"
import type { Row } from "../src/config/Tables"
import type { Player } from "./Player"
import type { World } from "./World"

/** One run of an activity: the times at which its states begin, and its end, in server seconds. */
export interface Edition {
  round: number
  preview: number
  open: number
  show: number
  end: number
  isByHand?: true
}

/** Time at which each world last checked the schedule. */
const checkedAt = new WeakMap<World, number>()

/** Returns the latest edition of each activity, from the schedule or started from the console. */
export function editionsOf(world: World): Readonly<Record<number, Edition>> {
  const editions = world.store.shared<Record<number, Edition>>("activities", () => ({}))
  const now = world.seconds()
  if (checkedAt.get(world) === now) return editions
  checkedAt.set(world, now)
  settleEnded(world)
  beginScheduled(world, now)
  return editions
}

export function stateOf({ preview, open, show, end }: Edition, now: number): ActivityState {
  if (now < preview || now >= end) return ActivityState.Null
  return now < open ? ActivityState.Preview : now < show ? ActivityState.Open : ActivityState.EndShow
}

/** Returns the edition of an activity if it is open now. */
export function openEdition(world: World, type: ActivityType): Edition | undefined {
  const edition = editionsOf(world)[type]
  return edition && stateOf(edition, world.seconds()) === ActivityState.Open ? edition : undefined
}

/** Returns the running edition, or the last one until the next is announced. */
export function lastEdition(world: World, type: ActivityType): Edition | undefined {
  const edition = editionsOf(world)[type]
  return edition && hasOpened(edition, world.seconds()) ? edition : undefined
}

/** Returns the number of the last edition that has opened. 0: none yet. */
export function lastRound(world: World, type: ActivityType): number {
  const edition = editionsOf(world)[type]
  return edition ? edition.round - Number(!hasOpened(edition, world.seconds())) : 0
}

/** Returns for how many days the last edition has run, with fractions. */
export function daysRun(world: World, type: ActivityType): number {
  const { open = 0, show = 0 } = lastEdition(world, type) ?? {}
  return (Math.min(world.seconds(), show) - open) / DAY
}

/** Returns how many midnights the last edition has seen. Bots make progress at midnight, so their scores stay after the end. */
export function nightsRun(world: World, type: ActivityType): number {
  const { open = 0, show = 0 } = lastEdition(world, type) ?? {}
  return world.day(Math.min(world.seconds(), show - 1)) - world.day(open)
}

/** Returns the current day of an open activity, from 1. 0: it isn't open. */
export function dayOf(world: World, type: ActivityType): number {
  const edition = openEdition(world, type)
  return edition ? world.day() - world.day(edition.open) + 1 : 0
}

/** An edition that was cancelled before its start has never opened. */
function hasOpened({ open, show }: Edition, now: number): boolean {
  return open <= now && open < show
}

/** Runs `onEventEnd` for ended editions, once each, while the players' records still belong to them. */
function settleEnded(world: World): void {
  const editions = Object.entries(world.store.shared<Record<number, Edition>>("activities", () => ({})))
  const over = editions.filter(([, { show }]) => show <= world.seconds())
  // Older files have no such list. The editions that had ended by then were settled.
  const settled = world.store.shared<Record<number, number>>("settledEvents", () =>
    Object.fromEntries(over.map(([type, { round }]) => [type, round])),
  )
  for (const [type, edition] of over) {
    if (settled[Number(type)] === edition.round) continue
    settled[Number(type)] = edition.round
    if (edition.open < edition.show) world.endEvent(Number(type))
  }
}

/** Adds the editions that the schedule has started. */
function beginScheduled(world: World, now: number): void {
  const editions = world.store.shared<Record<number, Edition>>("activities", () => ({}))
  for (const plan of schedule) {
    if (plan.isFestival && !world.levers.festivals) continue
    const next = editionAt(world, plan, now)
    if (!next || next.end <= now) continue
    for (const type of plan.types) {
      const last = editions[type]
      // An edition that was started or ended by hand replaces the scheduled one.
      if (!last || next.preview >= last.end)
        editions[type] = delayed(plan, type, { ...next, round: (last?.round ?? 0) + 1 })
    }
  }
}

/** Delays an activity that starts later than the others of its plan. It isn't announced. */
function delayed({ later }: Plan, type: ActivityType, edition: Edition): Edition {
  const wait = (later?.[type] ?? 0) * DAY
  if (!wait) return edition
  const open = edition.open + wait
  return { ...edition, preview: open, open }
}

/** For developers: moves the start of an open activity's plan so that today is this day of it. */
export function skipToDay(world: World, type: ActivityType, day: number): void {
  const passed = (day - dayOf(world, type)) * DAY
  if (!openEdition(world, type)) return
  for (const each of planOf(type).types) {
    const edition = editionsOf(world)[each]
    if (!edition) continue
    edition.preview -= passed
    edition.open -= passed
  }
}

/** Returns the table row for the current edition of an activity. */
export function termOf(world: World, type: ActivityType): Row<"Activity_term"> | undefined {
  const round = editionsOf(world)[type]?.round ?? 0
  return world.tables.Activity_term.rows.find(({ type: of, round_range: [first = 0, last = 0] }) => {
    return of === type && first <= round && round <= last
  })
}

/** Returns the factor for an activity's task rewards and for the purchase limits of its bundles. */
export function multiplierOf(player: Player, type: ActivityType): number {
  return Math.max(1, ...player.world.features.map(({ eventMultiplier }) => eventMultiplier?.(player, type) ?? 1))
}

/** Returns the plan of an activity. One that isn't in the schedule gets a plan of its own. */
export function planOf(type: ActivityType): Plan {
  return schedule.find(({ types }) => types.includes(type)) ?? { types: [type], every: 0, from: 0, open: 7 }
}

/** Returns the text id of an activity's name. The parts of a festival bear the festival's name. */
export function nameOf({ tables }: World, type: ActivityType): number {
  const { types, opensWith } = planOf(type)
  const named = opensWith ? types[0] : type
  return Number(tables.Activity_control.rows.find(row => row.type === named)?.name)
}

/** Ends the current edition of an activity's plan and starts a new one. With 0 days it only ends it. */
export function startNow(world: World, type: ActivityType, days: number, previewDays = 0): void {
  const editions = world.store.shared<Record<number, Edition>>("activities", () => ({}))
  const now = world.seconds()
  const plan = planOf(type)
  for (const each of plan.types) {
    const last = editions[each]
    if (!last) continue
    last.show = Math.min(last.show, now)
    last.end = Math.min(last.end, now)
  }
  settleEnded(world)
  if (!days) return
  const open = now + previewDays * DAY
  const show = open + days * DAY
  const end = show + (plan.show ?? 0) * DAY
  for (const each of plan.types) {
    const round = (editions[each]?.round ?? 0) + 1
    editions[each] = delayed(plan, each, { round, preview: now, open, show, end, isByHand: true })
  }
  world.people.grow()
}

/** Starts an activity like `startNow`, unless it is open already. */
export function startIfClosed(world: World, type: ActivityType, days: number): void {
  if (!openEdition(world, type)) startNow(world, type, days)
}

/** Returns the latest edition that a plan has started at a time. */
function editionAt(world: World, { every, from, after = 0, preview = 0, open, show = 0 }: Plan, now: number) {
  const firstDay = world.day(world.openTime)
  const first = every ? world.day(now) - ((((world.day(now) - from) % every) + every) % every) : firstDay + from - 1
  if (after && first < firstDay + after) return undefined
  const begin = first * DAY - world.timeZone * HOUR
  if (begin > now) return undefined
  const opens = begin + preview * DAY
  const shows = opens + open * DAY
  return { preview: begin, open: opens, show: shows, end: shows + show * DAY }
}
