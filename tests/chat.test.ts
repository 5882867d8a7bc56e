/*
 * Plays the chat window with two clients, Anna and Ben, who are connected to the same world. A
 * test opens the window with `open`, sends with `say` and reads the rows with `said`, all through
 * node paths and taps. Nothing happens between these steps unless time passes, so `play.run` lets
 * a span go by and `play.until` waits for a condition. World commands, saved records and each
 * client's caches serve to set up situations and to check what the screen alone doesn't tell.
 */
import { beforeEach, expect, it } from "vitest"
import { Channel, ChatContentType } from "../src/config/contract/chat"
import type { EditBox } from "../src/engine/components/EditBox"
import type { Node } from "../src/engine/Node"
import { ViewType } from "../src/game/people/chat/ChatDefine"
import type { ViewArgs } from "../src/ui/view/enterViews"
import type { Player } from "../world/Player"
import { enterAs, isRunning } from "./harness/enter"
import { client as anna, enterEachTest, play, player, press } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const window = `${view("ChatView")}/container`
const rows = `${window}/content/chatContentView/ScrollView/view/content`
const line = `${window}/input/input`

let ben: TestClient
let players: Record<"anna" | "ben", Player>
// Stands before the hook below because hooks run in the order of their registration, and that one
// already needs `play` and `player`.
enterEachTest()
beforeEach(async () => {
  ben = await enterAs(play, "ben")
  players = { anna: player, ben: play.heroOf("ben") }
  for (const { saved } of Object.values(players)) saved.goods[3] = 20_000
  // Several tests compare the complete list of rows, so a line from any other speaker would make
  // them fail.
  play.sendBotsOffline()
  await play.run(2)
})

async function open(client: TestClient, ...args: ViewArgs<"ChatView">): Promise<void> {
  // Closes what is open and gives it a moment, so that the wait below finds the new window and not
  // one left from an earlier call.
  client.realm.uiMgr.closeAllView(["BattleHubView"])
  await play.run(0.2)
  client.realm.uiMgr.openView("ChatView", ...args)
  await play.until("the chat", () => isShown(client, window))
  await play.run(0.3)
}

/** Returns the texts of the messages on the screen, from top to bottom. */
function said(client: TestClient): string[] {
  // The order of the child nodes needn't be the order on the screen. Rows carry their number as
  // name, which is compared as a number: as text, "10" would come before "9".
  const list = nodeAt(client, rows)!.children.filter(({ active }) => active)
  const order = (a: Node, b: Node) => Number(a.name) - Number(b.name)
  return [...list].sort(order).map(({ name }) => {
    const text = `${rows}/${name}/content/messageContent/content`
    // A row without a visible text, such as a card, yields an empty string instead of being
    // skipped, so indexes into the result still match the rows.
    return isShown(client, text) ? textOf(client, text)! : ""
  })
}

async function say(client: TestClient, text: string): Promise<void> {
  client.realm.shared["engine/input"].typeInto(`${line}/inputField`, text)
  tap(client, `${line}/sendBtn`)
  // Gives the message time to reach the world and come back to both clients, since callers read
  // the rows right afterwards.
  await play.run(0.5)
}

