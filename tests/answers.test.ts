/** Servers omit fields that are 0 or empty. Tests that the client handles every message without its optional fields. */

import protobuf from "protobufjs"
import { afterAll, beforeAll, expect, it } from "vitest"
import type { ReplyName } from "../src/base/wire/Protocol"
import { compileProtocol, readProtoFiles } from "../tools/protocol"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import type { TestClient } from "./harness/TestClient"

const { descriptor } = compileProtocol(readProtoFiles())
const root = protobuf.Root.fromJSON({ nested: descriptor.nested })
/**
 * Both cases share this play and this client, so the second one starts with whatever the messages
 * of the first have left in the caches.
 */
let play: Play
let client: TestClient

beforeAll(async () => {
  play = await Play.start()
  play.sendBotsOffline()
  client = await enterAs(play, "maple")
  await play.run(2)
})
afterAll(() => play.stop())

it.each([
  ["without fields", () => ({})],
  ["with records that have no lists, no records and unknown ids", bare],
])("handles every message %s", async (_what, body) => {
  const faults: string[] = []
  for (const name of Object.keys(descriptor.ids) as ReplyName[]) {
    if (name.startsWith("login.")) continue
    // Emptied for each message, so that an error is reported under the name of the message that
    // caused it. All faults are collected and compared once at the end, which lists every failing
    // message in one run.
    client.errors.length = 0
    play.player.send(name, body(root.lookupType(name)) as never)
    await play.run(0.1)
    faults.push(...client.errors.filter(isThrown).map(fault => `${name}: ${fault}`))
  }
  expect(faults).toEqual([])
})

/** Whether a logged error is an exception. A fight without a valid job or chapter may throw one. */
function isThrown(fault: string): boolean {
  // "TypeError: x" counts. "Error: No chapter 1 " is excused, but "Error: No chapter 12 " counts,
  // because a space must follow the digit.
  return /^\w*Error: /.test(fault) && !/^Error: (Jobs has no row 0|No chapter [01] )/.test(fault)
}

/**
 * Fills each field of a message with one sample. A message with a number `id`, a list of strings
 * `names` and a record `item` becomes { id: 1, names: [""], item: { id: 1 } }.
 */
function bare({ fieldsArray }: protobuf.Type): object {
  const fields = fieldsArray.map(field => field.resolve())
  const sample = ({ resolvedType, type }: protobuf.Field) => {
    if (resolvedType instanceof protobuf.Type) return numbersOf(resolvedType)
    return type === "string" ? "" : 1
  }
  return Object.fromEntries(fields.map(field => [field.name, field.repeated ? [sample(field)] : sample(field)]))
}

/**
 * Keeps only the single integer fields of a record. Lists, strings and nested records are left
 * out, which also ends the recursion for types that contain themselves.
 */
function numbersOf({ fieldsArray }: protobuf.Type): object {
  const numbers = fieldsArray.filter(({ repeated, type }) => !repeated && /^u?int/.test(type))
  return Object.fromEntries(numbers.map(({ name }) => [name, 1]))
}
