/*
 * Drives the friends, chat, player card and ranking windows of test clients in one shared world,
 * and checks both what a client shows and what the world has saved. The shared harness enters anna
 * for each test, and a hook adds ben. Helpers open a tab, press nodes by their path and read lists
 * from a client's own models. A change needs simulated time to travel between world and clients,
 * so actions are followed by a wait on a condition before the next check. Steps within a test
 * build on the state left by earlier ones, so their order matters.
 */
import { beforeEach, expect, it } from "vitest"
import { Channel } from "../src/config/contract/chat"
import { FriendDealType, FriendListType } from "../src/config/contract/friends"
import { ItemIdDefine } from "../src/config/contract/goods"
import type { ScrollView } from "../src/engine/components/ScrollView"
import type { Sprite } from "../src/engine/components/Sprite"
import { PanelTabType } from "../src/ui/view/PanelTabType"
import type { Player } from "../world/Player"
import { type Bot, Habit } from "../world/people/Bot"
import { enterAs } from "./harness/enter"
import { client as anna, enterEachTest, play, player, press } from "./harness/game"
import { isShown, part, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let ben: TestClient
/**
 * World-side records, in contrast to the client handles `anna` and `ben`. Saved data is checked
 * through these, displayed data through the clients.
 */
let players: Record<"anna" | "ben", Player>
// Has to stand above the hook below, which reads `play` and `player` when it runs.
enterEachTest()
beforeEach(async () => {
  ben = await enterAs(play, "ben")
  players = { anna: player, ben: play.heroOf("ben") }
  for (const { saved } of Object.values(players)) saved.goods[3] = 20_000
  await play.run(2)
})

/**
 * Reads the client's model, not the world's data, so an id appears here only once the client knows
 * of the change. An empty list has length 0, which keeps a `play.until` waiting.
 */
const idsIn = ({ realm }: TestClient, list: number) =>
  realm
    .ISN("FriendModel")
    .GetListByType(list)!
    .map(({ role_id }) => role_id)

/** Opens a tab of the friends window and returns the window's path. */
async function openTab(client: TestClient, tab: number): Promise<string> {
  client.realm.uiMgr.openView("FriendView")
  // The number of the tab is also the name of its node, so values of PanelTabType can go straight
  // into the path.
  await press(`${view("FriendView")}/tab/scrollTab/view/content/${tab}`, client)
  return view("FriendView")
}

/** Searches a player by name and sends a friend request. */
async function requestFriendship(client: TestClient, { saved }: Player): Promise<void> {
  const page = `${await openTab(client, PanelTabType.Friend_Recommend)}/FriendRecommendView`
  client.realm.shared["engine/input"].typeInto(`${page}/nodeSearch/EditBox`, saved.name)
  await press(`${page}/nodeSearch/btnSearch`, client)
  // Row 0 may still hold another player until the search is answered, and pressing then would send
  // the request to the wrong one. The space after the name rules out longer names: "ben " doesn't
  // match "benny 5".
  await play.until(saved.name, () =>
    textOf(client, `${page}/scroll/view/content/0/txtName`)?.startsWith(`${saved.name} `),
  )
  await press(`${page}/scroll/view/content/0/ok_btn`, client)
}

async function say(client: TestClient, text: string): Promise<void> {
  // Types into whichever channel the chat window has selected, so callers must open the window and
  // choose the tab first.
  const line = `${view("ChatView")}/container/input/input`
  await play.until("the chat", () => isShown(client, line))
  client.realm.shared["engine/input"].typeInto(`${line}/inputField`, text)
  await press(`${line}/sendBtn`, client)
}

it("lets two players become friends, exchange gifts and chat, until one blocks the other", async () => {
  await requestFriendship(anna, players.ben)
  await play.until("the request", () => idsIn(ben, FriendListType.FriendRequest).length)
  expect(ben.realm.ISN("FriendModel").CheckRed()).toBe(1)
  const requests = `${await openTab(ben, PanelTabType.Friend_Request)}/FriendRequestView`
  await press(`${requests}/scroll/view/content/0/ok_btn`, ben)
  await play.until("friends", () => idsIn(anna, FriendListType.FriendList).length)
  // Accepting has to do both: add anna to ben's friends and remove her request.
  expect([idsIn(ben, FriendListType.FriendList), idsIn(ben, FriendListType.FriendRequest)]).toEqual([
    [players.anna.id],
    [],
  ])

  const friend = `${await openTab(anna, PanelTabType.Friend_List)}/FriendListView/scroll/view/content/0`
  // Looks the sprite up again on each call, so the answer stays right even if the row has been
  // rebuilt in between.
  const isGrey = () => part<Sprite>(anna, `${friend}/btnGift`, "grey")!.grey
  expect(isGrey()).toBe(false)
  await press(`${friend}/btnGift`)
  await play.until("the gift", () => ben.realm.ISN("FriendModel").GetFriendGiftNum() === 1)
  expect(isGrey()).toBe(true)
  // Gold may be absent from the saved goods, hence the 0. Measuring the difference keeps the check
  // independent of what ben already owned.
  const before = players.ben.saved.goods[ItemIdDefine.Gold] ?? 0
  await openTab(ben, PanelTabType.Friend_List)
  // `friend` was built for anna's window, but a path names no client, and ben's single friend is
  // in row 0 as well. His press takes the waiting gift, so the count falls from 1 to 0.
  await press(`${friend}/btnGift`, ben)
  await play.until("nothing more to take", () => ben.realm.ISN("FriendModel").GetFriendGiftNum() === 0)
  expect(players.ben.saved.goods[ItemIdDefine.Gold]! - before).toBe(2000)
  ben.realm.uiMgr.close("GoodsGetView")
  // A new day resets the gifts while the window is open.
  players.anna.data("friend").given = []
  // Calls the daily hook for anna alone, without moving the clock. `given` is emptied first, so
  // the hook already finds it empty.
  play.world.feature("friend").onNewDay!(players.anna, false)
  await play.until("a gift to give", () => !isGrey())

  const favor = `${friend}/favor/txtFavor`
  // Seeing "0" first proves that the row is there, so the later "120" can only come from the
  // command, with ben's window open all the time.
  await play.until("the list of friends", () => textOf(ben, favor) === "0")
  play.world.command(players.anna, `favor ${players.ben.saved.name} 120`)
  await play.until("the new favor", () => textOf(ben, favor) === "120")

  // `partner` is the other side of the conversation: ben's messages are looked up with anna's id,
  // and anna's with ben's.
  const said = ({ realm }: TestClient, partner: number) =>
    realm
      .ISN("ChatDataCache")
      .GetChatInfo(Channel.Private, partner)
      .map(({ content }) => content)
  await press(`${friend}/head`)
  await press(`${view("RoleNoticeView")}/actions/btnChat`)
  await say(anna, "Good morning!")
  await play.until("the message on both sides", () => said(ben, players.anna.id)[0] && said(anna, players.ben.id)[0])
  expect(ben.realm.ISN("ChatDataCache").GetPrivateRed()).toBe(1)
  // Leaves the private conversation. Without this tap the next text would go to ben alone instead
  // of the public channel.
  await press(`${view("ChatView")}/container/tab/scrollTab/view/content/0`)
  await say(anna, "Hello all")
  await play.until("the public message", () => ben.realm.ISN("ChatDataCache").GetChatInfo(Channel.World).length)

  await press(`${friend}/head`, ben)
  await press(`${view("RoleNoticeView")}/btnBlack`, ben)
  await press(yes, ben)
  await play.until("the blocked player", () => idsIn(ben, FriendListType.FriendBlack).length)
  // Blocking clears the friendship and the private conversation together, and the private count
  // falls back from 1 to 0 with them.
  expect([idsIn(ben, FriendListType.FriendList), said(ben, players.anna.id)]).toEqual([[], []])
  expect(ben.realm.ISN("ChatDataCache").GetPrivateRed()).toBe(0)
  await play.until("the end of the friendship", () => !idsIn(anna, FriendListType.FriendList).length)
  // Requests to a player who has blocked the sender aren't delivered, and can be sent again later.
  await requestFriendship(anna, players.ben)
  expect(players.ben.data("friend").requests).toEqual([])
  ben.realm.ISN("FriendControl").reqDealFriend(FriendDealType.DelBlack, players.anna.id)
  // Waits on the world's record instead of ben's list, because the next request mustn't arrive
  // while anna is still in `blocked`.
  await play.until("the unblocked player", () => !players.ben.data("friend").blocked.length)
  await requestFriendship(anna, players.ben)
  await play.until("the new request", () => players.ben.data("friend").requests.length)
})

it("shows only the possible actions on another player's card", async () => {
  const card = view("RoleNoticeView")
  // Returns the visible ones of four buttons, in the order of the array and not of the screen,
  // which the expected lists below follow.
  const shownFor = async (id: number) => {
    anna.realm.ISN("FriendControl").reqOtherRoleNotice(id)
    await play.until("the card", () => isShown(anna, card))
    await play.run(0.2)
    const buttons = ["btnBlack", "btnReport", "actions/btnFriend", "actions/btnDelete"]
    const shown = buttons.filter(button => isShown(anna, `${card}/${button}`))
    anna.realm.uiMgr.close("RoleNoticeView")
    // Lets the card disappear, as the wait of the next call could otherwise be met by the card
    // that is still closing.
    await play.run(0.2)
    return shown
  }
  const { bots } = play.world.people
  // The two bots differ in whether they share anna's server: the far one can be reported, but
  // neither befriended nor blocked.
  const near = bots.find(({ saved }) => saved.server_id === players.anna.saved.server_id)!
  const far = bots.find(({ saved }) => saved.server_id !== players.anna.saved.server_id)!
  expect(await shownFor(players.anna.id)).toEqual([])
  expect(await shownFor(near.id)).toEqual(["btnBlack", "btnReport", "actions/btnFriend"])
  expect(await shownFor(far.id)).toEqual(["btnReport"])
  // One side is enough for the card: with the bot in anna's own list, the delete button replaces
  // the friend button.
  players.anna.data("friend").friends.push(near.id)
  expect(await shownFor(near.id)).toEqual(["btnBlack", "btnReport", "actions/btnDelete"])

  anna.realm.ISN("FriendControl").reqOtherRoleNotice(near.id)
  await play.until("the card", () => isShown(anna, card))
  // Adds the missing half of the friendship, then handles a request as if the bot had sent it. The
  // card is open meanwhile and has to swap its buttons by itself.
  near.data("friend").friends.push(players.anna.id)
  play.world.answer(near, "friend.friend_deal_c2s", { type: FriendDealType.DelFriend, target_id: players.anna.id })
  await play.until("the end of the friendship", () => isShown(anna, `${card}/actions/btnFriend`))
  tap(anna, `${card}/btnBlack`)
  await play.run(0.3)
  tap(anna, yes)
  await play.until("the blocked player", () => idsIn(anna, FriendListType.FriendBlack).includes(near.id))
  expect(isShown(anna, card)).toBe(false)
  expect(await shownFor(near.id)).toEqual(["btnBlack", "btnReport"])
})

it("makes friends with a bot", async () => {
  const { bots } = play.world.people
  const isNear = (member: Bot) => member.saved.server_id === players.anna.saved.server_id
  // No client plays the bot, so the test needs one whose habits include accepting, or the wait for
  // the new friend would run out.
  const kind = bots.find(member => isNear(member) && member.habits.has(Habit.Accept))!
  await requestFriendship(anna, kind)
  await play.until("a new friend", () => idsIn(anna, FriendListType.FriendList).includes(kind.id))
  // Each call handles one pending request of the bot.
  for (const _ of [1, 2]) {
    play.world.command(players.anna, `people accept ${kind.saved.name}`)
    await play.run(1)
  }
  expect(anna.realm.ISN("FriendModel").GetFriendGiftNum()).toBe(1)
})

it("ranks players together with bots", async () => {
  anna.realm.uiMgr.openView("RankView")
  // Gives nothing until the first page has arrived, so it can serve as the condition of the wait
  // itself.
  const record = () => anna.realm.ISN("RankModel").GetRankInfoByType(1001)
  await play.until("the first page", record)
  expect(record()!.my_info).toMatchObject({ belong_id: players.anna.id, score: players.anna.saved.level })
  expect(record()!.rank_list[0]!.score).toBeGreaterThanOrEqual(record()!.rank_list[1]!.score)
  await play.run(0.5)
  part<ScrollView>(anna, `${view("RankView")}/content/rankList`, "inertia")!.scrollToBottom()
  await play.until("the next", () => record()!.page === 2)
  // The second page has to be appended to the first without gaps or repeats: three rows would need
  // the ranks 1, 2, 3.
  expect(record()!.rank_list.map(({ rank }) => rank)).toEqual(record()!.rank_list.map((_, i) => i + 1))
})
