import { registerComponent } from "../Component"
import { Skeleton } from "./Skeleton"

export enum AnimationType {
  /** Plays in real time. */
  UI = 0,
  /** Plays at the speed of the fight, and pauses with it. */
  BATTLE = 1,
}

/** The skeleton component for all characters and effects, in screens and in fights. */
export class SpineSkeleton extends Skeleton {
  /** Returns the speed of the fight, 0 while it is paused. Set by the battle view. */
  static battleSpeed: () => number = () => 1
  animationType = AnimationType.BATTLE
  /** Looped after the default animation has played once. */
  nextAnimation = ""
  /** Replaces the default animation once: the next time the node becomes active. */
  needAnimation = ""

  setColor(red: number, green: number, blue: number): void {
    this.color = (red << 16) | (green << 8) | blue
  }

  /** Does nothing: hits are shown by animations. */
  flash(): void {}

  protected override begin(): void {
    const { needAnimation, nextAnimation, defaultAnimation } = this
    this.needAnimation = ""
    if (needAnimation) this.setAnimation(0, needAnimation)
    else if (!nextAnimation) super.begin()
    else {
      this.setAnimation(0, defaultAnimation, false)
      this.addAnimation(0, nextAnimation, true)
    }
  }

  protected override get speedFactor(): number {
    return this.animationType === AnimationType.BATTLE ? SpineSkeleton.battleSpeed() : 1
  }
}

declare module "../Component" {
  interface ComponentNames {
    SpineSkeleton: SpineSkeleton
  }
}
registerComponent("SpineSkeleton", SpineSkeleton, ["animationType", "nextAnimation", "needAnimation"])
