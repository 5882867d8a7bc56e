import { existsSync, readFileSync } from "node:fs"
import { basename, dirname, join, relative, resolve } from "node:path"
import { MAIN_SCREEN } from "../src/ui/view/UIMgr"
import type { Player } from "../world/Player"
import { filesIn } from "./files"

/** What a view is opened with. A function runs in the client: it gives the values, or shows the view itself. */
// biome-ignore lint/suspicious/noConfusingVoidType: functions that only show something end without a word
export type Sample = readonly unknown[] | OnTab | (() => readonly unknown[] | void)

/** The view is a page of another, which opens on a tab of its own choice. */
interface OnTab {
  readonly of: string
  readonly tab: number
}

/** How a feature's views are opened for pictures and tests. */
export interface Samples {
  /** The folder below src/game. */
  feature: string
  /** From its file `samples.ts`; views that none names are opened with nothing. */
  samples: Record<string, Sample>
  /** Makes a hero of the local world ready for them. */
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
  const { samples, prepare } = existsSync(file) ? ((await import(file)) as Samples) : {}
  return { feature: relative("src/game", folder), samples: { ...samples }, prepare }
}

/** The code that shows a view in the running client. */
export function opening(view: string, sample: Sample): string {
  if ("tab" in sample)
    return `{
      const turn = () => {
        normalEvent.off("ViewOpen", turn)
        uiMgr.getOpenView("${sample.of}")?.setIndex(${sample.tab})
      }
      normalEvent.on("ViewOpen", turn)
      uiMgr.openView("${sample.of}")
    }`
  const values = typeof sample === "function" ? `(${sample})()` : JSON.stringify(sample)
  return `{ const values = ${values}; if (values) uiMgr.openView("${view}", ...values) }`
}

/** The code that leads back to the bare main screen. */
export const closing = `{
  for (const { name } of [...uiMgr.allViews.values()]) if (!${JSON.stringify(MAIN_SCREEN)}.includes(name)) uiMgr.close(name)
  uiMgr.getView("MainView").setIndex(0)
}`