it("lets two players chat in public and in private, until one blocks the other", async () => {
  await open(anna)
  await open(ben)
  await say(anna, "Who comes along?")
  // Ben confirms with the enter key of the field, whereas `say` taps the button, so both ways of
  // sending are covered.
  ben.realm.shared["engine/input"].typeInto(`${line}/inputField`, "I do!")
  part<EditBox>(ben, `${line}/inputField`, "maxLength")!.enter()
  await play.run(0.5)
  expect([said(anna), said(ben)]).toEqual([
    ["Who comes along?", "I do!"],
    ["Who comes along?", "I do!"],
  ])
  expect(textOf(ben, `${line}/inputField`)).toBe("")
  // The same button switches back and forth: the first tap shows the translation, the second the
  // original words.
  const translate = () => tap(ben, `${rows}/0/content/messageContent/bg/translateBtn`)
  translate()
  await play.until("a translation", () => said(ben)[0] === "[en] Who comes along?")
  translate()
  await play.until("the own words", () => said(ben)[0] === "Who comes along?")

  // A private message, while Ben has another channel open.
  anna.realm.uiMgr.close("ChatView")
  // Ben's window stays open on the first tab, so this message can only show up there as a dot
  // until he changes the tab.
  await open(anna, ViewType.Private, players.ben.id)
  await say(anna, "Psst!")
  await play.until("a dot at the tab", () => isShown(ben, `${window}/tab/scrollTab/view/content/1/red`))
  tap(ben, `${window}/tab/scrollTab/view/content/1`)
  const talks = `${window}/content/privateChatView/ScrollView/view/content`
  await play.until("the talk", () => textOf(ben, `${talks}/0/content`) === "Psst!")
  // The dot on the tab is not cleared by the list of talks; the count stays at one until the talk
  // itself is opened.
  expect(textOf(ben, `${talks}/0/noRead`)).toBe("【1】")
  tap(ben, `${talks}/0`)
  await play.until("the words", () => said(ben)[0] === "Psst!")
  await play.until("no dot", () => !isShown(ben, `${window}/tab/scrollTab/view/content/1/red`))
  expect(textOf(ben, `${window}/content/chatContentView/privateTitle`)).toBe(players.anna.saved.name)
  // Messages of the open conversation count as read, however it is left.
  await play.run(2)
  await say(anna, "Are you there?")
  // Leaves the conversation by its tab right after the message arrived, without closing the
  // window.
  tap(ben, `${window}/tab/scrollTab/view/content/0`)
  const last = () => ben.realm.ISN("ChatDataCache").GetChatInfo(Channel.Private, players.anna.id).at(-1)!.time
  // The saved mark is a time for each partner. While there is none, the comparison with undefined
  // is false and the wait goes on.
  await play.until("that it is read", () => players.ben.data("chat").read[players.anna.id]! >= last())
  // Messages that arrive while the chat is closed are unread, even if it was closed on this conversation.
  tap(ben, `${window}/tab/scrollTab/view/content/1`)
  await play.until("the talk", () => isShown(ben, `${talks}/0`))
  await play.run(0.3)
  tap(ben, `${talks}/0`)
  await play.run(0.5)
  ben.realm.uiMgr.close("ChatView")
  // Read marks are times, so the next message has to be later than the last mark to count as
  // unread.
  await play.run(1.5)
  await say(anna, "Hello?")
  await open(ben)
  expect(isShown(ben, `${window}/tab/scrollTab/view/content/1/red`)).toBe(true)
  tap(ben, `${window}/tab/scrollTab/view/content/1`)
  await play.until("the talk", () => isShown(ben, `${talks}/0`))
  await play.run(0.3)
  tap(ben, `${talks}/0`)
  await play.run(0.5)

  // Row 0 is a message from Anna, so its portrait leads to her profile. Blocking her there also
  // removes the conversation, which leaves the list of talks empty.
  tap(ben, `${window}/content/chatContentView/ScrollView/view/content/0/content/playerInfo/head`)
  await press(`${view("RoleNoticeView")}/btnBlack`, ben)
  await press(yes, ben)
  await play.until("the list of talks", () => isShown(ben, `${window}/content/privateChatView/empty`))
})

it("keeps the scroll position when messages arrive, and counts the new ones", async () => {
  const { world } = play
  // Forty lines don't fit on the screen together, which the test needs in order to scroll away
  // from the end.
  for (let i = 0; i < 40; i++) world.command(players.anna, `hear * line ${i}`)
  await open(anna)
  const content = anna.realm.uiMgr.getView("ChatView")!.chatContentView
  await play.until("the last lines", () => said(anna).at(-1) === "line 39")
  content.ScrollToChatItem(5)
  await play.until("older ones", () => said(anna).includes("line 6"))
  // Lets the scrolling come to rest. A snapshot taken while rows still move would differ from the
  // later one even without a new message.
  await play.run(0.5)
  const before = said(anna)
  world.command(players.anna, "hear * news")
  await play.run(0.3)
  expect(said(anna)).toEqual(before)
  const unread = `${window}/content/chatContentView/noReadBtn`
  expect(textOf(anna, `${unread}/Label`)).toBe("New messages: 1")
  // The button is also the way back: it jumps to the newest line and disappears, as nothing is
  // unread any more.
  tap(anna, unread)
  await play.until("the end", () => said(anna).at(-1) === "news")
  expect(isShown(anna, unread)).toBe(false)
})

