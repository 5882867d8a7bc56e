/*
 * Compares what mounts, wings and fate cards give with what their tables and descriptions say, and
 * checks that blessings and resets keep their word. For the comparison, `sources` pairs the stored
 * data of each level with its promises, and `listOf` turns both the promises and the feature's
 * real strength into text of one form. Attributes that come up are also tried in fights, since one
 * that is given but changes nothing would be worthless. The tests share one `Play` but add their
 * own heroes.
 */
import { afterAll, beforeAll, expect, it } from "vitest"
import { Goods } from "../../build/generated/goods"
import type { RoleSnapshot } from "../../build/generated/messages"
import attributes from "../../content/character/Attribute"
import { cardOf, cards, FUSED } from "../../content/fate/cards"
import cardLevels from "../../content/fate/Fate_level"
import arts from "../../content/fate/Skill_level"
import mountTalents from "../../content/mounts/Mount_ability"
import mountLevels from "../../content/mounts/Mount_level"
import mountLooks from "../../content/mounts/Mount_skin"
import mountSkills from "../../content/mounts/Skill_level"
import books from "../../content/wings/Back_book.json"
import featherLevels from "../../content/wings/Back_level"
import wingLooks from "../../content/wings/Back_skin"
import wingTalents from "../../content/wings/Back_talent"
import wingSkills from "../../content/wings/Skill_level"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import type { Pairs } from "../../src/config/pairs"
import { snapshotOf } from "../../world/character"
import type { PlayerData } from "../../world/Feature"
import { Play } from "../harness/Play"
import { attributeOf, change, differences } from "../harness/situations"

/**
 * The quality from which a card satisfies a full blessing; `cardOf` turns it into the lowest id
 * that counts.
 */
const RADIANT = 4

let play: Play
beforeAll(async () => {
  play = await Play.start()
})
afterAll(() => play.stop())

/** Attributes, and descriptions with their numbers. */
type Promised = readonly (Pairs | Pick<(typeof arts)[number], "desc" | "desc_parm">)[]

const skills = [...mountSkills, ...wingSkills, ...arts]
/**
 * Turns pairs of id and level into the rows that hold the texts. The tables are searched as one
 * list, so if two shared an id and level, the first would win.
 */
const skillsOf = (pairs: Pairs) => pairs.map(([id, level]) => skills.find(row => row.id === id && row.level === level)!)
/**
 * The hero owns a single card, stored under 1, and wears it in place 1.
 */
const wearing = (card: object) => ({ cards: { 1: card }, worn: { 1: 1 } })
/**
 * Data for looks and talents leave the mount's experience untouched, so the gifts of its first
 * level are part of what they should yield.
 */
const [firstLevel] = mountLevels.map(({ attr, base_skill }): Promised => [attr, ...skillsOf(base_skill)])
/**
 * Owning all books counts as this many extra levels for each feather.
 */
const bonus = books.reduce((sum, { level }) => sum + level, 0)

/** All levels of mounts, wings and fate cards: the feature, its data at this level, and the attributes in the texts. */
const sources: readonly (readonly [keyof PlayerData, object, Promised])[] = [
  ...mountLevels.map(
    ({ expend_exp, attr, base_skill }) => ["mount", { exp: expend_exp }, [attr, ...skillsOf(base_skill)]] as const,
  ),
  ...mountLooks.map(({ mount_id: id, skin_level, attr, skin_skill }) => {
    const data = { skins: { [id]: skin_level }, skill: id }
    return ["mount", data, [...firstLevel!, attr, ...skillsOf(skin_skill)]] as const
  }),
  ...mountTalents.map(
    ({ id, level, value_plus }) => ["mount", { talents: { [id]: level } }, [...firstLevel!, value_plus]] as const,
  ),
  ...featherLevels
    .filter(({ era_level }) => !era_level)
    .flatMap(({ id, level, expend_exp, attr }) => {
      // If the books add up to 5, a feather of level 10 should give what the row of level 15
      // lists. The search also covers rows with an `era_level`, which the filter leaves out as
      // starting points.
      const raised = featherLevels.find(row => row.id === id && row.level === level + bonus)
      const feathers = { [id]: expend_exp }
      return [
        ["wing", { feathers }, [attr]] as const,
        ["wing", { feathers, books: books.map(({ id }) => id) }, [raised?.attr ?? []]] as const,
      ]
    }),
  ...wingLooks.map(({ back_id: id, skin_level, attr, skin_skill }) => {
    const data = { skins: { [id]: skin_level }, skill: id }
    return ["wing", data, [attr, ...skillsOf(skin_skill)]] as const
  }),
  ...wingTalents.map(
    ({ id, level, describe, desc_parm }) =>
      ["wing", { talents: { [id]: level } }, [{ desc: describe, desc_parm }]] as const,
  ),
  ...cardLevels.map(
    ({ fate_id, level, attr, skill }) =>
      ["fate", wearing({ cfg_id: fate_id, lv: level }), [attr, ...skillsOf(skill)]] as const,
  ),
  ...arts.map(art => {
    // The skill under test comes on top of what the card itself gives at its first level, so both
    // are expected. The first row found for this card has to be that of level 1.
    const { attr, skill } = cardLevels.find(({ fate_id }) => fate_id === cardOf(FUSED, 1))!
    const card = { cfg_id: cardOf(FUSED, 1), lv: 1, skill: { skill_id: art.id, skill_lv: art.level } }
    return ["fate", wearing(card), [attr, ...skillsOf(skill), art]] as const
  }),
]

