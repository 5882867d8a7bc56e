import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { printLogErr } from "../../../base/log"
import { percent } from "../../../base/numbers"
import type { Node } from "../../../engine/Node"
import { need } from "../../../ui/view/need"
import { ViewType } from "../../../ui/view/ViewDefine"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import type { BoxResult, BoxTipArgs } from "./BoxTipDefine"
import { showBoxEffect } from "./boxEffect"
import { ConfirmBox } from "./ConfirmBox"
import { FlyTips } from "./FlyTips"
import { Marquee } from "./Marquee"
import { PowerTip } from "./PowerTip"

declare global {
  interface Singletons {
    MessageView: MessageView
  }
}

/**
 * Shows short messages, questions, announcements and changes of combat power above all screens. It exists as long as
 * the game, and is updated once a frame after everything else.
 */
export class MessageView {
  #node: Node | null = null
  #box: ConfirmBox | null = null
  readonly #flyTips = new FlyTips()
  readonly #marquee = new Marquee()
  readonly #powerTip = new PowerTip()
  /** The last change of combat power. */
  #power: number | null = null

  constructor() {
    // Answering an open question could start another fight and end the one that has just begun.
    normalEvent.on(ChapterEventDefine.BATTLE_STATE, (_type, isRunning) => isRunning && this.dismissQuestion())
    resourceMgr.loadNeeded("ui/module/common/MessageView", "prefab", ({ item }) => {
      if (item) this.#begin(nodeInstantiate.instantiate(item.asset))
      else printLogErr("the message overlay did not load")
    })
  }

  /** Shows a short rich text for a moment. */
  showFlyTip(text: string): void {
    this.#flyTips.add(text)
  }

  /** Shows a question or notice. Moves the whole overlay to `layer`, for boxes that must lie above the tutorial. */
  showBoxTip(box: BoxTipArgs, layer: Node = uiMgr.pNodes[ViewType.TopView]): void {
    if (!this.#node) return
    this.#box!.ask(box)
    layer.addChild(this.#node)
  }

  /** Shows an announcement that moves across the screen. */
  showRollTip(text: string): void {
    this.#marquee.add(text)
  }

  /** Shows a change of combat power. */
  showFightTip(delta: number): void {
    this.#power = delta
    if (this.#node) this.#powerTip.show(need(this.#node, "fightTips/fightItem"), delta)
  }

  /** Shows how an upgraded treasure box changes the chance of a quality. Rates are in hundredths of a per cent. */
  onEquipBoxShowEffect(color: number, oldRate: number, newRate: number): void {
    const name = configColor.getDataByKey(color)?.name ?? ""
    this.#showBoxEffect(format(GetLanguage_UI(Texts.ChanceOf), name), percent(oldRate / 100), percent(newRate / 100))
  }

  /** Shows how many boxes can now be opened at once. */
  onLevelUpShowEffect(oldValue: number, newValue: number): void {
    this.#showBoxEffect(GetLanguage_UI(Texts.BoxesAtOnce), String(oldValue), String(newValue))
  }

  /** Whether a question or notice is shown. */
  get isBoxOpen(): boolean {
    return !!this.#box?.node.active
  }

  closeBoxTip(result: BoxResult): void {
    this.#box?.close(result)
  }

  /** Closes the question with this text, or by default any question, without an answer. Notices stay open. */
  dismissQuestion(text?: string): void {
    this.#box?.dismiss(text)
  }

  update(_dt?: number): void {
    if (!this.#node) return
    this.#flyTips.showNext(this.#node)
    this.#marquee.showNext(this.#node)
  }

  #showBoxEffect(...texts: [what: string, before: string, now: string]): void {
    if (this.#node) showBoxEffect(this.#node, ...texts)
  }

  #begin(node: Node): void {
    this.#node = node
    this.#box = new ConfirmBox(need(node, "boxTips"))
    uiMgr.pNodes[ViewType.TopView].addChild(node)
    if (this.#power !== null) this.showFightTip(this.#power)
  }
}
