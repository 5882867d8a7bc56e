/*
 * Turns a table of paint functions into sprite frames on demand. The path pattern selects the
 * game, the captured name selects the entry, and a name without an entry gives null.
 */
import type { Canvas } from "../../../art/brush"
import { SpriteFrame } from "../../../engine/assets/Asset"
import { addMaker } from "../../../engine/assets/makers"

type Picture = readonly [width: number, height: number, paint: (canvas: Canvas) => void]

/** Registers generated pictures of a small game under the paths `games/<game>/<name>`. */
export function registerPictures(game: string, pictures: Readonly<Record<string, Picture>>): void {
  addMaker({
    kind: "spriteFrame",
    paths: new RegExp(`^games/${game}/([\\w-]+)$`),
    make(path, [, name]) {
      const picture = pictures[name!]
      return picture ? new SpriteFrame(path, picture[0], picture[1], { paint: picture[2] }) : null
    },
  })
}
