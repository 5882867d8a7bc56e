/*
 * Checks on which day the seven-day event opens, first as a plain function over task lists and
 * then by playing the event in a client. The playthrough depends on its order: a world command
 * starts the event, the first boss is beaten, and each day's rewards are claimed before the clock
 * moves on by a day. Taps go through the client's screen, while results are read both there and in
 * the data that the world keeps for the player.
 */
import { afterEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { defaultDay } from "../src/game/activity/seven/defaultDay"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap, textOf, view } from "./harness/screen"

const open = 0
const ready = 1
const done = 2
/**
 * Turns pairs into task records: `tasks([205, ready])` gives `[{ task_id: 205, state: 1 }]`.
 */
const tasks = (...list: [task_id: number, state: number][]) => list.map(([task_id, state]) => ({ task_id, state }))

// A list's place in the array, counted from 1, is its day. In the first case 205, 207 and 102 are
// claimable, and 102 wins with the lowest id although it belongs to the last day. An undefined
// list is skipped, and if nothing else is there the day is 0.
it.each([
  [
    "the day of the claimable task with the lowest id",
    [tasks([11, open]), tasks([205, ready], [207, ready]), tasks([102, ready])],
    { day: 3, task: 102 },
  ],
  ["the latest day with an open task", [tasks([1, open]), tasks([4, open], [3, open])], { day: 2, task: 3 }],
  ["the latest listed day", [tasks([1, done]), tasks([2, done]), undefined], { day: 2, task: undefined }],
  ["no day if none is listed", [undefined], { day: 0, task: undefined }],
])("opens on %s", (_, days, expected) => expect(defaultDay(days)).toEqual(expected))

let play: Play
// The table cases above never start a play, so there may be nothing to stop.
afterEach(() => play?.stop())

const hub = view("ActivitySevenView2")
const days = `${hub}/container/ActivitySevenTaskView`

it("plays the event from the first boss to the final reward", async () => {
  play = await Play.start()
  const { saved } = play.world.addHero("anna")
  saved.level = 60
  const client = await enterAs(play, "anna")
  const { uiMgr } = client.realm
  const { player } = play
  keepAwake(client)
  const enter = async () => {
    tap(client, `${view("MainView")}/iconRoot/icon84`)
    await play.until("the trial", () => isShown(client, `${hub}/container/ActivitySevenBossView`))
    await play.run(0.5)
  }
  play.world.command(player, "event 84 9")
  await play.until("its icon", () => isShown(client, `${view("MainView")}/iconRoot/icon84`))
  await enter()

  // The first boss. A victory costs a stamp and unlocks the second boss.
  const stamps = saved.goods[1081]!
  tap(client, `${hub}/container/ActivitySevenBossView/buttons/btnFight`)
  const spoils = view("ActivitySevenBossRewardView")
  await play.until("the reward view", () => isShown(client, `${spoils}/root`), 120)
  expect(saved.goods[1081]).toBe(stamps - 1)
  expect(player.data("dungeon").records[23]!.best).toBe(1)
  uiMgr.close("ActivitySevenBossRewardView")
  await play.run(3)
  const best = `${hub}/container/ActivitySevenBossView/own/txtRank`
  // The rank arrives after the view has opened, so the text may be missing or without a digit at
  // first.
  await play.until("a rank", () => /\d/.test(textOf(client, best) ?? ""))

  tap(client, `${hub}/tabs/tab3`)
  await play.run(0.5)
  const prize = `${days}/days/prize`
  // The final prize must stay locked at the start of each round, the seventh included. It opens
  // only after the rewards of day 7 are claimed.
  for (let day = 1; day <= 7; day++) {
    expect(isShown(client, `${prize}/canGet`)).toBe(false)
    // The next day is still locked.
    if (day < 7) expect(isShown(client, `${days}/days/day${day + 1}/lock`)).toBe(true)
    tap(client, `${days}/days/day${day}`)
    await play.run(0.5)
    // Each day is an activity of its own: day 1 has the id 84, day 7 the id 90.
    const record = player.data("activity")[83 + day]!
    // Lowering these stored values makes the day's four rewards claimable without playing for
    // them.
    for (const task of Object.keys(record.before)) record.before[+task] = -1000
    const claim = () => [0, 1, 2, 3].map(i => `${days}/pages/page0/scroll/view/content/${i}/btnGet`)
    await play.until("four rewards", () => claim().every(button => isShown(client, button)))
    // Rows may change places after a claim, so each round looks for a button that is still shown
    // instead of counting rows. With `left` at 4, the wait ends once fewer than four buttons are
    // visible.
    for (let left = 4; left; left--) {
      tap(client, claim().find(button => isShown(client, button))!)
      await play.until("a reward", () => claim().filter(button => isShown(client, button)).length < left)
      await play.run(0.5)
      uiMgr.close("GoodsGetView")
      await play.run(0.5)
    }
    expect(isShown(client, `${days}/days/day${day}/done`)).toBe(true)
    // A day passes in steps of 600 seconds. After day 7 the clock stays, because the prize has to
    // be available on that same day.
    if (day < 7) await play.run(DAY, 600)
  }
  await play.until("the last prize", () => isShown(client, `${prize}/canGet`))
  tap(client, `${prize}/itemGrid`)
  // The box is opened at once, and its contents are shown.
  await play.until("the contents of the box", () => isShown(client, view("GoodsGetView")))
  // The entry for the box is absent, not merely zero.
  expect(saved.goods[2082]).toBeUndefined()
  await play.run(1)
  expect(isShown(client, `${prize}/canGet`)).toBe(false)

  // The next round of the event has its own prize, also for players who stay logged in.
  let isClaimed = 1
  // The listener is added before the command so that the message can't be missed. Since
  // `isClaimed` starts at 1, the wait below ends only when the server has reported an unclaimed
  // prize.
  client.realm.netManager.addEventListener("act.act_seven_trial_info_s2c", ({ is_claim }) => {
    isClaimed = is_claim
  })
  play.world.command(player, "event 84 9")
  await play.until("a new prize", () => !isClaimed)
})
