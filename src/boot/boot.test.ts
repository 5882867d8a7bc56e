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
const channels = [
  { key: "public1", version: "9.0.3" },
  { key: "preview", version: "9.0.4" },
]
let bootScreen = ""

beforeAll(async () => {
  const [{ tree, error }] = await compilePrefabs(["src/boot/GameLoadingView.prefab.tsx"])
  if (error) throw error
  bootScreen = JSON.stringify({ GameLoadingView: tree })
})

const manifestOf = (version: string, files: Record<string, string>, firstScript?: string): string => {
  const entryOf = (text: string): ReleasedFile => {
    const sha256 = createHash("sha256").update(text).digest("hex")
    return { size: Buffer.byteLength(text), sha256, ...(text === bootScreen && { prefabs: ["GameLoadingView"] }) }
  }
  const all = { "bundle-LoadingView/boot.json": bootScreen, ...files }
  const entries = Object.entries(all).map(([name, text]) => [name, entryOf(text)])
  return JSON.stringify({ version, firstScript, files: Object.fromEntries(entries) } satisfies Manifest)
}

/** A phone with the app on it: texts and files outlive a start, all else begins anew. */
class Device {
  readonly time = new DrivenTime()
  readonly kept = new Map<string, string>()
  readonly folder = new Map<string, Uint8Array<ArrayBuffer>>()
  readonly asked: string[] = []
  readonly reports: number[] = []
  readonly ran: string[] = []
  starts = 0
  /** What the CDN answers, by the end of the address; null is no connection. */
  cdn: Record<string, string | null | ((url: string) => string | null)> = {}
  #frame: (() => void) | null = null
  #starting = Promise.resolve()
  #modules!: { find: typeof import("../engine/scene").findInScene; tap: typeof import("../engine/input").tap }

