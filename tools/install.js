/**
 * Installs what is missing on a fresh clone, with nothing but Node.js and npm: the packages, and with the argument
 * "browser" a Chromium for the tests, where the system's package manager has one. Then it writes what modules import that
 * are run before the first build.
 */
import { spawnSync } from "node:child_process"
import { existsSync, readFileSync } from "node:fs"
import { writeGoods } from "./build/goods.js"

if (!isInstalled()) {
  console.log("installing packages …")
  const { status } = run("npm install --no-audit --no-fund --loglevel=error")
  if (status) process.exit(status)
}

writeGoods()

if (process.argv[2] === "browser") {
  const { findChromium } = await import("./chromium.js")
  if (!findChromium()) {
    console.log("installing Chromium …")
    const sudo = process.getuid?.() === 0 ? "" : "sudo -n "
    const ways = {
      "apt-get": `${sudo}apt-get update -qq && ${sudo}apt-get install -y -qq chromium`,
      dnf: `${sudo}dnf install -y -q chromium`,
      brew: "brew install --cask chromium",
    }
    const way = Object.entries(ways).find(([program]) => !run(`command -v ${program}`, "ignore").status)?.[1]
    if (way) run(way, ["ignore", "ignore", "inherit"])
    if (!findChromium()) console.log("no Chromium could be installed: tests that need one are left out")
  }
}

/** Whether every package is there in its version; those for other systems may be missing. */
function isInstalled() {
  const record = "node_modules/.package-lock.json"
  if (!existsSync(record)) return false
  const [wanted, found] = ["package-lock.json", record].map(file => JSON.parse(readFileSync(file, "utf8")).packages)
  return Object.keys(wanted).every(
    path => !path || wanted[path].optional || found[path]?.version === wanted[path].version,
  )
}

/** @param {string} command @param {import("node:child_process").StdioOptions} stdio */
function run(command, stdio = "inherit") {
  return spawnSync(command, { shell: true, stdio })
}
