/*
 * Plays an event for couples through the client: finding a partner, sending flowers, filling and
 * buying the shared pass, answering invitations and buying a bundle with chosen contents. Before
 * each test, world commands start the event and hand out roses, and the event's main window is
 * opened from its icon. The tests then tap through the windows and compare the client's caches
 * with what the world has stored. World commands also stand in for what a partner would do over a
 * longer time.
 */
import { beforeEach, expect, it } from "vitest"
import { Goods } from "../build/generated/goods"
import { OATS } from "../src/config/contract/goods"
import { book } from "../world/features/payment"
import { Habit } from "../world/people/Bot"
import { client, close, enterEachTest, inBag, opened, play, player, press, redDot } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view, yes } from "./harness/screen"

const hub = view("ActivityValentineView")

enterEachTest()
// This hook uses `client`, `play` and `player`, so it has to be registered after `enterEachTest`.
beforeEach(async () => {
  await play.run(1)
  // All bots accept invitations.
  for (const member of play.world.people.bots) (member.habits as Set<Habit>).add(Habit.Accept)
  play.world.command(player, "level 12")
  play.world.command(player, "event 21 7")
  play.world.command(player, `add ${Goods.GardenRose} 10`)
  // The announcement opens by itself once the event runs. It has to be closed before the icon
  // below it can be tapped.
  await play.until("the announcement", () => isShown(client, view("ActivityValentinePopView")))
  await play.run(0.4)
  client.realm.uiMgr.close("ActivityValentinePopView")
  await play.run(0.4)
  tap(client, `${view("MainView")}/iconRoot/icon21`)
  await opened("ActivityValentineView")
})

/**
 * A function, because each test has its own client. A cache fetched while the file loads would
 * belong to none of them.
 */
const cache = () => client.realm.ISN("ActivityValentineDataCache")

it("pairs two players, fills the pass with flowers, and pays the reward of both partners", async () => {
  // A free level reward can be claimed, and the player has no partner yet.
  expect([redDot("qixi_pass"), redDot("qixi_select"), isShown(client, `${hub}/btnInvite`)]).toEqual([2, 1, true])
  tap(client, `${hub}/btnInvite`)
  await opened("ActivityValentineInviteView")
  tap(client, `${view("ActivityValentineInviteView")}/people/scroll/view/content/0/answers/btnInvite`)
  await press(yes)
  // The partner's id is above 0 only once the invitation has been accepted.
  await play.until("a partner", () => cache().getPartnerId() > 0)
  await play.until("the list to close", () => !isShown(client, view("ActivityValentineInviteView")))
  await play.run(0.4)
  // With a partner, both the button for inviting and the one for choosing are gone, and one of the
  // two red dots on the pass has disappeared.
  expect([isShown(client, `${hub}/btnInvite`), isShown(client, `${hub}/btnSelect`), redDot("qixi_pass")]).toEqual([
    false,
    false,
    1,
  ])

  tap(client, `${hub}/btnFlower`)
  await opened("ActivityValentineSendView")
  // The partner comes first.
  tap(client, `${view("ActivityValentineSendView")}/lists/people/view/content/0/btnSend`)
  await opened("ActivityValentineSendTipsView")
  tap(client, `${view("ActivityValentineSendTipsView")}/btnAddTen`)
  await play.run(0.1)
  tap(client, `${view("ActivityValentineSendTipsView")}/btnSend`)
  await opened("ActivityValentineSendSuccessView")
  // The ten roses from the setup have left the bag and count as 20 in the pass, two for each.
  expect([inBag(Goods.GardenRose), cache().getPassInfo()!.my_value]).toEqual([0, 20])
  await close("ActivityValentineSendSuccessView")
  await play.until("a flower in return", () => redDot("qixi_record/tab3") === 1)
  // Opening the history is what clears its red dot, so the dot is checked before and after.
  tap(client, `${view("ActivityValentineSendView")}/tabs/tab3`)
  await play.until("the history", () =>
    isShown(client, `${view("ActivityValentineSendView")}/lists/history/view/content/0`),
  )
  await play.until("no red dot", () => redDot("qixi_record/tab3") === 0)
  await close("ActivityValentineSendView")

  tap(client, `${hub}/btnPass`)
  await opened("ActivityValentinePassView")
  const pass = view("ActivityValentinePassView")
  // The reward of the couple needs 200 from both. With 200 and 199 it stays locked, with 200 and
  // 200 it opens, and the pass then shows their sum of 400.
  play.world.command(player, "lovers 200 199")
  // Nothing visible is expected to happen, so there is nothing to wait for but a fixed time.
  await play.run(0.3)
  expect(isShown(client, `${pass}/couple/prize/canGet`)).toBe(false)
  play.world.command(player, "lovers 200 200")
  await play.until("a claimable reward", () => isShown(client, `${pass}/couple/prize/canGet`))
  expect(client.realm.ISN("BattlePassDataCache").getPassInfo(19)!.total_exp).toBe(400)
  const before = inBag(OATS)
  tap(client, `${pass}/couple/prize/itemGrid`)
  await play.until("the reward", () => inBag(OATS) === before + 50)
  await close("GoodsGetView")
  expect(textOf(client, `${pass}/couple/prize/txtCaption`)).toBe("All claimed")

  // With a partner the high tier costs half, and the middle tier can be bought for the partner.
  client.realm.GlobalDefine.ENABLE_SDK = 1
  // Reads the world's own record of purchases, not the client's. It is undefined for a bundle that
  // was never bought.
  const bought = (bundle: number) => player.data("payment").bundles[bundle]?.bought
  // The second head of the pass belongs to the high tier.
  tap(client, nodeAt(client, `${pass}/heads`)!.children[1]!.find("btnBuy")!)
  await play.until("the high tier", () => bought(21013))
  await play.run(0.5)
  await close("GoodsGetView")
  expect(client.realm.ISN("BattlePassDataCache").getPassInfo(19)!.if_buy).toBe(1)
  tap(client, `${pass}/couple/btnGive`)
  await opened("ActivityValentinePassSendView")
  tap(client, `${view("ActivityValentinePassSendView")}/btnBuy`)
  await play.until("the middle tier for the partner", () => bought(21014))
  // The purchase is booked for the player, but the tier appears on the partner's side of the pass.
  await play.until("the partner's tier", () => cache().getPassInfo()!.ta_pay_status_2 === 1)
  await play.run(0.5)
  expect(isShown(client, view("ActivityValentinePassSendView"))).toBe(false)
  // The partner can't pay for the same tiers again.
  const partner = play.world.people.find(cache().getPartnerId())!
  // The orders are booked directly, since the partner is a bot without a client. An empty record
  // means that neither was accepted.
  for (const bundle of [21011, 21015]) book(partner, { id: `order ${bundle}`, bundle })
  expect(partner.data("payment").bundles).toEqual({})

  // Two tiers from the partner are announced one after the other.
  play.world.command(player, "gift 2")
  play.world.command(player, "gift 1")
  // The same view has to open twice, each time with another tier. Closing the first announcement
  // makes room for the second, and the check after the loop makes sure that no third one follows.
  for (const tier of ["Path", "Pavilion"]) {
    await opened("ActivityValentinePassReceiveView")
    expect(textOf(client, `${view("ActivityValentinePassReceiveView")}/txtDesc`)).toContain(tier)
    await close("ActivityValentinePassReceiveView")
  }
  await play.run(1)
  expect(isShown(client, view("ActivityValentinePassReceiveView"))).toBe(false)
})

