/*
 * Runs the whole boot sequence on a simulated phone, and checks a few of its pure functions
 * directly. Each Device answers HTTP requests from its cdn table and moves its own clock, so a
 * test sets up replies or storage, calls start, lets time pass with run or tap, and then reads
 * labels, requests, reports and executed scripts. The boot screen is compiled once beforehand,
 * because the default replies and manifests of a Device contain it.
 */
import { createHash } from "node:crypto"
import { beforeAll, beforeEach, describe, expect, it, vi } from "vitest"
import { DrivenTime } from "../../tests/harness/DrivenTime"
import { compilePrefabs } from "../../tools/build/compilePrefabs"
import type { Manifest, ReleasedFile } from "../base/Manifest"
import { type HttpRequest, type Platform, setPlatform } from "../engine/platform"
import { languageOf } from "./bootTexts"
import { skipsHotUpdate } from "./ReleaseChannel"
import { compareVersions } from "./update/HotUpdate"

const MAIN = "http://localhost:8080"
const BACKUP = "http://127.0.0.1:8080"
/**
 * The app version selects the channel: a Device with 9.0.3 gets "public1", which skips the hot
 * update, and one with 9.0.4 gets "preview", which checks for it on Android.
 */
const channels = [
  { key: "public1", version: "9.0.3" },
  { key: "preview", version: "9.0.4" },
]
let bootScreen = ""

beforeAll(async () => {
  const { tree, error } = (await compilePrefabs(["src/boot/GameLoadingView.prefab.tsx"]))[0]!
  if (error) throw error
  bootScreen = JSON.stringify({ GameLoadingView: tree })
})

/**
 * Sizes and checksums come from the given texts, so a test simulates a damaged file by serving a
 * text that differs from the one passed here.
 */
const manifestOf = (version: string, files: Record<string, string>, firstScript?: string): string => {
  const entryOf = (text: string): ReleasedFile => {
    const sha256 = createHash("sha256").update(text).digest("hex")
    // Only the bundle with the boot screen lists a prefab.
    return { size: Buffer.byteLength(text), sha256, ...(text === bootScreen && { prefabs: ["GameLoadingView"] }) }
  }
  const all = { "bundle-LoadingView/boot.json": bootScreen, ...files }
  const entries = Object.entries(all).map(([name, text]) => [name, entryOf(text)])
  return JSON.stringify({ version, firstScript, files: Object.fromEntries(entries) } satisfies Manifest)
}

/** A simulated phone. Its storage and files survive a restart of the game. */
class Device {
  readonly time = new DrivenTime()
  readonly storage = new Map<string, string>()
  readonly folder = new Map<string, Uint8Array<ArrayBuffer>>()
  /** The addresses of all requests. */
  readonly requests: string[] = []
  readonly reports: number[] = []
  /** The content of each script that ran. */
  readonly ran: string[] = []
  starts = 0
  /** The CDN's replies by the end of the address. null simulates a lost connection. */
  cdn: Record<string, string | null | ((url: string) => string | null)> = {}
  #frame: (() => void) | null = null
  /**
   * The latest start of the game. run awaits it in each step, so a restart in the middle of a run
   * is picked up by the next step.
   */
  #starting = Promise.resolve()
  /**
   * Functions from the modules of the current start. Those of an earlier start would look at its
   * abandoned scene.
   */
  #modules!: { find: typeof import("../engine/scene").findInScene; tap: typeof import("../engine/input").tap }

  constructor(readonly app: { version?: string; ignoresQueries?: boolean; hasTemporaryStorage?: boolean } = {}) {
    const old = { "script/script.js": "old" }
    this.cdn = {
      "boot.json": bootScreen,
      "config.txt": JSON.stringify({ list: channels }),
      "project.manifest": manifestOf("9.0.2.160", old),
      "script/script.js": "old",
    }
  }

  start(): Promise<void> {
    this.#starting = this.#begin()
    return this.run(1)
  }

