import { build } from "esbuild"
import { openBrowser } from "../browser"
import type { Figure } from "./Figure"

/** Script time of a frame with 2,000 nodes and 100 skeletons, against plain PixiJS drawing the same picture. */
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
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 } })
  type Way = Parameters<typeof globalThis.measure>[0]
  const typical = async (way: Way) => {
    await page.setContent("<body></body>")
    await page.addScriptTag({ content: outputFiles[0]!.text })
    const times = await page.evaluate(way => globalThis.measure(way, 200), way)
    // What else the machine does only ever adds time.
    const quick = times
      .slice(60)
      .sort((a, b) => a - b)
      .slice(0, 70)
    return quick.reduce((sum, time) => sum + time, 0) / quick.length
  }
  const best = async (way: Way) => Math.min(await typical(way), await typical(way), await typical(way))
  const moving = await best("ours")
  const plain = await best("plain")
  const resting = await typical("ours, at rest")
  await browser.close()
  return [
    { name: "frame with all in motion", value: moving, unit: "ms" },
    { name: "… against plain PixiJS", value: moving / plain, unit: "times", limit: 1.5 },
    { name: "frame in which nothing changes", value: resting, unit: "ms" },
  ]
}
