import type { Event } from "../../../base/event"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { RoleEventDefine } from "../../hero/role/RoleDefine"
import { GvGEventDefine } from "../../people/guildWar/GvGDefine"
import { CommonEventDefine } from "../../shared/CommonDefine"

interface TabDot {
  readonly tab: PanelTabType
  /** What makes the main screen count again. */
  readonly events: readonly Event[]
  /** What there is to do behind the tab besides what the red dots below its path count. */
  readonly sources: readonly (() => number)[]
}

/** The dots of the bottom tabs that the main screen counts itself. Pets and trials write theirs. */
export const tabDots: readonly TabDot[] = [
  { tab: PanelTabType.Main_Role, events: [CommonEventDefine.UPDATE_MAIN_ROLE_RED_POINT], sources: [] },
  { tab: PanelTabType.Main_Mystery, events: [CommonEventDefine.UPDATE_MAIN_MYSTERY_RED_POINT], sources: [] },
  {
    tab: PanelTabType.Main_Shop,
    events: [CommonEventDefine.UPDATE_MAIN_SHOP_RED_POINT],
    sources: [() => ISN("PayDataCache").GetShopRed()],
  },
  {
    tab: PanelTabType.Main_Guild,
    events: [
      CommonEventDefine.UPDATE_MAIN_GUILD_RED_POINT,
      GvGEventDefine.GVG_INFO_UPDATE,
      GvGEventDefine.GVG_ROAD_INFO_UPDATE,
      RoleEventDefine.ROLE_RED_DETAIL_UPDATE,
    ],
    sources: [() => ISN("GuildDataCache").GetMainRedNum(), () => ISN("GvGDataCache").getGvGRedPoint()],
  },
]
