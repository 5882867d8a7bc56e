/*
 * Tests the slingshot in two layers. The first tests call the aiming functions directly with plain
 * points and need no world. The others start a Play of their own and shoot by touch on the real
 * screens of two events, until chapters are won or lost and the rewards are paid. They share the
 * helper shoot, which finds the sling through the path of the given game screen and uses the play
 * of the current test.
 */
import { afterEach, expect, it } from "vitest"
import { ActivityType } from "../src/config/contract/activities"
import { launchFrom, pullTo } from "../src/game/activity/common/slingshot/aim"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
// This also runs after the aiming tests, where no Play has been started yet, hence the optional
// call.
afterEach(() => play?.stop())

const rest = { x: 0, y: 0 }
/**
 * Cosine and sine of 20 degrees, the flattest shot allowed, rounded to the four digits that the
 * test compares.
 */
const [cos, sin] = [0.9397, 0.342]

// The shot goes opposite to the pull: (30, -40) has length 50 and gives (-0.6, 0.8). A pull of
// (-100, -5) would shoot at about 3 degrees and is raised to 20. An upward pull has no valid
// opposite, so the third value, the last side, decides.
it.each([
  ["shoots straight up after a tap", [0, 0], 0, [0, 1]],
  ["shoots away from the finger", [30, -40], 0, [-0.6, 0.8]],
  ["raises flat shots to the smallest angle", [-100, -5], 0, [cos, sin]],
  ["shoots to the side of the last pull if pulled upwards", [0, 50], -1, [-cos, sin]],
] as const)("%s", (_, [x, y], side, [toX, toY]) => {
  const aim = launchFrom(rest, { x, y }, side)
  expect([aim.x, aim.y].map(value => +value.toFixed(4))).toEqual([toX, toY])
})

it("limits the length and the angle of a pull", () => {
  // The length of 400 is cut to 150. The second pull would shoot at about 11 degrees, and here a
  // flat angle gives no result instead of being raised.
  expect(pullTo(rest, { x: 0, y: -400 })).toEqual({ x: 0, y: -150, angle: 0 })
  expect(pullTo(rest, { x: 100, y: -20 })).toBeUndefined()
})

const hub = view("ActivitySevenView2")
const chapters = `${hub}/container/ActivitySevenGameMainView`
const trial = view("ActivitySevenShotView")
const result = view("ActivitySevenGameResultView")

/** Shoots in a direction and waits until the shot has stopped. */
async function shoot(client: TestClient, x: number, y: number, game = trial): Promise<void> {
  const { input } = client.realm.shared["engine/input"]
  const middle = nodeAt(client, `${game}/map/sling`)!.toWorld({ x: 0, y: 20 })
  // Scales the pull to 100 units whatever the length of the direction, and the finger moves the
  // opposite way. (190, 550) is about 582 long, so the finger goes to about (-33, -95) from the
  // middle. The direction must not be (0, 0), which would give NaN.
  const far = Math.hypot(x, y) / 100
  input.touchStart(0, middle.x, middle.y)
  input.touchMove(0, middle.x - x / far, middle.y - y / far)
  input.touchEnd(0, middle.x - x / far, middle.y - y / far)
  // Waiting for the shot to appear comes first, as the wait for an empty node would otherwise end
  // before the shot has begun. If the node itself is gone, that counts as rest too.
  await play.until("the shot", () => nodeAt(client, `${game}/map/shot`)!.children.length > 0)
  await play.until("it to rest", () => !nodeAt(client, `${game}/map/shot`)?.children.length)
}

