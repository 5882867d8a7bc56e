import { type Plan, schedule } from "../content/activities/schedule"
import { DAY, HOUR } from "../src/base/seconds"
import { ActivityState, type ActivityType } from "../src/config/contract/activities"
import type { Row } from "../src/config/Tables"
import type { Player } from "./Player"
import type { World } from "./World"

/** One edition of an activity: the moments at which its states begin, and its end. */
export interface Edition {
  round: number
  preview: number
  open: number
  show: number
  end: number
  isByHand?: true
}

/** When each world has looked at its schedule last. */
const lookedAt = new WeakMap<World, number>()

/** What goes on in the realm now, by type. It follows the schedule, and whoever starts something by hand. */
export function editionsOf(world: World): Readonly<Record<number, Edition>> {
  const editions = world.store.shared<Record<number, Edition>>("activities", () => ({}))
  const now = world.seconds()
  if (lookedAt.get(world) === now) return editions
  lookedAt.set(world, now)
  endThoseOver(world)
  for (const plan of schedule) {
    if (plan.isFestival && !world.levers.festivals) continue
    const next = editionAt(world, plan, now)
    if (!next || next.end <= now) continue
    for (const type of plan.types) {
      const last = editions[type]
      // What was started or ended by hand takes the place of what the schedule had for that time.
      if (!last || next.preview >= last.end)
        editions[type] = laterBy(plan, type, { ...next, round: (last?.round ?? 0) + 1 })
    }
  }
  return editions
}

export function stateOf({ preview, open, show, end }: Edition, now: number): ActivityState {
  if (now < preview || now >= end) return ActivityState.Null
  return now < open ? ActivityState.Preview : now < show ? ActivityState.Open : ActivityState.EndShow
}

/** An activity that is open now. */
export function openEdition(world: World, type: ActivityType): Edition | undefined {
  const edition = editionsOf(world)[type]
  return edition && stateOf(edition, world.seconds()) === ActivityState.Open ? edition : undefined
}

/** The edition that runs, or ran last as long as the next one isn't announced. */
export function lastEdition(world: World, type: ActivityType): Edition | undefined {
  const edition = editionsOf(world)[type]
  return edition && hasOpened(edition, world.seconds()) ? edition : undefined
}

/** The number of the last edition that has opened; 0: none yet. */
export function lastRound(world: World, type: ActivityType): number {
  const edition = editionsOf(world)[type]
  return edition ? edition.round - Number(!hasOpened(edition, world.seconds())) : 0
}

/** For how many days the last edition has run, with their parts. */
export function daysRun(world: World, type: ActivityType): number {
  const { open = 0, show = 0 } = lastEdition(world, type) ?? {}
  return (Math.min(world.seconds(), show) - open) / DAY
}

/** Which day of an open activity it is, from 1; 0 for one that isn't open. */
export function dayOf(world: World, type: ActivityType): number {
  const edition = openEdition(world, type)
  return edition ? world.day() - world.day(edition.open) + 1 : 0
}

/** One that was called off before its time never has. */
function hasOpened({ open, show }: Edition, now: number): boolean {
  return open <= now && open < show
}

/** Whoever was first is written down while all records still tell of the edition that is over. */
function endThoseOver(world: World): void {
  const editions = Object.entries(world.store.shared<Record<number, Edition>>("activities", () => ({})))
  const over = editions.filter(([, { show }]) => show <= world.seconds())
  // Older files have no such list: what was over then had been settled.
  const settled = world.store.shared<Record<number, number>>("settledEvents", () =>
    Object.fromEntries(over.map(([type, { round }]) => [type, round])),
  )
  for (const [type, edition] of over) {
    if (settled[Number(type)] === edition.round) continue
    settled[Number(type)] = edition.round
    if (edition.open < edition.show) world.endEvent(Number(type))
  }
}

/** Some of a plan's activities begin later than it does, and nobody hears of them before. */
function laterBy({ later }: Plan, type: ActivityType, edition: Edition): Edition {
  const wait = (later?.[type] ?? 0) * DAY
  if (!wait) return edition
  const open = edition.open + wait
  return { ...edition, preview: open, open }
}

/** For developers: an open activity began so many days ago, with everything that belongs to it. */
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

/** What the tables say of an activity's edition. */
export function termOf(world: World, type: ActivityType): Row<"Activity_term"> | undefined {
  const round = editionsOf(world)[type]?.round ?? 0
  return world.tables.Activity_term.getDatas()?.find(({ type: of, round_range: [first = 0, last = 0] }) => {
    return of === type && first <= round && round <= last
  })
}

/** How many times as much its tasks bring, and as often its bundles can be bought. */
export function multiplierOf(player: Player, type: ActivityType): number {
  return Math.max(1, ...player.world.features.map(({ eventMultiplier }) => eventMultiplier?.(player, type) ?? 1))
}

/** The plan of a type; one that the schedule doesn't know runs alone. */
export function planOf(type: ActivityType): Plan {
  return schedule.find(({ types }) => types.includes(type)) ?? { types: [type], every: 0, from: 0, open: 7 }
}

/** Ends what runs now, and begins a new edition for so many days, with everything that belongs to it; 0: none. */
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
  endThoseOver(world)
  if (!days) return
  const open = now + previewDays * DAY
  const show = open + days * DAY
  const end = show + (plan.show ?? 0) * DAY
  for (const each of plan.types) {
    const round = (editions[each]?.round ?? 0) + 1
    editions[each] = laterBy(plan, each, { round, preview: now, open, show, end, isByHand: true })
  }
  world.people.grow()
}

/** What the schedule has for a moment. */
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