it("refuses one invitation and accepts the next, which closes the list", async () => {
  tap(client, `${hub}/btnSelect`)
  await opened("ActivityValentineSelectView")
  // Rows are counted from the top of the current list. After the first invitation is refused, the
  // second one moves up, so the button for accepting is again in row 0.
  const row = (i: number) => `${view("ActivityValentineSelectView")}/people/scroll/view/content/${i}`
  // A second row proves that at least two invitations are waiting.
  expect(isShown(client, row(1))).toBe(true)
  tap(client, `${row(0)}/btnRefuse`)
  await play.until("the refused invitation to disappear", () => !isShown(client, row(1)))
  tap(client, `${row(0)}/btnAccept`)
  await press(yes)
  await play.until("a partner", () => cache().getPartnerId() > 0)
  await play.run(0.5)
  expect([isShown(client, view("ActivityValentineSelectView")), redDot("qixi_select")]).toEqual([false, 0])
})

it("sells a custom bundle only after its contents are chosen", async () => {
  tap(client, `${hub}/btnGift`)
  await opened("ActivityValentineOptionalGiftView")
  // Set before the first attempt, so that the two attempts to buy differ only in whether the
  // contents were chosen.
  client.realm.GlobalDefine.ENABLE_SDK = 1
  const bundle = `${view("ActivityValentineOptionalGiftView")}/scroll/view/content/1/pack`
  const bought = () => player.data("payment").bundles[21002]?.bought
  tap(client, `${bundle}/btnBuy`)
  // The tap must have no effect, so the test waits a fixed time and then looks at the record.
  await play.run(0.5)
  expect(bought()).toBe(undefined)

  tap(client, `${bundle}/rewards/item1`)
  await opened("ActivityValentineOptionalDetailView")
  const picker = view("ActivityValentineOptionalDetailView")
  // The bundle has two places to fill, and each gets the first option offered for it.
  for (const place of [0, 1]) {
    tap(client, `${picker}/places/place${place}`)
    await play.run(0.2)
    tap(client, `${picker}/options/view/content/0`)
    await play.run(0.2)
  }
  tap(client, `${picker}/btnSave`)
  await play.until("the saved choice", () => !isShown(client, picker))
  await play.run(0.3)
  // Counted only now, because the setup has already put roses into the bag. The bundle with the
  // chosen contents adds 30.
  const before = inBag(Goods.GardenRose)
  tap(client, `${bundle}/btnBuy`)
  await play.until("the bundle", bought)
  expect(inBag(Goods.GardenRose)).toBe(before + 30)
})
