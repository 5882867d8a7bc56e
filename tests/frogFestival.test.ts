/*
 * Walks through the parts of a frog festival: prize draws, egg floors, the reward pass, tasks of
 * the hammer game, hidden finds and a ranking. A hook starts the event before each test and enters
 * the hub through its announcement, and `enter` goes on from there to a single part. The tests tap
 * in the client and compare the goods owned and the saved data before and after. Some of them
 * write to the saved data directly to reach a late state without playing up to it.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { DAY } from "../src/base/seconds"
import { ActivityType } from "../src/config/contract/activities"
import { ItemIdDefine } from "../src/config/contract/goods"
import { FrogGoods } from "../src/game/activity/frog/FrogDefine"
import type { ViewName } from "../src/ui/view/enterViews"
import { keepAwake } from "./harness/enter"
import { client, close, enterEachTest, open, opened, owned, play, player } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

// The stock fits the sums below: of 11 tickets a single draw leaves 10 for the tenfold one, and 12
// pass items become 13 and then 23.
enterEachTest("anna", {
  [ItemIdDefine.Experience]: 200_000,
  [FrogGoods.Ticket]: 11,
  [FrogGoods.PassItem]: 12,
  [Goods.SilverSpoon]: 40,
  [FrogGoods.Coin]: 100,
})

/** Opens the hub from the announcement of the festival. */
beforeEach(async () => {
  client.realm.GlobalDefine.ENABLE_SDK = 1
  keepAwake(client)
  await play.run(1)
  play.world.command(player, "level 12")
  play.world.command(player, `event ${ActivityType.Frog} 7`)
  // Nothing here opens this window. It has to appear by itself once the event has begun.
  await opened("ActivityFrogPopView")
  tap(client, `${view("ActivityFrogPopView")}/btnGo`)
  await opened("ActivityFrogView")
})

/**
 * Needs the hub to be open, as the hook above leaves it. A test that enters a second part closes
 * the windows of the first before that.
 */
const enter = async (button: string, name: ViewName) => {
  tap(client, `${view("ActivityFrogView")}/${button}`)
  await opened(name)
}

it("draws prizes on the lily pads, and gives a dewdrop for each draw", async () => {
  await enter("btnWheel", "ActivityFrogTurnView")
  const wheel = view("ActivityFrogTurnView")
  tap(client, `${wheel}/draw1`)
  await play.until("the leap", () => isShown(client, `${wheel}/middle/leaper`))
  // The prizes may be shown in either of two windows, so both count.
  const prizes = () => isShown(client, view("GoodsGetView")) || isShown(client, view("GoodsGetView2"))
  await play.until("the prize", prizes)
  expect([owned(FrogGoods.Ticket), owned(FrogGoods.PassItem)]).toEqual([10, 13])
  // Both windows have to be gone before the next draw, because `prizes` would otherwise be true at
  // once and the wait for ten prizes would prove nothing.
  await close("GoodsGetView2", "GoodsGetView")
  tap(client, `${wheel}/draw10`)
  await play.until("the next hops", () => isShown(client, `${wheel}/skip`))
  tap(client, `${wheel}/skip`)
  await play.until("ten prizes", prizes)
  expect(owned(FrogGoods.PassItem)).toBe(23)
})

it("breaks golden eggs until the chosen prize is found, then opens the next floor", async () => {
  await enter("btnEggs", "ActivityFrogEggView")
  const eggs = view("ActivityFrogEggView")
  const egg = async (place: number) => {
    tap(client, `${eggs}/eggs/egg${place}`)
    await play.run(0.5)
  }
  // No egg breaks before a prize is chosen.
  await egg(1)
  // The tap on the egg leads to the choice of a prize instead of a reward.
  await opened("ActivityFrogEggSelectView")
  tap(client, `${view("ActivityFrogEggSelectView")}/wishes/item1`)
  tap(client, `${view("ActivityFrogEggSelectView")}/btnEnsure`)
  await play.until("the wish", () => isShown(client, `${eggs}/wish/itemGrid`))
  await play.run(0.5)
  // How many eggs it takes isn't known beforehand, so the loop goes on until the button for the
  // next floor appears. The goods window of each egg is closed before the next tap.
  for (let place = 1; !isShown(client, `${eggs}/btnNext`); place++) {
    await egg(place)
    await opened("GoodsGetView")
    await close("GoodsGetView")
  }
  // `open` is the saved record of the eggs here and hides the imported helper of that name for the
  // rest of this test. Each blow counted in `total` costs one spoon, so 3 blows would leave 37.
  const { total, open } = player.data("eggs")[ActivityType.FrogEgg]!
  expect([Object.keys(open).length, owned(Goods.SilverSpoon)]).toEqual([4, 40 - total])
  tap(client, `${eggs}/btnNext`)
  await play.until("the next floor", () => textOf(client, `${eggs}/floor/txtFloor`) === "Floor 2")

  // From floor 16 on, one tap breaks all eggs up to the one with the chosen prize.
  Object.assign(player.data("eggs")[ActivityType.FrogEgg]!, { floor: 16, best: 5, choice: FrogGoods.Coin })
  // The record was changed behind the client's back, so the window is closed and opened again to
  // show floor 16.
  await close("ActivityFrogEggView")
  client.realm.uiMgr.openView("ActivityFrogEggView")
  await play.until("floor 16", () => textOf(client, `${eggs}/floor/txtFloor`) === "Floor 16")
  const lilies = owned(FrogGoods.Coin)
  tap(client, `${eggs}/btnAll`)
  await play.until("the blows", () => isShown(client, `${eggs}/skip`))
  await play.run(1)
  tap(client, `${eggs}/skip`)
  await opened("GoodsGetView")
  // `best` was set to 5 above, and the single tap is counted as that many blows.
  expect(player.data("eggs")[ActivityType.FrogEgg]!.total).toBe(total + 5)
  expect(owned(FrogGoods.Coin)).toBeGreaterThanOrEqual(lilies + 32)

  // Floor 20 has a treasure. Players choose again, so that they don't miss it.
  await close("GoodsGetView")
  // The button leads to the floor after the saved one, so 19 here gives floor 20.
  player.data("eggs")[ActivityType.FrogEgg]!.floor = 19
  tap(client, `${eggs}/btnNext`)
  await play.until("floor 20", () => textOf(client, `${eggs}/floor/txtFloor`) === "Floor 20")
  expect(isShown(client, `${eggs}/wish/itemGrid`)).toBe(false)
})