  async #begin(): Promise<void> {
    this.starts++
    this.#frame = null
    // Fresh modules make a restart lose everything that the game kept in memory. The platform has
    // to be set again on the new instance before the boot code is imported.
    vi.resetModules()
    const engine = await import("../engine/platform")
    engine.setPlatform(this.#platform())
    const { deployment } = await import("../base/deployment")
    deployment.appVersion = this.app.version ?? "9.0.3"
    // Queries to the native shell then never get an answer.
    if (this.app.ignoresQueries) (await import("../engine/shell")).shell.native = () => {}
    this.#modules = { find: (await import("../engine/scene")).findInScene, tap: (await import("../engine/input")).tap }
    const { Component, registerComponent } = await import("../engine/Component")
    // Scripts are only recorded here, so none of them defines Launch. Without this class, bootGame
    // would end in the notice about missing files.
    registerComponent("Launch", class extends Component {} as never)
    const { boot } = await import(".")
    // Not awaited: the boot sequence waits for timers and replies that arrive only while run
    // advances the clock.
    boot()
  }

  /**
   * Simulates time in steps of 20 ms, so one second takes about 50 steps. Each step moves the
   * clock, lets promises settle and then draws at most one frame.
   */
  async run(seconds: number): Promise<void> {
    for (let passed = 0; passed < seconds; passed += 0.02) {
      await this.#starting
      this.time.advance(20)
      // A chain of awaits needs several turns of the microtask queue, and 50 leave room for long
      // ones.
      for (let i = 0; i < 50; i++) await Promise.resolve()
      const frame = this.#frame
      // Cleared before the call, because the callback may request the next frame.
      this.#frame = null
      frame?.()
    }
  }

  tap(path: string): Promise<void> {
    this.#modules.tap(`UIRoot/GameLoadingView/${path}`)
    return this.run(0.1)
  }

  /** Returns the text of a label, or undefined if it is hidden. */
  read(path: string, screen = "GameLoadingView"): string | undefined {
    const node = this.#modules.find(`UIRoot/${screen}/${path}`)
    // Looks for a text property instead of the Label class, because each start loads a new copy of
    // that class, which an import in this file wouldn't match.
    const label = node?.components.find(component => "text" in component) as { text: string } | undefined
    return node?.activeInHierarchy ? label?.text : undefined
  }

  #platform(): Platform {
    // Storage, files and clock belong to the Device, so each new platform continues with the same
    // ones.
    const { storage, folder, time } = this
    return {
      os: "android",
      osVersion: "1",
      hasScreen: false,
      userAgent: "",
      language: "de-AT",
      now: () => time.passed,
      date: () => time.now,
      timeZoneOffset: () => 0,
      setTimer: (call, ms) => time.setTimer(call, ms),
      clearTimer: id => time.clearTimer(id),
      requestFrame: call => {
        this.#frame = call
      },
      // The answer is chosen at the time of the request and delivered 10 ms later. A change to cdn
      // in between doesn't affect it.
      http: (request, done) => {
        const answer = this.#answer(request)
        time.setTimer(() => done(answer), 10)
        return { abort: () => {} }
      },
      openSocket: () => ({ readyState: 0, send() {}, close() {} }),
      storage: {
        get: key => storage.get(key) ?? null,
        set: (key, value) => void storage.set(key, value),
        remove: key => void storage.delete(key),
        lasts: () => !this.app.hasTemporaryStorage,
      },
      files: {
        exists: path => folder.has(path),
        read: path => folder.get(path) ?? null,
        // Stores a copy, so later changes to the caller's buffer don't reach the file.
        write: (path, content) => void folder.set(path, new Uint8Array(Buffer.from(content))),
        remove: path => void folder.delete(path),
      },
      runScript: code => {
        // Thrown before the script is recorded, so a broken script doesn't appear in ran.
        if (code === "broken") throw new Error(code)
        this.ran.push(code)
      },
      restart: () => {
        this.#starting = this.#begin()
      },
      exit() {},
      openUrl() {},
    }
  }

  #answer({ url, body }: HttpRequest) {
    // Reports are kept apart from requests, so tests can compare the two lists exactly.
    if (url.includes("/api/apm/")) {
      this.reports.push(Number(/&code=(\d+)/.exec(body!)![1]))
      return { status: 200, text: "ok" }
    }
    this.requests.push(url)
    // Removes a query and a checksum of 12 hex digits before the extension:
    // "script/script.0123456789ab.js" becomes "script/script.js".
    const path = url.replace(/\?\w+$/, "").replace(/\.[\da-f]{12}(?=\.\w+$)/, "")
    // The last matching key wins. An address that ends with "preview/script/script.js" also
    // matches "script/script.js", so the longer key has to be added later, as outdated does.
    const key = Object.keys(this.cdn).findLast(end => path.endsWith(end))
    const answer = key === undefined ? "" : this.cdn[key]
    const text = typeof answer === "function" ? answer(url) : answer
    if (text === null || text === undefined) return { status: 0, text: "", failure: "network" as const }
    // An address without an entry has an empty text and gets status 404, unlike null, which fails
    // without any status.
    return { status: text ? 200 : 404, text, bytes: new Uint8Array(Buffer.from(text)) }
  }
}

