/** Attributes, sets of equipment and gems, and artifacts do what their texts say. */

import { afterAll, beforeAll, expect, it } from "vitest"
import type { RoleSnapshot } from "../../build/generated/messages"
import { found } from "../../content/artifacts/artifacts"
import { gemSets } from "../../content/artifacts/gems"
import artifactSkills from "../../content/artifacts/Skill_level"
import attributes from "../../content/character/Attribute"
import suits from "../../content/equipment/Equipment_suit"
import { update } from "../../src/base/update"
import { ChapterType, HealthType } from "../../src/battle/enums"
import type { Cell, Shape } from "../../src/config/columns"
import { AttribDefine } from "../../src/config/contract/attributes"
import { BATTLE_MODULE } from "../../src/config/contract/character"
import type { Pairs } from "../../src/config/pairs"
import { declarations, type TableName, tableNames } from "../../src/config/Tables"
import { gainOfPieces } from "../../world/features/equip"
import { baseAttributesOf } from "../../world/features/role"
import { pairsOf } from "../../world/pairs"
import { addUp } from "../../world/strength"
import { type HpChange, MeasuredFight } from "../harness/MeasuredFight"
import { Play } from "../harness/Play"
import { attributeOf, change, DUEL, isPet, plainHero, situations, withSkills } from "../harness/situations"

const { att, def, crit_dam, double_hit, counter, skill_crit_rate, miss, resist, vertigo } = AttribDefine

interface Bout {
  /** What both fighters have, so that there is something to raise and to guard against. */
  readonly both: Pairs
  /** Whether they also have pets and skills. */
  readonly isFull?: boolean
  /** A chapter with a boss that the hero can't defeat in time. Without it, the bout is a duel. */
  readonly boss?: number
}

/** Attributes that change nothing in one of these fights are measured in the next one. */
const bouts: readonly Bout[] = [
  { both: [[vertigo, 3000]] },
  { both: [[miss, 3000]] },
  { both: [double_hit, counter, crit_dam, skill_crit_rate].map(id => [id, 3000]), isFull: true },
  { both: [], boss: 5 * 50 },
]
/** A skill that deals damage, and one that creates a shield. */
const SKILLS = [
  [1001, 1],
  [1007, 1],
]
/**
 * The fights with and without an attribute use the same seeds, so they can be compared one by one,
 * and a chance event in a single fight weighs less.
 */
const SEEDS = Array.from({ length: 8 }, (_, i) => i + 1)
const SECONDS = 20
/**
 * Attributes that aren't plain amounts count in hundredths of a per cent, so for them this is 80%.
 */
const RAISE = 8000
/** The skill for normal attacks. */
const STRIKE = 1
/** The skill for counters. */
const COUNTER = 2
/**
 * The `num_type` of attributes that are plain amounts. Their bonuses multiply the total, while
 * those of other attributes are added to it.
 */
const AMOUNT = 1

let play: Play
/**
 * The template for the heroes of all these tests. It must stay unchanged, so `heroWith` copies it
 * and replaces only the attributes.
 */
let plain: RoleSnapshot
beforeAll(async () => {
  play = await Play.start()
  plain = plainHero(play.world)
})
afterAll(() => play.stop())

/** Returns the totals of a hero of level 60 that has nothing else than these attributes. */
function totalsWith(more: Pairs) {
  // The additions follow the base attributes in one list, so an id may occur more than once, for
  // example when a bout already gives 3000 of the attribute that is raised.
  const own = baseAttributesOf(play.world, plain.figure.job_figure, 60)
  return addUp(play.world, [{ source: 0, attributes: [...own, ...more] }])
}

const heroWith = (more: Pairs): RoleSnapshot => ({ ...plain, attr_list: pairsOf(totalsWith(more).battle) })

/** Returns the ids of `Attribute` in a cell. */
function attributesIn(shape: Shape, cell: Cell): number[] {
  // A list has one shape for all its elements, but a tuple has one for each position. So a list of
  // tuples of an attribute and a number, such as [[1, 500], [2, 300]], gives [1, 2].
  if (shape.kind === "list") return (cell as Cell[]).flatMap(element => attributesIn(shape.of, element))
  if (shape.kind === "tuple") return (cell as Cell[]).flatMap((element, i) => attributesIn(shape.of[i]!, element))
  return shape.kind === "ref" && shape.table === "Attribute" ? [Number(cell)] : []
}

