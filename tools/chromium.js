import { accessSync, constants } from "node:fs"
import { delimiter, join } from "node:path"

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome", "microsoft-edge"]
const knownPaths = [
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
  "C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe",
]

export const NO_CHROMIUM = "Chromium not found: install it, or set CHROMIUM=/path/to/chromium"

/**
 * Returns the path of the browser for pictures and tests: the value of CHROMIUM, otherwise the first one installed.
 * @returns {string | undefined}
 */
export function findChromium() {
  const { CHROMIUM, PATH = "" } = process.env
  const onPath = PATH.split(delimiter).flatMap(folder => names.map(name => join(folder, name)))
  return [CHROMIUM ?? "", ...onPath, ...knownPaths].find(isProgram)
}

/** @param {string} path */
function isProgram(path) {
  try {
    accessSync(path, constants.X_OK)
    return !!path
  } catch {
    return false
  }
}
