/*
 * Plays the farm through the client's windows: growing and harvesting, theft and its loot, fights
 * with thieves, upgrades of buildings, and help for friends. Situations that would take long to
 * arise are written directly into the world's farm data, with functions such as `createCrop` and
 * `beginTheft`, and the clock is moved by `pass` instead of waiting. The tests then compare the
 * screen with the saved data. Both sides number the fields from 1, so `field(1)` on the screen
 * belongs to `lands[1]` in the data.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import type { FarmCrop } from "../build/generated/messages"
import { CropState, FarmGoods } from "../src/config/contract/farm"
import { OpenFunction } from "../src/config/contract/functions"
import { give } from "../world/economy"
import { createCrop } from "../world/farm/crops"
import { fightThief } from "../world/farm/fights"
import { askForHelp, stealNearby } from "../world/farm/neighbours"
import { beginTheft } from "../world/farm/thefts"
import type { Bot } from "../world/people/Bot"
import { keepAwake } from "./harness/enter"
import { client, enterEachTest, play, player, press } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, tap, tapOn, textOf, view } from "./harness/screen"

/**
 * The names and the window paths stand in the same order. The compiler regards an element taken
 * from an array as possibly undefined, hence `detail!` and `farm!` where a string is required.
 */
const [farm, seeds, detail, fertilizer] = [
  "PlantMainView",
  "SeedSelectView",
  "PlantDetailView",
  "FertilizeSelectView",
].map(view)
const exit = "UIRoot/BattleView/BattleHubView/BattlePvpInfo/btnExit"
const field = (number: number) => `${farm}/farm/land${number}`

enterEachTest()
// Registered after `enterEachTest`, because it needs the player and the client of the new game.
beforeEach(async () => {
  play.sendBotsOffline()
  growTo(player, 40, 5)
  // Growing can open windows on the client. They get three seconds to appear before they are
  // closed, or they would cover the farm later.
  await play.run(3)
  keepAwake(client)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
})

async function pass(seconds: number): Promise<void> {
  // The clock, in milliseconds, jumps in one step. The four seconds of play after it let the world
  // and the client notice what has become due.
  play.time.now += 1000 * seconds
  await play.run(4)
}

/** Waits for a duel, and leaves it as soon as that is allowed. */
async function leaveDuel(): Promise<void> {
  await play.until("the duel", () => isShown(client, exit))
  await play.run(16)
  // The duel can end by itself during the 16 seconds, so the button is checked again before the
  // tap.
  if (isShown(client, exit)) tap(client, exit)
}

