import { deployment } from "../../base/deployment"
import { printLogErr } from "../../base/log"
import { startBrowser } from "./startBrowser"

/** Shows the scene and then begins the game. Settings of "deployment.json" beside the page say where its services stand. */
export async function openPage(begin: () => void): Promise<void> {
  const settings = readSettings()
  await startBrowser(document.querySelector("canvas")!)
  // Now that the first picture has all it needs, what comes after it is asked for.
  document.head.append(document.querySelector<HTMLTemplateElement>("#next")!.content)
  // What isn't said stands where the page came from.
  const own = Object.entries(deployment).map(([name, value]) => [
    name,
    value.replace("http://localhost:8080", location.origin),
  ])
  Object.assign(deployment, Object.fromEntries(own), await settings)
  begin()
}

/** None where they don't come; what the game then can't reach ends in its own notices. */
async function readSettings(): Promise<Partial<typeof deployment>> {
  try {
    return await (await fetch("deployment.json", { cache: "no-cache" })).json()
  } catch (error) {
    printLogErr("deployment.json", error)
    return {}
  }
}
