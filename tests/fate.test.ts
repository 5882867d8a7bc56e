import { afterEach, expect, it } from "vitest"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { give } from "../world/economy"
import { enterAs } from "./harness/enter"
import { growTo } from "./harness/grow"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, yes } from "./harness/screen"

let play: Play
afterEach(() => play.stop())

const layer = "UIRoot/NormalView"
const [DUST, RIBBON, ETERNAL_STAR, ETERNAL_MOON] = [1020, 1021, 30601, 30602]

async function begin() {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  client.realm.uiMgr.close("PreviewNewFuncView")
  return { client, cache: client.realm.ISN("FateDataCache"), control: client.realm.ISN("FateControl") }
}

it("wishes for cards, wears the best, raises it and tears the rest", async () => {
  const { client, cache, control } = await begin()
  const { realm } = client
  give(play.player, [
    [3, 5_000_000],
    [2, 5000],
    [DUST, 500],
    [RIBBON, 4],
  ])
  await play.run(2)
  const diamonds = play.player.saved.goods[2]!
  realm.uiMgr.openView("FateWishView")
  await play.until("the tree", () => isShown(client, `${layer}/FateWishView/btnWish2`))
  await play.run(0.5)
  // Six ribbons are missing, at 100 diamonds each.
  tap(client, `${layer}/FateWishView/btnWish2`)
  await play.run(0.5)
  tap(client, yes)
  await play.until("ten cards", () => cache.fateList.size === 10)
  expect(play.player.saved.goods[2]).toBe(diamonds - 600)
  expect(cache.GetLotteryPoint()).toBeLessThanOrEqual(10)

  const best = [...cache.fateList.values()].sort((a, b) => b.cfg.quality - a.cfg.quality)[0]!
  realm.uiMgr.close("FateWishView")
  realm.uiMgr.openView("FateInfoView", best)
  await play.run(0.5)
  tap(client, `${layer}/FateInfoView/actions/btnWear`)
  await play.until("the worn card", () => cache.GetShowFate() === best)
  const power = realm.ISN("RoleDataCache").GetPowerInfoByID(0)
  control.send_35_3(best.id)
  await play.until("its next level", () => best.lv === 2)
  await play.run(1)
  expect(realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(power)

  // The worn one stays whatever is asked for.
  control.send_35_8([...cache.fateList.keys()])
  await play.until("the torn cards", () => cache.fateList.size === 1)
  expect(play.player.saved.goods[DUST]).toBeGreaterThan(500)
})

it("folds two cards into one with an art, and lets the player keep an old one", async () => {
  const { client, cache, control } = await begin()
  // Cards that stand for each suit's best: two eternal stars fold into another.
  give(play.player, [
    [30501, 2],
    [ETERNAL_STAR, 1],
  ])
  await play.until("the cards", () => cache.fateList.size === 3)
  const blazing = [...cache.fateList.values()].filter(({ cfg_id }) => cfg_id === 501)
  control.send_35_11(
    1,
    blazing.map(({ id }) => id),
  )
  await play.until("the new card", () => isShown(client, `${layer}/FateMergeGetView`))
  const stars = [...cache.fateList.values()]
  expect(stars.map(({ cfg_id, skill }) => [cfg_id, !!skill])).toEqual([
    [601, false],
    [601, true],
  ])
  client.realm.uiMgr.close("FateMergeGetView")
  const art = stars[1]!.skill!
  control.send_35_11(
    1,
    stars.map(({ id }) => id),
  )
  await play.until("the question", () => isShown(client, `${layer}/FateMergeChooseView`))
  expect(textOf(client, `${layer}/FateMergeChooseView/old/txtName`)).toBe("The Eternal Star")
  control.send_35_13(0)
  await play.until("the answer", () => cache.fateList.size === 1)
  expect([...cache.fateList.values()][0]!.skill).toEqual(art)
})

it("folds two cards, wears what they have become and tears the rest, all by hand", async () => {
  const { client, cache } = await begin()
  growTo(play.player, 60, 6)
  // Two that fold into the eternal star, and three plain ones.
  give(play.player, [
    [30501, 2],
    [30101, 2],
    [30102, 1],
  ])
  await play.until("the cards", () => cache.fateList.size === 5)
  await play.run(2)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  client.realm.uiMgr.openView("FateTabView")
  await play.until("what cards are", () => isShown(client, `${layer}/CommonGuideView`))
  client.realm.uiMgr.close("CommonGuideView")
  const cards = `${layer}/FateTabView`
  const press = async (path: string) => {
    await play.until(path, () => isShown(client, path))
    await play.run(0.4)
    tap(client, path)
  }
  const turnTo = (tab: number) => press(`${cards}/tab/scrollTab/view/content/${tab}`)

  await turnTo(PanelTabType.Fate_Merge)
  const merge = `${cards}/FateMergeView`
  for (const card of [0, 1]) {
    await press(`${merge}/materials/view/content/${card}`)
    await press(`${layer}/FateInfoView/actions/btnSet`)
  }
  await press(`${merge}/btnMerge`)
  await press(`${layer}/FateMergeGetView/card`)
  const star = [...cache.fateList.values()].find(({ cfg_id }) => cfg_id === 601)!
  expect([cache.fateList.size, !!star.skill]).toEqual([4, true])

  await turnTo(PanelTabType.Fate_Main)
  const main = `${cards}/FateMainView`
  await press(`${main}/ring/place1`)
  await press(`${main}/bag/cards/view/content/0`)
  await press(`${layer}/FateInfoView/actions/btnWear`)
  await play.until("the star in its place", () => cache.GetWearPos(star.id) === 1)

  await turnTo(PanelTabType.Fate_Break)
  await press(`${cards}/FateBreakView/choices/btnType`)
  const choices = `${layer}/FateBreakTipsView/view`
  await play.until("the choices", () => isShown(client, choices))
  await play.run(0.3)
  const { y, height } = nodeAt(client, choices)!
  expect(y + height / 2).toBeLessThan(640)
  await press(`${choices}/scroll/view/content/0`)
  await press(`${cards}/FateBreakView/choices/btnAll`)
  const dust = play.player.saved.goods[DUST] ?? 0
  await press(`${cards}/FateBreakView/btnBreak`)
  await play.until("nothing but the star", () => cache.fateList.size === 1)
  expect(play.player.saved.goods[DUST]).toBeGreaterThan(dust)
})

it("never lets two cards be worn that don't suffer each other", async () => {
  const { cache, control } = await begin()
  give(play.player, [
    [ETERNAL_STAR, 1],
    [ETERNAL_MOON, 1],
  ])
  play.player.data("fate").wishes = 20
  await play.until("the cards", () => cache.fateList.size === 2)
  const [star, moon] = [...cache.fateList.values()]
  control.send_35_2(0, 1, star!.id)
  await play.until("the star", () => cache.GetWearPos(star!.id) === 1)
  expect([cache.CheckSameUseType(moon!.id), cache.canWear(moon!)]).toEqual([1, false])
  control.send_35_2(0, 2, moon!.id)
  await play.run(1)
  expect(cache.GetWearPos(moon!.id)).toBeNull()
  control.send_35_2(0, 1, moon!.id)
  await play.until("the moon in its place", () => cache.GetWearPos(moon!.id) === 1)
})

it("climbs a floor of the house of cards, and finds the day's gift there", async () => {
  const { client } = await begin()
  const { realm } = client
  growTo(play.player, 60, 6)
  await play.run(3)
  realm.uiMgr.closeAllView(["BattleHubView"])
  realm.uiMgr.openView("FateGungeonView")
  const panel = `${layer}/FateGungeonView/panel`
  await play.until("the floors", () => isShown(client, `${panel}/btnFight`))
  expect(isShown(client, `${panel}/btnReward`)).toBe(false)
  await play.run(0.5)
  tap(client, `${panel}/btnFight`)
  await play.until("the next floor", () => isShown(client, `${panel}/btnReward`), 100)
  expect(textOf(client, `${layer}/FateGungeonView/txtTitle`)).toMatch(/2/)
})
