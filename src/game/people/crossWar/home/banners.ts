import type { WarServer } from "../../../../../build/generated/messages"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { LoginDataCache } from "../../../../net/login/LoginDataCache"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { GuildPinItem } from "../../guild/public/GuildPinItem"

/** The best first; those without a place yet come last. */
export function inOrder(servers: readonly WarServer[]): WarServer[] {
  const place = ({ rank }: WarServer) => rank || Number.POSITIVE_INFINITY
  return [...servers].sort((a, b) => (place(a) === place(b) ? 0 : place(a) - place(b)) || a.serv_id - b.serv_id)
}

/** Fills the kit of `Banner`, one a realm. */
export function showBanners(view: BaseView, nodes: readonly Node[], servers: readonly WarServer[]): void {
  for (const [i, node] of nodes.entries()) {
    const server = servers[i]
    node.active = !!server
    if (!server) continue
    const { serv_id, guild_flag, point, holy_num } = server
    new GuildPinItem(view, need(node, "flag/GuildPinItem")).SetItem(guild_flag)
    need(node, "txtServer", Label).text = `[s${serv_id}]`
    if (!node.find("war")) {
      need(node, "txtName", Label).text = nameOf(serv_id)
      continue
    }
    need(node, "war/txtScore", Label).text = StringUtil.GetNumString(point)
    for (const [j, mark] of need(node, "war/holy").children.entries()) mark.active = j < holy_num
  }
}

function nameOf(realm: number): string {
  return IS(LoginDataCache).serverList.find(({ id }) => Number(id) === realm)?.name ?? ""
}
