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
/** Scale of an enemy under the ground. */
const BURIED_SCALE = 0.8
/** Opacity of an enemy under the ground. */
const BURIED_OPACITY = 0.45

/** Seconds for which the warning above an enemy is shown when it winds up. */
const WARNING_SECONDS = 1

/** The animations that repeat. In the other states an enemy runs. */
const loops: Readonly<Partial<Record<EnemyState, string>>> = {
  [EnemyState.Appear]: "chuxian",
  [EnemyState.Escape]: "taopao",
}

interface Shown {
  readonly node: Node
  readonly figure: Figure
  /** The timer that hides the warning. */
  warning: number
}

/** Displays the enemies on the field. Nodes of removed enemies are reused. */
export class EnemyFigures {
  readonly #template: Node
  readonly #spare: Shown[] = []
  readonly #shown = new Map<Enemy, Shown>()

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
    for (const bar of ["bar", "bossBar"]) need(shown.node, bar).active = false
    this.#hideWarning(shown)
    shown.figure.show(enemy.row.anim, enemy.isBoss ? BOSS_SIZE : SIZE)
    this.#place(enemy)
    this.change(enemy, false)
  }

  /** Shows the state and the hit points of an enemy. With `isHit` it also plays its hit animation. */
  change(enemy: Enemy, isHit: boolean): void {
    const shown = this.#shown.get(enemy)!
    const { node, figure } = shown
    need(node, "figure").setScale(enemy.isBuried ? BURIED_SCALE : 1)
    node.opacity = enemy.state === EnemyState.UnderGround ? BURIED_OPACITY : 1
    const bar = need(node, enemy.isBoss ? "bossBar" : "bar", ProgressBar)
    bar.node.active = !enemy.isBuried
    bar.progress = Math.max(0, enemy.hp / enemy.row.hp)
    if (isHit) figure.play("hit")
    else if (enemy.state === EnemyState.Prepare) {
      figure.play("skill1", true)
      this.#hideWarning(shown)
      need(node, "warning").active = true
      shown.warning = this.view.after(WARNING_SECONDS, () => this.#hideWarning(shown))
    } else figure.loop(loops[enemy.state] ?? "run")
  }

  isLoaded(enemy: Enemy): boolean {
    return !!this.#shown.get(enemy)?.figure.isLoaded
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

  #hideWarning({ node, warning }: Shown): void {
    this.view.removeTimer(warning)
    need(node, "warning").active = false
  }

  #place(enemy: Enemy): void {
    const { node } = this.#shown.get(enemy)!
    node.setPosition(enemy.x, enemy.y)
    need(node, "figure").flipX = enemy.isMirrored
    if (enemy.state === EnemyState.Dead) node.opacity = Math.max(0, enemy.removal / LEAVE_SECONDS)
  }

  #make(): Shown {
    const node = cloneNode(this.#template)
    this.field.addChild(node, this.#template.siblingIndex)
    return { node, figure: new Figure(this.view, need(node, "figure")), warning: 0 }
  }
}
