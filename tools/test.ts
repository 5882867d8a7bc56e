/** `npm test`: builds the client, then checks types, style and behaviour. Everything runs; any fault fails. */
import { spawn } from "node:child_process"
import { existsSync, readFileSync, rmSync } from "node:fs"
import { buildOrExit } from "./build"

const report = "build/tests.json"

await buildOrExit()
const checks = await Promise.all([run("tsc -p ."), run("tsx tools/lint.ts")])
rmSync(report, { force: true })
const tests = await run(`vitest run --reporter=default --reporter=json --outputFile.json=${report}`)
if (existsSync(report)) {
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(report, "utf8"))
  console.log(`${numPassedTests} passed, ${numFailedTests} failed`)
}
process.exitCode = [...checks, tests].some(code => code !== 0) ? 1 : 0

function run(command: string): Promise<number | null> {
  return new Promise(done => spawn(`npx --no-install ${command}`, { shell: true, stdio: "inherit" }).on("close", done))
}
