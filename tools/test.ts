/** `npm test`: runs all checks, then all tests, also if some fail. */
import { existsSync, readFileSync, rmSync } from "node:fs"
import { check, run } from "./check"
import { findChromium, NO_CHROMIUM } from "./chromium.js"

const report = "build/tests.json"

const isFine = await check()
rmSync(report, { force: true })
const code = await run(`vitest run --reporter=default --reporter=json --outputFile.json=${report}`)
if (existsSync(report)) {
  const { numPassedTests, numFailedTests, numPendingTests } = JSON.parse(readFileSync(report, "utf8"))
  console.log(`${numPassedTests} passed, ${numFailedTests} failed, ${numPendingTests} skipped`)
  if (!findChromium()) console.log(NO_CHROMIUM)
}
process.exitCode = isFine && code === 0 ? 0 : 1
