/*
 * Fills the nodes that the `Warrior` layout creates, so the view's prefab must contain one, with
 * `about` and `hero` reachable from its root.
 */
import { Label } from "../../../../engine/components/Label"
import type { BaseView } from "../../../../ui/view/BaseView"
import { ownHero } from "../../../shared/loadouts/heroModel"

/** Fills a `Warrior` with the player's character, name, level and realm. */
export function showWarrior(view: BaseView, animation = "idle"): void {
  const role = ISN("RoleDataCache")
  view.need("about/txtName", Label).text = role.GetRoleName()
  view.need("about/txtLevel", Label).text = `Lv.${role.GetLevel()}`
  view.need("about/txtServer", Label).text = `[s${role.GetServerId()}]`
  // `addUnitModel` returns a key, not the model, hence the second lookup to set the animation.
  const model = view.addUnitModel(ownHero(view.need("hero/nodeModel")), undefined, 1.5)
  view.getUnitModel(model)!.aniName = animation
}
