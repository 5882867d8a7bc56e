import { HOUR } from "../../src/base/seconds"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import type { Player } from "../Player"
import { captivitiesIn } from "./captivity"
import { countIncome } from "./income"

/** Seconds for which a character can't be captured after a captivity. */
const PROTECTION = ConfigGlobal.capture_slave_cd * HOUR

/** Makes a character the captive of another one. */
export function capture(captive: Player, master: Player): void {
  const { world } = captive
  countIncome(master)
  leave(captive)
  const since = world.seconds()
  const until = since + ConfigGlobal.capture_slave_free_time * HOUR
  captivitiesIn(world).push({ captive: captive.id, master: master.id, mark: "", since, until })
}

/** Frees a captive, who can't be captured again for a while. */
export function release(captive: Player): void {
  leave(captive)
  captive.data("capture").safeUntil = captive.world.seconds() + PROTECTION
}

/** Returns the time before which a free character can't be captured, in server seconds. */
export function safeUntilOf(player: Player): number {
  const { world, id } = player
  const ended = captivitiesIn(world).find(({ captive, until }) => captive === id && until <= world.seconds())
  return Math.max(player.data("capture").safeUntil, ended ? ended.until + PROTECTION : 0)
}

function leave(captive: Player): void {
  const { world } = captive
  const held = captivitiesIn(world)
  for (const { master } of held.filter(entry => entry.captive === captive.id)) {
    const paid = world.people.find(master)
    if (paid) countIncome(paid)
  }
  const rest = held.filter(entry => entry.captive !== captive.id)
  held.splice(0, held.length, ...rest)
}
