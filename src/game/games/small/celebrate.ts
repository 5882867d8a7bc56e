import { Texts } from "../../../../build/generated/texts"
import type { BaseView } from "../../../ui/view/BaseView"
import type { SmallGame } from "../center/GameCenterDefine"

/** Tells of a won game, closes it, and fetches the reward that its first win brings. */
export function celebrate(view: BaseView, game: SmallGame, text: Texts): void {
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
