/*
 * Registers, as a side effect of being imported, functions that count the main screen's red dots
 * from the features' caches.
 */
import { OpenFunction } from "../../../config/contract/functions"
import { countRed } from "../../../ui/red/countRed"
import { carnivalEvents, redOfIcon } from "./EventIcons"

/** Red dots of the main screen that sum up several features. */

countRed("MainView/rest", () => ISN("IdleControl").hasOfflineReward)
countRed("MainView/tab-5", () => ISN("PayDataCache").GetShopRed(), OpenFunction.FUNC_MALL)
countRed(
  "MainView/tab-6",
  () => ISN("GuildDataCache").GetMainRedNum() + ISN("GvGDataCache").getGvGRedPoint(),
  OpenFunction.FUNC_GUILD,
)
countRed("MainMenu", () => ISN("MainViewModel").GetMenuRed())
// Counts the events that have a red dot, not their dots: totals of 3, 0 and 1 give 2.
countRed("MainCarnival", () => carnivalEvents().filter(id => ISN("RedPointMgr").getTotal(redOfIcon(id)) > 0).length)
countRed("MainPasses", () => ISN("BattlePassDataCache").getMainRed())
// While `MainView` isn't open there are no columns to ask, and the count is 0.
for (const side of ["left", "right"] as const)
  countRed(`MainFold/${side}`, () => uiMgr.getOpenView("MainView")?.columns[side].redsInSheet ?? 0)
