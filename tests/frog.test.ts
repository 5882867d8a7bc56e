import { afterEach, expect, it } from "vitest"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

let play: Play
afterEach(() => play?.stop())

it("flies as long as it leaps in time, and the realm keeps the best flight", async () => {
  const [hub, game] = [view("ActivityFlappyFrogView"), view("ActivityFlappyFrogGameView")]
  const result = view("ActivityFlappyFrogGameResultView")
  play = await Play.start()
  const client = await enterAs(play, "anna")
  play.world.command(play.player, "event 118 7")
  await play.run(2)
  client.realm.ISN("ActivityFrogDataCache").noteVisit("flappyfrog")
  client.realm.uiMgr.openView("ActivityFlappyFrogView")
  await play.until("the hub", () => textOf(client, `${hub}/txtBest`) === "0")

  /** Leaps whenever the frog is below a place over the next gate's lower end, until so many are passed. */
  const fly = async (gates: number) => {
    tap(client, `${hub}/btnStart`)
    await play.until("the start", () => isShown(client, `${game}/btnStart`))
    await play.run(0.5)
    tap(client, `${game}/btnStart`)
    const field = nodeAt(client, `${game}/field`)!
    while (!isShown(client, result)) {
      const next = field.children.find(({ name, active, x }) => name.startsWith("gate") && active && x > -320)
      const goal = next ? next.find("low")!.height - 450 + 110 : 0
      const isTired = Number(textOf(client, `${game}/txtScore`)) >= gates
      if (!isTired && field.find("frog")!.y < goal) tap(client, field)
      await play.run(1 / 30)
    }
    // The last leap comes too late, and closes nothing.
    tap(client, `${result}/imgMask`)
    await play.run(1)
  }
  await fly(12)
  expect(Number(textOf(client, `${result}/card/txtScore`))).toBeGreaterThanOrEqual(12)
  expect(isShown(client, `${result}/card/imgNew`)).toBe(true)
  tap(client, `${result}/imgMask`)
  await play.run(0.5)
  const claim = `${hub}/prize/state/btnGet`
  await play.until("the reward", () => isShown(client, claim))
  tap(client, claim)
  await play.until("its mark", () => isShown(client, `${hub}/prize/state/imgReceived`))
  await play.run(0.5)
  client.realm.uiMgr.close("GoodsGetView")
  await play.run(0.5)

  await fly(0)
  expect([textOf(client, `${result}/card/txtScore`), isShown(client, `${result}/card/imgNew`)]).toEqual(["0", false])
  expect(play.player.edition("flappy", 118).best).toBeGreaterThanOrEqual(12)
})

it("holds the pond with a hammer, loses it without, and a held level brings the next", async () => {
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

  /** Strikes whoever is nearest to the pond, every half a second, if at all. */
  const defend = async (isAwake: boolean) => {
    tap(client, `${list}/btnStart`)
    await play.until("the pond", () => isShown(client, `${game}/field`))
    const { input } = client.realm.shared["engine/input"]
    while (!isShown(client, result)) {
      await play.run(0.5)
      const enemies = nodeAt(client, `${game}/field`)?.children.filter(({ name, active }) => name === "enemy" && active)
      const [next] = (enemies ?? []).sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y))
      if (!next || !isAwake || isShown(client, `${game}/call`)) continue
      const { x, y } = next.toWorld({ x: 0, y: 0 })
      input.touchStart(0, x, y)
      input.touchEnd(0, x, y)
    }
    await play.until("the realm's word", () => textOf(client, `${result}/card/txtScore`))
    await play.run(1)
  }
  await defend(false)
  expect([isShown(client, `${result}/card/lose`), textOf(client, `${result}/card/txtScore`)]).toEqual([true, "0"])
  tap(client, `${result}/imgMask`)
  await play.run(0.5)

  await defend(true)
  expect(isShown(client, `${result}/card/win`)).toBe(true)
  expect(Number(textOf(client, `${result}/card/txtScore`))).toBeGreaterThan(20)
  expect(play.player.edition("pond", 113).held).toEqual([1])
  tap(client, `${result}/imgMask`)
  await play.run(0.5)
  expect(isShown(client, `${list}/scroll/view/content/1/lock`)).toBe(true)
  play.time.advance(86_400_000)
  await play.run(1)
  client.realm.uiMgr.close("ActivityFrogGameMainView")
  await play.run(0.5)
  client.realm.uiMgr.openView("ActivityFrogGameMainView")
  await play.until("the next level", () => !isShown(client, `${list}/scroll/view/content/1/lock`))
})
