import type { WarServer } from "../../../../../build/generated/messages"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { LoginDataCache } from "../../../../net/login/LoginDataCache"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { GuildPinItem } from "../../guild/public/GuildPinItem"

/** Returns the servers by rank. Servers without a rank come last. */
export function sortByRank<T extends Pick<WarServer, "rank" | "serv_id">>(servers: readonly T[]): T[] {
  const rankOf = ({ rank }: T) => rank || Number.POSITIVE_INFINITY
  return [...servers].sort((a, b) => (rankOf(a) === rankOf(b) ? 0 : rankOf(a) - rankOf(b)) || a.serv_id - b.serv_id)
}

/** Fills `Banner` nodes with one server each, and hides the remaining nodes. */
export function showBanners(view: BaseView, nodes: readonly Node[], servers: readonly WarServer[]): void {
  for (const [i, node] of nodes.entries()) {
    const server = servers[i]
    node.active = !!server
    if (!server) continue
    const { serv_id, guild_flag, point, holy_num } = server
    new GuildPinItem(view, need(node, "flag/GuildPinItem")).SetItem(guild_flag)
    need(node, "txtServer", Label).text = `[s${serv_id}]`
    if (!node.find("war")) {
      need(node, "txtName", Label).text = serverName(serv_id)
      continue
    }
    need(node, "war/txtScore", Label).text = StringUtil.GetNumString(point)
    for (const [j, mark] of need(node, "war/holy").children.entries()) mark.active = j < holy_num
  }
}

/** Returns the name of a server, or "" if the list of servers lacks it. */
export function serverName(server: number): string {
  return IS(LoginDataCache).serverList.find(({ id }) => Number(id) === server)?.name ?? ""
}
