import { AttribDefine } from "../../../../battle/attr/AttribDefine"
import type { HpBarKind } from "../../../../battle/runner/RenderMgr"
import type { Unit } from "../../../../battle/unit/Unit"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { instantiate, type PrefabNode } from "../../../../engine/Prefab"
import type { DrawnUnit } from "./DrawnUnit"

interface Look {
  readonly paper: string
  readonly width: number
  readonly height: number
}

const looks: Readonly<Record<HpBarKind, Look>> = {
  red: { paper: "danger", width: 62, height: 11 },
  green: { paper: "go", width: 84, height: 13 },
  self: { paper: "go", width: 84, height: 13 },
  boss: { paper: "danger", width: 104, height: 13 },
  blue: { paper: "blue", width: 62, height: 11 },
}
/** How far the ink reaches round the bar. */
const EDGE = 3
/** What was lost stays visible for a moment, then runs out. */
const LINGER = 0.25
const DRAIN = 1.1
/** Monsters that nobody has touched yet need no bar. */
const quietKinds: readonly HpBarKind[] = ["red"]

/** The hit points over a unit's head. What a blow has taken shows pale for a moment. */
export class HpBar {
  readonly node: Node
  #unit: Unit | null = null
  #model: DrawnUnit | null = null
  readonly #fill: Sprite
  readonly #lost: Sprite
  readonly #name: Label
  #share = 1
  #seen = 1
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
    this.#share = this.#seen = -1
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
      // After healing, and when the bar is new, there is no loss to show.
      if (this.#seen < share) this.#see(share)
    }
    if (this.#wait > 0) this.#wait -= dt
    else if (this.#seen > share) this.#see(Math.max(this.#seen - DRAIN * dt, share))
    this.node.active = model.visible && !(share >= 1 && quietKinds.includes(this.kind))
    this.node.setPosition(model.place.x, model.place.y + model.height + 12)
  }

  #see(share: number): void {
    this.#seen = share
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
