import { ConfigGlobal } from "../src/config/ConfigGlobal"
import { isHeroName } from "./heroName"
import { serverOf } from "./http/loginCentre"
import { sumOf } from "./pairs"
import type { SavedRole } from "./Store"

const names = ["Maple", "Clover", "Juniper", "Basil", "Wren", "Hazel", "Rowan", "Poppy", "Sorrel", "Linden"]

/** Returns the account's name if it is a valid hero name, else a generated one. */
function nameOf(uid: string): string {
  if (isHeroName(uid)) return uid.charAt(0).toUpperCase() + uid.slice(1)
  const sum = [...uid].reduce((hash, c) => (hash * 33 + c.charCodeAt(0)) % 100_000, 5381)
  return `${names[sum % names.length]} ${(sum % 900) + 100}`
}

/** Returns the saved data of a new character. `gameKey` names its game server. */
export function newHero(uid: string, now: number, gameKey?: string): Omit<SavedRole, "role_id"> {
  const server = serverOf(gameKey)
  return {
    uid,
    server_id: Number(server.id),
    serv_name: server.name,
    name: nameOf(uid),
    level: 1,
    created: now,
    last_login_time: 0,
    last_seen: 0,
    day: 0,
    goods: Object.fromEntries(sumOf(ConfigGlobal.initial_goods)),
    data: {},
  }
}
