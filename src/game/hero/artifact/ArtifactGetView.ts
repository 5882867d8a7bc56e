import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import { artifacts } from "../../shared/looks/looks"
import { NewLookView } from "../../shared/looks/NewLookView"

export class ArtifactGetView extends NewLookView {
  /** `isPrize`: the artifact was won in a draw. */
  declare openArgs: [artifact: number, isPrize?: boolean]
  protected override readonly looks = artifacts
  // The origin of an artifact is at its handle.
  protected override readonly place = { x: -60, y: -74, scale: 3 }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.need("txtTitle", Label).text = GetLanguage(this.openArgs[1] ? Texts.TheGrandPrize : Texts.ANewArtifact)
  }
}
