import { LookSkinView } from "../../shared/looks/LookSkinView"
import { artifactLooks } from "./artifactLooks"

/** The tab with the artifacts that are unlocked with goods. */
export class ArtifactSkinView extends LookSkinView {
  override readonly kind = artifactLooks
}
