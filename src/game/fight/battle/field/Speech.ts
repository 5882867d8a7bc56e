import { update } from "../../../../base/update"
import type { Unit } from "../../../../battle/unit/Unit"
import { cameraMgr } from "../../../../core/cameraMgr"
import { ObjectUtil } from "../../../../core/util/ObjectUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { Node } from "../../../../engine/Node"
import { stage } from "../../../../engine/stage"
import type { DrawnUnit } from "./DrawnUnit"
import { Swarm } from "./Swarm"

/** The only occasion in the tables: the unit is hit, or a pet attacks. */
const IS_HIT = 1
const SECONDS = 2.2
const POP = 0.18
const FADE = 0.2
const MARGIN = 34
/** The speech bubble of taller units is shown beside their head, not above their hit-point bar. */
const TALLEST = 95
/** Horizontal distance of the speech bubble from the middle of a taller unit. */
const ASIDE = 70
/** Space at the screen's upper edge for a boss's bar. */
const ABOVE = 242
/** Space at the screen's sides for buttons. */
const BESIDE = 104
/** Distance of the bubble's tip from its left edge. */
const TIP = 30

interface Bubble {
  readonly node: Node
  readonly paper: Node
  readonly label: Label
  speaker: Unit | null
  time: number
}

/** How often and when a unit has spoken. */
interface Said {
  count: number
  /** Seconds since the start of the fight. */
  at: number
}

/** Shows speech bubbles of units that are hit, as often as their rows allow. */
export class Speech {
  readonly #said = new WeakMap<Unit, Said>()
  readonly #bubbles: Swarm<Bubble>
  #now = 0

  constructor(parent: Node) {
    this.#bubbles = new Swarm(3, () => {
      const node = new Node("speech")
      const paper = new Node("paper")
      paper.setAnchor(0, 0)
      paper.add(Sprite).picture = "kit/bubble/white"
      const text = new Node("text")
      const label = text.add(Label)
      update(label, { fontSize: 20, bold: true })
      paper.addChild(text)
      node.addChild(paper)
      parent.addChild(node)
      return { node, paper, label, speaker: null, time: 0 }
    })
  }

  onHit(unit: Unit, textOf: (id: number) => string | undefined): void {
    const { dialogue, dialogue_list } = unit.config
    const occasion = dialogue.find(([kind]) => kind === IS_HIT)
    if (!occasion || unit.isDead) return
    const [, , interval = 0, most = 0, chance = 0] = occasion
    const said = this.#said.get(unit) ?? { count: 0, at: Number.NEGATIVE_INFINITY }
    if (said.count >= most || this.#now - said.at < interval || Math.random() >= chance) return
    // The first two entries aren't texts.
    const texts = dialogue_list[0]?.slice(2) ?? []
    const text = textOf(ObjectUtil.getRandomValueInArray(texts) ?? 0)
    const bubble = text && this.#bubbles.wake()
    if (!bubble) return
    this.#said.set(unit, { count: said.count + 1, at: this.#now })
    bubble.speaker = unit
    bubble.time = 0
    bubble.label.text = text
    const { width, height } = bubble.label.node
    bubble.paper.setSize(width + MARGIN, height + MARGIN)
    bubble.paper.setPosition(-TIP, 0)
    bubble.label.node.setPosition((width + MARGIN) / 2, (height + MARGIN) / 2 + 6)
  }

  onUpdate(dt: number): void {
    this.#now += dt
    this.#bubbles.onUpdate(bubble => {
      const model = bubble.speaker?.modelObj as DrawnUnit | undefined
      bubble.time += dt
      if (!model || bubble.speaker?.isDead || bubble.time >= SECONDS) {
        bubble.speaker = null
        return true
      }
      const isGiant = model.height > TALLEST
      const top = stage.height / 2 - stage.topInset
      const { battleCamera } = cameraMgr
      const corner = battleCamera.toWorld({ x: stage.width / 2 - BESIDE, y: top - ABOVE })
      const left = battleCamera.toWorld({ x: BESIDE - stage.width / 2, y: 0 }).x
      bubble.node.setPosition(
        Math.max(Math.min(model.place.x + (isGiant ? ASIDE : 14), corner.x - bubble.paper.width + TIP), left + TIP),
        Math.min(model.place.y + Math.min(model.height, TALLEST) + (isGiant ? 0 : 38), corner.y - bubble.paper.height),
      )
      bubble.node.setScale(Math.min(bubble.time / POP, 1))
      bubble.node.opacity = Math.min((SECONDS - bubble.time) / FADE, 1)
      return false
    })
  }

  clear(): void {
    this.#bubbles.clear()
  }
}
