/*
 * Measures what the farm, the stables and affection between players improve, and compares it with
 * the promised shares. `places` and `favors` hold one measurement per kind of bonus, each of which
 * runs the real action or calculation and returns a number that grows with the bonus. The tests
 * take it once without and once with the level's data, so each must set up its own starting state.
 * Differences of about one unit are accepted, because the amounts are whole numbers.
 */
import { afterAll, beforeAll, expect, it } from "vitest"
import buildings from "../../content/farm/Farm_buildings"
import farmLevels from "../../content/farm/Farm_level"
import affection from "../../content/marry/Favorability_level"
import decorations from "../../content/parking/Parking_design"
import { HOUR } from "../../src/base/seconds"
import { update } from "../../src/base/update"
import { AttribDefine, AttributeBonus } from "../../src/config/contract/attributes"
import { FarmAttribute, FarmGoods } from "../../src/config/contract/farm"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { FavorGroup } from "../../src/config/contract/marriage"
import { COIN, LORE, ParkKind } from "../../src/config/contract/parking"
import { amountOf } from "../../world/economy"
import { fertilize } from "../../world/farm/actions"
import { createCrop } from "../../world/farm/crops"
import { fightThief } from "../../world/farm/fights"
import type { Player } from "../../world/Player"
import { newStay } from "../../world/parking/bots"
import { rob } from "../../world/parking/robbing"
import { earningsOf, type Stay } from "../../world/parking/stays"
import { enrich, gainOf } from "../harness/enrich"
import { Play } from "../harness/Play"
import { attributeOf } from "../harness/situations"

let play: Play
beforeAll(async () => {
  play = await Play.start()
})
afterAll(() => play.stop())

const newHero = () => enrich(play.world.addHero("anna"))

/** Returns a guest's mount in the hero's stables, by the hours that it has been there. */
function guestOf(hero: Player, hours: number): Stay {
  const start = Math.round(play.world.seconds() - hours * HOUR)
  // The owner is the last bot, while robbers below are the first, so that nobody robs their own
  // mount.
  const owner = play.world.people.bots.at(-1)!.id
  return newStay({ type: ParkKind.Private, master: hero.id, pos: 1, owner, mount: 1, start, tax: 0 })
}

const earned = (gtid: number) => (hero: Player) =>
  earningsOf(play.world, guestOf(hero, 8)).find(([id]) => id === gtid)![1]!

/** Measures an attribute of those who defend guests of the stables. */
const defended = (attribute: number) => (hero: Player) =>
  attributeOf(rob(play.world.people.bots[0]!, guestOf(hero, 1)).duel.def_data, attribute)

/** What the farm and the stables improve, by the keys in their rows. */
const places: Readonly<Record<string, (hero: Player) => number>> = {
  [FarmAttribute.SeedStore](hero) {
    hero.saved.goods[FarmGoods.Seed] = 0
    // A refill time long past makes the seeds due, and the request below then fills the empty
    // store. What the hero holds afterwards is its size.
    hero.data("refills").next = { [FarmGoods.Seed]: 1 }
    play.world.answer(hero, "home.home_farm_info_c2s", { role_id: 0 })
    return amountOf(hero, FarmGoods.Seed)
  },
  // The fixed random number makes the harvests with and without the bonus comparable.
  [FarmAttribute.Harvest]: hero => createCrop(hero, FarmGoods.Seed, 0, 0, () => 0).real_fruit_count,
  // The crop starts at 0, so its end is its duration. The inverse rises with speed: 800 seconds
  // instead of 1000 measure as 25% more.
  [FarmAttribute.Growth]: hero => 1 / createCrop(hero, FarmGoods.Seed, 0, 0, () => 0).end_time,
  [AttributeBonus.Attack](hero) {
    // The thief is already on the crop, so the owner can fight at once. The callback hands over
    // the attack that the fight really used.
    const crop = { ...createCrop(hero, FarmGoods.Seed, 0), robber: play.world.people.bots[0]!.id }
    let attack = 0
    fightThief(hero, { owner: hero, land: 1, crop }, ({ atk_data }) => {
      attack = attributeOf(atk_data, AttribDefine.att)
    })
    return attack
  },
  coin: earned(COIN),
  exp: earned(LORE),
  // Whether a mount finds something in an hour is random.
  spec: hero => {
    // Each stay begins a second earlier than the one before it, which gives 1500 different stays.
    // The result is how many of them found something besides coins and lore.
    const earnings = Array.from({ length: 1500 }, (_, i) => earningsOf(play.world, guestOf(hero, 1 + i / HOUR)))
    return earnings.filter(goods => goods.some(([gtid]) => gtid !== COIN && gtid !== LORE)).length
  },
  [AttribDefine.att]: defended(AttribDefine.att),
  [AttribDefine.hp]: defended(AttribDefine.hp),
  [AttribDefine.def]: defended(AttribDefine.def),
}

