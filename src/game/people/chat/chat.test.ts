/*
 * Tests `ChatDataCache` without a server or a screen. Stubs stand in for the controllers, settings
 * and views it asks for; `hear` delivers messages as the server would, `sent` and `tips` record
 * what the cache posts and shows, and `reds` holds the red dots. Each test gets a new cache, but
 * `sent`, `tips` and `shownChat` last for the whole file, so a test should take out what it has
 * sent.
 */
import { beforeEach, expect, test } from "vitest"
import type { ChatInfo, ChatLink, KfMsg, RedBagInfo } from "../../../../build/generated/messages"
import { DAY } from "../../../base/seconds"
import { Channel, ChatLinkType } from "../../../config/contract/chat"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { nodePlatform } from "../../../engine/node/nodePlatform"
import { setPlatform } from "../../../engine/platform"
import { reds, setUpFeature } from "../../shared/testing/setUpFeature"
import { ChatDataCache } from "./ChatDataCache"
import { ViewType } from "./ChatDefine"

const ME = 100
const { World, Private } = Channel

setUpFeature({})
setPlatform(nodePlatform())
// A fixed time, so that the ages and expiry times below don't depend on the clock.
TimeUtil.serverTime = 1_900_000_000
const sent: unknown[][] = []
const tips: string[] = []
Object.assign(ISInclude, {
  ChatControl: class {
    reqChatHistory = () => {}
    /**
     * `push` returns the new length, so the stub records the arguments and reports success.
     */
    reqChatMessage = (...message: unknown[]) => sent.push(message) > 0
  },
  MessageView: class {
    showFlyTip = (text: string) => tips.push(text)
  },
  GameSetting: class {
    Get = () => 0
    set = () => {}
  },
  PayDataCache: class {
    GetRechargeInfo = () => ({ total_money: 0 })
  },
})
const role = { GetRoleId: () => ME, GetLevel: () => 10, HasGuild: () => true, GetHeadUrl: () => "" }
Object.assign(ISN("RoleDataCache"), role, { getClientData: () => undefined, getClientDataByNum: () => 0 })
/**
 * Reads the variable at each call, so a test can open a chat window by assigning `shownChat`.
 */
const shown = () => shownChat
Object.assign(globalThis, { roleControl: { send_3_29() {} }, uiMgr: { getOpenView: shown, GetTopOpenView: shown } })

/**
 * Has just the fields that these tests need, hence the cast.
 */
const said = (role_id: number, content: string, time = 1, links: ChatLink[] = []) =>
  ({ role_id, content, time, links, ext_list: [], head: {}, name: `N${role_id}` }) as unknown as ChatInfo
/**
 * In private messages `target_id` is the receiver: `ME` for a partner's message, the partner's id
 * for an own one.
 */
const hear = (channel: Channel, target_id: number, chat_info: ChatInfo) =>
  cache.InsertNewMsg({ channel, target_id, chat_info })
/**
 * An entry of the server's partner list. `num` is the number of unread messages it reports.
 */
const partner = (role_id: number, num = 0) => ({
  role_id,
  num,
  head: { url: "", frame_id: 0 },
  name: "",
  is_online: 1,
  history_read_time: 0,
  chat_info: said(role_id, "before"),
})

let cache: ChatDataCache
/**
 * No hook resets this. The test of shared fights sets it, and it stays set for the tests after it.
 */
let shownChat: { chatContentView: object } | undefined
beforeEach(() => {
  // A new class for each test, so that `ISN` creates a cache without the messages of the test
  // before.
  ISInclude.ChatDataCache = class extends ChatDataCache {}
  cache = ISN("ChatDataCache")
})

test("a new message removes at most one old message", () => {
  // A full list, newest first, with the times 150 down to 1.
  const chat_history = Array.from({ length: 150 }, (_, i) => said(7, String(i), 150 - i))
  cache.UpdateChatHistoryMessage({ channel: World, target_id: 0, chat_history })
  hear(World, 0, said(7, "new", 200))
  const list = cache.GetChatInfo(World)
  // The cache keeps the oldest message first. The one with time 1 made room, so the list starts
  // with time 2.
  expect([list.length, list[0]!.time, list.at(-1)!.content]).toEqual([150, 2, "new"])
})

