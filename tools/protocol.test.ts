import { describe, expect, it } from "vitest"
import { compileProtocol } from "./protocol"

const compile = (files: Record<string, string>) =>
  compileProtocol(
    new Map(Object.entries(files).map(([name, text]) => [`protocol/${name}`, `syntax = "proto3";\n${text}`])),
  )

const pair = (name: string, id: number, fields = "") =>
  `// id ${id}\nmessage ${name}_c2s {${fields}}\nmessage ${name}_s2c {}\n`

describe("the protocol compiler", () => {
  it("writes ids in order and a type for every message and record", () => {
    const { descriptor, types } = compile({
      "b/b.proto": `package b;\nimport "a/a.proto";\n${pair("two", 514, "\n  repeated a.Pair list = 1;\n  optional int64 by = 2; // whom\n")}`,
      "a/a.proto": `package a;\nmessage Pair { int64 k = 1; string s = 2; }\n${pair("one", 257)}`,
    })
    expect(Object.entries(descriptor.ids)).toEqual([
      ["a.one_s2c", 257],
      ["b.two_s2c", 514],
    ])
    expect(types).toContain("export interface Pair {\n  k: number\n  s: string\n}")
    expect(types).toContain('"b.two_c2s": {\n    list: Pair[]\n    /** whom */\n    by?: number | null\n  }')
    expect(types).toContain('"a.one_s2c": Record<string, never>')
  })

  it.each([
    ["broken syntax", `package a;\n${pair("one", 257, "\n  int64 k == 1;\n")}`, "a.proto:5: illegal"],
    [
      "an unknown type",
      `package a;\n${pair("one", 257, "\n  Nothing k = 1;\n")}`,
      "a.proto:5: Nothing: there is no type",
    ],
    ["a missing id", "package a;\nmessage one_c2s {}\nmessage one_s2c {}", "a.proto:3: one_c2s: an id"],
    [
      "a request without a reply",
      "package a;\n// id 257\nmessage one_c2s {}",
      "a.proto:4: one_c2s: one_s2c is missing",
    ],
    [
      "an unknown kind of request",
      `package a;\n${pair("one", 257).replace("257", "257 qestion")}`,
      "a.proto:4: one_c2s: qestion is not one of question, report, many, text, single",
    ],
    [
      "an id used twice",
      `package a;\n${pair("one", 257)}${pair("two", 257)}`,
      "a.proto:7: two_c2s: a.one_s2c has id 257",
    ],
    ["a duplicate name", `package a;\n${pair("one", 257)}${pair("one", 258)}`, "a.proto:7: one_c2s: duplicate name"],
    ["a duplicate field number", `package a;\nmessage R { int64 a = 1;\n int64 b = 1; }`, "duplicate id 1"],
    ["a field name in camelCase", `package a;\n${pair("one", 257, "\n  int64 roleId = 1;\n")}`, "a.proto:5: roleId"],
    [
      "a record without its import",
      `package a;\n${pair("one", 257, "\n  c.Other o = 1;\n")}`,
      'a.proto:5: c.Other: import "c/c.proto"',
    ],
  ])("rejects %s with file and line", (_, text, message) => {
    expect(() => compile({ "a/a.proto": text, "c/c.proto": "package c;\nmessage Other {}" })).toThrow(message)
  })
})
