import { Texts } from "../../../../build/generated/texts"
import type { Row } from "../../../config/Tables"
import { tip } from "../../../ui/text/tip"

/** Screens that show what a guild has. */
const ofGuilds: readonly string[] = ["GuildDonateView", "GuildStoreView", "SingleEnterView"]

/** Whether the function is open that a way leads to. */
export function isSourceOpen({ newopen_func }: Row<"Goods_source">, tellsWhy = false): boolean {
  return !newopen_func || ISN("RoleDataCache").CheckFuncOpen(newopen_func, tellsWhy)
}

/** Leads to where goods are had or a task is done; says why where that can't be. */
export function followSource(source: Row<"Goods_source">): boolean {
  const { view, openArgs } = source
  if (!isSourceOpen(source, true)) return false
  if (ofGuilds.includes(view) && !ISN("RoleDataCache").HasGuild()) {
    tip(Texts.NoGuildYet)
    return false
  }
  const [tab, subTab, extra] = openArgs as [number, number?, (readonly unknown[])?]
  if (view === "MainView") return ISN("MainViewModel").TryJumpToMainViewPanel(tab, subTab, extra)
  // The den asks first how the player has done there.
  if (view === "SingleEnterView") ISN("GuildControl").send_29_21(1)
  else if (view) uiMgr.openNamed(view, ...openArgs)
  return true
}
