import { afterAll, beforeAll, expect, it } from "vitest"
import { Goods } from "../../build/generated/goods"
import type { RoleSnapshot } from "../../build/generated/messages"
import titles from "../../content/adventure/Adventure_level"
import prisoners from "../../content/capture/Capture_slave_pvp_debuff"
import attributes from "../../content/character/Attribute"
import outfits from "../../content/character/Fashion_skin"
import entries from "../../content/collection/Illustrated"
import goods from "../../content/dialogs/Goods.json"
import bonuses from "../../content/dialogs/Specil_buff.json"
import buildings from "../../content/farm/Farm_buildings"
import farmLevels from "../../content/farm/Farm_level"
import affection from "../../content/marry/Favorability_level"
import ringLevels from "../../content/marry/Ring_level"
import ringSkills from "../../content/marry/Skill_level"
import robberies from "../../content/parking/Park_pvp_debuff"
import decorations from "../../content/parking/Parking_design"
import parkedMounts from "../../content/parking/Parking_mount"
import sciences from "../../content/science/Science"
import statueLines from "../../content/statue/Statue_attr"
import { DAY, HOUR } from "../../src/base/seconds"
import { AttribDefine } from "../../src/battle/attr/AttribDefine"
import { ChapterType } from "../../src/battle/enums"
import { FarmGoods } from "../../src/config/contract/farm"
import { FighterExt } from "../../src/config/contract/fighters"
import { GainBuffType } from "../../src/config/contract/gainBuffs"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { FavorGroup } from "../../src/config/contract/marriage"
import { COIN, LORE, ParkKind } from "../../src/config/contract/parking"
import { amountOf, give } from "../../world/economy"
import type { PlayerData } from "../../world/Feature"
import { fertilize } from "../../world/farm/actions"
import { ATTACK, GROWTH, HARVEST, SEED_STORE } from "../../world/farm/bonuses"
import { createCrop } from "../../world/farm/crops"
import { fightThief } from "../../world/farm/fights"
import { finishTheft } from "../../world/farm/thefts"
import type { Player } from "../../world/Player"
import type { Pairs } from "../../world/pairs"
import { newStay } from "../../world/parking/bots"
import { rob } from "../../world/parking/robbing"
import { earningsOf, type Stay } from "../../world/parking/stays"
import { addUp } from "../../world/strength"
import { levelsOf, trialOf } from "../../world/trials"
import { clearView } from "../harness/boxes"
import { enterAs } from "../harness/enter"
import { MeasuredFight } from "../harness/MeasuredFight"
import { Play } from "../harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "../harness/screen"
import { plainHero } from "../harness/situations"
import type { TestClient } from "../harness/TestClient"

/** Goods that actions cost. */
const PRICES = [Goods.SunOil, FarmGoods.Seed, FarmGoods.HelpFertilizer, Goods.Box, Goods.Pickaxe]
/** Goods with higher ids are temporary bonuses. */
const BONUSES = 240_000
const ROUNDS = 100
/** The chapters of duels in the stables and for prisoners. */
const duels = { [ChapterType.ParkPvp]: 100_001, [ChapterType.Slave]: 250_001 }

let play: Play
beforeAll(async () => {
  play = await Play.start()
})
afterAll(() => play.stop())

/** Returns how many of some goods an action gives. */
function gainOf(hero: Player, gtid: number, act: () => void): number {
  const before = amountOf(hero, gtid)
  act()
  return amountOf(hero, gtid) - before
}

/** Raises a hero to level 100, with plenty of everything that actions cost. */
function enrich(hero: Player): Player {
  hero.saved.level = 100
  hero.saved.goods = Object.fromEntries([ItemIdDefine.Experience, ...PRICES].map(gtid => [gtid, 1e8]))
  return hero
}

const newHero = () => enrich(play.world.addHero("anna"))

