import { randomBytes } from "node:crypto"
import { deployment } from "../../src/base/deployment"
import { md5 } from "../../src/base/md5"
import type { World } from "../World"
import { albumOf } from "../wedding/album"
import { momentsIn } from "./momentsIn"
import { json, type Reply } from "./reply"

/** Number of uploaded pictures that are kept besides those of heads, profiles and weddings. */
const MAX_OTHERS = 20
const PNG = Buffer.from([137, 80, 78, 71])
/** Names of uploaded pictures, and of pictures that the app has taken. */
const NAME = /^photos\/[\w.@-]{1,80}\.(png|jpg)$/

/** Base64 data by name, the oldest first. */
type Pictures = Record<string, string>

/**
 * Whether an address is a picture of this server. Such addresses are relative, because players reach the server by
 * different ones. Players must not make other clients load foreign addresses.
 */
export function isPicture(address: string): boolean {
  return NAME.test(address)
}

/** Stores and serves uploaded pictures. */
export function answerPictures(world: World, path: string, query: URLSearchParams, body: string): Reply | undefined {
  const pictures = world.store.shared<Pictures>("pictures", () => ({}))
  const kept = pictures[path.slice(1)]
  if (kept) return { status: 200, type: "image/png", body: Buffer.from(kept, "base64") }
  if (path !== "/sdk/game/upload_img") return undefined
  const field = (name: string) => query.get(name) ?? ""
  const isSigned =
    field("sign") === md5(field("client_id") + field("user_id") + field("timestamp") + deployment.signingKey)
  const picture = Buffer.from(new URLSearchParams(body).get(field("file_key")) ?? "", "base64")
  if (!isSigned || !picture.subarray(0, PNG.length).equals(PNG)) return json({ code: 0, msg: "refused" })
  const name = `photos/${randomBytes(8).toString("hex")}.png`
  pictures[name] = picture.toString("base64")
  deleteOldest(world, pictures)
  return json({ code: 1, content: { url: name } })
}

/** Deletes the oldest pictures that no hero and no wedding shows. Posts that showed them keep their text. */
function deleteOldest(world: World, pictures: Pictures): void {
  const shown = new Set([
    ...world.store.roles.flatMap(({ data: { role, photos } }) => [
      role?.headUrl,
      ...(photos?.photos ?? []).map(({ url }) => url),
    ]),
    ...albumOf(world).map(({ photo }) => photo),
  ])
  const others = Object.keys(pictures).filter(name => !shown.has(name))
  for (const old of others.slice(0, -MAX_OTHERS)) {
    delete pictures[old]
    for (const post of momentsIn(world).posts) if (post.photo === old) post.photo = ""
  }
}
