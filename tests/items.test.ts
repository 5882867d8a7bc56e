/*
 * Plays item windows and the store through a client connected to a world that runs inside the
 * test. Console commands grant goods, taps on window nodes or direct requests spend them, and
 * differences between bag counts show what the server really did. Requests return before the
 * server has answered, so simulated time must pass before a bag count is read. The account entered
 * before the tests may run console commands, which most of them need to set up their stock.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { ItemIdDefine } from "../src/config/contract/goods"
import type { Label } from "../src/engine/components/Label"
import { enterAs } from "./harness/enter"
import { client, collectTips, enterEachTest, inBag, open, play, player } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf, view } from "./harness/screen"

enterEachTest("dev anna")
beforeEach(async () => {
  client.realm.uiMgr.getView("MainView")!.visible = false
})

const parcel = 2302

/** Colours of prices that the player can pay, and of those that are too high. */
const COVERED = 0x2dc05a
const SHORT = 0xdb0c0c

/** Returns the text and the colour of the price in a purchase window. */
function priceIn(dialog: string): [text?: string, color?: number] {
  // A missing label gives two undefined values, so a comparison fails on the content instead of
  // throwing here.
  const label = part<Label>(client, `${dialog}/price/txtPrice`, "text")
  return [label?.text, label?.color]
}

/** Sends a command of the developer console. */
async function say(content: string): Promise<void> {
  // Sending doesn't wait for a reply; the 0.3 seconds let the command take effect and the new
  // goods reach the client.
  client.realm.netManager.send("system.system_gm_c2s", { content })
  await play.run(0.3)
}

it("runs console commands from outside the game for all connected players", async () => {
  const before = inBag(ItemIdDefine.Diamond)
  // The answer has one entry for each connected player, here a single one. It arrives apart from
  // the game's own messages, so the bag needs simulated time to catch up.
  const answer = await fetch(`${play.world.address}/console`, { method: "POST", body: `add ${ItemIdDefine.Diamond} 5` })
  await play.run(0.3)
  expect([await answer.json(), inBag(ItemIdDefine.Diamond) - before]).toEqual([
    [{ player: player.saved.name, done: true }],
    5,
  ])
})

it("uses parcels and shows their contents", async () => {
  await say(`add ${parcel} 3`)
  const dialog = await open("ItemUseView", parcel)
  tap(client, `${dialog}/btnAddTen`)
  // The ten extra are cut down to the 3 parcels owned. One press of minus leaves 2 to use, so 1
  // stays in the bag.
  expect(textOf(client, `${dialog}/EditBox`)).toBe("3")
  tap(client, `${dialog}/btnMinus`)
  tap(client, `${dialog}/btnUse`)
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
  expect(inBag(parcel)).toBe(1)
  expect(isShown(client, dialog)).toBe(false)
})

it("buys an item at its fixed price if the player has enough diamonds", async () => {
  const before = inBag(ItemIdDefine.Diamond)
  const dialog = await open("ItemBuyView", Goods.Scroll)
  tap(client, `${dialog}/btnAddTen`)
  // The window starts at a quantity of 1, so the button makes it 11, and 11 × 30 is 330.
  expect(priceIn(dialog)).toEqual(["330", SHORT])
  tap(client, `${dialog}/btnBuy`)
  await play.run(0.3)
  // A purchase that the player can't afford neither closes the window nor adds a scroll.
  expect([isShown(client, dialog), inBag(Goods.Scroll)]).toEqual([true, 0])
  // Eight steps down from 11 leave 3 scrolls, for 3 × 30 = 90 diamonds.
  for (let i = 0; i < 8; i++) tap(client, `${dialog}/btnMinus`)
  tap(client, `${dialog}/btnBuy`)
  await play.until("three scrolls", () => inBag(Goods.Scroll) === 3)
  expect(inBag(ItemIdDefine.Diamond)).toBe(before - 90)
})

