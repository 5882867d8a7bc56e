import { prepare } from "../../src/game/hero/artifact/samples"
import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import type { Figure } from "./Figure"
import { measureIn } from "./measureIn"

const GEMS = 10_000
const FRAMES = 30
/** Number of runs. The shortest time of each frame counts, as it is least disturbed by other processes. */
const ROUNDS = 3

/** Measures the script time of frames while a bag full of gems opens, and while gems are selected automatically. */
export async function benchGems(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.tutorial = false
  const player = world.addHero("jeweller")
  prepare(player)
  const book = player.data("gem")
  const some = Object.values(book.gems)
  while (book.last < GEMS) {
    const gem = { ...some[book.last % some.length]!, id: ++book.last, is_red: 0 }
    book.gems[gem.id] = gem
  }
  const browser = await openBrowser()
  const longest = async (open: () => () => void) => {
    const times: number[][] = []
    for (let round = 0; round < ROUNDS; round++) times.push(await measureIn(browser, world, "jeweller", FRAMES, open))
    return Math.max(...times[0]!.map((_, i) => Math.min(...times.map(frames => frames[i]!))))
  }
  const opened = await longest(() => {
    uiMgr.openView("ArtifactGemView", 2)
    uiMgr.close("ArtifactGemView")
    return () => uiMgr.openView("ArtifactGemView", 2)
  })
  const chosen = await longest(() => {
    // Closes pop-ups, which would cover the button.
    uiMgr.HideAllView(["MainView"])
    uiMgr.isMainScreenFree = () => false
    uiMgr.openView("ArtifactGemUpgradeView", 1)
    return () => shared["engine/input"].tap("UIRoot/NormalView/ArtifactGemUpgradeView/choices/btnAutoSel")
  })
  await browser.close()
  await world.stop()
  return [
    { name: "10,000 gems opened and sorted: longest frame (8 ms at most)", value: opened, unit: "ms" },
    { name: "… selected automatically: longest frame (8 ms at most)", value: chosen, unit: "ms" },
  ]
}
