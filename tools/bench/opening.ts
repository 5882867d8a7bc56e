import type { Browser } from "playwright-core"
import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import { logIn, openGame, run } from "../gamePage"
import { opening, readSamples, type Samples } from "../samples"
import type { Figure } from "./Figure"

/** Factor by which the simulated processor is slower than this machine. */
const slower = 4
/** Time limit of a frame on the simulated processor, in milliseconds. */
const longest = 50
/** Number of runs for screens above the limit, as other processes may have caused the delay. */
const rounds = 2

/** Measures the longest frame on a slow processor while the first screen of each feature opens for the first time. */
export async function benchOpening(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.tutorial = false
  const features = await readSamples()
  const waiting = [...features]
  const pauses = new Map<string, number>()
  const measure = async () => {
    const browser = await openBrowser()
    for (let feature = waiting.shift(); feature; feature = waiting.shift()) {
      const hero = world.addHero(feature.feature)
      feature.prepare?.(hero)
      let pause = Infinity
      for (let i = 0; i < rounds && pause > longest; i++) {
        pause = Math.min(pause, await pauseOf(browser, world.address, feature))
      }
      pauses.set(feature.feature, pause)
    }
    await browser.close()
  }
  await Promise.all(Array.from({ length: 3 }, measure))
  await world.stop()
  const slow = [...pauses].sort(([, a], [, b]) => b - a).filter(([, pause], i) => !i || pause > longest)
  return slow.map(([feature, value]) => ({ name: `first opening of ${feature}: longest frame`, value, unit: "ms" }))
}

/** Returns the processor time of the main thread's longest task, in milliseconds. */
async function pauseOf(browser: Browser, address: string, { feature, samples }: Samples): Promise<number> {
  const page = await openGame(browser, address)
  await logIn(page, feature)
  await page.evaluate(() => {
    ISN("GuideModel").openGuide = () => {}
  })
  await run(page, 30)
  await page.evaluate(() => shared["engine/frame"].frame.start())
  const session = await page.context().newCDPSession(page)
  await session.send("Emulation.setCPUThrottlingRate", { rate: slower })
  await page.waitForTimeout(1000)
  await browser.startTracing(page, { categories: ["disabled-by-default-devtools.timeline"] })
  const [view, sample] = Object.entries(samples)[0]!
  await page.evaluate(opening(view, sample))
  await page.waitForTimeout(2000)
  const { traceEvents } = JSON.parse((await browser.stopTracing()).toString()) as { traceEvents: TraceEvent[] }
  await page.close()
  const main = traceEvents.filter(({ name, args }) => name === "thread_name" && args.name === "CrRendererMain")
  const tasks = traceEvents.filter(
    ({ name, pid, tid }) => name.endsWith("RunTask") && main.some(thread => thread.pid === pid && thread.tid === tid),
  )
  return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000
}

interface TraceEvent {
  name: string
  pid: number
  tid: number
  /** Processor time in microseconds. */
  tdur?: number
  args: { name?: string }
}
