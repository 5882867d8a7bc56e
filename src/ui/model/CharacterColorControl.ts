import { Component, registerComponent } from "../../engine/Component"
import { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"

type Tint = readonly [red: number, green: number, blue: number]

/** Tints a character in the colour of its surroundings, and makes it flash when it is hit. All values are 0 to 1. */
export class CharacterColorControl extends Component {
  #tint: Tint = [1, 1, 1]
  #flash = 0

  setAttackFlash(strength: number): void {
    this.#flash = strength
    this.#apply()
  }

  setEnvironmentColor(tint: Tint): void {
    this.#tint = tint
    this.#apply()
  }

  #apply(): void {
    const skeleton = this.node.get(SpineSkeleton)
    if (!skeleton) return
    const lit = this.#tint.map(part => Math.round(255 * Math.min(part + (1 - part) * this.#flash, 1)))
    skeleton.color = (lit[0]! << 16) | (lit[1]! << 8) | lit[2]!
  }
}

declare module "../../engine/Component" {
  interface ComponentNames {
    CharacterColorControl: CharacterColorControl
  }
}
registerComponent("CharacterColorControl", CharacterColorControl)
