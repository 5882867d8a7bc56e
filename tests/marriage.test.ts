/*
 * Takes the player and a friendly bot through flowers, dating, engagement, wedding party and
 * divorce, and checks that the client's screens and the data of both partners agree. Most tests
 * don't play the whole way but jump to a relationship with the `bond`, `favor` and `wedding`
 * commands. State is read from two sides: the client's caches show what the player sees, while
 * `data("marry")` and the goods show what the server has stored. Since messages take time, a check
 * of the client usually follows a wait for the change.
 */
import { beforeEach, expect, it } from "vitest"
import { DAY, WEEK } from "../src/base/seconds"
import { update } from "../src/base/update"
import { Channel } from "../src/config/contract/chat"
import { ItemIdDefine } from "../src/config/contract/goods"
import { AreaUpdate } from "../src/config/contract/grounds"
import { MailKind } from "../src/config/contract/mail"
import { FLOWER, MarryRelationState, SILVER, WeddingStage } from "../src/config/contract/marriage"
import { amountOf, give } from "../world/economy"
import { favorLevel } from "../world/favor"
import type { Player } from "../world/Player"
import { type Bot, Habit } from "../world/people/Bot"
import { bookedSlots, bookingOf } from "../world/wedding/bookings"
import { partyIn } from "../world/wedding/Party"
import { enterAs } from "./harness/enter"
import { client, enterEachTest, play, player, press } from "./harness/game"
import { isShown, tap, textOf, view, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const dialog = view("MarryDialogView")

/**
 * The partner in these tests, picked anew for each one.
 */
let friend: Bot
enterEachTest()
// Uses the player of the current test, so `enterEachTest` must be registered before it.
beforeEach(async () => {
  give(player, [
    [3, 2_000_000],
    [ItemIdDefine.Diamond, 5000 - (player.saved.goods[ItemIdDefine.Diamond] ?? 0)],
    [FLOWER, 10],
    [SILVER, 40],
  ])
  await play.run(2)
  client.realm.uiMgr.close("PreviewNewFuncView")
  // Bots without this habit can't be relied on to say yes to a request, and the tests would wait
  // in vain.
  friend = play.world.people.near(player, 1, member => member.habits.has(Habit.Accept))[0]!
  // A friendship is stored with both players, so it has to be entered on both sides.
  for (const [one, other] of [
    [player, friend],
    [friend, player],
  ] as const)
    one.data("friend").friends.push(other.id)
})

/**
 * Looked up on each call, because the harness replaces the client between tests.
 */
const cache = () => client.realm.ISN("MarryDialogDataCache")
const mailsOf = (one: Player, kind: MailKind) => one.data("mail").mails.filter(({ cfg_id }) => cfg_id === kind).length

/** Taps an option of the matchmaker, by its id in `Talk_option`. */
async function choose(option: number): Promise<void> {
  // Options are offered step by step. The wait makes sure that the earlier choice has been
  // processed before the next one is looked up.
  await play.until(`option ${option}`, () => cache().GetTalkOptions().includes(option))
  await play.run(0.3)
  // The rows are addressed by position, not by id. If the options are 2, 3 and 6, option 6 is row
  // 2.
  tap(client, `${dialog}/main/answers/options/view/content/${cache().GetTalkOptions().indexOf(option)}`)
  await play.run(0.3)
}

/** Sends the request of the open `MarryProposeView`. */
async function sendRequest(): Promise<void> {
  await play.until("the request", () => isShown(client, view("MarryProposeView")))
  await play.run(0.3)
  tap(client, `${view("MarryProposeView")}/btnSend`)
}

it("leads through dating and an engagement to a marriage without a party, and cancels a divorce", async () => {
  const { realm } = client
  realm.uiMgr.openView("MarryDialogView")
  // The matchmaker's option 1 leads to the flowers, 2 to dating and 3 to the proposal.
  await choose(1)
  const flowers = view("MarryFavorView")
  await play.until("the friend", () => isShown(client, `${flowers}/friends/scroll/view/content/0`))
  tap(client, `${flowers}/friends/scroll/view/content/0/btnFlower`)
  await play.until("how many", () => isShown(client, view("MarrySendFlowerView")))
  await play.run(0.3)
  tap(client, `${view("MarrySendFlowerView")}/btnSend`)
  // The window sends all 10 flowers, which bring 100 affection, 10 for each.
  await play.until("closer friends", () => cache().GetFavorFriendInfo()!.friend_list[0]!.favor === 100)
  expect(amountOf(player, FLOWER)).toBe(0)
  await play.run(0.3)
  tap(client, `${flowers}/btnClose`)
  await play.run(0.3)

  await choose(2)
  await play.until("the list", () => isShown(client, `${view("MarryDateView")}/friends/scroll/view/content/0`))
  await play.run(0.3)
  tap(client, `${view("MarryDateView")}/friends/scroll/view/content/0/btnDate`)
  await sendRequest()
  await play.until("a yes", () => cache().marryState === MarryRelationState.Dating)
  // The friend's side is read on the server, the lover's gender in the client. Both must follow
  // from the same answer.
  expect([friend.data("marry").partner, cache().GetLoverGender()]).toEqual([player.id, friend.gender])
  // Each relationship has its own group of levels.
  expect(cache().GetFavorFriendInfo()!.friend_list[0]!.favor_lv).toBe(favorLevel(player, friend))
  expect(isShown(client, view("MarryDateView"))).toBe(false)
  await play.run(0.3)

  // The affection is too low for a marriage.
  await choose(3)
  await sendRequest()
  // Long enough for an answer. Even a bot that accepts requests must not become engaged at this
  // affection, so the couple is still dating.
  await play.run(6)
  expect(cache().marryState).toBe(MarryRelationState.Dating)
  // Raises the affection enough for the same request to succeed.
  play.world.command(player, `favor ${friend.saved.name} 700`)
  await choose(3)
  await sendRequest()
  await play.until("another yes", () => cache().marryState === MarryRelationState.Engaged)

  // Shows the offer of a marriage without a party with its price. Option 11 accepts it, and the
  // price is paid after the confirmation.
  await choose(6)
  expect(textOf(client, `${dialog}/main/offer/txtTalk`)).toContain("520")
  await choose(11)
  tap(client, yes)
  await play.until("the wedding", () => cache().marryState === MarryRelationState.Married)
  // The price of 520 is taken once, which leaves 4480 diamonds.
  expect(player.saved.goods[ItemIdDefine.Diamond]).toBe(5000 - 520)

  await play.until("the gifts", () => isShown(client, view("GoodsGetView")))
  realm.uiMgr.close("GoodsGetView")
  await play.run(0.3)
  // These two options lead to the divorce, which doesn't take effect at once: a time to think it
  // over begins.
  await choose(23)
  await choose(24)
  tap(client, yes)
  await play.until("the day to think", () => cache().divorce_timeLeft > 0)
  // Takes the divorce back within that time.
  await choose(29)
  tap(client, yes)
  await play.until("together again", () => cache().divorce_timeLeft === 0)
  // The partner's data must be restored as well. A `partsAt` of 0 means that no divorce is
  // pending.
  expect(friend.data("marry")).toMatchObject({ bond: MarryRelationState.Married, partner: player.id, partsAt: 0 })
})

it("updates the affection screen when the relationship changes, and shows a red dot for claimable rewards", async () => {
  const { realm } = client
  const { name } = friend.saved
  const detail = view("MarryFavorDetailView")
  realm.uiMgr.openView("MarryFavorView")
  const badge = `${view("MarryFavorView")}/friends/scroll/view/content/0/badge`
  await press(badge)
  await play.until("the steps of friends", () => isShown(client, `${detail}/way/milestones`))
  // The window stays open while the relationship changes on the server. It must replace its
  // contents by itself, in both directions.
  play.world.command(player, `bond ${MarryRelationState.Married} ${name}`)
  await play.until("a marriage", () => isShown(client, `${detail}/way/marriage/txtSince`))
  play.world.command(player, "bond 0")
  await play.until("friends again", () => isShown(client, `${detail}/way/milestones`))

  const dot = () => realm.ISN("RedPointMgr").getRedNum("MainView/tab-4/marry")
  expect(dot()).toBe(0)
  // This affection reaches a reward that hasn't been claimed, so the dot must appear without
  // opening the window.
  play.world.command(player, `favor ${name} 300`)
  await play.until("the dot", () => dot() === 1)
})

it("accepts answers only to existing requests", async () => {
  play.world.command(player, `favor ${friend.saved.name} 150`)
  const control = client.realm.ISN("MarryControl")
  // Says yes although nobody has asked. The server must not create a relationship from the answer
  // alone.
  control.send_marry_resp_c2s(friend.id, 1)
  await play.run(1)
  expect(player.data("marry").partner).toBe(0)
  // Lets the friend ask the player. The window is then opened with the friend's id, and its button
  // gives the answer.
  play.world.command(player, `date ${friend.saved.name}`)
  client.realm.uiMgr.openView("MarryAcceptView", friend.id, "")
  await press(`${view("MarryAcceptView")}/btnEnsure`)
  await play.until("a date", () => cache().marryState === MarryRelationState.Dating)
  expect(cache().GetLoverId()).toBe(friend.id)
  // Accepting also sends a private message in the player's name, which must be the last one of the
  // talk.
  const talk = client.realm.ISN("ChatDataCache").GetChatInfo(Channel.Private, friend.id)
  expect(talk.at(-1)).toMatchObject({ is_my: true, content: "Yes! I was hoping you would ask." })
  // Both had sent a request, and the other player has already accepted.
  const codes: number[] = []
  client.realm.netManager.addEventListener("marry.marry_resp_s2c", ({ code }) => codes.push(code))
  // The couple is already dating, so this answer comes too late to change anything. It must still
  // be confirmed with code 0 and not be reported as an error.
  control.send_marry_resp_c2s(friend.id, 1)
  await play.until("an answer", () => codes.length > 0)
  expect(codes).toEqual([0])

  // A request from before a relationship is void after a break-up.
  for (const command of [
    "bond 0",
    `date ${friend.saved.name}`,
    `bond ${MarryRelationState.Dating} ${friend.saved.name}`,
    "bond 0",
  ])
    play.world.command(player, command)
  control.send_marry_resp_c2s(friend.id, 1)
  await play.run(1)
  expect(player.data("marry").partner).toBe(0)
})

it("upgrades the ring with silver", async () => {
  const { realm } = client
  play.world.command(player, `bond ${MarryRelationState.Married} ${friend.saved.name}`)
  play.world.command(player, `favor ${friend.saved.name} 5000`)
  realm.uiMgr.openView("MarryRingUpgradeView")
  const ring = view("MarryRingUpgradeView")
  await play.until("the page", () => isShown(client, `${ring}/buttons/btnAll`))
  await play.run(1)
  // With 40 silver the ring can be upgraded, so the client must show its red dot.
  expect(cache().checkUpgradeRP()).toBe(1)
  const before = cache().GetRingInfo().curLevel
  tap(client, `${ring}/buttons/btnAll`)
  await play.until("the next level", () => cache().GetRingInfo().curLevel === before + 1)
  // The button pays for one level and then stops: 4 of the 40 silver are spent, not all of it.
  expect(player.saved.goods[SILVER]).toBe(36)

  // Gives the ring the experience of the last row of the level table. The client learns this only
  // from the info that it requests next.
  player.data("ring").exp = play.world.tables.Ring_level.rows.at(-1)!.expend_exp
  realm.ISN("MarryControl").send_marry_ring_info_c2s()
  await play.until("the last level", () => cache().GetRingInfo().curLevel > before + 1)
  // At the last level there is nothing left to buy, so a sign takes the place of the button.
  expect([isShown(client, `${ring}/buttons/btnAll`), isShown(client, `${ring}/imgTop`)]).toEqual([false, true])
})

it("plays a whole wedding party, with guests, questions, a toast and fireworks", async () => {
  const { realm } = client
  play.world.command(player, `bond ${MarryRelationState.Engaged} ${friend.saved.name}`)
  // Enters a payment directly, without a purchase. The party uses it up, which the check for 0 at
  // the end confirms.
  player.data("marry").paid = 3
  realm.uiMgr.openView("MarryDialogView")
  await press(`${dialog}/main/day`)
  // Rows count from 0, so this is the second of the offered times.
  await press(`${dialog}/main/answers/times/view/content/1`)
  await choose(16)
  tap(client, yes)
  await play.until("the day", () => cache().weddingDate > 0)
  // Booking a date must not marry the couple yet. That happens during the party.
  expect(friend.data("marry").bond).toBe(MarryRelationState.Engaged)

  // Guild members can be invited, too.
  const guest = play.world.people.near(player, 3, member => member !== friend && member.habits.has(Habit.Accept))[1]!
  // All three join the same guild, so that the guest appears among the player's companions on the
  // guild tab.
  for (const one of [player, friend, guest]) play.world.command(one, "guild Origami")
  await choose(17)
  const guests = view("MarryInviteView")
  await play.until("the guests", () => isShown(client, guests))
  await play.run(0.5)
  tap(client, `${guests}/tabs/tab1`)
  // The position among the companions is also the row in the list. It is -1 until the guild's
  // members have arrived.
  const place = () => realm.ISN("GuildDataCache").companions.findIndex(({ role_id }) => role_id === guest.id)
  await play.until("the guild", () => place() >= 0)
  await play.run(0.5)
  const row = `${guests}/friends/scroll/view/content/${place()}`
  tap(client, `${row}/btnInvite`)
  await play.until("a yes", () => isShown(client, `${row}/accepted`))
  realm.uiMgr.close("MarryInviteView")
  await play.run(0.5)

  // Starts the party now instead of waiting for the booked time.
  play.world.command(player, "wedding")
  await choose(20)
  const info = view("MarryWeddingInfoView")
  await play.until("the invitation", () => isShown(client, info))
  await play.run(0.5)
  tap(client, `${info}/buttons/btnEnter`)
  const hall = view("MarryMapSceneView")
  await play.until("the hall", () => isShown(client, `${hall}/party`))
  const party = realm.ISN("MarryDataCache")
  await play.until("the music", () => party.GetMarryStageInfo()?.stage === WeddingStage.Main)
  realm.uiMgr.close("MarryWeddingNoticeView")
  // The partner is a bot and must enter the hall without being told to.
  expect([...party.roster.roleMap.keys()]).toContain(friend.id)

  await play.until("the quiz", () => party.GetMarryStageInfo()?.stage === WeddingStage.Question)
  const question = view("MarrySceneQAView")
  await play.until("a question", () => isShown(client, question))
  await play.run(0.5)
  tap(client, `${question}/content/answers/view/content/1`)
  // Answers count from 1 and rows from 0, so a tap on row 1 gives answer 2.
  await play.until("the answer", () => party.GetAnswerInfo()?.answer === 2)

  await play.until("the feast", () => party.GetMarryStageInfo()?.stage === WeddingStage.SubMain, 90)
  // The couple becomes married during the party, not when it ends.
  await play.until("a couple", () => cache().marryState === MarryRelationState.Married)
  await play.until("the title", () => realm.ISN("TitleDataCache").checkHasTitle(59))
  tap(client, `${hall}/buttons/btnCheer`)
  // The cheer starts a toast for everyone in the hall. The player then taps the toast to receive
  // its goods.
  await play.until("the toast", () => party.GetMarryStageInfo()?.cheerNum === 1)
  await play.run(0.5)
  tap(client, `${hall}/toast`)
  await play.until("what it brings", () => isShown(client, view("GoodsGetView")))
  realm.uiMgr.close("GoodsGetView")
  // The value before the rockets is kept, because the check is for what they add.
  const before = party.GetMarryStageInfo()!.fire_val
  await press(`${hall}/buttons/btnFire`)
  const rockets = view("MarryFireUseTipsView")
  await play.until("the rockets", () => isShown(client, `${rockets}/btnUse`))
  await press(`${rockets}/btnAddTen`)
  await press(`${rockets}/btnUse`)
  await play.until("the fireworks", () => party.GetMarryStageInfo()!.fire_val >= before + 50)
  // No rockets are left after this use, so the next ones have to be bought, here for 5 diamonds.
  expect(party.GetMarryStageInfo()!.fireNum).toBe(0)
  await press(`${hall}/buttons/btnFire`)
  const diamonds = player.saved.goods[ItemIdDefine.Diamond]!
  await press(`${rockets}/btnBuy`)
  tap(client, yes)
  await play.until("the price", () => player.saved.goods[ItemIdDefine.Diamond] === diamonds - 5)

  await play.until("the end", () => party.GetMarryStateInfo()?.stage === 0, 240)
  // The payment is used up, and the marriage outlasts the party.
  expect(player.data("marry")).toMatchObject({ paid: 0, bond: MarryRelationState.Married })
  expect(cache().history_wedding).toHaveLength(1)
})

it("uses up one payment per party, keeps it if nobody came, and charges for a divorce once", async () => {
  const { world } = play
  const couple = [player, friend]
  const payments = () => couple.map(one => one.data("marry").paid)
  // Both partners demand the divorce, one right after the other, to show that it is paid once.
  const force = () => couple.map(one => world.answer(one, "marry.marry_divorce_force_c2s", {}))
  world.command(player, `bond ${MarryRelationState.Married} ${friend.saved.name}`)
  // Both partners hold a payment, so the test can tell whose is used and whether both are taken.
  for (const one of couple) one.data("marry").paid = 2
  friend.saved.goods[ItemIdDefine.Diamond] = 5000
  const reserve = () => world.answer(player, "marry.marry_party_reserve_c2s", { cfg_id: 1 })
  reserve()
  client.realm.uiMgr.openView("MarryInviteView")
  await play.until("the guests", () => isShown(client, view("MarryInviteView")))
  // A date from yesterday no longer occupies its slot, although the booking itself still exists. A
  // date 31 minutes ago still does.
  bookingOf(player)!.at = world.seconds() - DAY
  expect(bookedSlots(world)).toEqual([])
  bookingOf(player)!.at = world.seconds() - 31 * 60
  expect(bookedSlots(world)).toEqual([1])
  await play.until("the date to lapse", () => !bookingOf(player))
  await play.until("no more guests", () => !isShown(client, view("MarryInviteView")))
  // The date has lapsed without a party: both payments are kept, and the player gets a mail about
  // the missed wedding.
  expect([partyIn(world), payments(), mailsOf(player, MailKind.MissedWedding)]).toEqual([undefined, [2, 2], 1])
  const buyWedding = () => {
    world.command(player, "recharge 20302")
    return player.data("payment").spent.total
  }
  // A purchase is refused while the player still holds an unused payment, so nothing has been
  // spent.
  expect(buyWedding()).toBe(0)

  reserve()
  bookingOf(player)!.at = world.seconds()
  await play.until("the party", () => partyIn(world))
  // The demand comes in the middle of the party and must have no effect. `partsAt` is still 0 when
  // the party is over.
  force()
  // Each command moves the party to its next stage until none is left.
  while (partyIn(world)) world.command(player, "wedding next")
  // The party took the player's payment and left that of the friend. The player can therefore buy
  // another one, as the 5 spent below show.
  expect([payments(), player.data("marry").partsAt]).toEqual([[0, 2], 0])
  expect(buyWedding()).toBe(5)

  force()
  // The first demand costs the player 3000 diamonds. The friend's demand for the same divorce is
  // free.
  expect(couple.map(one => one.saved.goods[ItemIdDefine.Diamond])).toEqual([2000, 5000])
  reserve()
  // No date can be booked while a divorce is pending, although the player has a new payment.
  expect(bookingOf(player)).toBeUndefined()
  await play.until("the pending divorce", () => cache().divorce_timeLeft > 0)
  const TAKE_BACK = 29
  expect(cache().GetTalkOptions()).toContain(TAKE_BACK)
})

// Three weeks without gifts bring three of them. If the couple parted 10 days ago, the weeks after
// that don't count, and one gift remains.
it.each([
  ["", 0, 3],
  [" up to the divorce", 10 * DAY, 1],
])("sends both partners a gift for each past week%s", (_, sinceDivorce, gifts) => {
  const { world } = play
  const couple = [player, world.addHero("ben")]
  world.command(player, `bond ${MarryRelationState.Married} ${couple[1]!.saved.name}`)
  for (const one of couple) {
    one.data("marry").rewardAt -= 3 * WEEK
    // With 0 the expression stays 0, which means that there was no divorce. Otherwise it is the
    // time of the divorce in seconds.
    one.data("marry").partsAt = sinceDivorce && world.seconds() - sinceDivorce
  }
  // The step runs for the player alone but must send the mails to both partners, and in equal
  // number.
  world.feature("marry").onDue!(player)
  expect(couple.map(one => mailsOf(one, MailKind.Anniversary))).toEqual([gifts, gifts])
})

it("marries two bots at each date, also after all bots were married, and doesn't part players", () => {
  const { world } = play
  const bots = world.people.guilds.flatMap(({ members }) => members)
  // `i ^ 1` pairs neighbours: 0 with 1, 2 with 3, and so on. This needs an even number of bots, or
  // the last one would have no partner.
  for (const [i, bot] of bots.entries())
    update(bot.data("marry"), { bond: MarryRelationState.Married, partner: bots[i ^ 1]!.id })
  // Takes the friend out of the pairs above, so that there is one marriage with a player that must
  // be left alone.
  world.command(player, `bond ${MarryRelationState.Married} ${friend.saved.name}`)
  // Goes through the entries by hour. Hours without a wedding have no function and are skipped.
  for (const marryBots of Object.values(world.feature("wedding").hours!)) {
    marryBots?.(world)
    const { couple } = partyIn(world)!
    // Although all bots had partners, exactly the new couple is left with one. The friend isn't
    // counted, because the marriage with the player continues.
    expect(bots.filter(bot => bot.data("marry").partner && bot !== friend)).toHaveLength(2)
    expect(couple.map(one => one.data("marry").partner)).toEqual([couple[1]!.id, couple[0]!.id])
    // The party must be over before the next date, since each round expects its own couple.
    while (partyIn(world)) world.command(player, "wedding next")
  }
  expect(friend.data("marry")).toMatchObject({ bond: MarryRelationState.Married, partner: player.id })
})

it("shows the next scene after the closed wedding hall has left the view pool", async () => {
  const { uiMgr } = client.realm
  play.world.command(player, `bond ${MarryRelationState.Engaged} ${friend.saved.name}`)
  play.world.command(player, "wedding")
  uiMgr.openView("MarryMapSceneView")
  await play.run(2)
  uiMgr.close("MarryMapSceneView")
  await play.run(1)
  // Opened while the closed hall is still in the pool. When the hall is finally removed, it must
  // not take the new scene with it.
  uiMgr.openView("ComposeGameMapSceneView")
  await play.until("the end of the hall", () => !uiMgr.getView("MarryMapSceneView"), 40)
  // The parent decides whether the scene can be seen, so it must still be active after the
  // removal.
  expect(uiMgr.getView("ComposeGameMapSceneView")!.scene.node!.parent!.active).toBe(true)
})

it("shows the same party to guests who come late or reconnect", async () => {
  play.world.command(player, `bond ${MarryRelationState.Engaged} ${friend.saved.name}`)
  play.world.command(player, "wedding")
  const stateOf = ({ realm }: TestClient) => realm.ISN("MarryDataCache")
  const enter = async (one: TestClient) => {
    one.realm.uiMgr.openView("MarryMapSceneView")
    // More than two means that somebody besides the couple is known to this client.
    await play.until("the others", () => stateOf(one).roster.roleMap.size > 2)
  }
  // Compares what both clients know about the party at the same moment, and returns it for further
  // checks. The second before it lets messages on their way arrive.
  const same = async (late: TestClient) => {
    await play.run(1)
    const seen = [client, late].map(one => {
      const party = stateOf(one)
      const { stage, stage_time, fire_val } = party.GetMarryStageInfo()!
      // The order of a map's keys depends on who entered first, which differs for late guests.
      // Sorting removes that difference.
      const members = [...party.roster.roleMap.keys()].sort()
      return { stage, stage_time, fire_val, members, question: party.GetAnswerInfo()?.question }
    })
    expect(seen[1]).toEqual(seen[0])
    return seen[0]!
  }
  await enter(client)
  await play.until("the music", () => stateOf(client).GetMarryStageInfo()?.stage === WeddingStage.Main)
  // The party must have been running for a while, so that the second client really comes late.
  await play.run(5)

  // The notice stays until it is tapped.
  await press(`${view("MarryWeddingNoticeView")}/imgMask`)
  // If names are hidden, those of late guests are hidden, too.
  tap(client, `${view("MarryMapSceneView")}/party/facts/btnNames`)
  const ben = await enterAs(play, "ben")
  const guest = play.heroOf("ben")
  // The guest has to pay an entry fee.
  give(guest, [[ItemIdDefine.Diamond, 1000]])
  await enter(ben)
  expect((await same(ben)).members).toContain(guest.id)
  const { mapScene } = client.realm.uiMgr.getView("MarryMapSceneView")!
  const late = mapScene!.unitMap.get(`role:${guest.id}`)
  expect(late).toMatchObject({ isNamed: false })
  // The server can move guests without a path.
  const moved = { ...stateOf(client).roster.roleMap.get(guest.id)!, pos: { x: 40, y: -300 } }
  player.send("marry.marry_scene_broadcast_s2c", { type: AreaUpdate.Placed, action_member: [moved], pos_list: [] })
  await play.run(0.3)
  // The same object must still be there: the guest was moved, not removed and created again.
  expect(mapScene!.unitMap.get(`role:${guest.id}`)).toBe(late)
  expect(late!.position).toMatchObject({ x: 40, y: -300 })
  // The entry fee is paid only once.
  expect(stateOf(ben).GetMarryStateInfo()?.invitationCard).toBe(1)
  // The couple wears wedding clothes.
  const white = stateOf(ben).roster.roleMap.get(player.id)!.figure.skin_list
  expect(white).toEqual([{ k: 2, v: 14 }])

  // Cuts the guest's connection alone. The player's client stays connected and serves as the
  // reference for what the guest must know after the reconnect.
  guest.session!.cut()
  await play.until("the quiz", () => stateOf(client).GetMarryStageInfo()?.stage === WeddingStage.Question)
  await play.until("the quiz there too", () => stateOf(ben).GetMarryStageInfo()?.stage === WeddingStage.Question, 30)
  // A question above 0 makes sure that the comparison isn't between two clients without any
  // question.
  expect((await same(ben)).question).toBeGreaterThan(0)

  // After entering again, all guests are shown.
  ben.realm.uiMgr.close("MarryMapSceneView")
  await play.run(1)
  // The hall was closed in between, so its guests must be known again. `enter` would not return if
  // the list stayed empty.
  await enter(ben)
  await play.run(1)
  expect(ben.errors.filter(text => /error/i.test(text))).toEqual([])
}, 60_000)
