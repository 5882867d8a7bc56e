import type { HpBarKind } from "../../../../battle/runner/RenderMgr"
import type { Unit } from "../../../../battle/unit/Unit"
import { AttribDefine } from "../../../../config/contract/attributes"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { instantiate, type PrefabNode } from "../../../../engine/Prefab"
import type { DrawnUnit } from "./DrawnUnit"

interface Look {
  readonly paper: string
  readonly width: number
  readonly height: number
  /** Distance from the top of the unit's head. */
  readonly above: number
}

/** Distance that leaves room for hats. */
const HATS = 52
/** Height to which floating mounts lift their riders at most. */
const FLOATING = 18

const looks: Readonly<Record<HpBarKind, Look>> = {
  red: { paper: "danger", width: 62, height: 11, above: 12 },
  green: { paper: "go", width: 84, height: 13, above: HATS },
  self: { paper: "go", width: 84, height: 13, above: HATS },
  boss: { paper: "danger", width: 104, height: 13, above: 12 },
  blue: { paper: "blue", width: 62, height: 11, above: HATS },
}
/** Width of the dark border. */
const EDGE = 3
/** Seconds for which lost hit points stay visible. */
const LINGER = 0.25
/** The share of the bar by which lost hit points shrink per second afterwards. */
const DRAIN = 1.1
/** Bars that are hidden until the unit is damaged. */
const hiddenWhenFull: readonly HpBarKind[] = ["red"]

/** The hit-point bar above a unit. Lost hit points stay visible for a moment in a pale colour. */
export class HpBar {
  readonly node: Node
  #unit: Unit | null = null
  #model: DrawnUnit | null = null
  readonly #fill: Sprite
  readonly #lost: Sprite
  readonly #name: Label
  #share = 1
  #shownLost = 1
  #wait = 0

  constructor(readonly kind: HpBarKind) {
    const look = looks[kind]
    if (!look) throw new Error(`There is no hit-point bar "${kind}"`)
    this.node = instantiate(treeOf(look))
    this.#lost = this.node.find("lost")!.get(Sprite)!
    this.#fill = this.node.find("fill")!.get(Sprite)!
    this.#name = this.node.find("name")!.get(Label)!
  }

  begin(unit: Unit, showsName: boolean): void {
    this.#unit = unit
    this.#model = unit.modelObj as DrawnUnit
    this.#share = this.#shownLost = -1
    this.#name.text = showsName ? (unit.data.name ?? "") : ""
    this.node.active = false
  }

  end(): void {
    this.#unit = this.#model = null
    this.node.active = false
  }

  onUpdate(dt: number): void {
    const unit = this.#unit
    const model = this.#model
    if (!unit || !model) return
    const { data } = unit
    const share = Math.max(data.currenHp / Math.max(data.getAttrib(AttribDefine.hp), 1), 0)
    if (share !== this.#share) {
      this.#wait = LINGER
      this.#share = share
      this.#fill.fillRange = share
      // After healing, and for a new bar, there are no lost hit points to show.
      if (this.#shownLost < share) this.#showLost(share)
    }
    if (this.#wait > 0) this.#wait -= dt
    else if (this.#shownLost > share) this.#showLost(Math.max(this.#shownLost - DRAIN * dt, share))
    this.node.active = model.visible && !(share >= 1 && hiddenWhenFull.includes(this.kind))
    const above = looks[this.kind].above + (model.mount ? FLOATING : 0)
    this.node.setPosition(model.place.x, model.place.y + model.height + above)
  }

  #showLost(share: number): void {
    this.#shownLost = share
    this.#lost.fillRange = share
  }
}

function treeOf({ paper, width, height }: Look): PrefabNode {
  const bar = (name: string, colour: string): PrefabNode => ({
    name,
    width,
    height,
    components: [{ type: "Sprite", picture: `kit/bar-${height}/${colour}`, fill: "horizontal" }],
  })
  const outer = { width: width + 2 * EDGE, height: height + 2 * EDGE }
  return {
    name: "hp",
    children: [
      {
        name: "bed",
        ...outer,
        components: [{ type: "Sprite", picture: `kit/plain-${Math.floor(height / 2) + EDGE}/ink` }],
      },
      bar("lost", "paper"),
      bar("fill", paper),
      {
        name: "name",
        y: height + 10,
        components: [{ type: "Label", fontSize: 19, bold: true, color: 0xffffff, outlineWidth: 2.5 }],
      },
    ],
  }
}
