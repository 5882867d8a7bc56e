/*
 * Lists the activities of the chosen tab and leads the player to them. The list holds only ids;
 * each row looks up its texts and buttons in `configActivity_schedule` and its running state in
 * `GuildDataCache`. An update event draws the rows again. A tap on the button checks the guild and
 * the state anew, then opens the activity and usually closes the schedule.
 */
import { Texts } from "../../../../../build/generated/texts"
import { OpenFunction } from "../../../../config/contract/functions"
import { GuildSchedule } from "../../../../config/contract/guild"
import { GvGJoin, GvGStep } from "../../../../config/contract/guildWar"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { PanelTabType } from "../../../../ui/view/PanelTabType"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { ViewType } from "../../chat/ChatDefine"
import { GuildEventDefine } from "../GuildDefine"
import { guildWarEntry } from "../guildWarEntry"

/** Id of the closing row, which isn't in the table. */
const END = 99
/**
 * Value of `type` for activities that only members of a guild can enter.
 */
const NEEDS_GUILD = 2
const RUNS = 1

/** Lists the guild's activities with their times. */
export class GuildSchduleView extends BaseView {
  #list!: UIList<ScheduleRow>
  #tabs!: TabRow

  override onInit(): void {
    this.closesOn("content/btnClose")
    this.#list = this.addList("content/scroll", ScheduleRow)
    this.#tabs = new TabRow(this, "content/buttonList/item", [1, 2], tab => this.#turnTo(tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_ACT_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#turnTo(1)
  }

  #turnTo(tab: number): void {
    this.#tabs.choose(tab)
    this.#show()
  }

  #show(): void {
    // The tab number is also the `time_type`, so the tabs must stay in the order of the table's
    // values.
    const shown = configActivity_schedule.rows.filter(
      ({ time_type, is_show, funcopen }) =>
        time_type === this.#tabs.current && is_show === 1 && ISN("RoleDataCache").CheckFuncOpen(funcopen),
    )
    // The closing row comes last on both tabs, so the list is never empty: ids 1 and 4 give 1, 4,
    // 99.
    this.#list.datas = [...shown.map(({ id }) => id), END]
    this.#list.scrollTo(0, 0)
  }
}

class ScheduleRow extends ListItem<number> {
  override onInit(): void {
    this.onClick("node1/btnRule", () => {
      const { name, desc } = this.#row
      ISN("MessageView").showBoxTip({ title: name, tip: desc, btnCnt: 1 })
    })
    this.onClick("node1/btnGo", () => this.#go())
  }

  override onRender(id: number): void {
    this.need("node1").active = id !== END
    this.need("node2").active = id === END
    // The closing id has no row in the table, so `#row` must not be read for it.
    if (id === END) return
    const { name, time_desc, type, icon, schedule_button, mainpage_button } = this.#row
    // The state of these activities doesn't come with the schedule.
    const isAlwaysOpen = !mainpage_button
    // An activity without a known state keeps its time text and isn't shown as running.
    const runs = this.#runs && !isAlwaysOpen
    this.need("node1/txtName", Label).text = name
    this.need("node1/txtTime", Label).text = time_desc
    this.need("node1/txtTime").active = !runs
    this.need("node1/txtIng").active = runs
    this.need("node1/guild").active = type === NEEDS_GUILD
    this.view.loadIcon(this.need("node1/imgIcon", Sprite), "jzrc", icon)
    this.need("node1/btnGo").active = schedule_button === 1
    // With a known state, the button is grey unless the activity runs. Without one, it is grey
    // only for the war while that is closed.
    this.need("node1/btnGo", Button).grey = isAlwaysOpen ? id === GuildSchedule.War && isWarClosed() : !runs
  }

  get #row() {
    // Reads the current `data`, so a reused row finds its new activity without keeping anything
    // itself.
    return configActivity_schedule.getDataByKey(this.data)!
  }

  get #runs(): boolean {
    return ISN("GuildDataCache").act_list.get(this.data) === RUNS
  }

  #go(): void {
    // The guild comes first, so a player without one gets that hint even if the activity isn't
    // running. The war needs no running state here, as `#goToWar` finds the view that fits.
    if (this.#row.type === NEEDS_GUILD && !ISN("RoleDataCache").HasGuild()) tip(Texts.JoinGuildFirst)
    else if (this.#runs) this.#join()
    else if (this.data === GuildSchedule.War) this.#goToWar()
    else tip(Texts.ActivityNotRunning)
  }

  /**
   * Closes the schedule only if the player is led somewhere. An unknown activity, or a hunt whose
   * function isn't open yet, returns early and leaves it open.
   */
  #join(): void {
    if (this.data === GuildSchedule.Grounds) goToGrounds()
    else if (this.data === GuildSchedule.Quiz) uiMgr.openView("ChatView", ViewType.Guild)
    else if (this.data !== GuildSchedule.Hunt) return
    else if (ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_LEAGUE_GVE_CHAPTER, true))
      ISN("GuildWarControl").reqGuildBossInfo()
    else return
    this.view.close()
  }

  /** Views of the war open over the grounds. The store opens over the schedule, which stays open. */
  #goToWar(): void {
    const view = guildWarEntry()
    // Without a view to open, the schedule stays as it is.
    if (!view) return
    if (view !== "GvGStoreView") {
      goToGrounds()
      this.view.close()
    }
    uiMgr.openView(view)
  }
}

function goToGrounds(): void {
  ISN("MainViewModel").TryJumpToMainViewPanel(PanelTabType.Main_Guild)
}

function isWarClosed(): boolean {
  const { step, ifJoin } = ISN("GvGDataCache")
  // Both conditions must hold: a guild that has joined keeps a normal button even while the step
  // is `NoInfo`.
  return step === GvGStep.NoInfo && ifJoin !== GvGJoin.Joined
}
