/*
 * Plays two small frog games from their start window to the result card, steering by the node
 * positions in the client's scene, and then checks the saved outcome. Each test starts its own
 * world and client, and the hook stops that world afterwards. The inner helpers `fly` and `defend`
 * each play one whole run and return with the result card still open. The caller reads the card
 * and closes it with `tapBeside` before it goes on.
 */
import { afterEach, expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { ActivityType } from "../src/config/contract/activities"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, tapOn, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
// The `?.` covers a first test that fails before `Play.start` has returned.
afterEach(() => play?.stop())

/** Taps below a card. A tap on the card itself doesn't close it. */
function tapBeside(client: TestClient, card: string): void {
  tapOn(client, card)
  expect(isShown(client, card)).toBe(true)
  const { input } = client.realm.shared["engine/input"]
  const node = nodeAt(client, card)!
  // Takes the origin of the card as its centre, so -height / 2 is the lower edge. For a height of
  // 600 the tap lands at y = -340, 40 below the card.
  const { x, y } = node.toWorld({ x: 0, y: -node.height / 2 - 40 })
  input.touchStart(0, x, y)
  input.touchEnd(0, x, y)
}

it("ends a flight at the first collision, and stores the best score", async () => {
  const [hub, game] = [view("ActivityFlappyFrogView"), view("ActivityFlappyFrogGameView")]
  const result = view("ActivityFlappyFrogGameResultView")
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 118 7")
  await play.run(2)
  client.realm.ISN("ActivityFrogDataCache").noteVisit("flappyfrog")
  client.realm.uiMgr.openView("ActivityFlappyFrogView")
  await play.until("the hub", () => textOf(client, `${hub}/txtBest`) === "0")

  /** Steers the frog through a number of gates, then lets it fall. */
  const fly = async (gates: number) => {
    tap(client, `${hub}/btnStart`)
    await play.until("the start", () => isShown(client, `${game}/btnStart`))
    await play.run(0.5)
    tap(client, `${game}/btnStart`)
    const field = nodeAt(client, `${game}/field`)!
    while (!isShown(client, result)) {
      // Gates at x = -320 or further left count as passed, so the frog steers by the first one
      // after them.
      const next = field.children.find(({ name, active, x }) => name.startsWith("gate") && active && x > -320)
      // With a lower part 300 high, the frog is kept above 300 - 450 + 110 = -40. With no gate
      // ahead it is kept above 0.
      const height = next ? next.find("low")!.height - 450 + 110 : 0
      const isDone = Number(textOf(client, `${game}/txtScore`)) >= gates
      // Once the score reaches `gates` the taps end and the frog falls. For 0 gates the score "0"
      // is already enough, so there is no tap at all.
      if (!isDone && field.find("frog")!.y < height) tap(client, field)
      await play.run(1 / 30)
    }
    // A late tap of the game must not close the result.
    tapBeside(client, `${result}/card`)
    // Outlasts the time in which the card ignores taps beside it, so that the next `tapBeside` can
    // close it.
    await play.run(1)
  }
  await fly(12)
  // A lower bound, since the frog may still slip through a gate after the last tap.
  expect(Number(textOf(client, `${result}/card/txtScore`))).toBeGreaterThanOrEqual(12)
  expect(isShown(client, `${result}/card/best/imgNew`)).toBe(true)
  tapBeside(client, `${result}/card`)
  await play.run(0.5)
  const claim = `${hub}/prize/state/btnGet`
  await play.until("the reward", () => isShown(client, claim))
  tap(client, claim)
  await play.until("its mark", () => isShown(client, `${hub}/prize/state/imgReceived`))
  await play.run(0.5)
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)

  await fly(0)
  expect([textOf(client, `${result}/card/txtScore`), isShown(client, `${result}/card/best/imgNew`)]).toEqual([
    "0",
    false,
  ])
  // The second flight scored 0, and the best score of the first must survive it.
  expect(play.player.edition("flappy", ActivityType.FrogFlappy).best).toBeGreaterThanOrEqual(12)
})

it("wins a level by hitting the enemies, loses it without, and unlocks the next level on the next day", async () => {
  const [list, game] = [view("ActivityFrogGameMainView"), view("ActivityFrogGameView")]
  const result = view("ActivityFrogGameResultView")
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 113 7")
  await play.run(2)
  client.realm.ISN("ActivityFrogDataCache").noteVisit("froggame")
  client.realm.uiMgr.openView("ActivityFrogGameMainView")
  await play.until("the levels", () => isShown(client, `${list}/scroll/view/content/0/txtChapter`))
  await play.run(0.5)

  /** Plays a run. With `isPlaying`, hits the enemy nearest to the pond every half second. */
  const defend = async (isPlaying: boolean) => {
    tap(client, `${list}/btnStart`)
    await play.until("the pond", () => isShown(client, `${game}/field`))
    await play.run(0.5)
    // The run doesn't start while the help is open.
    tap(client, `${game}/btnHelp`)
    // Had the run started behind the help, six seconds would be missing from the clock, which must
    // still show the full 45.
    await play.run(6)
    expect(textOf(client, `${game}/top/time/txtTime`)).toBe("00:45")
    client.realm.uiMgr.close("ActivityFrogGameGuideView")
    const { input } = client.realm.shared["engine/input"]
    while (!isShown(client, result)) {
      await play.run(0.5)
      const enemies = nodeAt(client, `${game}/field`)?.children.filter(({ name, active }) => name === "enemy" && active)
      // Sorts by distance from the origin of the field: an enemy at (3, 4) is 5 away and goes
      // before one at (0, 6). The filter made a new array, so the order of the nodes themselves is
      // untouched.
      const [next] = (enemies ?? []).sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y))
      if (!next || !isPlaying || isShown(client, `${game}/call`)) continue
      const { x, y } = next.toWorld({ x: 0, y: 0 })
      input.touchStart(0, x, y)
      input.touchEnd(0, x, y)
    }
    // The card can appear before its score. An empty text keeps the wait going, while "0" is a
    // non-empty string and ends it.
    await play.until("the score from the server", () => textOf(client, `${result}/card/txtScore`))
    await play.run(1)
  }
  await defend(false)
  expect([isShown(client, `${result}/card/lose`), textOf(client, `${result}/card/txtScore`)]).toEqual([true, "0"])
  tapBeside(client, `${result}/card`)
  await play.run(0.5)

  await defend(true)
  expect(isShown(client, `${result}/card/win`)).toBe(true)
  expect(Number(textOf(client, `${result}/card/txtScore`))).toBeGreaterThan(20)
  expect(play.player.edition("pond", ActivityType.FrogGame).held).toEqual([1])
  tapBeside(client, `${result}/card`)
  await play.run(0.5)
  // Winning level 1 isn't enough, as the second level stays locked until the day has changed.
  expect(isShown(client, `${list}/scroll/view/content/1/lock`)).toBe(true)
  play.time.advance(DAY * 1000)
  await play.run(1)
  // The lock is read from a newly opened list, after the clock has moved on by a day.
  client.realm.uiMgr.close("ActivityFrogGameMainView")
  await play.run(0.5)
  client.realm.uiMgr.openView("ActivityFrogGameMainView")
  await play.until("the next level", () => !isShown(client, `${list}/scroll/view/content/1/lock`))
})