/** Goods that privilege cards give each day, by their names on the cards. */
const daily = {
  diamonds: Goods.Diamond,
  boxes: Goods.Box,
  hourglasses: Goods.Hourglass,
  pickaxes: Goods.Pickaxe,
  "more arena tickets": ItemIdDefine.ArenaTicket,
  "more keys to the Old Mint": Goods.MintKey,
  "more keys to the Glass Quarry": Goods.QuarryKey,
}

type Measure = (hero: Player, client: TestClient) => number | Promise<number>

/** Other lines on privilege cards, how they are measured, and the value with the card by the one without it. */
const privileges: readonly (readonly [RegExp, Measure, (usual: number, promised: number) => number])[] = [
  [
    /Every daily extra once more/,
    hero => {
      const films = hero.data("films")
      films.watched = {}
      const ads = play.world.tables.Ads.getDatas()!
      for (const { id: config_id, times } of ads)
        for (let i = 0; i < times + 3; i++)
          play.world.answer(hero, "ad.ad_reward_c2s", { config_id, ext: 0, is_free: 0 })
      return ads.reduce((sum, { id }) => sum + films.watched[id]!.today, 0) / ads.length
    },
    usual => usual + 1,
  ],
  [
    /(\d+) more start in the wing trials/,
    hero => {
      const trial = trialOf(hero, ChapterType.Wing)
      trial.resets = 0
      for (let i = 0; i < 5; i++) {
        trial.next = 2
        play.world.answer(hero, "dungeon.dungeon_wing_reset_c2s", { type: ChapterType.Wing })
      }
      return trial.resets
    },
    (usual, promised) => usual + promised,
  ],
  [
    /Half as much again from the wing trials/,
    hero => {
      const type = ChapterType.Wing
      Object.assign(trialOf(hero, type), { best: 20, next: 1 })
      const [[gtid = 0] = []] = levelsOf(play.world, type)[0]!.daily_reward!
      return gainOf(hero, gtid, () => play.world.answer(hero, "dungeon.dungeon_wing_quick_pass_c2s", { type }))
    },
    usual => 1.5 * usual,
  ],
  [
    /(\d+) more raid at a time/,
    hero => {
      hero.data("farm").thefts = []
      for (const { id: role_id } of play.world.people.bots) {
        play.world.answer(hero, "home.home_farm_info_c2s", { role_id })
        for (const land_id of [1, 2, 3]) play.world.answer(hero, "home.home_farm_pick_c2s", { role_id, land_id })
      }
      return hero.data("farm").thefts.length
    },
    (usual, promised) => usual + promised,
  ],
  [
    /(\d+)% more loot from raids/,
    hero => {
      const theft = { farm: 0, crop: 0, kind: 6011, loot: 1000, start: 0, end: 0 }
      return gainOf(hero, Goods.SunOil, () => finishTheft(hero, theft, true))
    },
    (usual, promised) => usual * (1 + promised / 100),
  ],
  [
    /Boxes open twice as fast/,
    async (hero, client) => {
      const from = play.time.now
      tap(client, "UIRoot/NormalView/MainView/subRoots/boxRoot/btnBox")
      await play.until("the piece", () => client.realm.uiMgr.getOpenView("EquipEditView"))
      const seconds = (play.time.now - from) / 1000
      const equip_ids = hero.data("equip").pieces.map(({ equip_id }) => equip_id)
      play.world.answer(hero, "equip.equip_shop_c2s", { equip_ids })
      return seconds
    },
    usual => usual / 2,
  ],
  [
    /The mine digs by itself/,
    async (hero, client) => {
      client.realm.uiMgr.openView("MineView")
      await play.until("the mine", () => isShown(client, `${view("MineView")}/btnAuto`))
      await play.run(0.5)
      const before = amountOf(hero, Goods.Pickaxe)
      tap(client, `${view("MineView")}/btnAuto`)
      await play.run(3)
      return Math.sign(before - amountOf(hero, Goods.Pickaxe))
    },
    usual => usual + 1,
  ],
]

