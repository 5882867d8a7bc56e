import { Texts } from "../../../../build/generated/texts"
import { update } from "../../../base/update"
import { ActivityType } from "../../../config/contract/activities"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { textOn } from "../../../ui/kit/paper"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { runClock, timeLeftText } from "../common/clock"
import { ActivityEventDefine } from "../framework/ActivityDefine"
import { ActivityFrogEvent, FrogGuide } from "./FrogDefine"

const GAME = ActivityType.FrogGame

/** The start screen of the hammer game, where the player selects a level or the challenge, and a hammer. */
export class ActivityFrogGameMainView extends BaseView {
  override fullScreen = true
  readonly data = ISN("ActivityFrogDataCache")
  readonly #control = ISN("ActivityFrogControl")
  #list!: UIList<MoleLevelItem>

  override onInit(): void {
    this.#list = this.addList("scroll", MoleLevelItem)
    this.onClick("tips", () => ISN("ActivityDataCache").ShowSysTips(GAME))
    this.onClick("btnHelp", () => uiMgr.openView("ActivityFrogGameGuideView", FrogGuide.Hammer))
    this.onClick("btnTask", () => uiMgr.openView("ActivityFrogGameTaskView", GAME))
    this.onClick("btnHammer", () => uiMgr.openView("ActivityFrogGameHammerView"))
    this.onClick("btnChallenge", () => this.#select(this.data.challengeLevelId))
    this.onClick("btnStart", () => this.#control.send_24_128(this.data.curMoleLevelId))
  }

  override registerUpdateHandler(): void {
    this.addEvent(ActivityFrogEvent.OnTangMoleInfoBack, this.#show)
    this.addEvent(ActivityFrogEvent.OnTangMoleLevelUpdate, this.#show)
    this.addEvent(ActivityFrogEvent.OnTangMoleHammerUpdate, this.#showHammer)
    this.addEvent(ActivityEventDefine.OnActivityInfoTaskUpdate, this.#showTasks)
    this.addEvent(ActivityFrogEvent.OnTangMoleGameStart, () => {
      // A second tap on the button must not restart the run.
      if (!uiMgr.findOpenView("ActivityFrogGameView")) uiMgr.openView("ActivityFrogGameView")
    })
  }

  override onAfterOpen(): void {
    if (this.data.noteVisit("froggame"))
      this.after(1, () => uiMgr.openView("ActivityFrogGameGuideView", FrogGuide.Hammer))
    if (this.data.hasNewLevel) this.data.markNewLevel(false)
    this.#control.send_24_126()
    ISN("ActivityControl").send_24_14(GAME)
    runClock(this, () => timeLeftText(GAME))
    this.#show()
    this.#showHammer()
    this.#showTasks()
    this.playMusic("dadishu")
  }

  /** Selects a level. For a locked level, shows what unlocks it. */
  onLevel(level: number): void {
    if (this.data.moleLevels.has(level)) this.#select(level)
    else if (level <= this.data.act_day) tip(Texts.WinTheOneBeforeItFirst)
    else tip(Texts.OpensOnDay, level)
  }

  #select(level: number): void {
    this.data.curMoleLevelId = level
    normalEvent.emit(ActivityFrogEvent.OnTangMoleLevelUpdate)
  }

  #show(): void {
    const { curMoleLevelId, challengeLevelId, moleLevels } = this.data
    const isChallenge = curMoleLevelId === challengeLevelId
    this.#list.datas = configMole_level.rows.filter(({ id }) => id < challengeLevelId)
    this.need("best/txtLevel", Label).text = isChallenge
      ? GetLanguage(Texts.EndlessChallenge)
      : textWith(Texts.RoundNumber, curMoleLevelId)
    this.need("best/txtBest", Label).text = String(moleLevels.get(curMoleLevelId) ?? 0)
    this.need("btnChallenge/imgSelect").active = isChallenge
    this.need("about").active = isChallenge
    this.need("about/txtAbout", Label).text = GetLanguage(Texts.FrogGameNeverEnds)
  }

  #showTasks(): void {
    this.need("btnTask/red").active = ISN("ActivityDataCache").GetTaskRedNum(GAME) > 0
  }

  #showHammer(): void {
    const shape = configMole_hammer.getDataByKey(this.data.curMoleHammer)?.hammer_shape ?? ""
    this.loadIcon(this.need("btnHammer/imgIcon", Sprite), "act_frog_game", shape)
  }
}

class MoleLevelItem extends ListItem<{ readonly id: number }, ActivityFrogGameMainView> {
  override onRender({ id }: { readonly id: number }): void {
    const isOpen = this.view.data.moleLevels.has(id)
    update(this.need("txtChapter", Label), { text: String(id), ...textOn(isOpen ? "teal" : "disabled") })
    this.need("imgBg", Sprite).grey = !isOpen
    this.need("imgSelect").active = id === this.view.data.curMoleLevelId
    this.need("lock").active = !isOpen
  }

  override onTap(): void {
    this.view.onLevel(this.data.id)
  }
}
