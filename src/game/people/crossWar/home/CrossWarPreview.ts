/*
 * Shows the servers of a war round on banners and remembers that this round was announced. The
 * banners are drawn on opening and again when the war info changes, and the button opens the war
 * and closes this view.
 */
import { StorageUtil } from "../../../../core/util/StorageUtil"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ViewType } from "../../../../ui/view/ViewDefine"
import { CrossWarEventDefine, previewSeen } from "../CrossWarDefine"
import { showBanners } from "./banners"

/** Announces a new war and its servers. */
export class CrossWarPreview extends BaseView {
  declare openArgs: [round: number]
  override viewType = ViewType.TopView
  override poolTime = 3000

  override onInit(): void {
    this.onClick("btnGo", () => {
      ISN("CrossWarControl").open()
      this.close()
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(CrossWarEventDefine.CROSS_WAR_INFO_CHANGE, this.#show)
  }

  override onAfterOpen(): void {
    // Stored on opening, so the round counts as seen however the view is closed.
    StorageUtil.set(previewSeen(), this.openArgs[0])
    this.#show()
  }

  #show(): void {
    const servers = [...ISN("CrossWarDataCache").server_list].sort((a, b) => a.rank - b.rank)
    const nodes = this.need("servers").children
    showBanners(this, nodes, servers)
    // Must follow showBanners, whose "[s12]" this replaces with "s12". The slice keeps the index
    // within the nodes if there are more servers than banners.
    for (const [i, { serv_id }] of servers.slice(0, nodes.length).entries())
      need(nodes[i]!, "txtServer", Label).text = `s${serv_id}`
  }
}