it("privilege cards do what their lines say", async () => {
  const { world } = play
  const useCard = (hero: Player, id: number) => {
    hero.data("privilege").cards = id ? { [id]: { until: 0, isFetched: false } } : {}
    world.answer(hero, "privilege.privilege_card_info_c2s", {})
  }
  const ids = [0, ...world.tables.Privilege_cardtype.getDatas()!.map(({ id }) => id)]
  const heroes = ids.map(id => {
    const hero = newHero()
    useCard(hero, id)
    hero.saved.goods = {}
    return hero
  })
  play.time.advance(1000 * DAY)
  world.tick()
  for (const hero of heroes) world.answer(hero, "privilege.privilege_card_get_all_c2s", {})

  const client = await enterAs(play, "bert")
  const { uiMgr } = client.realm
  const player = enrich(play.player)
  const failures: string[] = []
  for (const [i, id] of ids.entries()) {
    if (!id) continue
    uiMgr.openView("PrivilegeCardView", id)
    const path = `${view("PrivilegeCardView")}/effects/card${id}`
    await play.until("the card", () => isShown(client, path))
    const lines = nodeAt(client, path)!.children.map(({ name }) => textOf(client, `${path}/${name}/Label`)!)
    for (const [name, gtid] of Object.entries(daily)) {
      const promised = Number(new RegExp(`(\\d+) ${name}`).exec(lines.join("\n"))?.[1] ?? 0)
      const measured = amountOf(heroes[i]!, gtid) - amountOf(heroes[0]!, gtid)
      if (measured !== promised) failures.push(`card ${id}: ${measured} ${name} instead of ${promised}`)
    }
    for (const line of lines) {
      const rows = privileges.filter(([pattern]) => pattern.test(line))
      if (!rows.length && !Object.keys(daily).some(name => line.includes(name)))
        failures.push(`card ${id}, "${line}": add a measurement to \`privileges\``)
      for (const [pattern, measure, expected] of rows) {
        const values: number[] = []
        for (const used of [0, id]) {
          useCard(player, used)
          await clearView(play, client)
          values.push(await measure(player, client))
        }
        const [usual = 0, measured = 0] = values
        const promised = expected(usual, Number(pattern.exec(line)![1]))
        if (!(Math.abs(measured - promised) <= 0.03 * promised))
          failures.push(`card ${id}, "${line}": ${measured} instead of ${promised}`)
      }
    }
  }
  expect(failures).toEqual([])
})

/** Returns the attributes that a text such as "Attack bonus +##1%" promises. */
function promisedBy({ en }: { en: string }, [percent = 0]: readonly number[]): Pairs {
  const name = en.replace(" +##1%", "")
  return [[attributes.find(row => row.name.en === name)!.id, 100 * percent]]
}

/** Everything that gives attributes all the time: the feature, its data once the hero has it, and what it promises. */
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
    const { desc, desc_parm } = ringSkills.find(({ level }) => level === base_skill[0]![1])!
    return ["ring", { exp: expend_exp }, [...attr, ...promisedBy(desc, desc_parm)]] as const
  }),
]

