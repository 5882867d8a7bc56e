import { deployment } from "../../base/deployment"
import { startBrowser } from "./startBrowser"

/** Shows the scene and then begins the game. Settings of "deployment.json" beside the page say where its services stand. */
export async function openPage(begin: () => void): Promise<void> {
  const settings = fetch("deployment.json").then(answer => answer.json() as Promise<Partial<typeof deployment>>)
  await startBrowser(document.querySelector("canvas")!)
  // What isn't said stands where the page came from.
  const own = Object.entries(deployment).map(([name, value]) => [
    name,
    value.replace("http://localhost:8080", location.origin),
  ])
  Object.assign(deployment, Object.fromEntries(own), await settings)
  begin()
}
