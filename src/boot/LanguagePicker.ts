/*
 * Fills in the labels of the language panel and its confirmation dialog, and connects their
 * buttons, all on construction. A tap on an entry only records its index and opens the dialog. The
 * OK button then leads to #confirm, which stores the new language and restarts, or merely closes
 * the dialog if nothing would change.
 */
import { BootText } from "../base/BootText"
import { printLogErr } from "../base/log"
import { LANGUAGE } from "../base/storageKeys"
import { Label } from "../engine/components/Label"
import { type Node, NodeEvent } from "../engine/Node"
import { platform } from "../engine/platform"
import { languages } from "./bootTexts"
import type { GameLoadingView } from "./GameLoadingView"

/** The language list of the boot screen. Choosing another language restarts the game. */
export class LanguagePicker {
  /** The index of the language that waits for the player's confirmation, or -1. */
  #selected = -1

  constructor(private readonly view: GameLoadingView) {
    const panel = this.#find("LanguageNone")
    const dialog = this.#find("LanguageNone/NoticeTips")
    this.#setText("grxx_ui_kuangti/Label", BootText.LanguageTitle)
    this.#setText("NoticeTips/dialog/title/txtTitle", BootText.LanguageTitle)
    this.#setText("NoticeTips/dialog/content/txtContent", BootText.ConfirmLanguage)
    this.#setText("NoticeTips/dialog/content/buttons/btnEnsure/Label", BootText.Ok)
    this.#setText("NoticeTips/dialog/content/buttons/btnCancel/Label", BootText.Cancel)

    const onTap = (path: string, handler: () => void) => this.#find(path).on(NodeEvent.Click, handler)
    onTap("LanguageBtn", () => {
      panel.active = true
    })
    onTap("LanguageNone/btnClose", () => {
      panel.active = false
    })
    onTap("LanguageNone/NoticeTips/dialog/content/buttons/btnEnsure", () => this.#confirm(dialog))
    onTap("LanguageNone/NoticeTips/dialog/content/buttons/btnCancel", () => {
      dialog.active = false
    })
    // Entries belong to nodes by position, counted from 1: index 4, German, fills item5. A
    // language without its node makes the constructor throw.
    for (const [i, { lagunagekey, LanauageDesc }] of languages.entries()) {
      const item = this.#find(`LanguageNone/scrollList/view/content/item${i + 1}`)
      const isCurrent = lagunagekey === view.curlaguage
      for (const look of ["normal", "selected"]) {
        item.find(`${look}/txtName`)!.get(Label)!.text = LanauageDesc
        // For the current language, "selected" gives true === true and shows, while "normal" gives
        // false === true and hides. This runs once, so the view must know its language before.
        item.find(look)!.active = (look === "selected") === isCurrent
      }
      item.on(NodeEvent.Click, () => {
        this.#selected = i
        dialog.active = true
      })
    }
  }

  #confirm(dialog: Node): void {
    const code = languages[this.#selected]?.lagunagekey
    // An index of -1 finds no entry, so code is undefined and the dialog just closes.
    if (code && code !== this.view.curlaguage) {
      printLogErr(`ggggggggggggggggggggg===${this.#selected}`)
      // Must precede the restart, because the next boot reads its language from storage.
      platform.storage.set(LANGUAGE, code)
      platform.restart()
      return
    }
    this.#selected = -1
    dialog.active = false
  }

  #find(path: string): Node {
    return this.view.node.find(path)!
  }

  #setText(path: string, text: BootText): void {
    this.#find(`LanguageNone/${path}`).get(Label)!.text = this.view.GetInitLanauage(text)
  }
}
