import { need } from "../../../ui/view/need"
import { Ring, stepsTo } from "../common/Ring"

const LAPS = 2
const STEP_SECONDS = 0.1
/** Speed of the frog in pixels per second. */
const LEAP_SPEED = 1000

/** The light moves round the lily pads. Where it stops, the frog leaps from the centre to that pad. */
export class LeapRing extends Ring {
  override reset(): void {
    super.reset()
    this.#leaper.active = false
  }

  override land(place: number): void {
    super.land(place)
    this.#leaper.active = false
  }

  protected override move(target: number, then: () => void): void {
    const steps = stepsTo(target, this.rest, LAPS, this.slots.length)
    audioMgr.playSound("frog_pads")
    this.spin = this.view
      .addTween(0, steps, steps * STEP_SECONDS, (_, step) => this.pass(Math.min(Math.floor(step), steps - 1)))
      .call(() => this.#leap(target, then))
      .start()
  }

  #leap(target: number, then: () => void): void {
    const leaper = this.#leaper
    const goal = leaper.parent!.toLocal(this.slots[target]!.toWorld({ x: 0, y: 0 }))
    const angle = (Math.atan2(goal.y, goal.x) * 180) / Math.PI
    this.light(-1)
    need(this.slots[target]!, "light").active = true
    leaper.active = true
    leaper.angle = angle
    // Mirrored, so that it isn't upside down when it leaps to the left.
    leaper.setScale(1, Math.abs(angle) > 90 ? -1 : 1)
    this.spin = this.view
      .addTween(0, 1, Math.hypot(goal.x, goal.y) / LEAP_SPEED, (_, share) =>
        leaper.setPosition(goal.x * share, goal.y * share),
      )
      .call(() => {
        leaper.active = false
        then()
      })
      .start()
  }

  get #leaper() {
    return need(this.view.node, "middle/leaper")
  }
}
