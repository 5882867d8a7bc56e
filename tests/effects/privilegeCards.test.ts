/*
 * Checks that the lines shown on each privilege card match what the card brings. Goods given daily
 * are compared between a hero with the card and a hero without one, after a single collection for
 * all heroes. The other lines are matched against a table of patterns, and each match is measured
 * twice on the logged-in player, first without the card and then with it. All mismatches go into
 * one list, which has to be empty at the end, so a single run reports them all.
 */
import { afterAll, beforeAll, expect, it } from "vitest"
import { Goods } from "../../build/generated/goods"
import { DAY } from "../../src/base/seconds"
import { ChapterType } from "../../src/battle/enums"
import { ItemIdDefine } from "../../src/config/contract/goods"
import { amountOf } from "../../world/economy"
import { finishTheft } from "../../world/farm/thefts"
import type { Player } from "../../world/Player"
import { levelsOf, trialOf } from "../../world/trials"
import { clearView } from "../harness/boxes"
import { enrich, gainOf } from "../harness/enrich"
import { enterAs } from "../harness/enter"
import { Play } from "../harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "../harness/screen"
import type { TestClient } from "../harness/TestClient"

let play: Play
beforeAll(async () => {
  play = await Play.start()
})
afterAll(() => play.stop())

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

/**
 * Returns a plain number, or a promise if the measurement has to wait for the client. A
 * measurement resets the state it counts, because it runs twice on the same player.
 */
type Measure = (hero: Player, client: TestClient) => number | Promise<number>

/** Other lines on privilege cards, how they are measured, and the value with the card by the one without it. */
const privileges: readonly (readonly [RegExp, Measure, (usual: number, promised: number) => number])[] = [
  [
    /Every daily extra once more/,
    hero => {
      const films = hero.data("films")
      // The counts start from nothing, and each ad is requested three times more than its usual
      // limit. The world's own limit therefore decides how many views count. If every limit rises
      // by one, the average over all ads rises by one as well.
      films.watched = {}
      const ads = play.world.tables.Ads.rows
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
        // Put back before each of the five requests, so that each one finds the trial in the same
        // position. What has added up in `resets` is the result.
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
      // The first reward of the first level decides which goods are counted. The defaults turn a
      // missing reward into id 0 instead of an exception.
      const [[gtid = 0] = []] = levelsOf(play.world, type)[0]!.daily_reward!
      return gainOf(hero, gtid, () => play.world.answer(hero, "dungeon.dungeon_wing_quick_pass_c2s", { type }))
    },
    usual => 1.5 * usual,
  ],
  [
    /(\d+) more thief at a time/,
    hero => {
      hero.data("farm").thefts = []
      // Tries lands 1 to 3 of every bot, far more than the thieves at hand, so that the length of
      // the list ends at the limit.
      for (const { id: role_id } of play.world.people.bots) {
        play.world.answer(hero, "home.home_farm_info_c2s", { role_id })
        for (const land_id of [1, 2, 3]) play.world.answer(hero, "home.home_farm_pick_c2s", { role_id, land_id })
      }
      return hero.data("farm").thefts.length
    },
    (usual, promised) => usual + promised,
  ],
  [
    /(\d+)% more loot from thefts/,
    hero => {
      // With a round loot of 1000, a card that promises 20% has to bring 1000 * (1 + 20 / 100) =
      // 1200.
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
      // Taken from the game's clock in milliseconds, and before the pieces are dealt with below,
      // so that this request doesn't count towards the opening time.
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
      // Gives 1 if pickaxes were used up, 0 if their number stayed the same. The expected value is
      // the usual one plus 1, so the mine must stand still without the card.
      return Math.sign(before - amountOf(hero, Goods.Pickaxe))
    },
    usual => usual + 1,
  ],
]

it("privilege cards do what their lines say", async () => {
  const { world } = play
  const useCard = (hero: Player, id: number) => {
    // Id 0 stands for having no card. Replacing the whole record also removes the card of the
    // previous measurement.
    hero.data("privilege").cards = id ? { [id]: { until: 0, isFetched: false } } : {}
    world.answer(hero, "privilege.privilege_card_info_c2s", {})
  }
  // The leading 0 puts a hero without a card at index 0, whose goods are subtracted from those of
  // the others. `heroes` and `ids` share their indices.
  const ids = [0, ...world.tables.Privilege_cardtype.rows.map(({ id }) => id)]
  const heroes = ids.map(id => {
    const hero = newHero()
    useCard(hero, id)
    // Emptied once the card is set, so that the later amounts come from the day's change and the
    // collection.
    hero.saved.goods = {}
    return hero
  })
  // `advance` takes milliseconds and `DAY` is in seconds, so this moves the clock by one day.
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
      // A line such as "20 diamonds" gives 20. Goods that no line mentions count as 0, so a card
      // that brings something it doesn't announce fails too.
      const promised = Number(new RegExp(`(\\d+) ${name}`).exec(lines.join("\n"))?.[1] ?? 0)
      const measured = amountOf(heroes[i]!, gtid) - amountOf(heroes[0]!, gtid)
      if (measured !== promised) failures.push(`card ${id}: ${measured} ${name} instead of ${promised}`)
    }
    for (const line of lines) {
      // One line can match several patterns, and each of them is measured. A line that neither
      // matches a pattern nor names daily goods is reported, so that new texts can't go
      // unmeasured.
      const rows = privileges.filter(([pattern]) => pattern.test(line))
      if (!rows.length && !Object.keys(daily).some(name => line.includes(name)))
        failures.push(`card ${id}, "${line}": add a measurement to \`privileges\``)
      for (const [pattern, measure, expected] of rows) {
        const values: number[] = []
        // The order matters: the first value is taken as the usual one, the second as the one with
        // the card.
        for (const used of [0, id]) {
          useCard(player, used)
          await clearView(play, client)
          values.push(await measure(player, client))
        }
        const [usual = 0, measured = 0] = values
        // Patterns without a group give NaN here, which does no harm because their functions
        // ignore the second argument.
        const promised = expected(usual, Number(pattern.exec(line)![1]))
        // Allows 3% either way: for 1200, anything from 1164 to 1236. The negated comparison makes
        // NaN a failure, and a promise of 0 has to be met exactly.
        if (!(Math.abs(measured - promised) <= 0.03 * promised))
          failures.push(`card ${id}, "${line}": ${measured} instead of ${promised}`)
      }
    }
  }
  expect(failures).toEqual([])
})
