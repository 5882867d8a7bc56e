/*
 * Checks pets in real fights: how hard they hit, whether their skills take effect, when their
 * places open and which of them fight from afar. The first test puts one pet at a time beside a
 * copy of the even hero `plain`, reads its hits from a duel against `plain`, and then counts uses
 * and effects in a main stage. The others look at the stored layout, the pet table and the
 * snapshots for other kinds of fights.
 */
import { afterAll, beforeAll, expect, it } from "vitest"
import type { RoleSnapshot } from "../../build/generated/messages"
import skillRows from "../../content/battle/Skill_level.json"
import places from "../../content/pets/Pet_pos.json"
import rows from "../../content/pets/Petlevel"
import { pets } from "../../content/pets/pets"
import { ChapterType, HealthType } from "../../src/battle/enums"
import { ActivityType } from "../../src/config/contract/activities"
import { AttribDefine } from "../../src/config/contract/attributes"
import { startNow } from "../../world/activities"
import { setPets } from "../../world/features/pet"
import { layoutOf } from "../../world/loadouts"
import { snapshotOfStrategist, strategistOf } from "../../world/strategy/strategist"
import { TeamFight } from "../../world/team/TeamFight"
import { MeasuredFight } from "../harness/MeasuredFight"
import { Play } from "../harness/Play"
import { attributeOf, evenHero, isPet, situations } from "../harness/situations"

const { att, def } = AttribDefine
const STRIKE = 1
const LEVELS = [1, 30]
/** The first part of a main stage, whose enemies fall after a few hits. */
const STAGE = 5 * 70 + 1

let play: Play
let plain: RoleSnapshot
beforeAll(async () => {
  play = await Play.start()
  plain = evenHero(play.world)
})
afterAll(() => play.stop())

it("pets strike with the strength on their card, and their skills do what the description promises", () => {
  const failures: string[] = []
  // Both sides of the duel have the same attributes, so attack less defence is the damage that
  // 100% stands for.
  const force = attributeOf(plain, att) - attributeOf(plain, def)
  for (const { id, level, partner_dam, equipEffect } of rows.filter(row => LEVELS.includes(row.level))) {
    // `setPets` changes the hero it is given, and `plain` must stay without a pet, as it is also
    // the opponent.
    const hero = structuredClone(plain)
    setPets(play.world, hero, [{ pet_id: id, level, pos: 1 }])
    const { changes, injuryReduce } = situations.duel(play.world.tables, hero, plain)
    const hits = changes.filter(({ from, kind }) => isPet(from) && kind === HealthType.Hurt)
    const check = (isStrike: boolean, promised: number) => {
      // Two hits are required, but only the first is measured. With fewer, the result is NaN,
      // which fails the check below.
      const [first, second] = hits.filter(({ skill }) => (skill === STRIKE) === isStrike)
      // Multiplying by `injuryReduce` undoes the reduction in the duel: with a force of 1000 and a
      // factor of 2, a hit of 600 measures 120%.
      const measured = second && (100 * first!.amount * injuryReduce) / force
      if (!(Math.abs(measured! - promised) < 1))
        failures.push(
          `${id}, level ${level}: ${isStrike ? "strikes" : "skill"} with ${measured}% instead of ${promised}%`,
        )
    }
    // The table holds hundredths of a per cent, so 12,000 promises 120%.
    check(true, partner_dam / 100)
    for (const [skill, skillLevel] of equipEffect) {
      const { desc, desc_parm } = skillRows.find(row => row.id === skill && row.level === skillLevel)!
      if (desc?.en.includes("##1% damage")) check(false, desc_parm[0]!)
      else failures.push(`${id}: measure "${desc?.en}"`)
    }
    const road = MeasuredFight.run(play.world.tables, ChapterType.Main, STAGE, [hero])
    // Strikes are left out on both sides, so ten uses of skills need at least five effects.
    const uses = road.casts.filter(cast => isPet(cast.unit) && cast.id !== STRIKE).length
    const effects = road.changes.filter(({ from, skill }) => isPet(from) && skill !== STRIKE).length
    // Enemies can fall just before they are hit.
    if (effects < uses / 2) failures.push(`${id}, level ${level}: ${uses} uses of the skill have ${effects} effects`)
  }
  expect(failures).toEqual([])
})

it("each place opens at the level in its description", () => {
  const player = play.world.addHero("berta")
  const pet = player.data("pet")
  pet.levels = { [pets[0]!.id]: 1 }
  const opensAt = places.map(({ id }) => {
    // The saved level is the counter itself, so each request is judged at the level just reached.
    // A place that opens at 30 stays empty at 29 and ends the loop at 30; one that never opens
    // gives 100.
    for (player.saved.level = 1; player.saved.level < 100; player.saved.level++) {
      play.world.answer(player, "pet.pet_set_pos_c2s", { pet_id: pets[0]!.id, pos: id })
      if (layoutOf(pet.sets)[id]) break
    }
    return player.saved.level
  })
  // A description without a level means that the place is open from level 1.
  expect(opensAt).toEqual(places.map(({ desc }) => Number(/level (\d+)/.exec(desc.en)?.[1] ?? 1)))
})

it("wings fight from afar, all others up close", () => {
  const WINGS = 2
  expect(pets.filter(({ race, ranged }) => !!ranged !== (race === WINGS)).map(({ id }) => id)).toEqual([])
})

it("pets also use their skills in the team dungeon and in the strategy event", () => {
  const { world } = play
  startNow(world, ActivityType.Strategy, 7)
  const player = world.addHero("carla")
  const [pet_id, level] = [pets[0]!.id, 10]
  strategistOf(player).petLine.layouts = { 1: { 1: pet_id } }
  const [member] = new TeamFight(world, 1, [player], () => [{ pet_id, level, pos: 1 }]).start.roles
  // Only the team fight is told the pet's level, yet the strategist must show the same skill at
  // the same level.
  const [[skill_id, skill_lv] = []] = rows.find(row => row.id === pet_id && row.level === level)!.equipEffect
  for (const { role_skill } of [member!, snapshotOfStrategist(player)])
    expect(role_skill.passive_skill).toContainEqual({ skill_id, skill_lv })
})