test("counts unread messages of known partners, except for the conversation on the screen", () => {
  // New partners are only added by the server's list.
  hear(Private, ME, said(7, "Hello"))
  expect(cache.GetPrivateRed()).toBe(0)
  cache.UpdateChatFriendInfoList({ friend_info_list: [partner(7, 1), partner(8, 2)] })
  hear(Private, ME, said(7, "Are you there?"))
  hear(Private, 7, said(ME, "Yes"))
  // The list reports 1 + 2, and "Are you there?" adds one. The own answer doesn't count.
  expect([cache.GetPrivateRed(), reds.chat_red]).toEqual([4, 4])
  // "Hello" is kept although its sender was unknown when it came.
  expect(cache.GetChatInfo(Private, 7).map(({ content }) => content)).toEqual(["Hello", "Are you there?", "Yes"])

  cache.SetChatTarget(7)
  cache.ReadChat({ target_id: 7, history_read_time: 9 })
  hear(Private, ME, said(7, "Good"))
  cache.SetChatTarget()
  cache.ReadChat({ target_id: 7, history_read_time: 9 })
  // The messages of 7 are read, including "Good", which came while the conversation was open. The
  // 2 of partner 8 remain.
  expect(cache.GetPrivateRed()).toBe(2)
  // The player left the conversation with 8 before its history arrived.
  cache.UpdateChatHistoryMessage({ channel: Private, target_id: 8, chat_history: [said(8, "before")] })
  expect(cache.GetPrivateRed()).toBe(2)
  // Blocking a partner also takes their unread messages out of the count.
  cache.RemoveFriendDataByBlack(8)
  expect([cache.GetPrivateRed(), reds.private_red]).toEqual([0, 0])
})

// Both ways must remove earlier messages of player 7 and leave those of others alone.
test.each([
  ["banned", () => cache.UpdateBanRoleList({ role_id: [{ k: 7, v: 1 }] })],
  ["blocked", () => cache.RemoveFriendDataByBlack(7)],
])("removes the messages of %s players", (_, remove) => {
  hear(World, 0, said(7, "Buy gold"))
  hear(World, 0, said(8, "Hello"))
  remove()
  expect(cache.GetChatInfo(World).map(({ role_id }) => role_id)).toEqual([8])
})

test("shows tabs for opened channels and during weddings", () => {
  // These four tabs are there before the server has opened any channel.
  expect(cache.getChannelList()).toEqual([ViewType.World, ViewType.Private, ViewType.Guild, ViewType.News])
  cache.initChannelList([Channel.Cross, Channel.Marry])
  // The wedding tab also depends on this temporary state. It comes last, while Cross comes first.
  cache.SetOpenTempViewTypeState(ViewType.Marry, true)
  expect(cache.getChannelList()).toEqual([
    ViewType.Cross,
    ViewType.World,
    ViewType.Private,
    ViewType.Guild,
    ViewType.News,
    ViewType.Marry,
  ])
  // Takes the Cross tab away again and leaves the others in their order.
  cache.updateChannelList(1, Channel.Cross)
  expect(cache.getChannelList()).toEqual([
    ViewType.World,
    ViewType.Private,
    ViewType.Guild,
    ViewType.News,
    ViewType.Marry,
  ])
})

// A number without a suffix is completed with `_1`. Of these examples, `3_2` has twice the width
// of the others.
test.each([
  ["7", "7_1", 60],
  ["3_2", "3_2", 120],
  ["1_9", "1_9", 60],
])("returns the picture and size of emoticon %s", (content, icon, width) => {
  expect(cache.GetFaceIconByContent(content)).toMatchObject([icon, { width }])
})

test("shares a fight in the World channel, own side first, and shows a tip if the channel isn't open", () => {
  const fighter = (id: number) => ({ id, power: id * 10, job: id + 1000, name: `N${id}` })
  const fight = { atk_role: fighter(7), def_role: fighter(ME), win_id: 7, vid: 55 }
  // A quick second tap posts no second card.
  for (const _ of "12") cache.SendShareData(ChatLinkType.PvpShare, fight, Channel.Guild, 9)
  const [channel, , , target, [link]] = sent.pop() as [Channel, number, string, number, ChatLink[]]
  expect([channel, target]).toEqual([World, 0])
  // The own player comes first although 7 attacked: id 100 has the power 1000 and the job 1100, id
  // 7 has 70 and 1007.
  expect(link).toMatchObject({ args_list: [55, 2, 1000, 70, 1100, 1007, 0, 0, 0], string_list: ["N100", "N7"] })
  cache.SendShareData(ChatLinkType.PvpShare, { win_id: 7, vid: 55 }, World)
  // The one card was taken out above, so neither the second tap nor this incomplete fight has
  // posted another.
  expect(sent).toEqual([])
  expect(tips).toHaveLength(1)
  shownChat = { chatContentView: { isActive: true, channel: World, targetId: 0 } }
  // A new `vid`, so this isn't a repetition. With World on the screen the card is sent and the
  // number of tips stays at 1.
  cache.SendShareData(ChatLinkType.PvpShare, { ...fight, vid: 56 }, World)
  expect([sent.splice(0).length, tips.length]).toEqual([1, 1])
})

