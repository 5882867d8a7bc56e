/**
 * Prepares a fresh clone; needs only Node.js and npm. It installs missing packages and, with the argument "browser",
 * Chromium if the system's package manager has one. It also generates the module with the ids of goods, which is
 * imported before the first build. With the argument "built", it runs that build, for tools that import other generated
 * modules.
 */
import { spawnSync } from "node:child_process"
import { existsSync, lstatSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { writeGoods } from "./build/goods.js"

/** @type {string} Ranges such as "^20.19.0 || >=22.12.0". */
const supported = JSON.parse(readFileSync("package.json", "utf8")).engines.node
const [major = 0, minor = 0] = process.versions.node.split(".").map(Number)
const isSupported = supported.split(" || ").some(range => {
  const [least = 0, leastMinor = 0] = range.replace(/^\D+/, "").split(".").map(Number)
  return major === least ? minor >= leastMinor : major > least && range.startsWith(">=")
})
if (!isSupported) {
  console.error(`This project needs Node.js ${supported}. Found: ${process.versions.node}`)
  process.exit(1)
}

/** Exists after an installation that was interrupted, until the next one begins. */
const unfinished = "build/unfinished-installation"
if (!isInstalled()) {
  console.log("installing packages …")
  if (existsSync(unfinished)) {
    // Some packages can have missing files, and npm would take them for complete. The folder itself stays, because it
    // can be mounted. If it is a link to the packages of another copy, npm replaces the link.
    if (lstatSync("node_modules", { throwIfNoEntry: false })?.isDirectory())
      for (const name of readdirSync("node_modules")) rmSync(`node_modules/${name}`, { recursive: true, force: true })
    rmSync(unfinished, { force: true })
  }
  // Ctrl+C and closing the terminal also end npm. This process has to run longer, to record the interruption.
  const signals = ["SIGINT", "SIGHUP"]
  for (const name of signals) process.on(name, () => {})
  // The other options override settings of the user that would leave out needed packages.
  const options = "--include=dev --include=optional --no-engine-strict --no-legacy-peer-deps --package-lock"
  const { status, signal } = run(`npm install --no-save --no-audit --no-fund --loglevel=error ${options}`)
  if (signal) {
    mkdirSync("build", { recursive: true })
    writeFileSync(unfinished, "")
  }
  if (status !== 0) process.exit(status ?? 1)
  for (const name of signals) process.removeAllListeners(name)
}

writeGoods()

if (process.argv.includes("built") && !existsSync("build/client/index.html")) {
  const { status } = run("npx --no-install tsx tools/rebuild.ts")
  if (status) process.exit(status)
}

if (process.argv.includes("browser")) {
  const { findChromium, NO_CHROMIUM } = await import("./chromium.js")
  if (!findChromium()) {
    console.log("installing Chromium …")
    const sudo = process.getuid?.() === 0 ? "" : "sudo -n "
    const installers = {
      "apt-get": `${sudo}apt-get update -qq && ${sudo}apt-get install -y -qq chromium`,
      dnf: `${sudo}dnf install -y -q chromium`,
      brew: "brew install --cask google-chrome",
    }
    const installer = Object.entries(installers).find(
      ([program]) => !run(`command -v ${program}`, "ignore").status,
    )?.[1]
    if (installer) run(installer, ["ignore", "ignore", "inherit"])
    if (!findChromium()) console.log(`${NO_CHROMIUM}. Tests that need it are skipped.`)
  }
}

/**
 * Whether all packages are installed in the locked versions, for this system. Optional ones, for other systems, may be
 * missing.
 */
function isInstalled() {
  if (existsSync(unfinished) || !existsSync(`node_modules/@esbuild/${process.platform}-${process.arch}`)) return false
  // npm writes the second file at the end of an installation.
  const [wanted, recorded] = ["package-lock.json", "node_modules/.package-lock.json"].map(packagesIn)
  return Object.entries(wanted).every(
    ([path, { version, optional }]) => !path || optional || recorded[path]?.version === version,
  )
}

/** @param {string} file @returns {Record<string, { version: string, optional?: boolean }>} */
function packagesIn(file) {
  return existsSync(file) ? JSON.parse(readFileSync(file, "utf8")).packages : {}
}

/** @param {string} command @param {import("node:child_process").StdioOptions} stdio */
function run(command, stdio = "inherit") {
  return spawnSync(command, { shell: true, stdio })
}
