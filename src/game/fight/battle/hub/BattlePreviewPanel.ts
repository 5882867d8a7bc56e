/*
 * Describes the first skill of the previewed artifact's skin at skin level 1, read anew at each
 * start, and lets the player quit.
 */
import { Label } from "../../../../engine/components/Label"
import { skillText } from "../../../shared/loadouts/skills"
import { FightPanel } from "./FightPanel"

/** Shows the skill of the previewed artifact and the exit button. */
export class BattlePreviewPanel extends FightPanel {
  override onInit(): void {
    this.onClick("btnExit", () => battleMain.quit())
  }

  override begin(): void {
    const artifact = configArtifact_skin.getDataByKeys(
      "artifact_id",
      ISN("ArtifactDataCache").prviewId,
      "skin_level",
      1,
    )
    // A missing row or an empty skill list yields 0, which hides the plate.
    const [skill = 0] = artifact?.skin_skill[0] ?? []
    this.need("plate").active = skill > 0
    this.need("plate/txtDesc", Label).text = skillText(skill, 1)
  }
}
