/*
 * Runs `requestUrl` against scripted replies that arrive before the call returns, to check its
 * retries, its switch to the backup host and its final notice.
 */
import { expect, it, vi } from "vitest"
import { GlobalDefine } from "../base/GlobalDefine"
import { requestUrl } from "./requestUrl"
import { TestServer } from "./TestServer"

it("makes four attempts for the same path, the last two on the backup host, and then shows a notice", () => {
  vi.spyOn(console, "info").mockImplementation(() => {})
  const asked: string[] = []
  // One reply per attempt, where null is a network failure: two for the first call, four for the
  // second and one for the third.
  const answers: (string | null)[] = [null, "text", null, null, null, null, null]
  new TestServer({
    http({ url }, done) {
      asked.push(url)
      const text = answers.shift()
      done(text ? { status: 200, text } : { status: 0, text: "", failure: "network" })
      return { abort() {} }
    },
  })
  const showExitGameNotice = vi.fn()
  Object.assign(globalThis, {
    GameLoadingView: { instance: { show() {}, GetInitLanauage: String, showExitGameNotice } },
  })
  const done = vi.fn()
  requestUrl("http://localhost/cdnconfig_{0}/a.txt", true, done)
  expect(done).toHaveBeenCalledExactlyOnceWith("text")
  expect(GlobalDefine.USE_BACKCDN).toBe(false)

  asked.length = 0
  requestUrl("http://localhost/cdnconfig_{0}/a.txt", true, done)
  expect(asked.map(url => new URL(url).hostname)).toEqual(["localhost", "localhost", "127.0.0.1", "127.0.0.1"])
  // The unique number is filled in once, and retries reuse that address.
  expect(new Set(asked.map(url => new URL(url).pathname)).size).toBe(1)
  // The failure count is still at its limit, as only a success resets it, so a single failed
  // attempt brings the second notice.
  requestUrl("http://localhost/b.txt", true, done)
  expect(asked).toHaveLength(5)
  expect(showExitGameNotice).toHaveBeenCalledTimes(2)
  expect(done).toHaveBeenCalledOnce()
  GlobalDefine.USE_BACKCDN = false
})