/** Returns the attributes that the rows of a table give or refer to. */
function attributesOf(name: TableName): number[] {
  // The serialized shape shows a reference at any depth. The quotes keep out tables whose names
  // only contain the word.
  const columns = Object.entries(declarations[name].columns).filter(([, shape]) =>
    JSON.stringify(shape).includes('"Attribute"'),
  )
  // Without such a column the length is 0, so the rows of the table aren't even read.
  const rows: readonly object[] = (columns.length && play.world.tables[name].rows) || []
  return rows.flatMap(row =>
    columns.flatMap(([column, shape]) => attributesIn(shape, (row as Readonly<Record<string, Cell>>)[column]!)),
  )
}

function fighterWith(more: Pairs, { both, isFull }: Bout): RoleSnapshot {
  const hero = heroWith([...both, ...more])
  if (!isFull) return hero
  const pet = { pet_id: play.world.tables.Pet.rows[0]!.id, pet_lev: 1, pet_pos: 1 }
  return { ...withSkills(hero, SKILLS), pet_list: [pet] }
}

// Attributes that no table gives are skipped. For the others, each bout compares the success with
// the raise to the usual one.
it("each attribute that something gives helps the hero in fights, and raises the combat power", () => {
  const given = new Set(tableNames.flatMap(attributesOf))
  /** Rises with the damage that the hero deals, and with the hit points left. */
  const success = (more: Pairs, bout: Bout) =>
    SEEDS.reduce((sum, seed) => {
      // Against a boss the hero is alone. In a duel, the opponent gets what both have, but not the
      // raised attribute.
      const roles = [more, ...(bout.boss ? [] : [[]])].map(own => fighterWith(own, bout))
      const [type, chapter] = bout.boss ? [ChapterType.Main, bout.boss] : [ChapterType.Arena, DUEL]
      const fight = MeasuredFight.run(play.world.tables, type, chapter, roles, SECONDS, seed)
      const { currenHp, maxHp } = fight.mainCtr!.player!.data
      // The logarithm makes gains relative: twice the damage adds about 0.69, however strong the
      // hero is. Thus a bout with large numbers doesn't hide the share of hit points, which is at
      // most 1 for a hero at full health.
      return sum + Math.log(fight.damageTo(1)) + currenHp / maxHp
    }, 0)
  const usual = bouts.map(bout => success([], bout))
  const failures: string[] = []
  for (const { id, name } of attributes.filter(({ id }) => given.has(id))) {
    // The first bout with a difference decides, and later ones aren't run. A loss there isn't made
    // up for by a gain in a later bout, so the order of `bouts` matters.
    const gain = bouts.reduce((gain, bout, i) => gain || success([[id, RAISE]], bout) - usual[i]!, 0)
    if (!(gain > 0)) failures.push(`${id}, ${name.en}: ${gain ? "makes the hero weaker" : "changes no fight"}`)
    if (totalsWith([[id, RAISE]]).power <= totalsWith([]).power) failures.push(`${id}, ${name.en}: adds no power`)
  }
  expect(failures).toEqual([])
})

/** The kinds of hits that names of attributes begin with. */
const hits: Readonly<Record<string, (hit: HpChange) => boolean>> = {
  Strike: ({ from, skill }) => skill === STRIKE && !isPet(from),
  "Double strike": ({ kind }) => kind === HealthType.Hurt_Double || kind === HealthType.Hurt_Double_Crit,
  Skill: ({ skill }) => SKILLS.some(([id]) => id === skill),
  Pet: ({ from }) => isPet(from),
  Counter: ({ skill }) => skill === COUNTER,
}

it("attributes that name a kind of hit change the damage of that kind", () => {
  // Only the full bout has pets and skills, and enough double strikes and counters, so that each
  // kind of hit can occur.
  const bout = bouts.find(({ isFull }) => isFull)!
  const changesWith = (more: Pairs) => {
    const roles = [fighterWith(more, bout), fighterWith([], bout)]
    return SEEDS.flatMap(
      seed => MeasuredFight.run(play.world.tables, ChapterType.Arena, DUEL, roles, SECONDS, seed).changes,
    )
  }
  const usual = changesWith([])
  // The name must begin with a kind and end with the effect: "Pet damage" gives "Pet" and
  // "damage". Other names don't match and are skipped below.
  const names = new RegExp(`^(${Object.keys(hits).join("|")})\\b.* (damage|guard)$`)
  const failures: string[] = []
  for (const { id, name } of attributes) {
    const [, kind, effect] = names.exec(name.en) ?? []
    if (!kind) continue
    // Until the first different amount, both lists describe the same course of the fight, so equal
    // indexes mean the same hit. Later ones may not correspond any more, which is why only this
    // one is judged.
    const first = changesWith([[id, RAISE]]).find(({ amount }, i) => amount !== usual[i]?.amount)
    // The raised hero is on side 0. More damage must show in a hit on side 1, and more guard in a
    // hit on side 0.
    if (!first || !hits[kind]!(first) || first.side !== (effect === "damage" ? 1 : 0))
      failures.push(`${id}, ${name.en}: changes ${first ? `skill ${first.skill}, side ${first.side}` : "nothing"}`)
  }
  expect(failures).toEqual([])
})

