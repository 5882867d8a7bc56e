/**
 * Runs the local world for `npm start [port]`. It sends its address to the parent process, and ends with it. Scripts can
 * also set the port as PORT.
 */
import { World } from "../world/World"
import { clientDir } from "./files"

const port = Number(process.argv[2] ?? process.env.PORT ?? 8080)
const timeZone = -new Date().getTimezoneOffset() / 60

const world = await World.start({ clientDir, port, stateFile: ".world/state.json", timeZone }).catch(
  (error: NodeJS.ErrnoException) => {
    if (error.code !== "EADDRINUSE") throw error
    console.error(`Port ${port} is in use. Stop what uses it, or choose another: npm start ${port + 1}`)
    process.exit(1)
  },
)
process.send!(world.address)
const end = () => world.stop().then(() => process.exit())
process.once("disconnect", end)
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.once(signal, end)
