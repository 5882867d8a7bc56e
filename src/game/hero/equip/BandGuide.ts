import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import type { BaseView } from "../../../ui/view/BaseView"

const SHADE_HEIGHT = 1000
const GAP = 16

/** A tutorial that explains the parts of a window one after the other. The window's prefab contains a `BandMask`. */
export class BandGuide {
  #steps: (readonly [part: Node, text?: string])[] = []

  constructor(readonly view: BaseView) {
    view.onClick("guide/note/btnNext", () => this.next())
  }

  /** Starts the tutorial. Steps without a text show the text of the prefab. */
  show(...steps: (readonly [part: Node, text?: string])[]): void {
    this.#steps = steps
    this.next()
  }

  hide(): void {
    this.#steps = []
    this.view.need("guide").active = false
  }

  /** Explains the next part, or ends the tutorial after the last one. */
  next(): void {
    const step = this.#steps.shift()
    const guide = this.view.need("guide")
    guide.active = !!step
    if (!step) return
    // A quick second tap must not skip a part.
    quickTaps.markChanged(guide)
    const [part, text] = step
    if (text) this.view.need("guide/note/txtGuide", Label).text = text
    const edge = (share: number) => guide.toLocal(part.toWorld({ x: 0, y: (share - part.anchorY) * part.height })).y
    const [top, bottom] = [edge(1) + GAP / 2, edge(0) - GAP / 2]
    const place = (name: string, middle: number) => {
      const shade = this.view.need(`guide/${name}`)
      shade.height = SHADE_HEIGHT
      shade.y = middle
    }
    place("above", top + SHADE_HEIGHT / 2)
    place("below", bottom - SHADE_HEIGHT / 2)
    const note = this.view.need("guide/note")
    const isBelow = bottom - GAP - note.height > -guide.height / 2
    note.y = isBelow ? bottom - GAP - note.height / 2 : top + GAP + note.height / 2
  }
}
