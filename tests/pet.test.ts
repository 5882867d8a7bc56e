/*
 * Plays through the life of pets: unlocking, wearing, replacing, upgrading, drawing and duelling.
 * Each test puts a new Play into the shared variable, and the hook after the test stops it. The
 * two tests with a client tap nodes of the screen, then wait with play.until for the state that
 * the tap causes, because a change isn't there right after the tap. Their checks compare the
 * client's models with what the screen shows. The last test has no client and asks the world
 * directly.
 */
import { afterEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { DAY } from "../src/base/seconds"
import { ItemIdDefine } from "../src/config/contract/goods"
import { give } from "../world/economy"
import { isSummonable } from "../world/summonable"
import { leaveDuel } from "./harness/duel"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

let play: Play
afterEach(() => play.stop())

const page = "UIRoot/NormalView/MainView/container/PetMainView/PetMainView"
const info = "UIRoot/NormalView/PetInfoView"

it("unlocks pets, wears the best ones, replaces one when all slots are full, and switches the loadout", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player } = play
  const { realm } = client
  const model = realm.ISN("PetModel")
  give(player, [[ItemIdDefine.Experience, 2_000_000]])
  await play.run(2)
  realm.uiMgr.close("PreviewNewFuncView")

  const enemy = play.world.addHero("ben")
  Object.assign(enemy.saved, { level: player.saved.level })
  // The hero's power while no pet is owned. It has to be read before the items are given, because
  // the end of the fight checks that worn pets have raised it.
  const alone = realm.ISN("RoleDataCache").GetPowerInfoByID(0)

  // One item unlocks its pet.
  give(player, [
    [22101, 40],
    [22102, 1],
    [22201, 1],
    [22202, 1],
    [22301, 1],
    [22501, 1],
  ])
  // An item's id is the pet's id plus 20,000, so 22101 unlocks pet 2101. Six different ids make
  // six pets, although 40 of the first item were given.
  realm.ISN("PetControl").reqPetList()
  await play.until("six pets", () => realm.ISN("PetDataCache").pets.length === 6)
  realm.ISN("MainViewModel").TryJumpToMainViewPanel(2)
  await play.until("the page of pets", () => isShown(client, `${page}/buttons/btnWearAll`))
  await play.run(0.5)
  // Three quick requests: each pet gets its own slot.
  for (const row of [0, 1, 2]) tap(client, `${page}/box/scroll/view/content/${row}/btnWear`)
  await play.until("three pets", () => model.getWearPetList().length === 3)
  tap(client, `${page}/buttons/btnWearAll`)
  // Five slots for six pets: 2101 is left out, and the exchange further down relies on that.
  await play.until("five worn pets", () => model.getWearPetList().length === 5)
  // The best pet of each of the three races, then the others.
  expect([1, 2, 3, 4, 5].map(place => model.getPetByPos(place)?.pet_id)).toEqual([2501, 2202, 2102, 2301, 2201])
  // Counts living pets only. The fallback to an empty list lets the waits below ask before a fight
  // exists. The filter returns a new array, so the loop that defeats the pets isn't disturbed
  // while units change.
  const petsInFight = () => realm.battleMain.mainCtr?.units.filter(unit => unit.data.petId && !unit.isDead) ?? []
  await play.until("all pets in the fight", () => petsInFight().length === 5)
  for (const pet of petsInFight()) pet.dead()
  await play.until("the next wave, with the defeated pets", () => petsInFight().length === 5)

  // Keeps the unit objects themselves. The upgrade below must leave the same five in the fight,
  // which the comparison by identity proves; pets that were created again would fail it.
  const walking = petsInFight()
  tap(client, nodeAt(client, `${page}/box/scroll/view/content`)!.children[0]!)
  await play.until("the details of the mouse", () => textOf(client, `${info}/show/txtName`) === "Snip the Mouse")
  await play.run(0.5)
  tap(client, `${info}/buttons/btnUpgrade`)
  await play.until("its second level", () => model.getPetInfoByPetId(2101)?.level === 2)
  // Upgrading a single pet shows no finish view, unlike the button that upgrades all pets in the
  // next test.
  expect(isShown(client, "UIRoot/NormalView/PetUpgradeFinishView")).toBe(false)
  expect(petsInFight().every((pet, i) => pet === walking[i])).toBe(true)
  // All slots are full: the player chooses which pet to replace.
  tap(client, `${info}/buttons/btnWear`)
  await play.until("the choice", () => isShown(client, `${page}/txtChoose`) && !isShown(client, info))
  tap(client, `${page}/worn/slot2/slot`)
  await play.until("the exchange", () => model.getPetByPos(2)?.pet_id === 2101)
  // Place 2 held pet 2202. After the exchange its position is 0, which means not worn, since
  // places count from 1.
  expect(model.getPetInfoByPetId(2202)?.pos).toBe(0)
  const hero = realm.battleMain.mainCtr!.player!
  // Comparing with an array of five also checks the number of pets: a missing or an extra one
  // fails, just like one that stands 150 or more away from the hero.
  expect(petsInFight().map(pet => Math.abs(pet.position.x - hero.position.x) < 150)).toEqual(Array(5).fill(true))
  expect(realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(alone)

  tap(client, `${page}/worn/btnTabs`)
  // Rows count from 0, so this is the second loadout. No pet was put into it, so using it leaves
  // none worn.
  const second = `${page}/strip/panel/scroll/view/content/1`
  await play.until("the loadouts", () => isShown(client, second))
  await play.run(0.5)
  tap(client, `${second}/btnUse`)
  await play.until("the empty loadout", () => !model.getWearPetList().length)
})

