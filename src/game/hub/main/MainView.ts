import type { Event, EventValues } from "../../../base/event"
import { ChapterType } from "../../../battle/enums"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { GameState } from "../../../core/MainGame"
import { EditBox } from "../../../engine/components/EditBox"
import { input, TouchEvent } from "../../../engine/input"
import type { Node } from "../../../engine/Node"
import { platform } from "../../../engine/platform"
import { LoginDataCache } from "../../../net/login/LoginDataCache"
import { LoginEventDefine } from "../../../net/login/LoginEventDefine"
import { BaseTabView } from "../../../ui/view/BaseTabView"
import type { BaseView } from "../../../ui/view/BaseView"
import type { ViewName } from "../../../ui/view/enterViews"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { MAIN_SCREEN } from "../../../ui/view/UIMgr"
import { UIViewState, ViewEvent } from "../../../ui/view/ViewDefine"
import { flyTo } from "../../../ui/widgets/flyTo"
import { BattleHubEvent } from "../../fight/battle/BattleDefine"
import { ChapterEventDefine } from "../../fight/chapter/ChapterEventDefine"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { EquipEventDefine } from "../../hero/equip/EquipDefine"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { CommonEventDefine, FLOATING } from "../../shared/CommonDefine"
import { GameSettingKey } from "../../shared/settings/GameSettingKeyDefine"
import { Entries } from "../../shared/widgets/Entries"
import { IdleEventDefine } from "../idle/IdleDefine"
import { AdventureTitleLine } from "./AdventureTitleLine"
import { EventIcons } from "./EventIcons"
import { mainScreenRequests } from "./firstRequests"
import { IdleRewardButton } from "./IdleRewardButton"
import { LatestChatLine } from "./LatestChatLine"
import { MainTabBtn } from "./MainTabBtn"
import { FLY_EXP } from "./MainView_BoxInfo"
import { boxEntries } from "./mainEntries"
import { PreviewButton } from "./PreviewButton"
import { type Side, SideColumn } from "./SideColumn"

type Point = Readonly<{ x: number; y: number }>

/** The sub views of the main screen, with the paths of their nodes. */
const parts = {
  MainView_PlayerTop: "top",
  MainView_EquipInfo: "subRoots/equipRoot",
  MainTaskLine: "subRoots/taskRoot",
  MainView_BoxInfo: "subRoots/boxRoot",
}
const FLOATING_AD = "FloatADIconView"
/** Views that stay open when the developer console hides the UI. */
const UNHIDDEN: readonly ViewName[] = ["BattleHubView", "GMView"]
/** Seconds for which further taps on the same tab are ignored. */
const TAB_COOLDOWN = 0.5
/** The id of the guide that points an idle player to the main task. */
const IDLE_GUIDE = 9999
/** From this level on, a guide explains new headgear. */
const EXPLAINS_HEAD_FROM = 11
/** Values of `LoginDataCache.newRole`: the intro of a new role is running, or has ended. */
const INTRO_RUNNING = 1
const INTRO_ENDED = 2

/**
 * The main screen, shown over the running fight. Its sub views are `MainView_PlayerTop`, `MainView_EquipInfo`,
 * `MainTaskLine` and `MainView_BoxInfo`. This class handles the bottom tabs with their panels, and the
 * screen's visibility.
 */
export class MainView extends BaseTabView {
  override isNeeded = true
  override tweenOpenTime = 0
  override tabTypes = [
    PanelTabType.Main_Role,
    PanelTabType.Main_Partner,
    PanelTabType.Main_Dungeon,
    PanelTabType.Main_Mystery,
    PanelTabType.Main_Shop,
    PanelTabType.Main_Guild,
  ]
  protected override defaultMaker = MainTabBtn
  protected override selectsFirstTab = false
  protected override showsAllTabs = true
  /** Set by the developer console to show only the fight. */
  hideUI = false
  #isInFight = false
  #isHiddenByOthers = false
  #isCovered = false
  /** The tab that ignores taps during `TAB_COOLDOWN`. */
  #lastTab = PanelTabType.None
  #tabRest = 0
  /** When the player last touched the screen, in milliseconds. */
  #touchedAt = 0
  columns!: Readonly<Record<Side, SideColumn>>
  /** The lines beside the treasure box. */
  #lines!: Entries
  #icons!: EventIcons
  #rest!: IdleRewardButton
  #preview!: PreviewButton
  #title!: AdventureTitleLine
  #talk!: LatestChatLine

