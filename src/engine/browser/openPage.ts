import { deployment } from "../../base/deployment"
import { printLogErr } from "../../base/log"
import { downloader } from "../Downloader"
import { fetchFile } from "./fetchFile"
import { startBrowser } from "./startBrowser"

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
  begin()
}

/** Returns no settings if they can't be loaded. The game then reports services that it can't reach. */
async function readSettings(): Promise<Partial<typeof deployment>> {
  for (let tries = 0; tries < 3; tries++) {
    try {
      const { response } = await fetchFile("deployment.json", "no-cache")
      return JSON.parse(new TextDecoder().decode(response))
    } catch (error) {
      printLogErr("deployment.json", error)
    }
  }
  return {}
}
