/*
 * Lists the running passes from the data cache and opens the screen of the one that is tapped. The
 * view hands the cache's list to its rows and fits the height of the well to their number. Each
 * row finds its look and its target by the table row of its pass, so a pass only needs its id
 * here.
 */
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import type { ViewTaking } from "../../../ui/view/enterViews"
import { BattlePassDefine, type PassInfo, passLook, passRow } from "./BattlePassDefine"

/** Height of a row with its gap. */
const ROW = 162
/** Height of the space around the rows. */
const MARGIN = 24
/** The list scrolls if there are more rows. */
const MOST_ROWS = 5

/** The colours and the pass screens of events, by the column `name` of the pass. */
const eventPasses: Readonly<Record<string, readonly [colour: string, screen: ViewTaking]>> = {
  autumn: ["coral", "ActivityAutumnPassView"],
  childhood: ["blue", "ActivityChildhoodPassView"],
  frog: ["go", "ActivityFrogPassView"],
  halloween: ["orange", "ActivityHalloweenPassView"],
  mining: ["sky", "ActivityMiningPassView"],
  robcase: ["violet", "RobCasePassView"],
  sakura: ["pink", "ActivitySakuraPassView"],
  school: ["teal", "ActivitySchoolPassView"],
  valentine: ["danger", "ActivityValentinePassView"],
}

/**
 * Undefined for a pass that isn't in the list above. The callers then fall back to the sky colour
 * and to `BattlePassView`.
 */
const eventPassOf = (pass: number) => eventPasses[passRow(pass)?.name ?? ""]

class PassRow extends ListItem<PassInfo> {
  override onRender({ id }: PassInfo): void {
    const sprite = this.need("imgPass", Sprite)
    const look = passLook(id)
    const [colour = "sky"] = eventPassOf(id) ?? []
    this.view.loadIcon(sprite, "icon_zl", look?.main_img ?? "")
    // Without a look there is no frame in the atlas, so the row shows a ticket in the event's
    // colour, drawn at the 108 of the sprite.
    if (!look) sprite.picture = `kit/token-108/${colour}/ticket`
    this.need("txtName", Label).text = GetLanguage(passRow(id)?.language_id ?? 0)
    this.need("red").active = ISN("BattlePassDataCache").hasRed(id)
  }

  override onTap(): void {
    const { id } = this.data
    // Screens of events are opened by name alone, while the common view needs the id to know which
    // pass to show.
    uiMgr.openAs(eventPassOf(id)?.[1] ?? ["BattlePassView", id])
  }
}

/** Lists all running passes. */
export class BattlePassMainView extends BaseView {
  #list!: UIList<PassRow>

  override onInit(): void {
    this.#list = this.addList("root/passes/scroll", PassRow)
  }

  override registerUpdateHandler(): void {
    // This one event is enough for the red marks too, as it follows the more specific events of a
    // change.
    this.addEvent(BattlePassDefine.BATTLE_PASS_INFO_UPDATE, this.#show)
  }

  override onAfterOpen(): void {
    this.#show()
  }

  #show(): void {
    const passes = ISN("BattlePassDataCache").getPassInfoList()
    // One pass gives 24 + 162 = 186. Five or more give 834, and the list scrolls inside that
    // height.
    this.need("root/passes").height = MARGIN + ROW * Math.min(passes.length, MOST_ROWS)
    this.#list.datas = passes
  }
}