it("research, the collection, titles, outfits, the stables, the statue and the ring give the promised attributes", () => {
  const { world } = play
  const strengthOf = (hero: Player, feature: keyof PlayerData) => world.feature(feature).strength!(hero)!
  const failures: string[] = []
  for (const [feature, data, promised] of sources) {
    const hero = newHero()
    Object.assign(hero.data(feature), data)
    const own = strengthOf(hero, "role")
    const before = addUp(world, [own])
    const after = addUp(world, [own, strengthOf(hero, feature)])
    for (const [id = 0, value = 0] of promised) {
      const { group } = world.tables.Attribute.getDataByKey(id)!
      const [old, now] = [before, after].map(totals => totals.battle.get(group || id) ?? 0) as [number, number]
      // Totals are whole numbers.
      const [measured, tolerance] = group ? [10_000 * (now / old - 1), 10_000 / old] : [now - old, 0.1]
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
    Object.assign(hero.data("mine"), { areas: [1, 1], hits: {} })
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
    Object.assign(hero.data("statue"), { exp: 0, lines: { 1: [line, { ...line, pos: 2 }] } })
    play.world.answer(hero, "home.home_farm_statue_refresh_c2s", { tab: 1 })
    return hero.data("statue").lines[1]![0]!.quality
  },
  [GainBuffType.FarmBuff](hero) {
    const { lands } = hero.data("farm")
    lands[1] = null
    play.world.answer(hero, "home.home_farm_plant_c2s", { land_id: 1, seed_id: FarmGoods.Seed })
    const { cfg_id, start_time, end_time } = lands[1]!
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
      give(hero, [[id, 1]])
      world.answer(hero, "gain_buff.gain_buff_info_c2s", {})
    }
    start()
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
      do {
        total += use(hero)
        count++
      } while (bonus[kind]!.uses)
    }
    play.time.advance(seconds > 0 ? 1000 * seconds : 0)
    let plain = 0
    for (let i = 0; i < count; i++) plain += use(hero)
    const measured = [count / ROUNDS, seconds, Math.round(100 * (total / plain - 1))]
    if (!(total > 1.1 * plain)) failures.push(`${id}, "${desc.en}": ${total / plain} times as good`)
    for (const text of [desc.en, bonuses.find(row => row.id === kind)!.desc.en])
      for (const [word, number] of Object.entries(numbers))
        if (text.includes(word) && !measured.includes(number)) failures.push(`"${text}": measured ${measured}`)
  }
  expect(failures).toEqual([])
})

/** Returns the attribute of a fighter in a duel. */
const attributeIn = ({ attr_list }: RoleSnapshot, id: number) => Number(attr_list.find(({ k }) => k === id)!.v)

/** Returns a guest's mount in the hero's stables, by the hours that it has been there. */
function guestOf(hero: Player, hours: number): Stay {
  const start = Math.round(play.world.seconds() - hours * HOUR)
  const owner = play.world.people.bots.at(-1)!.id
  return newStay({ type: ParkKind.Private, master: hero.id, pos: 1, owner, mount: 1, start, tax: 0 })
}

const earned = (gtid: number) => (hero: Player) =>
  earningsOf(play.world, guestOf(hero, 8)).find(([id]) => id === gtid)![1]!

/** Measures an attribute of those who defend guests of the stables. */
const defended = (attribute: number) => (hero: Player) =>
  attributeIn(rob(play.world.people.bots[0]!, guestOf(hero, 1)).duel.def_data, attribute)

