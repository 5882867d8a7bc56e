/*
 * Lists the log held by `GuildDataCache`, split over two tabs, and asks for newer entries on
 * opening. What is already held is shown at once, and an update event draws the list again. The
 * time of the newest entry is stored when the view closes, and each row compares its own time with
 * it to decide whether it is new.
 */
import type { GuildLogInfo } from "../../../../../build/generated/messages"
import { format } from "../../../../base/format"
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { Label } from "../../../../engine/components/Label"
import { RichText } from "../../../../engine/components/RichText"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { TabRow } from "../../../../ui/widgets/TabRow"
import { heroKey } from "../../../shared/heroKey"
import { GuildEventDefine } from "../GuildDefine"

/** Rows of `Guild_log` about hunts. They have a button that shows the damage ranks. */
const HUNTS = [3, 4]

/** Shows the guild's log. Entries that are newer than the last visit are marked. */
export class GuildLogView extends BaseView {
  #list!: UIList<LogRow>
  #tabs!: TabRow

  override onInit(): void {
    this.#list = this.addList("log/scroll", LogRow)
    this.#tabs = new TabRow(this, "tabs/item", [1, 2], tab => this.#turnTo(tab))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GuildEventDefine.GUILD_LOG_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    const held = ISN("GuildDataCache").GetLog()
    // Sends the highest id held, for example 12 for the ids 9, 12 and 11. The extra 0 covers an
    // empty log, for which `Math.max` would give -Infinity.
    ISN("GuildControl").send_29_38(Math.max(0, ...held.map(({ guild_log_id }) => guild_log_id)))
    this.#turnTo(1)
  }

  override onBeforeClose(): void {
    // Takes the first entry as the newest, so the cache must hold the log newest first. Storing
    // the time only now keeps the marks in place during the whole visit. An empty log leaves the
    // stored time as it was.
    const [newest] = ISN("GuildDataCache").GetLog()
    if (newest) StorageUtil.set(seenKey(), newest.log_time)
  }

  #turnTo(tab: number): void {
    // The tab must be chosen first, because `#show` filters by the current tab.
    this.#tabs.choose(tab)
    this.#show()
    this.#list.toStart()
  }

  #show(): void {
    // Tabs count from 1 but the types in the table from 0: tab 1 shows type 0, tab 2 type 1.
    // Entries whose type isn't in the table appear under neither.
    const lines = ISN("GuildDataCache")
      .GetLog()
      .filter(({ type }) => configGuild_log.getDataByKey(type)?.type === this.#tabs.current - 1)
    this.#list.datas = lines
    this.need("log/nodeEmpty").active = !lines.length
  }
}

class LogRow extends ListItem<GuildLogInfo> {
  override onInit(): void {
    this.onClick("end/btnWatch", () => {
      const { boss_replay_id } = this.data
      // An entry without a replay id has no ranks to ask for, so the tap does nothing.
      if (boss_replay_id) ISN("GuildWarControl").reqGuildBossRankInfo(boss_replay_id, 1)
    })
  }

  override onRender({ type, str_list, log_time }: GuildLogInfo): void {
    const words = str_list.map(StringUtil.asRichText)
    this.need("txtDesc", RichText).text = format(configGuild_log.getDataByKey(type)?.desc ?? "", ...words)
    this.need("end/txtTime", Label).text = TimeUtil.getDateDiff(log_time)
    const seen = StorageUtil.get(seenKey(), false)
    // Without a stored time, as on the first visit, every entry counts as new.
    this.need("imgNew").active = !seen || log_time > Number(seen)
    this.need("end/btnWatch").active = HUNTS.includes(type)
  }
}

/** The storage key of the newest entry's time at the last visit. */
function seenKey(): string {
  return heroKey("guildLogLastTime")
}
