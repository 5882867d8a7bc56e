import { LookSkinView } from "../../shared/looks/LookSkinView"
import { mountLooks } from "./mountLooks"

/** Mounts that are found. */
export class HorseSkinView extends LookSkinView {
  override readonly kind = mountLooks
}
