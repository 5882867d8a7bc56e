/*
 * Lists what happened on one road at a time. Choosing a tab requests that road's reports, and the
 * answer, which arrives as an event, fills the list only if its road is still the chosen one. The
 * rows read the road from the view. The functions at the end look up values in a fighter's list of
 * key and value pairs.
 */
import type { GvGReportRecord, GvGReportRole } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { WHOLE } from "../../../../base/shares"
import { RoleRedPointSystemEnum } from "../../../../config/contract/character"
import { FighterExt } from "../../../../config/contract/fighters"
import { GvGRed, GvGReportType, GvGRoadStatus, GvGRoads, GvGStep } from "../../../../config/contract/guildWar"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { fightTimeText } from "../../../shared/fights/report"
import { showHead } from "../../../shared/widgets/heads"
import { GvGEventDefine } from "../GvGDefine"
import { roadName } from "../roads/roadNames"

/** Height of rows with a duel. */
const DUEL_HEIGHT = 216
/** Height of all other rows. */
const HEIGHT = 184

class ReportRow extends ListItem<GvGReportRecord, GvGReportView> {
  override adaptiveSize = true

  override onInit(): void {
    this.onClick("duel/btnReplay", () => {
      // Read when the button is pressed, so the replay belongs to the report that the row shows at
      // that time. Without a battle report the button is hidden together with its parent `duel`.
      const { vid = 0 } = this.data.battle_report ?? {}
      ISN("GvGControl").reqGvgVideo(vid, 0, this.view.road)
    })
    for (const side of ["atk", "def"] as const) {
      const button = this.need(`duel/${side}/btnBuff`)
      this.onClick(button, () => {
        // The field name is built from the side, so `atk` reads `atk_role`. The tip opens only if
        // the table has a text for the buff.
        const buff = buffOf(this.data.battle_report?.[`${side}_role`])
        const text = configFamliy_gvg_bufflist.getDataByKey(buff)?.buff_desc
        if (text) uiMgr.openView("JobSkillTipsView", text, button)
      })
    }
  }

  /**
   * Sets each of the three parts on or off on every call, so a row that showed another kind of
   * report before keeps nothing of it. A fight without a battle report shows none of them, just
   * the sheet and the time.
   */
  override onRender({ type, status, time, name, head, num, battle_report }: GvGReportRecord): void {
    // Any status but `EnemyBroken` counts as lost. This picks the sheet, the time label on it, the
    // text of a broken road and the mark under a duel.
    const isWon = status === GvGRoadStatus.EnemyBroken
    this.node.height = type === GvGReportType.Fight ? DUEL_HEIGHT : HEIGHT
    this.need("bgWon").active = isWon
    this.need("bgLost").active = !isWon
    this.need(isWon ? "bgWon/txtTime" : "bgLost/txtTime", Label).text = fightTimeText(time)
    this.need("streak").active = type === GvGReportType.Kill
    this.need("duel").active = type === GvGReportType.Fight && !!battle_report
    this.need("fallen").active = type === GvGReportType.Break
    const road = roadName(this.view.road)
    if (type === GvGReportType.Kill) {
      showHead(this.view, this.need("streak/head"), head)
      this.need("streak/txtWhat", Label).text = textWith(Texts.VictoriesInARow, name, road, num)
    } else if (type === GvGReportType.Break)
      this.need("fallen/txtWhat", Label).text = textWith(isWon ? Texts.RoadTaken : Texts.RoadLost, road)
    else if (battle_report) {
      this.need("duel/end/won").active = isWon
      this.need("duel/end/lost").active = !isWon
      this.#showSide("atk", battle_report.atk_role)
      this.#showSide("def", battle_report.def_role)
    }
  }

  #showSide(side: string, role: GvGReportRole): void {
    const path = `duel/${side}`
    showHead(this.view, this.need(`${path}/head`), role.head)
    this.need(`${path}/txtName`, Label).text = role.name
    this.need(`${path}/bar`, ProgressBar).progress = healthOf(role)
    this.need(`${path}/btnBuff`).active = buffOf(role) !== 0
  }
}

/** The reports of the current battle by road. Players can watch replays of the duels. */
export class GvGReportView extends BaseView {
  declare openArgs: [road?: number]
  #tabs!: TabRow<number>
  #list!: UIList<ReportRow>

  override onInit(): void {
    this.#list = this.addList("scroll", ReportRow)
    this.#tabs = new TabRow(this, "tabs/road", GvGRoads, road => this.#choose(road))
    for (const road of GvGRoads) this.#tabs.title(road, roadName(road))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_INFO_UPDATE, () => {
      if (ISN("GvGDataCache").step < GvGStep.Ready) this.close()
    })
    this.addEvent(GvGEventDefine.GVG_FIGHT_REPORT_BACK, (road, reports) => {
      if (road === this.road) this.#show(reports)
    })
    this.addEvent(RoleEventDefine.ROLE_RED_POINT_LIST_UPDATE, this.#showDots)
    this.addEvent(RoleEventDefine.ROLE_RED_DETAIL_UPDATE, this.#showDots)
  }

  override onAfterOpen(): void {
    // Removes the reports of an earlier opening. An empty list also shows the hint that nothing
    // happened, so the hint is hidden again afterwards until the answer tells whether that is
    // true.
    this.#show([])
    this.need("nodeEmpty").active = false
    // A missing road and the value 0 both lead to road 1.
    this.#choose(this.openArgs[0] || 1)
    this.#showDots()
  }

  get road(): number {
    return this.#tabs.current
  }

  #choose(road: number): void {
    // The tab has to change before the answer arrives, because answers are compared with `road`,
    // which reads the current tab.
    this.#tabs.choose(road)
    this.#list.toStart()
    ISN("GvGControl").reqGvGFightReport(road)
  }

  #show(reports: readonly GvGReportRecord[]): void {
    this.#list.datas = [...reports]
    this.need("nodeEmpty").active = !reports.length
  }

  #showDots(): void {
    const role = ISN("RoleDataCache")
    // `i` counts from 0, so the first road uses the red point `Reports` and the second `Reports +
    // 1`.
    for (const [i, road] of GvGRoads.entries())
      this.#tabs.dot(road, role.getRedNumByModule(RoleRedPointSystemEnum.System_Guild, GvGRed.Reports + i) > 0)
  }
}

/**
 * Pairs with the value 0 are skipped, so a later pair with the same key can still count. A missing
 * key gives 0.
 */
function extOf({ ext }: GvGReportRole, key: FighterExt): number {
  return ext.find(({ k, v }) => k === key && v)?.v ?? 0
}

/**
 * 0 stands for no buff, and `#showSide` then hides the button.
 */
function buffOf(role: GvGReportRole | undefined): number {
  return role ? extOf(role, FighterExt.Buff) : 0
}

/**
 * Returns the share of health for the bar. A health of 300 with a maximum of 400 gives 0.75, and a
 * health of 500 is cut to 1. Without a maximum, which would mean a division by 0, the share comes
 * from `left_hp`, counted in parts of `WHOLE`.
 */
function healthOf(role: GvGReportRole): number {
  const maximum = extOf(role, FighterExt.MaxHealth)
  return maximum ? Math.min(1, extOf(role, FighterExt.Health) / maximum) : role.left_hp / WHOLE
}
