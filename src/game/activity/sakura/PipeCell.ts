import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { Figure } from "../../shared/widgets/Figure"
import { CELL, fittingPictures, glows, pipePictures } from "./pipeLayout"
import { type Flow, isSource, Light, type Pipe } from "./pipes"

const colours: Readonly<Record<Light, number>> = {
  [Light.None]: 0,
  [Light.Blue]: 0x62d3ff,
  [Light.Red]: 0xff7466,
  [Light.Yellow]: 0xffd95c,
}
const REACH = CELL / 2

/** One cell of the puzzle as the player sees it: a pipe that turns, and the light in its arms. */
export class PipeCell {
  light = Light.None
  readonly #pipe: Node
  readonly #glow: Figure
  /** Quarter turns clockwise since its picture stood upright. */
  #turns = 0

  constructor(
    private readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#pipe = need(node, "pipe")
    this.#glow = new Figure(view, need(node, "glow"), "prefab/ui-effect")
  }

  /** `type` and `rotate` are those of its row. */
  set(pipe: Pipe, type: number, rotate: number): void {
    this.#turns = rotate / 90
    this.#pipe.angle = -rotate
    const [picture, x, y] = pipePictures[type]!
    const sprite = need(this.#pipe, "picture", Sprite)
    sprite.node.active = !!picture
    sprite.node.setPosition(x, y)
    if (picture) this.view.loadIcon(sprite, "act_sakura_game2", picture)
    const fitting = need(this.node, "fitting", Sprite)
    fitting.node.active = !!pipe.fitting
    if (pipe.fitting) this.view.loadIcon(fitting, "act_sakura_game2", fittingPictures[pipe.fitting]!)
    this.#glow.show("")
    this.shine(pipe, Light.None)
  }

  /** Part of a quarter turn, from 0 to 1. */
  turn(part: number): void {
    this.#pipe.angle = -90 * (this.#turns + part)
  }

  endTurn(): void {
    this.#turns++
    this.turn(0)
  }

  /** All its arms at once. */
  shine(pipe: Pipe, light: Light): void {
    this.light = light
    for (let side = 0; side < 4; side++) this.#fill(side, light && pipe.arms[side] ? 1 : 0, false)
  }

  /** Light comes in from the sides it came from, then leaves by the others; `part` goes from 0 to 1. */
  fill(pipe: Pipe, { light, from }: Flow, part: number): void {
    this.light = light
    for (let side = 0; side < 4; side++) {
      const comesIn = from.includes(side) && !isSource(pipe)
      const filled = isSource(pipe) ? part : comesIn ? 2 * part : 2 * part - 1
      this.#fill(side, pipe.arms[side] ? Math.max(0, Math.min(1, filled)) : 0, comesIn)
    }
  }

  glow(pipe: Pipe, on: boolean): void {
    const [effect, animation] = glows[pipe.fitting]!
    this.#glow.show(on ? effect : "")
    if (on) this.#glow.loop(animation)
  }

  #fill(side: number, part: number, inward: boolean): void {
    const bar = need(this.#pipe, `arm${(((side - this.#turns) % 4) + 4) % 4}/bar`, Sprite)
    bar.node.active = part > 0
    bar.color = colours[this.light]
    bar.node.setScale(part, 1)
    bar.node.x = inward ? REACH * (1 - part) : 0
  }
}
