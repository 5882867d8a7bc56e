import { HOUR } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { seededDraw } from "../chance"
import { functionsOf } from "../features/role"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import type { World } from "../World"

/** A captured character works for its captor for a limited time. */
interface Captivity {
  captive: number
  master: number
  /** The captive's nickname, which the captor chose. */
  mark: string
  since: number
  until: number
}

/** One bot in this many has a captive when the world is created. */
const FIRST_CAPTORS = 3

/** Whether a character can take captives. Bots always can, so that players find opponents. */
export function canCapture(player: Player): boolean {
  return player instanceof Bot || functionsOf(player).includes(OpenFunction.FUNC_CAPTURE_SLAVE)
}

/** Returns the current captivity of a captive. */
export function captivityOf({ world, id }: Player): Captivity | undefined {
  return captivitiesIn(world).find(({ captive, until }) => captive === id && until > world.seconds())
}

export function masterOf(player: Player): Player | undefined {
  const held = captivityOf(player)
  return held && player.world.people.find(held.master)
}

/** Returns the current captives of a captor, the earliest first. */
export function captivesOf(master: Player): Player[] {
  const { world } = master
  return captivitiesUnder(master)
    .filter(({ until }) => until > world.seconds())
    .flatMap(({ captive }) => world.people.find(captive) ?? [])
}

/** Returns all captivities under a captor, including ended ones whose income isn't counted yet. */
export function captivitiesUnder({ world, id }: Player): Captivity[] {
  return captivitiesIn(world).filter(({ master }) => master === id)
}

export function captivitiesIn(world: World): Captivity[] {
  return world.store.shared<Captivity[]>("captives", () => firstCaptivities(world))
}

/** Creates captives of bots, so that a new world has some. */
function firstCaptivities(world: World): Captivity[] {
  const since = world.seconds()
  const { bots } = world.people
  return bots.flatMap((master, i) => {
    const captive = bots[i - FIRST_CAPTORS]
    const isFit = i % FIRST_CAPTORS === 0 && master.habits.has(Habit.Duel)
    if (!captive || !isFit || captive.saved.server_id !== master.saved.server_id) return []
    const hours = ConfigGlobal.capture_slave_free_time * (0.3 + 0.7 * seededDraw(captive.saved.name)())
    return [{ captive: captive.id, master: master.id, mark: "", since, until: since + Math.round(hours * HOUR) }]
  })
}
