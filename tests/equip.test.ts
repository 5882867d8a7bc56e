/*
 * Plays the opening of treasure boxes and what follows from it: wearing, comparing and selling
 * pieces, automatic rounds, and upgrades of the box. A test usually prepares the player with
 * console commands through `say`, acts by taps or by calls to the client's model, and lets `play`
 * run until the expected state appears. Results are read from two sides, the client's `EquipModel`
 * and the `player` data of the world, which agree only after messages have had time to travel.
 * Where random boxes would be too vague, the client's list of pieces is replaced by ones made with
 * `piece`.
 */
import { expect, it, vi } from "vitest"
import { Goods } from "../build/generated/goods"
import type { EquipInfo } from "../build/generated/messages"
import { AttribDefine } from "../src/config/contract/attributes"
import { FigurePart } from "../src/config/contract/equipment"
import { ItemIdDefine } from "../src/config/contract/goods"
import { EquipQuality } from "../src/game/hero/equip/EquipDefine"
import { clearView, openBox } from "./harness/boxes"
import { client, enterEachTest, inBag, logInAgain, play, player } from "./harness/game"
import { growTo } from "./harness/grow"
import { isShown, no, part, tap, tapOn, textOf, view, yes } from "./harness/screen"

enterEachTest("dev anna")

const boxRoot = `${view("MainView")}/subRoots/boxRoot`
/**
 * Looked up at each call, because the client exists only once a test has begun, and a test can log
 * in again.
 */
const model = () => client.realm.ISN("EquipModel")
const power = () => client.realm.ISN("RoleDataCache").GetPowerInfoByID(0)
/** The number of boxes ever opened. The number in the bag isn't reliable, because fights give new ones. */
const opened = () => player.data("equip").lastId
const isOpen = (name: string) => !!client.realm.uiMgr.findOpenView(name)

/** Sends commands of the developer console. */
async function say(...commands: string[]): Promise<void> {
  // All commands are sent before the pause, so they share one wait of 0.6 seconds for their
  // effects.
  for (const content of commands) client.realm.netManager.send("system.system_gm_c2s", { content })
  await play.run(0.6)
  await clearView(play, client)
}

it("opens single boxes, wears better pieces and sells the others, which raises power and level", async () => {
  await say(`add ${ItemIdDefine.TreasureBox} 16`)
  const powers = [power()]
  for (let i = 0; i < 16; i++) {
    // Power is recorded only if the number of worn pieces grows, so a piece that merely replaces
    // another adds no entry.
    const worn = model().getWearEquipList().length
    await openBox(play, client)
    await play.run(0.3)
    if (model().getWearEquipList().length > worn) powers.push(power())
  }
  expect(model().getWearEquipList().length).toBeGreaterThan(3)
  // A list that equals its sorted copy never falls. The next check excludes equal neighbours:
  // powers of 5, 7, 7 would pass here, but give a set of 2 for 3 entries.
  expect(powers).toEqual([...powers].sort((a, b) => a - b))
  expect(new Set(powers).size).toBe(powers.length)
  expect(inBag(ItemIdDefine.Gold)).toBeGreaterThan(0)
  expect(client.realm.ISN("RoleDataCache").GetLevel()).toBeGreaterThan(1)
  expect(client.errors.filter(text => text.includes("Error"))).toEqual([])
})

it.each([
  { level: 20, boxLevel: 10, quality: 3 },
  { level: 50, boxLevel: 18, quality: 5 },
  { level: 90, boxLevel: 26, quality: 7 },
])("never calls a removed piece better than its replacement at level $level", async ({ level, boxLevel, quality }) => {
  growTo(player, level, quality)
  player.data("equip").box.lv = boxLevel
  await say(`add ${ItemIdDefine.TreasureBox} 60`)
  let swaps = 0
  for (let i = 0; i < 60; i++) {
    // The request goes straight to the world, without the box button and its windows, which keeps
    // 60 openings short.
    play.world.answer(player, "equip.equip_box_open_c2s", {})
    await play.run(0.05)
    // The counter of opened boxes is also the id of the newest piece.
    const id = player.data("equip").lastId
    if (model().checkIsBetterEquip(id)) {
      swaps++
      client.realm.ISN("EquipControl").reqWearEquip(id)
      await play.run(0.1)
      // The removed piece is now among the unworn ones. If it counted as better than its
      // replacement, the player would be told to swap the two back and forth.
      expect(model().checkHasEmptyBetterEquip()).toBe(false)
    }
    // Selling what is left over after each box keeps old pieces from affecting the check in the
    // next round.
    client.realm.ISN("EquipControl").reqSellEquip(model().getEmptyEquipIdList(false, 0))
    await clearView(play, client)
  }
  // The check above runs only after a swap, so too few swaps would let the test pass without
  // having tested much.
  expect(swaps).toBeGreaterThan(5)
})

