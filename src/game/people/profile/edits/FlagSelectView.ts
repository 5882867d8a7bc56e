/*
 * Lets the player pick a nation flag from a sorted list and sends the choice for the player or the
 * guild, depending on the owner passed on opening. A tap on a cell calls choose, which stores the
 * flag, fills the list again and updates the preview. Cells read the chosen flag back from the
 * view to mark themselves. Nothing is sent until btnUse is pressed.
 */
import { PlayerAttr } from "../../../../config/contract/character"
import { GuildSetting } from "../../../../config/contract/guild"
import type { Row } from "../../../../config/Tables"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { FlagItem } from "../../../../ui/widgets/FlagItem"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"

/** Whose flag it is. */
export enum FlagOwner {
  Player = 1,
  Guild = 2,
}

/** Selects the flag of the player or the guild. */
export class FlagSelectView extends BaseView {
  declare openArgs: [owner: FlagOwner]
  chosen = 0
  #list!: UIList<FlagCell>
  #preview!: FlagItem

  override onInit(): void {
    this.#preview = new FlagItem(this, this.need("preview/flag"))
    this.#list = this.addList("flags/scroll", FlagCell)
    this.onClick("btnUse", () => this.#use())
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_INFO_UPDATE, this.#showChosen)
  }

  override onAfterOpen(): void {
    // Flag 1 is the fallback for a missing attribute alone; a stored 0 stays 0 and shows the
    // "none" label.
    this.choose(this.#own ?? 1)
  }

  choose(flag: number): void {
    // Must be set before the list is filled, because cells compare their id with it when they
    // render.
    this.chosen = flag
    const order = this.openArgs[0] === FlagOwner.Guild ? "family_rank" : "person_rank"
    // The rows are copied first, as sort works in place and would reorder the shared table. Ranks
    // ascend: 2 comes before 5, since 2 - 5 is negative.
    this.#list.datas = [...configNation_flag.rows].sort((a, b) => a[order] - b[order])
    this.#showChosen()
  }

  get #own(): number | undefined {
    return ISN("RoleDataCache").GetRoleAttr(PlayerAttr.ROLE_ATTR_FLAG)
  }

  #showChosen(): void {
    this.#preview.SetFlag(this.chosen)
    this.need("preview/none").active = !this.chosen
  }

  /**
   * For the player, an unchanged flag sends nothing and leaves the window open. The guild's choice
   * is sent without such a comparison.
   */
  #use(): void {
    const { chosen } = this
    if (this.openArgs[0] === FlagOwner.Guild) ISN("GuildControl").send_29_6(GuildSetting.NationFlag, chosen)
    else if (chosen === this.#own) return
    else roleControl.send_3_22({ kv: [{ k: PlayerAttr.ROLE_ATTR_FLAG, v: chosen }], ks: [] })
    this.close()
  }
}

class FlagCell extends ListItem<Row<"Nation_flag">, FlagSelectView> {
  #flag!: FlagItem

  override onInit(): void {
    this.#flag = new FlagItem(this.view, this.need("flag"))
  }

  override onRender({ id }: Row<"Nation_flag">): void {
    this.#flag.SetFlag(id)
    this.need("imgSelected").active = id === this.view.chosen
  }

  override onTap(): void {
    this.view.choose(this.data.id)
  }
}
