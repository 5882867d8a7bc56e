/**
 * Pictures of screens as players see them: the built game in a browser, logged in to a world of its own.
 *
 *     npx tsx tools/scene.ts <feature> [View …]
 *
 * opens the views of `src/game/<feature>/samples.ts` with the values given there and writes shots/<View>.<language>.png.
 * A function there runs in the page and gives the values; `prepare` runs in the world before the login. LANGUAGES="en de"
 * and SCALE=2 change what is taken, NO_BUILD=1 takes the game as it was built last.
 */
import { mkdir } from "node:fs/promises"
import { resolve } from "node:path"
import type { Page } from "playwright-core"
import type { EditBox } from "../src/engine/EditBox"
import type { Label } from "../src/engine/Label"
import type { Player } from "../world/Player"
import { World } from "../world/World"
import { openBrowser } from "./browser"
import { buildClient, clientDir } from "./build"

interface Samples {
  samples: Record<string, readonly unknown[] | (() => readonly unknown[])>
  prepare?: (player: Player) => void
}

declare global {
  var shared: { "engine/input": typeof import("../src/engine/input") }
}

const { LANGUAGES = "en de", SCALE = 1, NO_BUILD } = process.env
const [feature, ...wanted] = process.argv.slice(2)
const { samples, prepare }: Samples = await import(resolve(`src/game/${feature}/samples.ts`))
/** Long enough for pictures to come and motions to end. */
const REST = 1200

if (!NO_BUILD) await buildClient()
const world = await World.start({ clientDir })
const browser = await openBrowser()
await mkdir("shots", { recursive: true })
for (const language of LANGUAGES.split(" ")) {
  const page = await browser.newPage({ viewport: { width: 720, height: 1280 }, deviceScaleFactor: Number(SCALE) })
  page.on("console", message => message.type() === "error" && console.error(message.text()))
  page.on("pageerror", error => console.error(error))
  await page.addInitScript(code => localStorage.setItem("curlan", code), language)
  await logIn(page, `sample-${language}`)
  for (const name of wanted.length ? wanted : Object.keys(samples)) await take(page, name, language)
  await page.close()
}
await browser.close()
await world.stop()

async function logIn(page: Page, account: string): Promise<void> {
  await page.goto(world.address)
  await page.waitForFunction(() => {
    const server = globalThis.uiMgr?.getOpenView("LoginView")?.node.find("btnServerList/txtServerList")
    return server?.components.some(part => "text" in part.values && (part as Label).text)
  })
  await page.evaluate(name => {
    const View = ModuleInclude.ProtocolDescView!
    ModuleInclude.MainView ??= class extends View {
      override url = "ui/module/login/ProtocolDescView"
    }
    const box = uiMgr.getView("LoginView")!.node.find("ebAccount")!
    ;(box.components.find(part => "maxLength" in part.values) as EditBox).text = name
    shared["engine/input"].tap("UIRoot/NormalView/LoginView/btnEnter")
  }, account)
  await page.waitForFunction(() => mainGame.enterGame)
  const player = [...world.sessions].find(session => session.player?.saved.uid === account)!.player!
  prepare?.(player)
  // Until there is a main screen its stand-in must not hide what is taken.
  await page.evaluate(() => {
    const main = uiMgr.getView("MainView")
    if (main?.url.includes("ProtocolDescView")) main.visible = false
  })
  await page.waitForTimeout(REST)
}

async function take(page: Page, name: string, language: string): Promise<void> {
  const values = samples[name] ?? []
  const code = typeof values === "function" ? `(${values})()` : JSON.stringify(values)
  await page.evaluate(`uiMgr.openView("${name}", ...${code})`)
  await page.waitForTimeout(REST)
  const path = `shots/${name}.${language}.png`
  await page.screenshot({ path })
  console.log(path)
  await page.evaluate(view => uiMgr.close(view), name)
  await page.waitForTimeout(REST / 4)
}
