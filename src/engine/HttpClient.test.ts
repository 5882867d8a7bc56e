/*
 * Checks how HTTP requests and error reports are retried, dropped and logged, without a network. A
 * fake platform notes each request in `sent` and takes its answer from the front of `answers`, so
 * a test fills `answers` before it sends. Once that list is empty, a request stays unanswered and
 * its callback never runs.
 */
import { beforeEach, describe, expect, it, vi } from "vitest"
import { deployment } from "../base/deployment"
import { HttpClient } from "./HttpClient"
import { type HttpAnswer, type HttpRequest, setPlatform } from "./platform"
import { sendReport } from "./sendReport"

const ok = (text: string, status = 200): HttpAnswer => ({ status, text })
let answers: HttpAnswer[] = []
let sent: HttpRequest[] = []
const log = vi.spyOn(console, "error").mockImplementation(() => {})

beforeEach(() => {
  sent = []
  log.mockClear()
  const http = (request: HttpRequest, done: (answer: HttpAnswer) => void) => {
    sent.push(request)
    const answer = answers.shift()
    // The answer comes after `http` has returned, so by then the client has stored the call and
    // given out the id, and a test can abort in between.
    if (answer) queueMicrotask(() => done(answer))
    return { abort: () => {} }
  }
  setPlatform(Object.assign(Object.create(null), { http, os: "web", osVersion: "1" }))
})

const get = () => new Promise(done => HttpClient.get("http://cdn/", (code, text) => done([code, text])))

describe("requests", () => {
  it.each<[string, HttpAnswer[], [number, string | undefined], number]>([
    ["a text", [ok("yes")], [0, "yes"], 1],
    ["a text after two failures", [ok("", 404), ok("x", 500), ok("yes")], [0, "yes"], 3],
    ["an error with an explanation", [ok("why", 400)], [0, "why"], 1],
    ["an empty response", [ok("")], [500, ""], 1],
    ["status 404 three times", [ok("", 404), ok("", 404), ok("", 404)], [404, undefined], 3],
    ["a network error", [{ status: 0, text: "", failure: "network" }], [101, undefined], 1],
    ["a timeout", [{ status: 0, text: "", failure: "timeout" }], [102, undefined], 1],
  ])("reports %s", async (_, given, wanted, tries) => {
    answers = [...given]
    expect(await get()).toEqual(wanted)
    expect(sent).toHaveLength(tries)
  })

  it("doesn't call back after an abort", async () => {
    answers = [ok("late"), ok("yes")]
    const late = vi.fn()
    const id = HttpClient.get("http://cdn/", late)
    HttpClient.abort(id)
    // The fake's `abort` does nothing, so the first answer still arrives, ahead of this second
    // one. When `get` resolves, the client has already had to drop it.
    await get()
    expect(late).not.toHaveBeenCalled()
  })
})

it("sends reports as form data, retries until there is a response, and logs no key", async () => {
  answers = [ok("", 404), ok("", 500), ok("", 204), ok("")]
  sendReport(6001, "a&code=1 100%", { server_id: 3, uid: "u", log_time: 17, game_version: "9.0.2" })
  await vi.waitFor(() => expect(answers).toHaveLength(1))
  // Status 204 counts as a response although its text is empty, so the fourth answer must stay
  // unused. This extra turn gives a needless fourth request time to show up in `sent`.
  await new Promise(done => setTimeout(done))
  expect(sent).toHaveLength(3)
  expect(sent[2]!.body).toBe(
    "server_id=3&uid=u&log_time=17\n        &code=6001&code_msg=a&code=1 100%&os=web&os_version=1&game_version=9.0.2",
  )
  // Proves that the key is in the address; otherwise its absence from the log would mean nothing.
  expect(sent[0]!.url).toContain(deployment.monitorKey)
  expect(log).toHaveBeenCalledTimes(2)
  expect(JSON.stringify(log.mock.calls)).not.toContain(deployment.monitorKey)
})

it("logs failed addresses without their query, which can name the player", async () => {
  answers = [ok("", 404), ok("yes")]
  await new Promise(done => HttpClient.get("http://login/m/0af1/enter?name=Anna", done))
  expect(log.mock.lastCall!.join()).toMatch(/http:\/\/login\/m\/\*\*\*\/enter$/)
})

it.each([
  [false, 1],
  [true, 3],
])("after a connection error, sends a report again if retriesErrors is set: %s", async (retriesErrors, tries) => {
  // Four answers for at most three tries, so the limit ends the retries and not a lack of answers.
  answers = Array<HttpAnswer>(4).fill({ status: 0, text: "", failure: "network" })
  sendReport(6001, "", { server_id: 0, uid: 0, log_time: 17, game_version: "9.0.2" }, retriesErrors)
  await new Promise(done => setTimeout(done))
  expect(sent).toHaveLength(tries)
})
