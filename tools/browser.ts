import { type Browser, chromium } from "playwright-core"
import { findChromium } from "./chromium.js"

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
