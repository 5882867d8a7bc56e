import type { Node } from "../../../engine/Node"
import { countReds } from "../../../ui/red/countRed"
import { BaseTabView } from "../../../ui/view/BaseTabView"
import type { PanelTabType } from "../../../ui/view/PanelTabType"
import type { RoleRedPointSystemEnum } from "../../hero/role/RoleDefine"

/** A `LogPanel`. */
export abstract class LogView extends BaseTabView {
  protected override placeOf(): Node {
    return this.need("container")
  }
}

/** The server counts what is new on each page, from 1 on. */
export function countLogReds(view: string, system: RoleRedPointSystemEnum, tabs: readonly PanelTabType[]): void {
  countReds(
    () => tabs,
    tab => `${view}/tab-${tab}`,
    tab => ISN("RoleDataCache").getRedNumByModule(system, tabs.indexOf(tab) + 1),
  )
}
