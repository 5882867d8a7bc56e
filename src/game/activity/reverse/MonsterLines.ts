/*
 * Splits the monster list into lines of three cards and lets the owner of the list add its own
 * handlers and parts to them. `MonsterLines` stores the rules under its list, and each
 * `MonsterLine` finds them there through `this.list`. `show` sets new data, while `update` redraws
 * the lines with the data they have.
 */
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import type { BaseView } from "../../../ui/view/BaseView"
import type { Monster } from "./ReverseDefine"
import { showMonsterCard } from "./showMonsterCard"

const PER_LINE = 3

interface Rules {
  /** Adds the handlers of a card. `monster` returns the monster that the card shows. */
  init(card: Node, monster: () => Monster): void
  /** Fills the parts that only this list has. */
  show(card: Node, monster: Monster): void
}

const rulesOf = new WeakMap<UIList, Rules>()

class MonsterLine extends ListItem<readonly Monster[]> {
  #cards: readonly Node[] = []

  override onInit(): void {
    this.#cards = this.node.children
    // The function reads `this.data` when it is called, so a handler added once still gets the
    // right monster after the line has received other data.
    for (const [i, card] of this.#cards.entries()) rulesOf.get(this.list)!.init(card, () => this.data[i]!)
  }

  override onRender(monsters: readonly Monster[]): void {
    for (const [i, card] of this.#cards.entries()) {
      const monster = monsters[i]
      card.active = !!monster
      if (!monster) continue
      showMonsterCard(this.view, card, monster)
      rulesOf.get(this.list)!.show(card, monster)
    }
  }
}

/** Shows all monsters in a `MonsterList`. */
export class MonsterLines {
  readonly #list: UIList<MonsterLine>

  constructor(view: BaseView, rules: Rules) {
    this.#list = view.addList("scroll", MonsterLine)
    // Must happen before `show` sets data, because the lines read the rules in `onInit`.
    rulesOf.set(this.#list as UIList, rules)
  }

  show(): void {
    const monsters = ISN("ActivityReverseDataCache").getMonsterList()
    // Seven monsters give three lines, with 3, 3 and 1 monsters; the spare cards of the last are
    // hidden.
    this.#list.datas = Array.from({ length: Math.ceil(monsters.length / PER_LINE) }, (_, i) =>
      monsters.slice(i * PER_LINE, (i + 1) * PER_LINE),
    )
  }

  update(): void {
    this.#list.updateAll()
  }
}
