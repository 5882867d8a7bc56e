/** `npm start`: builds the game, starts the local world and says where to play. PORT sets another port. */
import { watch } from "node:fs"
import { World } from "../world/World"
import { buildClient, buildOrExit, clientDir } from "./build"

const port = Number(process.env.PORT ?? 8080)

await buildOrExit()
const world = await World.start({ clientDir, port, stateFile: ".world/state.json" }).catch(
  (error: NodeJS.ErrnoException) => {
    if (error.code !== "EADDRINUSE") throw error
    console.error(`Port ${port} is in use. Stop what uses it, or choose another: PORT=${port + 1} npm start`)
    process.exit(1)
  },
)
console.log(`\n  The game is at ${world.address}\n  Ctrl+C ends it.\n`)
for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, () => world.stop().then(() => process.exit()))
rebuildOnChange()

/** A reload of the page shows what was changed. */
function rebuildOnChange(): void {
  let waiting: NodeJS.Timeout | null = null
  let building = Promise.resolve()
  const build = () => {
    building = building
      .then(() => buildClient())
      .then(
        () => console.log("built again"),
        (error: Error) => console.error(error.message),
      )
  }
  for (const folder of ["src", "content", "protocol"])
    watch(folder, { recursive: true }, () => {
      if (waiting) clearTimeout(waiting)
      waiting = setTimeout(build, 200)
    })
}
