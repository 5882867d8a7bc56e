/*
 * Measures whether bonuses have the size that their tables and texts promise. The first test
 * writes each table row straight into the data of a fresh hero and compares battle totals with and
 * without that feature. The second hands out each temporary bonus, repeats the matching action
 * from `uses` while it lasts and as often after its end, and compares the sums. Both share one
 * `Play`, whose clock the second test moves forward.
 */
import { afterAll, beforeAll, expect, it } from "vitest"
import { Goods } from "../../build/generated/goods"
import titles from "../../content/adventure/Adventure_level"
import attributes from "../../content/character/Attribute"
import outfits from "../../content/character/Fashion_skin"
import entries from "../../content/collection/Illustrated"
import goods from "../../content/dialogs/Goods.json"
import bonuses from "../../content/dialogs/Specil_buff.json"
import ringLevels from "../../content/marry/Ring_level"
import ringSkills from "../../content/marry/Skill_level"
import decorations from "../../content/parking/Parking_design"
import parkedMounts from "../../content/parking/Parking_mount"
import sciences from "../../content/science/Science"
import statueLines from "../../content/statue/Statue_attr"
import { HOUR } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { FarmGoods } from "../../src/config/contract/farm"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import type { Pairs } from "../../src/config/pairs"
import { give } from "../../world/economy"
import type { PlayerData } from "../../world/Feature"
import type { Player } from "../../world/Player"
import { addUp } from "../../world/strength"
import { enrich, gainOf } from "../harness/enrich"
import { Play } from "../harness/Play"

/** Goods with higher ids are temporary bonuses. */
const BONUSES = 240_000
/**
 * Repetition evens out random results.
 */
const ROUNDS = 100

let play: Play
beforeAll(async () => {
  play = await Play.start()
})
afterAll(() => play.stop())

const newHero = () => enrich(play.world.addHero("anna"))

/** Returns the attributes that a text such as "Attack bonus +##1%" promises. */
function promisedBy({ en }: { en: string }, [percent = 0]: readonly number[]): Pairs {
  // What is left of the text must equal an attribute's English name, or the lookup throws. Values
  // are in hundredths of a per cent, so a parameter of 5 becomes 500.
  const name = en.replace(" +##1%", "")
  return [[attributes.find(row => row.name.en === name)!.id, 100 * percent]]
}

/** All sources of permanent attributes: the feature, its data at a level, and the attributes that the level promises. */
const sources: readonly (readonly [keyof PlayerData, object, Pairs])[] = [
  ...sciences.map(
    ({ id, level, describe, desc_parm }) =>
      ["science", { levels: { [id]: level } }, promisedBy(describe, desc_parm)] as const,
  ),
  ...entries.map(
    ({ id, level, desc, desc_parm }) => ["collection", { [id]: level }, promisedBy(desc, desc_parm)] as const,
  ),
  ...titles.map(({ id, effect }) => ["adventureTitle", { rank: id }, effect] as const),
  ...outfits.map(({ skin_id, skin_level, attr }) => ["looks", { owned: { [skin_id]: skin_level } }, attr] as const),
  ...decorations.map(({ id, level, own_attrs }) => ["parking", { skins: { [id]: level } }, own_attrs] as const),
  ...parkedMounts.map(
    ({ id, expend, own_attrs }) => ["parking", { skins: {}, cars: { [id]: expend } }, own_attrs] as const,
  ),
  ...statueLines.flatMap(({ attr_id, value }) =>
    value.map(value => ["statue", { lines: { 1: [{ attr_id, value }] } }, [[attr_id, value]]] as const),
  ),
  ...ringLevels.map(({ expend_exp, attr, base_skill }) => {
    // Only the level in the first `base_skill` pair picks the row; the skill's id is not compared.
    const { desc, desc_parm } = ringSkills.find(({ level }) => level === base_skill[0]![1])!
    return ["ring", { exp: expend_exp }, [...attr, ...promisedBy(desc, desc_parm)]] as const
  }),
]

it("research, the collection, titles, outfits, the stables, the statue and the ring give the promised attributes", () => {
  const { world } = play
  const strengthOf = (hero: Player, feature: keyof PlayerData) => world.feature(feature).strength!(hero)
  const failures: string[] = []
  for (const [feature, data, promised] of sources) {
    const hero = newHero()
    // The named keys are replaced whole and others stay, so the empty `skins` for parked mounts
    // keeps decorations out of the sum.
    Object.assign(hero.data(feature), data)
    // The role's own strength gives percentages a base to multiply. It is in both totals, so only
    // the feature makes a difference.
    const own = strengthOf(hero, "role")
    const before = addUp(world, [own])
    const after = addUp(world, [own, strengthOf(hero, feature)])
    for (const [id = 0, value = 0] of promised) {
      // An attribute with a group raises the group's total by a share; others add to their own
      // total. A rise from 20,000 to 21,000 measures 500, with a tolerance of 0.5 for one unit of
      // rounding.
      const { group } = world.tables.Attribute.getDataByKey(id)!
      const [old, now] = [before, after].map(totals => totals.battle.get(group || id) ?? 0) as [number, number]
      // Totals are whole numbers.
      const [measured, tolerance] = group ? [10_000 * (now / old - 1), 10_000 / old] : [now - old, 0.1]
      // The negation also catches NaN, which 0 / 0 gives when the base is missing.
      if (!(Math.abs(measured - value) <= tolerance))
        failures.push(`${feature} ${JSON.stringify(data)}: attribute ${id} +${measured} instead of +${value}`)
    }
  }
  expect(failures).toEqual([])
})

