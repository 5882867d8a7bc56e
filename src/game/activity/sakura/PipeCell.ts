import { FixMath } from "../../../base/FixMath"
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
/** The length of an arm. */
const ARM = CELL / 2

/** Draws a cell of the puzzle: its pipe, the light in the arms, and its source or lamp. */
export class PipeCell {
  /** The light with which the arms were last filled. */
  light = Light.None
  readonly #pipe: Node
  readonly #glow: Figure
  /** The number of quarter turns clockwise from the picture's original position. */
  #turns = 0

  constructor(
    private readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#pipe = need(node, "pipe")
    this.#glow = new Figure(view, need(node, "glow"), "prefab/ui-effect")
  }

  /** Sets the contents. `shape` and `rotate` are the columns `type` and `rotate` of `Connect_pipe_grid`. */
  set(pipe: Pipe, shape: number, rotate: number): void {
    this.#turns = rotate / 90
    this.#pipe.angle = -rotate
    const [picture, x, y] = pipePictures[shape]!
    const sprite = need(this.#pipe, "picture", Sprite)
    sprite.node.active = !!picture
    sprite.node.setPosition(x, y)
    if (picture) this.view.loadIcon(sprite, "act_sakura_game2", picture)
    const fitting = need(this.node, "fitting", Sprite)
    fitting.node.active = !!pipe.fitting
    if (pipe.fitting) this.view.loadIcon(fitting, "act_sakura_game2", fittingPictures[pipe.fitting]!)
    this.#glow.show("")
    this.fillAtOnce(pipe, Light.None)
  }

  /** Animates a quarter turn. `progress` goes from 0 to 1. */
  turn(progress: number): void {
    this.#pipe.angle = -90 * (this.#turns + progress)
  }

  endTurn(): void {
    this.#turns++
    this.turn(0)
  }

  /** Fills all arms at once, or empties them. */
  fillAtOnce(pipe: Pipe, light: Light): void {
    this.light = light
    for (let side = 0; side < 4; side++) this.#fill(side, light && pipe.arms[side] ? 1 : 0, false)
  }

  /** Animates the light from 0 to 1. First it fills the arms by which it comes in, then the others. */
  fill(pipe: Pipe, { light, from }: Flow, progress: number): void {
    this.light = light
    for (let side = 0; side < 4; side++) {
      const comesIn = from.includes(side) && !isSource(pipe)
      const filled = isSource(pipe) ? progress : comesIn ? 2 * progress : 2 * progress - 1
      this.#fill(side, pipe.arms[side] ? FixMath.clamp01(filled) : 0, comesIn)
    }
  }

  /** Changes only the colour of the arms. A source keeps its own `light`, but shows the colour of the next cell. */
  tint(light: Light): void {
    for (let arm = 0; arm < 4; arm++) need(this.#pipe, `arm${arm}/bar`, Sprite).color = colours[light]
  }

  /** Starts or stops the effect of a lit source or lamp. */
  glow(pipe: Pipe, on: boolean): void {
    const [effect, animation, x, y] = glows[pipe.fitting]!
    need(this.node, "glow").setPosition(x, y)
    this.#glow.show(on ? effect : "")
    if (on) this.#glow.loop(animation)
  }

  #fill(side: number, share: number, inward: boolean): void {
    const bar = need(this.#pipe, `arm${(((side - this.#turns) % 4) + 4) % 4}/bar`, Sprite)
    bar.node.active = share > 0
    bar.color = colours[this.light]
    bar.node.setScale(share, 1)
    bar.node.x = inward ? ARM * (1 - share) : 0
  }
}
