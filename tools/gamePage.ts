import type { Browser, Page } from "playwright-core"
import type { EditBox } from "../src/engine/EditBox"
import type { Label } from "../src/engine/Label"
import { pageOptions } from "./shot/pageOptions"

declare global {
  var shared: {
    "engine/frame": typeof import("../src/engine/frame")
    "engine/input": typeof import("../src/engine/input")
  }
}

/** The built game in a page of its own, at its login. */
export async function openGame(browser: Browser, address: string, language = "en"): Promise<Page> {
  const page = await browser.newPage(pageOptions)
  page.on("pageerror", error => console.error(error))
  await page.addInitScript(code => localStorage.setItem("curlan", code), language)
  // Functions that tsx has compiled name each other with this.
  await page.addInitScript("globalThis.__name = value => value")
  await page.goto(address)
  await page.waitForFunction(() => {
    const server = globalThis.uiMgr?.getOpenView("LoginView")?.node.find("btnServerList/txtServerList")
    return server?.components.some(part => "text" in part.values && (part as Label).text)
  })
  return page
}

/** Into the running game. From there on time passes only when asked to. */
export async function logIn(page: Page, account: string): Promise<void> {
  await page.evaluate(name => {
    const box = uiMgr.getView("LoginView")!.node.find("ebAccount")!
    ;(box.components.find(part => "maxLength" in part.values) as EditBox).text = name
    shared["engine/input"].tap("UIRoot/NormalView/LoginView/btnEnter")
  }, account)
  await page.waitForFunction(() => mainGame.enterGame)
  await page.evaluate(() => shared["engine/frame"].frame.stop())
}

/** Steps of game time, between which what was asked for can arrive. Only the last are drawn. */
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