it("removes the oldest of a thousand messages, but no visible ones", async () => {
  await open(anna)
  const { realm } = anna
  const content = realm.uiMgr.getView("ChatView")!.chatContentView
  const tell = (i: number) => play.world.command(players.anna, `hear * line ${i}`)
  for (let i = 0; i < 1000; i++) {
    tell(i)
    // Lets the client take in the lines in portions of fifty instead of a thousand in one frame.
    if (i % 50 === 0) await play.run(0.1)
  }
  await play.until("a thousand", () => content.chatList.length === 1000)
  content.ScrollToChatItem(500)
  await play.run(1)
  const before = said(anna)
  tell(1000)
  await play.run(0.3)
  expect(said(anna)).toEqual(before)
  expect(content.chatList[1]!.content).toBe(before[0])
  // At the end of the list only the newest hundred are kept.
  content.ScrollToChatItem(2000)
  // The index 2000 is beyond the thousand or so entries, so the call above ends at the last row.
  await play.run(1)
  for (let i = 1001; i < 1600; i++) {
    tell(i)
    if (i % 50 === 0) await play.run(0.1)
  }
  await play.run(0.3)
  // The loop alone adds 599 lines, so a list that was never shortened would be well above this
  // bound.
  expect(content.chatList.length).toBeLessThan(300)
  expect(said(anna).at(-1)).toBe("line 1599")
})

it("shows every type of message and every card, also with invalid data", async () => {
  const { world } = play
  world.command(players.ben, "samples")
  // The text "{" is no valid JSON and the arguments are missing, so a card that parses or indexes
  // its data without a check would throw.
  const odd = { pos: 1, string_list: ["{"], args_list: [] }
  const links = [1, 3, 7, 9, 11, 13, 14, 15, 16, 18, 19, 25, 27].map(type => [{ ...odd, type }])
  const { publish } = await import("../world/features/chat")
  // The last entry is a card message without any link, so even reading the first link finds
  // nothing.
  for (const link of [...links, [{ ...odd, type: 21 }], []])
    publish(players.ben, Channel.World, { type: 3, links: link })
  publish(players.ben, Channel.World, { type: 2, content: "1_9" })
  // Published last as a marker: once it is on the screen, the messages before it have arrived too.
  publish(players.ben, Channel.World, { type: ChatContentType.Conetnt, content: "the end" })
  await open(anna)
  const content = anna.realm.uiMgr.getView("ChatView")!.chatContentView
  // Forgets errors from entering and opening, so that the check below covers just the display of
  // the messages.
  anna.errors.length = 0
  await play.until("the last line", () => said(anna).at(-1) === "the end")
  // Goes from the end towards the top in steps of three, because a row that never comes into view
  // would not be tested. With 20 messages it visits 20, 17 and so on down to 2.
  for (let i = content.chatList.length; i >= 0; i -= 3) {
    content.ScrollToChatItem(i)
    await play.run(0.5)
  }
  expect(anna.errors.filter(text => /Error/.test(text))).toEqual([])

  // For cards the text is the link type: "21" gives one link of type 21. Texts such as "1_1"
  // become NaN and the empty text becomes 0, and both lead to an empty list of links.
  const heightOf = (type: number, text = "", more: object = {}) => {
    const link = Number(text)
    const links = link ? [{ pos: 1, type: link, args_list: [], string_list: [] }] : []
    return content.CalcHeightByIndex({ role_id: 7, type, content: text, links, ext_list: [], ...more } as never)
  }
  const own = { is_my: true }
  expect(heightOf(2, "1_1")).toBe(42 + 90 + 5)
  // Compared with the line above, the time adds 46 and the other picture takes 150 instead of 90,
  // so the row is 243 high instead of 137.
  expect(heightOf(2, "7_2", { timeStr: "10:00" })).toBe(46 + 42 + 150 + 5)
  expect(heightOf(2, "1_1", { ...own, is_block: 1 })).toBe(42 + 90 + 10 + 5)
  expect(heightOf(4)).toBe(42 + 47 + 5)
  expect(heightOf(5)).toBe(42 + 436 + 5)
  // The same card needs 47 in total from another player, but 85 as the player's own.
  expect([heightOf(3, "21"), heightOf(3, "21", own)]).toEqual([42 + 5, 80 + 5])
  // The server's own cards have no sender.
  expect(heightOf(3, "5", { timeStr: "10:00" })).toBe(46 + 112)
})

