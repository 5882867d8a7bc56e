import { afterEach, expect, it } from "vitest"
import { ActivityType } from "../src/config/contract/activities"
import { positionOf } from "../src/game/activity/monopoly/boardLayout"
import { finalAngle } from "../src/game/activity/monopoly/wheel"
import { editionsOf } from "../world/activities"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

const random = Math.random
let play: Play
afterEach(() => {
  Math.random = random
  return play?.stop()
})

it.each([
  [1, 0, 706],
  [1, 0.999, 734],
  [12, 0.5, 1050],
])("stops the wheel within the winning segment: %i", (index, random, angle) => {
  expect(finalAngle(index, random)).toBe(angle)
})

const board = view("ActivityMonopolyView")

it("moves the token, and handles the start, the prison, the wheel and an arrest", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { player } = play
  play.world.command(player, "event 4003 7")
  await play.run(1)
  const record = player.edition("monopoly", ActivityType.Monopoly)
  const start = async (pos: number) => {
    client.realm.uiMgr.close("ActivityMonopolyView")
    record.pos = pos
    await play.run(0.5)
    client.realm.uiMgr.openView("ActivityMonopolyView")
    await play.until(
      "the board",
      () => isShown(client, `${board}/map/btnDice`) && textOf(client, `${board}/map/grid1/txtName`),
    )
    await play.run(0.5)
  }
  /** Rolls the die with a given result. */
  const roll = async (number: number, button = `${board}/map/btnDice`) => {
    Math.random = () => (number - 0.5) / 6
    tap(client, button)
    await play.run(0.2)
    Math.random = random
  }
  const tokenAt = (pos: number) => {
    const { x, y } = nodeAt(client, `${board}/map/token`)!
    const cell = positionOf(pos)
    return Math.hypot(x - cell.x, y - cell.y) < 1
  }

  // The token pauses on the start while three cities grow. The city that it reaches then pays coins.
  await start(18)
  await roll(5)
  await play.run(2.2)
  expect([tokenAt(1), textOf(client, `${board}/map/txtCircle`)]).toEqual([true, "1"])
  await play.until("the dice button", () => isShown(client, `${board}/map/btnDice`))
  expect([tokenAt(3), player.saved.goods[1401]! > 0]).toEqual([true, true])
  expect(record.levels.filter(level => level > 1)).toHaveLength(3)

  // In prison two rolls don't move the token.
  await roll(3)
  const prison = view("MonopolyPrisonView")
  await play.until("the prison", () => isShown(client, prison))
  await play.run(0.5)
  tap(client, `${prison}/imgMask`)
  for (const count of [1, 2]) {
    await play.run(0.5)
    await roll(4)
    await play.until(`roll ${count}`, () => isShown(client, `${board}/map/btnDice`))
    expect(tokenAt(6)).toBe(true)
  }

  // The wheel shows its prize after the spin.
  await roll(3)
  const wheel = view("MonopolyRouletteView")
  await play.until("the wheel", () => isShown(client, wheel))
  await play.run(6)
  expect(isShown(client, view("GoodsGetView"))).toBe(true)
  client.realm.uiMgr.close("GoodsGetView")
  client.realm.uiMgr.close("MonopolyRouletteView")

  // If the reply that ends an arrest is lost, the police window closes after the reconnect.
  const police = view("MonopolyPoliceView")
  const arrest = async () => {
    await start(14)
    await roll(2)
    await play.until("the police", () => isShown(client, police))
    await play.run(0.5)
  }
  await arrest()
  record.event = null
  player.session!.cut()
  await play.until("the board after the reconnect", () => !isShown(client, police))

  // A six ends the arrest.
  await arrest()
  await roll(2, `${police}/card/cur`)
  await play.until("the second try", () => textOf(client, `${police}/card/cur/txtDesc`) === "2")
  await roll(6, `${police}/card/cur`)
  await play.until("the end of the arrest", () => !isShown(client, police))
  expect(record.event).toBe(null)
  await play.run(0.5)
  await roll(1)
  await play.until("the next cell", () => tokenAt(17))

  // The board's dice button doesn't roll during an arrest, for example while the police window is loading.
  await arrest()
  client.realm.uiMgr.close("MonopolyPoliceView")
  await play.run(0.5)
  await roll(1)
  expect(record.event).toMatchObject({ times: 3 })

  // After the end of the event an arrest doesn't cover the tasks.
  record.event = { id: 4, times: 3 }
  editionsOf(play.world)[4003]!.show = play.world.seconds()
  await play.run(1)
  await start(16)
  expect(isShown(client, police)).toBe(false)
})
