/*
 * Plays through the screens that make a hero stronger: skills, relics, the statue, research and
 * wings. The tests put goods into the player's possession with `receive`, walk through the windows
 * with `press`, and wrap the decisive step in `gainOf` to see whether the hero's power rises or
 * falls. Caches and shown texts then confirm the details. `client`, `play` and `player` are shared
 * by the helpers and set up anew for each test, with all functions unlocked and their
 * notifications closed. After each test, the errors that the client has collected must contain
 * none that mentions an error.
 */
import { afterEach, beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { FEATHER_ITEM, ItemIdDefine, TALENT_ITEM } from "../src/config/contract/goods"
import type { EditBox } from "../src/engine/components/EditBox"
import type { ScrollView } from "../src/engine/components/ScrollView"
import { type GoodsPair, give } from "../world/economy"
import { client, enterEachTest, inBag, logInAgain, play, player } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf, view, yes } from "./harness/screen"

/** Experience that unlocks every function. */
const ALL_UNLOCKED = 30_000_000
const main = "UIRoot/NormalView/MainView"

enterEachTest()
// The experience comes first and gets a second to take effect, because the notifications it causes
// have to be open before they can be closed.
beforeEach(async () => {
  await receive([ItemIdDefine.Experience, ALL_UNLOCKED])
  await play.run(1)
  // Close the notifications of unlocked functions.
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.3)
})
// Catches errors that leave the screens looking right and would pass unnoticed otherwise.
afterEach(() => {
  expect(client.errors.filter(text => /error/i.test(text))).toEqual([])
})

/**
 * The short run afterwards lets the client learn about the goods before the test taps anything
 * that depends on them.
 */
async function receive(...goods: GoodsPair[]): Promise<void> {
  give(player, goods)
  await play.run(0.3)
}

/**
 * `waitFor` is the path of a node that the tap should bring up, and also names the wait if it
 * fails. Without it, the tap only gets 0.3 seconds to take effect.
 */
async function press(path: string, waitFor?: string): Promise<void> {
  tap(client, path)
  if (waitFor) await play.until(waitFor, () => isShown(client, waitFor))
  await play.run(0.3)
}

/** Returns by how much a step changes the hero's power. */
async function gainOf(step: () => Promise<void>): Promise<number> {
  // Reads `client` on each call, so the comparison still works if the step logs in again. Any
  // other change of power during the step is counted too.
  const power = () => client.realm.ISN("RoleDataCache").GetPowerInfoByID(0)
  const before = power()
  await step()
  return power() - before
}

const hero = `${main}/container/RoleView/RoleView`
const home = `${main}/container/MysteryMainView/MysteryMainView`

it("learns skills from pages, equips the best, raises their levels, and saves loadouts", async () => {
  const page = `${hero}/SkillMainView`
  // Lists the positions 2 to 6 in order. An empty position gives 0, not undefined, because its
  // record exists without a skill.
  const worn = () => [2, 3, 4, 5, 6].map(pos => client.realm.ISN("SkillModel").getActiveSkillByPos(pos)?.skill_id)
  await receive([11001, 30], [11012, 4], [11020, 1])
  await press(`${main}/tab/scrollTab/view/content/1`, `${hero}/tab`)
  await press(`${hero}/tab/scrollTab/view/content/12`, page)

  expect(await gainOf(() => press(`${page}/buttons/btnWearAll`))).toBeGreaterThan(0)
  // The pages 11020, 11012 and 11001 have become the skills 1020, 1012 and 1001, with the best one
  // first. Two positions stay empty.
  expect(worn()).toEqual([1020, 1012, 1001, 0, 0])
  expect(await gainOf(() => press(`${page}/buttons/btnUpgradeAll`, view("SkillUpgradeFinishView")))).toBeGreaterThan(0)
  await press(`${view("SkillUpgradeFinishView")}/bg/btnClose`)

  // Raise one more skill in its own window.
  await press(`${page}/worn/slot4/slot`, view("SkillInfoView"))
  // `slot4` is position 4, the third entry of `worn()`. Removing its skill below therefore turns
  // 1001 into 0 and leaves the other two.
  expect(await gainOf(() => press(`${view("SkillInfoView")}/buttons/btnUpgrade`))).toBeGreaterThan(0)
  expect(textOf(client, `${view("SkillInfoView")}/head/txtLevel`)).toBe("Lv.3")
  await press(`${view("SkillInfoView")}/buttons/btnRemove`)
  expect(worn()).toEqual([1020, 1012, 0, 0, 0])

  // The second loadout is empty. Give it a name, and its first slot a delay.
  const row = `${page}/strip/panel/scroll/view/content/1`
  await press(`${page}/worn/btnTabs`, row)
  await press(`${row}/btnName`, view("TabRenameView"))
  const name = part<EditBox>(client, `${view("TabRenameView")}/edit`, "maxLength")!
  // This name can also be read as a hexadecimal number. The window is still needed after it, since
  // `Bosses` is entered in the same box and confirmed with the same button.
  name.text = "0x1F"
  await press(`${view("TabRenameView")}/btnRename`)
  name.text = "Bosses"
  await press(`${view("TabRenameView")}/btnRename`)
  expect([isShown(client, view("TabRenameView")), textOf(client, `${row}/btnName/txtName`)]).toEqual([false, "Bosses"])
  await press(`${row}/btnDelay`, view("SkillDelayView"))
  const list = `${view("EquipConditionListView")}/view/scroll/view/content/3`
  await press(`${view("SkillDelayView")}/rows/row2/btnDelay`, list)
  await press(list)
  expect(textOf(client, `${view("SkillDelayView")}/rows/row2/btnDelay/txtDelay`)).toBe("1.5 s")
  await press(`${view("SkillDelayView")}/btnOk`)
  await press(`${row}/btnUse`)
  // Using the second loadout empties all positions, and the button takes over its new name.
  expect([worn(), textOf(client, `${page}/worn/btnTabs/txtName`)]).toEqual([[0, 0, 0, 0, 0], "Bosses"])
  // The delay belongs to the position, not to a skill: it is kept although position 2 is empty.
  // The shown 1.5 s are stored as 1500 milliseconds.
  expect(client.realm.ISN("SkillModel").getActiveSkillByPos(2)!.delay_time).toBe(1500)
})

