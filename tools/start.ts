/**
 * `npm start`: builds the game, starts the local world and prints its address. PORT sets another port. Changed sources
 * are built at once. The local world restarts if its own sources have changed.
 */
import { type ChildProcess, fork } from "node:child_process"
import { once } from "node:events"
import { watch } from "node:fs"
import { buildOrExit } from "./build"

const worldSources = /^(world|content|protocol|src\/(base|config|battle))\b/

await buildOrExit()
let world: ChildProcess
const address = await startWorld()
if (!address) process.exit(1)
console.log(`\n  Open ${address} to play\n  Ctrl+C stops the server\n`)

let waiting: NodeJS.Timeout | undefined
let building = Promise.resolve()
let worldChanged = false
for (const folder of ["src", "content", "protocol", "world", "assets"])
  watch(folder, { recursive: true }, (_, file) => {
    worldChanged ||= worldSources.test(`${folder}/${file}`)
    // Several files saved at the same time cause a single build.
    clearTimeout(waiting)
    waiting = setTimeout(() => {
      building = building.then(rebuild)
    }, 200)
  })

/** Starts the local world as a child process. Returns its address, or undefined if it failed and printed the reason. */
async function startWorld(): Promise<string | undefined> {
  world = fork("tools/serve.ts")
  const [message] = await Promise.race([once(world, "message"), once(world, "exit")])
  return typeof message === "string" ? message : undefined
}

async function rebuild(): Promise<void> {
  const [code] = await once(fork("tools/rebuild.ts"), "exit")
  if (code !== 0) return
  if (worldChanged) {
    if (world.connected) {
      world.disconnect()
      await once(world, "exit")
    }
    worldChanged = !(await startWorld())
  }
  if (!worldChanged) console.log("rebuilt: reload the page")
}