/** Lists attributes as in descriptions, such as "Attack bonus +1.5%". */
function listOf(promised: Promised): string {
  const sums = new Map<string, number>()
  // Equal names are added up, whether they come from a pair or a text: a value of 150 and a
  // parameter of 1.5 make 3%.
  const add = (name: string, percent: number) => sums.set(name, (sums.get(name) ?? 0) + percent)
  for (const part of promised)
    if ("desc" in part) add(part.desc.en.replace(" +##1%", ""), part.desc_parm[0]!)
    else for (const [id, value] of part) add(attributes.find(row => row.id === id)!.name.en, value! / 100)
  // Rounding removes errors of floating point, and the plus sign drops trailing zeros, so 0.1 +
  // 0.2 reads 0.3. The map keeps the order of first mention, so promises must be listed in the
  // order in which the feature gives them.
  return [...sums].map(([name, percent]) => `${name} +${+percent.toFixed(2)}%`).join(", ")
}

/** Whether 20 % more of an attribute changes a fight of any of the heroes. */
function isUseful(id: number, heroes: readonly RoleSnapshot[]): boolean {
  return heroes.some(hero => {
    const value = attributeOf(hero, id)
    // The minimum of 2000 lets an attribute rise even where the hero has none of it; from 10,000
    // on, a fifth is more.
    const stronger = change(hero, { [id]: value + Math.max(2000, value / 5) })
    return differences(play.world.tables, stronger, hero).length > 0
  })
}

it("mounts, wings and fate cards give the attributes that they promise, and these change fights", () => {
  const { world } = play
  const heroes = world.people.bots.slice(-10).map(bot => {
    // The level must be set before the snapshot is taken, as the fights use only the snapshot.
    bot.saved.level = 60
    return snapshotOf(bot)
  })
  // Trying an attribute takes fights of up to ten heroes, so each result is kept for later rows.
  const useful = new Map<number, boolean>()
  const failures: string[] = []
  let before = ""
  for (const [name, data, promised] of sources) {
    const hero = world.addHero("anna")
    Object.assign(hero.data(name), data)
    const pairs = world.feature(name).strength!(hero).attributes
    const [given, expected] = [listOf([pairs]), listOf(promised)]
    const fail = (reason: string) => failures.push(`${name} ${JSON.stringify(data)}: ${reason}`)
    if (given !== expected) fail(`${given} instead of ${expected}`)
    // This compares neighbours in `sources`, so the order of the rows matters: a level that adds
    // nothing to the one before it is reported.
    if (given === before) fail("the same as at the level before")
    before = given
    for (const [attribute = 0] of pairs) {
      // A bonus with a group acts through the group's attribute, so that is the one to try in
      // fights.
      const id = world.tables.Attribute.getDataByKey(attribute)!.group || attribute
      if (!useful.has(id)) useful.set(id, isUseful(id, heroes))
      if (!useful.get(id)) fail(`attribute ${id} changes no fight`)
    }
  }
  expect(failures).toEqual([])
})

it("a full blessing brings a radiant card or a better one", () => {
  const hero = play.world.addHero("anna")
  const fate = hero.data("fate")
  hero.saved.goods = { [Goods.WishRibbon]: 20 }
  for (let wish = 0; wish < 20; wish++) {
    // One short of the guarantee before each wish, so that every single wish has to fulfil it.
    fate.blessing = ConfigGlobal.fate_draw_guaranteed - 1
    play.world.answer(hero, "fate.fate_pray_c2s", { type: 1 })
  }
  // The comparison relies on ids that rise with quality. The count also fails if a wish brings no
  // card.
  expect(Object.values(fate.cards).filter(({ cfg_id }) => cfg_id >= cardOf(RADIANT, 1))).toHaveLength(20)
})

it("resets of fate cards and wing talents return all that was spent", () => {
  const { world } = play
  const hero = world.addHero("anna")
  const stock = { [Goods.Diamond]: 1e6, [Goods.FateDust]: 1e6, [Goods.SkyThread]: 1e6 }
  hero.saved.goods = { ...stock }
  // The share of each good that is left: 750,000 of 1,000,000 gives 0.75. Diamonds are in stock
  // but not compared.
  const left = () => [Goods.FateDust, Goods.SkyThread].map(gtid => hero.saved.goods[gtid]! / stock[gtid])
  const rare = cards.filter(({ quality }) => quality >= ConfigGlobal.fate_reset_quality)
  // Cards are stored under their index in `rare`, which the requests below use as the card's id.
  hero.data("fate").cards = Object.fromEntries(
    rare.map(({ fate_id }, id) => [id, { id, cfg_id: fate_id, lv: 1, is_red: 0 }]),
  )
  // One request per row takes each card up step by step. Rows of cards below the reset quality
  // give -1, an id that the hero does not have.
  for (const { fate_id } of cardLevels)
    world.answer(hero, "fate.fate_level_up_c2s", { id: rare.findIndex(card => card.fate_id === fate_id) })
  for (const { id } of wingTalents) world.answer(hero, "wing.wing_talent_lev_up_c2s", { type: 0, cfg_id: id })
  // Both goods must have been spent, or the resets would have nothing to prove.
  expect(Math.max(...left())).toBeLessThan(1)
  for (const id of rare.keys()) world.answer(hero, "fate.fate_reset_c2s", { fate_id: id })
  for (const type of [1, 2, 3]) world.answer(hero, "wing.wing_talent_reset_c2s", { type })
  expect(left()).toEqual([1, 1])
})
