import { prepare } from "../../src/game/hero/skill/samples"
import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import { logIn, openGame, run } from "../gamePage"
import type { Figure } from "./Figure"

/** Measures the script time of a frame while forty units fight, with health bars, effects and damage numbers. */
export async function benchFight(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.tutorial = false
  prepare(world.addHero("crowd"))
  const browser = await openBrowser()
  const page = await openGame(browser, world.address)
  // A small window: without a graphics card, rendering would take far longer than the scripts.
  await page.setViewportSize({ width: 180, height: 320 })
  await logIn(page, "crowd")
  await run(page, 60)
  await page.evaluate(crowd)
  await run(page, 100)
  const times = await page.evaluate(measure, 900)
  await browser.close()
  await world.stop()
  // Returns a quantile. The median ignores single frames that were disturbed by other processes.
  const at = (share: number, part: keyof FrameTime) =>
    times.map(time => time[part]).sort((a, b) => a - b)[Math.floor(times.length * share)]!
  return [
    { name: "crowded fight: script of a frame (6 ms at most)", value: at(0.5, "all"), unit: "ms" },
    { name: "… of which drawing", value: at(0.5, "draw"), unit: "ms" },
    { name: "… 90th percentile", value: at(0.9, "all"), unit: "ms" },
  ]
}

interface FrameTime {
  all: number
  draw: number
}

/** Adds allies and monsters with so much health that none is defeated. */
function crowd(): void {
  const health = 1002
  const { unitMgr, mapCamera, tables, data } = battleMain
  const [unitId] = tables.Chapter.getDataByKey(data.chapterId!)!.monster_refresh1[0]!
  const kinds = [0, 1, 2].map(kind => tables.MainUnit.getDataByKey(unitId - (unitId % 10) + kind)!)
  const foes = Array.from({ length: 34 }, (_, i) => unitMgr.addUnitMain(kinds[i % 3]!, 1))
  const friends = [101, 102, 103, 104, 105].map(id => unitMgr.addUnit(id, 0))
  const hero = battleMain.mainCtr!.player!
  for (const [i, unit] of [...foes, ...friends].entries())
    unit.position.set(mapCamera.offsetX + 120 + ((i * 83) % 520), ((i * 37) % 130) - 65)
  for (const { data } of [hero, ...foes, ...friends]) {
    data.getAttribMeta(health).baseValue = 1e9
    data.currenHp = data.maxHp = 1e9 - 1e6
  }
}

async function measure(frames: number): Promise<FrameTime[]> {
  const { frame } = shared["engine/frame"]
  const { draw } = frame
  let drawn = 0
  frame.draw = () => {
    const began = performance.now()
    draw!()
    drawn = performance.now() - began
  }
  const times: FrameTime[] = []
  for (let i = 0; i < frames; i++) {
    await new Promise(requestAnimationFrame)
    const began = performance.now()
    frame.step(1 / 60)
    times.push({ all: performance.now() - began, draw: drawn })
  }
  frame.draw = draw
  return times
}
