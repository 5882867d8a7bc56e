import type { IncomingMessage, ServerResponse } from "node:http"
import { promisify } from "node:util"
import { gzip } from "node:zlib"
import type { World } from "../World"
import { bindAccount } from "./accounts"
import { serveFile } from "./cdn"
import { isFromHere } from "./isFromHere"
import { answerCentre } from "./loginCentre"
import { answerMoments } from "./moments"
import { takeOrder } from "./orders"
import { answerPictures } from "./pictures"
import { publisherPage } from "./publisherPage"
import { answerQuestionnaire } from "./questionnaire"
import { json, type Reply } from "./reply"

/** Largest size of a request and of a WebSocket message, in bytes. The largest photo needs 0.9 MB. */
export const MAX_SIZE = 1_000_000

/** Number of the latest error reports that are kept. */
const MAX_REPORTS = 100

export interface ErrorReport {
  code: string
  message: string
}

/** Every HTTP request to the local world: levers, commands, reports, small services, the login centre, and files. */
export async function answerHttp(world: World, request: IncomingMessage, response: ServerResponse): Promise<void> {
  // In "//heads/console", "heads" would be the host, and "/console" the path.
  const url = new URL((request.url ?? "/").replace(/^[/\\]+/, "/"), world.address)
  const body = request.method === "POST" ? await bodyOf(request) : ""
  if (world.levers.httpDelay) await world.wait(world.levers.httpDelay)
  const reply = body === null ? { status: 413 } : await answer(world, request, url, body)
  // Files with a checksum in their name never change.
  const isImmutable = reply.status === 200 && /\.[\da-f]{12}\.\w+$/.test(url.pathname)
  const isCompressed = !!reply.body && isCompressible(request, reply)
  response.writeHead(reply.status, {
    "Access-Control-Allow-Origin": "*",
    "Cache-Control": isImmutable ? "max-age=31536000, immutable" : "no-cache",
    ...(reply.type && { "Content-Type": reply.type }),
    ...(isCompressed && { "Content-Encoding": "gzip" }),
  })
  response.end(isCompressed ? await compress(reply.body!) : reply.body)
}

const compress = promisify<string | Uint8Array, Buffer>(gzip)

/** Images, sounds, videos and fonts are already compressed. */
function isCompressible(request: IncomingMessage, { type = "" }: Reply): boolean {
  return /gzip/.test(String(request.headers["accept-encoding"])) && !/^(image|audio|video|font)/.test(type)
}

async function answer(world: World, request: IncomingMessage, url: URL, body: string): Promise<Reply> {
  // The login centre answers under several path prefixes.
  const path = url.pathname.replace(/^(\/(cp1|cp2|vuz_us|vuz))+(?=\/)/, "")
  const isReport = path.startsWith("/api/apm/")
  if (isReport && request.method === "POST") {
    world.reports.push(readReport(body))
    world.reports.splice(0, world.reports.length - MAX_REPORTS)
    return json({})
  }
  const isSourceMap = /\.map/i.test(decodeURIComponent(path))
  // Other machines, and web pages, which send their origin, may neither change the game nor read reports and sources.
  const isForeign = !isFromHere(request) || !!request.headers.origin
  if ((isReport || isSourceMap || path === "/levers" || path === "/console") && isForeign) return { status: 403 }
  if (isReport) return json(world.reports)
  if (path === "/levers") {
    if (request.method === "POST") world.levers.set(JSON.parse(body))
    return json(world.levers)
  }
  if (path === "/console" && request.method === "POST") {
    const players = [...world.sessions].flatMap(({ player }) => player ?? [])
    return json(players.map(player => ({ player: player.saved.name, ...world.command(player, body) })))
  }
  if (path === "/orders" && request.method === "POST") return takeOrder(world, body)
  if (path === "/accounts" && request.method === "POST") return bindAccount(world, body)
  if (path === "/api/v2/ip/query")
    return json({ city_name: "Rosewood", country_name: "Paperland", region_name: "", isp_domain: "", owner_domain: "" })
  if (path === "/mask") return { status: 200, type: "text/plain", body: maskText(url.searchParams) }
  if (/^\/(support|shop)(\/|$)/.test(path)) return publisherPage
  return (
    answerMoments(world, path, url.searchParams, body) ??
    answerPictures(world, path, url.searchParams, body) ??
    answerQuestionnaire(world, path, url.searchParams) ??
    answerCentre(world, path, url.searchParams, request) ??
    serveFile(world, url.pathname, request)
  )
}

/** Replaces rude words by asterisks. Returns "TRUE" if there are none. */
function maskText(query: URLSearchParams): string {
  const text = query.get("c") ?? query.get("f") ?? ""
  const masked = text.replace(/damn|idiot/gi, word => "*".repeat(word.length))
  return masked === text ? "TRUE" : masked
}

function readReport(body: string): ErrorReport {
  // Values aren't escaped: a message can contain "&". A single pattern for all would take minutes for some long texts.
  const [, fields = ""] = /^(.*)&os=/s.exec(body) ?? []
  const [, code = "", message = ""] = /&code=(\d+)&code_msg=(.*)/s.exec(fields) ?? []
  return { code, message }
}

/** Returns null if the body is too large. It is still received, because browsers read no reply before its end. */
async function bodyOf(request: IncomingMessage): Promise<string | null> {
  let parts: Buffer[] = []
  let size = 0
  for await (const part of request) {
    size += part.length
    if (size > MAX_SIZE) parts = []
    else parts.push(part as Buffer)
  }
  return size > MAX_SIZE ? null : Buffer.concat(parts).toString()
}
