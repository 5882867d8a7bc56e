import { printLogErr } from "../base/log"
import { Label } from "../engine/components/Label"
import { type Node, NodeEvent } from "../engine/Node"
import { platform } from "../engine/platform"
import { languages } from "./bootTexts"
import type { GameLoadingView } from "./GameLoadingView"

/** Where the chosen language is kept. */
export const LANGUAGE = "curlan"

/** Lets the player choose the language. Another one than the present starts the game anew. */
export class LanguagePicker {
  #selected = -1

  constructor(private readonly view: GameLoadingView) {
    const panel = this.#find("LanguageNone")
    const question = this.#find("LanguageNone/NoticeTips")
    this.#setText("grxx_ui_kuangti/Label", 11)
    this.#setText("NoticeTips/dialog/title/txtTitle", 11)
    this.#setText("NoticeTips/dialog/content/txtContent", 12)
    this.#setText("NoticeTips/dialog/content/buttons/btnEnsure/Label", 7)
    this.#setText("NoticeTips/dialog/content/buttons/btnCancel/Label", 13)

    const onTap = (path: string, answer: () => void) => this.#find(path).on(NodeEvent.Click, answer)
    onTap("LanguageBtn", () => {
      panel.active = true
    })
    onTap("LanguageNone/btnClose", () => {
      panel.active = false
    })
    onTap("LanguageNone/NoticeTips/dialog/content/buttons/btnEnsure", () => this.#confirm(question))
    onTap("LanguageNone/NoticeTips/dialog/content/buttons/btnCancel", () => {
      question.active = false
    })
    for (const [i, { lagunagekey, LanauageDesc }] of languages.entries()) {
      const item = this.#find(`LanguageNone/scrollList/view/content/item${i + 1}`)
      const isCurrent = lagunagekey === view.curlaguage
      for (const look of ["normal", "selected"]) {
        item.find(`${look}/txtName`)!.get(Label)!.text = LanauageDesc
        item.find(look)!.active = (look === "selected") === isCurrent
      }
      item.on(NodeEvent.Click, () => {
        this.#selected = i
        question.active = true
      })
    }
  }

  #confirm(question: Node): void {
    const code = languages[this.#selected]?.lagunagekey
    if (code && code !== this.view.curlaguage) {
      printLogErr(`ggggggggggggggggggggg===${this.#selected}`)
      platform.storage.set(LANGUAGE, code)
      platform.restart()
      return
    }
    this.#selected = -1
    question.active = false
  }

  #find(path: string): Node {
    return this.view.node.find(path)!
  }

  #setText(path: string, number: number): void {
    this.#find(`LanguageNone/${path}`).get(Label)!.text = this.view.GetInitLanauage(number)
  }
}
