import { afterEach, expect, it } from "vitest"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
afterEach(() => play.stop())

const box = "UIRoot/TopView/MessageView/boxTips"
const DIAMONDS = 2

it("finds a game in the menu, solves the snake's gardens and is paid once", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { realm } = client
  await play.run(2)
  realm.uiMgr.openView("MenuView")
  await play.run(0.5)
  tap(client, `${view("MenuView")}/panel/list/btnGame`)
  await play.run(0.5)
  await choose(client, 4, "SnakeView")
  expect(isShown(client, view("MenuView"))).toBe(false)

  const owned = play.player.saved.goods[DIAMONDS] ?? 0
  const crawl = async (way: string) => {
    for (const step of way) {
      tap(client, `${view("SnakeView")}/btn/${{ U: "btnUp", D: "btnDown", L: "btnLeft", R: "btnRight" }[step]}`)
      await play.run(0.5)
    }
  }
  await crawl("RRRURRRRRRRR")
  expect(boxText(client)).toContain("On to the next")
  await answer(client)
  // Straight on there are thorns.
  await crawl("RRRRRR")
  expect(boxText(client)).toContain("Ouch")
  await answer(client)
  // Nor can it go back through itself.
  const { rect } = realm.uiMgr.getView("SnakeView")!.cells.get(1)!
  const { x } = rect
  await crawl("L")
  expect(rect.x).toBe(x)
  await crawl("RUURRRRRRUURRRR")
  expect(boxText(client)).toContain("Home at last")
  await answer(client)
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
  expect(play.player.saved.goods[DIAMONDS]).toBe(owned + 80)
  expect(realm.ISN("GameCenterModel").getRewardInfo(4)?.status).toBe(2)
})

it("is fooled by none of the three tricks", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { realm } = client
  await play.run(2)
  realm.uiMgr.openView("JumpingView", 1)
  const jumping = view("JumpingView")
  const jump = () => tap(client, `${jumping}/btnJump`)
  await play.until("the first trick", () => isShown(client, box))
  await answer(client)
  await play.run(1)
  tap(client, `${jumping}/imgTop`)
  await play.run(0.2)
  expect(boxText(client)).toContain("fooled")
  await answer(client)
  await play.until("the second trick", () => boxText(client)?.includes("through trick 1"))
  await answer(client)
  await play.run(0.5)
  jump()
  await play.run(0.2)
  expect(boxText(client)).toContain("fooled")
  await answer(client)
  await play.until("the third trick", () => boxText(client)?.includes("through trick 2"))
  await answer(client)
  const hero = nodeAt(client, `${jumping}/container`)!
  await play.until("the water", () => boxText(client)?.includes("fooled"))
  await answer(client)
  await play.until("the edge", () => hero.x > -110)
  jump()
  await play.until("the last flag", () => boxText(client)?.includes("No trick"))
  await answer(client)
  await play.until("the reward", () => isShown(client, view("GoodsGetView")))
})

async function choose(client: TestClient, id: number, name: string): Promise<void> {
  const rows = [...(client.realm.configGamecentre.getDatas() ?? [])].sort((a, b) => a.order - b.order)
  tap(client, `${view("GameCenterView")}/scroll/view/content/${rows.findIndex(row => row.id === id)}`)
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.5)
}

function boxText(client: TestClient): string | undefined {
  return isShown(client, box) ? textOf(client, `${box}/dialog/txtShort`) : undefined
}

async function answer(client: TestClient, button = "btnEnsure"): Promise<void> {
  await play.run(0.3)
  tap(client, `${box}/dialog/buttons/${button}`)
  await play.run(0.2)
}
