import { existsSync, readFileSync } from "node:fs"
import { resolve } from "node:path"
import { basename, dirname, join, relative } from "node:path/posix"
import { pathToFileURL } from "node:url"
import type { ViewName } from "../src/ui/view/enterViews"
import { MAIN_SCREEN, type ViewOf } from "../src/ui/view/UIMgr"
import type { Player } from "../world/Player"
import { filesIn } from "./files"

/**
 * The arguments for opening a view. A function runs in the client, without the imports of its file: it returns the
 * arguments, or opens the view itself.
 */
// biome-ignore lint/suspicious/noConfusingVoidType: functions that open the view themselves return nothing
export type Sample = readonly unknown[] | OnTab | ((after: After) => readonly unknown[] | void)

/** Calls `action` when a view has opened. */
export type After = <V extends ViewName>(name: V, action: (view: ViewOf<V>) => void) => void

/** For a view that is shown on a tab of another view. */
interface OnTab {
  readonly of: string
  readonly tab: number
  /** The full-screen view below it. Without it, the main screen is visible. */
  readonly over?: string
}

/** How a feature's views are opened for pictures and tests. */
export interface Samples {
  /** The feature's folder, relative to src/game. */
  feature: string
  /** By view, from the feature's `samples.ts`. Views that aren't listed there are opened without arguments. */
  samples: Record<string, Sample>
  /** Gives a hero of the local world the state that the samples need. */
  prepare?(player: Player): void
}

export async function readSamples(): Promise<Samples[]> {
  const folders = new Set(filesIn("src/game", /(^|\/)(index|views|samples)\.ts$/).map(file => dirname(file)))
  const features = await Promise.all([...folders].sort().map(readFeature))
  for (const file of filesIn("src/game", /\.prefab\.tsx$/)) {
    const view = basename(file, ".prefab.tsx")
    const beside = join(dirname(file), `${view}.ts`)
    const isView = existsSync(beside) && readFileSync(beside, "utf8").includes(`class ${view} extends `)
    if (!isView || features.some(({ samples }) => view in samples)) continue
    features.findLast(({ feature }) => file.startsWith(`src/game/${feature}/`))!.samples[view] = []
  }
  return features.filter(({ samples }) => Object.keys(samples).length)
}

async function readFeature(folder: string): Promise<Samples> {
  const file = resolve(folder, "samples.ts")
  const { samples, prepare } = existsSync(file) ? ((await import(pathToFileURL(file).href)) as Samples) : {}
  return { feature: relative("src/game", folder), samples: { ...samples }, prepare }
}

/** The code of an `After`. */
const after = `(name, action) => {
  const onOpen = view => {
    if (view !== name) return
    normalEvent.off("ViewOpen", onOpen)
    action(uiMgr.getView(name))
  }
  normalEvent.on("ViewOpen", onOpen)
}`

/** Returns the code that opens a view in the running client. */
export function opening(view: string, sample: Sample): string {
  if ("tab" in sample)
    return `{
      (${after})("${sample.of}", view => view.setIndex(${sample.tab}))
      ${sample.over ? `uiMgr.openView("${sample.over}")` : ""}
      uiMgr.openView("${sample.of}")
    }`
  const values = typeof sample === "function" ? `(${sample})(${after})` : JSON.stringify(sample)
  return `{ const values = ${values}; if (values) uiMgr.openView("${view}", ...values) }`
}

/**
 * Code that closes all views except the main screen, also those whose scripts are still loading. `closeAllView` would
 * keep `ReconnectView`.
 */
export const closing = `{
  uiMgr.closeAllView(${JSON.stringify(MAIN_SCREEN)})
  uiMgr.close("ReconnectView")
  uiMgr.getView("MainView").setIndex(0)
}`