it("plants, fertilizes and harvests a crop", async () => {
  client.realm.uiMgr.openView("PlantMainView")
  await play.until("the farm", () => isShown(client, `${field(1)}/action/plant`))
  // A new farm has a locked fifth field and 12 seeds. Later checks rely on this number.
  expect([isShown(client, `${field(5)}/lock`), player.saved.goods[FarmGoods.Seed]]).toEqual([true, 12])

  tap(client, field(1))
  await play.until("the seeds", () => isShown(client, `${seeds}/btnUse`))
  tap(client, `${seeds}/btnUse`)
  await play.run(2)
  // The object is kept and read again after each step, so it has to remain the one that the world
  // changes.
  const { lands } = player.data("farm")
  expect([lands[1]!.state, player.saved.goods[FarmGoods.Seed]]).toEqual([CropState.GROWING, 11])
  // The detail of a seed isn't shown, because its kind is still unknown.
  tap(client, field(1))
  await play.run(0.3)
  expect(isShown(client, detail!)).toBe(false)

  // Skips 30% of the growing time, after which the crop's kind is known and its detail can be
  // opened.
  await pass(0.3 * (lands[1]!.end_time - lands[1]!.start_time))
  tap(client, field(1))
  await play.until("what grows", () => isShown(client, `${detail}/root/actions/btnFertilize`))
  tap(client, `${detail}/root/actions/btnFertilize`)
  await play.until("fertilizer", () => isShown(client, `${fertilizer}/btnUse`))
  // Read right before the tap, because the remaining time shrinks while the windows open.
  const left = lands[1]!.end_time - play.world.seconds()
  // One fertilizer covers up to 600 seconds: with 1500 seconds left, 2.5 is rounded up to 3, and 7
  // of the 10 remain. The crop is mature at once only if the ten are enough.
  const needed = Math.min(10, Math.ceil(left / 600))
  tap(client, `${fertilizer}/btnUse`)
  await play.run(2)
  expect([player.saved.goods[FarmGoods.Fertilizer], lands[1]!.state]).toEqual([10 - needed, CropState.MATURE])

  await play.until("it to be ripe", () => isShown(client, `${field(1)}/action/gather`))
  tap(client, field(1))
  await play.run(1)
  // Harvesting takes time as well. The field shows a timer first, and the baskets can be fetched
  // only after it has run out.
  expect(isShown(client, `${field(1)}/time`)).toBe(true)
  await pass(200)
  await play.until("the baskets", () => isShown(client, `${field(1)}/action/fetch`))
  // The text starts with a sign before the number, which `slice(1)` removes.
  const promised = Number(textOf(client, `${field(1)}/action/fetch/txtNum`)!.slice(1))
  // Goods that the player has never had are missing from the record, so they count as 0.
  const before = player.saved.goods[FarmGoods.Oil] ?? 0
  tap(client, field(1))
  await play.run(3)
  expect(player.saved.goods[FarmGoods.Oil]! - before).toBe(promised)
  expect([isShown(client, `${field(1)}/action/plant`), textOf(client, `${farm}/top/own/oil/txtNum`)]).toEqual([
    true,
    String(before + promised),
  ])
})

it("steals from a farm of the search list and receives the loot, with music for each place", async () => {
  client.realm.uiMgr.openView("PlantMainView")
  await play.until("the farm", () => isShown(client, `${field(1)}/action/plant`))
  const music = () => client.realm.audioMgr.curMusic?.url.split("/").at(-1)
  // Collects the music at each place, and the whole sequence is compared at the end.
  const heard = [music()]
  tap(client, `${farm}/bottom/doors/btnSteal`)
  const rows = `${view("PlantStealView")}/scroll/view/content/0/farms/view/content`
  await play.until("farms", () => isShown(client, `${rows}/0`))
  await play.run(0.5)
  tap(client, `${rows}/0/btnPlant`)
  await play.until("the other farm", () => isShown(client, `${farm}/top/guest`))
  await play.run(0.5)
  expect(isShown(client, rows)).toBe(false)

  // The other farm is chosen by the world, so the test looks for the first of four fields with
  // something to steal.
  const ripe = [1, 2, 3, 4].find(number => isShown(client, `${field(number)}/action/steal`))!
  tap(client, field(ripe))
  await play.until("what is ripe", () => isShown(client, `${detail}/root/actions/btnSteal`))
  tap(client, `${detail}/root/actions/btnSteal`)
  await play.until("the thief", () => isShown(client, `${farm}/farm/thief${ripe}`))
  await play.run(0.5)
  // The detail closes by itself after the theft, and the button for stealing shows the time until
  // the thief is back.
  expect([isShown(client, detail!), isShown(client, `${farm}/bottom/doors/btnSteal/time`)]).toEqual([false, true])
  heard.push(music())
  await press(`${farm}/bottom/doors/home/btnBack`)
  await play.until("the own farm", () => isShown(client, `${farm}/top/own`))
  heard.push(music())

  const before = player.saved.goods[FarmGoods.Oil] ?? 0
  // The thief needs less than 660 seconds to return. The loot is credited and the theft removed
  // without a tap.
  await pass(660)
  await play.until("the loot", () => isShown(client, view("ThiefGetView")))
  expect(player.saved.goods[FarmGoods.Oil]).toBeGreaterThan(before)
  expect(player.data("farm").thefts).toEqual([])
  client.realm.uiMgr.close("PlantMainView")
  await play.run(0.3)
  // Own farm, other farm, own farm again, and the music of battle once the farm is closed.
  expect([...heard, music()]).toEqual(["home_mix2", "zhuangyuan_toucai", "home_mix2", "battle"])
})

