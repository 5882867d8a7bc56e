/** `npm test`: runs all checks, then all tests, also if some fail. */
import { existsSync, readFileSync, rmSync } from "node:fs"
import { check, run } from "./check"

const report = "build/tests.json"

const isFine = await check()
rmSync(report, { force: true })
const code = await run(`vitest run --reporter=default --reporter=json --outputFile.json=${report}`)
if (existsSync(report)) {
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, "utf8"))
  console.log(`${numPassedTests} passed, ${numFailedTests} failed`)
}
process.exitCode = isFine && code === 0 ? 0 : 1
