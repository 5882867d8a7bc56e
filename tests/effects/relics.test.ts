/*
 * Checks relics in two ways. The first test compares the totals of a hero that has no relic, owns
 * one and wears it, with the numbers in the descriptions. The second gives a plain hero much more
 * of each relic's attribute and expects its fights to change.
 */
import { afterAll, beforeAll, expect, it } from "vitest"
import attributes from "../../content/character/Attribute"
import rows from "../../content/relics/Relic"
import { relics } from "../../content/relics/relics"
import skillRows from "../../content/relics/Skill_level"
import { AttribDefine } from "../../src/config/contract/attributes"
import { totalsOf } from "../../world/strength"
import { Play } from "../harness/Play"
import { attributeOf, change, differences, plainHero, withSkills } from "../harness/situations"

let play: Play
beforeAll(async () => {
  play = await Play.start()
})
afterAll(() => play.stop())

it("owned relics raise the health by their bonus, and worn ones the attribute in their description", () => {
  const player = play.world.addHero("anna")
  const relic = player.data("relic")
  const before = totalsOf(player)
  const failures: string[] = []
  for (const { id, level, type, desc_parm, equip } of rows) {
    // Replaces all levels, so that relics of earlier rows don't add to the totals. The layouts are
    // emptied first to measure owning alone, and then hold just this relic.
    relic.levels = [[id, level]]
    relic.sets.layouts = {}
    const owned = totalsOf(player)
    relic.sets.layouts = { 1: { [type]: id } }
    const worn = totalsOf(player)

    const health = owned.battle.get(AttribDefine.hp)! - before.battle.get(AttribDefine.hp)!
    // In per cent of the health shown without relics: a rise of 100 on 2000 is 5.
    const bonus = (100 * health) / before.shown.get(AttribDefine.hp)!
    // Looks at every attribute, so that a relic that also raises something unannounced fails. A
    // gain of 250 is written as "+2.5%".
    const gains = attributes.flatMap(({ id, name }) => {
      const gain = (worn.battle.get(id) ?? 0) - (owned.battle.get(id) ?? 0)
      return gain ? `${name.en} +${gain / 100}%` : []
    })
    const { desc, desc_parm: values } = skillRows.find(row => row.id === equip[0] && row.level === equip[1])!
    // The finished text has to equal the measured gains exactly, including the attribute's name.
    const promised = desc.en.replace("##1", String(values[0]))
    if (Math.abs(bonus - desc_parm[0]!) > 0.1 || gains.join() !== promised)
      failures.push(`${id}, level ${level}: health +${bonus}%, ${gains} instead of health +${desc_parm}%, ${promised}`)
  }
  expect(failures).toEqual([])
})

it("the attribute of each relic changes fights", () => {
  const { world } = play
  // Strong enough to reach a boss.
  const skills = [1001, 1003, 1004].map(id => [id, 15])
  const plain = withSkills(plainHero(world), skills)
  const idle = relics.filter(({ attribute, value }) => {
    // Ten times the relic's value, so that small chances show in a single fight.
    const hero = change(plain, { [attribute]: attributeOf(plain, attribute) + 10 * value })
    // Without any difference from the plain hero's fights, the attribute has no effect, and the
    // relic is listed as idle.
    return !differences(world.tables, hero, plain).length
  })
  expect(idle.map(({ name, attribute }) => `${name[0]}: ${attribute}`)).toEqual([])
})
