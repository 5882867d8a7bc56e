import { md5 } from "../../src/base/md5"
import { tie } from "../features/sharing"
import type { World } from "../World"
import { json, type Reply } from "./reply"

/** The publisher tells that a guest's account has an owner now. */
export function tieAccount(world: World, body: string): Reply {
  const { uid, sign } = JSON.parse(body)
  const isKnown = sign === md5([uid, "publisher"].join())
  if (!isKnown) return { status: 403 }
  for (const saved of world.store.rolesOf(uid)) tie(world.player(saved))
  return json({ code: 0 })
}
