import { ProgressBar } from "../../../engine/components/ProgressBar"
import type { Node } from "../../../engine/Node"
import { cloneNode } from "../../../engine/Prefab"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { Figure } from "../../shared/widgets/Figure"
import { type Enemy, EnemyState, LEAVE_SECONDS } from "./Defence"

/** Scales of the figures. */
const SIZE = 0.8
const BOSS_SIZE = 1.5
/** Scale and opacity of an enemy under the ground. */
const [BURIED_SCALE, BURIED_OPACITY] = [0.8, 0.45]

/** The animations that repeat. In the other states an enemy runs. */
const loops: Readonly<Partial<Record<EnemyState, string>>> = {
  [EnemyState.Appear]: "chuxian",
  [EnemyState.Prepare]: "skill1",
  [EnemyState.Escape]: "taopao",
}

/** Displays the enemies on the field. Nodes of removed enemies are reused. */
export class EnemyFigures {
  readonly #template: Node
  readonly #spare: { node: Node; figure: Figure }[] = []
  readonly #shown = new Map<Enemy, { node: Node; figure: Figure }>()

  constructor(
    private readonly view: BaseView,
    private readonly field: Node,
  ) {
    this.#template = need(field, "enemy")
    this.#template.active = false
  }

  add(enemy: Enemy): void {
    const shown = this.#spare.pop() ?? this.#make()
    this.#shown.set(enemy, shown)
    shown.node.active = true
    shown.node.opacity = 1
    shown.figure.show(enemy.row.anim, enemy.isBoss ? BOSS_SIZE : SIZE)
    this.#place(enemy)
    this.change(enemy, false)
  }

  /** Shows the state and the hit points of an enemy. With `isHit` it also plays its hit animation. */
  change(enemy: Enemy, isHit: boolean): void {
    const { node, figure } = this.#shown.get(enemy)!
    const isBuried = enemy.state === EnemyState.UnderGround
    need(node, "figure").setScale(isBuried ? BURIED_SCALE : 1)
    node.opacity = isBuried ? BURIED_OPACITY : 1
    need(node, "bar").active = !isBuried && enemy.state !== EnemyState.Dead
    need(node, "bar", ProgressBar).progress = Math.max(0, enemy.hp / enemy.row.hp)
    need(node, "warning").active = enemy.state === EnemyState.Prepare
    if (isHit) figure.play("hit")
    else figure.loop(loops[enemy.state] ?? "run")
  }

  remove(enemy: Enemy): void {
    const shown = this.#shown.get(enemy)
    if (!shown) return
    this.#shown.delete(enemy)
    shown.node.active = false
    this.#spare.push(shown)
  }

  update(): void {
    for (const enemy of this.#shown.keys()) this.#place(enemy)
  }

  clear(): void {
    for (const enemy of [...this.#shown.keys()]) this.remove(enemy)
  }

  /** Places an enemy. It looks at the centre of the field, or away from it after its strike. */
  #place(enemy: Enemy): void {
    const { node } = this.#shown.get(enemy)!
    node.setPosition(enemy.x, enemy.y)
    need(node, "figure").flipX = enemy.x > 0 !== (enemy.state === EnemyState.Escape)
    if (enemy.state === EnemyState.Dead) node.opacity = Math.max(0, enemy.left / LEAVE_SECONDS)
  }

  #make(): { node: Node; figure: Figure } {
    const node = cloneNode(this.#template)
    this.field.addChild(node, this.#template.siblingIndex)
    return { node, figure: new Figure(this.view, need(node, "figure")) }
  }
}
