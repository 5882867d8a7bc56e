/*
 * Tests windows that pay rewards: login days, the handbook, questionnaires, the weekly card, gift
 * codes and the link to an account. Each test enters the game anew and usually prepares the
 * player's data in the world first. It then waits until the client's cache has caught up, claims
 * through the window, and checks the goods or the cache afterwards. Amounts are compared as
 * differences, since a player may own some of the goods already.
 */
import { expect, it } from "vitest"
import { md5 } from "../src/base/md5"
import { DAY } from "../src/base/seconds"
import { update } from "../src/base/update"
import type { EditBox } from "../src/engine/components/EditBox"
import type { ScrollView } from "../src/engine/components/ScrollView"
import { AchievementState } from "../src/game/hub/handbook/AchievementDefine"
import { keepAwake } from "./harness/enter"
import { client, enterEachTest, play, player, press } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf } from "./harness/screen"

enterEachTest()

const layer = "UIRoot/NormalView"

it("pays a reward for each login day, in pages of seven", async () => {
  const { realm } = client
  const cache = realm.ISN("SevenLoginDataCache")
  expect([cache.day, cache.getCurShowGroup()]).toEqual([1, 0])
  // Day 7 is the one unpaid day of the first page, and day 8 lies on the second. The paid days are
  // out of order on purpose: the cache has to return them sorted.
  update(player.data("loginDays"), { days: 8, paid: [3, 1, 2, 4, 5, 6] })
  // The data was changed behind the client's back, so the client has to ask for it.
  realm.ISN("SevenLoginControl").reqSevenLoginInfo()
  await play.until("the days", () => cache.day === 8)
  expect(cache.getDayMax).toEqual([1, 2, 3, 4, 5, 6])
  realm.uiMgr.openView("SevenLoginView")
  const days = `${layer}/SevenLoginView/days`
  await press(`${days}/day7/btnClaim`)
  // All rewards of the page are claimed, so the next page is shown.
  await play.until("the next page", () => textOf(client, `${days}/day1/txtDay`) === "Day 8")
  expect(isShown(client, `${days}/day1/btnClaim`)).toBe(true)
})

it("collects a set in the handbook once its skills are owned", async () => {
  const { realm } = client
  const cache = realm.ISN("AchievementDataCache")
  const [first] = realm.configIllustrated.rows
  // The conditions are pairs, and the second element of each is the id of a skill.
  const { id, type, condition } = first!
  expect(cache.GetCollectionStateByTypeAndId(type, id)).toBe(AchievementState.Lock)
  // The player doesn't own the skills yet, so the server refuses.
  realm.ISN("AchievementControl").reqCollectionEnhance(id)
  await play.run(1)
  expect(cache.GetCollectionLevelByTypeAndId(type, id)).toBe(0)

  for (const [, skill] of condition) play.world.command(player, `skill ${skill} 1`)
  // The dot appears when the entry can be collected, and it must be gone after that, because the
  // next level isn't within reach yet.
  await play.until("the red dot", () => cache.GetRedByType(type) === 1)
  realm.uiMgr.openView("AchievementView")
  const entry = `${layer}/AchievementView/scroll/view/content/0`
  await play.until("the entry to collect", () => textOf(client, `${entry}/btnRaise/Label`) === "Collect")
  await press(`${entry}/btnRaise`)
  await play.until("the entry", () => cache.GetCollectionLevelByTypeAndId(type, id) === 1)
  expect(cache.GetRedByType(type)).toBe(0)
  await play.run(0.5)
  // The next level needs better skills.
  expect(textOf(client, `${entry}/btnRaise/Label`)).toBe("Raise")
  // Half opacity marks a skill that doesn't meet the condition of the next level.
  expect(nodeAt(client, `${entry}/conditions/view/content/0/skill`)!.opacity).toBe(0.5)
})

it("submits a questionnaire and pays its reward", async () => {
  const { realm } = client
  player.saved.level = 12
  realm.ISN("SurveyControl").reqSurveyInfo()
  await play.until("the questionnaire", () => realm.ISN("SurveyDataCache").surveyList.length === 1)
  realm.uiMgr.openView("SurveyInfoView", realm.ISN("SurveyDataCache").surveyList[0]!)
  const form = `${layer}/SurveyInfoView`
  // The entry is kept, because the window is opened with it again below, once with another file
  // name.
  const info = realm.ISN("SurveyDataCache").surveyList[0]!
  await play.until("the form", () => isShown(client, `${form}/form/view/content/1/option`))
  realm.uiMgr.close("SurveyInfoView")
  await play.run(0.5)
  // The view closes if the file isn't a questionnaire.
  realm.uiMgr.openView("SurveyInfoView", { ...info, file_name: `${play.world.address}/config.txt` })
  await play.until("its end", () => !realm.uiMgr.getOpenView("SurveyInfoView"))
  // The proper questionnaire is opened once more, which shows that the failed one has left nothing
  // behind.
  realm.uiMgr.openView("SurveyInfoView", info)
  await play.until("the form", () => isShown(client, `${form}/form/view/content/1/option`))
  await play.run(0.5)
  // A required answer is missing, so nothing is sent.
  const commit = async () => {
    // The button is at the end of the form, so the form is scrolled down first. The line with the
    // button is searched among the active ones, since its place depends on the questions.
    part<ScrollView>(client, `${form}/form`, "inertia")!.scrollToBottom()
    await play.run(0.5)
    const line = nodeAt(client, `${form}/form/view/content`)!.children.find(
      ({ active, children }) => active && children.some(({ name, active }) => name === "btnCommit" && active),
    )
    tap(client, line!.find("btnCommit")!)
    await play.run(0.5)
  }
  await commit()
  // `commit` has already waited half a second, enough for a wrongly sent answer to arrive here.
  expect(play.world.answers).toEqual([])
  tap(client, `${form}/form/view/content/1/option`)
  await play.run(0.5)
  await commit()
  await play.until("the answers", () => play.world.answers.length === 1)
  // The tapped option belongs to question 1 and is sent by its letter.
  expect(JSON.parse(play.world.answers[0]!.answers)[0]).toMatchObject({ questionId: 1, value: "A" })
  await play.until("the thanks", () => realm.ISN("SurveyDataCache").surveyList[0]?.is_can_take)
  realm.uiMgr.openView("SurveyView")
  await press(`${layer}/SurveyView/scroll/view/content/0/btnClaim`)
  // A questionnaire disappears from the list when its reward is taken.
  await play.until("the end", () => !realm.ISN("SurveyDataCache").surveyList.length)
})

