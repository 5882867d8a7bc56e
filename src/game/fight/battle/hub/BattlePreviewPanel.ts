import { Label } from "../../../../engine/components/Label"
import { skillText } from "../../../shared/loadouts/skills"
import { FightPanel } from "./FightPanel"

/** What the artifact can do that the player is trying out, and the way back. */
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
    const [skill = 0] = artifact?.skin_skill[0] ?? []
    this.need("plate").active = skill > 0
    this.need("plate/txtDesc", Label).text = skillText(skill, 1)
  }
}