test("sends the names of a wedding invitation as texts and restores their positions", () => {
  const data = { type: 2, selfName: "Ida", loverName: "Odo", time: "20:00" }
  cache.SendShareData(ChatLinkType.WeddingInvite, data, World)
  const links = sent.pop()![4] as ChatLink[]
  // Just the number stays in `args_list` for the way to the server; the names travel in
  // `string_list`.
  expect(links[0]!.args_list).toEqual([2])
  hear(World, 0, said(7, "", 1, links))
  // The receiver gets the names back behind the kind, where the card's class reads them, and the
  // time alone in `string_list`.
  expect(cache.GetChatInfo(World)[0]!.links[0]).toMatchObject({ args_list: [2, "Ida", "Odo"], string_list: ["20:00"] })
})

/**
 * `left` is the number of seconds until the envelope expires.
 */
const envelope = (id: number, state = 2, left = 60) =>
  ({ id, state, cfg_id: 1, expiry_time: TimeUtil.serverTime + left }) as RedBagInfo

test("shows no red dot for envelopes that have run out", () => {
  // With 0 seconds left the expiry time equals the server's time, which already counts as run out.
  cache.UpdateRedBagInfo({ send_list: [], grab_list: [envelope(1, 2, 0)] })
  cache.UpdateRedBagPop({ type: 1, red: envelope(2, 1, 0) })
  expect(cache.GetRedBagRed()).toBe(0)
})

test("shows a red dot only for new envelopes after the list was opened once", () => {
  cache.UpdateRedBagInfo({ send_list: [], grab_list: [envelope(1)] })
  expect([cache.GetGrabRedBagRed(), reds.red_bag]).toEqual([1, 1])
  // The envelope stays in the cache, but it is no longer new and gives no red dot.
  cache.SetNewGrabRedBagEmpty()
  expect(cache.GetGrabRedBagRed()).toBe(0)
  cache.UpdateRedBagPop({ type: 0, red: envelope(2) })
  cache.UpdateRedBagPop({ type: 1, red: envelope(3, 1) })
  // Type 0 adds an envelope to grab and type 1 one to send, so the sum is 1 + 1 = 2.
  expect([cache.GetRedBagRed(), reds.grab_red_bag, reds.send_red_bag]).toEqual([2, 1, 1])
  cache.UpdateRedBagByGrab({ code: 2, red_envelope: envelope(2) })
  // The answer to the grab removes envelope 2, and its red dot with it.
  expect([cache.GetRedBagById(2), cache.GetGrabRedBagRed()]).toEqual([undefined, 0])
})

/**
 * A message of customer service, sent `ago` seconds before the current server time.
 */
const agentSays = (content: string, ago = 0): KfMsg => ({
  kf_uid: 7,
  kf_name: "Fern",
  content,
  msg_type: 1,
  time: TimeUtil.serverTime - ago,
})
const serviceIs = (is_open: number) => cache.UpdateVipInfo({ is_open, end_time: 0, show_money: 0, open_money: 5000 })

// A closed service stays reachable for a day after its last message: 23 hours are shown, 25 are
// not. An open one ignores the age, and an ended one is hidden even after a message of a minute
// ago.
test.each([
  ["closed, with a message of the last day", 0, DAY - 3600, true],
  ["closed, with an older message", 0, DAY + 3600, false],
  ["open", 1, 2 * DAY, true],
  ["ended", 3, 60, false],
])("shows whether customer service can be reached: %s", (_, state, ago, isShown) => {
  serviceIs(state)
  cache.ReceiveGmMsg(agentSays("Hello", ago), true)
  expect([cache.GetGmIsOpen(), cache.GetVipGmRed()]).toEqual([isShown, Number(isShown)])
})

test("adds offline messages of customer service once, also two of the same second", () => {
  serviceIs(1)
  const long = "x".repeat(1000)
  // Both have the same time and sender, so the time alone can't tell a repeated message from a new
  // one.
  const msg_list = [agentSays("One"), agentSays(`${long} and more`)]
  cache.UpdateVipGmOfflineMsg({ msg_list })
  cache.UpdateVipGmOfflineMsg({ msg_list })
  // The second delivery adds nothing, and the long text is cut to 1000 characters. The
  // conversation has the id 1, not the agent's `kf_uid` 7.
  expect(cache.GetChatInfo(Private, 1).map(({ content }) => content)).toEqual(["One", long])
  expect(cache.GetPrivateRed()).toBe(2)
  cache.ReadGmMsg(1)
  expect([cache.GetPrivateRed(), reds.private_red]).toEqual([0, 0])
  // The end of the service also empties its conversation.
  serviceIs(3)
  expect(cache.GetChatInfo(Private, 1)).toEqual([])
})
