/**
 * `npm start`: builds the game, starts the local world and says where to play. PORT sets another port. What changes is built
 * at once, and the world starts anew when it is made of that.
 */
import { type ChildProcess, fork } from "node:child_process"
import { once } from "node:events"
import { watch } from "node:fs"
import { buildClient, buildOrExit } from "./build"

const worldSources = /^(world|content|protocol|src\/(base|config|battle))\b/

await buildOrExit()
let world: ChildProcess
const address = await startWorld()
if (!address) process.exit(1)
console.log(`\n  The game is at ${address}\n  Ctrl+C ends it.\n`)

let waiting: NodeJS.Timeout | undefined
let building = Promise.resolve()
let worldChanged = false
for (const folder of ["src", "content", "protocol", "world", "assets"])
  watch(folder, { recursive: true }, (_, file) => {
    worldChanged ||= worldSources.test(`${folder}/${file}`)
    // Files that are saved together are built together.
    clearTimeout(waiting)
    waiting = setTimeout(() => {
      building = building.then(rebuild)
    }, 200)
  })

/** Gives its address, or nothing when it failed and said why. In a process of its own it can be replaced. */
async function startWorld(): Promise<string | undefined> {
  world = fork("tools/serve.ts")
  const [told] = await Promise.race([once(world, "message"), once(world, "exit")])
  return typeof told === "string" ? told : undefined
}

async function rebuild(): Promise<void> {
  try {
    await buildClient({ lenient: true })
  } catch (error) {
    console.error((error as Error).message)
    return
  }
  if (worldChanged) {
    if (world.connected) {
      world.disconnect()
      await once(world, "exit")
    }
    worldChanged = !(await startWorld())
  }
  if (!worldChanged) console.log("built again: reload the page")
}
