import { writeFileSync } from "node:fs"
import type { Browser, ConsoleMessage, Request } from "playwright-core"
import type { BaseView } from "../../src/ui/view/BaseView"
import { UIViewState } from "../../src/ui/view/ViewDefine"
import { World } from "../../world/World"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import { logIn, openGame, run } from "../gamePage"
import { inSources } from "../inSources"
import { closing, opening, type Samples } from "../samples"
import { artOf } from "./artOf"

/** Views of one feature, which share a hero. */
export interface Scene extends Samples {
  views: string[]
}

const { LANGUAGES = "en de", NO_BUILD } = process.env
/** Number of games that run at the same time. */
const GAMES = 4

/**
 * Runs the game with a new local world, and takes pictures of views. Each feature gets its own prepared hero. Returns
 * whether the client logged no error.
 */
export async function showScenes(browser: Browser, scenes: readonly Scene[], out?: string): Promise<boolean> {
  if (!NO_BUILD) await buildOrExit({ lenient: true })
  const world = await World.start({ clientDir })
  world.levers.set({ tutorial: false, offers: false, festivals: false })
  const languages = out ? LANGUAGES.split(" ").slice(0, 1) : LANGUAGES.split(" ")
  const games = scenes.flatMap(scene => languages.map(language => ({ scene, language })))
  let isFine = true
  const play = async (): Promise<void> => {
    for (let game = games.shift(); game; game = games.shift()) {
      const { scene, language } = game
      const account = `${scene.feature}/${language}`
      const hero = world.addHero(account)
      scene.prepare?.(hero)
      const page = await openGame(browser, world.address, language)
      await logIn(page, account)
      // Tutorials and queued pop-ups would cover the screens.
      await page.evaluate(() => {
        ISN("GuideModel").openGuide = () => {}
        ISN("CommonModel").checkCommonGuideView = () => {}
        uiMgr.addPopView = () => {}
      })
      do {
        await page.evaluate(closing)
        await run(page, 30)
      } while (await page.evaluate(() => !!uiMgr.curPopView))
      const onMessage = (message: ConsoleMessage) => {
        if (message.type() !== "error") return
        console.error(inSources(message.text()))
        isFine = false
      }
      page.on("console", onMessage)
      // Players' photos and other files that are still being fetched.
      const requests = new Set<Request>()
      page.on("request", request => requests.add(request))
      page.on("requestfinished", request => requests.delete(request))
      page.on("requestfailed", request => requests.delete(request))
      for (const view of scene.views) {
        const path = out ?? `shots/${view}.${language}.png`
        await page.evaluate(opening(view, scene.samples[view]!))
        do await run(page, 25)
        while (requests.size || (await page.evaluate(isLoading, UIViewState.Loading)))
        // Fonts for other scripts load on demand.
        await page.evaluate(() => document.fonts.ready.then(() => {}))
        // Photos are decoded after they were first drawn. Short steps give them time while the game hardly advances.
        await run(page, 12, 1 / 120)
        await page.screenshot({ path })
        if (!out && language === languages[0]) writeFileSync(`shots/${view}.txt`, await artOf(page, view))
        // Closing a view can open another one, which the second time closes.
        for (let i = 0; i < 2; i++) {
          await page.evaluate(closing)
          await run(page, 5)
        }
        console.log(path)
      }
      page.off("console", onMessage)
      await page.close()
    }
  }
  await Promise.all(Array.from({ length: GAMES }, play))
  await world.stop()
  return isFine
}

/** Whether a view or one of its active subviews is still loading. Runs in the page. */
function isLoading(loading: UIViewState): boolean {
  const waits = (view: BaseView): boolean =>
    view.state === loading || [...view.subViews.values()].some(part => part.isActive && waits(part))
  return [...uiMgr.allViews.values()].some(waits)
}
