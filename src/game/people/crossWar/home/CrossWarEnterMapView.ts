/*
 * Fills the window with the row of configScene whose key is openArgs[0], and on a tap of the
 * button moves the player to that map. The entry sends its requests, closes the war's overview
 * windows and itself, and then opens the scene view.
 */
import { Texts } from "../../../../../build/generated/texts"
import { MapExit } from "../../../../config/contract/realmWar"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { BaseView } from "../../../../ui/view/BaseView"

/** Describes a map and lets the player enter it. */
export class CrossWarEnterMapView extends BaseView {
  declare openArgs: [scene: number]
  override poolTime = 3000
  readonly #war = ISN("CrossWarDataCache")

  override onInit(): void {
    this.onClick("btnEnter", () => this.#enter())
  }

  override onAfterOpen(): void {
    const row = configScene.getDataByKey(this.openArgs[0])
    // Without a row the labels and the picture stay as they were.
    if (!row) return
    this.need("imgTitle/txtTitle", Label).text = row.name
    this.need("txtDesc", Label).text = row.desc
    // The numbers of row.level are spread into the text's arguments, so [20, 40] is passed as 20
    // and 40.
    this.need("txtLevel", Label).text = textWith(Texts.RealmLevels, ...row.level)
    this.loadIcon(this.need("show/imgLand", Sprite), "cross_warmap", row.picture)
  }

  #enter(): void {
    const [scene] = this.openArgs
    ISN("CrossWarControl").reqHolyOpen()
    ISN("CrossWarSceneControl").leaveScene(MapExit.LandingMap, false)
    // The transfer request follows the call that leaves the current scene. A missing position
    // falls back to the origin.
    ISN("CrossWarControl").reqCrossWarSceneTransfer(scene, this.#war.pos ?? { x: 0, y: 0 })
    for (const view of ["CrossWarMapOverView", "CrossWarView"] as const) uiMgr.close(view)
    this.close()
    uiMgr.openView("CrosswarMapSceneView", ISN("CrossWarSceneDataCache").currenSceneType)
  }
}
