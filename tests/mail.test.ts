/*
 * Follows four mails from their arrival to the last claimed attachment, by tapping through the
 * list and the detail window. The client's model tells how many mails still need attention, while
 * the player's saved goods on the server prove what was paid. The steps build on each other: later
 * amounts are relative to the diamonds held before the first claim.
 */
import { expect, it } from "vitest"
import { ItemIdDefine } from "../src/config/contract/goods"
import { client, close, enterEachTest, play, player } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

enterEachTest()

const box = view("MailView")
const detail = view("MailDetailView")
const rows = `${box}/mails/scroll/view/content`

it("lists unread mails first, gives attachments once, and deletes read mails", async () => {
  await play.run(2)
  play.world.command(player, "mail")
  await play.until("the mails", () => client.realm.ISN("MailModel").GetMailRed() === 4)
  client.realm.uiMgr.openView("MailView")
  await play.until("the list", () => nodeAt(client, rows)?.children.length === 4)
  await play.run(0.3)

  // Mails of the same second can be in any order.
  const news = nodeAt(client, rows)!.children.findIndex((_, i) => textOf(client, `${rows}/${i}/item/num`) === "500")
  tap(client, `${rows}/${news}`)
  await play.until("the opened mail", () => isShown(client, detail))
  await play.run(0.3)
  const before = player.saved.goods[ItemIdDefine.Diamond]!
  tap(client, `${detail}/btnClaim`)
  // The mail whose row shows 500 also holds 20 diamonds.
  await play.until("the attachment", () => player.saved.goods[ItemIdDefine.Diamond] === before + 20)
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.3)
  expect(client.realm.ISN("MailModel").GetMailRed()).toBe(3)
  // Read mails are listed last.
  expect(isShown(client, `${rows}/3/item/taken`)).toBe(true)

  tap(client, `${box}/btnDelete`)
  await play.until("the deleted mail", () => nodeAt(client, rows)!.children.length === 3)
  tap(client, `${box}/btnClaim`)
  // The button claims what is left in the list: 50 more diamonds, which makes 20 + 50 = 70 in
  // total.
  await play.until("the welcome gift", () => player.saved.goods[ItemIdDefine.Diamond] === before + 70)
  expect(client.realm.ISN("MailModel").isHaveAttach()).toBe(false)
  await play.until("the second reward", () => isShown(client, view("GoodsGetView")))
  await close("GoodsGetView")
  // Nothing is left to claim, so another tap must not change the balance.
  tap(client, `${box}/btnClaim`)
  await play.run(1)
  expect(player.saved.goods[ItemIdDefine.Diamond]).toBe(before + 70)
})
