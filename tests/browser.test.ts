/*
 * Runs the game in a real Chromium, to check what the test client can't: the browser's cache, text
 * input, touch and the back key. One world and one browser serve all tests, so a test that changes
 * the world's options has to set them back. The screens are drawn on a canvas, so nodes are looked
 * up in the scene and their position is turned into a point on the page. Results are read from the
 * world or from the page's globals. Without Chromium the tests are skipped.
 */
import { mkdirSync, mkdtempSync, readFileSync, statSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { dirname, join } from "node:path"
import type { Browser, BrowserContextOptions, Page } from "playwright-core"
import { afterAll, beforeAll, expect, it, vi } from "vitest"
import { ItemIdDefine } from "../src/config/contract/goods"
import { openBrowser } from "../tools/browser"
import { findChromium } from "../tools/chromium.js"
import { clientDir } from "../tools/files"
import { World } from "../world/World"
import type { Realm } from "./harness/realm"

const loginView = "UIRoot/NormalView/LoginView"
const buyView = "UIRoot/NormalView/ItemBuyView"
const chatInput = "UIRoot/NormalView/ChatView/container/input/input"

let world: World
let browser: Browser
beforeAll(async () => {
  // World and browser then stay undefined, which is why the cleanup uses `?.`.
  if (!findChromium()) return
  world = await World.start({ clientDir })
  browser = await openBrowser()
}, 60_000)
afterAll(async () => {
  await browser?.close()
  await world?.stop()
})

/**
 * A loaded page is not enough: waits until the server button shows a text. The inner function runs
 * in the page, where constants of this module don't exist, so the path is passed as an argument.
 */
async function openLogin(page: Page): Promise<void> {
  await page.goto(world.address)
  await page.waitForFunction(path => {
    const server = (globalThis as Partial<Realm>).shared?.["engine/scene"].findInScene(`${path}/btnServerList`)
    return server?.find("txtServerList")?.components.some(({ values }) => values.text)
  }, loginView)
}

/** Opens a page with the login screen. Returns functions that tap nodes, type texts and log in. */
async function openPage(options: BrowserContextOptions) {
  const page = await browser.newPage(options)
  const faults: unknown[] = []
  // Added before the page is loaded, so errors during the start are collected, too.
  page.on("pageerror", error => faults.push(error))
  await openLogin(page)
  const press = async (path: string) => {
    const place = await page.evaluate(path => {
      const { shared } = globalThis as Realm
      const node = shared["engine/scene"].findInScene(path)!
      // A node's own coordinates start at its anchor. With a width of 100 and an anchorX of 0 the
      // middle is at x = 50, and with 0.5 it is at 0.
      const middle = node.toWorld({ x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height })
      const { left, top, width, height } = document.querySelector("canvas")!.getBoundingClientRect()
      const scale = width / 720
      // The scene has its origin in the middle and y points up, while on the page y points down.
      // On a canvas of 540 by 960 the scale is 0.75, so the point (100, 200) lies 345 from the
      // left and 330 from the top.
      return [left + width / 2 + middle.x * scale, top + height / 2 - middle.y * scale] as const
    }, path)
    // Playwright's touchscreen works only in a context with `hasTouch`.
    await (options.hasTouch ? page.touchscreen.tap(...place) : page.mouse.click(...place))
  }
  const type = async (path: string, text: string) => {
    // The tap may miss a window that is still moving. Then it is repeated.
    await vi.waitFor(async () => {
      await press(path)
      const isOpen = () => document.activeElement instanceof HTMLInputElement
      // The short limit leaves time for more taps within the 30 seconds. With the default limit,
      // one missed tap could use them up.
      await page.waitForFunction(isOpen, undefined, { timeout: 2000 })
    }, 30_000)
    await page.keyboard.type(text)
  }
  const enter = async (name: string) => {
    await type(`${loginView}/ebAccount`, name)
    await page.keyboard.press("Enter")
    await page.waitForFunction(() => mainGame.enterGame)
  }
  return { page, faults, press, type, enter }
}

it.skipIf(!findChromium())("replaces scripts and data files of which the browser has cached only a part", async () => {
  const html = readFileSync(join(clientDir, "index.html"), "utf8")
  const files = html.match(/[\w/-]*\b(boot|art|script|project)\.\w{12}\.\w+/g)!
  const sizes = files.map(file => statSync(join(clientDir, file)).size)
  const parts = mkdtempSync(join(tmpdir(), "parts-"))
  for (const file of files) {
    mkdirSync(dirname(join(parts, file)), { recursive: true })
    // Cuts each file to its first 9999 bytes. All of them must be longer than that, or the sizes
    // expected below would be wrong.
    writeFileSync(join(parts, file), readFileSync(join(clientDir, file)).subarray(0, 9999))
  }
  const page = await browser.newPage()
  /** Loads the files as the page does, and returns their sizes. */
  const load = () =>
    page.evaluate(
      files => Promise.all(files.map(async file => (await (await fetch(file)).arrayBuffer()).byteLength)),
      files,
    )

  // A plain text from the same address: relative fetches work there, but the game's own files are
  // not loaded yet.
  await page.goto(`${world.address}/credits.txt`)
  // The running world serves from the new folder at once. The sequence is: cache the parts, load
  // the game with complete files, then offer the parts again.
  world.options.clientDir = parts
  expect(await load()).toEqual(Array(5).fill(9999))
  world.options.clientDir = clientDir
  await openLogin(page)
  world.options.clientDir = parts
  // The world offers only parts now, so the full sizes must come from the browser's cache, where
  // the complete files have replaced them.
  expect(await load()).toEqual(sizes)
  world.options.clientDir = clientDir
  await page.close()
})

it.skipIf(!findChromium())("logs in with a name that is typed on the page", async () => {
  const { faults, enter } = await openPage({ viewport: { width: 540, height: 960 } })
  await enter("anna")
  expect(world.store.rolesOf("anna")).toHaveLength(1)
  expect(faults).toEqual([])
})

it.skipIf(!findChromium())(
  "buys a typed amount, sends two chat messages, and closes the chat with the back key on a touch screen",
  async () => {
    // Created before the login, so the test holds the same character that the page enters with and
    // can check its goods.
    const hero = world.addHero("ben")
    Object.assign(hero.saved.goods, { [ItemIdDefine.Diamond]: 10_000, [ItemIdDefine.Experience]: 20_000 })
    const { page, faults, press, type, enter } = await openPage({
      viewport: { width: 412, height: 915 },
      hasTouch: true,
    })
    await enter("ben")
    const seen = (path: string) =>
      page.waitForFunction(
        path => (globalThis as Realm).shared["engine/scene"].findInScene(path)?.activeInHierarchy,
        path,
      )

    // First keeps the guide from opening again, then closes it if it is open. It could otherwise
    // get in the way of the taps.
    await page.evaluate(() => {
      ISN("GuideModel").openGuide = () => {}
      ISN("GuideView").close()
    })
    await page.waitForFunction(() => !uiMgr.isOpenGuide)
    await page.evaluate(() => uiMgr.openView("ItemBuyView", 1012))
    await seen(`${buyView}/btnBuy`)
    await type(`${buyView}/EditBox`, "7")
    await press(`${buyView}/btnBuy`)
    await vi.waitFor(() => expect(hero.saved.goods[1012]).toBe(7), 10_000)

    await page.evaluate(() => uiMgr.openView("ChatView"))
    await seen(`${chatInput}/sendBtn`)
    // The spy still calls the real method, so the chat goes on working while the requests are
    // recorded.
    const answer = vi.spyOn(world, "answer")
    // The second message shows that the input can be opened and used again after sending.
    for (const text of ["one", "two"]) {
      await type(`${chatInput}/inputField`, text)
      await press(`${chatInput}/sendBtn`)
    }
    // Other requests pass through the same method. Only bodies with a content_type count as
    // messages.
    const sent = () => answer.mock.calls.flatMap(([, , body]) => ("content_type" in body ? [body.content] : []))
    await vi.waitFor(() => expect(sent()).toEqual(["one", "two"]), 10_000)

    // The phone's back key closes the open view, not the page.
    await page.goBack()
    await page.waitForFunction(() => !uiMgr.findOpenView("ChatView"))
    expect(faults).toEqual([])
  },
)