it("scrolls both sections of the farms to steal from together", async () => {
  client.realm.uiMgr.openView("PlantStealView")
  const sections = `${view("PlantStealView")}/scroll/view/content`
  await play.until("farms", () => isShown(client, `${sections}/0/farms/view/content/0`))
  const search_list = [1, 2, 3, 4, 5, 6].map(id => ({
    id,
    name: `${id}`,
    head: { url: "", frame_id: 0 },
    level: 1,
    state: 2,
    time: 0,
  }))
  // Replaces the farms found by the world with six fixed ones, so that the section is long enough
  // to scroll and row 5 is sure to exist.
  player.send("home.home_farm_search_list_s2c", { search_list, enemy_list: [], cd: 0 })
  await play.until("the last farm", () => isShown(client, `${sections}/0/farms/view/content/5`))
  const heightOf = (path: string) => nodeAt(client, path)!.toWorld({ x: 0, y: 0 }).y
  const before = heightOf(`${sections}/0/title`)
  const { input } = client.realm.shared["engine/input"]
  // The touch starts on a farm inside the first section, so the inner list gets the gesture first
  // and has to move the outer one.
  const { x, y } = nodeAt(client, `${sections}/0/farms/view/content/3`)!.toWorld({ x: 0, y: 0 })
  input.touchStart(0, x, y)
  for (const distance of [50, 400]) input.touchMove(0, x, y + distance)
  input.touchEnd(0, x, y + 400)
  await play.run(1)
  // The finger moves by 400, but the list may stop earlier at its end, so a shift of more than 100
  // is enough.
  expect(heightOf(`${sections}/0/title`)).toBeGreaterThan(before + 100)
  expect(isShown(client, `${sections}/1/title`)).toBe(true)
})

it("gives no loot for a theft that was stopped, and adds it to the log", async () => {
  const { world } = play
  // The owner is more than 1.2 times as strong as the player, so that the player's thief loses the
  // fight.
  const [owner] = world.people.near(player, 1, ({ power }) => power > 1.2 * player.power)
  const crop = createCrop(owner!, FarmGoods.Seed, world.seconds())
  // `acc_time` is time credited to the crop. Crediting the whole growing time makes it ripe at
  // once.
  crop.acc_time = crop.end_time - crop.start_time
  owner!.data("farm").lands[1] = crop
  client.realm.ISN("PlantControl").reqHomeFarmPick(owner!.id, 1)
  await play.until("the thief on its way", () => client.realm.ISN("PlantModel").getStealingList().length)
  const before = player.saved.goods[FarmGoods.Oil] ?? 0
  fightThief(owner!, { owner: owner!, land: 1, crop })
  await play.until("the thief's return", () => client.realm.ISN("PlantModel").checkHasNotStealing())
  // Waits as long as a successful theft would take, to prove that no loot arrives late.
  await pass(660)
  expect([player.saved.goods[FarmGoods.Oil] ?? 0, isShown(client, view("ThiefGetView"))]).toEqual([before, false])
  client.realm.uiMgr.openView("PlantLogView", 0)
  const entry = `${view("PlantLogView")}/container/PlantDetailLogView/scroll/view/content/0`
  await play.until("the log", () => isShown(client, entry))
  expect(textOf(client, `${entry}/txtDesc`)).toBe("Your thief was driven off")
})

