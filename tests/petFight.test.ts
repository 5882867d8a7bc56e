/*
 * Lets the world fight the same duel with and without pets, directly through fightDuel and without
 * a client.
 */
import { afterEach, expect, it } from "vitest"
import { update } from "../src/base/update"
import { ChapterType } from "../src/battle/enums"
import { snapshotOf } from "../world/character"
import { fightDuel } from "../world/duels"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"

let play: Play
afterEach(() => play.stop())

it("lets five pets win a duel that was lost without them", async () => {
  play = await Play.start()
  const { world } = play
  const hero = world.addHero("anna")
  const rival = world.addHero("berta")
  growTo(hero, 70, 6)
  growTo(rival, 72, 6)
  // Takes new snapshots on every call, so pets added later count.
  const duel = () => fightDuel(world, ChapterType.Arena, snapshotOf(hero), snapshotOf(rival)).winner
  const alone = Array.from({ length: 5 }, duel)
  const pets = [2101, 2102, 2201, 2202, 2301]
  update(hero.data("pet"), { levels: Object.fromEntries(pets.map(id => [id, 15])) })
  // Maps places to pets: place 1 holds 2101, place 5 holds 2301.
  hero.data("pet").sets.layouts[1] = Object.fromEntries(pets.map((id, i) => [i + 1, id]))
  const together = Array.from({ length: 5 }, duel)
  // A single duel with another winner fails the test.
  expect([alone, together]).toEqual([Array(5).fill(rival.id), Array(5).fill(hero.id)])
})
