/*
 * Connects two clients, Anna's and Ben's, to one running world and moves festival cards between
 * them. Before each test Ben joins, and Anna gets three blossom cards and a running festival, so
 * the tests count from there. Taps and some direct control calls act in the clients, while the
 * number of owned cards is read from the saved state of the world's players, which proves that a
 * trade really took place. Later tests let offers expire, move the clock to the next day and share
 * an invitation.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { DAY } from "../src/base/seconds"
import { CardGift, CardTab } from "../src/config/contract/moonCards"
import type { EditBox } from "../src/engine/components/EditBox"
import type { Player } from "../world/Player"
import { enterAs, keepAwake } from "./harness/enter"
import { client as anna, enterEachTest, play, player } from "./harness/game"
import { isShown, part, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let ben: TestClient
let players: Record<"anna" | "ben", Player>
// This call has to stay above the hook below, which already uses the shared game: Vitest runs
// beforeEach hooks in the order of their registration.
enterEachTest()
beforeEach(async () => {
  ben = await enterAs(play, "ben")
  players = { anna: player, ben: play.heroOf("ben") }
  play.world.command(players.anna, `add ${Goods.BlossomCard} 3`)
  play.world.command(players.anna, "event 34 7")
  // Waits for the client's own cache, not only for the world. The last wait of the new-day test
  // expects the same 2 again.
  await play.until("the festival", () => anna.realm.ISN("ActivityAutumnDataCache").send_times === 2)
})

/**
 * Goods that a player never had can lack an entry, which counts as zero.
 */
const owned = (who: "anna" | "ben", gtid: number) => players[who].saved.goods[gtid] ?? 0
/**
 * Waits for a view, lets half a second more pass and returns the view's path, from which callers
 * build the paths of the nodes that they tap.
 */
const shown = async (client: TestClient, name: string) => {
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.5)
  return view(name)
}
/** Opens the trades of one of Anna's cards. */
const openCard = async (index: number) => {
  anna.realm.uiMgr.openView("ActivityAutumnCardView")
  const cards = await shown(anna, "ActivityAutumnCardView")
  // Index 0 leads to the blossom card and index 1 to the joy card, as the counts in the tests
  // below show.
  tap(anna, `${cards}/cards/card${index}/itemGrid`)
  return shown(anna, "ActivityAutumnOperateView")
}
const confirm = async (client: TestClient) => {
  await play.run(0.5)
  tap(client, yes)
}

it("gives a card to another player, who claims it from the messages", async () => {
  const card = await openCard(0)
  tap(anna, `${card}/buttons/btnOne`)
  const people = await shown(anna, "ActivityAutumnCardSendView")
  part<EditBox>(anna, `${people}/search/EditBox`, "maxLength")!.text = players.ben.saved.name
  tap(anna, `${people}/search/btnSearch`)
  const found = `${people}/people/scroll/view/content/0`
  // Comparing the name, rather than only waiting for a row, ensures that the send button below
  // belongs to Ben.
  await play.until("Ben", () => textOf(anna, `${found}/txtName`) === players.ben.saved.name)
  tap(anna, `${found}/btnSend`)
  await confirm(anna)
  // The card leaves Anna when she sends it, so she has 3 - 1 = 2 before Ben has claimed anything.
  await play.until("the card to leave", () => owned("anna", Goods.BlossomCard) === 2)
  const { ISN, uiMgr } = ben.realm
  await play.until("Ben's dot", () => ISN("ActivityAutumnDataCache").GetCardTabRed(CardTab.Received) === 1)
  uiMgr.openView("ActivityAutumnCardMsgView")
  const messages = await shown(ben, "ActivityAutumnCardMsgView")
  tap(ben, `${messages}/messages/scroll/view/content/0/state/btnTake`)
  await play.until("the card", () => owned("ben", Goods.BlossomCard) === 1)
  await play.run(1)
  uiMgr.close("GoodsGetView")
  uiMgr.close("ActivityAutumnCardMsgView")
  await play.run(0.5)
  expect(ISN("ActivityAutumnDataCache").GetCardTabRed(CardTab.Received)).toBe(0)
})