it("posts the pending card instead of a text", async () => {
  const set = { tabName: "For bosses", skillListStr: "[]" }
  const share = { contentType: 3, linkType: 13, cacheData: set, showString: "[My skills]" }
  await open(ben)
  // The card is the fourth argument. The two before it stay undefined, so the window opens on its
  // default channel without a partner.
  await open(anna, undefined, undefined, share)
  expect(textOf(anna, `${line}/inputField`)).toBe("[My skills]")
  tap(anna, `${line}/sendBtn`)
  const card = `${rows}/0/content/shareContent/SkillTabShare/SkillTabShare`
  // Ben's client has to show the card, which proves that it went through the world and isn't just
  // drawn on Anna's side.
  await play.until("the card", () => isShown(ben, card))
  await play.run(0.3)
  tap(ben, card)
  await play.until("the set", () => isShown(ben, view("SkillTabShareDetailView")))
  anna.realm.uiMgr.close("ChatView")
  await open(anna, undefined, undefined, share)
  // The typed words replace the placeholder in the field, yet the pending card is still what gets
  // posted.
  await say(anna, "Look!")
  await play.run(1)
  await say(anna, "Now a text")
  // Both cards count as empty texts. The third message is a text because sending the second card
  // used it up.
  expect(said(anna)).toEqual(["", "", "Now a text"])

  // Players of other servers can't join a team of this one.
  play.world.command(players.anna, "channel 6")
  await play.run(0.3)
  const team = { contentType: 3, linkType: 3, cacheData: { level: 1, teamID: 1 }, showString: "[My team]" }
  await open(anna, ViewType.Cross, undefined, team)
  tap(anna, `${line}/sendBtn`)
  await play.run(0.5)
  // The field is cleared although nothing is posted, so the refused card doesn't stay pending in
  // the field.
  expect([textOf(anna, `${line}/inputField`), said(anna)]).toEqual(["", []])
})

it("sends a red envelope, and lets another player grab a share", async () => {
  const { world } = play
  // Taken before anything is grabbed, since the test later compares the difference with the amount
  // on the screen. A player without this item has no entry, which counts as 0.
  const before = players.ben.saved.goods[2] ?? 0
  const hasDot = (client: TestClient) => client.realm.ISN("ChatDataCache").GetSendRedBagRed()
  world.command(players.anna, "envelope 1")
  await play.until("the dot", () => hasDot(anna))
  // Ben gets his envelope while he is offline, so his dot has to come from the data of the login
  // and not from a message during play.
  ben.close()
  world.command(players.ben, "envelope 1")
  ben = await enterAs(play, "ben")
  await play.until("the dot after a login", () => hasDot(ben))
  await open(anna)
  tap(anna, `${window}/tab/redBagBtn`)
  const list = view("RedBagListView")
  await play.until("the envelopes", () => isShown(anna, list))
  await play.run(0.3)
  tap(anna, `${list}/tabs/tab1`)
  await play.until("the player's own", () => isShown(anna, `${list}/scroll/view/content/0`))
  await play.run(0.2)
  tap(anna, `${list}/scroll/view/content/0`)
  await play.until("the question", () => isShown(anna, `${view("RedBagSendView")}/btnSend`))
  // Ben opens the list before the envelope is sent, so it must fill up while it is open.
  ben.realm.uiMgr.openView("RedBagListView")
  await play.until("nothing to grab", () => isShown(ben, `${list}/emptyList`))
  tap(anna, `${view("RedBagSendView")}/btnSend`)
  await play.until("the news", () => anna.realm.uiMgr.getView("ChatView")!.curType === ViewType.News)
  await play.until("something to grab", () => isShown(ben, `${list}/scroll/view/content/0`))
  ben.realm.uiMgr.close("RedBagListView")

  await open(ben, ViewType.News)
  const card = `${rows}/0/content/shareContent/redBagShare/redBagShare`
  await play.until("the card", () => isShown(ben, card))
  await play.run(0.2)
  tap(ben, card)
  const result = view("RedBagShowView")
  await play.until("a share", () => isShown(ben, result))
  // The text has one character in front of the number, which has to go before the conversion.
  const own = Number(textOf(ben, `${result}/txtOwn`)!.slice(1))
  expect(players.ben.saved.goods[2]! - before).toBe(own)
  expect(textOf(ben, `${result}/txtShares`)).toBe("1 of 5 shares taken")
  ben.realm.uiMgr.close("RedBagShowView")
  // The card in the open chat must change without the window being opened again.
  await play.until("the mark on the card", () => isShown(ben, `${card}/hasClaimed`))
})

