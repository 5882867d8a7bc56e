import { afterEach, beforeEach, expect, it } from "vitest"
import type { ViewName } from "../src/ui/view/enterViews"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
let client: TestClient
beforeEach(async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  play.world.command(play.player, "open 73")
  await play.run(1)
})
afterEach(() => play.stop())

const [TICKET, CLIP, STAR] = [1034, 1035, 1036]
const hub = view("ActivitySchoolView")
const dot = (path: string) => client.realm.ISN("RedPointMgr").getRedNum(path)
const owned = (gtid: number) => client.realm.ISN("BagModel").getGoodsCountByGoodsGtid(gtid)
const shown = async (name: Parameters<typeof view>[0]) => {
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.4)
}
const close = async (name: ViewName) => {
  client.realm.uiMgr.close(name)
  await play.run(0.3)
}

it("leads from the poster's gifts to the wheel, whose stars fill the report book", async () => {
  play.world.command(play.player, "event 29 7")
  play.world.command(play.player, `add ${TICKET} 10`)
  await shown("ActivitySchoolPopView")
  const poster = view("ActivitySchoolPopView")
  expect(textOf(client, `${poster}/land/gift0/txtName`)).toContain("gown")
  tap(client, `${poster}/btnGo`)
  await shown("ActivitySchoolView")
  expect([dot("school_turn"), dot("school_pass"), dot("school_store")]).toEqual([1, 0, 1])

  tap(client, `${hub}/btnTurn`)
  await shown("ActivitySchoolTurnView")
  tap(client, `${view("ActivitySchoolTurnView")}/draw10`)
  await play.until("the light", () => isShown(client, `${view("ActivitySchoolTurnView")}/skip`))
  await play.run(0.5)
  tap(client, `${view("ActivitySchoolTurnView")}/skip`)
  await play.until("the prizes", () => isShown(client, view("GoodsGetView")) || isShown(client, view("GoodsGetView2")))
  for (const name of ["GoodsGetView2", "PlayerSkinGetView", "GoodsGetView", "ActivitySchoolTurnView"] as const)
    await close(name)
  // Ten stars of praise are 100 points: two levels.
  expect([owned(TICKET), owned(STAR), dot("school_pass"), dot("school_turn")]).toEqual([0, 0, 1, 1])

  tap(client, `${hub}/btnPass`)
  await shown("ActivitySchoolPassView")
  const before = owned(CLIP)
  tap(client, `${view("ActivitySchoolPassView")}/scroll/view/content/0/tracks/track0/cells/item0`)
  await play.until("its reward", () => owned(CLIP) > before)
  await close("GoodsGetView")
  await close("ActivitySchoolPassView")

  tap(client, `${hub}/btnStore`)
  await shown("ActivitySchoolStoreView")
  expect(dot("school_store")).toBe(0)
})

it("opens nothing but its store before it begins", async () => {
  const tips: string[] = []
  client.realm.ISN("MessageView").showFlyTip = text => void tips.push(text)
  play.world.command(play.player, "event 29 7 1")
  await play.run(1)
  client.realm.uiMgr.openView("ActivitySchoolView")
  await shown("ActivitySchoolView")
  for (const button of ["btnTurn", "btnPass", "btnTask", "btnGift"]) {
    tap(client, `${hub}/${button}`)
    await play.run(0.2)
  }
  expect(tips).toEqual(Array(4).fill(client.realm.GetLanguage(200026)))
  expect(nodeAt(client, view("ActivitySchoolPopView"))).toBe(null)
  tap(client, `${hub}/btnStore`)
  await shown("ActivitySchoolStoreView")
})
