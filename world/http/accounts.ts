import { md5 } from "../../src/base/md5"
import { tie } from "../features/share"
import type { World } from "../World"
import { json, type Reply } from "./reply"

/** The publisher reports that a guest's account has an owner now. An account without heroes is refused. */
export function tieAccount(world: World, body: string): Reply {
  const { uid, sign } = JSON.parse(body)
  const isKnown = sign === md5([uid, "publisher"].join())
  if (!isKnown) return { status: 403 }
  const roles = world.store.rolesOf(uid)
  if (!roles.length) return { status: 404 }
  for (const saved of roles) tie(world.player(saved))
  return json({ code: 0 })
}
