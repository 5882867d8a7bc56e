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
  client.realm.ISN("ActivityFrogDataCache").isFirstVisit("flappyfrog")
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
    await play.run(0.5)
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
  expect(play.player.data("flappy").best).toBeGreaterThanOrEqual(12)
})
