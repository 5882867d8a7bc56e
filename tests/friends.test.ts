import { beforeEach, expect, it } from "vitest"
import type { FriendControl } from "../src/game/people/friend/FriendControl"
import type { Player } from "../world/Player"
import { Habit, type Member } from "../world/people/Member"
import { enterAs } from "./harness/enter"
import { client as anna, enterEachTest, play, player } from "./harness/game"
import { isShown, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const [FRIENDS, REQUESTS, BLOCKED] = [1, 2, 4]
const [ADD, DELETE, BLOCK] = [1, 2, 3]
const ACCEPT = 2
const GOLD = 1
const [WORLD, PRIVATE] = [1, 2]
const TEXT = 1

let ben: TestClient
let players: Record<"anna" | "ben", Player>
enterEachTest()
beforeEach(async () => {
  ben = await enterAs(play, "ben")
  players = { anna: player, ben: play.heroOf("ben") }
  for (const player of Object.values(players)) player.saved.goods[3] = 20_000
  await play.run(2)
})

const idsIn = ({ realm }: TestClient, list: number) =>
  realm
    .ISN("FriendModel")
    .GetListByType(list)!
    .map(({ role_id }) => role_id)

it("makes two players friends who give each other gifts and talk, until one has enough", async () => {
  const [friends, bensFriends] = [anna, ben].map(({ realm }) => realm.ISN("FriendControl")) as [
    FriendControl,
    FriendControl,
  ]
  friends.reqDealFriend(ADD, players.ben.id)
  await play.until("the request", () => idsIn(ben, REQUESTS).length)
  expect(ben.realm.ISN("FriendModel").CheckRed()).toBe(1)
  bensFriends.reqComfirmFriend([{ k: players.anna.id, v: ACCEPT }])
  await play.until("friends", () => idsIn(anna, FRIENDS).length)
  expect([idsIn(ben, FRIENDS), idsIn(ben, REQUESTS)]).toEqual([[players.anna.id], []])

  friends.reqGiveFriendGift(players.ben.id)
  await play.until("the gift", () => ben.realm.ISN("FriendModel").GetFriendGiftNum() === 1)
  const before = players.ben.saved.goods[GOLD] ?? 0
  bensFriends.reqGetFriendGift(players.anna.id)
  await play.until("nothing more to take", () => ben.realm.ISN("FriendModel").GetFriendGiftNum() === 0)
  expect(players.ben.saved.goods[GOLD]! - before).toBe(2000)

  ben.realm.uiMgr.openView("FriendView")
  const favor = `${view("FriendView")}/FriendListView/scroll/view/content/0/favor/txtFavor`
  await play.until("the list of friends", () => textOf(ben, favor) === "0")
  play.world.command(players.anna, `favor ${players.ben.saved.name} 120`)
  await play.until("that they are fonder of each other", () => textOf(ben, favor) === "120")

  const said = ({ realm }: TestClient, partner: number) =>
    realm
      .ISN("ChatDataCache")
      .GetChatInfo(PRIVATE, partner)
      .map(({ content }) => content)
  anna.realm.ISN("ChatControl").reqChatMessage(PRIVATE, TEXT, "Good morning!", players.ben.id)
  anna.realm.ISN("ChatControl").reqChatMessage(WORLD, TEXT, "Hello all", 0)
  await play.until("the words on both sides", () => said(ben, players.anna.id)[0] && said(anna, players.ben.id)[0])
  expect(ben.realm.ISN("ChatDataCache").GetPrivateRed()).toBe(1)
  await play.until("the other words", () => ben.realm.ISN("ChatDataCache").GetChatInfo(WORLD).length)

  bensFriends.reqDealFriend(BLOCK, players.anna.id)
  await play.until("peace", () => idsIn(ben, BLOCKED).length)
  expect([idsIn(ben, FRIENDS), said(ben, players.anna.id)]).toEqual([[], []])
  expect(ben.realm.ISN("ChatDataCache").GetPrivateRed()).toBe(0)
  await play.until("no friend", () => !idsIn(anna, FRIENDS).length)
})

it("shows on another player's card only what can be done with them", async () => {
  const card = view("RoleNoticeView")
  const shownFor = async (id: number) => {
    anna.realm.ISN("FriendControl").reqOtherRoleNotice(id)
    await play.until("the card", () => isShown(anna, card))
    await play.run(0.2)
    const buttons = ["btnBlack", "btnReport", "actions/btnFriend", "actions/btnDelete"]
    const shown = buttons.filter(button => isShown(anna, `${card}/${button}`))
    anna.realm.uiMgr.close("RoleNoticeView")
    await play.run(0.2)
    return shown
  }
  const { cast } = play.world.people
  const near = cast.find(({ saved }) => saved.server_id === players.anna.saved.server_id)!
  const far = cast.find(({ saved }) => saved.server_id !== players.anna.saved.server_id)!
  expect(await shownFor(players.anna.id)).toEqual([])
  expect(await shownFor(near.id)).toEqual(["btnBlack", "btnReport", "actions/btnFriend"])
  expect(await shownFor(far.id)).toEqual(["btnReport"])
  players.anna.data("friend").friends.push(near.id)
  expect(await shownFor(near.id)).toEqual(["btnBlack", "btnReport", "actions/btnDelete"])

  anna.realm.ISN("FriendControl").reqOtherRoleNotice(near.id)
  await play.until("the card", () => isShown(anna, card))
  near.data("friend").friends.push(players.anna.id)
  play.world.answer(near, "friend.friend_deal_c2s", { type: DELETE, target_id: players.anna.id })
  await play.until("that the friendship is over", () => isShown(anna, `${card}/actions/btnFriend`))
  tap(anna, `${card}/btnBlack`)
  await play.run(0.3)
  tap(anna, yes)
  await play.until("nothing more of them", () => idsIn(anna, BLOCKED).includes(near.id))
  expect(isShown(anna, card)).toBe(false)
  expect(await shownFor(near.id)).toEqual(["btnBlack", "btnReport"])
})

it("finds friends among those whom nobody plays", async () => {
  const { cast } = play.world.people
  const isNear = (member: Member) => member.saved.server_id === players.anna.saved.server_id
  const kind = cast.find(member => isNear(member) && member.habits.has(Habit.Accept))!
  anna.realm.ISN("FriendControl").reqDealFriend(ADD, kind.id)
  await play.until("a new friend", () => idsIn(anna, FRIENDS).includes(kind.id))
  play.world.command(players.anna, `people accept ${kind.saved.name}`)
  await play.until("a gift", () => anna.realm.ISN("FriendModel").GetFriendGiftNum() === 1)
})

it("ranks players together with everybody who lives in the realm", async () => {
  const { realm } = anna
  const askFor = (page: number) => realm.ISN("RankControl").reqRankList([{ type: 1001, server: 1, page }])
  askFor(1)
  const record = () => realm.ISN("RankModel").GetRankInfoByType(1001)
  await play.until("the first page", record)
  expect(record()!.my_info).toMatchObject({ belong_id: players.anna.id, score: players.anna.saved.level })
  expect(record()!.rank_list[0]!.score).toBeGreaterThanOrEqual(record()!.rank_list[1]!.score)
  askFor(2)
  await play.until("the next", () => record()!.page === 2)
  expect(record()!.rank_list.map(({ rank }) => rank)).toEqual(record()!.rank_list.map((_, i) => i + 1))
})
