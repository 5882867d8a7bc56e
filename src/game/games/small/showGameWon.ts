import { Texts } from "../../../../build/generated/texts"
import type { BaseView } from "../../../ui/view/BaseView"
import type { SmallGame } from "../center/GameCenterDefine"

/** Shows that a game is won. The box's button closes the game and claims its reward. */
export function showGameWon(view: BaseView, game: SmallGame, text: Texts): void {
  audioMgr.playSound("game_victory")
  ISN("MessageView").showBoxTip({
    tip: GetLanguage(text),
    ensure: GetLanguage(Texts.Confirm),
    btnCnt: 1,
    notMaskClick: true,
    func: () => {
      view.close()
      ISN("GameCenterModel").claimOnce(game)
    },
  })
}
