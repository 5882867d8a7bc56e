import { registerComponent } from "../Component"
import { Skeleton } from "./Skeleton"

export enum AnimationType {
  /** Goes with the screen's time. */
  UI = 0,
  /** Goes with the fight's time: it stands still with the fight and runs as fast as it does. */
  BATTLE = 1,
}

/** The skeleton of every figure, part and effect, in screens and in fights. */
export class SpineSkeleton extends Skeleton {
  /** How fast the fight goes, 0 while it stands. Set by whoever draws fights. */
  static battleSpeed: () => number = () => 1
  animationType = AnimationType.BATTLE
  /** Follows, for ever, on the one that the skeleton begins with. */
  nextAnimation = ""
  /** Played in place of the default when the node wakes next. */
  needAnimation = ""

  setColor(red: number, green: number, blue: number): void {
    this.color = (red << 16) | (green << 8) | blue
  }

  /** A hit is shown by the animation alone. */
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

  protected override get clock(): number {
    return this.animationType === AnimationType.BATTLE ? SpineSkeleton.battleSpeed() : 1
  }
}

declare module "../Component" {
  interface ComponentNames {
    SpineSkeleton: SpineSkeleton
  }
}
registerComponent("SpineSkeleton", SpineSkeleton, ["animationType", "nextAnimation", "needAnimation"])