it("set bonuses and the skill of the artifacts' level raise what their texts name by that much", () => {
  const { world } = play
  const wearer = world.addHero("anna")
  const pieces = world.tables.Equipment.rows
  // The pieces have no attributes of their own, so the gain comes from their number. One piece
  // repeated is enough, whatever its slot.
  const gainOfSuit = (suit: number, count: number) => {
    const { id: config_id } = pieces.find(({ suitId }) => suitId === suit)!
    return gainOfPieces(world, Array(count).fill({ config_id, base_attr: [], rand_attr: [] }))
  }
  const gainOfGems = (suit: number, count: number) => {
    const slots = Array.from({ length: count }, (_, i) => i + 1)
    const gem = { quality: 1, lv: 1, exp: 0, suit, base_attr: [], rand_attr: [], is_red: 0, is_lock: 0 }
    const worn = Object.fromEntries(slots.map(slot => [slot, slot]))
    const gems = Object.fromEntries(slots.map(slot => [slot, { ...gem, id: slot, pos: slot }]))
    // Each call replaces the gems of the one before, so the gain has to be read right after it.
    update(wearer.data("gem"), { worn, gems })
    return world.feature("gem").strength!(wearer).attributes
  }
  // Each text is paired with the attributes just below its threshold and at it, such as one and
  // two gems, then three and four. The difference is the bonus of that step alone.
  const bonuses: readonly (readonly [text: string, before: Pairs, after: Pairs])[] = [
    ...suits.map(
      ({ suit_id, num, desc }) => [desc.en, gainOfSuit(suit_id, num - 1), gainOfSuit(suit_id, num)] as const,
    ),
    ...gemSets.flatMap(({ id, bonus2_desc, bonus4_desc }) => [
      [bonus2_desc.en, gainOfGems(id, 1), gainOfGems(id, 2)] as const,
      [bonus4_desc.en, gainOfGems(id, 3), gainOfGems(id, 4)] as const,
    ]),
    ...artifactSkills.flatMap(row =>
      "ownEffect" in row ? [[row.desc.en.replace("##1", String(row.desc_parm[0])), [], row.ownEffect] as const] : [],
    ),
  ]
  const failures = bonuses.flatMap(([text, before, after]) => {
    const [, name, promised] = /(\S.*?)(?: bonus)? \+([\d.]+)%/.exec(text)!
    // The same name may occur in other modules, so only the attributes for battles are searched.
    const { id, num_type } = attributes.find(row => row.module === BATTLE_MODULE && row.name.en === name)!
    const [from = 0, to = 0] = [before, after].map(gain => totalsWith(gain).battle.get(id))
    // An amount that rises from 200 to 210 gives 5, and so does a rate that rises from 500 to
    // 1000.
    const rise = num_type === AMOUNT ? 100 * (to / from - 1) : (to - from) / 100
    return Math.abs(rise - Number(promised)) < 0.3 ? [] : [`"${text}": +${rise}%`]
  })
  expect(failures).toEqual([])
})

it("skills of artifacts deal the damage that their texts name, by hand and automatically", () => {
  const hero = change(heroWith([]), { [resist]: 0 })
  // The damage that texts name is a share of attack minus defence. Both fighters are the same
  // hero, so its own defence serves for the opponent.
  const force = attributeOf(hero, att) - attributeOf(hero, def)
  const failures: string[] = []
  for (const row of artifactSkills) {
    // These rows raise attributes instead of dealing damage. The test of the bonuses covers them.
    if ("ownEffect" in row) continue
    const { id, level, desc, desc_parm } = row
    const isActive = found.some(({ skill }) => skill === id)
    // Skills of artifacts in `found` are given as active ones, and the others as passive ones.
    const wearer = isActive ? withSkills(hero, [[id, level]]) : withSkills(hero, [], [[id, level]])
    const fight = situations.duel(play.world.tables, wearer, hero)
    const hit = fight.changes.find(({ skill, amount }) => skill === id && amount)?.amount ?? 0
    // With a hit of 300, an `injuryReduce` of 2 and a force of 400, the share is 150%. A skill
    // that never hits has a share of 0.
    const share = (100 * hit * fight.injuryReduce) / force
    if (Math.abs(share - desc_parm[0]!) > 1) failures.push(`${id}, level ${level}, "${desc.en}": ${share}%`)
  }
  expect(failures).toEqual([])
})