it("opens the next box right after a piece is put on, before the server has replied", async () => {
  await say(`add ${ItemIdDefine.TreasureBox} 2`)
  tap(client, `${boxRoot}/btnBox`)
  await play.until("the piece", () => isOpen("EquipEditView"))
  await play.run(0.5)
  // Answers are slowed only now, after the first piece has arrived. The tap on the box 0.1 seconds
  // after `btnWear` therefore comes before the reply.
  play.world.levers.answerDelay = 500
  tap(client, `${view("EquipEditView")}/panels/offered/buttons/btnWear`)
  await play.run(0.1)
  tap(client, `${boxRoot}/btnBox`)
  await play.run(2)
  // Two opened boxes show that the second tap opened a new one and didn't just bring back the
  // first piece.
  expect([model().getWearEquipList().length, opened()]).toEqual([1, 2])
})

it("shows a new piece and other goods from the box, also over another window", async () => {
  await say("level 4", `add ${ItemIdDefine.TreasureBox} 1`)
  tap(client, `${boxRoot}/btnBox`)
  // `until` waits for a truthy value, so a length of 0 means that no piece has arrived yet.
  await play.until("the piece", () => model().getEmptyEquipIdList(true, 0).length)
  // The other goods are set by hand, because the content of a box is random.
  model().waitShwoReward = [{ type: 1, gtid: ItemIdDefine.Gold, num: 1 }]
  client.realm.uiMgr.openView("DungeonDefeatView")
  await play.until("both", () => isOpen("EquipEditView") && isOpen("GoodsGetView"))
})

it("holds back pieces from automatic opening while another window is open, until the player taps the box", async () => {
  await say("level 20", "box 12", `add ${ItemIdDefine.TreasureBox} 20`)
  // With this quality and no wanted attributes, the pieces of the round are kept for the player's
  // choice and not sold.
  client.realm.ISN("EquipDataCache").openCondition = { quality: EquipQuality.WHITE, attr: [] }
  model().setAutoOpen(true)
  model().tryAutoMultiOpenBox()
  // No time passes between the start of the round and this line, so the pieces arrive while the
  // other window is already open.
  client.realm.uiMgr.openView("DungeonDefeatView")
  await play.run(4)
  client.realm.uiMgr.close("DungeonDefeatView")
  await play.run(2)
  // Closing the other window isn't enough. Two seconds later the pieces still wait, without a
  // window of their own.
  expect([isOpen("EquipEditView"), model().hasWaiting()]).toEqual([false, true])
  tap(client, `${boxRoot}/btnBox`)
  await play.until("the choice", () => isOpen("EquipEditView"))
  // This tap only shows the waiting choice. It doesn't switch automatic opening off, as a tap
  // during a running round does.
  expect(model().isAutoOpen).toBe(true)
})

it("starts the tutorial about a new hat after the comparison of the new piece is closed", async () => {
  await say("level 20", "piece 20031", "piece 20041")
  // Tells the client directly that piece 20041 is new in the book.
  player.send("equip.equip_book_update_s2c", { add_list: [20041] })
  await play.run(1)
  const { realm } = client
  tap(client, `${boxRoot}/btnBox`)
  await play.until("the list", () => isOpen("EquipTempBagView"))
  tap(client, `${view("EquipTempBagView")}/scroll/view/content/0`)
  await play.until("the piece", () => isOpen("EquipEditView"))
  // The guide is expected only after this step, so that it doesn't cover the comparison.
  realm.uiMgr.close("EquipEditView")
  await play.run(0.3)
  expect([realm.uiMgr.isOpenGuide, realm.ISN("GuideView").guideId]).toEqual([true, 50002])
})