/** What the farm and the stables improve, by the keys in their rows. */
const places: Readonly<Record<string, (hero: Player) => number>> = {
  [SEED_STORE](hero) {
    hero.saved.goods[FarmGoods.Seed] = 0
    hero.data("refills").next = { [FarmGoods.Seed]: 1 }
    play.world.answer(hero, "home.home_farm_info_c2s", { role_id: 0 })
    return amountOf(hero, FarmGoods.Seed)
  },
  [HARVEST]: hero => createCrop(hero, FarmGoods.Seed, 0, 0, () => 0).real_fruit_count,
  [GROWTH]: hero => 1 / createCrop(hero, FarmGoods.Seed, 0, 0, () => 0).end_time,
  [ATTACK](hero) {
    const crop = { ...createCrop(hero, FarmGoods.Seed, 0), robber: play.world.people.bots[0]!.id }
    let attack = 0
    fightThief(hero, { owner: hero, land: 1, crop }, ({ atk_data }) => {
      attack = attributeIn(atk_data, AttribDefine.att)
    })
    return attack
  },
  coin: earned(COIN),
  exp: earned(LORE),
  // Whether a mount finds something in an hour is random.
  spec: hero => {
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
      const gains = effect.map(([kind = ""]) => [kind, 100 * percent * level])
      return ["parking", { skins: { [id]: level } }, [...gains, ...pvp_effect]] as const
    }),
  ]
  for (const [feature, data, promised] of rows) {
    const hero = newHero()
    for (const [key = "", share = 0] of promised) {
      const value = Number(share)
      Object.assign(hero.data(feature), { exp: 0, buildings: {}, skins: {} })
      const before = places[key]?.(hero) ?? 0
      Object.assign(hero.data(feature), data)
      const after = places[key]?.(hero) ?? 0
      const measured = Number(key) === SEED_STORE ? after - before : 10_000 * (after / before - 1)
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
    const crop = createCrop(friend, FarmGoods.Seed, play.world.seconds())
    friend.data("farm").lands = { 1: crop }
    fertilize(hero, friend, 1, FarmGoods.HelpFertilizer, 1)
    return crop.acc_time
  },
  gift(hero, friend) {
    Object.assign(hero.data("friend"), { gifts: [friend.id], taken: 0 })
    return gainOf(hero, ItemIdDefine.Gold, () =>
      play.world.answer(hero, "friend.friend_claim_gift_c2s", { id: friend.id }),
    )
  },
  ring(hero) {
    hero.data("ring").exp = 1e5
    return play.world.feature("ring").strength!(hero)!.attributes[0]![1]!
  },
}

it("affection improves help, gifts and the ring as much as its levels promise", () => {
  const bonds = { [FavorGroup.Friends]: 0, [FavorGroup.Together]: 1, [FavorGroup.Married]: 3 }
  const failures: string[] = []
  const [hero, friend] = [newHero(), newHero()]
  for (const { level, level_group, favorability, buff } of affection)
    for (const [name, value] of buff as [string, number][]) {
      const [usual, measured] = [false, true].map(isFond => {
        const bond = isFond ? bonds[level_group as FavorGroup] : 0
        Object.assign(hero.data("marry"), { bond, partner: bond ? friend.id : 0 })
        hero.data("favor").scores = { [friend.id]: isFond ? favorability : 0 }
        return favors[name]?.(hero, friend) ?? 0
      }) as [number, number]
      if (!(Math.abs(measured / usual - 1 - value / 10_000) <= 1 / usual))
        failures.push(`level ${level}: ${name} ${measured} instead of ${usual} + ${value / 100}%`)
    }
  expect(failures).toEqual([])
})

it("robbing often and keeping prisoners weakens strikes as much as described", () => {
  const { tables } = play.world
  const plain = plainHero(play.world)
  const sure = [AttribDefine.crit_rate, AttribDefine.miss, AttribDefine.double_hit, AttribDefine.def]
  const even = { ...plain, attr_list: plain.attr_list.map(({ k, v }) => ({ k, v: sure.includes(k) ? 0 : v })) }
  const strike = (mode: keyof typeof duels, buff: number) => {
    const hero = { ...even, ext: buff ? [{ k: FighterExt.Buff, v: buff }] : [] }
    return MeasuredFight.run(tables, mode, duels[mode], [hero, even]).changes.find(({ side }) => side === 1)!.amount
  }
  const rows = [
    ...robberies.map(({ skill_id, debuff_desc, desc_parm: [percent] }) => {
      return [ChapterType.ParkPvp, skill_id, debuff_desc.en.replace("##1", String(percent))] as const
    }),
    ...prisoners.map(({ skill_id, desc }) => [ChapterType.Slave, skill_id, desc.en] as const),
  ]
  const failures: string[] = []
  for (const [mode, skill, text] of rows) {
    const measured = Math.round(100 * (1 - strike(mode, skill) / strike(mode, 0)))
    if (skill && !text.includes(` ${measured}% weaker`)) failures.push(`"${text}": ${measured}%`)
  }
  expect(failures).toEqual([])
})
