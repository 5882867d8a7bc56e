import { Texts } from "../../../../../build/generated/texts"
import { getOrAdd } from "../../../../base/getOrAdd"
import { update } from "../../../../base/update"
import { HealthType } from "../../../../battle/enums"
import type { Unit } from "../../../../battle/unit/Unit"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label, type LabelValues } from "../../../../engine/components/Label"
import { Node } from "../../../../engine/Node"
import type { DrawnUnit } from "./DrawnUnit"

interface Look {
  readonly size: number
  readonly color: number
  readonly outline: number
  readonly gradient?: LabelValues["gradient"]
  /** A sign before the number, or a text instead of it. */
  readonly sign?: string
  readonly text?: Texts
  /** Largest scale at the start of the animation. */
  readonly pop: number
  readonly seconds: number
}

const white = 0xffffff
const ink = 0x3a2e4d
const hurt: Look = { size: 27, color: white, outline: ink, pop: 1.35, seconds: 0.7 }
const crit: Look = {
  size: 42,
  color: white,
  outline: 0x9c2f1c,
  gradient: [0xffe27a, 0xff9a2b],
  pop: 1.9,
  seconds: 0.95,
}
const heal: Look = { size: 25, color: 0x9be886, outline: 0x235c38, sign: "+", pop: 1.15, seconds: 0.8 }
const word = (color: number, text: Texts): Look => ({ ...hurt, size: 24, color, text, seconds: 0.6 })

const looks: Readonly<Partial<Record<HealthType, Look>>> = {
  [HealthType.Hurt]: hurt,
  [HealthType.Hurt_Crit]: crit,
  [HealthType.Hurt_Ret]: { ...hurt, color: 0xd9c2ff },
  [HealthType.Hurt_Share_Damage]: { ...hurt, size: 23, color: 0xe6dcf5 },
  [HealthType.Hurt_Share_Damage_Crit]: { ...crit, size: 32 },
  [HealthType.Hurt_Double]: { ...hurt, color: 0xffd9a0 },
  [HealthType.Hurt_Double_Crit]: crit,
  [HealthType.Hurt_Bleed]: { ...hurt, size: 22, color: 0xff9d94, outline: 0x7a1f2b },
  [HealthType.Treat]: heal,
  [HealthType.Treat_Crit]: { ...heal, size: 34, pop: 1.6 },
  [HealthType.Skill_Hpsteal]: heal,
  [HealthType.Act_Hpsteal]: { ...heal, size: 22 },
  [HealthType.Miss]: word(0xcfe6ff, Texts.Miss),
  [HealthType.Double_Act]: word(0xffc53d, Texts.Again),
  [HealthType.Counter_Act]: word(0xff9a8a, Texts.Counter),
}
/** Damage to the player's own side. */
const ownHurt: Look = { ...hurt, size: 25, color: 0xff8a7d, outline: 0x7a1f2b }
const ownCrit: Look = { ...ownHurt, size: 33, pop: 1.6 }
const own: typeof looks = { [HealthType.Hurt]: ownHurt, [HealthType.Hurt_Crit]: ownCrit }

/** Small damage to units beside the target. */
const graze: Look = { ...hurt, size: 16, color: 0xe6dcf5, pop: 1, seconds: 0.45 }
const spreading: ReadonlySet<HealthType> = new Set([HealthType.Hurt_Share_Damage, HealthType.Hurt_Share_Damage_Crit])
/** Damage is small below 1/6 of the largest recent damage. */
const SMALL_RATIO = 6
/** The largest recent damage decreases to 80 % per second. */
const DECAY = 0.8

/** Maximum of numbers at once. */
const MAX_COUNT = 14
/** From this count on, small numbers are left out to keep the fighters visible. */
const CROWDED = 7
const GRAVITY = 640
/** Maximum height above the ground at which numbers start. */
const TALLEST = 100
const POP = 0.2
/** The share of `POP` after which a number has its largest size. */
const TOP = 0.4
const FADE = 0.25

interface Flight {
  readonly node: Node
  readonly label: Label
  readonly look: Look
  time: number
  x: number
  y: number
  /** Horizontal and vertical speed in units per second. */
  drift: number
  lift: number
}

/** Draws flying numbers for damage and healing. */
export class FlyNumbers {
  readonly #flying: Flight[] = []
  /** Unused labels by their look. Only their text changes. */
  readonly #resting = new Map<Look, Flight[]>()

  /** The largest recent damage. */
  #maxDamage = 0

  constructor(private readonly parent: Node) {}

  show(unit: Unit, amount: number, kind: HealthType, isOwn: boolean): void {
    this.#maxDamage = Math.max(this.#maxDamage, amount)
    const isSmall = amount * SMALL_RATIO < this.#maxDamage
    const look = isSmall && spreading.has(kind) ? graze : (isOwn && own[kind]) || looks[kind]
    const model = unit.modelObj as DrawnUnit | undefined
    if (!look || !model || (!look.text && amount <= 0) || (isSmall && this.#flying.length >= CROWDED)) return
    if (this.#flying.length >= MAX_COUNT) this.#rest(this.#flying.shift()!)
    const flight = this.#resting.get(look)?.pop() ?? this.#make(look)
    flight.label.text = look.text ? GetLanguage(look.text) : (look.sign ?? "") + StringUtil.GetNumString(amount)
    flight.node.active = true
    flight.time = 0
    // Random directions, so that numbers don't cover each other.
    const side = Math.random() - 0.5
    flight.drift = side * 150
    flight.lift = 210 + Math.random() * 60
    flight.x = model.place.x + side * 80
    flight.y = model.place.y + Math.min(model.height, TALLEST) * (0.7 + Math.random() * 0.35)
    this.#flying.push(flight)
    place(flight)
  }

  onUpdate(dt: number): void {
    this.#maxDamage *= DECAY ** dt
    const flying = this.#flying
    let kept = 0
    for (let i = 0; i < flying.length; i++) {
      const flight = flying[i]!
      flight.time += dt
      if (flight.time < flight.look.seconds) {
        flight.x += flight.drift * dt
        flight.y += flight.lift * dt
        flight.lift -= GRAVITY * dt
        place(flight)
        flying[kept++] = flight
      } else this.#rest(flight)
    }
    flying.length = kept
  }

  clear(): void {
    for (const flight of this.#flying) this.#rest(flight)
    this.#flying.length = 0
    this.#maxDamage = 0
  }

  #rest(flight: Flight): void {
    flight.node.active = false
    getOrAdd(this.#resting, flight.look, () => []).push(flight)
  }

  #make(look: Look): Flight {
    const node = new Node("number")
    const { size: fontSize, color, outline: outlineColor, gradient = null } = look
    const outlineWidth = fontSize > 30 ? 4.5 : 3.2
    const label = node.add(Label)
    update(label, { fontSize, color, outlineColor, outlineWidth, gradient, bold: true })
    this.parent.addChild(node)
    return { node, label, look, time: 0, x: 0, y: 0, drift: 0, lift: 0 }
  }
}

function place({ node, look, time, x, y }: Flight): void {
  node.setPosition(x, y)
  node.setScale(sizeAt(time / POP, look.pop))
  node.opacity = Math.min((look.seconds - time) / FADE, 1)
}

/** Returns the scale: it grows beyond 1, then shrinks to 1. */
function sizeAt(part: number, most: number): number {
  if (part >= 1) return 1
  if (part < TOP) return 0.4 + ((most - 0.4) * part) / TOP
  const back = (part - TOP) / (1 - TOP)
  return most + (1 - most) * back * (2 - back)
}
