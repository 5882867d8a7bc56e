import type { Row } from "../../../../config/Tables"
import { LoginDataCache, type RoleEntry, type ServerEntry } from "../../../../net/login/LoginDataCache"
import type { LoginArea } from "../../../../net/login/LoginDefine"

type Range = Row<"Sever_list">

/** The areas, and the groups of servers in each. A group is a `type` of `Sever_list` with its label. */
export const areas: readonly { name: LoginArea; groups: readonly (readonly [type: number, label: string])[] }[] = [
  {
    name: "mix_us",
    groups: [
      [1, "EST-EN"],
      [2, "EST-ES"],
      [3, "EST-PT"],
    ],
  },
  {
    name: "mix_us2",
    groups: [
      [4, "EU-EN"],
      [5, "EU-DE"],
      [6, "EU-FR"],
      [7, "EU-TR"],
      [8, "EU-RU"],
    ],
  },
]

/** The servers of both areas, and the player's heroes on them. */
export interface ServerLists {
  servers: readonly ServerEntry[]
  roles: readonly RoleEntry[]
}

/**
 * Requests missing lists of servers and the current heroes, then calls `done`. If a request fails, the lists received
 * last are used. Without any, the login code reports it and `done` doesn't run.
 */
export function loadServerLists(done: (lists: ServerLists) => void): void {
  const data = IS(LoginDataCache)
  const hasTwoAreas = loginControl.use2LoginServer()
  if (data.serverList.length) requestSecondServers(false)
  else loginControl.requestServerList(ok => ok && requestSecondServers(true))

  /** `isNew`: the first area's list is new, so that of the second area is requested, too. */
  function requestSecondServers(isNew: boolean): void {
    if (!hasTwoAreas || (!isNew && data.serverList2.length)) requestRoles()
    else
      loginControl.requestServer2ListUrl(hasUrl => {
        if (hasUrl) loginControl.requestServerList2(ok => ok && requestRoles())
      })
  }

  function requestRoles(): void {
    loginControl.RequestRoleList(data.plat, data.uid, ok => (ok || data.roleList.length) && requestSecondRoles())
  }

  function requestSecondRoles(): void {
    if (!hasTwoAreas) finish()
    else loginControl.RequestRoleList2(data.plat, data.uid, ok => (ok || data.roleList2.length) && finish())
  }

  function finish(): void {
    // Areas with the same login centre have the same lists.
    const differ = hasTwoAreas && data.centerServer2 !== data.centerServer
    done({
      servers: [...data.serverList, ...(differ ? data.serverList2 : [])],
      roles: [...data.roleList, ...(differ ? data.roleList2 : [])],
    })
  }
}

export function isIn({ sever_id: [first, last] }: Range, server: number | string): boolean {
  return Number(server) >= first && Number(server) <= last
}

/** Returns the player's heroes in an area, the last played first. */
export function heroesIn({ roles }: ServerLists, area: LoginArea): RoleEntry[] {
  const ranges = configSever_list.rows.filter(({ plat }) => plat === area)
  return roles
    .filter(({ server_id }) => ranges.some(range => isIn(range, server_id)))
    .sort((a, b) => (b.last_login_time ?? 0) - (a.last_login_time ?? 0))
}

/** Returns the ranges of a group that contain servers, the newest first. */
export function rangesOf({ servers }: ServerLists, group: number): Range[] {
  return configSever_list.rows
    .filter(range => range.type === group && servers.some(({ id }) => isIn(range, id)))
    .sort((a, b) => b.id - a.id)
}

/** Returns the servers of a range, the newest first. The list is empty if the range belongs to another area. */
export function serversIn({ servers }: ServerLists, range: Range, area: LoginArea): ServerEntry[] {
  if (range.plat !== area) return []
  return servers.filter(({ id }) => isIn(range, id)).sort((a, b) => Number(b.id) - Number(a.id))
}
