/*
 * Fights simulated duels to check that skills keep the promises in their descriptions. Each phrase
 * that a pattern finds is measured, either as a number or as whether something happens, and then
 * struck out, so that numbers left over reveal promises without a measurement. Most measurements
 * use the trial of a hero with a single skill against an even opponent without skills, and some
 * run further fights with changed heroes. A second test compares the attributes and combat power
 * of owned and worn skills and pets with their tables.
 */
import { afterAll, beforeAll, expect, it } from "vitest"
import type { RoleSnapshot } from "../../build/generated/messages"
import artifactSkills from "../../content/artifacts/Skill_level"
import jobSkills from "../../content/character/Skill_level"
import petRows from "../../content/pets/Petlevel"
import rows from "../../content/skills/Skill_level"
import { ChapterType, SkillType } from "../../src/battle/enums"
import { AttribDefine } from "../../src/config/contract/attributes"
import { totalsOf } from "../../world/strength"
import { type HpChange, MeasuredFight } from "../harness/MeasuredFight"
import { Play } from "../harness/Play"
import { attributeOf, change, evenHero, situations, weakened, withSkills } from "../harness/situations"

const { att, hp, def, power_recovery } = AttribDefine
/** A stage of the coin chamber with nine monsters at a time. */
const CROWD = 200_023
/**
 * Applies to the duels. The test of owned skills and pets goes through all levels.
 */
const LEVELS = [1, 15, 30]

let play: Play
let plain: RoleSnapshot
beforeAll(async () => {
  play = await Play.start()
  plain = evenHero(play.world)
})
afterAll(() => play.stop())

/** A hero with one skill, and its duel against a hero without skills. */
interface Trial {
  readonly id: number
  readonly hero: RoleSnapshot
  readonly fight: MeasuredFight
  /** The hits, heals or shields of the first use. */
  readonly hits: readonly HpChange[]
}

const duel = (hero: RoleSnapshot, opponent = plain) => situations.duel(play.world.tables, hero, opponent)
const attribute = (id: number) => attributeOf(plain, id)
/**
 * The first hit in per cent of `whole`: 50 of 200 gives 25. A skill that never hit gives 0 and so
 * misses its promise.
 */
const share = ({ hits }: Trial, whole: number) => (100 * (hits[0]?.amount ?? 0)) / whole
/**
 * From the first to the last hit of one use, so a single hit gives 0.
 */
const span = ({ hits }: Trial) => (hits.length ? hits.at(-1)!.time - hits[0]!.time : 0)

/** Returns the hits, heals or shields of each use of a skill. */
function usesOf({ casts, changes }: MeasuredFight, skillId: number): HpChange[][] {
  const starts = casts.filter(({ id }) => id === skillId).map(({ time }) => time)
  const own = changes.filter(({ skill, amount }) => skill === skillId && amount > 0)
  // Each use lasts until the next cast: with casts at 2 and 7 seconds, a hit at 7 belongs to the
  // second. After the last cast there is no next start, the comparison with undefined is false,
  // and its negation keeps all remaining hits.
  return starts.map((start, i) => own.filter(({ time }) => time >= start && !(time >= starts[i + 1]!)))
}

/** By how many per cent of the attack the hero's strongest strike exceeds the weakest one. */
function rise({ fight }: Trial): number {
  const strikes = fight.changes.filter(({ side, skill }) => side === 1 && skill === 1)
  // Reverses the reduction and the defence to get from the damage back to the attack. If these
  // attacks lie between 300 and 360, the rise is 20. Without any strikes the result is NaN, which
  // the test counts as a failure.
  const attacks = strikes.map(({ amount }) => amount * fight.injuryReduce + attribute(def))
  return 100 * (Math.max(...attacks) / Math.min(...attacks) - 1)
}

