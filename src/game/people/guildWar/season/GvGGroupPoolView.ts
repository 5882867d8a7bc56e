/*
 * Shows the guilds of one league, chosen by tab. Choosing a league marks its tab, shows its badge
 * and sends a request; the answer comes back as an event and fills the list and the count. The
 * chosen tab is the only link between the two, so answers are checked against it.
 */
import type { GvGGuild } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { StringUtil } from "../../../../core/util/StringUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import type { TabRow } from "../../../../ui/widgets/TabRow"
import { GuildPinItem } from "../../guild/public/GuildPinItem"
import { GvGEventDefine } from "../GvGDefine"
import { showLeague } from "../league"
import { leagueTabs } from "../leagueTabs"

class GuildRow extends ListItem<GvGGuild> {
  #flag!: GuildPinItem

  override onInit(): void {
    this.#flag = new GuildPinItem(this.view, this.need("flag/GuildPinItem"))
  }

  /**
   * Fills the row anew for its guild. The pin made in `onInit` is kept and only given another
   * flag.
   */
  override onRender({ guild_name, guild_flag, serv_id, power }: GvGGuild): void {
    this.#flag.SetItem(guild_flag)
    this.need("txtName", Label).text = guild_name
    this.need("txtServer", Label).text = `[s${serv_id}]`
    this.need("txtPower", Label).text = GetLanguage_UI(Texts.PowerOfFighter) + StringUtil.GetNumString(power)
  }
}

/** The guilds of each league. */
export class GvGGroupPoolView extends BaseView {
  #leagues!: TabRow
  #list!: UIList<GuildRow>

  override onInit(): void {
    this.#list = this.addList("scroll", GuildRow)
    this.#leagues = leagueTabs(this, "tabs", league => this.#choose(league))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GvGEventDefine.GVG_RANK_LIST_BACK, ({ ranking, num, rank_list }) => {
      // Whoever switches tabs quickly gets several answers. One for a league that is no longer
      // chosen is dropped, or it would fill the list under the wrong tab.
      if (ranking !== this.#leagues.current) return
      this.#list.datas = [...rank_list]
      this.need("nodeEmpty").active = !rank_list.length
      this.need("txtCount", Label).text = textWith(Texts.Guilds, num)
    })
  }

  override onAfterOpen(): void {
    this.#list.datas = []
    // A `curRanking` of 0 opens the first league.
    this.#choose(ISN("GvGDataCache").curRanking || 1)
  }

  #choose(league: number): void {
    this.#leagues.choose(league)
    // Hidden until the answer is there, since only then is it known whether the league is empty.
    this.need("nodeEmpty").active = false
    showLeague(this, this.need("league"), league)
    ISN("GvGControl").reqGvGRankList(league)
  }
}
