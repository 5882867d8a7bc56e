/**
 * Runs the local world for `npm start`. It sends its address and a hint for phones to the parent process, and ends with
 * it. Scripts can also set the port as PORT.
 */
import { World } from "../world/World"
import { clientDir } from "./files"
import { networkAddress } from "./networkAddress"

const options = process.argv.slice(2)
const forPhones = options.includes("--host")
const port = Number(options.find(option => option !== "--host") ?? process.env.PORT ?? 8080)
const host = forPhones ? networkAddress() : undefined
const timeZone = -new Date().getTimezoneOffset() / 60

const world = await World.start({ clientDir, port, host, stateFile: ".world/state.json", timeZone }).catch(
  (error: NodeJS.ErrnoException) => {
    if (error.code !== "EADDRINUSE") throw error
    const command = forPhones ? "npm start -- --host" : "npm start"
    console.error(`Port ${port} is in use. Stop what uses it, or choose another: ${command} ${port + 1}`)
    process.exit(1)
  },
)
const hint = host
  ? `On a phone in the same Wi-Fi: ${world.address.replace("localhost", host)}`
  : forPhones
    ? "Phones can't open it: this computer isn't in a network"
    : "To play on a phone in the same Wi-Fi, start with: npm start -- --host"
process.send!([world.address, hint])
const end = () => world.stop().then(() => process.exit())
process.once("disconnect", end)
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, end)
