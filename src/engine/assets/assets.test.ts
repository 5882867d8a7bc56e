/*
 * Tests loading through bundles and `assets` against a network that the tests play themselves. A
 * fake `http` only records requests, and a test answers them when it wants, so it can look at the
 * state before, between and after the answers. The downloader, the makers and `assets` live as
 * long as the module, so changes to them carry over to later tests unless they are undone. Assets
 * that need no request are answered through a promise, which the tests let run with `await null`.
 */
import { beforeEach, expect, test } from "vitest"
import type { ReleasedFile } from "../../base/Manifest"
import { downloader } from "../Downloader"
import { frame } from "../frame"
import { nodePlatform } from "../node/nodePlatform"
import { type HttpAnswer, type HttpRequest, setPlatform } from "../platform"
import { SpriteFrame } from "./Asset"
import { assets } from "./assets"
import { Bundle } from "./Bundle"
import { addMaker } from "./makers"

/** Pending requests, answered by the test. */
let requests: { url: string; answer(content: unknown, status?: number): void }[]

beforeEach(() => {
  requests = []
  const http = ({ url }: HttpRequest, done: (answer: HttpAnswer) => void) => {
    // Bytes go through as they are, for pictures. Other content becomes JSON, so `null` arrives as
    // the text "null".
    const encode = (content: unknown) =>
      content instanceof Uint8Array ? Uint8Array.from(content) : new TextEncoder().encode(JSON.stringify(content))
    requests.push({ url, answer: (content, status = 200) => done({ status, text: "", bytes: encode(content) }) })
    return { abort() {} }
  }
  setPlatform({ ...nodePlatform(), http })
  // The downloader limits the starts per frame, so a new frame keeps those of the previous test
  // from counting here.
  frame.step(0)
})

/** The manifest entry of a file. All files have the same checksum. */
const released = (more: Partial<ReleasedFile> = {}): ReleasedFile => ({ size: 1, sha256: "0123456789abcdef", ...more })
const bundle = (files: Record<string, ReleasedFile>) => new Bundle("res", "http://cdn/res/", files)

/** Returns the loaded asset, or the message of the error. */
function load(from: Bundle, path: string, kind: "prefab" | "json" | "spriteFrame"): unknown[] {
  const got: unknown[] = []
  // An empty result means that no answer has come yet.
  from.load(path, kind, (error, asset) => got.push(error?.message ?? asset))
  return got
}

test("reads the size of a JPEG", () => {
  const got: unknown[] = []
  assets.loadRemote("http://photo", (error, picture) => got.push(error, picture?.width, picture?.height))
  // A comment of four bytes comes before the frame of 300 by 200.
  const head = [0xff, 0xd8, 0xff, 0xfe, 0, 6, 1, 2, 3, 4, 0xff, 0xc2, 0, 17, 8, 0, 200, 1, 44, 3]
  // Filled up with zeros to 40 bytes, because `pictureSize` rejects anything below 30. The width
  // is 1 * 256 + 44 = 300.
  requests[0]!.answer(Uint8Array.from({ ...head, length: 40 }))
  expect(got).toEqual([null, 300, 200])
})

test("loads all prefabs of a file at once, and shares a running transfer", async () => {
  const res = bundle({ "mail.json": released({ prefabs: ["ui/Mail", "ui/MailRow"] }) })
  const first = load(res, "ui/Mail", "prefab")
  const again = load(res, "ui/Mail", "prefab")
  expect(requests.map(({ url }) => url)).toEqual(["http://cdn/res/mail.0123456789ab.json"])
  requests[0]!.answer({ "ui/Mail": { name: "Mail" }, "ui/MailRow": { name: "MailRow" } })
  expect(first).toEqual([{ path: "ui/Mail", tree: { name: "Mail" }, isValid: true }])
  expect(again[0]).toBe(first[0])
  const row = load(res, "ui/MailRow", "prefab")
  expect(row).toEqual([])
  // The callback was queued before this line, so it runs before the test goes on.
  await null
  expect(row).toMatchObject([{ tree: { name: "MailRow" } }])
  expect(requests.length).toBe(1)
})

