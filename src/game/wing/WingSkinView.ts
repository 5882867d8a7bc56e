import { LookSkinView } from "../growth/looks/LookSkinView"
import { wingLooks } from "./wingLooks"

/** Wings that are found. */
export class WingSkinView extends LookSkinView {
  override readonly kind = wingLooks
}
