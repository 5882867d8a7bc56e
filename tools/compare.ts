/**
 * `npm run compare -- COMMIT [GROUP …]`: prints what has changed on the screens since a commit.
 *
 * It builds the commit and the working copy, opens each view with the values in its feature's `samples.ts`, taps each
 * button once, and prints the differences: texts, pictures, buttons, red dots, flags, errors, and what the taps open. A
 * group is a folder below src/game, such as `hero` or `people/guild`. Without a group, all features are compared.
 *
 * Only the states in the samples are compared. Don't run another build in the working copy meanwhile.
 */
import { availableParallelism } from "node:os"
import { buildOrExit } from "./build"
import { differences } from "./compare/differences"
import { exportBuilt } from "./compare/exportBuilt"
import { ScreenReader } from "./compare/ScreenReader"

/** Maximum number of lines printed per screen. */
const MAX_LINES = 12

const [commit, ...groups] = process.argv.slice(2)
if (!commit) {
  console.error("npm run compare -- COMMIT [GROUP …]")
  process.exit(1)
}
const folder = exportBuilt(commit)
await buildOrExit()

const first = openReaders()
const names = (await Promise.all(first.map(({ features }) => features))).flat()
const features = [...new Set(names)]
  .filter(name => !groups.length || groups.some(group => `${name}/`.startsWith(`${group}/`)))
  .sort()
if (!features.length) console.error(`there is no feature in ${groups.join(", ")}`)
let screens = 0
let differing = 0
// Each pair keeps two cores busy. Half of the cores stay free.
const pairs = Math.max(1, Math.min(features.length, Math.floor(availableParallelism() / 4)))
await Promise.all(Array.from({ length: pairs }, (_, i) => compare(i ? openReaders() : first)))
console.log(`${differing} of ${screens} screens differ`)

function openReaders(): [before: ScreenReader, now: ScreenReader] {
  return [new ScreenReader(folder), new ScreenReader(".")]
}

/** Compares the next feature until all are done. */
async function compare([old, current]: ReturnType<typeof openReaders>): Promise<void> {
  for (let feature = features.shift(); feature; feature = features.shift()) {
    const [before, now] = await Promise.all([old.read(feature), current.read(feature)])
    screens += Object.keys(now).length
    if (!differences(before, now).size) continue
    // Differences between two runs of the same build are random, and are ignored.
    const found = differences(before, now, await current.read(feature))
    differing += found.size
    for (const [view, lines] of found) {
      console.log(`${feature}: ${view}`)
      for (const line of lines.slice(0, MAX_LINES)) console.log(`  ${line}`)
      if (lines.length > MAX_LINES) console.log(`  … and ${lines.length - MAX_LINES} more`)
    }
  }
  old.stop()
  current.stop()
}
