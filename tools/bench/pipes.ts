import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import { logIn, openGame, run } from "../gamePage"
import type { Figure } from "./Figure"

/** Number of runs. */
const ROUNDS = 15
/** Number of quarter turns in each run. */
const TURNS = 4
/** Number of frames for a quarter turn and the following animation of the light. */
const FRAMES = 130

/** Measures the script time of frames while a pipe of the last puzzle turns and the light spreads again. */
export async function benchPipes(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.tutorial = false
  world.command(world.addHero("lamplighter"), "event 5004 7")
  const browser = await openBrowser()
  const page = await openGame(browser, world.address)
  await page.setViewportSize({ width: 180, height: 320 })
  await logIn(page, "lamplighter")
  await run(page, 30)
  await page.evaluate(() => {
    // Pauses the fight behind the puzzle.
    battleMain.update = () => {}
    // The game's time runs faster than the server can answer, so the connection would count as lost.
    netManager.update = () => {}
    ISN("ActivitySakuraDataCache").playedLevel = configConnect_pipe_chapter.rows.length
    uiMgr.openView("ActivitySakuraGameView")
  })
  await run(page, 80)
  const rounds: number[][] = []
  for (let round = 0; round < ROUNDS; round++) rounds.push(await page.evaluate(turnRound, [TURNS, FRAMES] as const))
  await browser.close()
  await world.stop()
  // Each frame does the same in all rounds. The shortest time is the one least disturbed by other processes.
  const frames = rounds[0]!.map((_, i) => Math.min(...rounds.map(times => times[i]!)))
  return [{ name: "a pipe turns: longest frame (1 ms at most)", value: Math.max(...frames), unit: "ms" }]
}

/** Turns the first source by quarters until it is back in its initial position. Returns the frame times. */
function turnRound([turns, frames]: readonly [number, number]): number[] {
  const { frame } = shared["engine/frame"]
  const { draw } = frame
  frame.draw = () => {}
  const times = Array.from({ length: turns * frames }, (_, i) => {
    const began = performance.now()
    if (i % frames === 0) shared["engine/input"].tap("UIRoot/NormalView/ActivitySakuraGameView/board/0")
    frame.step(1 / 60)
    return performance.now() - began
  })
  frame.draw = draw
  return times
}
