import { expect, it } from "vitest"
import { event } from "../src/base/event"
import type { Point } from "../src/base/V2"
import { ItemIdDefine } from "../src/config/contract/goods"
import { SmallGame } from "../src/game/games/center/GameCenterDefine"
import { client, enterEachTest, play, player } from "./harness/game"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"

enterEachTest()

const box = "UIRoot/TopView/MessageView/boxTips"

it("opens the snake game from the menu and pays its reward once, also after a lost reply", async () => {
  const { realm } = client
  await play.run(2)
  realm.uiMgr.openView("MenuView")
  await play.run(0.5)
  tap(client, `${view("MenuView")}/panel/list/btnGame`)
  await play.run(0.5)
  // The script of a game is downloaded when the game is first opened. After an error, the next tap tries again.
  play.world.levers.missing = ["games/snake"]
  tapGame(4)
  await play.until("the error", () => nodeAt(client, "UIRoot/TopView/MessageView/flyTips/parent")!.children.length)
  expect(isShown(client, view("GameCenterView"))).toBe(true)
  play.world.levers.missing = []
  // Only the game that was chosen last opens.
  tapGame(1)
  await choose(4, "SnakeView")
  expect(realm.uiMgr.getOpenView("JumpingView")).toBeUndefined()
  expect(isShown(client, view("MenuView"))).toBe(false)

  const owned = player.saved.goods[ItemIdDefine.Diamond] ?? 0
  const crawl = async (steps: string) => {
    for (const step of steps) {
      tap(client, `${view("SnakeView")}/btn/${{ U: "btnUp", D: "btnDown", L: "btnLeft", R: "btnRight" }[step]}`)
      await play.run(0.5)
    }
  }
  await crawl("RRRURRRRRRRR")
  expect(boxText()).toContain("On to the next")
  await answer()
  // Falls onto the thorns.
  await crawl("RRRRRR")
  expect(boxText()).toContain("Ouch")
  await answer()
  // The snake can't move through itself.
  const { rect } = realm.uiMgr.getView("SnakeView")!.cells.get(1)!
  const { x } = rect
  await crawl("L")
  expect(rect.x).toBe(x)
  await crawl("RUURRRRRRUURRRR")
  expect(boxText()).toContain("Home at last")
  // The connection is lost before the reply arrives.
  play.world.levers.silent = true
  await answer()
  await play.run(0.5)
  play.world.levers.silent = false
  player.session!.cut()
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
  expect(player.saved.goods[ItemIdDefine.Diamond]).toBe(owned + 150)
  expect(realm.ISN("GameCenterModel").getRewardInfo(SmallGame.Snake)?.status).toBe(2)
})

it("wins and loses each level of the jumping game by its own rule, and pauses while reconnecting", async () => {
  const { realm } = client
  await play.run(2)
  realm.uiMgr.openView("JumpingView", 1)
  const jumping = view("JumpingView")
  const jump = () => tap(client, `${jumping}/btnJump`)
  await play.until("the first trick", () => isShown(client, box))
  await answer()
  await play.run(1)
  tap(client, `${jumping}/imgTop`)
  await play.run(0.2)
  expect(boxText()).toContain("fooled")
  await answer()
  await play.until("the second trick", () => boxText()?.includes("through trick 1"))
  await answer()
  await play.run(0.5)
  jump()
  await play.run(0.2)
  expect(boxText()).toContain("fooled")
  await answer()
  await play.until("the third trick", () => boxText()?.includes("through trick 2"))
  await answer()
  const hero = nodeAt(client, `${jumping}/container`)!
  await play.until("the water", () => boxText()?.includes("fooled"))
  await answer()
  await play.run(1.2)
  realm.uiMgr.openView("ReconnectView")
  await play.until("the reconnect screen", () => realm.uiMgr.getOpenView("ReconnectView"))
  const { x } = hero
  await play.run(0.5)
  expect(hero.x).toBe(x)
  realm.uiMgr.close("ReconnectView")
  await play.until("the edge", () => hero.x > -110)
  jump()
  await play.until("the last flag", () => boxText()?.includes("No trick"))
  await answer()
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
})

it("merges three characters of the same level, twice", async () => {
  await play.run(2)
  client.realm.uiMgr.openView("ComposeGameMapSceneView")
  const merge = () => client.realm.uiMgr.getView("ComposeGameMapSceneView")!
  await play.until("the hero", () => merge()?.scene.owner)
  const owner = () => merge().scene.owner!
  const isSecond = () => owner().info.role_level === 2
  const places = {
    near: { x: 0, y: 0 },
    beside: { x: 300, y: 0 },
    below: { x: 150, y: -400 },
    far: { x: -500, y: 600 },
  }
  // Characters of another level don't follow.
  await steer(
    () => owner().position,
    places.below,
    () => owner().position.y < -380,
  )
  await steer(
    () => owner().position,
    places.beside,
    () => owner().position.y > -40,
  )
  expect(isSecond()).toBe(false)
  await steer(() => owner().position, places.near, isSecond)
  await steer(
    () => owner().position,
    places.below,
    () => owner().position.y < -340,
  )
  await steer(() => owner().position, places.far, boxText)
  expect(boxText()).toContain("done it")
  await answer()
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
  expect(merge()).toBeUndefined()
})