it("fights a thief on an own field, and replays the fight from the log", async () => {
  const { world } = play
  world.answer(player, "home.home_farm_plant_c2s", { seed_id: FarmGoods.Seed, land_id: 1 })
  // Six hours are enough for the seed to ripen, and only a ripe crop attracts the thief.
  await pass(6 * 3600)
  // A rival with about 0.7 of the player's strength is meant to lose, so the result window shows a
  // win.
  const [thief] = world.people.rivals(player, [0.7])
  stealNearby(thief!)
  // While a theft is under way, the crop carries the id of its thief.
  expect(player.data("farm").lands[1]!.robber).toBe(thief!.id)

  client.realm.uiMgr.openView("PlantMainView")
  const shownThief = `${farm}/farm/thief1`
  await press(shownThief)
  await play.until("the thief's window", () => isShown(client, `${view("PlantThiefView")}/fights/btnFight`))
  tap(client, `${view("PlantThiefView")}/fights/btnFight`)
  await leaveDuel()
  const result = view("FarmPvpResultView")
  await play.until("the result", () => isShown(client, `${result}/outcome/nodeWin`))
  tap(client, `${result}/imgMask`)
  await play.run(3)
  // After the win, the crop is still there to harvest, the thief has left the field, and the theft
  // is gone from the thief's own data too.
  expect([player.data("farm").lands[1]!.state, isShown(client, shownThief), thief!.data("farm").thefts]).toEqual([
    CropState.MATURE,
    false,
    [],
  ])

  expect(isShown(client, `${farm}/bottom/doors/btnReport/normal/RedPoint/point`)).toBe(true)
  tap(client, `${farm}/bottom/doors/btnReport`)
  const log = view("PlantLogView")
  const fights = `${log}/container/PlantBattleLogView/scroll/view/content`
  await play.until("what happened", () => isShown(client, `${log}/container/PlantDetailLogView/scroll/view/content/0`))
  tap(client, `${log}/tab/scrollTab/view/content/72`)
  await play.until("the fight", () => isShown(client, `${fights}/0`))
  await play.run(0.3)
  tap(client, `${fights}/0/btnPlayRecord`)
  // The replay uses the same screen as the real duel and is left in the same way.
  await leaveDuel()
  await play.until("the first page of the log", () => isShown(client, `${log}/container/PlantDetailLogView/scroll`))
  // After a replay the player returns to the farm and its log. No result window appears, since
  // nothing was decided again.
  expect([isShown(client, farm!), isShown(client, result)]).toEqual([true, false])
})

it("upgrades the barn, which stores more seeds", async () => {
  const { goods } = player.saved
  // Counted before the gift, because the player may already own some.
  const hourglasses = goods[Goods.Hourglass] ?? 0
  give(player, [
    [FarmGoods.Timber, 10],
    [Goods.Hourglass, 9],
  ])
  client.realm.uiMgr.openView("PlantMainView")
  const house = view("FarmBuildingUpgradeView")
  await play.until("the farm", () => isShown(client, `${farm}/farm/building1`))
  tap(client, `${farm}/farm/building1`)
  await play.until("the barn", () => isShown(client, `${house}/ways/idle/btnUpgrade`))
  tap(client, `${house}/ways/idle/btnUpgrade`)
  await play.until("work", () => isShown(client, `${house}/ways/running`))
  // The first upgrade has taken 8 of the 10 pieces of timber.
  expect(goods[FarmGoods.Timber]).toBe(2)
  tap(client, `${house}/ways/running/speedUp/ways/btnFast`)
  await play.until("hourglasses", () => isShown(client, `${view("ItemUseView")}/btnUse`))
  tap(client, `${view("ItemUseView")}/btnUse`)
  await play.until("the next level", () => isShown(client, `${house}/ways/idle`))
  await play.run(1.5)
  // Nine hourglasses were added and six remain, so the dialog proposed three, exactly enough to
  // finish the work.
  expect([player.data("farm").buildings[1]!.level, goods[Goods.Hourglass]]).toEqual([1, hourglasses + 6])
  // The 12 seeds are unchanged, and only the limit shows the effect of the new level.
  expect(textOf(client, `${farm}/top/goods/seed/txtNum`)).toBe("12/14")
  expect(textOf(client, `${house}/picture/level/txtNext`)).toBe("Lv.2")

  give(player, [[FarmGoods.Timber, 30]])
  await play.run(0.5)
  tap(client, `${house}/ways/idle/btnUpgrade`)
  await play.until("more work", () => isShown(client, `${house}/ways/running`))
  tap(client, `${house}/ways/running/speedUp/ways/btnAd`)
  // An ad adds 1800 seconds to `acc` and leaves the planned end as it is.
  await play.until("half an hour for an ad", () => player.data("farm").buildings[1]!.acc === 1800)
})

