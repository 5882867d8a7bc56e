/*
 * Looks for red dots that differ between a running session and a new login. One player goes
 * through a chain of changes; after each, the lit dots of the running client are noted, the client
 * is closed, and a new login of the same player must show the same ones. The changes pile up,
 * since each step starts from the state that the earlier ones left.
 */
import { expect, it } from "vitest"
import { DAY } from "../src/base/seconds"
import { startNow } from "../world/activities"
import { enterAs } from "./harness/enter"
import { client, enterEachTest, play, player } from "./harness/game"
import type { TestClient } from "./harness/TestClient"

enterEachTest("anna")

/** Shown only after an absence: offline rewards. */
const WELCOME = "MainView/rest"
/** Milliseconds; long enough for a busy machine. */
const TIMEOUT = 180_000

/** The red dots that are on, by path. */
function litOf({ realm }: TestClient): Record<string, number> {
  const lit = [...realm.ISN("RedPointMgr").activeCounts].filter(([path]) => path !== WELCOME)
  return Object.fromEntries(lit.sort(([a], [b]) => (a < b ? -1 : 1)))
}

it(
  "shows the same red dots after changes in a running session as after a new login",
  async () => {
    const { world } = player
    const say = (...commands: string[]) => {
      for (const command of commands) world.command(player, command)
    }
    play.sendBotsOffline()
    let here = client
    const events = world.tables.Activity_control.rows.map(({ type }) => type)
    const steps: Record<string, () => unknown> = {
      "a higher level": () => say("level 90", "open 0", "add 1 100000000"),
      "all events": () => {
        for (const type of events) startNow(world, type, 2)
      },
      "goods of all kinds": () => {
        for (const { id } of world.tables.Goods.rows) if (id > 1000 && id < 1100) say(`add ${id} 30`)
      },
      "removed goods": () => {
        for (const id of Object.keys(player.saved.goods)) if (Number(id) > 1020) say(`add ${id} -30`)
      },
      // Reads the client at the time of the call, because a new one takes its place after each
      // step.
      claims: () => {
        const { ISN } = here.realm
        ISN("SevenLoginControl").reqSevenLoginReward(1)
        for (const { type, task_list } of ISN("ActivityDataCache").GetActivityList().values())
          for (const group of new Set([...task_list.values()].map(({ group_id }) => group_id)))
            ISN("ActivityControl").send_24_120(type, group)
        ISN("MailControl").reqGetMailGood(0, 0)
      },
      // The clock advances in milliseconds, so the seconds left until midnight are multiplied:
      // 3600 become 3,600,000.
      midnight: () => play.time.advance((world.midnight(1) - world.seconds()) * 1000),
      "an event's end": () => play.time.advance(2 * DAY * 1000),
      "a lost connection for a day": () => {
        player.session!.socket.terminate()
        play.time.advance(DAY * 1000)
      },
    }
    for (const [name, run] of Object.entries(steps)) {
      run()
      await play.run(5)
      const inSession = litOf(here)
      here.close()
      // The new client gets the old one's storage, so what the device remembers can't cause a
      // difference.
      here = await enterAs(play, player.saved.uid, 1, play.join({ storage: here.storage }))
      await play.run(5)
      // A soft check records a failure under the step's name and lets the remaining steps run.
      expect.soft(inSession, name).toEqual(litOf(here))
    }
  },
  TIMEOUT,
)