beforeEach(() => {
  // For tests that call functions without a Device. Each start of a Device sets a full platform on
  // its own modules.
  setPlatform(Object.assign(Object.create(null), { os: "android" }))
  for (const method of ["error", "info"] as const) vi.spyOn(console, method).mockImplementation(() => {})
})

const notice = "MessageBox/noticeTips"

describe("languages", () => {
  // "zh-Hant-TW" reads as English, because only "zh", "zh-CN" and tags with "Hans" count as
  // Chinese. "pt-BR" matches through "pt-".
  it.each([
    ["de", "de"],
    ["pt-BR", "pt"],
    ["zh-Hans", "zh"],
    ["zh-Hant-TW", "en"],
    ["ja-JP", "en"],
  ])("%s reads as %s", (tag, code) => {
    expect(languageOf(tag)).toBe(code)
  })

  it("starts in the device's language, and restarts in another one after a confirmation", async () => {
    const device = new Device()
    await device.start()
    expect(device.read("LanguageBtn/Label")).toBe("Sprache")
    await device.tap("LanguageBtn")
    const confirm = "LanguageNone/NoticeTips/dialog/content/buttons/btnEnsure"
    // The fifth entry is German, which is already in use, so confirming it must not restart the
    // game. The sixth is French.
    await device.tap("LanguageNone/scrollList/view/content/item5")
    await device.tap(confirm)
    expect(device.starts).toBe(1)
    await device.tap("LanguageNone/scrollList/view/content/item6")
    await device.tap(confirm)
    await device.run(1)
    expect([device.starts, device.storage.get("curlan"), device.read("LanguageBtn/Label")]).toEqual([2, "fr", "Langue"])
  })

  it("mirrors the screens for Arabic, and starts in English if the native shell doesn't answer", async () => {
    const device = new Device({ version: "9.0.4" })
    // Stored directly, because the language list doesn't offer Arabic.
    device.storage.set("curlan", "ar")
    await device.start()
    expect([uiMirror, device.read("txtState")]).toEqual([true, "جارٍ التحضير للرحلة…"])

    const silent = new Device({ ignoresQueries: true })
    await silent.start()
    // Gives the unanswered query time to be abandoned. The result is English although the
    // platform's language is "de-AT".
    await silent.run(6)
    expect(silent.read("LanguageBtn/Label")).toBe("Language")
  })
})

