/*
 * Hides a given set of buttons behind one fold button and brings them back. A tap flips the
 * player's choice and calls `update`, which works out the rest from the current state: whether the
 * button shows, which names are folded, the arrow and the dot. The events in `listen` lead to the
 * same `update`.
 */
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { OpenFunction } from "../../../ui/view/OpenFunction"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"
import { type Entries, redCountOf } from "../../shared/widgets/Entries"
import type { EventIcons } from "./EventIcons"

/** Below so many buttons there is nothing to tidy up. */
const LEAST = 2

/** Folds the less urgent buttons of a column away. Its dot stands for theirs. */
export class FoldButton {
  readonly #node: Node
  readonly #red: string
  /**
   * The player's choice. It is kept while the button is hidden, and applies again when the button
   * returns.
   */
  #isFolded = false

  constructor(
    readonly view: BaseView,
    root: Node,
    private readonly entries: Entries,
    private readonly names: readonly string[],
    private readonly functionId: OpenFunction,
    private readonly icons?: EventIcons,
  ) {
    this.#node = need(root, "btnFold")
    // Built from the name of the root, so two columns need roots with different names to keep
    // their dots apart.
    this.#red = `${root.name}Fold`
    view.addRedPoint(this.#red, this.#node, { x: 28, y: 28 })
    view.onClick(this.#node, () => {
      this.#isFolded = !this.#isFolded
      this.update()
    })
  }

  listen(): void {
    const { UPDATE_FOLD_ICON_RED, MAIN_ADD_ICON, MAIN_REMOVE_ICON } = CommonEventDefine
    const { ROLE_OPEN_FUNCTION_UPDATE } = RoleEventDefine
    for (const event of [UPDATE_FOLD_ICON_RED, MAIN_ADD_ICON, MAIN_REMOVE_ICON, ROLE_OPEN_FUNCTION_UPDATE])
      this.view.addEvent(event, () => this.update())
  }

  update(): void {
    const { entries, names, icons } = this
    const foldable = entries.shown.filter(({ node }) => names.includes(node))
    const events = icons?.foldable ?? []
    // A single item leaves the button hidden; two are enough to show it.
    const isWorthIt = foldable.length + events.length >= LEAST
    this.#node.active = isWorthIt && ISN("RoleDataCache").CheckFuncOpen(this.functionId)
    // Folding applies only while the button shows. Otherwise the buttons would be gone with
    // nothing to tap to get them back.
    const isFolded = this.#isFolded && this.#node.active
    entries.folded = isFolded ? names : []
    if (icons) icons.isFolded = isFolded
    this.#node.siblingIndex = -1
    need(this.#node, "open").active = isFolded
    need(this.#node, "close").active = !isFolded
    const red = ISN("RedPointMgr")
    const count = events.reduce((sum, path) => sum + red.getRedNum(path), redCountOf(foldable))
    // Unfolded buttons show their own dots, so the count is 0 then.
    red.changeValue(this.#red, isFolded ? count : 0)
  }
}
