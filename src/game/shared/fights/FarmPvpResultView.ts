import { ChapterType } from "../../../battle/enums"
import { Channel, ChatLinkType } from "../../../config/contract/chat"
import { BaseView } from "../../../ui/view/BaseView"
import { EPvpShareType } from "../../people/chat/ChatDefine"
import type { DuelResult } from "./FightControl"
import { showOutcome } from "./showOutcome"

/** Shows the result of a friendly duel, which can be replayed and shared, or of a fight for a farm or a captive. */
export class FarmPvpResultView extends BaseView {
  declare openArgs: [mode: ChapterType, result: DuelResult]

  override onInit(): void {
    this.onClick("outcome/end/buttons/btnReplay", () => {
      const { cacheSoloData } = ISN("PvpDataCache")
      if (cacheSoloData) ISN("PvpControl").reqSoloVideo(cacheSoloData.vid)
    })
    this.onClick("outcome/end/buttons/btnShare", () => this.#share())
  }

  override onAfterOpen(): void {
    const [mode, result] = this.openArgs
    showOutcome(this, result)
    this.need("outcome/end/buttons").active = mode === ChapterType.RoleSolo
    this.need("outcome/end/txtDrivenOff").active = mode === ChapterType.Farm && result.isWin
    this.need("outcome/end/txtStillThere").active = mode === ChapterType.Farm && !result.isWin
  }

  #share(): void {
    const duel = ISN("PvpDataCache").cacheSoloData
    if (duel) {
      // The chat message needs the gender to choose the duelists' pictures.
      const sideOf = (side: typeof duel.atk_role) => ({ ...side, sex: side.figure.gender })
      const record = { ...duel, atk_role: sideOf(duel.atk_role), def_role: sideOf(duel.def_role) }
      if (ISN("ChatDataCache").SendShareData(ChatLinkType.PvpShare, record, Channel.World, 0, EPvpShareType.roleSolo))
        ISN("PvpControl").reqSoloVideoShare(duel.vid)
    }
  }
}
