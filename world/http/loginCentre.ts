import { createHash, randomBytes } from "node:crypto"
import type { IncomingMessage } from "node:http"
import { deployment } from "../../src/base/deployment"
import { isHeroName, NO_NAME } from "../../src/base/heroName"
import type { World } from "../World"
import { json, type Reply } from "./reply"

/** The game servers an account can choose from. All lead to this one world; characters belong to their server. */
export const gameServers = [
  { id: "1", name: "Willow Road", game_server: "game1", state: 1 },
  { id: "2", name: "Rosewood", game_server: "game2", state: 1 },
  { id: "3", name: "Paper Harbour", game_server: "game3", state: 2 },
  { id: "4", name: "Inkwell Heights", game_server: "game4", state: 1 },
]

/** Signed requests about accounts, or null when the path is not the centre's. */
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
      if (!signed(field("plat"), field("time"), field("uid"))) return refused
      return json({ code: 0, server_list: gameServers })
    case "/client/role_list":
      if (!signed(field("account_id"), field("plat"), field("time"))) return refused
      return json({ code: 1, role_list: world.store.rolesOf(field("account_id")) })
    case "/exe/login_auth":
      if (!signed(field("name"), field("uid"))) return refused
      if (!isHeroName(field("uid")) && !world.store.rolesOf(field("uid")).length) return nameless
      return logIn(world, field("uid"), field("name"), false, request)
    case "/oversea/login_auth": {
      const ext = { username: field("username"), suidSignStr: field("suidSignStr"), suid: field("suid") }
      if (!ext.suid || field("suidSignStr") !== publisherSign(ext.suid, field("timestamp"))) return refused
      return logIn(world, ext.suid, ext.username, true, request)
    }
  }
  return null
}

/** What the publisher's own login hands out, and the centre checks. */
function publisherSign(account: string, timestamp: string): string {
  return md5(`${account}${timestamp}publisher`)
}

/** Heroes are called like their accounts. The client has words of its own for it. */
const nameless: Reply = json({ code: NO_NAME, msg: "This can't be a name." })
const refused: Reply = json({ code: 3, msg: "The request's signature is wrong." })

function logIn(world: World, uid: string, uname: string, withServers: boolean, request: IncomingMessage): Reply {
  const { centreCode, centreMsg } = world.levers
  const time = world.seconds()
  if (centreCode) {
    const maintenance = centreCode === 15 && { maintain_time: time - 600, end_time: time + 3600 }
    return json({ code: centreCode, msg: centreMsg, time, ...maintenance })
  }
  const token = randomBytes(16).toString("hex")
  world.tickets[token] = uid
  const [latest] = world.store.rolesOf(uid)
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
    ...(withServers && {
      server_list: [gameServers.find(server => server.id === String(latest?.server_id)) ?? gameServers[0]],
    }),
  })
}

function md5(text: string): string {
  return createHash("md5").update(text).digest("hex")
}
