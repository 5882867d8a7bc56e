import { createHash, randomBytes } from "node:crypto"
import type { IncomingMessage } from "node:http"
import { deployment } from "../../src/base/deployment"
import { isName } from "../refuse"
import type { SavedRole } from "../Store"
import type { World } from "../World"
import { json, type Reply } from "./reply"

/** The game servers that players can choose. All of them are this one world, but each hero belongs to one server. */
export const gameServers = [
  { id: "1", name: "Willow Road", game_server: "game1", state: 1 },
  { id: "2", name: "Rosewood", game_server: "game2", state: 1 },
  { id: "3", name: "Paper Harbour", game_server: "game3", state: 2 },
  { id: "4", name: "Inkwell Heights", game_server: "game4", state: 1 },
]

/** Number of the latest login tickets that are kept for each account and for all. Clients reconnect with theirs. */
const MAX_OWN_TICKETS = 10
const MAX_TICKETS = 1000

/** Returns the game server to which a key leads. The default is the first one. */
export function serverOf(gameKey?: string) {
  return gameServers.find(({ game_server }) => game_server === gameKey) ?? gameServers[0]!
}

const inGerman: Readonly<Record<string, string>> = {
  "Willow Road": "Weidenweg",
  Rosewood: "Rosenholz",
  "Paper Harbour": "Papierhafen",
  "Inkwell Heights": "Tintenhöhe",
}

/** Translates the names of the servers. `language` is a code such as "de" or an Accept-Language header. */
function serversIn(language = ""): typeof gameServers {
  if (!language.startsWith("de")) return gameServers
  return gameServers.map(server => ({ ...server, name: inGerman[server.name] ?? server.name }))
}

/** Answers a signed request to the login centre. Returns null for other paths. */
export function answerCentre(
  world: World,
  path: string,
  query: URLSearchParams,
  request: IncomingMessage,
): Reply | null {
  const field = (name: string) => query.get(name) ?? ""
  const signed = (...values: string[]) => field("ticket") === md5(values.join("") + deployment.signingKey)
  switch (path) {
    case "/client/server_list":
      if (!signed(field("plat"), field("time"), field("uid"))) return invalidSignature
      return json({ code: 0, server_list: serversIn(request.headers["accept-language"]) })
    case "/client/role_list":
      if (!signed(field("account_id"), field("plat"), field("time"))) return invalidSignature
      return json({ code: 1, role_list: world.store.rolesOf(field("account_id")).map(entryOf) })
    case "/exe/login_auth":
      if (!signed(field("name"), field("uid"))) return invalidSignature
      return logIn(world, field("uid"), field("name"), request)
    case "/oversea/login_auth": {
      const ext = { username: field("username"), suidSignStr: field("suidSignStr"), suid: field("suid") }
      if (!ext.suid || field("suidSignStr") !== publisherSign(ext.suid, field("timestamp"))) return invalidSignature
      return logIn(world, ext.suid, ext.username, request, serversIn(field("lang")))
    }
  }
  return null
}

/** Returns the public fields of a hero. */
function entryOf({ server_id, role_id, serv_name, level, last_login_time }: SavedRole) {
  return { server_id, role_id, serv_name, level, last_login_time }
}

/** Returns the signature that the simulated publisher adds to its login. */
function publisherSign(account: string, timestamp: string): string {
  return md5(`${account}${timestamp}publisher`)
}

const invalidSignature: Reply = json({ code: 3, msg: "The request's signature is wrong." })

/** With `servers`, the reply contains the server of the account's latest hero. */
function logIn(
  world: World,
  uid: string,
  uname: string,
  request: IncomingMessage,
  servers?: typeof gameServers,
): Reply {
  const { centreCode, centreMsg } = world.levers
  const time = world.seconds()
  if (centreCode) {
    const maintenance = centreCode === 15 && { maintain_time: time - 600, end_time: time + 3600 }
    return json({ code: centreCode, msg: centreMsg, time, ...maintenance })
  }
  const [latest] = world.store.rolesOf(uid)
  // Heroes of older files can have longer names.
  if (!latest && !isName(uid)) return json({ code: 2, msg: "The name is too long." })
  const token = randomBytes(16).toString("hex")
  world.tickets[token] = uid
  dropOldTickets(world, uid)
  return json({
    code: 0,
    msg: "",
    time,
    uid,
    uname,
    token,
    p_key: 1,
    is_white_ip: 1,
    role_id: latest?.role_id ?? 0,
    scene_id: 1,
    ip: request.socket.remoteAddress ?? "",
    ...(servers && {
      server_list: [servers.find(server => server.id === String(latest?.server_id)) ?? servers[0]],
    }),
  })
}

/** Drops the oldest tickets, but not those of the heroes' last logins: hidden pages can reconnect after days. */
function dropOldTickets({ store, tickets }: World, uid: string): void {
  const latest = new Set(store.roles.map(({ ticket }) => ticket))
  const others = Object.keys(tickets).filter(key => !latest.has(key))
  const own = others.filter(key => tickets[key] === uid)
  for (const key of [...own.slice(0, -MAX_OWN_TICKETS), ...others.slice(0, -MAX_TICKETS)]) delete tickets[key]
}

function md5(text: string): string {
  return createHash("md5").update(text).digest("hex")
}
