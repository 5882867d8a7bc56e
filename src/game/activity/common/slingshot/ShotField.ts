import { Texts } from "../../../../../build/generated/texts"
import { WHOLE } from "../../../../base/shares"
import { update } from "../../../../base/update"
import type { Point } from "../../../../base/V2"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { SlingUnit } from "../../../../config/contract/eventGames"
import type { Row } from "../../../../config/Tables"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { type Touch, TouchEvent } from "../../../../engine/input"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { cloneNode } from "../../../../engine/Prefab"
import { type Ball, Physics } from "../../../../engine/physics/Physics"
import { SpineSkeleton } from "../../../../engine/skeleton/SpineSkeleton"
import { tip } from "../../../../ui/text/tip"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { Figure } from "../../../shared/widgets/Figure"
import { launchFrom, pullTo } from "./aim"

export type Bullet = Row<"Seven_trial_bullet">
export type Unit = Row<"Seven_trial_unit">

/** The `type` of bullets that hit all targets. */
const BOMB = 2

/** A unit on the field. `id` is its place in the layout. */
export interface Placed {
  readonly id: number
  readonly unit: Unit
  readonly at: readonly [x: number, y: number]
  hp: number
  readonly maxHp: number
}

interface Thing extends Placed {
  readonly node: Node
  readonly figure: Figure
  ball: Ball | null
}

interface ShotRules {
  /** The squared speed below which a shot has stopped, in m²/s². */
  rest: number
  /** The text that says why the player can't shoot now. 0 if shooting is possible. */
  refusal(): number
  onShot?(): void
  /** Called when a shot has stopped, with the number of hits by unit id, in ascending order. */
  onEnd(hits: ReadonlyMap<number, number>): void
}

const EFFECTS = "prefab/ui-effect"
/** Releasing the sling within this distance of the cross cancels the shot. */
const CANCEL_REACH = 50
/** Seconds before a slow shot counts as stopped, so that it can leave the sling. */
const ARMED_AFTER = 0.5
/** Seconds between two tests whether the shot has stopped. */
const REST_TEST_INTERVAL = 1
const BURST_SECONDS = 1
/** Seconds after a shot until the pouch is upright again. */
const POUCH_SECONDS = 0.5
const DRAG = 1
const BOUNCE = 0.8

/** The field of the slingshot games: the sling, the shot and the units. */
export class ShotField {
  readonly #map: Node
  readonly #physics: Physics
  readonly #sling: SpineSkeleton
  readonly #ready: Figure
  readonly #shot: Figure
  readonly #things: Thing[] = []
  /** Unused nodes, kept for the next layout. */
  readonly #spare: { node: Node; figure: Figure }[] = []
  readonly #template: Node
  #bullet: Bullet | undefined
  #touch: Touch | null = null
  #start: Point = { x: 0, y: 0 }
  /** The horizontal direction of the last valid pull: below 0 for left. */
  #side = 0
  /** Seconds since the last test whether the shot has stopped. */
  #sinceTest = 0
  #flying: { ball: Ball; hits: Map<number, number>; seconds: number; isBurst: boolean } | null = null