/** Starts automatic opening of four boxes at a time. `quality` is the lowest one that is kept. */
async function startAuto(quality: number): Promise<void> {
  const dialog = view("EquipAutoOpenView")
  const list = `${view("EquipConditionListView")}/view/scroll/view/content`
  // Both choices, quality and batch size, open the same list window. One path therefore serves for
  // both, and row 0 shows that the list is ready.
  const drop = async (button: string) => {
    tap(client, `${dialog}/${button}`)
    await play.until("the choices", () => isShown(client, `${list}/0`))
  }
  tap(client, `${boxRoot}/btnAuto`)
  await play.until("the dialog", () => isShown(client, `${dialog}/band3/btnStart`))
  // The guide's three notes have to be passed before the dialog is used.
  for (let i = 0; i < 3; i++) tap(client, `${dialog}/guide/note/btnNext`)
  await drop("band1/btnQuality")
  expect(textOf(client, `${list}/0/txtName`)).toBe("Plain or better")
  // Rows count from 0 and qualities from 1, so quality 10 is in row 9.
  tap(client, `${list}/${quality - 1}`)
  await play.run(0.3)
  await drop("band3/btnMultiNum")
  // Batches of ten need a higher box level, so the list stays open.
  tap(client, `${list}/0`)
  await play.run(0.3)
  // The refused tap has left the batch size at 1.
  expect(model().getSelectAutoMultiNum()).toBe(1)
  tap(client, `${list}/3`)
  await play.run(0.3)
  expect([model().getQualityCondition(), model().getSelectAutoMultiNum()]).toEqual([quality, 4])
  tap(client, `${dialog}/band3/btnStart`)
}

it("automatically opens all boxes and sells pieces that don't match the conditions, also after a lost connection", async () => {
  await say("level 20", "box 12", `add ${ItemIdDefine.TreasureBox} 21`)
  const { world } = play
  // Taken before the spy replaces it, so the mock can call the real method. It is called with
  // `world` as `this`, which a detached method would lose.
  const { answer } = world
  const spy = vi.spyOn(world, "answer").mockImplementation((hero, name, body) => {
    // Other requests pass normally. The first sale is carried out while the world is silent, then
    // the spy is removed and the connection cut. The world has sold the pieces, but the client
    // doesn't know, and has to recover from that after reconnecting.
    world.levers.silent = name === "equip.equip_shop_c2s"
    answer.call(world, hero, name, body)
    if (!world.levers.silent) return
    world.levers.silent = false
    spy.mockRestore()
    hero.session!.cut()
  })
  await startAuto(10)
  await play.until("the last box", () => !model().isAutoOpen)
  const left = model().getEmptyEquipIdList(false, 0).length
  // Five batches of four use 20 of the 21 boxes, so the last batch is smaller. No more than one
  // batch of pieces may be left unsold.
  expect([inBag(ItemIdDefine.TreasureBox), left > 0 && left <= 4]).toEqual([0, true])
  expect(inBag(ItemIdDefine.Gold)).toBeGreaterThan(0)
})

it("resumes automatic opening only once after a reconnect, even if several lists of pieces are received", async () => {
  await say("level 20", "box 12")
  // Both spies only count calls and leave the behaviour as it is.
  const resume = vi.spyOn(model(), "tryReStartAutoOpen")
  const list = vi.spyOn(client.realm.ISN("EquipDataCache"), "initEquipList")
  model().setAutoOpen(true)
  player.session!.cut()
  await play.until("the list", () => list.mock.calls.length)
  // The first list came with the reconnect. This request brings a second one, which mustn't start
  // another round.
  client.realm.ISN("EquipControl").reqEquipInfo()
  await play.until("another list", () => list.mock.calls.length === 2)
  expect(resume).toHaveBeenCalledTimes(1)
})

