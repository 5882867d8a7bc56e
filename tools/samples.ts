import { dirname, relative, resolve } from "node:path"
import type { Player } from "../world/Player"
import { filesIn } from "./files"

/** What a view is opened with. A function runs in the client: it gives the values, or shows the view itself. */
// biome-ignore lint/suspicious/noConfusingVoidType: functions that only show something end without a word
export type Sample = readonly unknown[] | (() => readonly unknown[] | void)

/** How a feature's views are opened for pictures and tests, from its file `samples.ts`. */
export interface Samples {
  /** The folder below src/game. */
  feature: string
  samples: Record<string, Sample>
  /** Makes a hero of the local world ready for them. */
  prepare?(player: Player): void
}

export function readSamples(): Promise<Samples[]> {
  const read = async (file: string): Promise<Samples> => {
    const { samples, prepare } = (await import(resolve(file))) as Samples
    return { feature: relative("src/game", dirname(file)), samples, prepare }
  }
  return Promise.all(filesIn("src/game", /(^|\/)samples\.ts$/).map(read))
}
