import type { GuildHelpInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ALL_REQUESTS, HelpList, HelpType } from "../../../../config/contract/guild"
import { Button } from "../../../../engine/components/Button"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import type { Tween } from "../../../../ui/tween/Tween"
import { BaseView } from "../../../../ui/view/BaseView"
import { showHead } from "../../../shared/widgets/heads"
import { GuildEventDefine } from "../GuildDefine"

/** Background and texts of a row by type of request. */
const kinds: Readonly<Record<number, { picture: string; texts: readonly Texts[] }>> = {
  [HelpType.Box]: {
    picture: "jiazu_ui_shendengbg",
    texts: [Texts.WhoCanHelp, Texts.BoxIsBeingImproved, Texts.HelpersSpeedItUp],
  },
  [HelpType.Science]: {
    picture: "jiazu_ui_kejibg",
    texts: [Texts.WhoWillStudy, Texts.DiscoveriesTakeTime, Texts.HelpersSpeedItUp],
  },
  [HelpType.Farm]: {
    picture: "jiazu_ui_zhuangyuan",
    texts: [Texts.WhoCanHelp, Texts.BuildingOnMyFarm, Texts.HelpersSpeedItUp],
  },
}
/** Distance by which a row slides away, in widths of the row. */
const AWAY = 1.1
/** Seconds in which a row slides away. */
const SECONDS = 0.15

/** Lists the help requests of other members. */
export class GuildHelpView extends BaseView {
  #list!: UIList<HelpRow>

  override onInit(): void {
    this.#list = this.addList("requests/scroll", HelpRow)
    this.onClick("btnHelp", () => {
      if (!this.need("requests/nodeEmpty").active) ISN("GuildControl").send_29_30(ALL_REQUESTS)
    })
  }

  override registerUpdateHandler(): void {
    for (const event of [GuildEventDefine.GUILD_HELP_UPDATE, GuildEventDefine.GUILD_INFO_UPDATE])
      this.addEvent(event, this.#show)
  }

  override onAfterOpen(): void {
    ISN("GuildControl").send_29_28(HelpList.Guild)
    this.#show()
  }

  #show(): void {
    const requests = ISN("GuildDataCache").openHelps()
    this.#list.datas = requests
    this.need("requests/nodeEmpty").active = !requests.length
    this.need("btnHelp", Button).grey = !requests.length
  }
}

class HelpRow extends ListItem<GuildHelpInfo> {
  #slide: { id: number; tween: Tween } | undefined

  override onInit(): void {
    this.onClick("paper/btnHelp", () => this.#help())
  }

  override onRender({ type, name, head }: GuildHelpInfo): void {
    const { picture = "", texts = [] } = kinds[type] ?? {}
    this.need("paper").x = 0
    // On right-to-left screens, the sign in the picture must be on the side of the button, not of the head.
    this.view.loadIcon(this.need("paper/img", Sprite), "guild_help", picture, sprite => {
      sprite.mirrored = false
    })
    for (const [i, text] of texts.entries()) this.need(`paper/txt${i + 1}`, Label).text = GetLanguage_UI(text)
    this.need("paper/txtName", Label).text = name
    showHead(this.view, this.need("paper/head"), head)
  }

  /** Slides the row away, then sends the help. A second tap restarts the slide from the row's position. */
  #help(): void {
    const { id } = this.data
    const paper = this.need("paper")
    if (this.#slide?.id === id) this.#slide.tween.stop()
    const tween = this.view
      .addTween(paper.x, -AWAY * paper.width, SECONDS, (_, x) => {
        if (this.data.id === id) paper.x = x
      })
      .call(() => ISN("GuildControl").send_29_30(id))
      .start()
    this.#slide = { id, tween }
  }
}
