import type { Browser } from "playwright-core"
import type { World } from "../../world/World"
import { logIn, openGame, run } from "../gamePage"

/**
 * Returns the script times of frames on a screen. `open` opens it and returns a function that runs in the first frame.
 * Both run in the page, so they can't use imports.
 */
export async function measureIn(
  browser: Browser,
  world: World,
  account: string,
  frames: number,
  open: () => () => void,
): Promise<number[]> {
  const page = await openGame(browser, world.address)
  // A small window: without a graphics card, rendering would take far longer than the scripts.
  await page.setViewportSize({ width: 180, height: 320 })
  await logIn(page, account)
  await run(page, 30)
  const begin = await page.evaluateHandle(open)
  await run(page, 40)
  const times = await page.evaluate(
    ([begin, frames]) => {
      const { frame } = shared["engine/frame"]
      return Array.from({ length: frames }, (_, i) => {
        const began = performance.now()
        if (!i) begin()
        frame.step(1 / 60)
        return performance.now() - began
      })
    },
    [begin, frames] as const,
  )
  await page.close()
  return times
}