it("opens batches and sells pieces up to the selected quality unless they are better", async () => {
  await say("level 20", "box 12", `add ${ItemIdDefine.TreasureBox} 40`)
  client.realm.uiMgr.openView("EquipMultiOpenView")
  const dialog = view("EquipMultiOpenView")
  await play.until("the dialog", () => isShown(client, `${dialog}/btnQuality`))
  tap(client, `${dialog}/btnQuality`)
  // Row 3 is the fourth quality. The check of `batchQuality` below confirms that it is PURPLE.
  const purple = `${view("EquipConditionListView")}/view/scroll/view/content/3`
  await play.until("the choices", () => isShown(client, purple))
  tap(client, purple)
  for (let i = 1; i <= 10; i++) {
    model().tryMultiOpenBox(4, model().batchQuality)
    // The exact count matters: ten batches of four use up the 40 boxes, and a batch that opened
    // fewer would stop the test here.
    await play.until("four more", () => opened() === 4 * i)
    // Puts on what the batch has left unsold, so later batches are compared with a growing set of
    // worn pieces.
    for (const id of model().getEmptyEquipIdList(true, 0)) client.realm.ISN("EquipControl").reqWearEquip(id)
    await play.run(0.2)
  }
  expect(model().batchQuality).toBe(EquipQuality.PURPLE)
  expect(model().getWearEquipList()).toHaveLength(10)
  // Of 40 pieces at most 35 remain, so at least five were sold.
  expect(player.data("equip").pieces.length).toBeLessThan(36)
  expect(inBag(ItemIdDefine.Gold)).toBeGreaterThan(0)
})

it("pauses for pieces that match the conditions, and resumes when they are sold", async () => {
  await say("level 20", "box 12", `add ${ItemIdDefine.TreasureBox} 20`)
  // Quality 1 keeps every piece, so the first batch of four already makes the round pause.
  await startAuto(1)
  await play.until("the kept pieces", () => opened() === 4)
  // Three seconds would be enough for another batch. The count of 4 below proves that none was
  // opened.
  await play.run(3)
  // If the list isn't open, a tap on the box opens it.
  if (!isOpen("EquipTempBagView")) tap(client, `${boxRoot}/btnBox`)
  await play.until("the list", () => isShown(client, `${view("EquipTempBagView")}/btnSell`))
  expect([opened(), model().getEmptyEquipIdList(false, 0).length]).toEqual([4, 4])
  // Closing the list only postpones the choice.
  for (const button of ["btnBox", "btnAuto"]) {
    client.realm.uiMgr.close("EquipTempBagView")
    await play.run(0.3)
    tap(client, `${boxRoot}/${button}`)
    await play.until("the list again", () => isShown(client, `${view("EquipTempBagView")}/btnSell`))
  }
  tap(client, `${view("EquipTempBagView")}/btnSell`)
  await play.run(0.3)
  // How many questions appear depends on the random pieces, so the loop confirms as many as there
  // are.
  while (isShown(client, yes)) {
    tap(client, yes)
    await play.run(0.3)
  }
  await play.until("the next round", () => opened() === 8)
  tap(client, `${boxRoot}/btnBox`)
  // The tap has to stop the automatic opening at once, since no time passes before this check.
  expect(model().isAutoOpen).toBe(false)
})

it("never automatically sells pieces that match the conditions, even if they were received earlier", async () => {
  await say("level 20", "box 12", `add ${ItemIdDefine.TreasureBox} 20`)
  const cache = client.realm.ISN("EquipDataCache")
  cache.openCondition = { quality: EquipQuality.MULTICOLOR, attr: [] }
  model().setAutoOpen(true)
  model().tryAutoMultiOpenBox()
  // A piece from another source is received during the round.
  await play.run(0.5)
  play.world.command(player, "piece 20091")
  await play.run(0.1)
  // If no piece has arrived, `gift` becomes 0 and the final comparison with `[0]` fails.
  const [gift = 0] = model().getEmptyEquipIdList(true, 0)
  model().setAutoOpen(true)
  await play.run(4)
  // The rounds have gone on for four seconds and sold their own pieces, but the earlier gift must
  // survive.
  expect(model().getEmptyEquipIdList(true, 0)).toEqual([gift])
})