/** What descriptions promise, and how it is measured: as the number in the text, or as whether it happens. */
const promises: readonly (readonly [RegExp, (trial: Trial) => number | boolean])[] = [
  [/(\d+)% damage/, trial => share(trial, (attribute(att) - attribute(def)) / trial.fight.injuryReduce)],
  [/(\d+)% of your attack/, trial => share(trial, attribute(att) * trial.fight.treatDecay)],
  [/(\d+)% of their health/, trial => share(trial, trial.fight.mainCtr!.player!.data.maxHp * trial.fight.shieldDecay)],
  [/attack .*rises? by (\d+)%/, rise],
  [
    /(\d+) seconds/,
    trial => Math.max(span(trial), ...trial.fight.buffs.map(buff => buff.duration), ...trial.fight.summons),
  ],
  [/twice a second/, trial => Math.round((trial.hits.length - 1) / span(trial)) === 2],
  [/every turn/, ({ hits }) => hits.length > 1],
  [
    /(four|five|six) enemies/,
    ({ id, hero }) => {
      // An attack of 1 keeps the monsters alive and the huge health keeps the hero alive, so that
      // a use can hit as many enemies as it reaches.
      const lasting = change(hero, { [att]: 1, [hp]: 1e9 })
      const fight = MeasuredFight.run(play.world.tables, ChapterType.Coin, CROWD, [lasting])
      // Takes the use with the most hits, as some uses may meet fewer enemies.
      return Math.max(...usesOf(fight, id).map(hits => hits.length))
    },
  ],
  [
    /your pets/,
    ({ id, hero }) => {
      const pet = { pet_id: play.world.tables.Pet.rows[0]!.id, pet_lev: 1, pet_pos: 1 }
      const { changes, buffs } = duel({ ...hero, pet_list: [pet] })
      // True if the first two heals of the skill, or the first two buffs, come at the same moment,
      // one for the hero and one for the pet. The check for `one` keeps two missing entries from
      // counting as equal.
      return [changes.filter(({ skill }) => skill === id), buffs].some(([one, two]) => one && one.time === two?.time)
    },
  ],
  [/armour torn/, trial => rise(trial) > 0],
  [
    /stun|disarm|enemies fly/,
    ({ hero }) => {
      // Counts the health changes on the hero's own side. They have to be fewer than in the duel
      // of two heroes without skills.
      const strikes = (one: RoleSnapshot) => duel(one).changes.filter(({ side }) => side === 0).length
      return strikes(change(hero, { [power_recovery]: 50_000 })) < strikes(plain)
    },
  ],
  [
    /lifts curses/,
    ({ hero }) => {
      // The opponent gets the first skill whose description speaks of torn armour. Both heroes
      // face this same opponent, and the one with the tested skill has to lose less health.
      const cursing = withSkills(plain, [[rows.find(({ desc }) => desc.en.includes("armour torn"))!.id, 1]])
      return duel(hero, cursing).damageTo(0) < duel(plain, cursing).damageTo(0)
    },
  ],
  [/friend .*fights/, ({ fight }) => fight.changes.some(({ from, side }) => side === 1 && from?.isCallType)],
  [
    /fall at once/,
    // Strikes alone don't end this duel before its time limit.
    ({ hero }) => duel(weakened(plain, 1000), hero).runTime < 30,
  ],
]

it("skills do what their descriptions promise", () => {
  const failures: string[] = []
  let log = ""
  const { Skill } = play.world.tables
  for (const { id, level, desc, desc_parm } of [...rows, ...jobSkills, ...artifactSkills]) {
    // Other kinds of skills are left out, since the measurements rely on casts.
    if (!LEVELS.includes(level) || Skill.getDataByKey(id)!.type !== SkillType.USE) continue
    const text = desc.en.replace("##1", String(desc_parm?.[0]))
    const fail = (reason: string) => failures.push(`${id}, level ${level}, "${text}": ${reason}`)
    const hero = withSkills(plain, [[id, level]])
    const fight = duel(hero)
    const trial = { id, hero, fight, hits: usesOf(fight, id)[0] ?? [] }
    // Compares with the row tested just before, so the tables must keep the levels of a skill
    // together. An identical log means that the higher level changes nothing.
    if (fight.log === log) fail("same as at the first level")
    log = fight.log
    let rest = text
    for (const [pattern, measure] of promises) {
      // Searches the full text, not `rest`, so that an earlier pattern can't take words away from
      // a later one.
      const [found, number] = pattern.exec(text) ?? []
      if (!found) continue
      rest = rest.replace(found, "")
      const measured = measure(trial)
      // "30" becomes 30. "five" gives NaN, so its place in the list counts: 1 + 4 = 5. Patterns
      // without a group expect true.
      const promised = number ? Number(number) || ["four", "five", "six"].indexOf(number) + 4 : true
      // Descriptions round to whole numbers. The measured number is NaN if the skill does nothing of the kind.
      const tolerance = found.endsWith("seconds") ? 0.6 : 1
      // Booleans become 0 and 1, so a false one is off by 1, which isn't below the tolerance. The
      // negation lets NaN fail.
      if (!(Math.abs(Number(measured) - Number(promised)) < tolerance)) fail(`"${found}" is ${measured}`)
    }
    // Fails if no pattern matched or if a number remains that nothing has measured.
    if (rest === text || /\d/.test(rest)) fail("add a measurement to `promises`")
  }
  expect(failures).toEqual([])
})

// Both tables are brought into one shape, so that the same body can check skills against the
// attack and pets against the health.
it.each([
  ["skill", att, rows.map(({ id, level, power, ownDesc_parm: [bonus] }) => ({ id, level, power, bonus }))],
  ["pet", hp, petRows.map(({ id, level, power, desc_parm: [bonus] }) => ({ id, level, power, bonus }))],
] as const)("each %s raises its attribute when owned, and the combat power when worn", (kind, attribute, levels) => {
  const player = play.world.addHero("anna")
  player.saved.level = 100
  const data = player.data(kind)
  const before = totalsOf(player)
  const failures: string[] = []
  for (const { id, level, power, bonus } of levels) {
    data.levels = { [id]: level }
    data.sets.layouts = {}
    const owned = totalsOf(player)
    // Wearing changes just the layout. The difference in power from `owned` is therefore due to
    // wearing, and has to match the table exactly, while the percentage may be off by 0.1.
    data.sets.layouts = { 1: { 2: id } }
    const rise = (100 * (owned.battle.get(attribute)! - before.battle.get(attribute)!)) / before.shown.get(attribute)!
    const extra = totalsOf(player).power - owned.power
    if (Math.abs(rise - bonus!) > 0.1 || extra !== power)
      failures.push(`${id}, level ${level}: +${rise}% instead of ${bonus}%, power +${extra} instead of ${power}`)
  }
  expect(failures).toEqual([])
})