describe("the release channel", () => {
  it.each(["9.0.3", "9.0.4"])("shows a progress bar in version %s, even without an update", async version => {
    const device = new Device({ version })
    await device.start()
    expect(device.ran).toEqual(["old"])
    expect([device.read("txtState"), device.read("txtTips")]).not.toContain(undefined)
    await device.run(8)
    // Nearly 9 of the 15 seconds given to smoothLoading have passed, which puts the bar just below
    // 60%.
    expect(device.read("txtProgress")).toMatch(/^5\d%$/)
  })

  it("requests the channel list twice from each host", async () => {
    const device = new Device()
    let failures = 2
    // Fails twice and then answers, so the third request, the first one to the backup host,
    // succeeds.
    device.cdn["config.txt"] = () => (failures-- > 0 ? null : JSON.stringify({ list: channels }))
    await device.start()
    const hosts = () =>
      device.requests.filter(url => url.endsWith("config.txt")).map(url => url.split("/cdnconfig_")[0])
    expect(hosts()).toEqual([MAIN, MAIN, BACKUP])
    expect(device.reports).toEqual([9995, 9994])
    expect(device.ran).toHaveLength(1)

    // Valid HTTP but not JSON, so it counts as a failure like a lost connection.
    device.cdn["config.txt"] = "<html>Please sign in to this network</html>"
    device.requests.length = device.reports.length = 0
    await device.start()
    // The new start begins with the main host again. The second and third failures each report
    // 9995 and 9994, and the fourth ends the loop with 9993.
    expect(hosts()).toEqual([MAIN, MAIN, BACKUP, BACKUP])
    expect(device.reports).toEqual([9995, 9994, 9995, 9994, 9993])
    expect([device.read(notice), device.read("txtTips")]).toEqual([expect.stringMatching(/Server/), undefined])
    device.cdn["config.txt"] = JSON.stringify({ list: channels })
    await device.tap("MessageBox/btnRestart")
    await device.run(1)
    expect([device.read(notice), device.ran.length]).toEqual([undefined, 2])
  })

  it("requests the first bundle until it arrives, and explains the delay in the chosen language", async () => {
    const device = new Device()
    device.storage.set("curlan", "fr")
    device.cdn["boot.json"] = null
    await device.start()
    // The boot screen doesn't exist yet, so the text is on the placeholder, which knows the
    // language from storage.
    expect(device.read("Placeholder/txtState", "FirstLoading")).toMatch(/serveurs/)
    device.cdn["boot.json"] = bootScreen
    // Longer than the pause of one second between two attempts.
    await device.run(2)
    expect(device.ran).toHaveLength(1)
  })
})