it("shows messages on the main screen that arrived during a fight", async () => {
  const main = ben.realm.uiMgr.getView("MainView")!
  // Hides the main screen as a fight does. The message arrives in the meantime, so the line has to
  // catch up when the screen is visible again.
  main.visible = false
  await open(anna)
  await say(anna, "Good luck!")
  await play.run(1)
  main.visible = true
  const newest = () => textOf(ben, `${view("MainView")}/subRoots/boxRoot/btnChat/txtLine`)
  await play.until("the newest word", () => newest()?.includes("Good"))
})

it("sends a voice message to the channel in which the recording ended", async () => {
  await open(anna)
  await open(ben)
  const { realm } = anna
  const { input } = realm.shared["engine/input"]
  tap(anna, `${line}/changeBtn`)
  await play.run(0.2)
  const talk = nodeAt(anna, `${line}/speedBtn`)!
  // Touches are given in world coordinates, so the position of the button is needed rather than
  // its path.
  const { x, y } = talk.toWorld({ x: 0, y: 0 })
  // Holds the button for a while, then releases it at the given height. Without the second
  // argument the finger is still on the button, and the recording is sent.
  const speak = async (seconds: number, leavesAt = y) => {
    input.touchStart(0, x, y)
    await play.run(seconds)
    input.touchMove(0, x, leavesAt)
    input.touchEnd(0, x, leavesAt)
  }
  // Slides 400 upwards before letting go, which discards the recording. The list checked below
  // therefore holds one message, not two.
  await speak(1, y + 400)
  await speak(3.5)
  // Changes the tab right after the release, while the message may still be on its way. It must
  // arrive in the world channel nevertheless.
  tap(anna, `${window}/tab/scrollTab/view/content/3`)
  await play.run(1)
  const heard = ben.realm.ISN("ChatDataCache").GetChatInfo(Channel.World)
  expect(heard.map(({ type, ext_list }) => [type, ext_list.find(({ field }) => field === 4)?.num])).toEqual([[4, 4]])
  await play.run(0.5)
  tap(ben, `${rows}/0/content/messageContent/voice/left/btnPlay`)
  await play.until("the voice", () => ben.realm.sdkControl.GetIsPlay())
  await play.until("silence", () => !ben.realm.sdkControl.GetIsPlay())
})

