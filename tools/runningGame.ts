import { mkdirSync, rmSync } from "node:fs"
import { connect, createServer } from "node:net"
import { dirname, join, resolve } from "node:path"

/** The socket of the running game. The path is relative, because sockets allow only about 100 bytes. */
const file = ".world/running"
/** On Windows, sockets are named pipes, which aren't in a folder. */
const name = process.platform === "win32" ? join("\\\\?\\pipe", resolve(file)) : file
/** Time to wait for the address, in milliseconds. A suspended process doesn't send it. */
const PATIENCE = 2000

/** Returns the address of the game that runs in this folder, "" if it is still being built, or null if none runs. */
export function findRunningGame(): Promise<string | null> {
  const socket = connect(name).setEncoding("utf8")
  return new Promise(done => {
    socket.once("data", (address: string) => done(address))
    socket.once("end", () => done(""))
    socket.setTimeout(PATIENCE, () => done(""))
    socket.once("error", () => done(null))
  })
}

/** Makes this process the running game of the folder until it ends, even by a crash. */
export function announceGame(getAddress: () => string): void {
  mkdirSync(dirname(file), { recursive: true })
  // The file of an earlier process stays, but nothing listens to it.
  rmSync(file, { force: true })
  const server = createServer(socket => {
    // If this process was busy or suspended, the other one no longer waits.
    socket.on("error", ({ message }) => console.warn(`Another start of the game has ended: ${message}`))
    socket.end(getAddress())
  })
  server.on("error", (error: NodeJS.ErrnoException) => {
    if (error.code === "EADDRINUSE") throw error
    // Some network and shared folders don't support sockets.
    console.warn(`Don't start the game twice in this folder: ${error.message}`)
  })
  // Other users must be able to connect. Some shared folders refuse to change the rights of an existing socket.
  const mask = process.umask(0)
  server.listen(name)
  process.umask(mask)
}
