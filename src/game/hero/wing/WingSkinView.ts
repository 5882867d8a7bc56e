import { LookSkinView } from "../../shared/looks/LookSkinView"
import { wingLooks } from "./wingLooks"

/** Unlocks, upgrades and equips wings that are unlocked with goods. */
export class WingSkinView extends LookSkinView {
  override readonly kind = wingLooks
}
