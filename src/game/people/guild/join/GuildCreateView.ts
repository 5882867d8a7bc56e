import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { GuildEventDefine } from "../GuildDefine"
import { GuildPinItem } from "../public/GuildPinItem"
import { GuildTextDialog } from "../public/GuildTextDialog"

const [, LONGEST] = ConfigGlobal.guild_name_length

/** Asks for the name of a new guild, and founds it. */
export class GuildCreateView extends GuildTextDialog {
  protected override limitNum = LONGEST
  protected override readonly cost = ConfigGlobal.create_guild_cost[0]
  #flag!: GuildPinItem

  override onInit(): void {
    super.onInit()
    this.#flag = new GuildPinItem(this, this.need("pin/GuildPinItem"))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    // A guild may accept the player while the dialog is open.
    this.addEvent(GuildEventDefine.GUILD_INFO_UPDATE, () => this.close())
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.#flag.SetItem()
  }

  protected override current(): string {
    return ""
  }

  protected override senderNow(): (name: string) => void {
    return name => ISN("GuildControl").send_29_2(name)
  }
}
