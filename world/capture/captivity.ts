import { HOUR } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { OpenFunction } from "../../src/config/contract/functions"
import { seededDraw } from "../chance"
import { functionsOf } from "../features/role"
import type { Player } from "../Player"
import { Bot, Habit } from "../people/Bot"
import type { World } from "../World"

/** Somebody who works for somebody else, for some days. */
interface Captivity {
  captive: number
  master: number
  /** What the master calls them. */
  mark: string
  since: number
  until: number
}

/** One in so many of the cast who may keep prisoners has one when the realm begins. */
const KEEPERS = 3

/** The cast has had its towers from the first day, so that players find somebody there. */
export function canCapture(player: Player): boolean {
  return player instanceof Bot || functionsOf(player).includes(OpenFunction.FUNC_CAPTURE_SLAVE)
}

/** Who holds somebody now. */
export function captivityOf({ world, id }: Player): Captivity | undefined {
  return captivitiesIn(world).find(({ captive, until }) => captive === id && until > world.seconds())
}

export function masterOf(player: Player): Player | undefined {
  const held = captivityOf(player)
  return held && player.world.people.find(held.master)
}

/** Those whom somebody holds now, the first one first. */
export function captivesOf(master: Player): Player[] {
  const { world } = master
  return captivitiesUnder(master)
    .filter(({ until }) => until > world.seconds())
    .flatMap(({ captive }) => world.people.find(captive) ?? [])
}

/** Whoever works for a master, with those whose time has ended since the master was last paid. */
export function captivitiesUnder({ world, id }: Player): Captivity[] {
  return captivitiesIn(world).filter(({ master }) => master === id)
}

export function captivitiesIn(world: World): Captivity[] {
  return world.store.shared<Captivity[]>("captives", () => firstOnes(world))
}

/** The towers of the cast aren't empty when the first player looks. */
function firstOnes(world: World): Captivity[] {
  const since = world.seconds()
  const { bots } = world.people
  return bots.flatMap((master, i) => {
    const captive = bots[i - KEEPERS]
    const isFit = i % KEEPERS === 0 && master.habits.has(Habit.Duel)
    if (!captive || !isFit || captive.saved.server_id !== master.saved.server_id) return []
    const hours = ConfigGlobal.capture_slave_free_time * (0.3 + 0.7 * seededDraw(captive.saved.name)())
    return [{ captive: captive.id, master: master.id, mark: "", since, until: since + Math.round(hours * HOUR) }]
  })
}
