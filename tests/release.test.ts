import { cpSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { relative } from "node:path/posix"
import { afterAll, beforeAll, expect, it, vi } from "vitest"
import { MANIFEST, type Manifest, readManifest } from "../src/base/Manifest"
import { writeSite } from "../tools/build/site"
import { clientDir, filesIn, headlessDir } from "../tools/files"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, question, tap, view } from "./harness/screen"
import { TestClient } from "./harness/TestClient"

/** The files that an operator uploads, by path. */
type Site = Map<string, Buffer>
/** The files whose addresses don't change with their content. */
const FIXED = ["index.html", "deployment.json", MANIFEST]
const screens = ["bundle-res/packs/people-mail.json", "bundle-res/packs/people-rank.json"]
const BOOT = join(headlessDir, "boot.js")

const folder = mkdtempSync(join(tmpdir(), "release-"))
/** The files on the host of the page, and on the CDN. */
const hosts: Record<"page" | "cdn", Site> = { page: new Map(), cdn: new Map() }
const players: Player[] = []
let old: Site
let next: Site
let play: Play

beforeAll(async () => {
  old = siteIn(clientDir)
  next = makeNext()
  play = await Play.start()
  const { fetch } = globalThis
  vi.stubGlobal("fetch", async (url: string, options?: RequestInit) => {
    const { host, pathname, search } = new URL(url)
    const player = players.find(({ name }) => host === `${name}.test`)
    if (!player) return fetch(url, options)
    // Requests to the services, which aren't part of a release.
    if (!/\.(?!txt$)\w+$/.test(pathname)) return fetch(play.world.address + pathname + search, options)
    const file = player.load(pathname + search)
    return new Response(file && new Uint8Array(file), { status: file ? 200 : 404 })
  })
})
afterAll(async () => {
  vi.unstubAllGlobals()
  rmSync(folder, { recursive: true })
  await play.stop()
})

/** A player, and a browser that caches all files forever. */
class Player {
  readonly client: TestClient
  readonly #cache = new Map<string, Buffer>()
  #address = "/"
  #manifest = ""
  /** The files that the page has loaded since it was opened. */
  #loaded: string[] = []

  constructor(readonly name: string) {
    players.push(this)
    const player = this
    const device = {
      get manifest() {
        return player.#manifest
      },
      renewPage: () => this.#renew(),
    }
    this.client = new TestClient(play.time, `https://${name}.test`, device, () => this.#open())
    play.clients.push(this.client)
  }

  load(address: string): Buffer | undefined {
    const path = address.replace(/\?.*/, "").slice(1)
    const [, inCdn] = /^(?:public|preview)\/(.*)/.exec(path) ?? []
    const file = this.#cache.get(address) ?? (inCdn ? hosts.cdn.get(inCdn) : hosts.page.get(path || "index.html"))
    if (file) this.#cache.set(address, file)
    this.#loaded.push(inCdn ?? path)
    return file
  }

  async enter(): Promise<void> {
    await enterAs(play, this.name, 1, this.client)
  }

  /** Closes the page and opens it again. */
  async comeBack(): Promise<void> {
    this.#address = "/"
    this.client.realm.shared["engine/platform"].platform.restart()
    await this.enter()
  }

  /** The release of the running page, or a description of the files if they are from both releases. */
  get release(): string {
    const own = (site: Site, other: Site) =>
      this.#loaded.filter(path => !FIXED.includes(path) && site.has(path) && !other.has(path))
    const [ofOld, ofNext] = [own(old, next), own(next, old)]
    return ofOld.length && ofNext.length ? `${ofOld} with ${ofNext}` : ofNext.length ? "next" : "old"
  }

  /** Returns the headless version of the page's first script. */
  #open(): string {
    this.#loaded = []
    const page = this.load(this.#address)!.toString()
    this.#manifest = /id="manifest" href="([^"]+)"/.exec(page)![1]!
    const script = /<script src="([^"]+)"/.exec(page)![1]!
    expect(this.load(`/${script}`)).toBeDefined()
    return readFileSync(BOOT, "utf8").replace(/boot\.\w+\.js/, script)
  }

  /** Reloads the page, but only once per visit. */
  #renew(): boolean {
    if (this.#address !== "/") return false
    this.#address = `/?renewed=${play.time.now}`
    this.client.realm.shared["engine/platform"].platform.restart()
    return true
  }
}

function siteIn(path: string): Site {
  return new Map(filesIn(path, /\.\w+$/).map(file => [relative(path, file), readFileSync(file)]))
}

const manifestOf = (site: Site): Manifest => readManifest(site.get(MANIFEST)!.toString())

/** Creates a release whose first script, game script and screens differ. */
function makeNext(): Site {
  const from = join(folder, "built")
  cpSync("build/site", from, { recursive: true })
  for (const name of ["script/script.js", "script/screens.js", ...screens])
    writeFileSync(join(from, name), `${readFileSync(join(from, name))}\n`)
  const packs = Object.entries(manifestOf(old).files).flatMap(([name, { prefabs }]) =>
    prefabs ? [[name, prefabs]] : [],
  )
  writeSite({ from, packs: Object.fromEntries(packs), firstScript: "boot.ba5eba11ba5e.js" }, join(folder, "site"))
  return siteIn(join(folder, "site"))
}

function upload(site: Site, to: Site, paths: Iterable<string>): void {
  for (const path of paths) to.set(path, site.get(path)!)
}

it("keeps working for all players while a release is uploaded, afterwards, and when it is withdrawn", async () => {
  const [page, cdn] = [hosts.page, hosts.cdn]
  for (const host of [page, cdn]) upload(old, host, old.keys())
  const running = new Player("running")
  await running.enter()
  const returning = new Player("returning")
  await returning.enter()
  expect([running.release, returning.release]).toEqual(["old", "old"])

  const fresh = [...next.keys()].filter(path => !FIXED.includes(path))
  for (const host of [page, cdn]) upload(next, host, fresh.slice(0, fresh.length / 2))
  await returning.comeBack()
  expect(returning.release).toBe("old")

  // The CDN is complete, but the host still has the old page.
  for (const host of [page, cdn]) upload(next, host, fresh)
  upload(next, cdn, FIXED)
  await returning.comeBack()
  expect(returning.release).toBe("old")

  upload(next, page, FIXED)
  await returning.comeBack()
  expect(returning.release).toBe("next")
  const opensMail = async ({ client }: Player) => {
    client.realm.uiMgr.openView("MailView")
    await play.until("the mail", () => isShown(client, view("MailView")))
  }
  await opensMail(returning)
  await opensMail(running)
  expect([returning.release, running.release]).toEqual(["next", "old"])

  // If old files are deleted too early, players only have to restart.
  for (const path of old.keys()) if (!next.has(path)) cdn.delete(path)
  running.client.realm.uiMgr.openView("RankView")
  // The offer is also visible above the tutorial.
  const offer = question.replace("TopView", "ReconnectView")
  await play.until("the offer of the new release", () => isShown(running.client, offer))
  tap(running.client, `${offer}/buttons/btnEnsure`)
  await running.enter()
  expect(running.release).toBe("next")

  for (const host of [page, cdn]) upload(old, host, old.keys())
  await returning.comeBack()
  expect(returning.release).toBe("old")
})
