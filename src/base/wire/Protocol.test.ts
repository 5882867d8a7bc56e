/*
 * Tests Protocol with the descriptor compiled from the proto files, and scramble on its own. One
 * Protocol serves all tests, so types prepared by one test are reused by the next. Most tests
 * compare two ways to the same message: encoding and decoding, or reading JSON and decoding bytes.
 */
import { describe, expect, it } from "vitest"
import { compileProtocol, readProtoFiles } from "../../../tools/protocol"
import { Protocol } from "./Protocol"
import { scramble } from "./scramble"

const protocol = new Protocol(compileProtocol(readProtoFiles()).descriptor)
const { MSG_TO_ID_MAP, ID_TO_MSG_DICT } = protocol

describe("the protocol", () => {
  it("maps the names of 674 requests and replies to the same ids", () => {
    const requests = Object.entries(MSG_TO_ID_MAP)
    expect(requests).toHaveLength(674)
    for (const [name, id] of requests) {
      expect(ID_TO_MSG_DICT[id!]).toBe(name.replace(/_c2s$/, "_s2c"))
      // Encoding an empty object writes nothing, but prepares the type, which throws if the
      // request or a record it refers to isn't described.
      protocol.encode(name as "login.pnode_url_c2s", {})
      const reply = ID_TO_MSG_DICT[id!]!
      // Empty text is read as an object without fields, so both ways must fill in the same
      // defaults.
      expect(protocol.read(reply, "")).toEqual(protocol.decode(reply, new Uint8Array(0)))
    }
    // The bits above the lowest eight form a group number: 260 >> 8 is 1.
    expect(new Set(requests.map(([, id]) => id! >> 8)).size).toBe(56)
    expect(Math.max(...requests.map(([, id]) => id!))).toBe(15144)
    expect([260, 771, 5380, 14337].map(id => ID_TO_MSG_DICT[id])).toEqual([
      "login.heart_beat_s2c",
      undefined,
      "mail.mail_claim_s2c",
      "json_proto.json_proto_s2c",
    ])
  })

  it("decodes large and negative numbers, and missing fields as empty", () => {
    // 2 ** 53 - 1 is the largest integer up to which numbers are exact. Zeros and empty lists
    // aren't written, so decoding has to restore them.
    const change_list = [
      {
        equip_id: 2 ** 53 - 1,
        config_id: -1,
        equip_lv: 0,
        location: 3,
        tab: 1,
        base_attr: [{ k: 1001, v: -7e12 }],
        rand_attr: [],
      },
    ]
    const message = { type: 2, change_list, sub_type: 0 }
    expect(protocol.decode("equip.equip_change_s2c", protocol.encode("equip.equip_change_s2c", message))).toStrictEqual(
      message,
    )

    const login = protocol.decode("login.role_login_s2c", new Uint8Array(0))
    expect(login).toMatchObject({ code: 0, role_name: "", role_id: 0 })
    expect(login.info ?? null).toBeNull()
    const list = protocol.decode("equip.equip_info_s2c", new Uint8Array(0)).equip_list
    // Changing a decoded list mustn't affect the defaults of later messages.
    list.push(change_list[0]!)
    expect(protocol.decode("equip.equip_info_s2c", new Uint8Array(0)).equip_list).toEqual([])
  })
})

it("adds the missing fields of nested records, except for optional ones", () => {
  // null counts as missing and becomes 0, while the unknown field stays.
  const status = protocol.read("marry.marry_status_s2c", '{"ext":[{"k":3}],"state":null,"more":7}')
  expect(status).toEqual({ state: 0, ext: [{ k: 3, v: 0 }], his_party: [], more: 7 })
  const brides = { stage: 1, bride_list: [{ role_id: 5 }] }
  const name = "marry.marry_party_info_s2c"
  const party = protocol.read(name, JSON.stringify(brides))
  expect(party).toEqual(protocol.decode(name, protocol.encode(name, brides as typeof party)))
  expect(party.bride_list[0]).toMatchObject({ figure: { equip_list: [], gender: 0 }, info_list: { kv: [], ks: [] } })
  party.bride_list[0]!.info_list.kv.push({ k: 1, v: 1 })
  expect(protocol.read(name, JSON.stringify(brides)).bride_list[0]!.info_list.kv).toEqual([])

  const gift = protocol.decode("marry.favor_give_flower_s2c", new Uint8Array(0))
  // This message consists of one record, which stays null when no bytes arrive.
  expect(protocol.isBlank("marry.favor_give_flower_s2c", gift)).toBe(true)
  expect(protocol.isBlank(name, party)).toBe(false)
})

it("decodes messages with invalid characters", () => {
  const message = { proto_id: 7, msg: "Mabel" }
  const bytes = protocol.encode("json_proto.json_proto_s2c", message)
  // 0xff never occurs in UTF-8. It replaces one byte, so the length before the text stays right.
  bytes[bytes.lastIndexOf("b".charCodeAt(0))] = 0xff
  expect(protocol.decode("json_proto.json_proto_s2c", bytes)).toEqual({ proto_id: 7, msg: "Ma\ufffdel" })
})

it("starts to scramble at the id's position in the table, and restores the body", () => {
  const key = new Uint8Array(256)
  // Zeros XORed with the table give the table itself.
  scramble(0, key)
  // From 253 to 255, a group of four reads past the 256th value. The last 3 of the 523 bytes are
  // handled singly.
  for (const id of [0, 253, 254, 255, 511]) {
    const body = new Uint8Array(523)
    scramble(id, body)
    expect([...body]).toEqual([...body].map((_, i) => key[(id + i) % 256]))
    scramble(id, body)
    expect(body.every(byte => byte === 0)).toBe(true)
  }
})
