import { gameServers } from "./http/loginCentre"
import type { SavedRole } from "./Store"

const names = ["Maple", "Clover", "Juniper", "Basil", "Wren", "Hazel", "Rowan", "Poppy", "Sorrel", "Linden"]

/** An account's next character, as it begins. */
export function newHero(uid: string, now: number): Omit<SavedRole, "role_id"> {
  const sum = [...uid].reduce((hash, c) => (hash * 33 + c.charCodeAt(0)) % 100_000, 5381)
  const server = gameServers[0]!
  return {
    uid,
    server_id: Number(server.id),
    serv_name: server.name,
    name: `${names[sum % names.length]} ${(sum % 900) + 100}`,
    level: 1,
    created: now,
    last_login_time: 0,
    day: 0,
    goods: {},
    data: {},
  }
}
