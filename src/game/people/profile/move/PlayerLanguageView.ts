/*
 * Lists the languages by rank and marks the current one. A tap asks for confirmation first; only
 * then is the language stored and set and the game restarted, so cancelling changes nothing here.
 */
import { BootText } from "../../../../base/BootText"
import { LANGUAGE } from "../../../../base/storageKeys"
import type { Row } from "../../../../config/Tables"
import { MulLanguageUtil } from "../../../../core/util/MulLanguageUtil"
import { PlatformUtil } from "../../../../core/util/PlatformUtil"
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"

const ARABIC = "ar"

/** Selects the language and restarts the game. */
export class PlayerLanguageView extends BaseView {
  #list!: UIList<LanguageRow>

  override onInit(): void {
    this.#list = this.addList("languages/scroll", LanguageRow)
  }

  override onAfterOpen(): void {
    // Arabic is left out if `ENABLE_SDK` is set. The sort works on the copy made by `filter`, not
    // on the config rows.
    this.#list.datas = configTrans_language.rows
      .filter(({ type }) => !GlobalDefine.ENABLE_SDK || type !== ARABIC)
      .sort((a, b) => a.rank - b.rank)
  }
}

class LanguageRow extends ListItem<Row<"Trans_language">> {
  override onRender({ type, name }: Row<"Trans_language">): void {
    // Exactly one look is active per row: `selected` if the row's type is the current language,
    // `normal` otherwise.
    const isCurrent = type === GameLoadingView.instance.curlaguage
    for (const look of ["normal", "selected"]) {
      this.need(look).active = (look === "selected") === isCurrent
      this.need(`${look}/txtName`, Label).text = name
    }
  }

  override onTap(): void {
    const { type } = this.data
    confirm(GameLoadingView.instance.GetInitLanauage(BootText.ConfirmLanguage), () => {
      // Stored before the restart, so that the choice is still there when the game starts again.
      StorageUtil.set(LANGUAGE, type)
      MulLanguageUtil.SetCurLanguage(type)
      PlatformUtil.restartGame()
    })
  }
}