it("shows the detail of a crop in each state, and closes for an empty field", async () => {
  const { uiMgr } = client.realm
  const now = play.world.seconds()
  // A freshly planted crop without a thief is the base, and each call of `show` replaces only the
  // values that it tests.
  const growing = { ...createCrop(player, FarmGoods.Seed, now), robber: undefined }
  const show = async (changes: Partial<FarmCrop>) => {
    const new_land = { id: 1, crop: { ...growing, ...changes } }
    // The client's own copy of the field is updated before the window opens with the same crop, so
    // both sources agree.
    player.send("home.home_farm_pick_s2c", { code: 0, role_id: player.id, new_land })
    await play.run(0.3)
    uiMgr.openView("PlantDetailView", 1, 0, new_land)
    await play.run(0.5)
  }
  const name = () => textOf(client, `${detail}/root/imgTitle/txtTitle`)
  await show({})
  expect(name()).toBe("???")
  // A tap on the hidden picture doesn't show the tips of the unknown crop.
  tapOn(client, `${detail}/root/about/item`)
  await play.run(0.5)
  expect(uiMgr.openList.at(-1)!.name).toBe("PlantDetailView")

  await show({ state: 3, end_time: now + 100, acc_time: 50 })
  // About 99 of the 100 seconds are left, shown as 01:39 or slightly less. In this state
  // `acc_time` isn't subtracted, or the text would be near 00:49.
  expect(textOf(client, `${detail}/root/facts/collect/txtValue`)).toMatch(/^01:3/)
  expect(isShown(client, `${detail}/root/about/item/collecting`)).toBe(true)
  // State 0 is an empty field, and the window has to close although it was opened explicitly.
  await show({ state: 0 })
  expect(isShown(client, detail!)).toBe(false)
})

it("finishes upgrades while the owner is offline, and unlocks dependent upgrades", async () => {
  const [barn, mill] = [1, 2]
  const now = play.world.seconds()
  // This upgrade ended 50 seconds ago, but its level hasn't been raised yet.
  const done = { level: 3, start: now - 500, end: now - 50, acc: 0 }
  const [owner] = play.world.people.near(player, 1)
  owner!.data("farm").buildings[barn] = { ...done }
  // Asking for the farm settles what is due: level 3 becomes 4, and `end` returns to 0.
  play.world.answer(player, "home.home_farm_info_c2s", { role_id: owner!.id })
  expect(owner!.data("farm").buildings[barn]).toMatchObject({ level: 4, end: 0 })

  // The mill can't be upgraded until the barn is finished in three seconds. The window stays open
  // meanwhile and has to replace the lock by the button on its own.
  player.data("farm").buildings = {
    [barn]: { level: 0, start: now, end: now + 3, acc: 0 },
    [mill]: { level: 1, start: 0, end: 0, acc: 0 },
  }
  // A `role_id` of 0 stands for the player's own farm.
  play.world.answer(player, "home.home_farm_info_c2s", { role_id: 0 })
  client.realm.uiMgr.openView("FarmBuildingUpgradeView", mill)
  const idle = `${view("FarmBuildingUpgradeView")}/ways/idle`
  await play.until("the lock", () => isShown(client, `${idle}/lock`))
  await play.until("the barn", () => isShown(client, `${idle}/btnUpgrade`))
})

