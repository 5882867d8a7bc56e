/*
 * Checks what two players learn of each other before and after one blocks the other. Requests go
 * straight to the world, or to the handler of the moments service, without a tap on a screen. What
 * reaches Anna is taken from a spy on her `send`, or from the reply to something she reads. The
 * ways to reach her are kept in one table, which runs once before the block and once after it. The
 * other tests cover the opposite direction and the one exception, for spouses.
 */
import { beforeEach, expect, it, vi } from "vitest"
import { Goods } from "../build/generated/goods"
import { Texts } from "../build/generated/texts"
import { deployment } from "../src/base/deployment"
import { md5 } from "../src/base/md5"
import { ActivityType } from "../src/config/contract/activities"
import { Channel, ChatLinkType } from "../src/config/contract/chat"
import { CropState } from "../src/config/contract/farm"
import { FriendDealType } from "../src/config/contract/friends"
import { ItemIdDefine } from "../src/config/contract/goods"
import { MarryRelationState } from "../src/config/contract/marriage"
import { FeedOrder } from "../src/config/contract/moments"
import { CardGift } from "../src/config/contract/moonCards"
import { startNow } from "../world/activities"
import { createCrop } from "../world/farm/crops"
import { say, sendCard } from "../world/features/chat"
import { foundBy } from "../world/features/friend"
import { answerMoments, momentsAddress } from "../world/http/moments"
import type { Player } from "../world/Player"
import { player as anna, enterEachTest, play } from "./harness/game"

// Has to come before the hook below, which already needs the world and Anna; such hooks run in the
// order in which they are registered.
enterEachTest()

let ben: Player
beforeEach(() => {
  play.sendBotsOffline()
  ben = play.world.addHero("benedict")
  // The other goods are kept, and only the experience is set. Both heroes get the same level, so a
  // difference in level can't explain a refusal.
  for (const { saved } of [anna, ben])
    Object.assign(saved, { level: 20, goods: { ...saved.goods, [ItemIdDefine.Experience]: 20_000 } })
})

/**
 * Anna blocks him by the request for it, not by a change to her saved data, so whatever the world
 * does along with a block happens here too.
 */
const blockBen = () =>
  play.world.answer(anna, "friend.friend_deal_c2s", { type: FriendDealType.AddBlack, target_id: ben.id })

/** Sends a request to the moments service and returns the data of its reply, or {} if it is refused. */
function askMoments(player: Player, name: string, fields: object): { id?: number; moments?: object[] } {
  // The order of the fields counts, because the signature joins the values as they stand. For role
  // 7, the moment "Hello" and time 100 it covers "7Hello100" and then the key. The time must stay
  // last, and the signature itself is added only afterwards.
  const signed = { role_id: player.id, ...fields, time: play.world.seconds() }
  const sign = md5(Object.values(signed).join("") + deployment.momentsKey)
  // Only the path is used: the handler is called directly and nothing goes over the network.
  const { pathname } = new URL(`${momentsAddress(player)}/pyq/${name}`)
  const reply = answerMoments(play.world, pathname, new URLSearchParams(), JSON.stringify({ ...signed, sign }))
  return reply!.body ? JSON.parse(String(reply!.body)).data : {}
}

/** The ways in which Ben can reach Anna. They return what she reads afterwards, unless it is sent to her. */
const ways: Readonly<Record<string, () => unknown>> = {
  "a line in the World channel": () => say(ben, "Hello all"),
  "a private message": () => say(ben, "Hello", anna),
  "a friend request": () =>
    play.world.answer(ben, "friend.friend_deal_c2s", { type: FriendDealType.AddFriend, target_id: anna.id }),
  "a call against a thief"() {
    const { Farm_seed } = play.world.tables
    // The thief is a bot, so a message that names Ben does so as the owner of the field.
    const robber = play.world.people.bots[0]!.id
    const grown = createCrop(ben, Farm_seed.rows[0]!.id, play.world.seconds())
    // The theft is written straight into Ben's land, and the request below repeats its land, crop
    // and robber.
    ben.data("farm").lands[1] = { ...grown, state: CropState.STEALING, robber }
    const request = { target_id: anna.id, land_id: 1, crop_id: grown.id, robber_id: robber }
    play.world.answer(ben, "home.home_farm_robber_share_c2s", request)
  },
  "a moon card": () =>
    play.world.answer(ben, "act.act_card_send_c2s", {
      card_id: Goods.BlossomCard,
      type: CardGift.One,
      role_id: anna.id,
      id: 0,
    }),
  "a request for a moon card": () =>
    play.world.answer(ben, "act.act_card_ask_c2s", { card_id: Goods.BlossomCard, type: 1, role_id: anna.id }),
  "an invitation to the partner festival": () =>
    play.world.answer(ben, "act.act_tanabata_ask_teammate_c2s", { role_id: anna.id }),
  "flowers in the partner festival"() {
    // Flowers from the round before the block would still stand in the history and name Ben, so
    // each round starts with an empty list.
    anna.edition("partners", ActivityType.Qixi).received = []
    play.world.answer(ben, "act.act_tanabata_give_flower_c2s", {
      role_id: anna.id,
      flower_id: Goods.GardenRose,
      num: 1,
    })
    play.world.answer(anna, "act.act_tanabata_flower_history_c2s", { type: 2, page: 1 })
  },
  "a post in the moments"() {
    askMoments(ben, "moment", { moment: "Hello" })
    // Ben's post isn't sent to Anna; she has to fetch it, so what she reads is returned.
    return askMoments(anna, "get_hot_moments", { page: 1, page_size: 20, label: FeedOrder.New })
  },
  "a comment on a post"() {
    const { id } = askMoments(anna, "moment", { moment: "A quiet day" })
    askMoments(ben, "moment_discuss", { moment_id: id, discuss: "Hello" })
    const page = { page: 1, page_size: 20 }
    // The comment could show up in two places, in the list of comments and with the post itself,
    // so both are read.
    return [
      askMoments(anna, "get_discuss", { id, ...page }),
      askMoments(anna, "get_moment", { target_id: anna.id, ...page }),
    ]
  },
}

