import { LookSkinView } from "../../shared/looks/LookSkinView"
import { artifactLooks } from "./artifactLooks"

/** Artifacts that are found. */
export class ArtifactSkinView extends LookSkinView {
  override readonly kind = artifactLooks
}
