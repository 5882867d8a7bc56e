/*
 * Runs a flight on the screen: taps become leaps, the nodes follow the flight model, and a crash
 * leads to the result. `#start` creates the `Flight` after a short delay, and from then on
 * `onUpdate` advances it, draws it with `#show` and stops once `isOver` is true. The model's
 * positions are shifted by half of `WIDE` and `HIGH`, because the nodes count from the centre of
 * the field.
 */
import { ActivityType } from "../../../config/contract/activities"
import { Label } from "../../../engine/components/Label"
import { NodeEvent } from "../../../engine/Node"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { Figure } from "../../shared/widgets/Figure"
import { closeAtEnd } from "../common/gate"
import { Flight, HIGH, START_X, START_Y, WIDE } from "./Flight"
import { FrogGuide } from "./FrogDefine"
import { GATES, GROUND_WIDE } from "./flightLayout"

/** Seconds from the tap on the start button to the start. Until then the button stays visible, but without its text. */
const START_DELAY = 0.2
/** Seconds from the crash to the result. */
const RESULT_DELAY = 0.2

/** The flying game of the frog festival. Each tap makes the frog leap, and the first collision ends the flight. */
export class ActivityFlappyFrogGameView extends BaseView {
  override fullScreen = true
  override closeDestroy = true
  override banDefeat = true
  #frog!: Figure
  /**
   * Null until the start delay has passed. After the crash the finished flight stays here, and its
   * `isOver` holds back taps and updates.
   */
  #flight: Flight | null = null
  /** Distance by which the ground is shifted to the left. */
  #ground = 0

  override onInit(): void {
    this.#frog = new Figure(this, this.need("field/frog/figure"))
    this.onClick("btnHelp", () => uiMgr.openView("ActivityFrogGameGuideView", FrogGuide.Flying))
    this.onClick("btnStart", () => this.#start())
    this.addComponentCallbackListener(this.need("field"), NodeEvent.TouchStart, () => {
      if (!this.#flight || this.#flight.isOver) return
      this.#flight.leap()
      audioMgr.playSound("qingwa_tiao")
    })
  }

  override registerUpdateHandler(): void {
    closeAtEnd(this, ActivityType.FrogFlappy)
  }

  override onAfterOpen(): void {
    this.#flight = null
    this.#frog.show("beast_frog", 0.85)
    // Places the frog before there is a flight, with the same shift that `#show` uses.
    this.need("field/frog").setPosition(START_X - WIDE / 2, START_Y - HIGH / 2)
    for (let i = 0; i < GATES; i++) this.need(`field/gate${i}`).active = false
    this.need("btnStart").active = true
    this.#showScore(0)
  }

  override onUpdate(dt: number): void {
    const flight = this.#flight
    if (!flight || flight.isOver) return
    const passed = flight.update(dt)
    if (passed) {
      audioMgr.playSound("qingwa_defen")
      this.#showScore(flight.score)
    }
    // Also draws the frame of the crash, so that the frog and the rocks stop where they met.
    this.#show(flight, dt)
    if (!flight.isOver) return
    audioMgr.playSound("qingwa_zhuangji")
    this.#frog.play("hit")
    // Reached once per flight, because the check at the top ends the later calls.
    this.after(RESULT_DELAY, () => uiMgr.openView("ActivityFlappyFrogGameResultView", flight.score))
  }

  #start(): void {
    this.need("btnStart/Label").active = false
    this.after(START_DELAY, () => {
      // Several taps within the delay each set a timer. Without this check a later timer would
      // replace the flight that has just begun.
      if (this.#flight) return
      this.need("btnStart").active = false
      this.#flight = new Flight(configFlappy_bird.rows)
      ISN("ActivityFrogControl").send_24_131()
    })
  }

  #show({ y, tilt, gates, sceneSpeed }: Flight, dt: number): void {
    const frog = this.need("field/frog")
    frog.y = y - HIGH / 2
    frog.angle = tilt
    for (let i = 0; i < GATES; i++) {
      const gate = gates[i]
      const node = this.need(`field/gate${i}`)
      // Node i draws gate i of the list. Nodes without a gate are hidden.
      node.active = !!gate
      if (!gate) continue
      node.x = gate.x - WIDE / 2
      need(node, "low").height = gate.low
      // The upper rock fills what the lower one and the opening leave. With a field of 1000, a
      // lower rock of 300 and an opening of 250 it would be 450 high.
      need(node, "high").height = HIGH - gate.low - gate.opening
    }
    // After a full tile width the shift starts again from 0. Both tiles have the same picture, so
    // the jump can't be seen.
    this.#ground = (this.#ground + sceneSpeed * dt) % GROUND_WIDE
    for (const i of [0, 1]) this.need(`ground/tile${i}`).x = i * GROUND_WIDE - this.#ground
  }

  #showScore(score: number): void {
    this.need("txtScore", Label).text = String(score)
  }
}