  constructor(readonly app: { version?: string; isSilent?: boolean; forgets?: boolean } = {}) {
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
    vi.resetModules()
    const { setPlatform } = await import("../engine/platform")
    setPlatform(this.#platform())
    const { deployment } = await import("../base/deployment")
    deployment.appVersion = this.app.version ?? "9.0.3"
    if (this.app.isSilent) (await import("../engine/shell")).shell.native = () => {}
    this.#modules = { find: (await import("../engine/scene")).findInScene, tap: (await import("../engine/input")).tap }
    const { Component, registerComponent } = await import("../engine/Component")
    registerComponent("Launch", class extends Component {} as never)
    const { boot } = await import(".")
    boot()
  }

  async run(seconds: number): Promise<void> {
    for (let passed = 0; passed < seconds; passed += 0.02) {
      await this.#starting
      this.time.advance(20)
      for (let i = 0; i < 50; i++) await Promise.resolve()
      const frame = this.#frame
      this.#frame = null
      frame?.()
    }
  }

  tap(path: string): Promise<void> {
    this.#modules.tap(`UIRoot/GameLoadingView/${path}`)
    return this.run(0.1)
  }

  /** The text of a label that is shown, or nothing. */
  read(path: string, screen = "GameLoadingView"): string | undefined {
    const node = this.#modules.find(`UIRoot/${screen}/${path}`)
    const label = node?.components.find(component => "text" in component) as { text: string } | undefined
    return node?.activeInHierarchy ? label?.text : undefined
  }

  #platform(): Platform {
    const { kept, folder, time } = this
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
      http: (request, done) => {
        const answer = this.#answer(request)
        time.setTimer(() => done(answer), 10)
        return { abort: () => {} }
      },
      openSocket: () => ({ send() {}, close() {} }),
      storage: {
        get: key => kept.get(key) ?? null,
        set: (key, value) => void kept.set(key, value),
        remove: key => void kept.delete(key),
        lasts: () => !this.app.forgets,
      },
      files: {
        exists: path => folder.has(path),
        read: path => folder.get(path) ?? null,
        write: (path, content) => void folder.set(path, new Uint8Array(Buffer.from(content))),
        remove: path => void folder.delete(path),
      },
      runScript: code => {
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
    if (url.includes("/api/apm/")) {
      this.reports.push(Number(/&code=(\d+)/.exec(body!)![1]))
      return { status: 200, text: "ok" }
    }
    this.asked.push(url)
    const path = url.replace(/\?\w+$/, "").replace(/\.[\da-f]{12}(?=\.\w+$)/, "")
    const key = Object.keys(this.cdn).findLast(end => path.endsWith(end))
    const answer = key === undefined ? "" : this.cdn[key]
    const text = typeof answer === "function" ? answer(url) : answer
    if (text === null || text === undefined) return { status: 0, text: "", failure: "network" as const }
    return { status: text ? 200 : 404, text, bytes: new Uint8Array(Buffer.from(text)) }
  }
}

beforeEach(() => {
  setPlatform(Object.assign(Object.create(null), { os: "android" }))
  for (const method of ["error", "info"] as const) vi.spyOn(console, method).mockImplementation(() => {})
})

const notice = "MessageBox/noticeTips"

describe("languages", () => {
  it.each([
    ["de", "de"],
    ["pt-BR", "pt"],
    ["zh-Hans", "zh"],
    ["zh-Hant-TW", "en"],
    ["ja-JP", "en"],
  ])("%s reads as %s", (tag, code) => {
    expect(languageOf(tag)).toBe(code)
  })

  it("takes the device's, and starts anew with another one only after a yes", async () => {
    const device = new Device()
    await device.start()
    expect(device.read("LanguageBtn/Label")).toBe("Sprache")
    await device.tap("LanguageBtn")
    const confirm = "LanguageNone/NoticeTips/dialog/content/buttons/btnEnsure"
    await device.tap("LanguageNone/scrollList/view/content/item5")
    await device.tap(confirm)
    expect(device.starts).toBe(1)
    await device.tap("LanguageNone/scrollList/view/content/item6")
    await device.tap(confirm)
    await device.run(1)
    expect([device.starts, device.kept.get("curlan"), device.read("LanguageBtn/Label")]).toEqual([2, "fr", "Langue"])
  })

  it("mirrors the screens for Arabic, and goes on when the app keeps silent", async () => {
    const device = new Device()
    device.kept.set("curlan", "ar")
    await device.start()
    expect([uiMirror, device.read("txtState")]).toEqual([true, "جارٍ التحضير للرحلة…"])

    const silent = new Device({ isSilent: true })
    await silent.start()
    await silent.run(6)
    expect(silent.read("LanguageBtn/Label")).toBe("Language")
  })
})

describe("the release channel", () => {
  it("runs the script that came with the app where no update is due", async () => {
    const device = new Device()
    await device.start()
    expect(device.ran).toEqual(["old"])
    expect([device.read("txtState"), device.read("txtTips")]).not.toContain(undefined)
    await device.run(8)
    expect(device.read("txtProgress")).toMatch(/^5\d%$/)
  })

  it("tries both hosts twice", async () => {
    const device = new Device()
    let failures = 2
    device.cdn["config.txt"] = () => (failures-- > 0 ? null : JSON.stringify({ list: channels }))
    await device.start()
    const hosts = () => device.asked.filter(url => url.endsWith("config.txt")).map(url => url.split("/cdnconfig_")[0])
    expect(hosts()).toEqual([MAIN, MAIN, BACKUP])
    expect(device.reports).toEqual([9995, 9994])
    expect(device.ran).toHaveLength(1)

    device.cdn["config.txt"] = "<html>Please sign in to this network</html>"
    device.asked.length = device.reports.length = 0
    await device.start()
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
    device.kept.set("curlan", "fr")
    device.cdn["boot.json"] = null
    await device.start()
    expect(device.read("FirstPicture/txtState", "FirstLoading")).toMatch(/serveurs/)
    device.cdn["boot.json"] = bootScreen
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
  /** The app as it came, with a newer release on the channel "preview". */
  const outdated = (changes: Device["cdn"] = {}) => {
    const device = new Device({ version: "9.0.4" })
    Object.assign(device.cdn, {
      "preview/project.manifest": manifestOf("9.0.2.161", files),
      "preview/script/script.js": "new",
      "preview/resources/a.json": "[]",
      ...changes,
    })
    return device
  }

  it("goes on at once when nothing is newer", async () => {
    const device = outdated({ "preview/project.manifest": manifestOf("9.0.2.160", files) })
    await device.start()
    expect([device.starts, device.ran]).toEqual([1, ["old"]])
  })

  it("installs a newer release and starts into it, also where the device keeps no files", async () => {
    const device = outdated()
    await device.start()
    await device.run(3)
    expect([device.starts, device.ran]).toEqual([2, ["new"]])
    expect(device.kept.get("RSP")).toBe('["tallow-remote-asset/9.0.2.161"]')
    device.folder.clear()
    await device.start()
    expect([device.starts, device.ran]).toEqual([3, ["new", "new"]])
    device.kept.set("RSP", "{")
    await device.start()
    expect(device.ran).toEqual(["new", "new", "new"])
  })

  it("goes on with a newer release at once where a new start would have forgotten it", async () => {
    const device = outdated()
    device.app.forgets = true
    await device.start()
    await device.run(3)
    expect([device.starts, device.ran]).toEqual([1, ["new"]])
  })

  it.each([
    ["goes back to an older release", { "preview/project.manifest": manifestOf("9.0.2.159", files) }],
    ["no longer has the files", { "preview/script/script.js": null }],
  ])("forgets an update when the CDN %s", async (_, changes) => {
    const device = outdated()
    await device.start()
    await device.run(3)
    device.folder.clear()
    Object.assign(device.cdn, changes)
    await device.start()
    expect([device.starts, device.ran, device.kept.get("RSP")]).toEqual([3, ["new", "old"], undefined])
  })

  it("changes nothing when a file arrives damaged, and can be tried again", async () => {
    const device = outdated({ "preview/script/script.js": "bad" })
    await device.start()
    await device.run(3)
    expect([device.starts, device.ran, device.kept.get("RSP")]).toEqual([1, [], undefined])
    expect(device.reports).toEqual([6004, 6003])
    expect(device.read(notice)).toMatch(/beschädigt/)
    device.cdn["preview/script/script.js"] = "new"
    await device.tap("MessageBox/btnRestart")
    await device.run(3)
    expect(device.ran).toEqual(["new"])
  })

  it("looks on the backup host for the manifest, then gives up without a report", async () => {
    const device = outdated({ "preview/project.manifest": null })
    await device.start()
    const asked = device.asked.filter(url => url.includes("preview/project.manifest"))
    expect(asked.map(url => url.split("/preview")[0])).toEqual([MAIN, BACKUP])
    expect([device.reports, device.ran]).toEqual([[], []])
    expect(device.read(notice)).toMatch(/Updates/)
  })

  it("never runs a script that isn't what the manifest says", async () => {
    const device = new Device()
    device.cdn["script/script.js"] = "evil"
    await device.start()
    expect(device.ran).toEqual([])
    expect(device.read(notice)).toMatch(/Dateien/)
  })

  it("ends in a notice when the script itself fails", async () => {
    const device = new Device()
    device.cdn["script/script.js"] = "broken"
    device.cdn["project.manifest"] = manifestOf("9.0.2.160", { "script/script.js": "broken" })
    await device.start()
    expect(device.read(notice)).toMatch(/Dateien/)
  })

  it.each([
    ["9.0.2.160", "9.0.2.161", -1],
    ["9.0.10", "9.0.9", 1],
    ["1.2", "1.2.0", -1],
    ["1.2.0", "1.2", 0],
  ])("compares %s with %s: %i", (a, b, order) => {
    expect(compareVersions(a, b)).toBe(order)
  })
})
