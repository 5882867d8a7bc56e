import { Texts } from "../../../../build/generated/texts"
import { GuildRank } from "../../../config/contract/guild"
import type { Row } from "../../../config/Tables"
import { tip } from "../../../ui/text/tip"

/** Views that only guild members can open. */
const guildViews: readonly string[] = ["GuildDonateView", "GuildStoreView", "SingleEnterView"]

/** Whether the function to which a source leads is open. `showsReason` shows what it still needs. */
export function isSourceOpen({ newopen_func }: Row<"Goods_source">, showsReason = false): boolean {
  return !newopen_func || ISN("RoleDataCache").CheckFuncOpen(newopen_func, showsReason)
}

/** Opens the screen of a goods source or task. Returns false, and shows the reason, if that isn't possible. */
export function followSource(source: Row<"Goods_source">): boolean {
  const { view, openArgs } = source
  if (!isSourceOpen(source, true)) return false
  if (guildViews.includes(view) && !ISN("RoleDataCache").HasGuild()) {
    tip(Texts.NoGuildYet)
    return false
  }
  const [tab, subTab, extra] = openArgs as [number, number?, (readonly unknown[])?]
  if (view === "MainView") return ISN("MainViewModel").TryJumpToMainViewPanel(tab, subTab, extra)
  // The den opens with the reply, which holds the player's results.
  if (view === "SingleEnterView") ISN("GuildControl").send_29_21(GuildRank.Solo)
  else if (view) uiMgr.openNamed(view, ...openArgs)
  return true
}