it("sends a player nothing that names a blocked player", () => {
  const { world } = play
  for (const event of [ActivityType.Autumn, ActivityType.Qixi]) startNow(world, event, 7)
  // Two of each, one for every round. After the block Ben still has one to send, so silence can't
  // be due to a lack of goods.
  Object.assign(ben.saved.goods, { [Goods.BlossomCard]: 2, [Goods.GardenRose]: 2 })
  const sent = vi.spyOn(anna, "send")
  // The word boundaries keep an id from matching inside a longer one: 12 is not found in 120.
  const naming = new RegExp(`\\b(${ben.id}|${ben.saved.name})\\b`)
  /** Returns what Anna receives and reads that names Ben. */
  const heardAfter = (act: () => unknown) => {
    // Forgets what earlier ways have sent, so that each result belongs to one way alone.
    sent.mockClear()
    const read = act()
    // A way without a return value counts as empty text, which can't name Ben.
    return [...sent.mock.calls, read ?? ""].map(message => JSON.stringify(message)).filter(text => naming.test(text))
  }
  const open = () => Object.keys(ways).filter(way => heardAfter(ways[way]!).length)
  // Each way must work before the block; otherwise its silence afterwards would prove nothing.
  expect(open()).toEqual(Object.keys(ways))
  blockBen()
  expect(open()).toEqual([])

  // What he sent before is gone, too.
  expect(heardAfter(() => world.entered(anna))).toEqual([])
  const history = { channel: Channel.World, target_id: 0 }
  expect(heardAfter(() => world.answer(anna, "chat.chat_history_c2s", history))).toEqual([])
  expect(heardAfter(() => world.answer(anna, "act.act_card_info_c2s", {}))).toEqual([])
})

it("hides a player's posts and presence from whom the player has blocked", () => {
  const { id } = askMoments(anna, "moment", { moment: "A quiet day" })
  // Ben follows Anna first, so that the count of 0 followers at the end shows that the block has
  // removed him.
  askMoments(ben, "subscrib", { target_id: anna.id, opt: 1 })
  const read = () => askMoments(ben, "get_moment", { target_id: anna.id, page: 1, page_size: 20 }).moments
  expect([read(), foundBy(ben, anna.saved.name)]).toMatchObject([[{ id }], [{ is_online: 1 }]])
  blockBen()
  // To Ben, Anna seems to have been away since her account was created, which tells him nothing
  // about when she was really there.
  const away = { is_online: 0, offline_time: anna.saved.created }
  expect([read(), foundBy(ben, anna.saved.name)]).toMatchObject([[], [away]])
  // An empty object is how askMoments reports a refusal.
  expect(askMoments(ben, "moment_discuss", { moment_id: id, discuss: "Hello" })).toEqual({})
  expect(askMoments(ben, "moment_like", { moment_id: id, act: 1 })).toEqual({})
  expect(askMoments(anna, "get_role", { target_id: anna.id })).toMatchObject({ fan_num: 0, new_fan_num: 0 })
})

it("delivers only one message of a blocked spouse: the request for a divorce", () => {
  const { world } = play
  // Sent before the block, so that the count at the end can show whether older messages are left
  // out as well.
  say(ben, "Good morning", anna)
  world.command(anna, `bond ${MarryRelationState.Married} ${ben.saved.name}`)
  blockBen()
  // The spy comes after the wedding and the block, whose own messages would otherwise disturb the
  // check that nothing was sent.
  const sent = vi.spyOn(anna, "send")
  const heard = (wanted: string) => sent.mock.calls.flatMap(([name, body]) => (name === wanted ? [body] : []))
  say(ben, "Talk to me", anna)
  expect(sent).not.toHaveBeenCalled()
  sendCard(ben, anna, { type: ChatLinkType.DivoreApply, args_list: [], string_list: [] }, Texts.ADate)
  const card = { role_id: ben.id, links: [{ type: ChatLinkType.DivoreApply }] }
  // The client counts only messages of partners that it knows.
  expect(heard("chat.chat_friend_info_list_s2c")).toMatchObject([{ friend_info_list: [{ role_id: ben.id }] }])
  expect(heard("chat.chat_message_s2c")).toMatchObject([{ chat_info: card }])

  sent.mockClear()
  world.entered(anna)
  // Ben has sent three messages, one before the block and two after it. On entering again Anna
  // finds 1, the request for a divorce.
  expect(heard("chat.chat_friend_info_list_s2c")).toMatchObject([{ friend_info_list: [{ num: 1, chat_info: card }] }])
})