test("a released asset is loaded again, from the bundle's current address", () => {
  const res = bundle({ "config/a.json": released() })
  const first = load(res, "config/a", "json")
  requests[0]!.answer([1])
  expect(first).toMatchObject([{ json: [1] }])
  ;(first[0] as SpriteFrame).addRef()
  ;(first[0] as SpriteFrame).decRef()
  // The count went from 1 to 0, which made the asset invalid, so `find` passes over it and the
  // file is requested again. The address is put together on each load, so the new base applies.
  res.base = "http://backup/res/"
  load(res, "config/a", "json")
  expect(requests[1]!.url).toBe("http://backup/res/config/a.0123456789ab.json")
  requests[1]!.answer([1])
})

test("generates assets without a file, or fails with a reason", async () => {
  addMaker({ kind: "spriteFrame", paths: /^art\//, make: path => new SpriteFrame(path, 10, 10, { url: "" }) })
  const res = bundle({ "art/b.png": released({ width: 5, height: 6 }), "broken.json": released() })
  res.failing.add("art/c")
  // In order: made by rule, described by the manifest without a request, failing although the
  // maker handles its path, and unknown to both. None sends a request, so the first one recorded
  // is for "broken".
  const made = ["art/a", "art/b/spriteFrame", "art/c", "other"].map(path => load(res, path, "spriteFrame"))
  const broken = load(res, "broken", "json")
  requests[0]!.answer(null, 404)
  await null
  expect(made).toMatchObject([
    [{ width: 10 }],
    [{ width: 5, pixels: { url: "http://cdn/res/art/b.0123456789ab.png" } }],
    ["art/c: failure set by a test"],
    ["res has no spriteFrame other"],
  ])
  expect(broken).toEqual(["http://cdn/res/broken.0123456789ab.json: 404"])
})

test("a symbol's file without a size replaces all sizes, except those with a file of their own", () => {
  const files = { "kit/glyph/go/plus.png": released({ width: 5, height: 5 }) }
  assets.bundles.set("res", bundle({ ...files, "kit/glyph-24/go/plus.png": released({ width: 6, height: 6 }) }))
  // Size 20 has no file and falls back to "kit/glyph/go/plus", 5 wide. Size 24 is found under its
  // own path first.
  expect([20, 24].map(size => assets.picture(`kit/glyph-${size}/go/plus`)?.width)).toEqual([5, 6])
  assets.bundles.clear()
})

test("figures use pictures of their own before those of their folder", () => {
  const picture = released({ width: 5, height: 5 })
  const figures = { "person/a.json": released(), "person/a/head.png": picture }
  const res = bundle({ ...figures, "person/head.png": picture, "person/hat.png": picture })
  const found: unknown[] = []
  res.load("person/a", "skeleton", (_, figure) =>
    found.push(...["head", "hat"].map(name => figure!.picture(name)?.path)),
  )
  requests[0]!.answer({})
  expect(found).toEqual(["person/a/head", "person/hat"])
})

test("limits the transfers that run at the same time and start per frame", () => {
  downloader.maxConcurrency = 2
  downloader.maxRequestsPerFrame = 3
  for (const name of "abcde") downloader.get(name, () => {})
  expect(requests.length).toBe(2)
  requests[0]!.answer(0)
  requests[1]!.answer(0)
  // Both slots are free again, but the frame allows three starts and two are used, so only one
  // more begins. The next frame lets the fourth start.
  expect(requests.length).toBe(3)
  frame.step(0)
  expect(requests.length).toBe(4)
  // `splice` takes the two running requests out first, so one that starts during the loop isn't
  // answered by it.
  for (const { answer } of requests.splice(2)) answer(0)
  downloader.maxConcurrency = downloader.maxRequestsPerFrame = 6
})

test("reports a bundle that fails to load, and can load it again", () => {
  const got: unknown[] = []
  assets.remoteAddress = "http://cdn/public/"
  assets.loadBundle("bundle-res", (error, bundle) => got.push(error?.message ?? bundle?.base))
  // A failed index leaves no entry in `assets.bundles`, so the second call sends a new request
  // instead of returning a known bundle.
  requests[0]!.answer(null, 503)
  assets.loadBundle("bundle-res", (error, bundle) => got.push(error?.message ?? bundle?.base))
  requests[1]!.answer({})
  expect(got).toEqual(["http://cdn/public/bundle-res/index.json: 503", "http://cdn/public/bundle-res/"])
})