describe("the hot update", () => {
  it.each([
    ["android", "public1", "9.0.3", true],
    ["android", "preview", "9.0.3", false],
    ["ios", "preview", "9.0.3", true],
    ["ios", "preview", "9.0.4", false],
    ["ios", "public", "9.1.0", false],
  ])("on %s, channel %s, app %s, is skipped: %s", (os, channel, version, skipped) => {
    setPlatform(Object.assign(Object.create(null), { os }))
    expect(skipsHotUpdate(channel, version)).toBe(skipped)
  })

  const files = { "script/script.js": "new", "resources/a.json": "[]" }
  /** A device with the packaged release, and a newer one on the channel "preview". */
  const outdated = (changes: Device["cdn"] = {}) => {
    const device = new Device({ version: "9.0.4" })
    // These keys come after the defaults, so they win for addresses of the channel, while the
    // packaged files remain available. The changes come last and replace single replies.
    Object.assign(device.cdn, {
      "preview/project.manifest": manifestOf("9.0.2.161", files),
      "preview/script/script.js": "new",
      "preview/resources/a.json": "[]",
      ...changes,
    })
    return device
  }

  it("starts the packaged release if the remote one isn't newer", async () => {
    const device = outdated({ "preview/project.manifest": manifestOf("9.0.2.160", files) })
    await device.start()
    expect([device.starts, device.ran]).toEqual([1, ["old"]])
  })

  it("installs a newer release and restarts, and downloads deleted files again", async () => {
    const device = outdated()
    await device.start()
    await device.run(3)
    // The second start is the restart after the installation, and only that one runs a script.
    expect([device.starts, device.ran]).toEqual([2, ["new"]])
    expect(device.storage.get("RSP")).toBe('["tallow-remote-asset/9.0.2.161"]')
    // The record of the installed release stays in storage while its files are gone, so they have
    // to be fetched again, without another restart.
    device.folder.clear()
    await device.start()
    expect([device.starts, device.ran]).toEqual([3, ["new", "new"]])
    // Invalid JSON in the record must not stop the boot.
    device.storage.set("RSP", "{")
    await device.start()
    expect(device.ran).toEqual(["new", "new", "new"])
  })

  it("starts a newer release without a restart if the storage is temporary", async () => {
    const device = outdated()
    device.app.hasTemporaryStorage = true
    await device.start()
    await device.run(3)
    // A restart would lose the installed update here, so the new script runs within the first
    // start.
    expect([device.starts, device.ran]).toEqual([1, ["new"]])
  })

  it.each([
    ["offers an older release", { "preview/project.manifest": manifestOf("9.0.2.159", files) }],
    ["no longer has the files", { "preview/script/script.js": null }],
  ])("returns to the packaged release when the CDN %s", async (_, changes) => {
    const device = outdated()
    await device.start()
    await device.run(3)
    // Without its local files, the installed release depends on what the CDN still offers. Three
    // starts are expected: the first, the restart after the installation, and the one below.
    device.folder.clear()
    Object.assign(device.cdn, changes)
    await device.start()
    expect([device.starts, device.ran, device.storage.get("RSP")]).toEqual([3, ["new", "old"], undefined])
  })

  it("doesn't install an update with a damaged file, and can retry it", async () => {
    // As long as the expected "new", so the size matches and only the checksum reveals the damage.
    const device = outdated({ "preview/script/script.js": "bad" })
    await device.start()
    await device.run(3)
    expect([device.starts, device.ran, device.storage.get("RSP")]).toEqual([1, [], undefined])
    expect(device.reports).toEqual([6004, 6003])
    expect(device.read(notice)).toMatch(/beschädigt/)
    device.cdn["preview/script/script.js"] = "new"
    await device.tap("MessageBox/btnRestart")
    await device.run(3)
    expect(device.ran).toEqual(["new"])
  })

  it("requests the manifest from the backup host, then shows a notice without a report", async () => {
    const device = outdated({ "preview/project.manifest": null })
    await device.start()
    const requests = device.requests.filter(url => url.includes("preview/project.manifest"))
    expect(requests.map(url => url.split("/preview")[0])).toEqual([MAIN, BACKUP])
    // The packaged script must not run either while it's unknown whether an update exists.
    expect([device.reports, device.ran]).toEqual([[], []])
    expect(device.read(notice)).toMatch(/Updates/)
  })

  it("never runs a script whose checksum differs from the manifest's", async () => {
    const device = new Device()
    device.cdn["script/script.js"] = "evil"
    await device.start()
    expect(device.ran).toEqual([])
    expect(device.read(notice)).toMatch(/Dateien/)
  })

  it("shows a notice when the script throws an error", async () => {
    const device = new Device()
    device.cdn["script/script.js"] = "broken"
    // The manifest matches the broken script, so the checksum passes and the failure comes from
    // running it.
    device.cdn["project.manifest"] = manifestOf("9.0.2.160", { "script/script.js": "broken" })
    await device.start()
    expect(device.read(notice)).toMatch(/Dateien/)
  })

  // Parts compare as numbers, so 10 is above 9. The last two rows show that swapping the arguments
  // doesn't simply flip the sign: "1.2" is below "1.2.0", but the reverse gives 0.
  it.each([
    ["9.0.2.160", "9.0.2.161", -1],
    ["9.0.10", "9.0.9", 1],
    ["1.2", "1.2.0", -1],
    ["1.2.0", "1.2", 0],
  ])("compares %s with %s: %i", (a, b, order) => {
    expect(compareVersions(a, b)).toBe(order)
  })
})
