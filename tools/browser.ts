import { accessSync, constants } from "node:fs"
import { delimiter, join } from "node:path"
import { type Browser, chromium } from "playwright-core"

const names = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable", "chrome", "microsoft-edge"]
const elsewhere = [
  "/Applications/Google Chrome.app/Contents/MacOS/Google Chrome",
  "/Applications/Chromium.app/Contents/MacOS/Chromium",
  "C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe",
]

/** The browser for pictures and tests: named by CHROMIUM, else the first that is installed. */
export function findChromium(): string | null {
  const { CHROMIUM, PATH = "" } = process.env
  const onPath = PATH.split(delimiter).flatMap(folder => names.map(name => join(folder, name)))
  return [CHROMIUM ?? "", ...onPath, ...elsewhere].find(isProgram) ?? null
}

/** Without a window, drawing WebGL by software where there is no graphics card. */
export async function openBrowser(): Promise<Browser> {
  const executablePath = findChromium()
  if (!executablePath) throw new Error("no Chromium found: install it, or name it with CHROMIUM=/path/to/it")
  return chromium.launch({
    executablePath,
    args: [
      "--disable-quic",
      "--no-first-run",
      "--disable-background-networking",
      "--disable-component-update",
      "--disable-sync",
      "--use-angle=swiftshader",
      "--enable-unsafe-swiftshader",
      "--ignore-gpu-blocklist",
    ],
  })
}

function isProgram(path: string): boolean {
  try {
    accessSync(path, constants.X_OK)
    return !!path
  } catch {
    return false
  }
}