it("requests a card in the chat, where another player gives it", async () => {
  for (const [client, { saved }] of [
    [anna, players.anna],
    [ben, players.ben],
  ] as const) {
    keepAwake(client)
    saved.goods[3] = 20_000
  }
  // With two cards, the remaining 1 at the end shows that Ben gave exactly one.
  play.world.command(players.ben, `add ${Goods.JoyCard} 2`)
  await play.run(2)
  // Bots could answer first.
  play.sendBotsOffline()
  const card = await openCard(1)
  // On the first tab btnAll offers a card to everyone. After a tap on this one it requests the
  // card instead.
  tap(anna, `${card}/tabs/tab1`)
  tap(anna, `${card}/buttons/btnAll`)
  await confirm(anna)
  ben.realm.uiMgr.openView("ChatView")
  await shown(ben, "ChatView")
  const rows = `${view("ChatView")}/container/content/chatContentView/ScrollView/view/content`
  const share = `${rows}/0/content/shareContent/ActivityAutumCardShare/ActivityAutumCardShare`
  await play.until("the card in the chat", () => isShown(ben, `${share}/btn`))
  tap(ben, `${share}/btn`)
  const question = await shown(ben, "ActivityAutumnCardGiveTipView")
  tap(ben, `${question}/buttons/btnGive`)
  await play.until("the card", () => owned("anna", Goods.JoyCard) === 1)
  expect(owned("ben", Goods.JoyCard)).toBe(1)
  // An answered request loses its button in the chat, so it can't be answered from there again.
  await play.until("the end of the question", () => !isShown(ben, `${share}/btn`))
})

it("returns an offered card that nobody takes", async () => {
  play.sendBotsOffline()
  keepAwake(anna)
  keepAwake(ben)
  const card = await openCard(0)
  tap(anna, `${card}/buttons/btnAll`)
  await confirm(anna)
  await play.until("the offer", () => owned("anna", Goods.BlossomCard) === 2)
  // This is 100 seconds more than ten hours, after which the offer has expired and the count goes
  // from 2 back to 3.
  await play.run(36_100, 600)
  await play.until("its return", () => owned("anna", Goods.BlossomCard) === 3)
})

it("keeps an expired offer until its owner is back", async () => {
  play.sendBotsOffline()
  const card = await openCard(0)
  tap(anna, `${card}/buttons/btnAll`)
  await confirm(anna)
  await play.until("the offer", () => owned("anna", Goods.BlossomCard) === 2)
  anna.close()
  // So many deals that the next one removes an expired one.
  const deals = play.world.store.shared<{ status: number; end: number }[]>("moonCards", () => [])
  // The spread makes each copy an object of its own. All of them start from Anna's deal, the first
  // in the list that the world shares.
  deals.push(...Array.from({ length: 200 }, () => ({ ...deals[0]!, status: 1 })))
  // An end of 1 is long past, so Anna's deal and its 200 copies have all expired.
  for (const deal of deals) deal.end = 1
  play.world.command(players.ben, `add ${Goods.BlossomCard} 2`)
  ben.realm.ISN("ActivityAutumnControl").send_24_60(Goods.BlossomCard, CardGift.All)
  // The new deal is the last in the list, and its later end tells it from the aged ones.
  await play.until("Ben's offer", () => deals.at(-1)!.end > 1)
  await enterAs(play, "anna")
  await play.until("the card's return", () => owned("anna", Goods.BlossomCard) === 3)
})

it("updates the number of gifts and requests on a new day", async () => {
  players.anna.data("moonCards").gives = 0
  // The line above changes only the world's state, so the client needs this call before its own
  // count falls to 0.
  anna.realm.ISN("ActivityAutumnControl").send_24_58()
  await play.until("the last gift", () => anna.realm.ISN("ActivityAutumnDataCache").send_times === 0)
  // The clock advances in milliseconds, while DAY is in seconds. The test sends no further
  // request, so the client has to update its count by itself.
  play.time.advance(DAY * 1000)
  await play.until("the next day", () => anna.realm.ISN("ActivityAutumnDataCache").send_times === 2)
})

it("rewards players who invite friends to the festival", async () => {
  players.anna.saved.goods[3] = 200_000
  await play.run(2)
  // The app hides the invitations.
  anna.realm.GlobalDefine.IS_APP = false
  anna.realm.ISN("MainViewModel").openEvent(34)
  const hub = await shown(anna, "ActivityAutumnView")
  tap(anna, `${hub}/btnInvite`)
  const first = `${await shown(anna, "ShareActView")}/scroll/view/content/0`
  tap(anna, `${first}/btnShare`)
  await play.until("the thanks", () => isShown(anna, `${first}/btnClaim/red`))
  tap(anna, `${first}/btnClaim`)
  await play.until("its goods", () => owned("anna", 1043) === 5)
})