it("gets relics, equips them, raises their levels, and switches the loadout", async () => {
  const [shelf, edit] = [view("RelicMainView"), view("RelicEditView")]
  const relics = client.realm.ISN("RelicModel")
  await press(`${main}/subRoots/equipRoot/left/relic`, shelf)
  // Without shards, the button shows where to get them.
  await press(`${shelf}/find/btnFind`, view("ItemGetWayView"))
  await press(`${view("ItemGetWayView")}/btnClose`)

  await receive([Goods.RelicShard, 1000])
  const find = () => press(`${shelf}/find/btnFind`, view("RelicGetView"))
  expect(await gainOf(find)).toBeGreaterThan(0)
  await press(`${view("RelicGetView")}/imgMask`)
  // The test doesn't fix which relic is found, so everything below is derived from the first
  // record. The default only keeps the destructuring valid if there is none.
  const [{ cfg_id } = { cfg_id: 0 }] = client.realm.ISN("RelicDataCache").relicIdToInfo.values()
  // The hundreds of the id give the place. An id of 302 would belong to place 3 on the upper
  // shelf, and 601 to place 6 on the lower one.
  const place = Math.floor(cfg_id / 100)
  const slot = `${shelf}/shelves/${place < 5 ? "upper" : "lower"}/slot${place}`
  await press(slot, edit)
  // The slots in the window follow the order of this list, so the relic's index in it is the
  // number of its slot.
  const index = relics.getCfgIdsBytype(place)!.indexOf(cfg_id)
  await press(`${edit}/slots/slot${index}`)
  expect(await gainOf(() => press(`${edit}/actions/btnWear`))).toBeGreaterThan(0)
  expect(await gainOf(() => press(`${edit}/actions/raise/btnUpgrade`))).toBeGreaterThan(0)
  expect(relics.getRelicInfoByLocation(place)).toMatchObject({ cfg_id, lv: 2 })
  await press(`${edit}/btnClose`)
  expect(textOf(client, `${slot}/txtLevel`)).toBe("Lv.2")

  // A folded place in the book stays folded, and scrolling folds no other one.
  const book = view("RelicBookView")
  client.realm.uiMgr.openView("RelicBookView")
  const rows = `${book}/scroll/view/content`
  await play.until("the book", () => isShown(client, `${rows}/0/head`))
  await play.run(0.3)
  await press(`${rows}/0/head`)
  const scroll = part<ScrollView>(client, `${book}/scroll`, "inertia")!
  const last = play.world.tables.Relic_pos.rows.length - 1
  // Scrolls again on every check, so the wait still reaches the end if the content's height
  // changes in the meantime.
  await play.until("the last place", () => {
    scroll.scrollToBottom()
    return isShown(client, `${rows}/${last}/head`)
  })
  // The last place must offer to fold, meaning that it is unfolded. The fold of the first place
  // hasn't passed to it while scrolling.
  expect(isShown(client, `${rows}/${last}/head/btnFold`)).toBe(true)
  scroll.scrollToTop()
  await play.run(0.5)
  expect(isShown(client, `${rows}/0/head/btnUnfold`)).toBe(true)
  await press(`${book}/btnClose`)

  // The other loadout is empty. Showing it doesn't put it into use.
  await press(`${shelf}/top/btnPlan`, `${shelf}/plans/list/scroll/view/content/0`)
  await press(`${shelf}/plans/list/scroll/view/content/0`)
  // The slot already shows the empty loadout, while loadout 1 is still the one in use. Only the
  // switch button changes that, and the hero then loses the relic's power.
  expect([textOf(client, `${slot}/txtLevel`), relics.getCurTab()]).toEqual(["", 1])
  expect(await gainOf(() => press(`${shelf}/use/btnSwitch`))).toBeLessThan(0)
  expect([relics.getCurTab(), relics.getRelicInfoByLocation(place)]).toEqual([2, undefined])
})

