import { mkdtempSync, rmSync } from "node:fs"
import { createServer } from "node:http"
import type { AddressInfo } from "node:net"
import { tmpdir } from "node:os"
import { join } from "node:path"
import { afterAll, expect, test } from "vitest"
import type { HttpAnswer, HttpRequest } from "../platform"
import { nodePlatform } from "./nodePlatform"

const folder = mkdtempSync(join(tmpdir(), "platform-"))
afterAll(() => rmSync(folder, { recursive: true }))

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
    if (request.url === "/silent") return
    if (request.url === "/slow") {
      for (let i = 1; i < 5; i++) setTimeout(() => answer[i < 4 ? "write" : "end"](`${i}`), i * 200)
      return
    }
    answer.statusCode = request.url === "/lost" ? 404 : 200
    request.on("data", data => answer.write(data)).on("end", () => answer.end(`${request.method}`))
  })
  await new Promise<void>(done => server.listen(0, "127.0.0.1", done))
  const host = `http://127.0.0.1:${(server.address() as AddressInfo).port}`
  const platform = nodePlatform({ appFolder: folder })
  const ask = (request: HttpRequest) => new Promise<HttpAnswer>(done => platform.http(request, done))
  expect(await ask({ url: `${host}/`, method: "POST", body: "a=1&" })).toEqual({ status: 200, text: "a=1&POST" })
  expect(await ask({ url: `${host}/lost` })).toEqual({ status: 404, text: "GET" })
  expect(await ask({ url: `${host}/silent`, timeoutMs: 30 })).toMatchObject({ status: 0, failure: "timeout" })
  expect(await ask({ url: `${host}/slow`, timeoutMs: 600 })).toMatchObject({ failure: "timeout" })
  const slowFile = await ask({ url: `${host}/slow`, timeoutMs: 600, binary: true })
  expect(new TextDecoder().decode(slowFile.bytes)).toBe("1234")
  expect(await ask({ url: "voice/a.wav?v=1", binary: true })).toMatchObject({ bytes: new Uint8Array([1, 2]) })
  expect(await ask({ url: "../../etc/passwd" })).toMatchObject({ status: 404 })
  server.closeAllConnections()
  server.close()
  expect(await ask({ url: `${host}/` })).toMatchObject({ status: 0, failure: "network" })
})
