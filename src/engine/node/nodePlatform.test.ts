/*
 * Runs the Node platform against a temporary folder, a local HTTP server and a stubbed `fetch`.
 * The tests share the folder and depend on their order: the first one writes `voice/a.wav`, which
 * the second reads back through `platform.http`.
 */
import { mkdtempSync, rmSync } from "node:fs"
import { createServer } from "node:http"
import type { AddressInfo } from "node:net"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { afterAll, expect, test, vi } from "vitest"
import type { HttpAnswer, HttpRequest } from "../platform"
import { nodePlatform } from "./nodePlatform"

const folder = mkdtempSync(join(tmpdir(), "platform-"))
afterAll(() => rmSync(folder, { recursive: true }))

const platform = nodePlatform({ appFolder: folder })
const ask = (request: HttpRequest) => new Promise<HttpAnswer>(done => platform.http(request, done))

test("keeps texts after a restart, and refuses files outside the folder", () => {
  const storageFile = join(folder, "deep/storage.json")
  nodePlatform({ storageFile }).storage.set("curlan", "de")
  const { storage, files } = nodePlatform({ storageFile, folder })
  expect([storage.get("curlan"), storage.get("other")]).toEqual(["de", null])
  files.write("voice/a.wav", new Uint8Array([1, 2]))
  expect(nodePlatform({ folder }).files.read("voice/a.wav")).toEqual(new Uint8Array([1, 2]))
  expect(() => files.write("../out.txt", "x")).toThrow("outside")
})

test("requests return a status, or the reason of the failure", async () => {
  const server = createServer((request, answer) => {
    // This request is never answered, so only its time limit of 30 ms can end it.
    if (request.url === "/silent") return
    answer.statusCode = request.url === "/lost" ? 404 : 200
    request.on("data", data => answer.write(data)).on("end", () => answer.end(`${request.method}`))
  })
  await new Promise<void>(done => server.listen(0, "127.0.0.1", done))
  const host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  expect(await ask({ url: `${host}/`, method: "POST", body: "a=1&" })).toEqual({ status: 200, text: "a=1&POST" })
  expect(await ask({ url: `${host}/lost` })).toEqual({ status: 404, text: "GET" })
  expect(await ask({ url: `${host}/silent`, timeoutMs: 30 })).toMatchObject({ status: 0, failure: "timeout" })
  expect(await ask({ url: "voice/a.wav?v=1", binary: true })).toMatchObject({ bytes: new Uint8Array([1, 2]) })
  // The path leads out of the app folder, which gives the same 404 as a missing file.
  expect(await ask({ url: "../../etc/passwd" })).toMatchObject({ status: 404 })
  // `close` alone would leave the connection of an unanswered request open.
  server.closeAllConnections()
  server.close()
  expect(await ask({ url: `${host}/` })).toMatchObject({ status: 0, failure: "network" })
})

test("limits the whole time of a text, but only the pauses of a file", async () => {
  vi.useFakeTimers()
  // Sends a byte every 200 ms.
  vi.stubGlobal("fetch", async (_url: string, { signal }: { signal: AbortSignal }) => {
    let sent = 0
    const pull = (body: ReadableStreamDefaultController) => {
      // Moving the fake clock here fires the timer of the request once it is due, so the next line
      // sees the abort.
      vi.advanceTimersByTime(200)
      signal.throwIfAborted()
      body.enqueue(Uint8Array.of(++sent))
      if (sent === 4) body.close()
    }
    // Without a queue, `pull` runs only when the reader asks for a byte, so the clock can't run
    // ahead of the reader.
    return new Response(new ReadableStream({ pull }, { highWaterMark: 0 }))
  })
  const slow = { url: "http://slow", timeoutMs: 600 }
  // The third byte comes at 600 ms, when the limit for a text is reached. As a file, all four
  // bytes arrive in 800 ms, because each one restarts the limit.
  expect(await ask(slow)).toMatchObject({ failure: "timeout" })
  expect(await ask({ ...slow, binary: true })).toMatchObject({ status: 200, bytes: new Uint8Array([1, 2, 3, 4]) })
  vi.unstubAllGlobals()
  vi.useRealTimers()
})
