import { prepare } from "../../src/game/people/crossWar/samples"
import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import { logIn, openGame, run } from "../gamePage"
import type { Figure } from "./Figure"

const UNITS = 500
const IN_SIGHT = 60
/** Number of frames for a walk across the whole map. */
const WALK = 1800

/** Measures the script time of frames on a full war map, while all units in sight walk and the hero crosses the map. */
export async function benchWar(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.set({ tutorial: false, offers: false })
  prepare(world.addHero("walker"))
  const browser = await openBrowser()
  const page = await openGame(browser, world.address)
  // A small window: without a graphics card, rendering would take far longer than the scripts.
  await page.setViewportSize({ width: 180, height: 320 })
  await logIn(page, "walker")
  await run(page, 60)
  await page.evaluate(() => ISN("CrossWarControl").open())
  await run(page, 100)
  const { times, nodes } = await page.evaluate(crossLand, [UNITS, IN_SIGHT, WALK] as const)
  await browser.close()
  await world.stop()
  times.sort((a, b) => a - b)
  return [
    { name: "war map, 500 units, 60 in sight walk: usual frame (5 ms)", value: times[times.length >> 1]!, unit: "ms" },
    { name: "… 99th percentile", value: times[Math.floor(times.length * 0.99)]!, unit: "ms" },
    {
      name: "… number of nodes at the end, against the middle",
      value: nodes[2]! / nodes[1]!,
      unit: "times",
      limit: 1.5,
    },
  ]
}

/** Cuts the client off from the server, adds units and moves them. Returns frame times and numbers of nodes. */
async function crossLand([units, inSight, frames]: readonly [number, number, number]) {
  const { frame } = shared["engine/frame"]
  battleMain.update = () => {}
  netManager.send = () => {}
  const scene = ISN("CrossWarSceneDataCache")
  const own = ISN("RoleDataCache").GetRoleId()
  const hero = scene.roleMap.get(own)!
  const [first] = [...scene.roleMap.values()].filter(({ obj_type, obj_id }) => obj_type === 1 && obj_id !== own)
  const near = (i: number, x: number) => ({ x: x - 400 + ((i * 97) % 800), y: -2400 - 700 + ((i * 61) % 1400) })
  const walkTo = (obj_id: number, pos: { x: number; y: number }, speed: number) =>
    scene.move({ obj_id, pos, speed, move_info: { type: 1, pos, target_id: 0, target_type: 0 } })
  scene.add(
    Array.from({ length: units }, (_, i) => {
      const pos = i < inSight ? near(i, -11_500) : { x: -12_000 + ((i * 613) % 24_000), y: -4500 + ((i * 331) % 9000) }
      return { ...first!, obj_id: 5_000_000 + i, pos }
    }),
  )
  scene.add([{ ...hero, pos: { x: -11_500, y: -2400 } }])
  for (let i = 0; i < 120; i++) {
    frame.step(1 / 60)
    await new Promise(done => setTimeout(done, 5))
  }
  const speed = 23_000 / (frames / 60)
  walkTo(own, { x: 11_500, y: -2400 }, speed)
  // The land is named after its map.
  const land = shared["engine/scene"].findInScene("SceneRoot/CrossWarMapScene/map")!.children[0]!
  const times: number[] = []
  const nodes: number[] = [land.children.length]
  for (let i = 0; i < frames; i++) {
    // The units follow the hero, so that the screen stays full.
    if (i % 30 === 0)
      for (let j = 0; j < inSight; j++) walkTo(5_000_000 + j, near(j + i, -11_500 + ((i + 30) * speed) / 60), speed)
    await new Promise(requestAnimationFrame)
    const began = performance.now()
    frame.step(1 / 60)
    times.push(performance.now() - began)
    if (i === frames >> 1) nodes.push(land.children.length)
  }
  nodes.push(land.children.length)
  return { times, nodes }
}
