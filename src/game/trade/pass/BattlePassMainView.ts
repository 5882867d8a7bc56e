import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { BattlePassDefine, type PassInfo, passLook, passRow } from "./BattlePassDefine"

/** Height of a row with its gap. */
const ROW = 162
/** Height of the space around the rows. */
const MARGIN = 24
/** The list scrolls if there are more rows. */
const MOST_ROWS = 5

/** The looks of the passes of events, by the column `name`: those of the event's own screens. */
const eventLooks: Readonly<Record<string, string>> = {
  autumn: "coral",
  childhood: "blue",
  frog: "go",
  halloween: "orange",
  robcase: "violet",
  sakura: "pink",
  school: "teal",
  valentine: "danger",
}

class PassRow extends ListItem<PassInfo> {
  override onRender({ id }: PassInfo): void {
    const sprite = this.need("imgPass", Sprite)
    const look = passLook(id)
    this.view.loadIcon(sprite, "icon_zl", look?.main_img ?? "")
    if (!look) sprite.picture = `kit/token-108/${eventLooks[passRow(id)?.name ?? ""] ?? "sky"}/ticket`
    this.need("txtName", Label).text = GetLanguage(passRow(id)?.language_id ?? 0)
    this.need("red").active = ISN("BattlePassDataCache").hasRed(id)
  }

  override onTap(): void {
    uiMgr.openView("BattlePassView", this.data.id)
  }
}

/** Lists all running passes. */
export class BattlePassMainView extends BaseView {
  #list!: UIList<PassRow>

  override onInit(): void {
    this.#list = this.addList("root/passes/scroll", PassRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(BattlePassDefine.BATTLE_PASS_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const passes = ISN("BattlePassDataCache").getPassInfoList()
    this.need("root/passes").height = MARGIN + ROW * Math.min(passes.length, MOST_ROWS)
    this.#list.datas = passes
  }
}
