import { afterEach, beforeEach, expect, it } from "vitest"
import { GameSettingKey } from "../src/game/shared/settings/GameSettingKeyDefine"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

const DAY = 86_400

let play: Play
let client: TestClient
beforeEach(async () => {
  play = await Play.start()
  client = await enterAs(play, "anna")
  // Nobody touches the screen for days: it would go to rest.
  client.realm.ISN("GameSetting").set(GameSettingKey.LOW_ENERGY, false)
  play.world.command(play.player, "open 73")
  await play.run(1)
})
afterEach(() => play.stop())

const activity = (type = 45) => client.realm.ISN("ActivityDataCache").GetActivityInfo(type)
const shown = async (name: Parameters<typeof view>[0]) => {
  await play.until(name, () => isShown(client, view(name)))
  await play.run(0.5)
}

it("is announced, shows itself on its first day, and ends with its icon", async () => {
  play.world.command(play.player, "event 45 2 1")
  await play.until("the announcement", () => activity()?.state === 1)
  const icons = client.realm.ISN("MainViewModel").icons
  expect(icons.get(45)?.isPre).toBe(true)
  expect(isShown(client, view("ActivityChildhoodPopView"))).toBe(false)
  await play.run(DAY, 600)
  await shown("ActivityChildhoodPopView")
  tap(client, `${view("ActivityChildhoodPopView")}/btnGo`)
  await shown("ActivityChildhoodView")
  const hub = view("ActivityChildhoodView")
  // The store calls until somebody has looked in.
  expect(client.realm.ISN("RedPointMgr").getRedNum("childhood_store")).toBe(1)
  tap(client, `${hub}/btnStore`)
  await shown("ActivityChildhoodStoreView")
  expect(client.realm.ISN("RedPointMgr").getRedNum("childhood_store")).toBe(0)
  client.realm.uiMgr.close("ActivityChildhoodStoreView")
  await play.run(2 * DAY, 600)
  await play.until("its closing show", () => activity()?.state === 3, 900)
  tap(client, `${hub}/btnWheel`)
  await play.run(1)
  expect(isShown(client, view("ActivityChildhoodTurnView"))).toBe(false)
  await play.run(2 * DAY, 600)
  await play.until("the end", () => !activity()?.state, 900)
  expect(icons.has(45)).toBe(false)
})