it("loses the devour game to a larger fish, and wins a new game by growing and eating a king", async () => {
  await play.run(2)
  client.realm.uiMgr.openView("DevourGameMapSceneView")
  const window = () => client.realm.uiMgr.getView("DevourGameMapSceneView")
  const scene = () => window()!.scene
  const own = () => scene().owner!.node
  const fish = (number: number) => scene().units[number - 1]!
  await play.until("the pond", () => window()?.scene.owner)
  await steer(own, fish(3).node, boxText)
  expect(boxText()).toContain("Not this time")
  const eaten = scene()
  await answer()
  await play.until("a new game", () => window()?.scene !== eaten && window()?.scene.owner)
  for (;;) {
    const { radius } = scene().owner!
    const prey = scene()
      .units.filter(unit => unit.radius > 0 && unit.radius < radius)
      .sort((a, b) => far(a.node, own()) - far(b.node, own()))[0]!
    await steer(own, prey.node, () => prey.radius <= 0 || boxText())
    if (boxText()) break
  }
  expect(boxText()).toContain("done it")
})

it("loses the hide game at the end of the time or with a wrong guess, and wins it on the right picture", async () => {
  await play.run(2)
  const garden = `${view("HideGameView")}/view`
  client.realm.uiMgr.openView("HideGameView")
  await play.until("the end of time", boxText, 25)
  await answer()
  expect(textOf(client, `${garden}/txtTime`)).toContain("20")
  tap(client, `${garden}/btn`)
  expect(boxText()).toContain("went wrong")
  await answer()
  for (const _ of "on") {
    tap(client, `${garden}/btnRight`)
    await play.run(0.3)
  }
  expect(isShown(client, `${garden}/btnRight`)).toBe(false)
  tap(client, `${garden}/btn`)
  expect(boxText()).toContain("Well done")
  await answer()
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
})

it("loses the runner game when a gate takes the last strength, and wins it at the finish", async () => {
  await play.run(2)
  client.realm.uiMgr.openView("RunningGameMapSceneView")
  const window = () => client.realm.uiMgr.getView("RunningGameMapSceneView")!
  await play.until("the track", () => window()?.scene.owner)
  const { scene } = window()
  const at = () => scene.owner!.position
  await steer(at, { x: 200, y: 0 }, () => at().x > 150)
  await play.until("the first gate", () => scene.totalRoleLevel > 7)
  expect(textOf(client, `${view("RunningGameMapSceneView")}/way/txtTotal`)).toBe(`${scene.totalRoleLevel}`)
  // Too little strength for the next gate.
  scene.totalRoleLevel = 2
  await play.until("the gate that takes two", boxText)
  expect(boxText()).toContain("Not this time")
  await answer()
  await play.until("a new run", () => window()?.scene !== scene && window()?.scene.owner)
  window().scene.totalRoleLevel = 50
  await play.until("the finish", boxText)
  expect(boxText()).toContain("done it")
  expect(window().scene.curDistance).toBeGreaterThanOrEqual(9000)
})

it("loses the tower game without upgrades and wins it with them", async () => {
  await play.run(2)
  const tower = view("TowerGameMapSceneView")
  client.realm.uiMgr.openView("TowerGameMapSceneView")
  await play.until("the loss", boxText, 120)
  expect(boxText()).toContain("went wrong")
  await answer()
  expect(textOf(client, `${tower}/info/lev/round`)).toBe("1")
  expect(textOf(client, `${tower}/info/num`)).toBe("3")
  // The row of the highest level has no price.
  const canUpgradePower = () => textOf(client, `${tower}/info/btn1/cost/Label`) !== "0"
  expect(canUpgradePower()).toBe(true)
  while (!boxText()) {
    tap(client, `${tower}/info/btn${canUpgradePower() ? 1 : 2}`)
    await play.run(0.5)
  }
  expect(canUpgradePower()).toBe(false)
  expect(boxText()).toContain("Well done")
  await answer()
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
})

it("shows a running game after the closed tower game has left the view pool", async () => {
  const { uiMgr } = client.realm
  await play.run(2)
  uiMgr.openView("TowerGameMapSceneView")
  await play.until("the tower", () => uiMgr.getView("TowerGameMapSceneView")?.scene.node)
  uiMgr.close("TowerGameMapSceneView")
  await play.run(1)
  uiMgr.openView("ComposeGameMapSceneView")
  await play.until("the end of the tower's view", () => !uiMgr.getView("TowerGameMapSceneView"), 40)
  expect(uiMgr.getView("ComposeGameMapSceneView")!.scene.node!.parent!.active).toBe(true)
})