  override onInit(): void {
    super.onInit()
    this.scrollTab!.enabled = false
    for (const [name, path] of Object.entries(parts)) this.addSubView(name, this.need(path))
    this.#icons = new EventIcons(this, this.need("iconRoot"))
    this.columns = { left: new SideColumn(this, "left"), right: new SideColumn(this, "right", this.#icons) }
    this.#lines = new Entries(this, this.need("subRoots/boxRoot"), boxEntries)
    this.#rest = new IdleRewardButton(this, this.need("btnRoot/btnIdle"))
    this.#preview = new PreviewButton(this, this.need("iconRoot/btnPreview"))
    this.#title = new AdventureTitleLine(this, this.need("subRoots/boxRoot/btnTitle"))
    this.#talk = new LatestChatLine(this, this.need("subRoots/boxRoot/btnChat"))
    for (const request of mainScreenRequests) request()
    for (const event of Object.values(TouchEvent)) input.on(event, this.#onTouch, this)
  }

  override registerUpdateHandler(): void {
    this.#icons.listen()
    this.columns.left.listen()
    this.columns.right.listen()
    this.#lines.listen()
    this.#preview.listen()
    this.#title.listen()
    this.#talk.listen()
    const always = <E extends Event>(event: E, action: (...values: EventValues<E>) => void) =>
      this.addEvent(event, action, this, true)
    always(ChapterEventDefine.BATTLE_STATE, this.#onFight)
    always(BattleHubEvent.FIGHT_STARTED, this.#onFightStarted)
    always(CommonEventDefine.HIDE_MAINVIEWALL, this.#onHideAll)
    always(CommonEventDefine.HIDE_MAINVIEW, this.#onHide)
    always(CommonEventDefine.JUMP_TO_MAIN_VIEW_SELECT_TYPE, this.#onJump)
    always(LoginEventDefine.LOGIN_SUCCESS, this.#onEntered)
    // Time in the background doesn't count as idle.
    always(LoginEventDefine.GAME_BACK_SHOW, this.#onTouch)
    always(ViewEvent.ViewOpen, this.#closeIdleGuide)
    this.addEvent(RoleEventDefine.ROLE_OPEN_FUNCTION_UPDATE, this.#updateLocks)
    this.addEvent(RoleEventDefine.ROLE_INFO_INIT, this.#showButtons)
    this.addEvent(EquipEventDefine.EQUIP_GOT_UPDATE, this.#onNewLook)
    this.addEvent(IdleEventDefine.IDLE_REWARD_UPDATE, () => this.#rest.update())
    this.addTransientEvent(ChapterEventDefine.DUNGEON_ENTER, () => this.setIndex(0))
    this.addEvent(CommonEventDefine.MAIN_FLOAT_AD, this.#showFloatingAd)
    this.addTransientEvent(CommonEventDefine.KEY_DOWN, this.#onKey)
    this.addTransientEvent(CommonEventDefine.FLY_COIN, (from: Point) => this.#fly("FlyCoin", from, "top/resRoot"))
    this.addTransientEvent(CommonEventDefine.FLY_DIAMO, (from: Point) => this.#fly("FlyDiamo", from, "top/resRoot", 1))
    this.addTransientEvent(CommonEventDefine.FLY_LAMP, this.#flyBoxes)
    this.addTransientEvent(FLY_EXP, (from: Point) => this.#fly("FlyExp", from, "top/playerTop/exp"))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#lastTab = PanelTabType.None
    for (const name in parts) this.subViews.get(name)!.setActive(true)
    this.#showButtons()
    // Its colour is part of the first picture, which is painted behind the boot screen.
    this.#rest.update()
    this.#onTouch()
    this.every(1, () => this.#everySecond())
  }

  override onDestroy(): void {
    for (const event of Object.values(TouchEvent)) input.off(event, this.#onTouch, this)
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    // The current panel couldn't be loaded.
    if (this.curPanel?.state === UIViewState.None) this.#closePanel()
    else this.#closeOtherPanels()
    const isCovered = uiMgr.openFullScreenNum.size > 0
    if (isCovered === this.#isCovered) return
    this.#isCovered = isCovered
    for (const part of ["top", "subRoots", "btnRoot", "iconRoot", "foldLeft", "foldRight"])
      this.need(part).opacity = isCovered ? 0 : 1
  }

  override checkFunctionOpen(): boolean {
    return true
  }

  // Tabs

  /** Opens a tab's panel, optionally at a sub tab. 0, or the open tab without a sub tab, closes the open panel. */
  override setIndex(tab: PanelTabType | 0, subTab?: PanelTabType, ...args: unknown[]): void {
    if (!tab) uiMgr.close("ChatView")
    if (!tab || (tab === this.curType && !subTab)) {
      this.#closePanel()
      return
    }
    const openArgs = [subTab, ...args]
    if (tab === this.curType) this.curPanel!.openArgs = openArgs
    else {
      const panel = this.getTabPanel(tab)
      if (!panel) return
      const closed = this.#deselectPanel()
      this.curType = tab
      this.curPanel = panel
      this.btnList.get(tab)?.setSelected(true)
      // If the panel is still open, `setActive` has no effect.
      panel.openArgs = openArgs
      panel.setActive(true, openArgs)
      this.#closeOtherPanels()
      // Pop-ups that wait for the main screen must not open between the two panels.
      if (closed) normalEvent.emit(ViewEvent.ViewClose, closed.name)
      normalEvent.emit(ViewEvent.ViewOpen, panel.name)
    }
    if (subTab) normalEvent.emit(CommonEventDefine.JUMP_TO_SUB_VIEW_SUB_TYPE, tab, subTab)
  }

  /** Ignores a quick second tap, and taps while the panel is loading, which would close the panel again. */
  override onTabSelected(tab: PanelTabType): void {
    if (tab === this.#lastTab || !ISN("MainViewModel").checkTabOpen(tab)) return
    if (tab !== this.curType || !isLoading(this.curPanel!)) this.setIndex(tab)
    this.#lastTab = tab
    this.removeTimer(this.#tabRest)
    this.#tabRest = this.after(TAB_COOLDOWN, () => {
      this.#lastTab = PanelTabType.None
    })
  }

  #closePanel(): void {
    const closed = this.#deselectPanel()
    this.#closeOtherPanels()
    if (closed) normalEvent.emit(ViewEvent.ViewClose, closed.name)
  }

  /** Deselects the current panel without closing it, and returns it. */
  #deselectPanel(): BaseView | null {
    const { curPanel, curType } = this
    if (!curPanel) return null
    this.curPanel = null
    this.curType = PanelTabType.None
    this.btnList.get(curType)?.setSelected(false)
    return curPanel
  }

  /** Closes all panels except the current one. While that is loading, the previous one stays open. */
  #closeOtherPanels(): void {
    const isLoading = this.curPanel?.state === UIViewState.Loading
    for (const panel of this.tabPanel.values()) {
      const stays = panel === this.curPanel || (isLoading && panel.state === UIViewState.Open)
      if (!stays) panel.setActive(false)
    }
  }

  #onJump(tab: PanelTabType, subTab: PanelTabType | undefined, args: readonly unknown[]): void {
    // A jump to the open tab must not close it, as a tap does.
    if (tab !== this.curType || subTab) this.setIndex(tab, subTab, ...args)
  }

  #updateLocks(): void {
    for (const button of this.btnList.values()) (button as MainTabBtn).updateLock()
  }

  #showButtons(): void {
    if (!ISN("RoleDataCache").hasInit) return
    this.#updateLocks()
    this.#lines.update()
    this.#icons.update()
    this.columns.left.update()
    this.columns.right.update()
    this.#preview.update()
    this.#title.update()
  }

  /** Moves a button that a guide points at from the sheet into its column. */
  override reveal(path: string): void {
    const [root, name = ""] = path.split("/")
    this.columns.left.pinned = root === "btnRoot" ? name : ""
    this.columns.right.pinned = root === "iconRoot" ? name : ""
  }

  // Visibility

  /** Whether no other view covers the main screen, so that guides can start. */
  checkGuideShow(): boolean {
    return uiMgr.isMainScreenFree()
  }

  #onFight(_type: ChapterType, on: boolean): void {
    this.#isInFight = on
    this.#updateVisible()
    if (!on) uiMgr.ShowAllHideView()
  }

  /** Ends the state of a fight that was replaced before it could end. */
  #onFightStarted(): void {
    if (this.#isInFight && battleMain.data.chapterType === ChapterType.Main)
      normalEvent.emit(ChapterEventDefine.BATTLE_STATE, ChapterType.Main, false)
  }

  /** Shows or hides the floating ad button. */
  #showFloatingAd(on: boolean): void {
    const icon = this.subViews.get(FLOATING_AD) ?? this.addSubView(FLOATING_AD)
    icon?.setActive(on)
  }

  protected override containerOf(name: string): Node {
    return name === FLOATING_AD ? this.need("FloatADIcon") : super.containerOf(name)
  }

  #onHideAll(on: boolean): void {
    this.#isHiddenByOthers = on
    this.#updateVisible()
  }

  #updateVisible(): void {
    this.visible = !this.#isInFight && !this.#isHiddenByOthers
  }

  #onHide(): void {
    this.need("top").active = !this.hideUI
    if (this.hideUI) uiMgr.closeAllView(UNHIDDEN)
  }

  // Fly animations

  #fly(piece: string, from: Point, to: string, item?: number): void {
    const target = item === undefined ? this.need(to) : this.need(to).children[item]!
    const onLanded = () => normalEvent.emit(RoleEventDefine.ROLE_MONET_UPDATE)
    flyTo(this, `ui/module/common/${piece}`, from, target, { count: 6, onLanded })
  }

  #flyBoxes(from: Point): void {
    const onLanded = () => normalEvent.emit(BagEventDefine.GOODS_BOX_UPDATE)
    // GoodsGetView, from which the boxes fly, still counts as open. Nothing flies over other windows or panels.
    const window = uiMgr.GetTopOpenView([...MAIN_SCREEN, ...FLOATING, "GoodsGetView"])
    if (window || this.hasActivePanel()) onLanded()
    else flyTo(this, "ui/module/common/FlyLamp", from, this.need("subRoots/boxRoot/btnBox"), { onLanded })
  }

  // After the login

  #onEntered(): void {
    roleControl.send_3_16()
    ISN("TitleControl").send_42_1()
    ISN("HeadFrameControl").send_47_1()
    ISN("BubbleControl").send_52_1()
    ISN("ScienceModel").tryRemindScienceUp()
    this.startCoroutine(this.#continueTutorial())
  }

  /** Continues the tutorial. For a new role it waits for the end of the intro. */
  *#continueTutorial() {
    const login = IS(LoginDataCache)
    while (login.newRole === INTRO_RUNNING) yield coroutine.wait(0.1)
    if (login.newRole === INTRO_ENDED) login.newRole = 0
    const role = ISN("RoleDataCache")
    // The tutorial points at the main screen, so windows that open after the login must be closed first.
    while (role.guideId && !uiMgr.isMainScreenFree()) yield coroutine.wait(0.1)
    ISN("GuideModel").openGuide(role.guideId)
  }

  #onNewLook(hasHead: boolean): void {
    if (hasHead && ISN("RoleDataCache").GetLevel() >= EXPLAINS_HEAD_FROM) ISN("GuideModel").newHeadGuide = 1
  }

  #onTouch(): void {
    this.#touchedAt = platform.now()
  }

  #everySecond(): void {
    if (mainGame.state !== GameState.Runing) return
    this.#rest.update()
    this.#talk.update()
    this.columns.left.refresh()
    this.columns.right.refresh()
    const idle = (platform.now() - Math.max(this.#touchedAt, EditBox.typedAt)) / 1000
    if (idle > ConfigGlobal.power_save_mode && ISN("GameSetting").Get(GameSettingKey.LOW_ENERGY))
      ISN("LowModeView").show()
    const [from, to] = ConfigGlobal.task_guide_range
    const task = ISN("TaskDataCache").GetCurMainTaskId()
    if (idle > ConfigGlobal.task_guide_time && task >= from && task <= to && this.checkGuideShow())
      ISN("GuideModel").openGuide(IDLE_GUIDE)
  }

  /** Closes the guide for idle players when a window opens over the main task. */
  #closeIdleGuide(): void {
    if (uiMgr.isOpenGuide && ISN("GuideView").guideId === IDLE_GUIDE) ISN("GuideView").close()
  }

  #onKey(key: string): void {
    if (key === "F2") uiMgr.openView("CircleOfFriendsPosView")
    if (key !== "F1") return
    if (uiMgr.getOpenView("GMView")) uiMgr.close("GMView")
    else netManager.send("system.system_open_gm_c2s", {})
  }
}

/** Whether a panel is loading, or one of its own pages. */
function isLoading({ state, subViews }: BaseView): boolean {
  return state === UIViewState.Loading || [...subViews.values()].some(isLoading)
}
