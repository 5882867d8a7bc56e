import { Component, registerComponent } from "../../engine/Component"
import { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"

type Shade = readonly [red: number, green: number, blue: number]

/** Bathes a figure in the colour of its surroundings, and lets it flash when it is struck. Parts are 0 to 1. */
export class CharacterColorControl extends Component {
  #shade: Shade = [1, 1, 1]
  #flash = 0

  setAttackFlash(strength: number): void {
    this.#flash = strength
    this.#apply()
  }

  setEnvironmentColor(shade: Shade): void {
    this.#shade = shade
    this.#apply()
  }

  #apply(): void {
    const skeleton = this.node.get(SpineSkeleton)
    if (!skeleton) return
    const lit = this.#shade.map(part => Math.round(255 * Math.min(part + (1 - part) * this.#flash, 1)))
    skeleton.color = (lit[0]! << 16) | (lit[1]! << 8) | lit[2]!
  }
}

declare module "../../engine/Component" {
  interface ComponentNames {
    CharacterColorControl: CharacterColorControl
  }
}
registerComponent("CharacterColorControl", CharacterColorControl)
