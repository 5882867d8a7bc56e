/*
 * Plays the fate windows of a running client by tapping their nodes, then checks the client's
 * cache and the player's saved goods. Each test starts with `setUp`, and most then give goods and
 * wait until these appear as cards in `fateList`. Replies and views arrive while the game runs, so
 * steps are separated by `play.until` or `play.run`. `openTab` and `fuse` hold the taps that
 * several tests share, and `fuse` leaves the result view or the question about skills to its
 * caller.
 */
import { expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { CardMove } from "../src/config/contract/fate"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import { give } from "../world/economy"
import { client, enterEachTest, play, player, press } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, nodeAt, tap, textOf, yes } from "./harness/screen"

enterEachTest()

const layer = "UIRoot/NormalView"
const ETERNAL_STAR = 30601
const ETERNAL_MOON = 30602

function setUp() {
  client.realm.uiMgr.close("PreviewNewFuncView")
  return { cache: client.realm.ISN("FateDataCache"), control: client.realm.ISN("FateControl") }
}

/** Opens a tab of the fate window, and returns the window's path. */
async function openTab(tab: PanelTabType): Promise<string> {
  const window = `${layer}/FateTabView`
  // An open window only changes its tab. The guide is awaited and closed just after opening, so a
  // call with the window already shown must not wait for it.
  if (!isShown(client, window)) {
    client.realm.uiMgr.closeAllView(["BattleHubView"])
    client.realm.uiMgr.openView("FateTabView")
    await play.until("what cards are", () => isShown(client, `${layer}/CommonGuideView`))
    client.realm.uiMgr.close("CommonGuideView")
  }
  await press(`${window}/tab/scrollTab/view/content/${tab}`)
  return window
}

/** Fuses the first two cards of the material list. */
async function fuse(): Promise<void> {
  const merge = `${await openTab(PanelTabType.Fate_Merge)}/FateMergeView`
  // The numbers are positions in the list, so a chosen card has to keep its place. With two cards
  // on hand, a list that dropped the first one would have no position 1 left.
  for (const card of [0, 1]) {
    await press(`${merge}/materials/view/content/${card}`)
    await press(`${layer}/FateInfoView/root/actions/btnSet`)
  }
  await press(`${merge}/btnMerge`)
}

