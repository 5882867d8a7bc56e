import { md5 } from "../../src/base/md5"
import { linkAccount } from "../features/share"
import type { World } from "../World"
import { json, type Reply } from "./reply"

/** Handles the publisher's report that a guest account was bound. Fails for accounts without heroes. */
export function bindAccount(world: World, body: string): Reply {
  const { uid, sign } = JSON.parse(body)
  const isSigned = sign === md5([uid, "publisher"].join())
  if (!isSigned) return { status: 403 }
  const roles = world.store.rolesOf(uid)
  if (!roles.length) return { status: 404 }
  for (const saved of roles) linkAccount(world.player(saved))
  return json({ code: 0 })
}
