import type { RoleRedPointSystemEnum } from "../../../config/contract/character"
import { countReds } from "../../../ui/red/countRed"
import type { PanelTabType } from "../../../ui/view/PanelTabType"

/** Registers the red dots of a log's tabs. The server counts new entries per page, and numbers the pages from 1. */
export function countLogReds(view: string, system: RoleRedPointSystemEnum, tabs: readonly PanelTabType[]): void {
  countReds(
    () => tabs,
    tab => `${view}/tab-${tab}`,
    tab => ISN("RoleDataCache").getRedNumByModule(system, tabs.indexOf(tab) + 1),
  )
}
