/*
 * Looks up the skin of the artifact whose id the artifact cache holds for the preview, and fills a
 * plate with the level 1 text of its first skill; without such a row the plate is hidden. Leaving
 * sets that id back to 0 and goes on to a chapter.
 */
import { StringUtil } from "../../../core/util/StringUtil"
import { Label } from "../../../engine/Label"
import { ChapterEventDefine } from "../../chapter/ChapterEventDefine"
import { FightPanel } from "./FightPanel"

/** What the artifact can do that the player is trying out, and the way back. */
export class BattlePreviewPanel extends FightPanel {
  override onInit(): void {
    this.onClick("btnExit", () => this.#leave())
  }

  override begin(): void {
    const artifact = configArtifact_skin.getDataByKey(ISN("ArtifactDataCache")?.prviewId ?? 0)
    const [skill = 0] = artifact?.skin_skill[0] ?? []
    const row = configSkill_level.getDataByKeys("id", skill, "level", 1)
    this.need("plate").active = !!row
    this.need("plate/txtDesc", Label).text = row ? StringUtil.formatStr(row.desc, ...row.desc_parm) : ""
  }

  #leave(): void {
    const artifacts = ISN("ArtifactDataCache")
    if (artifacts) artifacts.prviewId = 0
    // Read before the next chapter is entered, so that the event below names the battle being
    // left.
    const { chapterType } = battleMain.data
    ISN("ChapterControl").reqEnterChapter(0)
    battleMain.enterChapter()
    normalEvent.emit(ChapterEventDefine.BATTLE_STATE, chapterType, false)
  }
}
