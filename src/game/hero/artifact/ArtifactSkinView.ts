import { LookSkinView } from "../../shared/looks/LookSkinView"
import { artifactLooks } from "./artifactLooks"

/** The tab with the artifacts that are unlocked with goods. */
export class ArtifactSkinView extends LookSkinView {
  override readonly kind = artifactLooks

  override onInit(): void {
    super.onInit()
    // The origin of an artifact is at its handle, left of its middle.
    this.need("show/effect").x = -48
  }
}
