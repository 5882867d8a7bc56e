/*
 * Bundles the page script once, loads it into fresh browser pages and collects the times it
 * returns. The scene is timed in motion for both ways of drawing, then at rest, and last the main
 * screen is opened in a page of its own. Only the ratio to plain PixiJS has a limit.
 */
import { build } from "esbuild"
import { openBrowser } from "../browser"
import { compilePrefabs } from "../build/compilePrefabs"
import type { Figure } from "./Figure"

/** Measures the script time of a frame with 2,000 nodes and 100 skeletons, compared with plain PixiJS. */
export async function benchDraw(): Promise<Figure[]> {
  const { outputFiles } = await build({
    entryPoints: ["tools/bench/drawPage.ts"],
    bundle: true,
    write: false,
    format: "iife",
    minify: true,
    logLevel: "silent",
  })
  const browser = await openBrowser()
  type Way = Parameters<typeof globalThis.measure>[0]
  // Each call gets a new page, so no scene or compiled code state is shared on purpose. Of 200
  // frames the first 60 are dropped as warm-up, and the 40 fastest of the other 140 are averaged.
  const typical = async (way: Way) => {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } })
    await page.addScriptTag({ content: outputFiles[0]!.text })
    const times = await page.evaluate(way => globalThis.measure(way, 200), way)
    await page.close()
    // Uses the fastest frames: they are least disturbed by other processes.
    const quick = times
      .slice(60)
      .sort((a, b) => a - b)
      .slice(0, 40)
    return quick.reduce((sum, time) => sum + time, 0) / quick.length
  }
  // Starting at infinity lets the first round always replace the value; afterwards the lowest of
  // the four averages stays.
  let moving = Number.POSITIVE_INFINITY
  let plain = Number.POSITIVE_INFINITY
  // Measured alternately, so that other processes affect both equally.
  for (let round = 0; round < 4; round++) {
    moving = Math.min(moving, await typical("ours"))
    plain = Math.min(plain, await typical("plain"))
  }
  const resting = await typical("ours, at rest")
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } })
  await page.addScriptTag({ content: outputFiles[0]!.text })
  const [screen] = await compilePrefabs(["src/game/hub/main/MainView.prefab.tsx"])
  // The prefab is compiled in Node and passed as plain data, because the page can't reach the
  // source files.
  const opening = await page.evaluate(tree => globalThis.measureOpening(tree), screen!.tree!)
  await browser.close()
  return [
    { name: "frame with all in motion", value: moving, unit: "ms" },
    { name: "… against plain PixiJS", value: moving / plain, unit: "times", limit: 1.3 },
    { name: "frame in which nothing changes", value: resting, unit: "ms" },
    { name: "main screen: first time, with its pictures", value: opening.first, unit: "ms" },
    { name: "main screen: opened again", value: opening.again, unit: "ms" },
    { name: "main screen: shown after it was hidden", value: opening.shown, unit: "ms" },
  ]
}
