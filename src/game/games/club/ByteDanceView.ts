/*
 * Shows the sidebar reward and lets the player claim it after a return to the game. Opening first
 * paints the state without a claim; then two nested callbacks change it. The one of checkScene may
 * show btnGo, and the one of TTOnShow hides it again and sets #isClaimable. A claim clears that
 * flag, stores the setting and emits ByteDanceInfoBack with 1.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { HiddenPart } from "../../../config/contract/functions"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { BaseView } from "../../../ui/view/BaseView"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { ItemSlots } from "../../shared/widgets/ItemSlots"
import { GameClubDefine } from "./GameClubDefine"

const SIDE_BAR = "sidebar"

/** Gives a reward for opening the game from the platform's sidebar. */
export class ByteDanceView extends BaseView {
  #rewards!: ItemSlots
  /** Whether the player has returned to the game while this view was open. */
  #isClaimable = false

  override onInit(): void {
    this.#rewards = new ItemSlots(this, this.need("rewards"))
    // The flag decides whether a click counts, so a click before the player's return or a second
    // one after a claim does nothing.
    this.onClick("buttons/btnClaim", () => this.#isClaimable && this.getAward())
    this.onClick("buttons/btnGo", () => ISN("SdkControl").showRevisitGuide())
  }

  override onAfterOpen(): void {
    const settings = ISN("GameSetting")
    // The guide opens by itself only until the setting is stored; later the player reaches it
    // through btnGo.
    if (!settings.Get(GameSettingKey.IS_SET_DOUYIN_GUIDE)) {
      ISN("SdkControl").showRevisitGuide()
      settings.set(GameSettingKey.IS_SET_DOUYIN_GUIDE, true)
    }
    this.#rewards.show(ConfigGlobal.douyin_entrance_reward)
    // getAward stores 1, so the double negation makes a boolean of it, and an unset value counts
    // as not taken.
    const isTaken = !!settings.Get(GameSettingKey.IS_GET_DOUYIN_GUIDE_AWARD)
    this.need("buttons/btnClaim/Label", Label).text = GetLanguage(isTaken ? Texts.Claimed : Texts.Take)
    this.need("buttons/btnClaim", Button).grey = !this.#isClaimable
    // Stays hidden until checkScene calls back, and after that too if the sidebar is among the
    // role's hidden parts.
    this.need("buttons/btnGo").active = false
    PlatformUtil.checkScene(SIDE_BAR, () => {
      this.need("buttons/btnGo").active = !ISN("RoleDataCache").isHaveHideByType(HiddenPart.Sidebar)
      PlatformUtil.TTOnShow(() => {
        this.need("buttons/btnGo").active = false
        this.#isClaimable = true
        this.need("buttons/btnClaim/Label", Label).text = GetLanguage(Texts.Take)
        this.need("buttons/btnClaim", Button).grey = false
      })
    })
  }

  getAward(): void {
    this.#isClaimable = false
    this.need("buttons/btnClaim/Label", Label).text = GetLanguage(Texts.Claimed)
    ISN("GameSetting").set(GameSettingKey.IS_GET_DOUYIN_GUIDE_AWARD, 1)
    this.need("buttons/btnClaim", Button).grey = true
    normalEvent.emit(GameClubDefine.ByteDanceInfoBack, 1)
  }
}
