import { type Point, V2 } from "../../../../base/V2"
import { PolyNavAgent } from "../../../../core/nav/PolyNavAgent"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { MoveSpeed, models, RoleBirthPoint } from "./TowerGameDefine"

const LIFE = "ui/module/games/GameLife"
const ABOVE = 110
/** Enough for the largest round. */
const MOST = 8

/** A monster on its way to the tower. */
export class SceneMonster extends SceneUnit {
  readonly #agent = new PolyNavAgent()
  readonly #model: UIEffectAsset
  readonly #life: UIEffectAsset
  readonly #fullHp: number

  constructor(
    id: number,
    type: number,
    from: Readonly<Point>,
    public hp: number,
    /** What it is worth. */
    readonly point: number,
    { unit, life }: { unit: Node; life: Node },
  ) {
    super(`monster:${id}`, id)
    this.#fullHp = hp
    this.#agent.maxSpeed = MoveSpeed
    this.#agent.pos = new V2(from.x, from.y)
    this.#agent.activePath.push(new V2(RoleBirthPoint.x, RoleBirthPoint.y))
    this.#model = UIEffectAsset.alloc(`prefab/model/${models[type - 1]}`, unit, -1, undefined, MOST)
    this.#model.scale = 1.3
    this.#model.aniName = "run"
    this.#life = UIEffectAsset.alloc(LIFE, life, -1, undefined, MOST)
    this.#life.whenReady(() => this.#showLife())
    this.#show()
  }

  override get position(): Readonly<Point> {
    return this.#agent.pos
  }

  override get depth(): number {
    return this.#model.depth
  }

  override set depth(value: number) {
    this.#model.depth = value
  }

  hit(power: number): void {
    this.hp -= power
    this.#showLife()
  }

  protected override onUpdate(dt: number): void {
    this.#agent.onUpdate(dt)
    this.#show()
  }

  protected override onDestroy(): void {
    this.#model.free()
    this.#life.free()
  }

  #show(): void {
    const { pos, dir } = this.#agent
    this.#model.position = pos
    this.#model.dir = dir
    this.#life.position = { x: pos.x, y: pos.y + ABOVE }
  }

  #showLife(): void {
    const { node } = this.#life
    if (node) need(node, "pbLife", ProgressBar).progress = Math.max(this.hp, 0) / this.#fullHp
  }
}