it("waters a friend's crop, and fights a thief on the friend's farm on request", async () => {
  const { world } = play
  // Both neighbours have less than 0.8 of the player's power, so the player can beat the thief
  // later.
  const [friend, thief] = world.people.near(player, 2, ({ power }) => power < 0.8 * player.power)
  friend!.data("role").opened.push(OpenFunction.FUNC_FARM)
  player.data("friend").friends.push(friend!.id)
  const { lands } = friend!.data("farm")
  // Both variables refer to the crops in the friend's farm, so the changes below also affect what
  // the world sees.
  const [young, ripe] = [1, 2].map(number => {
    lands[number] = createCrop(friend!, FarmGoods.Seed, world.seconds())
    return lands[number]
  })
  // One crop is 40% grown, so it can still be helped, and the other is ripe, so it can be stolen.
  young!.acc_time = Math.round(0.4 * (young!.end_time - young!.start_time))
  ripe!.acc_time = ripe!.end_time - ripe!.start_time

  client.realm.uiMgr.openView("PlantMainView")
  await play.until("the farm", () => isShown(client, `${field(1)}/action/plant`))
  tap(client, `${farm}/bottom/doors/btnFriend`)
  const rows = `${view("FarmFriendView")}/scroll/view/content`
  await play.until("the friend", () => isShown(client, `${rows}/0`))
  await play.run(0.5)
  tap(client, `${rows}/0/btnPlant`)
  await play.until("their farm", () => isShown(client, `${farm}/top/guest`))
  await play.run(0.5)
  tap(client, field(1))
  await play.until("what grows", () => isShown(client, `${detail}/root/actions/btnHelp`))
  tap(client, `${detail}/root/actions/btnHelp`)
  await play.until("water", () => isShown(client, `${fertilizer}/btnUse`))
  tap(client, `${fertilizer}/btnUse`)
  await play.run(2)
  expect([player.saved.goods[FarmGoods.HelpFertilizer]! < 5, young!.help_times]).toEqual([true, 1])

  // Actions of the friend are shown at once.
  world.answer(friend!, "home.home_farm_pick_c2s", { role_id: 0, land_id: 2 })
  await play.until("the friend's harvest", () => isShown(client, `${field(2)}/time/panel/gathering`))

  // The theft has to exist before the request, since the request is about the thief on this crop.
  beginTheft(thief!, friend!, ripe!)
  askForHelp(player, { owner: friend!, land: 2, crop: ripe! })
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  const help = view("FarmHelpView")
  client.realm.uiMgr.openView("FarmHelpView")
  await play.until("the request", () => isShown(client, `${help}/requests/scroll/view/content/0`))
  await play.run(0.5)
  tap(client, `${help}/requests/scroll/view/content/0/btnHelp`)
  const detailOfThief = view("FarmHelpShareDetailView")
  await play.until("the thief", () => isShown(client, `${detailOfThief}/btnGreen`))
  tap(client, `${detailOfThief}/btnGreen`)
  await leaveDuel()
  await play.until("the friend's farm", () => isShown(client, `${farm}/top/guest`))
  // The crop has no thief now, but `robber_list` still remembers the one who was driven off, with
  // 0 as the loot. The request is used up.
  expect([ripe!.robber, ripe!.robber_list, player.data("farm").requests]).toEqual([0, [{ k: thief!.id, v: 0 }], []])
  await play.run(3)
  expect(isShown(client, `${farm}/farm/thief2`)).toBe(false)
})

it("withdraws a request for help if the crop is gone", async () => {
  // The cast gives access to `train`, which belongs to bots.
  const [friend, thief] = play.world.people.near(player, 2) as Bot[]
  const crop = createCrop(friend!, FarmGoods.Seed, play.world.seconds())
  friend!.data("farm").lands[1] = crop
  beginTheft(thief!, friend!, crop)
  askForHelp(player, { owner: friend!, land: 1, crop })
  // The same collection is watched until the end, so the client has to remove the request from it
  // and not replace it.
  const { helpList } = client.realm.ISN("PlantDataCache")
  await play.run(2)
  expect(helpList.size).toBe(1)
  // A bot whose level rises gets a new farm.
  friend!.train()
  await play.until("the end of the request", () => !helpList.size)
})
