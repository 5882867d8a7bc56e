import type { Browser, Page } from "playwright-core"
import type { EditBox } from "../src/engine/components/EditBox"
import type { Label } from "../src/engine/components/Label"
import { pageOptions } from "./shot/pageOptions"

declare global {
  var shared: {
    "engine/assets/assets": typeof import("../src/engine/assets/assets")
    "engine/frame": typeof import("../src/engine/frame")
    "engine/input": typeof import("../src/engine/input")
    "engine/scene": typeof import("../src/engine/scene")
  }
  var drawScene: () => void
}

/** Height of the simulated notch in pixels. */
const { NOTCH } = process.env
/** Timeout of each step in milliseconds, long enough for a busy machine. */
const TIMEOUT = 300_000

/** Opens the game in a new page and waits for the login screen. Drawing is off until `logIn`, because it is slow. */
export async function openGame(browser: Browser, address: string, language = "en"): Promise<Page> {
  const page = await browser.newPage(pageOptions)
  page.setDefaultTimeout(TIMEOUT)
  page.on("pageerror", error => console.error(error))
  await page.addInitScript(code => localStorage.setItem("curlan", code), language)
  // tsx adds calls of this function to the code that it compiles.
  await page.addInitScript("globalThis.__name = value => value")
  await page.goto(address)
  if (NOTCH) {
    const notch = "content: ''; position: fixed; z-index: 1; top: 0; left: 25%; width: 50%; background: #000"
    await page.addStyleTag({
      content: `body { padding-top: ${NOTCH}px } body::before { ${notch}; height: ${NOTCH}px }`,
    })
    await page.evaluate(() => dispatchEvent(new Event("resize")))
  }
  await page.waitForFunction(() => globalThis.shared?.["engine/frame"].frame.draw)
  await page.evaluate(() => {
    const { frame } = shared["engine/frame"]
    globalThis.drawScene = frame.draw!
    frame.draw = () => {}
  })
  await page.waitForFunction(() => {
    const server = globalThis.uiMgr?.getOpenView("LoginView")?.node.find("btnServerList/txtServerList")
    return server?.components.some(part => "text" in part.values && (part as Label).text)
  })
  return page
}

/** Logs in and turns drawing on. From then on, game time only advances through `run`. */
export async function logIn(page: Page, account: string): Promise<void> {
  await page.evaluate(name => {
    const box = uiMgr.getView("LoginView")!.node.find("ebAccount")!
    ;(box.components.find(part => "maxLength" in part.values) as EditBox).text = name
    shared["engine/input"].tap("UIRoot/NormalView/LoginView/btnEnter")
  }, account)
  await page.waitForFunction(() => mainGame.enterGame)
  await page.evaluate(() => {
    const { frame } = shared["engine/frame"]
    frame.stop()
    frame.draw = globalThis.drawScene
  })
}

/** Advances game time, with a pause after each step in which replies can arrive. Only the last steps are drawn. */
export async function run(page: Page, steps: number, seconds = 1 / 20): Promise<void> {
  await page.evaluate(
    async ([steps, seconds]) => {
      const { frame } = shared["engine/frame"]
      const { draw } = frame
      frame.draw = () => {}
      for (let i = 0; i < steps; i++) {
        if (i === steps - 2) frame.draw = draw
        frame.step(seconds)
        await new Promise(done => setTimeout(done, 10))
      }
    },
    [steps, seconds] as const,
  )
}
