/**
 * `npm run shot -- [feature] [View …] [file.png]`: takes pictures of screens.
 *
 * Views are opened in the running game, with the arguments in their feature's `samples.ts`. A feature without a view
 * stands for all its views. Without any name, all screens are taken. Sheets of the kit and files `*.prefab.tsx` or
 * `*.json` are drawn without the game. Pictures are saved in the folder shots unless a file is named, with a list of the
 * files in `assets` that replace what a view shows.
 *
 * LANGUAGES="en de", WIDTH, HEIGHT, SCALE, NOTCH and BACKGROUND (for prefabs drawn without the game) change the
 * pictures. NO_BUILD=1 uses the last build.
 */
import { mkdir } from "node:fs/promises"
import { basename } from "node:path"
import { openBrowser } from "./browser"
import { filesIn } from "./files"
import { readSamples } from "./samples"
import { drawBare } from "./shot/drawBare"
import { type Scene, showScenes } from "./shot/showScenes"

const names = process.argv.slice(2)
const out = names.at(-1)?.endsWith(".png") ? names.pop() : undefined
const features = await readSamples()
const prefabs = new Map(filesIn("src", /\.prefab\.tsx$/).map(file => [basename(file, ".prefab.tsx"), file]))
const sheets = [...prefabs.values()].filter(file => file.startsWith("src/ui/kit/sheets/"))

const scenes: Scene[] = []
const bare: string[] = []
const feature = features.find(({ feature }) => `/${feature}`.endsWith(`/${names[0]}`))
if (feature) scenes.push({ ...feature, views: names.length > 1 ? names.slice(1) : Object.keys(feature.samples) })
else if (names.length) names.forEach(addName)
else {
  bare.push(...sheets)
  for (const feature of features) scenes.push({ ...feature, views: Object.keys(feature.samples) })
}

const browser = await openBrowser()
await mkdir("shots", { recursive: true })
if (bare.length) await drawBare(browser, bare, out)
const isFine = !scenes.length || (await showScenes(browser, scenes, out))
await browser.close()
process.exitCode = isFine ? 0 : 1

function addName(name: string): void {
  const file = /\.(json|tsx)$/.test(name) ? name : prefabs.get(name)
  const feature = features.find(({ samples }) => name in samples)
  const known = scenes.find(scene => scene.feature === feature?.feature)
  if (known) known.views.push(name)
  else if (feature) scenes.push({ ...feature, views: [name] })
  else if (file) bare.push(file)
  else {
    console.error(`there is no screen named ${name}`)
    process.exit(1)
  }
}
