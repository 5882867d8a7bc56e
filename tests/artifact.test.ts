/*
 * Checks artifacts and their gems, from a trial fight to the bonus of a set. Most tests give the
 * player goods, wait until the client's `ArtifactDataCache` reflects them and then work through
 * the windows. Some requests go straight to `ArtifactControl`, because they are meant to be
 * refused. The last test fills the cache by hand, so that its sums and colours can be checked
 * against fixed numbers.
 */
import { expect, it } from "vitest"
import { ChapterType } from "../src/battle/enums"
import { SkillState } from "../src/battle/skill/Skill"
import { upgradedGem } from "../src/config/gemExp"
import type { Label } from "../src/engine/components/Label"
import { LookState } from "../src/game/shared/looks/looks"
import { give, reward } from "../world/economy"
import { client, close, enterEachTest, play, player, press } from "./harness/game"
import { isShown, nodeAt, tap, tapOn, textOf, view } from "./harness/screen"

enterEachTest()

const layer = "UIRoot/NormalView"
const page = `${layer}/ArtifactView`

it("tries out an artifact in a fight, unlocks it, raises the artifact level and equips both artifacts", async () => {
  const { realm } = client
  const cache = realm.ISN("ArtifactDataCache")
  // Pairs of a goods id and a count. They have to pay for the unlocking and for all the levels
  // raised below.
  give(player, [
    [3, 2_000_000],
    [1017, 2000],
    [28101, 1],
  ])
  await play.run(2)
  realm.uiMgr.close("PreviewNewFuncView")

  realm.uiMgr.openView("ArtifactView")
  const looks = `${page}/ArtifactSkinView`
  await play.until("the looks", () => isShown(client, `${looks}/show/btnTry`))
  await play.run(0.5)
  // The player doesn't need to own the artifact, and the screens reopen after the fight.
  tap(client, `${looks}/show/btnTry`)
  await play.until("the trial", () => realm.battleMain.data.chapterType === ChapterType.ShenQi)
  expect(isShown(client, page)).toBe(false)
  const skills = "UIRoot/BattleView/BattleHubView/BattleSkillPanel"
  await play.until("the fight", () => isShown(client, `${skills}/btnAuto`))
  tap(client, `${skills}/btnAuto`)
  const { skin_skill } = realm.configArtifact_skin.getDataByKeys("artifact_id", 101, "skin_level", 1)!
  // Looks the skill up on each call, so that the waits below see its current state.
  const skill = () => realm.battleMain.mainCtr!.player!.data.getSkill(skin_skill[0]![0])!
  await play.until("the skill to be ready", () => skill().state === SkillState.Ready)
  tap(client, `${skills}/slot1`)
  await play.until("the cast", () => skill().state !== SkillState.Ready)
  realm.battleMain.quit()
  // `prviewId` must be back at 0, or the reopened window would still treat the artifact as being
  // tried out.
  await play.until("the reopened window", () => isShown(client, page) && cache.prviewId === 0)

  await play.run(0.5)
  tap(client, `${looks}/raise/btnUnlock`)
  await play.until("the new artifact", () => isShown(client, `${layer}/ArtifactGetView`))
  expect(textOf(client, `${layer}/ArtifactGetView/txtTitle`)).toBe("A new artifact!")
  await play.run(0.5)
  tap(client, `${layer}/ArtifactGetView/imgMask`)
  await play.run(0.5)
  tap(client, `${looks}/show/btnUse`)
  await play.until("the change", () => cache.artifact_id === 101)

  await press(`${page}/tab/scrollTab/view/content/91`)
  // The loop ends only when level 21 is reached, so the goods given above must be enough for it.
  // The result window is closed after each step to keep btnAll within reach.
  while (cache.curLevel < 21) {
    await press(`${page}/ArtifactUpgradeView/buttons/btnAll`)
    realm.uiMgr.close("ArtifactUpgradeResultView")
  }
  await press(`${page}/ArtifactUpgradeView/show/btnUse`)
  await play.until("the artifact of the level", () => cache.artifact_id === 92)
  expect(cache.getAllArtifactState(92)).toBe(LookState.InUse)
  // Equipping artifact 92 replaces 101, which stays in the player's possession.
  expect(cache.getAllArtifactState(101)).toBe(LookState.Owned)
})

