/*
 * Plays from the login to a boss that the hero can't beat, opens sixty boxes, and expects the
 * added power to win the fight on a second try.
 */
import { afterEach, expect, it } from "vitest"
import { openBox } from "./harness/boxes"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap } from "./harness/screen"

let play: Play
afterEach(() => play.stop())

const bossButton = "UIRoot/BattleView/BattleHubView/BattleMainPanel/btnBoss"

it("loses to a boss, grows by what the boxes bring, and wins", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const { battleMain, ISN } = client.realm
  keepAwake(client)
  await play.until("a boss that is too strong", () => isShown(client, bossButton), 900)
  const before = battleMain.data.chapterId!
  const power = ISN("RoleDataCache").GetPowerInfoByID(0)
  for (let i = 0; i < 60; i++) await openBox(play, client)
  expect(ISN("RoleDataCache").GetPowerInfoByID(0)).toBeGreaterThan(1.4 * power)
  tap(client, bossButton)
  // The next chapter alone isn't enough: starting from 5, the wait goes on at 6 and ends at 7.
  await play.until("the road beyond the boss", () => battleMain.data.chapterId! > before + 1)
  expect(isShown(client, bossButton)).toBe(false)
})
