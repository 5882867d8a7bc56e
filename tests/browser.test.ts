import type { Browser, Page } from "playwright-core"
import { afterAll, beforeAll, expect, it } from "vitest"
import { openBrowser } from "../tools/browser"
import { findChromium } from "../tools/chromium.js"
import { World } from "../world/World"
import type { Realm } from "./harness/realm"

const loginView = "UIRoot/NormalView/LoginView"

let world: World
let browser: Browser
beforeAll(async () => {
  if (!findChromium()) return
  world = await World.start({ clientDir: "dist/client" })
  browser = await openBrowser()
}, 60_000)
afterAll(async () => {
  await browser?.close()
  await world?.stop()
})

/** Clicks the middle of a node with the mouse. */
async function click(page: Page, path: string): Promise<void> {
  const [x, y] = await page.evaluate(path => {
    const { shared } = globalThis as Realm
    const node = shared["engine/scene"].findInScene(path)!
    const middle = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })
    const { left, top, width, height } = document.querySelector("canvas")!.getBoundingClientRect()
    const scale = width / 720
    return [left + width / 2 + middle.x * scale, top + height / 2 - middle.y * scale] as const
  }, path)
  await page.mouse.click(x, y)
}

it.skipIf(!findChromium())(
  "a player opens the page, types a name and is in the game",
  async () => {
    const page = await browser.newPage({ viewport: { width: 540, height: 960 } })
    const faults: unknown[] = []
    page.on("pageerror", error => faults.push(error))
    await page.goto(world.address)
    await page.waitForFunction(path => {
      const server = (globalThis as Partial<Realm>).shared?.["engine/scene"].findInScene(`${path}/btnServerList`)
      return server?.find("txtServerList")?.components.some(({ values }) => values.text)
    }, loginView)
    await click(page, `${loginView}/ebAccount`)
    await page.keyboard.type("anna")
    await page.keyboard.press("Enter")
    await click(page, `${loginView}/btnEnter`)
    await page.waitForFunction(() => mainGame.enterGame)
    expect(world.store.rolesOf("anna")).toHaveLength(1)
    expect(faults).toEqual([])
  },
  60_000,
)
