/*
 * Connects the shared level page to the artifacts: the track comes from `ArtifactDataCache`, and
 * feeding or equipping goes out as requests through `ArtifactControl`. Nothing is changed locally
 * after a request; the page redraws when the cache's events arrive.
 */
import { Texts } from "../../../../build/generated/texts"
import type { Meal } from "../../../config/contract/tracks"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { tip } from "../../../ui/text/tip"
import { LevelTrackView } from "../../shared/tracks/LevelTrackView"
import { showUse } from "../../shared/widgets/showUse"
import { ArtifactEvent, LEVEL_RED } from "./ArtifactDefine"
import { artifactLooks } from "./artifactLooks"

type ArtifactLevel = Row<"Artifact_level">

/** The level from which the artifact can be equipped. */
const EQUIP_LEVEL = 21

/** Raises the level that all artifacts share. The page shows the last artifact that it unlocks. */
export class ArtifactUpgradeView extends LevelTrackView {
  /**
   * Has to stand before `#showID`, whose initializer reads `this.track`, as fields are initialized
   * in order. If no level unlocks an artifact, `#showID` falls back to 1.
   */
  protected override readonly track = ISN("ArtifactDataCache")
  protected override readonly levelRed = LEVEL_RED
  protected override readonly lookScale = artifactLooks.scale
  /** Id of the artifact that the levels unlock last. */
  readonly #showID = this.track.levels.findLast(({ unlock }) => unlock)?.unlock ?? 1

  override onInit(): void {
    super.onInit()
    // The origin of an artifact is at its handle, left of its middle.
    this.need("show/effect").x = -34
    this.onClick("show/btnUse", () => ISN("ArtifactControl").reqUseArtifact(this.#showID))
    // Id 0 stands for no artifact, so this takes the equipped one off.
    this.onClick("show/btnCancel", () => ISN("ArtifactControl").reqUseArtifact(0))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_CHANGE, this.showAll)
    // Gained experience redraws just the food part, while a changed artifact redraws the whole
    // page.
    this.addEvent(ArtifactEvent.TYPE_ARTIFACT_ADD_EXP, this.showFood)
  }

  protected override showAll(): void {
    super.showAll()
    const { curLevel, artifact_id } = this.track
    this.showLook(this.#showID, configArtifact.getDataByKey(this.#showID) ?? undefined)
    // At level 20 the note is still shown; at 21 it disappears and `showUse` is told that the
    // artifact is unlocked.
    const isUnlocked = curLevel >= EQUIP_LEVEL
    const isEquipped = artifact_id === this.#showID
    this.need("show/nodeUnlock").active = !isUnlocked
    showUse(this.need("show/btnUse"), this.need("show/btnCancel"), isUnlocked, isEquipped)
  }

  protected override showFood(): void {
    super.showFood()
    // The level is also written here, since an experience event doesn't run `showAll`.
    this.need("txtLevel", Label).text = `lv.${this.track.curLevel}`
  }

  protected override nameOf({ level }: ArtifactLevel): string {
    return textWith(Texts.LevelNumber, level)
  }

  protected override hintOf({ level }: ArtifactLevel): string {
    return textWith(Texts.FromLevel, level)
  }

  protected override feed(type: Meal): void {
    ISN("ArtifactControl").reqLevelUp(type)
  }

  protected override onNoFood(): void {
    tip(Texts.TooLittle)
  }
}
