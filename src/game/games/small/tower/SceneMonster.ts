/*
 * Moves one monster of the tower game from its corner to the tower, and draws it as a model with a
 * health bar. The navigation agent holds the position: each update advances the agent first, then
 * copies its position to both assets. Hits lower `hp`, which the bar shows as a part of the hit
 * points at the start. Both assets are allocated in the constructor and freed in `onDestroy`.
 */
import { type Point, V2 } from "../../../../base/V2"
import { PolyNavAgent } from "../../../../core/nav/PolyNavAgent"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import { need } from "../../../../ui/view/need"
import { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { MoveSpeed, models, RoleBirthPoint } from "./TowerGameDefine"

const LIFE = "ui/module/games/GameLife"
/** Height of the health bar above the monster. */
const LIFE_Y = 110
const POOL_SIZE = 8

/** A monster that walks to the tower. */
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
    /** Skill points for killing the monster. */
    readonly point: number,
    /** The parents of the model and of the health bar. */
    { unit, life }: { unit: Node; life: Node },
  ) {
    super(`monster:${id}`, id)
    this.#fullHp = hp
    this.#agent.maxSpeed = MoveSpeed
    this.#agent.pos = new V2(from.x, from.y)
    // The path has a single point, the tower, so there are no turns on the way.
    this.#agent.activePath.push(new V2(RoleBirthPoint.x, RoleBirthPoint.y))
    // Types count from 1 but the array from 0: type 1 takes `models[0]`, and type 4 takes the last
    // entry.
    this.#model = UIEffectAsset.alloc(`prefab/model/${models[type - 1]}`, unit, -1, undefined, POOL_SIZE)
    this.#model.scale = 1.3
    this.#model.aniName = "run"
    this.#life = UIEffectAsset.alloc(LIFE, life, -1, undefined, POOL_SIZE)
    // `#updateLife` does nothing while the bar has no node, so this call makes up for hits that
    // came before it was ready.
    this.#life.whenReady(() => this.#updateLife())
    this.#updateModels()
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

  /** Reduces the hit points. */
  hit(power: number): void {
    this.hp -= power
    this.#updateLife()
  }

  protected override onUpdate(dt: number): void {
    this.#agent.onUpdate(dt)
    this.#updateModels()
  }

  protected override onDestroy(): void {
    this.#model.free()
    this.#life.free()
  }

  #updateModels(): void {
    const { pos, dir } = this.#agent
    this.#model.position = pos
    this.#model.dir = dir
    this.#life.position = { x: pos.x, y: pos.y + LIFE_Y }
  }

  #updateLife(): void {
    const { node } = this.#life
    // With 30 of 120 hit points left, the progress is 0.25.
    if (node) need(node, "pbLife", ProgressBar).progress = this.hp / this.#fullHp
  }
}