it("carves and polishes the statue, and keeps locked attributes", async () => {
  const statue = view("StatueView")
  const line = (index: number) => `${statue}/panel/scroll/view/content/${index}`
  const texts = () => [0, 1].map(index => textOf(client, `${line(index)}/txtDesc`))
  const dust = () => inBag(Goods.SunOil)
  await receive([Goods.SunOil, 100])
  await press(`${main}/tab/scrollTab/view/content/4`, home)
  await press(`${home}/statue`, line(0))
  // Nothing can be drawn while a slot can be unlocked.
  await press(`${statue}/panel/foot/btnDraw`)
  // The refused draw must not have cost anything.
  expect(dust()).toBe(100)

  expect(await gainOf(() => press(line(0)))).toBeGreaterThan(0)
  expect(await gainOf(() => press(line(1)))).toBeGreaterThan(0)
  // The first tap on a line unlocked it. A second tap locks its attribute, so the next draw may
  // change only the other line.
  await press(line(0))
  const [locked, free] = texts()
  // A draw can make the attribute better or worse, so only a change is expected, not a gain.
  expect(await gainOf(() => press(`${statue}/panel/foot/btnDraw`))).not.toBe(0)
  expect(texts()[0]).toBe(locked)
  expect(texts()[1]).not.toBe(free)
  // Unlocking two lines, locking one and drawing once have cost 35 of the 100 in total.
  expect(dust()).toBe(65)
  await press(line(1))
  expect(textOf(client, `${statue}/panel/foot/price/txtPrice`)).toBe("None open")

  // Each received state selects its `show_tab`.
  const shownAfter = async (show_tab: number) => {
    // `tab` stays 1 in each message and only `show_tab` differs, so the marked tab can't come from
    // the loadout in use.
    player.send("home.home_farm_statue_info_s2c", { exp: 900, level: 7, tab: 1, show_tab, tab_list: [] })
    await play.run(0.3)
    return [1, 2].find(tab => isShown(client, `${statue}/panel/tab${tab}/selected`))
  }
  expect([await shownAfter(2), await shownAfter(1)]).toEqual([2, 1])
  // After a reconnect, the selected tab stays, although another one is in use.
  expect(await shownAfter(2)).toBe(2)
  const cache = client.realm.ISN("StatueDataCache")
  // The cache gets a new object with each received state. Comparing the references shows when the
  // state has arrived again, even if its content is equal.
  const before = cache.statueInfo
  player.session!.cut()
  await play.until("the repeated state", () => cache.statueInfo !== before)
  expect(isShown(client, `${statue}/panel/tab2/selected`)).toBe(true)
  // Only the repeated state after a reconnect leaves the selection alone. Later messages have to
  // select their `show_tab` again.
  expect([await shownAfter(1), await shownAfter(2)]).toEqual([1, 2])
})