it("starts a new game after a fight has closed the last one", async () => {
  const { uiMgr } = client.realm
  await play.run(2)
  for (const name of ["ComposeGameMapSceneView", "DevourGameMapSceneView", "RunningGameMapSceneView"] as const)
    for (const _ of "ab") {
      uiMgr.openView(name)
      await play.until(name, () => uiMgr.getOpenView(name)?.scene.owner)
      uiMgr.closeAllView(["BattleHubView"])
      await play.run(0.2)
    }
})

it("restarts the snake game when its open view is opened again", async () => {
  const { uiMgr } = client.realm
  await play.run(2)
  const start = async () => {
    uiMgr.openView("SnakeView", 1)
    await play.until("the snake", () => uiMgr.getView("SnakeView")?.cells.size)
    await play.run(0.5)
    return [...uiMgr.getView("SnakeView")!.cells.values()].map(({ rect }) => ({ ...rect }))
  }
  const before = await start()
  tap(client, `${view("SnakeView")}/btn/btnUp`)
  await play.run(0.5)
  expect(await start()).toEqual(before)
})

it("plays the clips of a video sequence, with a continue button after all but the last", async () => {
  const { realm } = client
  await play.run(2)
  const row = { id: 8, viewName: 2, location: [[30, -40]] }
  Object.defineProperty(realm, "configGamecentre", { value: { getDataByKey: () => row } })
  realm.uiMgr.openView("GameCenterVideoView", 8)
  const video = "UIRoot/TopView/GameCenterVideoView"
  await play.until("the clip", () => isShown(client, `${video}/video`))
  const end = () => nodeAt(client, `${video}/video`)!.emit(event("video-ended"))
  end()
  await play.until("the continue button", () => isShown(client, `${video}/picture/btnNext`))
  expect(nodeAt(client, `${video}/picture/btnNext`)!.y).toBe(-40)
  tap(client, `${video}/picture/btnNext`)
  await play.run(0.2)
  expect(isShown(client, `${video}/picture`)).toBe(false)
  end()
  await play.run(0.5)
  expect(isShown(client, `${video}/picture`)).toBe(true)
  expect(isShown(client, `${video}/picture/btnNext`) || isShown(client, `${video}/video`)).toBe(false)
})

it("pays rewards of the platform's game club once, and closes the club when another view opens", async () => {
  const { realm } = client
  await play.run(2)
  const club = realm.ISN("GameClubModel")
  const red = () => realm.ISN("RedPointMgr").getRedNum("GameClub_Redpoint")
  expect(red()).toBe(0)
  club.InitWXGameClubInfo([{ dataType: { type: 1 }, value: 1_700_000_000 }, { dataType: { type: 5 }, value: 5 }, {}])
  // The rewards for joining, for the first check-in day and for one task.
  await play.until("three claimable rewards", () => red() === 3)
  realm.uiMgr.openView("GameClubView")
  await play.run(0.5)
  const window = view("GameClubView")
  tap(client, `${window}/subs/2`)
  await play.run(0.2)
  for (const _ of "ab") {
    tap(client, `${window}/pages/join/btnGet`)
    await play.run(0.5)
    realm.uiMgr.close("GoodsGetView")
    await play.run(0.2)
  }
  expect(red()).toBe(2)
  expect(player.data("gameClub").taken).toEqual(["1_1"])
  tap(client, `${window}/subs/3`)
  await play.run(0.2)
  tap(client, `${window}/pages/checkIn/1`)
  await play.run(0.5)
  expect(player.data("gameClub").taken).toEqual(["1_1", "2_1"])
  realm.uiMgr.close("GoodsGetView")
  await play.run(0.2)
  realm.uiMgr.openView("MenuView")
  await play.run(0.5)
  expect(isShown(client, window)).toBe(false)
})

const far = (a: Point, b: Point) => Math.hypot(a.x - b.x, a.y - b.y)

/** Steers towards a point until a condition is met. */
async function steer(from: () => Readonly<Point>, to: Readonly<Point>, isDone: () => unknown) {
  const { input } = client.realm.shared["engine/input"]
  const start = { x: 0, y: -300 }
  input.touchStart(0, start.x, start.y)
  input.touchMove(0, start.x + 60, start.y)
  await play.until(`the point ${to.x} ${to.y}`, () => {
    const { x, y } = from()
    const [byX, byY] = [to.x - x, to.y - y]
    const length = Math.hypot(byX, byY) || 1
    input.touchMove(0, start.x + (50 * byX) / length, start.y + (50 * byY) / length)
    return isDone()
  })
  input.touchEnd(0, start.x, start.y)
}

function tapGame(id: number): void {
  const rows = [...client.realm.configGamecentre.rows].sort((a, b) => a.order - b.order)
  tap(client, `${view("GameCenterView")}/scroll/view/content/${rows.findIndex(row => row.id === id)}`)
}

async function choose(id: number, name: string): Promise<void> {
  tapGame(id)
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.5)
}

function boxText(): string | undefined {
  return isShown(client, box) ? textOf(client, `${box}/dialog/txtShort`) : undefined
}

async function answer(button = "btnEnsure"): Promise<void> {
  await play.run(0.3)
  tap(client, `${box}/dialog/buttons/${button}`)
  await play.run(0.2)
}