  constructor(
    private readonly view: BaseView,
    private readonly rules: ShotRules,
  ) {
    this.#map = view.need("map")
    this.#physics = this.#map.add(Physics)
    this.#physics.addWalls(this.#map.width, this.#map.height)
    this.#physics.onContact = (a, b) => this.#onMeet(a, b)
    this.#template = need(this.#map, "things/unit")
    this.#template.active = false
    this.#sling = need(this.#map, "sling/figure", SpineSkeleton)
    this.#ready = new Figure(view, need(this.#map, "ready"), EFFECTS)
    this.#shot = new Figure(view, need(this.#map, "shot"), EFFECTS)
    const sling = need(this.#map, "sling")
    view.addComponentCallbackListener(sling, NodeEvent.TouchStart, (touch: Touch) => this.#pullStart(touch))
    view.addComponentCallbackListener(sling, NodeEvent.TouchMove, (touch: Touch) => this.#pull(touch))
    for (const event of [NodeEvent.TouchEnd, NodeEvent.TouchCancel])
      view.addComponentCallbackListener(sling, event, (touch: Touch) => this.#release(touch))
  }

  get isFlying(): boolean {
    return !!this.#flying
  }

  /** While a shot is flying, shows a message and returns true. */
  refuseInFlight(): boolean {
    if (this.isFlying) tip(Texts.WaitForShot)
    return this.isFlying
  }

  load(bullet: Bullet): void {
    this.#bullet = bullet
    if (!this.isFlying) this.#ready.show(bullet.effect_name)
  }

  /** Replaces the layout. A pull or shot continues, but its hits are discarded. */
  setLayout(placed: readonly Placed[]): void {
    this.#removeAll()
    this.#flying?.hits.clear()
    for (const thing of placed) if (thing.unit.type !== SlingUnit.Target || thing.hp > 0) this.#place(thing)
  }

  /** Whether a unit of the layout hasn't been removed. */
  has(id: number): boolean {
    return this.#things.some(thing => thing.id === id)
  }

  /** Sets the hit points of a target, and removes it at 0. */
  setHp(id: number, hp: number): void {
    const thing = this.#things.find(thing => thing.id === id)
    if (!thing) return
    thing.hp = hp
    this.#showHp(thing, hp)
    if (hp <= 0) this.#remove(thing)
    // The shot had hidden it, but the server reports it alive.
    else if (!thing.ball) this.#show(thing)
  }

  /** Removes all units. A flying shot is removed without calling `onEnd`. */
  clear(): void {
    this.#removeAll()
    if (this.#flying) this.#physics.remove(this.#flying.ball)
    this.#flying = null
    this.#touch = null
    this.#shot.show("")
    this.#showAim(false)
    this.#movePouch(0, 0)
    this.#turnPouch(0)
  }

  update(dt: number): void {
    this.#sinceTest += dt
    const isTest = this.#sinceTest >= REST_TEST_INTERVAL
    if (isTest) this.#sinceTest = 0
    const flying = this.#flying
    if (!flying) return
    flying.seconds += dt
    const { x, y } = flying.ball.velocity
    const isAtRest = isTest && flying.seconds > ARMED_AFTER && x * x + y * y <= this.rules.rest
    if (flying.isBurst ? flying.seconds > BURST_SECONDS : isAtRest) this.#end()
  }

  // The pull

  #pullStart(touch: Touch): void {
    if (this.#touch) return
    const refusal = this.isFlying ? Texts.WaitForShot : this.rules.refusal()
    if (refusal) {
      tip(refusal)
      return
    }
    this.#touch = touch
    this.#start = touch.in(this.#map)
    this.#ready.loop("idle2")
    this.#sling.setAnimation(0, "skill", true)
    this.#showAim(true)
    this.#aim(launchFrom(this.#start, this.#start, this.#side))
    audioMgr.playSound("zhongqiu_lagong")
  }

  #pull(touch: Touch): void {
    if (touch !== this.#touch) return
    const at = touch.in(this.#map)
    need(this.#map, "cancel/chosen").active = this.#isCancelled(at)
    const pull = pullTo(this.#start, at)
    if (!pull) return
    this.#side = -pull.x
    this.#movePouch(pull.x, pull.y)
    this.#turnPouch(pull.angle)
    this.#aim(launchFrom(this.#start, at, this.#side))
  }

  #release(touch: Touch): void {
    if (touch !== this.#touch) return
    this.#touch = null
    const end = touch.in(this.#map)
    this.#showAim(false)
    this.#ready.loop("idle")
    this.#movePouch(0, 0)
    if (touch.end === TouchEvent.Cancel || this.#isCancelled(end)) {
      this.#turnPouch(0)
      this.#sling.setAnimation(0, "idle", true)
    } else {
      this.#launch(launchFrom(this.#start, end, this.#side))
      this.view.after(POUCH_SECONDS, () => this.#turnPouch(0))
    }
  }

  #isCancelled(at: Readonly<Point>): boolean {
    const { x, y } = need(this.#map, "cancel")
    return Math.hypot(at.x - x, at.y - y) <= CANCEL_REACH
  }

  #showAim(on: boolean): void {
    for (const name of ["cancel", "aim"]) need(this.#map, name).active = on
    need(this.#map, "cancel/chosen").active = false
  }

  #aim({ x, y }: Readonly<Point>): void {
    need(this.#map, "aim").angle = (Math.atan2(y, x) * 180) / Math.PI - 90
  }

  /** Moves the pouch and the loaded bullet, relative to their resting position. */
  #movePouch(x: number, y: number): void {
    const pouch = this.#sling.findBone("a")
    const ready = need(this.#map, "ready")
    const rest = need(this.#map, "aim")
    ready.setPosition(rest.x + x, rest.y + y)
    if (!pouch) return
    pouch.x = x
    pouch.y = y + POUCH_Y
  }

  /** Rotates the pouch, in degrees counter-clockwise. */
  #turnPouch(angle: number): void {
    const pouch = this.#sling.findBone("a")
    if (pouch) pouch.rotation = angle
  }

  // The shot

  #launch(direction: Readonly<Point>): void {
    const bullet = this.#bullet!
    const node = need(this.#map, "shot")
    node.setPosition(need(this.#map, "ready"))
    this.#ready.show("")
    this.#shot.show(bullet.effect_name)
    this.#shot.loop("run")
    this.#sling.setAnimation(0, "jieshu", false)
    this.#sling.addAnimation(0, "idle", true)
    const ball = this.#physics.add(node, {
      radius: BULLET_RADIUS,
      isMoving: true,
      bounce: BOUNCE,
      drag: DRAG,
    })
    ball.push(direction.x * bullet.first_force, direction.y * bullet.first_force)
    this.#flying = { ball, hits: new Map(), seconds: 0, isBurst: false }
    this.rules.onShot?.()
  }

  #onMeet(a: Ball, b: Ball): void {
    const flying = this.#flying
    if (!flying || flying.isBurst) return
    const thing = this.#things.find(({ ball }) => ball && (ball === a || ball === b))
    if (!thing) return
    const { type, speed_effect } = thing.unit
    if (type === SlingUnit.Mud) {
      const { x, y } = flying.ball.velocity
      flying.ball.velocity = { x: (x * speed_effect) / WHOLE, y: (y * speed_effect) / WHOLE }
      return
    }
    thing.figure.play("hit")
    audioMgr.playSound("zhongqiu_jizhong")
    if (type !== SlingUnit.Target) return
    if (this.#bullet?.type === BOMB) this.#burst()
    else this.#hit(thing)
  }

  /** Explodes the shot, which hits every target on the field. */
  #burst(): void {
    const flying = this.#flying!
    audioMgr.playSound("zhongqiu_shecheng")
    update(flying, { isBurst: true, seconds: 0 })
    flying.ball.velocity = { x: 0, y: 0 }
    this.#shot.show("")
    for (const thing of this.#things) {
      if (thing.unit.type !== SlingUnit.Target) continue
      this.view.addUIEffect(`${EFFECTS}/Qx_tx_zhadan`, need(thing.node, "tx"), 1)
      this.#hit(thing)
    }
  }

  /** Shows the expected damage. `setHp` sets the actual hit points after the shot. */
  #hit(thing: Thing): void {
    const { hits } = this.#flying!
    const { demage_num } = this.#bullet!
    const before = Math.max(0, thing.hp - (hits.get(thing.id) ?? 0) * demage_num)
    const after = Math.max(0, before - demage_num)
    hits.set(thing.id, (hits.get(thing.id) ?? 0) + 1)
    this.view
      .addTween(before, after, 0.5, (_, value) => {
        if (this.#things.includes(thing)) this.#showHp(thing, value)
      })
      .call(() => {
        if (!after && this.#things.includes(thing)) this.#hide(thing)
      })
      .start()
  }

  #end(): void {
    const { ball, hits } = this.#flying!
    this.#physics.remove(ball)
    this.#flying = null
    this.#shot.show("")
    this.#ready.show(this.#bullet!.effect_name)
    this.rules.onEnd(new Map([...hits].sort(([a], [b]) => a - b)))
  }

  // Units

  #place(placed: Placed): void {
    const { node, figure } = this.#spare.pop() ?? this.#make()
    node.setPosition(...placed.at)
    const thing: Thing = { ...placed, node, figure, ball: null }
    this.#things.push(thing)
    const isTarget = placed.unit.type === SlingUnit.Target
    need(node, "pbNormalHp").active = isTarget && !isBoss(placed.unit)
    need(node, "pbBossHp").active = isTarget && isBoss(placed.unit)
    this.#showHp(thing, placed.hp)
    this.#show(thing)
  }

  #make(): { node: Node; figure: Figure } {
    const node = cloneNode(this.#template)
    this.#template.parent!.addChild(node)
    return { node, figure: new Figure(this.view, need(node, "effect"), EFFECTS) }
  }

  #show(thing: Thing): void {
    const { node, figure, unit } = thing
    const radius = isBoss(unit) ? BOSS_RADIUS : (radii[unit.type] ?? FIGURE_RADIUS)
    node.active = true
    figure.show(unit.effect_name, radius / FIGURE_RADIUS)
    thing.ball = this.#physics.add(node, { radius, isSensor: unit.type === SlingUnit.Mud })
  }

  #hide(thing: Thing): void {
    thing.node.active = false
    if (thing.ball) this.#physics.remove(thing.ball)
    thing.ball = null
  }

  #removeAll(): void {
    for (const thing of [...this.#things]) this.#remove(thing)
  }

  #remove(thing: Thing): void {
    this.#hide(thing)
    thing.figure.show("")
    this.#things.splice(this.#things.indexOf(thing), 1)
    this.#spare.push(thing)
  }

  #showHp({ node, maxHp }: Thing, hp: number): void {
    for (const bar of ["pbNormalHp", "pbBossHp"]) need(node, bar, ProgressBar).progress = maxHp ? hp / maxHp : 0
  }
}

/** The resting `y` of the pouch's bone, above the foot of the sling. */
const POUCH_Y = 84
/** Radii in pixels. Figures are scaled from `FIGURE_RADIUS` to the radius of their unit. */
const FIGURE_RADIUS = 42
const radii: Readonly<Record<number, number>> = {
  [SlingUnit.Obstacle]: 45,
  [SlingUnit.Mud]: 60,
  [SlingUnit.Target]: 48,
}
const BOSS_RADIUS = 70
const BULLET_RADIUS = 20

function isBoss({ id }: Unit): boolean {
  return id === ConfigGlobal.autumn_stage_pass_condition
}