it("upgrades the box with paid steps and a timer that hourglasses shorten and that continues offline", async () => {
  await say("box 7", `add ${ItemIdDefine.Gold} 100000`, `add ${Goods.Hourglass} 30`)
  const dialog = view("BoxUpgradeView")
  const buttons = `${dialog}/state/resting/buttons`
  const { realm } = client
  // The number of payments at level 7 comes from the table, so the test follows changes of the
  // costs.
  const steps = realm.configTreasure_level.getDataByKey(7)!.expend.length
  tap(client, `${boxRoot}/btnLevel`)
  await play.until("the dialog", () => isOpen("BoxUpgradeView"))
  for (let i = 0; i < steps; i++) {
    tap(client, `${buttons}/pay/btnBuy`)
    await play.run(1.2)
  }
  // Paying all steps doesn't raise the level yet. `etime` stays 0 until `btnUpgrade` starts the
  // timer.
  expect(model().getBoxInfo()).toMatchObject({ lv: 7, exp: steps, etime: 0 })
  tap(client, `${buttons}/btnUpgrade`)
  await play.until("the upgrade", () => model().getBoxInfo().etime > 0)
  await play.run(0.3)
  const end = model().getBoxInfo().etime
  // The tutorial's hand covers the button and forwards the tap.
  tapOn(client, `${dialog}/state/running/ways/btnFast`)
  await play.until("the item dialog", () => isOpen("ItemUseView"))
  const held = inBag(Goods.Hourglass)
  // Twenty taps bring the proposed number down to its minimum of one. One hourglass then moves the
  // end forward by 300 and leaves `held - 1`.
  for (let i = 0; i < 20; i++) tap(client, `${view("ItemUseView")}/btnMinus`)
  tap(client, `${view("ItemUseView")}/btnUse`)
  await play.until("an earlier end", () => model().getBoxInfo().etime === end - 300)
  expect(inBag(Goods.Hourglass)).toBe(held - 1)
  expect(client.errors.filter(text => text.includes("Error"))).toEqual([])

  client.close()
  // Three hours pass without a client, so the upgrade has to be finished by the world. The paid
  // steps are back at 0 for the new level.
  play.time.advance(3 * 3600 * 1000)
  await logInAgain()
  expect(model().getBoxInfo()).toMatchObject({ lv: 8, exp: 0, etime: 0 })
})

/** Returns a new piece. `more` replaces its values. */
function piece(equip_id: number, more: Partial<EquipInfo>): EquipInfo {
  // The defaults describe an unworn piece, since `location` is 0. `more` comes last and replaces
  // whole arrays: a given `base_attr` isn't merged with the default one.
  return {
    equip_id,
    config_id: 20041,
    equip_lv: 1,
    location: 0,
    tab: 1,
    base_attr: [{ k: 1002, v: 10 }],
    rand_attr: [1004, 1016].map(k => ({ k, v: 0 })),
    ...more,
  }
}

it("checks pieces against the player's conditions and the worn pieces", async () => {
  const cache = client.realm.ISN("EquipDataCache")
  // Piece 3 is worn, with 10 in both base attributes. Piece 4 beats it with 11 in both, 5 only
  // equals it, 1 and 6 lack attribute 1001, and 7 is of another kind, for which nothing is worn.
  cache.equipList = [
    piece(1, {}),
    piece(2, { config_id: 20031, rand_attr: [] }),
    piece(3, { location: 2, base_attr: [...[1002, 1001].map(k => ({ k, v: 10 }))] }),
    piece(4, { base_attr: [1002, 1001].map(k => ({ k, v: 11 })) }),
    piece(5, { base_attr: [1002, 1001].map(k => ({ k, v: 10 })) }),
    piece(6, { base_attr: [{ k: 1002, v: 99 }] }),
    piece(7, { config_id: 30041 }),
  ]
  // Turns each short tuple into a set of conditions: a switch followed by two wanted attributes,
  // where 0 wants nothing.
  const sets = (...attr: [boolean, number, number][]) => attr.map(([isUsing, ...slots]) => ({ isUsing, attr: slots }))
  const off = [false, 0, 0] as [boolean, number, number]
  const keeps = (quality: number, first: typeof off, second: typeof off, id = 1) => {
    cache.openCondition = { quality, attr: sets(first, second) }
    return model().checkEquipIsConditionOk(id)
  }
  // Piece 1 passes quality 4 but not 5. It has 1004 and 1016, so a set with 1004 and 1017 fails,
  // unless the second set, with 1016 alone, is met: one matching set is enough. Piece 2 has no
  // random attributes and passes only while both sets are off.
  expect([
    keeps(4, [true, 0, 0], [true, 0, 0]),
    keeps(5, [true, 0, 0], [true, 0, 0]),
    keeps(4, [true, 1004, 1016], off),
    keeps(4, [true, 1004, 1017], off),
    keeps(4, [true, 1004, 1017], [true, 1016, 0]),
    keeps(3, [true, 1004, 0], off, 2),
    keeps(3, off, off, 2),
  ]).toEqual([true, false, true, false, true, false, true])
  expect([1, 4, 5, 6, 7].map(id => model().checkIsBetterEquip(id))).toEqual([false, true, false, false, true])
  // The worn piece 3 is absent, and piece 2, the only one with the config id 20031, comes last.
  expect(model().getEmptyEquipIdList(true, 0)).toEqual([1, 4, 5, 6, 7, 2])
})

