import { type Plan, schedule } from "../content/activities/schedule"
import type { Row } from "../src/config/Tables"
import type { Player } from "./Player"
import type { World } from "./World"

export enum ActivityState {
  Null = 0,
  Preview = 1,
  Open = 2,
  EndShow = 3,
}

/** One edition of an activity: the moments at which its states begin, and its end. */
export interface Edition {
  round: number
  preview: number
  open: number
  show: number
  end: number
  isByHand?: true
}

const DAY = 86_400

/** When each world has looked at its schedule last. */
const lookedAt = new WeakMap<World, number>()

/** What goes on in the realm now, by type. It follows the schedule, and whoever starts something by hand. */
export function editionsOf(world: World): Readonly<Record<number, Edition>> {
  const editions = world.store.shared<Record<number, Edition>>("activities", () => ({}))
  const now = world.seconds()
  if (lookedAt.get(world) === now) return editions
  lookedAt.set(world, now)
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
export function openEdition(world: World, type: number): Edition | undefined {
  const edition = editionsOf(world)[type]
  return edition && stateOf(edition, world.seconds()) === ActivityState.Open ? edition : undefined
}

/** Which day of an open activity it is, from 1; 0 for one that isn't open. */
export function dayOf(world: World, type: number): number {
  const edition = openEdition(world, type)
  return edition ? world.day() - world.day(edition.open) + 1 : 0
}

/** Some of a plan's activities begin later than it does, and nobody hears of them before. */
function laterBy({ later }: Plan, type: number, edition: Edition): Edition {
  const wait = (later?.[type] ?? 0) * DAY
  if (!wait) return edition
  const open = edition.open + wait
  return { ...edition, preview: open, open }
}

/** For developers: an open activity began so many days ago, with everything that belongs to it. */
export function skipToDay(world: World, type: number, day: number): void {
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
export function termOf(world: World, type: number): Row<"Activity_term"> | undefined {
  const round = editionsOf(world)[type]?.round ?? 0
  return world.tables.Activity_term.getDatas()?.find(({ type: of, round_range: [first = 0, last = 0] }) => {
    return of === type && first <= round && round <= last
  })
}

/** How many times as much its tasks bring, and as often its bundles can be bought. */
export function bountyOf(player: Player, type: number): number {
  return Math.max(1, ...player.world.features.map(({ bounty }) => bounty?.(player, type) ?? 1))
}

/** The plan of a type; one that the schedule doesn't know runs alone. */
export function planOf(type: number): Plan {
  return schedule.find(({ types }) => types.includes(type)) ?? { types: [type], every: 0, from: 0, open: 7 }
}

/** Begins an edition now, for so many days, with everything that belongs to it; 0 days end it. */
export function startNow(world: World, type: number, days: number, previewDays = 0): void {
  const editions = world.store.shared<Record<number, Edition>>("activities", () => ({}))
  const now = world.seconds()
  const plan = planOf(type)
  for (const each of plan.types) {
    const last = editions[each]
    if (days > 0) {
      const open = now + previewDays * DAY
      const show = open + days * DAY
      const end = show + (plan.show ?? 0) * DAY
      editions[each] = laterBy(plan, each, {
        round: (last?.round ?? 0) + 1,
        preview: now,
        open,
        show,
        end,
        isByHand: true,
      })
    } else if (last) {
      last.show = Math.min(last.show, now)
      last.end = Math.min(last.end, now)
    }
  }
}

/** What the schedule has for a moment. */
function editionAt(world: World, { every, from, after = 0, preview = 0, open, show = 0 }: Plan, now: number) {
  const firstDay = world.day(world.openTime)
  const first = every ? world.day(now) - ((((world.day(now) - from) % every) + every) % every) : firstDay + from - 1
  if (after && first < firstDay + after) return undefined
  const begin = first * DAY - world.timeZone * 3600
  if (begin > now) return undefined
  const opens = begin + preview * DAY
  const shows = opens + open * DAY
  return { preview: begin, open: opens, show: shows, end: shows + show * DAY }
}