it("sells the tracks of the pass one by one, and claims all rewards of a level together", async () => {
  await enter("btnPass", "ActivityFrogPassView")
  const pass = view("ActivityFrogPassView")
  tap(client, `${pass}/progress/purse/item`)
  await opened("ActivityFrogPassUseView")
  tap(client, `${view("ActivityFrogPassUseView")}/btnAddTen`)
  tap(client, `${view("ActivityFrogPassUseView")}/btnUse`)
  await play.until("two levels", () => textOf(client, `${pass}/progress/level/txtLevel`) === "110")
  const levels = `${pass}/scroll/view/content/0/tracks`
  expect([isShown(client, `${levels}/track1/lock`), isShown(client, `${levels}/track2/lock`)]).toEqual([true, true])
  // The heads are in the same order as the tracks, so index 2 belongs to `track2`. Buying it must
  // leave `track1` locked.
  tap(client, nodeAt(client, `${pass}/heads`)!.children[2]!.find("btnBuy")!)
  await play.until("the second track", () => !isShown(client, `${levels}/track2/lock`))
  expect(isShown(client, `${levels}/track1/lock`)).toBe(true)
  await close("GoodsGetView")
  // Counted only after the purchase and its goods window, so that the difference below comes from
  // the claim alone.
  const lilies = owned(FrogGoods.Coin)
  // Taps the reward of the free track only; that of the bought track has to come along with it.
  tap(client, `${levels}/track0/cells/item0`)
  // Ten lilies from the free track, and 30 from the second paid track.
  await play.until("both rewards", () => owned(FrogGoods.Coin) === lilies + 40)
})

it("pays tasks of the hammer game once, rewards hidden finds, and ranks players by pass experience", async () => {
  client.realm.ISN("ActivityFrogDataCache").noteVisit("froggame")
  await enter("btnGame", "ActivityFrogGameMainView")
  const pond = view("ActivityFrogGameMainView")
  // Marks two levels as won without playing them. The window is already open and has to show the
  // red mark by itself.
  player.edition("pond", ActivityType.FrogGame).held = [1, 2]
  await play.until("something to claim", () => isShown(client, `${pond}/btnTask/red`))
  tap(client, `${pond}/btnTask`)
  await opened("ActivityFrogGameTaskView")
  const task = `${view("ActivityFrogGameTaskView")}/scroll/view/content/0`
  tap(client, `${task}/btnGet`)
  await play.until("the reward", () => player.data("activity")[113]!.paid.length === 1)
  await play.run(0.5)
  await close("GoodsGetView", "ActivityFrogGameTaskView", "ActivityFrogGameMainView")
  // A new day doesn't pay the same task again.
  play.time.advance(DAY * 1000)
  await play.run(2)
  expect(player.data("activity")[113]!.paid).toHaveLength(1)

  // The index is taken after the filter, so it counts just the finds of this event: at the third
  // row, i is 2 and three finds are expected.
  for (const [i, { system_view }] of play.world.tables.Moonfestival_search.rows
    .filter(({ type }) => type === 112)
    .entries()) {
    // The first find is taken on the current day, and each later one after a jump of two more
    // days.
    play.time.advance(i ? 2 * DAY * 1000 : 0)
    await play.run(1)
    // Asks for the finds again after each jump, before the window that hides the next one is
    // opened.
    client.realm.ISN("EventFinds").send_24_52(ActivityType.FrogFind)
    await play.run(0.5)
    // The table gives the name of the window as plain text, hence the call by name here and the
    // cast when it is closed.
    client.realm.uiMgr.openNamed(system_view)
    await opened("ActivityFindIcon")
    // A war between the realms may have started.
    await close("CrossWarPreview")
    tap(client, `${view("ActivityFindIcon")}/thing`)
    await play.until(`the find on ${system_view}`, () => player.data("finds")[112]!.found.length === i + 1)
    await play.run(0.5)
    await close("GoodsGetView", system_view as ViewName)
  }
  // The reward for the whole set is claimed only after the loop has found the last item.
  await open("ActivityFrogFindView")
  tap(client, `${view("ActivityFrogFindView")}/all/rewards/item0`)
  await play.until("the reward for finding all", () => player.data("finds")[112]!.isRewarded)
  await play.run(0.5)
  await close("GoodsGetView", "ActivityFrogFindView")

  // Comes before the ranking is opened, so that the new experience already counts for the place
  // shown there.
  play.world.command(player, "pass 30 100000")
  await enter("btnRank", "ActivityFrogRankView")
  const own = `${view("ActivityFrogRankView")}/content/meRank/place/txtPlace`
  await play.until("the first place", () => textOf(client, own) === "1")
})
