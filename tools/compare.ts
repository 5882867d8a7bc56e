/**
 * `npm run compare -- COMMIT [GROUP …]`: what has changed on the screens since a commit.
 *
 * It opens each view as its feature's `samples.ts` says, in the build of that commit and in that of the working copy, taps
 * each button once, and prints what differs: texts, pictures, buttons, red dots, flags, errors, and what the taps open. A
 * group is a folder below src/game, such as `hero` or `people/guild`; without one all are compared.
 *
 * States that no sample shows aren't compared. Build nothing else in the working copy while it runs.
 */
import { availableParallelism } from "node:os"
import { buildOrExit } from "./build"
import { differences } from "./compare/differences"
import { exportBuilt } from "./compare/exportBuilt"
import { ScreenReader } from "./compare/ScreenReader"

/** Lines that are printed for each screen. */
const MOST_LINES = 12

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
if (!features.length) console.error(`no feature lies in ${groups.join(", ")}`)
let screens = 0
let differing = 0
// Each pair keeps two cores busy. The other half of the machine stays free.
const pairs = Math.max(1, Math.min(features.length, Math.floor(availableParallelism() / 4)))
await Promise.all(Array.from({ length: pairs }, (_, i) => compare(i ? openReaders() : first)))
console.log(`${differing} of ${screens} screens differ`)

function openReaders(): [before: ScreenReader, now: ScreenReader] {
  return [new ScreenReader(folder), new ScreenReader(".")]
}

/** Takes feature after feature until none is left. */
async function compare([old, current]: ReturnType<typeof openReaders>): Promise<void> {
  for (let feature = features.shift(); feature; feature = features.shift()) {
    const [before, now] = await Promise.all([old.read(feature), current.read(feature)])
    screens += Object.keys(now).length
    if (!differences(before, now).size) continue
    // What differs between two runs of the same build is chance.
    const found = differences(before, now, await current.read(feature))
    differing += found.size
    for (const [view, lines] of found) {
      console.log(`${feature}: ${view}`)
      for (const line of lines.slice(0, MOST_LINES)) console.log(`  ${line}`)
      if (lines.length > MOST_LINES) console.log(`  … and ${lines.length - MOST_LINES} more`)
    }
  }
  old.stop()
  current.stop()
}
