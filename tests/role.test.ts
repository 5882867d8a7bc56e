import { afterEach, expect, it } from "vitest"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"

let play: Play
afterEach(() => play.stop())

it("knows its hero from the first moment, and hears what becomes of it", async () => {
  play = await Play.start()
  const client = await enterAs(play, "anna")
  const role = client.realm.ISN("RoleDataCache")
  const { saved } = [...play.world.sessions][0]!.player!
  expect([role.hasInit, role.GetLevel(), role.GetJob(), role.GetDiamond()]).toEqual([true, 1, 1001, 200])
  expect([role.GetRoleName(), role.GetPowerInfoByID(0)]).toEqual([saved.name, 152])

  saved.goods[3] = 1_000_000
  await play.run(2)
  expect(role.GetLevel()).toBeGreaterThan(20)
  expect(role.CheckFuncOpen(10)).toBe(true)
  expect(role.GetPowerInfoByID(0)).toBeGreaterThan(300)
})
