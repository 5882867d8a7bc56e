import type { Browser, ConsoleMessage } from "playwright-core"
import { World } from "../../world/World"
import { buildOrExit, clientDir } from "../build"
import { logIn, openGame, run } from "../gamePage"
import { closing, opening, type Samples } from "../samples"

/** Views of one feature, shown to one hero. */
export interface Scene extends Samples {
  views: string[]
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
      await run(page, 30)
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
