/*
 * Starts a world, joins it with a test client, and checks how the game loads and what it does when
 * files are newer, missing or slow to arrive. Files are found by the address that the manifest's
 * entry gives them. To change what the client gets, a test either passes a folder of its own as a
 * release or wraps the global fetch. Each test starts its own world, which is stopped afterwards.
 */
import { createHash } from "node:crypto"
import { mkdirSync, mkdtempSync, readFileSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { dirname, join } from "node:path"
import { afterEach, expect, it, vi } from "vitest"
import { Texts } from "../build/generated/texts"
import { addressOf, MANIFEST, readManifest } from "../src/base/Manifest"
import { readPack, writePack } from "../src/config/pack"
import { clientDir } from "../tools/files"
import { releasedIn } from "../world/content"
import { enterAs, loginAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, tap, textOf, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

let play: Play
// The promise of stop() is returned so that the next test waits until this world has ended.
afterEach(() => {
  vi.unstubAllGlobals()
  return play.stop()
})

const screen = "UIRoot/GameLoadingView"
/**
 * Parses the file again on each call, so a test may change the returned object without an effect
 * on the next one.
 */
const manifestNow = () => readManifest(readFileSync(join(clientDir, MANIFEST), "utf8"))

/** Creates a release folder with the given files, by address. */
function releaseOf(files: Record<string, string | Uint8Array>): string {
  const folder = mkdtempSync(join(tmpdir(), "release-"))
  for (const [path, content] of Object.entries(files)) {
    // Addresses can contain folders, which must exist before the file is written.
    mkdirSync(dirname(join(folder, path)), { recursive: true })
    writeFileSync(join(folder, path), content)
  }
  return folder
}

/** Returns the label of the boot screen's language button. */
const languageOf = (client: TestClient) => textOf(client, `${screen}/LanguageBtn/Label`)

it("loads tables, protocol and texts, and restarts in another language", async () => {
  play = await Play.start()
  const client = play.join()
  // Reads client.realm anew each time, so it also serves after the restart in another language.
  // The manager may not exist yet, hence the `?.`.
  const isReady = () => client.realm.netManager?.protoRoot && "configGoods" in client.realm
  await play.until("the game is ready for the login", isReady)
  expect(languageOf(client)).toBe("Language")
  expect(client.realm.GlobalDefine.FULL_VERSION).toBe(manifestNow().version)
  const justNow = client.realm.GetLanguage(Texts.JustNow)
  // Refuses an empty text, and one that starts with "Empty".
  expect(justNow).not.toMatch(/^Empty|^$/)

  tap(client, `${screen}/LanguageBtn`)
  tap(client, `${screen}/LanguageNone/scrollList/view/content/item5`)
  tap(client, `${screen}/LanguageNone/NoticeTips/dialog/content/buttons/btnEnsure`)
  // The new label alone is not enough, because the lookup of a text below needs the loaded game.
  await play.until("the game is ready in German", () => languageOf(client) === "Sprache" && isReady())
  expect(client.realm.GetLanguage(Texts.JustNow)).not.toBe(justNow)
})

it("restarts in the newer version of its release channel", async () => {
  const manifest = manifestNow()
  const name = "script/script.js"
  // The added line break leaves the script's behaviour as it is, but changes its size and hash, so
  // the manifest gets a different entry.
  const script = `${releasedIn(clientDir)(name)}\n`
  // Counts bytes and not characters, since the two differ as soon as the script contains a
  // character beyond ASCII. The hash is taken over the same UTF-8 bytes.
  const file = { size: Buffer.byteLength(script), sha256: createHash("sha256").update(script).digest("hex") }
  manifest.files[name] = file
  // Appends a digit to the text: 1.2.3 would become 1.2.30, for example.
  manifest.version += "0"
  play = await Play.start({
    releaseDir: releaseOf({ [addressOf(name, file)]: script, [MANIFEST]: JSON.stringify(manifest) }),
  })
  const client = play.join()
  client.realm.shared["base/deployment"].deployment.appVersion = "9.0.4"
  await play.until("the new version", () => client.realm.GlobalDefine?.FULL_VERSION === manifest.version)
})

it("preloads all files that the login needs", async () => {
  play = await Play.start()
  const requests: string[] = []
  // Taken before the stub is set. If the stub looked up the global function, it would call itself
  // without end.
  const { fetch } = globalThis
  vi.stubGlobal("fetch", (url: string, options?: RequestInit) => {
    // Keeps the path without host and query, so that it can be compared with the end of an
    // address.
    requests.push(new URL(url).pathname)
    return fetch(url, options)
  })
  const client = play.join()
  await play.until("the login", () => isShown(client, view("LoginView")))
  const files = Object.entries(manifestNow().files).filter(([name]) => /^bundle-(firstload-)?res/.test(name))
  // The files that were really requested before the login appeared. The check below lists those
  // without the mark, so a failure names them.
  const needed = files.filter(([name, file]) => requests.some(path => path.endsWith(addressOf(name, file))))
  // The build marks files for the login with `first`.
  expect(needed.filter(([name, { first }]) => !first && !name.endsWith("/laterDatas.bin"))).toEqual([])
})

it("shows a notice if a table is missing that the game needs", async () => {
  const name = "bundle-firstload-res/config/laterDatas.bin"
  const entries = readPack(new Uint8Array(releasedIn(clientDir)(name)))
  entries.delete("Goods")
  // Uses the entry of the unchanged file, so the client asks for the usual address and receives
  // the pack without the table.
  const address = addressOf(name, manifestNow().files[name]!)
  play = await Play.start({ releaseDir: releaseOf({ [address]: writePack([...entries]) }) })
  const client = await loginAs(play, "maple")
  await play.until("a notice", () => isShown(client, `${screen}/MessageBox`))
})

it("loads everything even if the first request for each file fails", async () => {
  play = await Play.start()
  // Remembers paths that were asked for. The first request for a path gets a 404, and the second
  // goes through to the world.
  const requested = new Set<string>()
  const { fetch } = globalThis
  vi.stubGlobal("fetch", async (url: string, options?: RequestInit) => {
    const { pathname } = new URL(url)
    // A missing manifest opens a notice instead.
    const fails = !requested.has(pathname) && !pathname.endsWith(".manifest")
    // Has to come after `fails` is computed. The other way round, no request would ever fail.
    requested.add(pathname)
    return fails ? new Response("", { status: 404 }) : fetch(url, options)
  })
  const client = await enterAs(play, "maple")
  await play.until("the fight", () => isShown(client, "UIRoot/BattleView/BattleHubView/BattleSkillPanel"))
  const dot = "UIRoot/NormalView/MainView/top/btnMenu/RedPoint"
  await play.until("a red dot", () => isShown(client, dot))
  client.realm.ISN("MessageView").showBoxTip({ tip: "?" })
  client.realm.ISN("LowModeView").show()
  expect(client.realm.ISN("LowModeView").isShow).toBe(true)
})