it("marks new pieces that raise a base attribute and lower none, and asks before selling those that fit", async () => {
  const attributes = (...values: [number, number]) =>
    [AttribDefine.att, AttribDefine.hp].map((k, i) => ({ k, v: values[i]! }))
  // Pieces 1 and 3 are worn. Piece 2 has 99 attack but only 9 hp against 10, so it lowers one
  // value. Piece 5 raises attack to 11 and keeps hp at 10, which is enough to be better.
  client.realm.ISN("EquipDataCache").equipList = [
    piece(1, { location: 2, base_attr: attributes(10, 10) }),
    piece(2, { base_attr: attributes(99, 9) }),
    piece(3, { location: 1, config_id: 11041, base_attr: attributes(10, 10) }),
    // A weapon for another job.
    piece(4, { config_id: 12041, base_attr: attributes(11, 11) }),
    piece(5, { base_attr: attributes(11, 10) }),
  ]
  const { uiMgr } = client.realm
  uiMgr.openView("EquipTempBagView")
  const list = view("EquipTempBagView")
  await play.until("the list", () => isShown(client, `${list}/scroll/view/content/2`))
  const marks = [0, 1, 2].map(i => isShown(client, `${list}/scroll/view/content/${i}/imgBetter`))
  // One of the three unworn pieces has no mark, the one with less hp. The weapon for another job
  // is marked, but selling it below raises no question.
  expect(marks).toEqual([false, true, true])
  tap(client, `${list}/btnSell`)
  await play.until("the question", () => isShown(client, yes))
  expect(model().hasWaiting()).toBe(true)

  // Refusing keeps all pieces, so each can be offered for sale alone.
  tap(client, no)
  const questions: boolean[] = []
  for (const id of [2, 4, 5]) {
    uiMgr.openView("EquipEditView", id)
    await play.run(0.5)
    tap(client, `${view("EquipEditView")}/panels/offered/buttons/btnSell`)
    await play.run(0.3)
    questions.push(isShown(client, yes))
  }
  expect(questions).toEqual([false, false, true])
})

it("hides a hat with the hidden look", async () => {
  await say("level 30", "piece 20091")
  const { realm } = client
  realm.uiMgr.openView("EquipFigureView", 2)
  await play.until("the looks", () => isOpen("EquipFigureView"))
  const cells = `${view("EquipFigureView")}/scroll/view/content`
  tap(client, `${cells}/1`)
  tap(client, `${view("EquipFigureView")}/stage/chosen/btnUse`)
  // The hidden look is stored as -1, and the head then shows config id 0, which means no hat.
  await play.until("no hat", () => model().getEquipFigureByLocation(2) === -1)
  expect(model().getShowEquipCfgIdByLocation(FigurePart.Head)).toBe(0)
  // The first look has to stay selectable, so that the hat can be shown again.
  expect(part(client, `${cells}/0`, "interactable")).toBeTruthy()
})

it("asks before selling precious pieces", async () => {
  await say("piece 20101", "piece 20011")
  await play.run(1)
  tap(client, `${boxRoot}/btnBox`)
  await play.until("the new pieces", () => isOpen("EquipTempBagView"))
  tap(client, `${view("EquipTempBagView")}/btnSell`)
  // The first question is about a better piece, the second one about a precious piece.
  for (let i = 0; i < 2; i++) {
    await play.until("the question", () => isShown(client, yes))
    // The sale stays pending through both questions, and `hasWaiting` turns false only after the
    // second yes.
    expect(model().hasWaiting()).toBe(true)
    tap(client, yes)
    await play.run(0.5)
  }
  expect(model().hasWaiting()).toBe(false)
})
