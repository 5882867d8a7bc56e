import { deployment } from "../../base/deployment"
import { printLogErr } from "../../base/log"
import { downloader } from "../Downloader"
import { fetchFile } from "./fetchFile"
import { startBrowser } from "./startBrowser"

/** Pause before the settings are requested again, in milliseconds. */
const PAUSE = 1000

/** Shows the scene and starts the game. `deployment.json` beside the page has the addresses of its services. */
export async function openPage(begin: () => void): Promise<void> {
  const settings = readSettings()
  await startBrowser(document.querySelector("canvas")!)
  // The files for the first screen are loaded: start loading those for the next ones.
  for (const link of document.querySelector<HTMLTemplateElement>("#next")!.content.querySelectorAll("link"))
    void downloader.prepare(link.getAttribute("href")!)
  // Services without a setting are on the page's own host.
  const own = Object.entries(deployment).map(([name, value]) => [
    name,
    value.replace("http://localhost:8080", location.origin),
  ])
  Object.assign(deployment, Object.fromEntries(own), await settings)
  document.getElementById("loading")!.remove()
  begin()
}

/** Requests the settings until the host answers. With the defaults, players who have a hero could get a new one. */
async function readSettings(): Promise<Partial<typeof deployment>> {
  for (;;) {
    try {
      const { status, response } = await fetchFile("deployment.json", "no-cache")
      if (status >= 500) throw new Error(`status ${status}`)
      return settingsIn(response)
    } catch (error) {
      printLogErr("deployment.json", error)
      await new Promise(done => setTimeout(done, PAUSE))
    }
  }
}

/** Returns no settings if the file isn't JSON, because hosts without settings answer with an error page. */
function settingsIn(file: ArrayBuffer): Partial<typeof deployment> {
  try {
    return JSON.parse(new TextDecoder().decode(file))
  } catch (error) {
    printLogErr("deployment.json", error)
    return {}
  }
}
