import { Texts } from "../../../../../build/generated/texts"
import { tip } from "../../../../ui/text/tip"

/** Opens the card of a guild in a rank list. For the player's own guild it only shows a tip. */
export function openGuild(id: number): void {
  if (id === ISN("RoleDataCache").GetGuildId()) tip(Texts.OwnGuild)
  else ISN("GuildControl").send_29_1(id)
}