const PETS = 2
const tabs = "tab/scrollTab/view/content"

it("draws pets, upgrades them, and wins a duel with five of them that was lost without", async () => {
  play = await Play.start()
  // With 70 against the rival's 72, the first duel is expected to be lost. Both heroes stay as
  // they are until the end, so the pets make the difference in the second duel.
  growTo(play.world.addHero("anna"), 70, 6)
  const rival = play.world.addHero("berta")
  growTo(rival, 72, 6)
  const client = await enterAs(play, "anna")
  const { player } = play
  const { realm } = client
  const main = view("MainView")
  const owned = () => realm.ISN("PetDataCache").pets
  await play.run(3)
  realm.uiMgr.closeAllView(["BattleHubView"])

  const [rivals, result] = [view("PvpChalleneView"), view("PvpResultView")]
  // Fights the rival through the screen and tells whether the player won. It closes the views it
  // opened, so it can be called again from the main view.
  const duel = async () => {
    realm.uiMgr.openView("PvpChalleneView")
    const rows = `${rivals}/content/scrollPvp/view/content`
    await play.until("opponents", () => isShown(client, `${rows}/0`))
    await play.run(0.5)
    // A row has the same index as its entry in enemyList. The rival must be among the opponents:
    // findIndex would give -1 otherwise, and no row has that name.
    tap(client, `${rows}/${realm.ISN("PvpDataCache").enemyList.findIndex(({ id }) => id === rival.id)}/btnGo`)
    await leaveDuel(play, client)
    await play.until("the result", () => isShown(client, `${result}/outcome`))
    await play.run(0.3)
    // Has to be read before the tap on the mask, which leaves the result.
    const isWon = isShown(client, `${result}/outcome/nodeWin`)
    tap(client, `${result}/imgMask`)
    await play.until("the opponents again", () => isShown(client, rivals))
    await play.run(0.5)
    realm.uiMgr.closeAllView(["BattleHubView"])
    await play.run(0.5)
    return isWon
  }
  expect(await duel()).toBe(false)

  // A missing pet's button leads to the draws of pets.
  give(player, [[Goods.Whistle, 30]])
  // The first pet in the table that the player doesn't own yet.
  const wanted = play.world.tables.Pet.rows.find(({ id }) => !owned().some(({ pet_id }) => pet_id === id))!
  realm.uiMgr.openView("PetInfoView", wanted.id)
  await play.until("the pet", () => isShown(client, view("PetInfoView")))
  await play.run(0.5)
  tap(client, `${view("PetInfoView")}/buttons/btnGo`)
  const machine = `${main}/container/ShopMainView/ShopMainView/DrawMainView/page`
  await play.until("the machine", () => isShown(client, machine))
  await play.run(0.5)
  const drawn = view("DrawResultView")
  // The first draw starts on the machine's page, the next two from the view that shows the prizes.
  for (const from of [machine, drawn, drawn]) {
    await play.until("another draw", () => isShown(client, `${from}/draws/btnDraw1`))
    const before = player.saved.goods[Goods.Whistle]!
    await play.until("the button", () => isShown(client, `${from}/draws/btnDraw1`))
    tap(client, `${from}/draws/btnDraw1`)
    // A smaller number of whistles shows that the draw was paid. The fallback to 0 covers an entry
    // that is gone after the last ones are spent.
    await play.until("ten prizes", () => (player.saved.goods[Goods.Whistle] ?? 0) < before)
    await play.run(0.3)
  }
  await play.run(12)
  tap(client, `${drawn}/btnClose`)
  await play.run(0.3)
  // At least five different pets are needed to fill the five slots below.
  expect(owned().length).toBeGreaterThan(4)

  for (const { pet_id } of owned()) give(player, [[20_000 + pet_id, 400]])
  tap(client, `${main}/${tabs}/${PETS}`)
  await play.until("the page of pets", () => isShown(client, `${page}/buttons/btnWearAll`))
  await play.run(0.5)
  tap(client, `${page}/buttons/btnWearAll`)
  await play.until("five worn pets", () => realm.ISN("PetModel").getWearPetList().length === 5)
  // Upgrades in rounds until no owned pet is below level 15. The first pet's level is read anew in
  // each round, because the wait compares with it. The finish view must be closed before the
  // button can be used again.
  while (owned().some(({ level }) => level < 15)) {
    const { level } = owned()[0]!
    tap(client, `${page}/buttons/btnUpgradeAll`)
    await play.until("the next level", () => owned()[0]!.level > level)
    await play.run(0.5)
    tap(client, `${view("PetUpgradeFinishView")}/bg/btnClose`)
    await play.run(0.3)
  }
  expect(await duel()).toBe(true)
})

it("never draws event pets, and other pets only from their opening day on", async () => {
  play = await Play.start()
  const { world } = play
  const [wolf, moonHare, crane] = [22501, 22503, 22603].map(id => world.tables.Goods.getDataByKey(id)!)
  // Asks again on every call, so the same three pets can be compared on different days.
  const found = () => [wolf, moonHare, crane].map(goods => isSummonable(world, goods!))
  expect(found()).toEqual([true, false, false])
  // DAY is in seconds and the clock takes milliseconds. The loop stops on day 29, when the crane
  // still can't be drawn. One more day makes it 30, and the crane joins the wolf, while the moon
  // hare stays excluded.
  while (world.openDay() < 29) play.time.advance(DAY * 1000)
  expect(found()).toEqual([true, false, false])
  play.time.advance(DAY * 1000)
  expect(found()).toEqual([true, false, true])
})