it("wins and loses chapters of the trial, and pays the rewards for stars", async () => {
  const game = trial
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 73 7")
  await play.run(2)
  client.realm.ISN("ActivitySevenDataCache").setOpenGuide()
  client.realm.uiMgr.openView("ActivitySevenView2")
  await play.until("the trial", () => isShown(client, `${hub}/tabs/tab2`))
  await play.run(0.5)
  tap(client, `${hub}/tabs/tab2`)
  await play.until("the chapters", () => isShown(client, `${chapters}/scroll/view/content/0/txtChapter`))
  await play.run(0.5)
  expect(isShown(client, `${chapters}/scroll/view/content/1/lock`)).toBe(true)

  const open = async () => {
    tap(client, `${chapters}/btnStart`)
    await play.until("the field", () => isShown(client, `${game}/map/ready`))
    await play.run(0.5)
  }
  await open()
  // Six shots straight up do not win the chapter. The loop ends early if the result is already
  // shown, because the sling can no longer be used then.
  for (let shot = 0; shot < 6 && !isShown(client, result); shot++) await shoot(client, 0, 1)
  await play.until("the loss", () => isShown(client, `${result}/card/lose`))
  await play.run(0.5)
  tap(client, `${result}/imgMask`)
  await play.until("the way back", () => !isShown(client, game))

  await open()
  // The new attempt starts with all six shots again. The text contains markup, which is removed
  // before the comparison.
  expect(textOf(client, `${game}/top/shots/txtShots`)?.replace(/<.*?>/g, "")).toBe("6/6")
  // Straight up, then about 19 degrees to the right and to the left. Shots that are no longer
  // needed after the win are left out.
  for (const [x, y] of [
    [0, 1],
    [190, 550],
    [-190, 550],
  ] as const)
    if (!isShown(client, result)) await shoot(client, x, y)
  await play.until("the win", () => isShown(client, `${result}/card/win`))
  await play.run(0.5)
  tap(client, `${result}/imgMask`)
  await play.run(0.5)
  const claim = `${chapters}/task0/btnGet`
  await play.until("a reward", () => isShown(client, claim))
  tap(client, claim)
  await play.until("its mark", () => isShown(client, `${chapters}/task0/imgReceived`))
})

it("keeps the moon festival's raiders damaged between shots and openings, until the next chapter", async () => {
  const game = view("ActivityAutumnShotView")
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player } = play
  play.world.command(player, "event 34 7")
  await play.run(2)
  client.realm.ISN("AutumnShotData").setOpenGuide()
  client.realm.uiMgr.openView("ActivityAutumnShotView")
  await play.until("the field", () => isShown(client, `${game}/map/ready`))
  await play.run(0.5)

  // Each shot costs a pebble. The daily gift contains ten.
  player.saved.goods[1043] = 0
  tap(client, `${game}/bottom/btnVitality`)
  const gift = view("ActivityAutumnVitalityFetchView")
  await play.until("the gift", () => isShown(client, `${gift}/state/btnGet`))
  await play.run(0.5)
  tap(client, `${gift}/state/btnGet`)
  await play.until("its mark", () => isShown(client, `${gift}/state/imgReceived`))
  tap(client, `${gift}/btnClose`)
  await play.run(0.5)

  await shoot(client, 0, 1, game)
  await play.until("its price", () => player.saved.goods[1043] === 9)
  // A reference to the world's own object, not a copy: writing to it further down changes the hit
  // points of the raiders.
  const { life } = player.edition("moonShot", ActivityType.AutumnGame)
  expect(life[3]).toBeLessThan(10)

  // The last pebble can be shot only once, and no cracker is used instead while its price is pending.
  play.world.command(player, "add 1043 -8")
  play.world.command(player, "add 1051 1")
  // The client has to know the new count of 9 - 8 = 1 before it shoots, or the test would not be
  // about the last pebble.
  await play.until("one pebble", () => client.realm.ISN("BagModel").getGoodsCountByGoodsGtid(1043) === 1)
  await shoot(client, 0, 1, game)
  const { input } = client.realm.shared["engine/input"]
  const { x, y } = nodeAt(client, `${game}/map/sling`)!.toWorld({ x: 0, y: 20 })
  // The touch follows while the price of the last shot is still unpaid. No aim may appear,
  // although the bag contains a cracker.
  input.touchStart(0, x, y)
  expect(isShown(client, `${game}/map/aim`)).toBe(false)
  input.touchEnd(0, x, y)
  // Accepts both a count of 0 and a missing entry.
  await play.until("its price", () => !player.saved.goods[1043])

  // Reopening the screen keeps the hit points. The last hit opens the next chapter.
  Object.assign(life, { 1: 0, 2: 0, 3: 1 })
  // The hit points were changed behind the open screen, so it is closed and opened again to show
  // them. Only the raider with one point is left.
  client.realm.uiMgr.close("ActivityAutumnShotView")
  await play.run(0.5)
  client.realm.uiMgr.openView("ActivityAutumnShotView")
  await play.until("one raider", () => isShown(client, `${game}/map/ready`))
  await play.run(0.5)
  expect(nodeAt(client, `${game}/map/things`)!.children.filter(({ active }) => active)).toHaveLength(1)
  await shoot(client, 0, 1, game)
  await play.until("the next chapter", () => textOf(client, `${game}/top/txtChapter`) === "Round 2")
  expect(player.edition("moonShot", ActivityType.AutumnGame).history[0]!.won).toContainEqual([1040, 1])
})