it("sells the weekly card, and pays its rewards up to the current day", async () => {
  const { realm } = client
  const cache = realm.ISN("WeeklyCardDataCache")
  play.world.command(player, "event 2003 7")
  // `day` is 0 or missing until the data has arrived, so both values are awaited.
  await play.until("the card", () => cache.bundle && cache.day)
  // Before the purchase nothing can be claimed, so there is no red dot even on the first day.
  expect([cache.day, cache.getRedNum()]).toEqual([1, 0])
  realm.GlobalDefine.ENABLE_SDK = 1
  realm.ISN("PayDataCache").Pay(cache.bundle!.id)
  await play.until("the purchase", () => cache.isCardBuyed)
  expect(cache.getRedNum()).toBe(1)
  // Read after the purchase, so that the 120 below come from the claim alone and not from buying
  // the card.
  const diamonds = player.saved.goods[2]!
  realm.uiMgr.openView("WeeklyCardView")
  const days = `${layer}/WeeklyCardView/days/view/content`
  await press(`${days}/0/btnClaim`)
  // The reward of the second day isn't available yet.
  expect(isShown(client, `${days}/1/btnClaim`)).toBe(false)
  await play.until("the first day", () => cache.isClaimed(1))
  await play.run(1)
  expect([player.saved.goods[2]! - diamonds, cache.getRedNum()]).toEqual([120, 0])

  // The free gift is available from the next day.
  keepAwake(client)
  realm.uiMgr.close("GoodsGetView")
  // Runs until two seconds after the next midnight, in steps of ten minutes.
  await play.run(play.world.midnight(1) - play.world.seconds() + 2, 600)
  await play.until("the gift", () => cache.hasFreeGift)
  // A war between the realms may have started.
  realm.uiMgr.close("CrossWarPreview")
  const boxes = player.saved.goods[1001] ?? 0
  await press(`${layer}/WeeklyCardView/buttons/btnGift`)
  await play.until("its boxes", () => !cache.hasFreeGift)
  // The road may have given some, too.
  expect(player.saved.goods[1001]).toBeGreaterThanOrEqual(boxes + 10)

  // The event's second day begins while the window is open.
  expect(isShown(client, `${days}/1/btnClaim`)).toBe(false)
  // The card's days are counted from the start of the event, not from midnight. The gift is
  // already there after midnight, but the second reward appears only 24 hours after `start_time`.
  await play.run(cache.activity!.start_time + DAY - play.world.seconds() + 2, 600)
  expect(isShown(client, `${days}/1/btnClaim`)).toBe(true)
})

it("redeems a gift code only once", async () => {
  // This is the saved object itself, so `goods[2]` below shows the current amount. `before` is a
  // number and stays.
  const { goods } = player.saved
  const before = goods[2] ?? 0
  client.realm.uiMgr.openView("RedeemCodeView")
  const window = `${layer}/RedeemCodeView`
  await play.until("the window", () => isShown(client, `${window}/btnEnsure`))
  // An unknown code, a valid one, and the valid one again. A total gain of 500 shows that just one
  // of the three attempts has paid.
  for (const code of ["NONSENSE", "PAPER", "PAPER"]) {
    await play.run(0.5)
    part<EditBox>(client, `${window}/edit`, "maxLength")!.text = code
    tap(client, `${window}/btnEnsure`)
    await play.run(0.5)
    // The window with the goods opens after a successful code and would cover the button in the
    // next round.
    client.realm.uiMgr.close("GoodsGetView")
  }
  expect(goods[2]! - before).toBe(500)
})

it("pays a reward for linking the account of the current login", async () => {
  const { realm } = client
  const { saved } = player
  const before = saved.goods[2] ?? 0
  realm.uiMgr.openView("WelfareBindView")
  const window = `${layer}/WelfareBindView`
  await press(`${window}/btnBind`)
  await press(`${window}/btnReward`)
  await play.until("the reward", () => saved.goods[2] === before + 1000)
  const body = JSON.stringify({ uid: "nobody", sign: md5("nobody,publisher") })
  // A request for the uid `nobody` gets an error status, even with a `sign` in its body.
  expect((await fetch(`${play.world.address}/accounts`, { method: "POST", body })).ok).toBe(false)
})
