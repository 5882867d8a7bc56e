import type { RoleRedPointSystemEnum } from "../../../config/contract/character"
import type { Node } from "../../../engine/Node"
import { countReds } from "../../../ui/red/countRed"
import { BaseTabView } from "../../../ui/view/BaseTabView"
import type { PanelTabType } from "../../../ui/view/PanelTabType"

/** A log with tabs. Its prefab is a `LogPanel`. */
export abstract class LogView extends BaseTabView {
  protected override containerOf(): Node {
    return this.need("container")
  }
}

/** Registers the red dots of a log's tabs. The server counts new entries per page, and numbers the pages from 1. */
export function countLogReds(view: string, system: RoleRedPointSystemEnum, tabs: readonly PanelTabType[]): void {
  countReds(
    () => tabs,
    tab => `${view}/tab-${tab}`,
    tab => ISN("RoleDataCache").getRedNumByModule(system, tabs.indexOf(tab) + 1),
  )
}
