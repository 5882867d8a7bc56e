/** `npm run bench [name]`: measures speed and sizes. Each file in tools/bench exports one function named `bench…`. */
import { readdirSync } from "node:fs"
import type { Figure } from "./bench/Figure"

const [only] = process.argv.slice(2)
let failed = false

for (const file of readdirSync(new URL("bench/", import.meta.url)).sort()) {
  const name = file.replace(/\.ts$/, "")
  // `Figure` only holds a type and `drawPage` is bundled for the browser, so neither is imported
  // here. With an argument such as `battle`, all other names are skipped too.
  if ((only && name !== only) || /^Figure$|Page$/.test(name)) continue
  const module = (await import(`./bench/${file}`)) as Record<string, unknown>
  for (const [key, run] of Object.entries(module)) {
    if (!key.startsWith("bench") || typeof run !== "function") continue
    for (const { name, value, unit, limit } of (await run()) as Figure[]) {
      const over = limit !== undefined && value > limit
      // One exceeded limit marks the whole run as failed, but the remaining benchmarks still run
      // and print.
      failed ||= over
      const amount = `${value.toFixed(unit === "KB" ? 0 : 2)} ${unit}`
      console.log(`${name.padEnd(56)} ${amount.padStart(12)}${limit ? `  of ${limit}` : ""}${over ? "  EXCEEDED" : ""}`)
    }
  }
}
process.exitCode = failed ? 1 : 0