it("the farm's buildings and levels and the stables' decorations improve what they promise", () => {
  const failures: string[] = []
  const rows: readonly (readonly ["farm" | "parking", object, readonly (readonly (string | number)[])[]])[] = [
    ...buildings.map(({ id, level, effect, pvp_effect }) => {
      const building = { level, start: 0, end: 0, acc: 0 }
      return ["farm", { buildings: { [id]: building } }, [...effect, ...pvp_effect]] as const
    }),
    ...farmLevels.map(({ expend, effect: [[id = 0, percent = 0] = []] }) => {
      return ["farm", { exp: expend }, [[id, 100 * percent]]] as const
    }),
    ...decorations.map(({ id, level, effect, pvp_effect, desc_parm: [percent = 0] }) => {
      // The text names the gain per level, so 2% at level 3 becomes 600 ten-thousandths.
      const gains = effect.map(([kind = ""]) => [kind, 100 * percent * level])
      return ["parking", { skins: { [id]: level } }, [...gains, ...pvp_effect]] as const
    }),
  ]
  for (const [feature, data, promised] of rows) {
    const hero = newHero()
    for (const [key = "", share = 0] of promised) {
      const value = Number(share)
      // This clears what the previous promise left in the data, so that `before` is measured
      // without any bonus.
      update(hero.data(feature), { exp: 0, buildings: {}, skins: {} })
      const before = places[key]?.(hero) ?? 0
      Object.assign(hero.data(feature), data)
      // A key without a measurement gives 0 both times, and 0 / 0 then fails the check.
      const after = places[key]?.(hero) ?? 0
      // The seed store promises a number of seeds, the others a share in ten-thousandths.
      const measured = Number(key) === FarmAttribute.SeedStore ? after - before : 10_000 * (after / before - 1)
      // One unit of a base of 200 is 50 ten-thousandths. Finds are random, so they get a wider
      // margin: 400 for a promise of 1000.
      const tolerance = key === "spec" ? 150 + value / 4 : 10_000 / before
      // The smallest bonus must add something, although amounts are whole numbers.
      if (!(Math.abs(measured - value) <= tolerance) || measured > 0 !== value > 0)
        failures.push(`${feature} ${JSON.stringify(data)}: ${key} +${measured} instead of ${value}`)
    }
  }
  expect(failures).toEqual([])
})

/** What affection improves, by the names in `Favorability_level`. */
const favors: Readonly<Record<string, (hero: Player, friend: Player) => number>> = {
  fertile(hero, friend) {
    // A new crop has no time gained yet, so `acc_time` is what this one fertilizer brings.
    const crop = createCrop(friend, FarmGoods.Seed, play.world.seconds())
    friend.data("farm").lands = { 1: crop }
    fertilize(hero, friend, 1, FarmGoods.HelpFertilizer, 1)
    return crop.acc_time
  },
  gift(hero, friend) {
    // The gift is put back and the count of those taken is cleared, or only the first claim would
    // bring gold.
    update(hero.data("friend"), { gifts: [friend.id], taken: 0 })
    return gainOf(hero, ItemIdDefine.Gold, () =>
      play.world.answer(hero, "friend.friend_claim_gift_c2s", { id: friend.id }),
    )
  },
  ring(hero) {
    // The ring needs experience to have an attribute large enough to show small shares.
    hero.data("ring").exp = 1e5
    return play.world.feature("ring").strength!(hero).attributes[0]![1]!
  },
}

it("affection improves help, gifts and the ring as much as its levels promise", () => {
  const bonds = { [FavorGroup.Friends]: 0, [FavorGroup.Together]: 1, [FavorGroup.Married]: 3 }
  const failures: string[] = []
  // The same two heroes serve all levels, which works because bond, partner and scores are set
  // anew before each measurement.
  const [hero, friend] = [newHero(), newHero()]
  for (const { level, level_group, favorability, buff } of affection)
    for (const [name, value] of buff as [string, number][]) {
      // The usual amount comes first, from strangers without a bond or score, then the one at this
      // level's affection.
      const [usual, measured] = [false, true].map(isFond => {
        const bond = isFond ? bonds[level_group as FavorGroup] : 0
        update(hero.data("marry"), { bond, partner: bond ? friend.id : 0 })
        hero.data("favor").scores = { [friend.id]: isFond ? favorability : 0 }
        return favors[name]?.(hero, friend) ?? 0
      }) as [number, number]
      // With a usual amount of 200 and a value of 1000, the result must be 220, give or take one.
      if (!(Math.abs(measured / usual - 1 - value / 10_000) <= 1 / usual))
        failures.push(`level ${level}: ${name} ${measured} instead of ${usual} + ${value / 100}%`)
    }
  expect(failures).toEqual([])
})
