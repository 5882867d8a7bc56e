import { LookSkinView } from "../../shared/looks/LookSkinView"
import { wingLooks } from "./wingLooks"

/** Wings that are found. */
export class WingSkinView extends LookSkinView {
  override readonly kind = wingLooks
}