/** What one use of each temporary bonus improves. */
const uses: Readonly<Record<number, (hero: Player) => number>> = {
  [GainBuffType.BoxBuff](hero) {
    play.world.answer(hero, "equip.equip_box_open_c2s", {})
    return play.world.tables.Equipment.getDataByKey(hero.data("equip").pieces.pop()!.config_id)!.quality
  },
  [GainBuffType.MineBuff](hero) {
    // Each use starts from the same area without hits, so that earlier uses do not affect the
    // amount of ore.
    update(hero.data("mine"), { areas: [1, 1], hits: {} })
    const request = { goods_id: Goods.Pickaxe, grid_id: 0 }
    return gainOf(hero, Goods.Ore, () => play.world.answer(hero, "home.home_mine_use_goods_c2s", request))
  },
  [GainBuffType.IdleBuff](hero) {
    hero.data("idle").seconds = [8 * HOUR, 0]
    const claim = () => play.world.answer(hero, "main_chapter.main_chapter_claim_reward_c2s", { type: 0 })
    return gainOf(hero, Goods.Box, claim)
  },
  [GainBuffType.StatueBuff](hero) {
    const line = { pos: 1, attr_id: 3001, value: 1, quality: 1, is_lock: 0 }
    update(hero.data("statue"), { exp: 0, lines: { 1: [line, { ...line, pos: 2 }] } })
    play.world.answer(hero, "home.home_farm_statue_refresh_c2s", { tab: 1 })
    return hero.data("statue").lines[1]![0]!.quality
  },
  [GainBuffType.FarmBuff](hero) {
    const { lands } = hero.data("farm")
    // The land is emptied first, because the crop of the last use would still stand there.
    lands[1] = null
    play.world.answer(hero, "home.home_farm_plant_c2s", { land_id: 1, seed_id: FarmGoods.Seed })
    const { cfg_id, start_time, end_time } = lands[1]!
    // Faster growth must give a higher number, as in the other entries: 3600 seconds in the table
    // and 2400 in fact give 1.5.
    return play.world.tables.Farm_greens.getDataByKey(cfg_id)!.time / (end_time - start_time)
  },
}
/** The numbers in texts: uses, seconds, or per cent. */
const numbers = { "20": 20, Ten: 10, "two hours": 2 * HOUR, "this hour": HOUR, "a fifth": 20, Half: 50 }

it("temporary bonuses improve what they name, as much and as long as promised", () => {
  const { world } = play
  const failures: string[] = []
  for (const { id, desc } of goods.filter(({ id }) => id > BONUSES)) {
    const hero = newHero()
    const bonus = hero.data("gainBuff")
    const start = () => {
      // The next bonus starts only when the last one has ended.
      for (const kind of Object.keys(bonus)) delete bonus[Number(kind)]
      give(hero, [[id, 1]])
      world.answer(hero, "gain_buff.gain_buff_info_c2s", {})
    }
    start()
    // The old bonuses were deleted, so the first key is the new one. Goods that start nothing give
    // NaN, which has no entry in `uses`.
    const kind = Number(Object.keys(bonus)[0])
    const use = uses[kind]
    if (!use) {
      failures.push(`${id}, "${desc.en}": no effect`)
      continue
    }
    const seconds = bonus[kind]!.until - world.seconds()
    let [total, count] = [0, 0]
    for (let i = 0; i < ROUNDS; i++) {
      start()
      // A bonus limited by uses is spent to the end, so 20 uses make a `count` of 2000. One
      // without a number of uses is tried once per round.
      do {
        total += use(hero)
        count++
      } while (bonus[kind]!.uses)
    }
    // The plain uses below must come after the bonus has ended. If no time is left on it, the
    // clock stays, as its uses are already spent.
    play.time.advance(seconds > 0 ? 1000 * seconds : 0)
    let plain = 0
    for (let i = 0; i < count; i++) plain += use(hero)
    // Uses per bonus, seconds, and the gain in per cent: a `total` of 300 against a `plain` of 200
    // gives 50.
    const measured = [count / ROUNDS, seconds, Math.round(100 * (total / plain - 1))]
    if (!(total > 1.1 * plain)) failures.push(`${id}, "${desc.en}": ${total / plain} times as good`)
    // Both the goods' text and the text of the bonus itself are checked. A number in them may
    // match any of the three measurements, but must match exactly.
    for (const text of [desc.en, bonuses.find(row => row.id === kind)!.desc.en])
      for (const [word, number] of Object.entries(numbers))
        if (text.includes(word) && !measured.includes(number)) failures.push(`"${text}": measured ${measured}`)
  }
  expect(failures).toEqual([])
})
