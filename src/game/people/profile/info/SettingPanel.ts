/*
 * Adds voice, language and version to the settings page, whose switches come from `SwitchPanel`.
 * The constructor binds the taps; `show` then refreshes the marks and labels from global state
 * before the inherited list is filled. A voice tap changes both the live `NativeToJs.UseLanguage`
 * and the stored setting, and the two marks are redrawn from the live value.
 */
import { Texts } from "../../../../../build/generated/texts"
import type { Row } from "../../../../config/Tables"
import { MulLanguageUtil } from "../../../../core/util/MulLanguageUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import type { PlayerInfoView } from "./PlayerInfoView"
import { SwitchPanel } from "./SwitchPanel"

const SETTINGS = 1
/** The voice languages and their values in the setting. */
const voices = { HK: 1, CN: 2 } as const

/** The settings page: voice, language, version and switches. */
export class SettingPanel extends SwitchPanel {
  constructor(view: PlayerInfoView) {
    super(view, "setting", SETTINGS)
    // The keys double as parts of node names: `HK` binds `btnHK` and stores 1, `CN` binds `btnCN`
    // and stores 2.
    for (const [voice, value] of Object.entries(voices))
      view.onClick(`pages/setting/voice/btn${voice}`, () => {
        NativeToJs.UseLanguage = voice
        ISN("GameSetting").set(GameSettingKey.LANGUAGE_SELECT, value)
        this.#showVoice()
      })
    view.onClick("pages/setting/language/btnLanguage", () => {
      // Runs before the language page opens, since confirming a language there restarts the game.
      view.saveSettings()
      uiMgr.openView("PlayerLanguageView")
    })
    view.onClick("pages/setting/btnNotify", () => view.showNotifications())
  }

  override show(): void {
    this.#showVoice()
    this.view.need("pages/setting/language/btnLanguage/Label", Label).text = MulLanguageUtil.GetCurLanuageDesc()
    const version = `${GlobalDefine.VERSION}.${GlobalDefine.SMALLVERSION}`
    this.view.need("pages/setting/txtVersion", Label).text = textWith(Texts.Version, version)
    super.show()
  }

  protected override isShown({ is_show }: Row<"Setting">): boolean {
    return is_show === 1
  }

  #showVoice(): void {
    // A value other than `HK`, even an unset one, marks `btnCN`, so exactly one mark is on.
    const isSecond = NativeToJs.UseLanguage === "HK"
    this.view.need("pages/setting/voice/btnCN/selected").active = !isSecond
    this.view.need("pages/setting/voice/btnHK/selected").active = isSecond
  }
}