it("sells store rows at rising prices, and no more than their limit", async () => {
  const { realm } = client
  await say(`add ${ItemIdDefine.Diamond} 5000`)
  const row = realm.configMall.getDataByKey(1003)!
  realm.ISN("MallControl").send_27_1(row.type)
  const hourglasses = inBag(Goods.Hourglass)
  // Buys one more than the number of presses, unless the limit cuts that down. Returns the price
  // shown and the diamonds really spent, which must agree.
  const buy = async (presses: number) => {
    const dialog = await open("MallTipsView", row, 5)
    for (let i = 0; i < presses; i++) tap(client, `${dialog}/btnAdd`)
    // Read before the tap, because a successful purchase may close the window.
    const price = priceIn(dialog)
    const before = inBag(ItemIdDefine.Diamond)
    tap(client, `${dialog}/btnBuy`)
    await play.run(0.5)
    return [price, before - inBag(ItemIdDefine.Diamond)]
  }
  expect(await buy(2)).toEqual([["300", COVERED], 300])
  // Three purchases brought 15 hourglasses, so each one holds 5.
  expect(inBag(Goods.Hourglass)).toBe(hourglasses + 15)
  expect(realm.ISN("MallDataCache").getBuyInfoById(row.type, row.id)).toBe(3)
  // This asks for 21 on top of the 3 already bought. The limit cuts the quantity, and 910 pays for
  // what was left of it.
  expect(await buy(20)).toEqual([["910", COVERED], 910])
  // With the limit used up, nothing remains to buy: the price is 0, no diamonds go, and the window
  // stays open.
  expect(await buy(3)).toEqual([["0", COVERED], 0])
  expect(isShown(client, view("MallTipsView"))).toBe(true)
})

it("pays the gold of the diamond shop at once, more for players who are further on the road", async () => {
  const { id, type } = client.realm.configMall.rows.find(({ goods }) => goods[0] === Goods.RoadGold)!
  await say(`add ${ItemIdDefine.Diamond} 500`)
  const buy = async () => {
    const before = inBag(Goods.Gold)
    // Sends the purchase directly, without a window. The row's item itself never stays in the bag,
    // as the last check shows; only the gold is counted.
    client.realm.ISN("MallControl").send_27_2(type, id, 1)
    await play.run(0.3)
    return inBag(Goods.Gold) - before
  }
  expect(await buy()).toBeGreaterThanOrEqual(50_000)
  // The same row is bought again after the hero has moved on, so the higher yield comes from
  // progress alone.
  await say("part 700")
  expect(await buy()).toBeGreaterThan(500_000)
  expect(inBag(Goods.RoadGold)).toBe(0)
})

it("shows rewards and errors from the server, and refuses console commands from normal accounts", async () => {
  const { realm } = client
  // The command takes pairs of item and count. Item 2 appears twice and keeps two slots, 10 and
  // 50, and the slots don't follow the order of the command.
  await say("reward 1 500 2 50 1001 5 2 10")
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
  const slots = nodeAt(client, `${view("GoodsGetView")}/root/content/content`)!.children
  const counts = slots.map(slot => (slot.find("itemGrid/num")!.components[0] as Label).text)
  expect(counts).toEqual(["10", "50", "500", "5"])
  realm.uiMgr.openViewByUrl = () => undefined
  const tips = collectTips()
  // For a code in the error table, the table's text replaces the one sent. Codes without a row,
  // such as 99999, show the sent text.
  await say("error 2 unread")
  await say("error -1 as it is")
  await say("error 99999 only this")
  expect(tips).toEqual([realm.configErrorInfo.getDataByKey(2)!.info, "as it is", "only this"])

  // A second client joins the same world. Its own bag is compared, because the first account's
  // rights must not carry over to it.
  const other = await enterAs(play, "ben")
  const boxes = () => other.realm.ISN("BagModel").getGoodsCountByGoodsGtid(ItemIdDefine.TreasureBox)
  const before = boxes()
  other.realm.netManager.send("system.system_gm_c2s", { content: `add ${ItemIdDefine.TreasureBox} 1` })
  await play.run(0.3)
  expect(boxes()).toBe(before)
})
