/*
 * Lists the rows of configGamecentre by their order and opens the chosen one. A tap on a row that
 * smallGames contains starts that game through openAs; another row goes to GameCenterVideoView
 * with its id. The list stays open after the tap and closes, together with MenuView, when a
 * ViewOpen event names a game's view.
 */
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { smallGames } from "./smallGames"

const ATLAS = "game_center"

/** The list of small games. */
export class GameCenterView extends BaseView {
  #list!: UIList<GameRow>

  override onInit(): void {
    this.#list = this.addList("scroll", GameRow)
    if (!ISN("GameCenterModel").statusList) ISN("GameCenterControl").reqRewardInfo()
  }

  override registerUpdateHandler(): void {
    this.addEvent(ViewEvent.ViewOpen, this.#closeForGame)
  }

  override onAfterOpen(): void {
    // Sorts a copy, because sort works in place and would reorder the shared config rows.
    this.#list.datas = [...configGamecentre.rows].sort((a, b) => a.order - b.order)
  }

  /** Closes the list when a game has opened. While a game is downloading, the player can choose another one. */
  #closeForGame(view: string): void {
    // The first element of opening is the view's name, so the opening of a video or of another
    // window leaves the list as it is.
    if (!smallGames.some(({ opening }) => opening[0] === view)) return
    uiMgr.close("MenuView")
    this.close()
  }
}

class GameRow extends ListItem<Row<"Gamecentre">, GameCenterView> {
  override onRender({ name, background, icon }: Row<"Gamecentre">): void {
    this.need("card/txtName", Label).text = name
    this.view.loadIcon(this.need("card/background/picture", Sprite), ATLAS, background)
    this.view.loadIcon(this.need("card/imgIcon", Sprite), ATLAS, icon)
  }

  override onTap(): void {
    const { id } = this.data
    // Cancels an earlier choice that is still downloading.
    for (const other of smallGames) if (other.id !== id) uiMgr.close(other.opening[0])
    const game = smallGames.find(game => game.id === id)
    if (game) uiMgr.openAs(game.opening)
    else uiMgr.openView("GameCenterVideoView", id)
  }
}
