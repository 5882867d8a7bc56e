import { LookSkinView } from "../../shared/looks/LookSkinView"
import { mountLooks } from "./mountLooks"

/** The tab with the mounts that are unlocked with goods. */
export class HorseSkinView extends LookSkinView {
  override readonly kind = mountLooks
}