it("draws cards, wears the best one, raises its level and dismantles the rest", async () => {
  const { cache, control } = setUp()
  const { realm } = client
  give(player, [
    [3, 5_000_000],
    [2, 5000],
    [Goods.FateDust, 500],
    [Goods.WishRibbon, 4],
  ])
  await play.run(2)
  // Read after the gift, so the check of the price doesn't depend on what the player owned before.
  const diamonds = player.saved.goods[2]!
  realm.uiMgr.openView("FateWishView")
  await play.until("the tree", () => isShown(client, `${layer}/FateWishView/btnWish2`))
  await play.run(0.5)
  // Six wish items are missing, at 100 diamonds each.
  tap(client, `${layer}/FateWishView/btnWish2`)
  await play.run(0.5)
  tap(client, yes)
  await play.until("ten cards", () => cache.fateList.size === 10)
  expect(player.saved.goods[2]).toBe(diamonds - 600)
  expect(cache.GetLotteryPoint()).toBeLessThanOrEqual(10)

  // The copy keeps the cache's order untouched. Among cards of equal quality the earliest in the
  // list wins, because the sort is stable.
  const best = [...cache.fateList.values()].sort((a, b) => b.cfg.quality - a.cfg.quality)[0]!
  realm.uiMgr.close("FateWishView")
  realm.uiMgr.openView("FateInfoView", best)
  await press(`${layer}/FateInfoView/root/actions/btnWear`)
  await play.until("the worn card", () => cache.GetShowFate() === best)
  const power = realm.ISN("RoleDataCache").GetPowerInfoByID(0)
  realm.uiMgr.openView("FateInfoView", best)
  await press(`${layer}/FateInfoView/root/actions/btnUp`)
  // `best` isn't looked up again, so the cache has to update this same object. A replaced card
  // would leave `lv` at its old value and the wait would fail.
  await play.until("its next level", () => best.lv === 2)
  await play.run(1)
  expect(realm.ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(power)

  // The server keeps worn cards even if the request contains them.
  control.send_35_8([...cache.fateList.keys()])
  await play.until("the torn cards", () => cache.fateList.size === 1)
  // Starting from the gift of 500, the nine dismantled cards must return more dust than the
  // upgrade took.
  expect(player.saved.goods[Goods.FateDust]).toBeGreaterThan(500)
})

it("fuses two cards into one with a skill, and lets the player keep an old skill", async () => {
  const { cache } = setUp()
  growTo(player, 60, 6)
  give(player, [[30501, 2]])
  // An amount of 2 becomes two separate cards, not one entry with a count.
  await play.until("the cards", () => cache.fateList.size === 2)
  await play.run(2)
  await fuse()
  await press(`${layer}/FateMergeGetView/card`)
  // Both materials are used up, so the only card left is the result. Its skill is kept for the
  // comparison at the end.
  const art = [...cache.fateList.values()][0]!.skill!
  // Two eternal stars can be fused into another one.
  give(player, [[ETERNAL_STAR, 1]])
  await play.until("the other card", () => cache.fateList.size === 2)
  // The order follows the map's insertion order: the fused card first, then the given one, which
  // has the same `cfg_id` but no skill.
  expect([...cache.fateList.values()].map(({ cfg_id, skill }) => [cfg_id, !!skill])).toEqual([
    [601, true],
    [601, false],
  ])
  await fuse()
  const choice = `${layer}/FateMergeChooseView`
  // One material already has a skill now, so a question comes before the result, and the list
  // shrinks to one card only after the answer.
  await play.until("the question", () => isShown(client, choice))
  expect(textOf(client, `${choice}/old/txtName`)).toBe("The Eternal Star")
  await press(`${choice}/old/btnChoose`)
  await press(yes)
  await play.until("the answer", () => cache.fateList.size === 1)
  expect([...cache.fateList.values()][0]!.skill).toEqual(art)
})

it("fuses two cards, wears the result and dismantles the rest by tapping", async () => {
  const { cache } = setUp()
  growTo(player, 60, 6)
  // Two materials of the eternal star, and three common cards.
  give(player, [
    [30501, 2],
    [30101, 2],
    [30102, 1],
  ])
  await play.until("the cards", () => cache.fateList.size === 5)
  await play.run(2)
  // The result 601 depends on the two 30501 cards being at the top of the material list, ahead of
  // the common ones.
  await fuse()
  await press(`${layer}/FateMergeGetView/card`)
  const star = [...cache.fateList.values()].find(({ cfg_id }) => cfg_id === 601)!
  // Five cards minus two materials plus one result makes 4.
  expect([cache.fateList.size, !!star.skill]).toEqual([4, true])

  const cards = await openTab(PanelTabType.Fate_Main)
  const main = `${cards}/FateMainView`
  await press(`${main}/ring/place1`)
  await press(`${main}/bag/cards/view/content/0`)
  await press(`${layer}/FateInfoView/root/actions/btnWear`)
  await play.until("the star in its place", () => cache.GetWearPos(star.id) === 1)

  // The returned path is the same window as `cards`, so it isn't needed again.
  await openTab(PanelTabType.Fate_Break)
  await press(`${cards}/FateBreakView/choices/btnType`)
  const choices = `${layer}/FateBreakTipsView/view`
  await play.until("the choices", () => isShown(client, choices))
  await play.run(0.3)
  const { y, height } = nodeAt(client, choices)!
  // With `y` as the centre, this is the upper edge. A list 400 high therefore has to be centred
  // below 440.
  expect(y + height / 2).toBeLessThan(640)
  await press(`${choices}/scroll/view/content/0`)
  await press(`${cards}/FateBreakView/choices/btnAll`)
  // No dust was given in this test, so the entry may not exist yet.
  const dust = player.saved.goods[Goods.FateDust] ?? 0
  await press(`${cards}/FateBreakView/btnBreak`)
  // The star is worn and survives, while the three common cards go.
  await play.until("nothing but the star", () => cache.fateList.size === 1)
  expect(player.saved.goods[Goods.FateDust]).toBeGreaterThan(dust)
})

it("never wears two cards together that exclude each other", async () => {
  const { cache, control } = setUp()
  give(player, [
    [ETERNAL_STAR, 1],
    [ETERNAL_MOON, 1],
  ])
  player.data("fate").wishes = 20
  await play.until("the cards", () => cache.fateList.size === 2)
  // Relies on the cards arriving in the order in which they were given.
  const [star, moon] = [...cache.fateList.values()]
  const wear = async (card: typeof star) => {
    client.realm.uiMgr.openView("FateInfoView", card!)
    await press(`${layer}/FateInfoView/root/actions/btnWear`)
  }
  await wear(star)
  await play.until("the star", () => cache.GetWearPos(star!.id) === 1)
  expect([cache.CheckSameUseType(moon!.id), cache.canWear(moon!)]).toEqual([1, false])
  // No screen sends this request.
  control.send_35_2(CardMove.PutOn, 2, moon!.id)
  // A refused request changes nothing that could be awaited, so a fixed time passes before the
  // check.
  await play.run(1)
  expect(cache.GetWearPos(moon!.id)).toBeNull()
  await wear(moon)
  // The moon ends up in place 1, which the star held, so the two are still not worn together.
  await play.until("the moon in its place", () => cache.GetWearPos(moon!.id) === 1)
})

it("clears a floor of the fate dungeon, which unlocks the daily reward", async () => {
  setUp()
  const { realm } = client
  growTo(player, 60, 6)
  await play.run(3)
  realm.uiMgr.closeAllView(["BattleHubView"])
  realm.uiMgr.openView("FateGungeonView")
  const panel = `${layer}/FateGungeonView/panel`
  await play.until("the floors", () => isShown(client, `${panel}/btnFight`))
  expect(isShown(client, `${panel}/btnReward`)).toBe(false)
  await play.run(0.5)
  tap(client, `${panel}/btnFight`)
  // The reward button was hidden before the fight, so its appearance marks the cleared floor. The
  // limit of 100 leaves room for a whole fight.
  await play.until("the next floor", () => isShown(client, `${panel}/btnReward`), 100)
  expect(textOf(client, `${layer}/FateGungeonView/title/txtTitle`)).toMatch(/2/)
})
