/**
 * `npm start -- [--host] [port]`: builds the game, starts the local world and prints its address. Changed sources are
 * built at once. The local world restarts if its own sources have changed, and after a crash.
 */
import { type ChildProcess, fork } from "node:child_process"
import { once } from "node:events"
import { type FSWatcher, statSync, watch } from "node:fs"
import { build } from "esbuild"
import { buildOrExit } from "./build"
import { filesIn } from "./files"
import { announceGame, findRunningGame } from "./runningGame"

const folders = ["src", "content", "protocol", "world", "assets"]
const worldSources = /^(world|content|protocol|src\/(base|config|battle))\b/
/** A world that crashes sooner after its start, in milliseconds, waits for the next build. */
const SHORT_RUN = 60_000
/** Time in which the world saves its heroes and ends, in milliseconds. */
const WORLD_LIMIT = 10_000
/** The longest duration of a build, in milliseconds. */
const BUILD_LIMIT = 120_000

// Two games in the same folder would overwrite each other's heroes.
const running = await findRunningGame()
if (running !== null) {
  console.error(`The game already runs in this folder${running && `: open ${running} to play`}`)
  process.exit(1)
}
let address = ""
announceGame(() => address)

let times = readTimes()
await buildOrExit()
let world: ChildProcess
let builder: ChildProcess | undefined
let worldChanged = false
/** Builds and starts of the world run one after the other. */
let work = Promise.resolve()
for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, stop)
// In an endless loop, a build doesn't notice that this process has ended.
process.once("exit", () => builder?.kill("SIGKILL"))
const started = await startWorld()
if (!started) process.exit(1)
address = started[0]
console.log(`\n  Open ${address} to play\n  ${started[1]}\n  Ctrl+C stops the server\n`)

let waiting: NodeJS.Timeout | undefined
let watchers: FSWatcher[] = []
let canWatch = true
// Node.js 24 on Linux throws errors of new folders instead of passing them to the watcher's listener.
process.on("uncaughtException", (error: NodeJS.ErrnoException) => {
  if (error.syscall !== "watch") throw error
  stopWatching(error)
})
watchSources()

function watchSources(): void {
  for (const watcher of watchers) watcher.close()
  if (!canWatch) return
  try {
    watchers = []
    for (const folder of folders) watchers.push(watch(folder, { recursive: true }, buildSoon).on("error", stopWatching))
    // On Linux, recursive watches don't report errors at their start.
    watchers.push(watch("package.json"))
  } catch (error) {
    stopWatching(error as Error)
  }
  // A source may have been saved while nothing was watched.
  buildSoon()
}

/** Small Linux machines allow only a few watches. The game goes on without them. */
function stopWatching({ message }: Error): void {
  if (!canWatch) return
  canWatch = false
  for (const watcher of watchers) watcher.close()
  console.warn(`Changes of the sources are only built after the next start: ${message}`)
}

/** Several files saved at the same time cause a single build. */
function buildSoon(): void {
  clearTimeout(waiting)
  waiting = setTimeout(buildChanges, 200)
}

/** Builds if a source has changed. Windows also reports files that were only read. */
function buildChanges(): void {
  const before = times
  times = readTimes()
  const changed = [...new Set([...before.keys(), ...times.keys()])].filter(file => before.get(file) !== times.get(file))
  if (!changed.length) return
  // Node.js 20 on Linux loses track of a file that an editor has replaced.
  watchSources()
  worldChanged ||= changed.some(file => worldSources.test(file))
  work = work.then(rebuild)
}

/** Returns the time of the last change of each source. Tests and documentation don't need a build. */
function readTimes(): Map<string, number | undefined> {
  const files = folders.flatMap(folder => filesIn(folder, /(?<!\.test)\.(?!md$)\w+$/))
  return new Map(files.map(file => [file, statSync(file, { throwIfNoEntry: false })?.mtimeMs]))
}

/**
 * Starts the local world as a child process. Returns its address and a hint for phones, or undefined if it failed and
 * printed the reason.
 */
async function startWorld(): Promise<[address: string, hint: string] | undefined> {
  const started = fork("tools/serve.ts", process.argv.slice(2))
  world = started
  let isReported = false
  const check = setInterval(() => {
    // An endless loop may have been corrected since.
    if (worldChanged) killHanging(started, "The game server")
    else if (!isReported) {
      // Sources are watched only after the first start.
      const advice = address ? "" : " Once it is corrected, start the game again."
      console.error(`The game server hasn't started yet, perhaps because of an endless loop.${advice}`)
    }
    isReported = true
  }, WORLD_LIMIT)
  const [message] = await Promise.race([once(started, "message"), once(started, "exit")])
  clearInterval(check)
  // Otherwise it is the exit code.
  if (!Array.isArray(message)) return undefined
  const since = Date.now()
  started.once("exit", () => {
    const isShort = Date.now() - since < SHORT_RUN
    work = work.then(() => restartCrashed(started, isShort))
  })
  return message as [address: string, hint: string]
}

/** Starts the world again after a crash, unless a build has already done so. */
async function restartCrashed(crashed: ChildProcess, isShort: boolean): Promise<void> {
  if (world !== crashed) return
  const when = isShort ? "after the next change of a source" : "now"
  console.error(`The game server has crashed. It starts again ${when}.`)
  if (isShort || !(await startWorld())) worldChanged = true
}

async function rebuild(): Promise<void> {
  const restarts = worldChanged
  // Sources that change during the build cause another one.
  worldChanged = false
  builder = fork("tools/rebuild.ts")
  const code = await endOf(builder, BUILD_LIMIT, "The build")
  if (code === 0 && (!restarts || (await restartWorld()))) console.log("rebuilt: reload the page")
  else worldChanged ||= restarts
}

/** Returns undefined if the world failed to start, or if it goes on because its sources don't compile. */
async function restartWorld(): Promise<[address: string, hint: string] | undefined> {
  if (!(await compiles())) return undefined
  await endWorld()
  return startWorld()
}

/** Whether the world's sources can be loaded, apart from their types. Prints the errors. */
async function compiles(): Promise<boolean> {
  // Features are found by their file names.
  const entryPoints = ["tools/serve.ts", ...filesIn("world/features", /(?<!\.test)\.ts$/)]
  try {
    await build({
      entryPoints,
      bundle: true,
      splitting: true,
      format: "esm",
      platform: "node",
      packages: "external",
      outdir: "build",
      write: false,
      logLevel: "silent",
    })
    return true
  } catch (error) {
    console.error((error as Error).message)
    return false
  }
}

/** Ends this process after the world. */
async function stop(_name: string, signal: number): Promise<void> {
  // Its listeners would start it again.
  world.removeAllListeners("exit")
  await endWorld()
  process.exit(128 + signal)
}

async function endWorld(): Promise<void> {
  if (world.exitCode !== null || world.signalCode !== null) return
  if (world.connected) world.disconnect()
  await endOf(world, WORLD_LIMIT, "The game server")
}

/** Waits for the end of a child process and returns its exit code. It is killed after `limit` milliseconds. */
async function endOf(child: ChildProcess, limit: number, name: string): Promise<number | null> {
  const late = setTimeout(killHanging, limit, child, name)
  const [code] = await once(child, "exit")
  clearTimeout(late)
  return code
}

function killHanging(child: ChildProcess, name: string): void {
  console.error(`${name} doesn't respond, perhaps because of an endless loop. It is killed.`)
  child.kill("SIGKILL")
}
