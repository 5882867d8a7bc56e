/** `npm test`: runs all checks, then all tests, also if some fail. */
import { existsSync, readFileSync, rmSync } from "node:fs"
import { check, run } from "./check"
import { findChromium, NO_CHROMIUM } from "./chromium.js"

const report = "build/tests.json"

const isFine = await check()
rmSync(report, { force: true })
// Here and not in the configuration, where it would override --maxWorkers=1 for single tests.
const code = await run(`vitest run --maxWorkers=100% --reporter=default --reporter=json --outputFile.json=${report}`)
if (existsSync(report)) {
  const { numPassedTests, numFailedTests, numPendingTests } = JSON.parse(readFileSync(report, "utf8"))
  console.log(`${numPassedTests} passed, ${numFailedTests} failed, ${numPendingTests} skipped`)
  if (!findChromium()) console.log(NO_CHROMIUM)
}
process.exitCode = isFine && code === 0 ? 0 : 1
