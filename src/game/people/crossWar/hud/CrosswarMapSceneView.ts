/*
 * Hosts the two modes of the war, landing and battle, as panels of which at most one is current.
 * Opening stops the main chapter, hides the main view and hands over to `toPanel`, which does each
 * later change as well. Events from the server can switch the panel or close the view. Closing
 * undoes the opening: it shows the main view, enters the chapter again and tells the server which
 * map was left.
 */
import { Texts } from "../../../../../build/generated/texts"
import type { ChapterType } from "../../../../battle/enums"
import { Channel } from "../../../../config/contract/chat"
import { HOLY_MAP, MapExit, SceneKind, WarSetting } from "../../../../config/contract/realmWar"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { BaseView } from "../../../../ui/view/BaseView"
import { ChapterEventDefine } from "../../../fight/chapter/ChapterEventDefine"
import { CommonEventDefine } from "../../../shared/CommonDefine"
import { confirm } from "../../../shared/message/confirm"
import { ViewType } from "../../chat/ChatDefine"
import { ChatLine } from "../../chat/public/ChatLine"
import { warSetting } from "../CrossWarDataCache"
import { CrossWarEventDefine } from "../CrossWarDefine"
import { CrossWarBattlePanel } from "./CrossWarBattlePanel"
import { CrossWarSelectPanel } from "./CrossWarSelectPanel"

/** Shows the landing map or the battle map, with the buttons and displays over them. */
export class CrosswarMapSceneView extends BaseView {
  /**
   * Without an argument the view starts on the landing map.
   */
  declare openArgs: [panel?: SceneKind]
  override fullScreen = true
  readonly #war = ISN("CrossWarDataCache")
  readonly #scene = ISN("CrossWarSceneDataCache")
  /**
   * `toPanel` picks from this by index, so the order matters: landing first, battle second.
   */
  #panels!: readonly [CrossWarSelectPanel, CrossWarBattlePanel]
  /**
   * Undefined until the first `toPanel` and again after closing.
   */
  #current: CrossWarSelectPanel | CrossWarBattlePanel | undefined
  #chat!: ChatLine

  override onInit(): void {
    this.#panels = [new CrossWarSelectPanel(this), new CrossWarBattlePanel(this)]
    this.#chat = new ChatLine(this, this.need("btnChatRoot"), {
      channel: Channel.Guild,
      tab: ViewType.Private,
    })
    this.closesOn("top/btnClose")
  }

  /** Asks first if leaving ends an invasion. */
  override leave(): void {
    if (this.#war.isAtHome) {
      uiMgr.openView("CrossWarView")
      this.close()
      return
    }
    // Nothing is sent or closed unless the player confirms.
    confirm(GetLanguage(Texts.LeaveInvadedRealm), () => {
      uiMgr.openView("CrossWarView")
      ISN("CrossWarSceneControl").reqLeave()
      ISN("CrossWarSceneControl").reqBattleResult(0, 0)
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.#chat.listen()
    for (const panel of this.#panels) panel.listen()
    this.addEvent(CrossWarEventDefine.CROSS_WAR_SCENE_INFO_UPDATE, this.updateScore)
    // The server can also end the stay during a fight, while this view is hidden.
    const onLeave = (exit: MapExit) => {
      // Other values of `exit` change nothing here.
      if (exit === MapExit.LandingMap) this.toPanel(SceneKind.Select)
      else if (exit === MapExit.Home) this.close()
    }
    this.addEvent(CrossWarEventDefine.CROSS_WAR_LEAVE, onLeave, this, true)
    // After a team's fight or a replay, the main chapter must not continue behind the map.
    const onFight = (_type: ChapterType, isRunning: boolean) => {
      if (!isRunning) battleMain.stopChapter()
    }
    this.addEvent(ChapterEventDefine.BATTLE_STATE, onFight, this, true)
  }

  override onAfterOpen(): void {
    const { scene_base } = this.#war
    if (scene_base === HOLY_MAP) ISN("CrossWarControl").reqHolyOpen()
    // A land without a scene entry can't be shown. The view closes before any panel is current,
    // which is why `onBeforeClose` must cope with an undefined `#current`.
    if (!configScene.getDataByKey(scene_base)) {
      this.close()
      return
    }
    // Otherwise the grounds of the guild would be visible below the map.
    uiMgr.getOpenView("MainView")?.setIndex(0)
    // `onBeforeClose` emits the same event with `false`. The two must stay paired, or the main
    // view would remain hidden.
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, true)
    ISN("EquipModel").setAutoOpen(false)
    battleMain.stopChapter()
    this.#chat.update()
    this.toPanel(this.openArgs[0] ?? SceneKind.Select)
    this.updateScore()
    // The remaining time changes without any event, so it is refreshed each second.
    this.every(1, () => this.#updateTime())
  }

  override onUpdate(dt: number): void {
    this.#current?.onUpdate(dt)
  }

  override onBeforeClose(): void {
    normalEvent.emit(CommonEventDefine.HIDE_MAINVIEWALL, false)
    this.#current?.close()
    this.#current = undefined
    // Brings back the chapter that `onAfterOpen` stopped.
    ISN("ChapterControl").reqEnterChapter(0)
    battleMain.enterChapter(0, true)
    // Decides which request ends the stay: one for the battle map, another for the landing map.
    // The type may be reset to `None` only afterwards, or neither request would be sent.
    const { currenSceneType } = this.#scene
    if (currenSceneType === SceneKind.Battle) ISN("CrossWarSceneControl").reqLeave()
    else if (currenSceneType === SceneKind.Select) ISN("CrossWarControl").reqCrossWarSceneTransferClose()
    this.#scene.currenSceneType = SceneKind.None
  }

  /** The view can be destroyed before `onInit` has run. */
  override onDestroy(): void {
    for (const panel of this.#panels ?? []) panel.destroy()
  }

  /**
   * Puts the cover up before the new panel opens, because the panel lifts it once its map is
   * ready; in the reverse order it could stay up. Each kind except `Battle` leads to the landing
   * map. Calling this for the current panel closes and reopens it, which drops a chosen landing
   * point.
   */
  toPanel(kind: SceneKind): void {
    this.need("load").active = true
    this.#current?.close()
    this.#current = this.#panels[kind === SceneKind.Battle ? 1 : 0]
    this.need("top/sendTip").active = kind !== SceneKind.Battle
    this.#current.open()
  }

  updateScore(): void {
    const { serv_id, score, isAtHome } = this.#war
    this.need("top/txtServer", Label).text = `s${serv_id}`
    this.need("top/score/txtNum", Label).text = StringUtil.GetNumString(score)
    // Score and time belong to an invasion and are hidden at home.
    this.need("top/score").active = !isAtHome
    this.need("top/time").active = !isAtHome
    this.#updateTime()
  }

  #updateTime(): void {
    const left = this.#war.end_time - TimeUtil.serverTime
    this.need("top/time/txtTime", Label).text = TimeUtil.getTimeLeft(left) ?? ""
    // The share of the invasion that is left: 150 of 600 seconds give 0.25. `|| 1` avoids a
    // division by zero if the setting is 0.
    this.need("top/time/pbTime", ProgressBar).progress = left / (warSetting(WarSetting.Invasion) || 1)
  }
}
