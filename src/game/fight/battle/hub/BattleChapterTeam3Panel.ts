/*
 * Writes the defence and the remaining time again on each update, so it needs no events from the
 * fight. The exit button asks the player before the team is left.
 */
import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import type { ChapterTeam3 } from "../../../../battle/chapter/ChapterTeam3"
import { MAX_DEFENCE } from "../../../../config/contract/team"
import { Label } from "../../../../engine/components/Label"
import { FightPanel, timeLeft } from "./FightPanel"

/** Shows the gate's remaining defence, the time and the exit button. */
export class BattleChapterTeam3Panel extends FightPanel {
  override onInit(): void {
    this.onClick("btnExit", () => this.askToLeave(Texts.LeaveTeam))
  }

  override begin(): void {}

  override onUpdate(): void {
    // Without a chapter, the empty object gives a defence of 0 instead of an error.
    const { defence = 0 } = (battleMain.chapter ?? {}) as Partial<ChapterTeam3>
    this.need("plate/txtDefence", Label).text = format("%s/%s", defence, MAX_DEFENCE)
    this.need("plate/txtTime", Label).text = timeLeft()
  }
}
