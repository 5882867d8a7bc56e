/** Runs the local world for `npm start`. It sends its address to the parent process, and ends with it. */
import { World } from "../world/World"
import { clientDir } from "./files"

const port = Number(process.env.PORT ?? 8080)

const world = await World.start({ clientDir, port, stateFile: ".world/state.json" }).catch(
  (error: NodeJS.ErrnoException) => {
    if (error.code !== "EADDRINUSE") throw error
    console.error(`Port ${port} is in use. Stop what uses it, or choose another: PORT=${port + 1} npm start`)
    process.exit(1)
  },
)
process.send!(world.address)
const end = () => world.stop().then(() => process.exit())
process.once("disconnect", end)
for (const signal of ["SIGINT", "SIGTERM"]) process.once(signal, end)
