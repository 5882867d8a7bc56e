/*
 * Checks that a second start in a folder gives way to the running game. The test process itself
 * poses as the first game, and a forked tools/start.ts must find it, print its address and end
 * with code 1.
 */
import { fork } from "node:child_process"
import { once } from "node:events"
import { mkdirSync, mkdtempSync, statSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { join, resolve } from "node:path"
import { text } from "node:stream/consumers"
import { pathToFileURL } from "node:url"
import { expect, it } from "vitest"
import { announceGame, findRunningGame } from "./runningGame"

it("doesn't start a second game in the same folder, and names the address of the first one", async () => {
  // Resolved before `chdir`, after which relative paths point into the temporary folder.
  const start = resolve("tools/start.ts")
  const execArgv = ["--import", pathToFileURL(resolve("node_modules/tsx/dist/loader.mjs")).href]
  process.chdir(mkdtempSync(join(tmpdir(), "start-")))
  // A game that was killed leaves its file.
  mkdirSync(".world")
  writeFileSync(".world/running", "")
  expect(await findRunningGame()).toBeNull()
  announceGame(() => "http://localhost:8080")
  // Other users need the right to write to connect to the socket.
  if (process.platform !== "win32") expect(statSync(".world/running").mode & 0o222).toBe(0o222)

  // `fork` leaves this process free to answer the child's connection. If it were blocked, the
  // child would give up after two seconds without an address.
  const second = fork(start, { execArgv, silent: true })
  const [[code], message] = await Promise.all([once(second, "exit"), text(second.stderr!)])
  expect([code, message]).toEqual([1, expect.stringContaining("http://localhost:8080")])
})
