import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"

const HIGH = 1000
const GAP = 16

/** Leads through parts of a window, one after the other, over its `BandMask`. */
export class BandGuide {
  #steps: (readonly [part: Node, text?: string])[] = []

  constructor(readonly view: BaseView) {
    // Whoever taps what has just been explained goes on as well.
    for (const path of ["guide", "guide/note/btnNext"]) view.onClick(path, () => this.#next())
  }

  /** Without a text the note says what its prefab says. */
  show(...steps: (readonly [part: Node, text?: string])[]): void {
    this.#steps = steps
    this.#next()
  }

  hide(): void {
    this.#steps = []
    this.view.need("guide").active = false
  }

  #next(): void {
    const step = this.#steps.shift()
    const guide = this.view.need("guide")
    guide.active = !!step
    if (!step) return
    const [part, text] = step
    if (text) this.view.need("guide/note/txtGuide", Label).text = text
    const edge = (share: number) => guide.toLocal(part.toWorld({ x: 0, y: (share - part.anchorY) * part.height })).y
    const [top, bottom] = [edge(1) + GAP / 2, edge(0) - GAP / 2]
    const place = (name: string, middle: number) => {
      const shade = this.view.need(`guide/${name}`)
      shade.height = HIGH
      shade.y = middle
    }
    place("above", top + HIGH / 2)
    place("below", bottom - HIGH / 2)
    const note = this.view.need("guide/note")
    const isBelow = bottom - GAP - note.height > -guide.height / 2
    note.y = isBelow ? bottom - GAP - note.height / 2 : top + GAP + note.height / 2
  }
}
