/*
 * Answers a file request by going through a fixed order of cases: simulated failures, generated
 * lists and notices, videos, drawn portraits, and at last files on disk. The first case that
 * matches wins, so moving one can change what a path returns. Apart from the countdown of failures
 * in the world's levers, a request changes nothing here.
 */
import { readFile, stat } from "node:fs/promises"
import type { IncomingMessage } from "node:http"
import { basename, extname, join } from "node:path"
import { fileURLToPath } from "node:url"
import { SkinType } from "../../src/config/contract/character"
import type { World } from "../World"
import { addressFor } from "./addressFor"
import { notices } from "./notices"
import { type Looks, portrait } from "./portrait"
import { json, type Reply } from "./reply"

/** Width and height of placeholders for photos, which players can view in full size. */
const PHOTO_SIZE = 512

/** The release channel of each app version. */
const channels = [
  { key: "preview", version: "9.0.2" },
  { key: "public1", version: "9.0.3" },
  { key: "preview", version: "9.0.4" },
  { key: "public", version: "9.1.0" },
]

/** Folder with the videos of the game centre. */
const videos = fileURLToPath(new URL("films", import.meta.url))

const types: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".css": "text/css",
  ".js": "text/javascript; charset=utf-8",
  ".json": "application/json",
  ".txt": "text/plain; charset=utf-8",
  ".png": "image/png",
  ".jpg": "image/jpeg",
  ".woff2": "font/woff2",
  ".mp4": "video/mp4",
}

/**
 * Serves the client's files, also under the path of each release channel, and the publisher's files, such as notices.
 * A path can start with "/cdnconfig_<digits>/", which only prevents caching.
 */
export async function serveFile(world: World, path: string, request: IncomingMessage): Promise<Reply> {
  const { levers } = world
  const { host = "" } = request.headers
  // `failHost` limits the failures to requests whose Host header starts with it; others don't use
  // up the count.
  const failsHere = levers.failNext > 0 && (!levers.failHost || host.startsWith(levers.failHost))
  if (failsHere) levers.failNext--
  if (failsHere || levers.missing.some(text => path.includes(text))) return { status: 404 }

  const plain = path.replace(/^\/cdnconfig_\d+/, "")
  if (plain.endsWith("/config.txt")) return json({ list: channels })
  if (plain.endsWith("/serv_list.txt")) return json(serverListFile(addressFor(world, request)))
  const language = /\/notice_(\w+)\.txt$/.exec(plain)?.[1]
  // A language without notices of its own gets the English ones.
  if (language) return json(notices[language] ?? notices.en)
  if (/\/game_center_\w+\.mp4$/.test(plain)) return (await fileIn(videos, basename(plain))) ?? { status: 404 }
  const { clientDir, releaseDir } = world.options
  // Strips the channel, so "/public1/app.js" and "/preview_all/app.js" both become "/app.js". The
  // comparison with `plain` below tells whether there was one; only then is the release folder
  // tried before the client's.
  const name = plain.replace(/^\/(public1?|preview(_all)?)\//, "/")
  const drawn = /^\/(share|heads|photos)\//.exec(name)?.[1]
  if (drawn) {
    const size = drawn === "photos" ? PHOTO_SIZE : undefined
    const looks = looksOf(world, decodeURIComponent(basename(name)))
    return { status: 200, type: "image/png", body: portrait(name, size, looks) }
  }
  const released = name !== plain && releaseDir ? await fileIn(releaseDir, name) : null
  return released ?? (await fileIn(clientDir, name === "/" ? "/index.html" : name)) ?? { status: 404 }
}

/** Returns what a portrait shows of the hero with this name. */
function looksOf(world: World, name: string): Looks | undefined {
  const hero = world.people.all.find(({ saved }) => saved.name === name)
  return hero && { gender: hero.data("role").gender, hair: hero.data("looks").worn[SkinType.Hair] ?? 0 }
}

async function fileIn(folder: string, name: string): Promise<Reply | null> {
  const file = join(folder, decodeURIComponent(name))
  // `join` has resolved any ".." by now, so a name that leads out of the folder no longer starts
  // with it. The slash keeps out neighbours such as "films2" beside "films".
  if (!file.startsWith(join(folder, "/"))) return { status: 403 }
  const known = await stat(file).catch(() => null)
  // Null, unlike a 403, lets the caller go on to its next choice.
  if (!known?.isFile()) return null
  return { status: 200, type: types[extname(file)] ?? "application/octet-stream", body: await readFile(file) }
}

function serverListFile(address: string): unknown {
  const socket = address.replace("http", "ws")
  return {
    list: [{ ip: address, cp: `${address}/cp1`, cp2: `${address}/cp2` }],
    gateway: { ip: `${socket}/game`, bgp: [`${socket}/wss1`, `${socket}/wss2`, `${socket}/wss3`] },
  }
}