it("turns goods into gems, wears one, and upgrades it with others but not with locked or worn ones", async () => {
  const { realm } = client
  const cache = realm.ISN("ArtifactDataCache")
  const control = realm.ISN("ArtifactControl")
  give(player, [
    [1143, 60],
    [1141, 10_000],
  ])
  await play.until("the gems", () => cache.gem_list.size === 60)
  // There are gems to wear and none is worn yet, so the red dot is due.
  expect(cache.checkGemRP()).toBe(1)
  realm.uiMgr.openView("ArtifactGemView")
  const gems = `${layer}/ArtifactGemView`
  await press(`${gems}/body/gems/view/content/0`)
  await press(`${gems}/detail/buttons/btnWear`)
  const all = () => cache.getSortedGemList()
  await play.until("the gem in its slot", () => all().some(gem => cache.isWorn(gem)))
  const gem = all().find(gem => cache.isWorn(gem))
  // A gem only fits its own slot, and locked or worn gems can't be used up.
  control.reqGemWearInfo((gem!.pos % 6) + 1, gem!.id)
  await press(`${gems}/body/gems/view/content/1`)
  await press(`${gems}/detail/cards/chosen/btnLock`)
  await play.until("the lock", () => all().some(({ is_lock }) => is_lock))
  // A quick second tap doesn't unlock it again.
  tapOn(client, `${gems}/detail/cards/chosen/btnLock`)
  await play.run(0.5)
  const locked = all().find(({ is_lock }) => is_lock)
  // Neither worn nor locked, so this gem may be used up. It is also the one that the refused
  // upgrades below try to raise.
  const used = all().find(other => other !== gem && other !== locked)
  await close("ArtifactGemView")
  for (const kept of [locked!, gem!]) {
    // Asks for an upgrade that would use up the locked gem and then the worn one. Each request
    // gets a second to take effect, should it wrongly be accepted.
    control.reqGemUpInfo(used!.id, [kept.id], [])
    await play.run(1)
  }
  // All 60 gems are still there and exactly one slot is filled, so the request for the wrong slot
  // had no effect either. Empty slots hold a falsy id and are filtered out.
  expect([cache.gem_list.size, [...cache.pos_list.values()].filter(id => id).length]).toEqual([60, 1])

  // Computed before the request, from the gem as it is now. The 300 points stand for the 3 cloths
  // sent along, 100 for each.
  const expected = upgradedGem(realm.ISN("ConfigMgr").tables, gem!, 300, [used!])
  control.reqGemUpInfo(gem!.id, [used!.id], [{ k: 1141, v: 3 }])
  await play.until("the upgraded gem", () => cache.gem_list.size === 59)
  expect(cache.getStoneInfoByID(gem!.id)).toMatchObject(expected)

  // Selects from ten thousand cloths within 100 ms. A garbage collection can delay a single attempt.
  const upgrade = `${layer}/ArtifactGemUpgradeView`
  // Starts at infinity so that the loop runs at least once. It stops at the first attempt below
  // 100 ms and gives up after three.
  let duration = Number.POSITIVE_INFINITY
  for (let tries = 0; tries < 3 && duration >= 100; tries++) {
    await close("ArtifactGemUpgradeView")
    realm.uiMgr.openView("ArtifactGemUpgradeView", gem!.id)
    await play.until("the material", () => isShown(client, `${upgrade}/choices/btnAutoSel`))
    await play.run(0.5)
    // Started right before the tap, so the time covers only the work done within the tap and not
    // the opening of the window.
    const began = performance.now()
    tap(client, `${upgrade}/choices/btnAutoSel`)
    duration = performance.now() - began
  }
  expect(duration).toBeLessThan(100)
  expect(textOf(client, `${upgrade}/target/txtExp`)).toBe("MAX")
  tap(client, `${upgrade}/btnConfirm`)
  await play.until("the result", () => isShown(client, `${layer}/ArtifactGemResultView`))
  const { quality, lv } = cache.getStoneInfoByID(gem!.id)!
  // The automatic choice fills the gem up to its highest level, four per quality: a gem of quality
  // 3 would end at level 12.
  expect(lv).toBe(4 * quality)
})