it("continues research while the player is offline, and shortens it with hourglasses", async () => {
  const study = view("ScienceView")
  const node = (row: number, id: number) => `${study}/tree/view/content/row${row}/${id}`
  await receive([Goods.Ore, 5000])
  await press(`${main}/tab/scrollTab/view/content/4`, home)
  await press(`${home}/science`, study)
  await press(node(2, 1003))
  // The node in the second row is locked as long as nothing has been researched.
  expect(isShown(client, `${study}/panel/idle/lock`)).toBe(true)
  await press(node(1, 1001))
  // The step covers the whole absence: the research starts, the client closes, 200 seconds pass,
  // and the hero enters again. The gain can only be seen after the new login.
  const first = await gainOf(async () => {
    await press(`${study}/panel/idle/research/btnResearch`, `${study}/panel/running`)
    client.close()
    await play.run(200, 1)
    await logInAgain()
    await play.run(1)
  })
  expect(first).toBeGreaterThan(0)

  // The new login starts without the study open, so the way there has to be repeated.
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await press(`${main}/tab/scrollTab/view/content/4`, home)
  await press(`${home}/science`, study)
  await press(node(1, 1001))
  await press(`${study}/panel/idle/research/btnResearch`, `${study}/panel/running`)
  // A tap on the resource bar explains the goods.
  tap(client, nodeAt(client, `${study}/resRoot`)!.children[1]!)
  await play.until("the explanation", () => isShown(client, view("ItemTipsView")))
  client.realm.uiMgr.close("ItemTipsView")
  await receive([Goods.Hourglass, 10])
  // Only a short moment passes in this step, in contrast to the 200 seconds above. The gain
  // therefore comes from the hourglasses and not from waiting.
  const second = await gainOf(async () => {
    await press(`${study}/panel/running/ways/btnFast`, view("ItemUseView"))
    await press(`${view("ItemUseView")}/btnUse`)
  })
  expect(second).toBeGreaterThan(0)
})

it("feeds feathers, equips wings, unlocks others, and adds talents", async () => {
  const wings = view("WingView")
  await receive([TALENT_ITEM, 30], [10701, 5])
  await press(`${main}/subRoots/equipRoot/right/wing`, `${wings}/WingUpgradeView`)
  const feathers = `${wings}/WingUpgradeView`
  const dot = `${feathers}/feathers/view/content/1/imgDot`
  expect(isShown(client, dot)).toBe(false)
  await receive([FEATHER_ITEM, 3000])
  expect(isShown(client, dot)).toBe(true)
  // Feeding once is too little to change the power, while feeding with `btnAll` raises it.
  expect(await gainOf(() => press(`${feathers}/detail/buttons/btnOne`))).toBe(0)
  expect(await gainOf(() => press(`${feathers}/detail/buttons/btnAll`))).toBeGreaterThan(0)
  expect(isShown(client, `${feathers}/show/lock`)).toBe(true)
  // The wing stays locked until the features 1001, 1002 and 1003 have all reached level 20. The
  // 3000 feathers must suffice for that, because the inner loop has no other end.
  for (const feather of [0, 1, 2]) {
    await press(`${feathers}/feathers/view/content/${feather}`)
    while (client.realm.ISN("WingDataCache").GetFeatureInfo(1001 + feather).level < 20)
      await press(`${feathers}/detail/buttons/btnAll`)
  }
  await press(`${feathers}/show/btnUse`)
  expect(client.realm.ISN("WingDataCache").wing_id).toBe(70001)

  const looks = `${wings}/WingSkinView`
  await press(`${wings}/tab/scrollTab/view/content/153`, looks)
  expect(await gainOf(() => press(`${looks}/raise/btnUnlock`))).toBeGreaterThan(0)
  expect(await gainOf(() => press(`${looks}/skill/btnUse`))).toBeGreaterThan(0)
  // Builds the path of tab 151 from the path of its own view, and so returns to the feathers from
  // the skins.
  await press(`${feathers.replace("WingUpgradeView", "tab/scrollTab/view/content/151")}`, feathers)
  await press(`${feathers}/show/btnBook`, view("WingBookView"))
  const book = `${view("WingBookView")}/scroll/view/content/0`
  expect(await gainOf(() => press(`${book}/btnActive`))).toBeGreaterThan(0)
  // The reward of the book can be taken once, so its button has to disappear.
  expect(isShown(client, `${book}/btnActive`)).toBe(false)
  await press(`${view("WingBookView")}/btnClose`)

  const talents = `${wings}/WingTalentView`
  await press(`${wings}/tab/scrollTab/view/content/152`, talents)
  await press(`${talents}/tree/view/content/slots/slot1`, view("WingTalentUpgradeView"))
  expect(await gainOf(() => press(`${view("WingTalentUpgradeView")}/pay/btnUpgrade`))).toBeGreaterThan(0)
  await press(`${view("WingTalentUpgradeView")}/btnClose`)
  // The reset asks for confirmation first. The power falls only with the second tap, on `yes`.
  await press(`${talents}/families/btnReset`, yes)
  expect(await gainOf(() => press(yes))).toBeLessThan(0)
  // The reset gives back everything that was spent: the full 30 from the start of the test.
  expect(inBag(TALENT_ITEM)).toBe(30)
})
