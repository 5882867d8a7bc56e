import type { Browser, ConsoleMessage, Page } from "playwright-core"
import type { EditBox } from "../../src/engine/EditBox"
import type { Label } from "../../src/engine/Label"
import { World } from "../../world/World"
import { buildOrExit, clientDir } from "../build"
import { closing, opening, type Samples } from "../samples"
import { pageOptions } from "./pageOptions"

/** Views of one feature, shown to one hero. */
export interface Scene extends Samples {
  views: string[]
}

declare global {
  var shared: {
    "engine/frame": typeof import("../../src/engine/frame")
    "engine/input": typeof import("../../src/engine/input")
  }
}

const { LANGUAGES = "en de", NO_BUILD } = process.env
/** How many games run at once. */
const GAMES = 4

/** Plays the built game in a world of its own, each feature with a hero made ready for it, and takes pictures of views. */
export async function showScenes(browser: Browser, scenes: readonly Scene[], out?: string): Promise<void> {
  if (!NO_BUILD) await buildOrExit({ lenient: true })
  const world = await World.start({ clientDir })
  world.levers.tutorial = false
  const languages = out ? LANGUAGES.split(" ").slice(0, 1) : LANGUAGES.split(" ")
  const games = scenes.flatMap(scene => languages.map(language => ({ scene, language })))
  const play = async (): Promise<void> => {
    for (let game = games.shift(); game; game = games.shift()) {
      const { scene, language } = game
      const account = `${scene.feature}-${language}`
      scene.prepare?.(world.addHero(account))
      const page = await openGame(browser, world.address, language)
      await logIn(page, account)
      const tell = (message: ConsoleMessage) => void (message.type() === "error" && console.error(message.text()))
      page.on("console", tell)
      for (const view of scene.views) {
        const path = out ?? `shots/${view}.${language}.png`
        await page.evaluate(opening(view, scene.samples[view]!))
        await run(page, 25)
        await page.screenshot({ path })
        await page.evaluate(closing)
        await run(page, 5)
        console.log(path)
      }
      page.off("console", tell)
      await page.close()
    }
  }
  await Promise.all(Array.from({ length: GAMES }, play))
  await world.stop()
}

async function openGame(browser: Browser, address: string, language: string): Promise<Page> {
  const page = await browser.newPage(pageOptions)
  page.on("pageerror", error => console.error(error))
  await page.addInitScript(code => localStorage.setItem("curlan", code), language)
  // Functions that tsx has compiled name each other with this.
  await page.addInitScript("globalThis.__name = value => value")
  await page.goto(address)
  return page
}

async function logIn(page: Page, account: string): Promise<void> {
  await page.waitForFunction(() => {
    const server = globalThis.uiMgr?.getOpenView("LoginView")?.node.find("btnServerList/txtServerList")
    return server?.components.some(part => "text" in part.values && (part as Label).text)
  })
  await page.evaluate(name => {
    const box = uiMgr.getView("LoginView")!.node.find("ebAccount")!
    ;(box.components.find(part => "maxLength" in part.values) as EditBox).text = name
    shared["engine/input"].tap("UIRoot/NormalView/LoginView/btnEnter")
  }, account)
  await page.waitForFunction(() => mainGame.enterGame)
  // From here on time passes only when asked to.
  await page.evaluate(() => shared["engine/frame"].frame.stop())
  await run(page, 30)
}

/** Steps of a twentieth second, between which what was asked for can arrive. Only the last are drawn. */
async function run(page: Page, steps: number): Promise<void> {
  await page.evaluate(async steps => {
    const { frame } = shared["engine/frame"]
    const { draw } = frame
    frame.draw = () => {}
    for (let i = 0; i < steps; i++) {
      if (i === steps - 2) frame.draw = draw
      frame.step(1 / 20)
      await new Promise(done => setTimeout(done, 10))
    }
  }, steps)
}