it("shows new gems together with the other goods of a reward", async () => {
  const { uiMgr } = client.realm
  reward(player, [
    [1141, 12],
    [1143, 1],
  ])
  const content = `${view("GoodsGetView")}/root/content/content`
  await play.until("the reward", () => nodeAt(client, content)?.children.length === 2)
  const gems = uiMgr.getView("GoodsGetView")!.openArgs[0].filter(({ type }) => type)
  // Exactly one entry has a `type`, and its `gtid` has no row among the goods. Code that shows a
  // reward must therefore not look up a gem there.
  expect(gems.map(({ gtid }) => client.realm.configGoods.getDataByKey(gtid))).toEqual([undefined])
  // Collects the texts of the labels in each slot's count; other components add nothing. The
  // single gem shows no number, and the cloths show 12.
  const counts = nodeAt(client, content)!.children.map(slot =>
    slot.find("itemGrid/num")!.components.flatMap(part => ("text" in part.values ? (part as Label).text : [])),
  )
  expect(counts.flat().sort()).toEqual(["", "12"])
})

it("shows the bonus of a set once two of its gems are worn", async () => {
  const cache = client.realm.ISN("ArtifactDataCache")
  give(player, [[1143, 60]])
  await play.until("the gems", () => cache.gem_list.size === 60)
  await play.run(1)
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  client.realm.uiMgr.openView("ArtifactGemView")
  const gems = `${layer}/ArtifactGemView`
  await press(`${gems}/filters/btnType`)
  tap(client, `${gems}/body/sets/view/content/0`)
  await play.run(0.2)
  const total = () => textOf(client, `${gems}/top/totals/view/content/txtTotals`)!
  const [set] = client.realm.configArtifact_gemsets.rows
  // Goes through the listed gems and wears one after the other until the bonus appears. Before
  // that, the name of the set must not appear in the totals either.
  for (let i = 0; !total().includes(set!.bonus2_desc); i++) {
    const worn = cache.getAllGemAttr().length
    expect(total().includes(set!.name)).toBe(false)
    tap(client, `${gems}/body/gems/view/content/${i}`)
    await play.run(0.2)
    // Without btnWear the detail offers nothing to wear, so it is closed by its shade to free the
    // list for the next tap.
    if (isShown(client, `${gems}/detail/buttons/btnWear`)) tap(client, `${gems}/detail/buttons/btnWear`)
    else client.realm.shared["engine/input"].tap(`${gems}/detail/shade`)
    await play.run(0.5)
    expect(cache.getAllGemAttr().length).toBeGreaterThanOrEqual(worn)
  }
  // The largest set counts 2, so the bonus came with the second gem and not later.
  expect(Math.max(...cache.getStoneSuitInfo().values())).toBe(2)
})

const A = 1
const B = 2
/** The id of a gem that the player no longer has. */
const GONE = 99

it("counts sets, sums up attributes and colours random values", async () => {
  const cache = client.realm.ISN("ArtifactDataCache")
  // Puts a gem into the cache and wears it in the slot with the same number as its id.
  const gem = (id: number, suit: number, base: [number, number], ...random: [number, number][]) => {
    const pairs = (list: [number, number][]) => list.map(([k, v]) => ({ k, v }))
    const info = { id, quality: 2, lv: 1, exp: 0, suit, pos: id, base_attr: pairs([base]), rand_attr: pairs(random) }
    cache.gem_list.set(id, { ...info, is_red: 0, is_lock: 0 })
    cache.pos_list.set(id, id)
  }
  gem(1, A, [1024, 7], [1002, 5])
  gem(2, A, [1001, 50], [1001, 10])
  gem(3, B, [1024, 1], [2008, 3])
  // A slot can name a gem that is missing from the list. It must count neither for a set nor for
  // the sums.
  cache.pos_list.set(4, GONE)
  expect([...cache.getStoneSuitInfo()]).toEqual([
    [A, 2],
    [B, 1],
  ])
  // Base and random values of an attribute are added up: 50 + 10 for 1001 and 7 + 1 for 1024. The
  // order is part of the result: 1001 leads although 1024 is met first.
  expect(cache.getAllGemAttr().map(({ attr, value }) => [attr, value])).toEqual([
    [1001, 60],
    [1024, 8],
    [1002, 5],
    [2008, 3],
  ])
  const [low, high] = client.realm.configArtifact_gemattr.getDataByList("attr_id", 1001)!.at(-1)!.color
  // The range is split into six bands. From 10 to 70 a band is 10 wide: 10 and 19 get the first
  // colour, 20 the second, and 60 the last. The upper end, 70, would begin a seventh band and must
  // still get the last colour.
  const step = Math.ceil((high - low) / 6)
  const colours = [low, low + step - 1, low + step, low + 5 * step, high].map(v => cache.getGemAttrColor(1001, v))
  expect(colours).toEqual(["#398760", "#398760", "#5377b0", "#e13a95", "#e13a95"])
})