it("exchanges messages with customer service", async () => {
  const data = anna.realm.ISN("ChatDataCache")
  play.world.command(players.anna, "service on")
  // Customer service is a private conversation with the fixed partner id 1, so it takes the same
  // path as a talk with a player.
  await open(anna, ViewType.Private, 1)
  await say(anna, "Hello?")
  expect(textOf(anna, `${window}/content/chatContentView/privateTitle`)).toBe(data.GetGmName())
  expect(data.GetNewestPrivateInfo()).toMatchObject({ content: "Hello?" })
  expect(data.GetChatFriendInfoListById(1)!.name).toBe(data.GetGmName())
  anna.realm.uiMgr.close("ChatView")
  // Puts some time between closing the conversation and the reply, so that the reply counts as
  // unread.
  await play.run(2)
  play.world.command(players.anna, "service How can I help?")
  await play.until("a word", () => data.GetVipGmRed() === 1)
  // The unread reply is part of the count for private messages too, not just of the one for
  // customer service.
  expect(data.GetPrivateRed()).toBe(1)
  await open(anna, ViewType.Private, 1)
  await play.until("the words", () => said(anna)[1] === "How can I help?")
  expect(data.GetVipGmRed()).toBe(0)
  await say(anna, "My hat is stuck")
  expect(said(anna)).toEqual(["Hello?", "How can I help?", "My hat is stuck"])
  expect(isShown(anna, `${line}/changeBtn`)).toBe(false)
  // After a lost connection only a message without a reply is put back into the input field.
  player.session!.cut()
  // Leaves enough time to notice the lost connection and enter again.
  await play.run(8)
  expect(textOf(anna, `${line}/inputField`)).toBe("")
  play.world.levers.silent = true
  await say(anna, "Still there?")
  // Ends the silence before the cut, because the client needs replies to connect again.
  play.world.levers.silent = false
  player.session!.cut()
  await play.run(8)
  expect(textOf(anna, `${line}/inputField`)).toBe("Still there?")
  play.world.command(players.anna, "service end")
  await play.until("the end of it", () => !data.GetChatInfo(Channel.Private, 1).length)
})

it("rewards a player whose invite code was entered", async () => {
  const code = () => anna.realm.ISN("CodeInviteDataCache")
  const placeholder = "123456"
  // The cache holds a placeholder until the real code has arrived. Ben would otherwise enter a
  // code that belongs to nobody.
  await play.until("the code", () => code().inviteCode !== placeholder)
  const { uiMgr } = ben.realm
  uiMgr.openView("CodeInputView")
  await play.until("the field", () => isShown(ben, view("CodeInputView")))
  await play.run(0.3)
  ben.realm.shared["engine/input"].typeInto(`${view("CodeInputView")}/EditBox`, code().inviteCode)
  tap(ben, `${view("CodeInputView")}/btnConfirm`)
  await play.until("the invited player", () => code().inviteCount === 1)
  await play.until("the field closed", () => !uiMgr.getOpenView("CodeInputView"))
  expect(code().getRed()).toBe(1)
  anna.realm.uiMgr.openView("CodeInviteView")
  const row = `${view("CodeInviteView")}/root/taskList/view/content`
  await play.until("the milestones", () => isShown(anna, `${row}/0/imgCanGet`))
  await play.run(0.3)
  tap(anna, `${row}/0`)
  await play.until("the reward", () => code().getRed() === 0)
  // One invited player reaches the first milestone only, so the second must not be offered.
  expect(isShown(anna, `${row}/1/imgCanGet`)).toBe(false)
})

it("sends waiting messages after a reconnect, and restores a text that may have been lost", async () => {
  await open(anna)
  const { levers } = play.world
  levers.silent = true
  await say(anna, "lost?")
  await play.run(0.3)
  const box = () => textOf(anna, `${line}/inputField`)
  expect(box()).toBe("")
  // The order matters: the server answers again before the connection is cut, so the text is lost
  // but the reconnect works.
  levers.silent = false
  player.session!.cut()
  await play.run(0.3)
  expect(box()).toBe("lost?")
  // Goes past the input field, which still holds the restored text. The request is made while the
  // connection is down and has to wait for the next one.
  anna.realm.ISN("ChatControl").reqChatMessage(Channel.World, ChatContentType.Conetnt, "waits")
  await play.until("the next line", () => isRunning(anna))
  await play.run(1)
  expect(said(anna)).toContain("waits")
  // The server has received the text: the input field must be cleared.
  anna.realm.ISN("ChatControl").reqChatMessage(Channel.World, ChatContentType.Conetnt, "lost?")
  await play.until("an empty line", () => !box())
})
