/**
 * Compiles protocol/<package>/<feature>.proto into the descriptor "config/proto", with which client and server encode
 * and decode messages, the TypeScript types of all messages, and the kinds of requests. The id of a pair of messages is
 * in a comment above them:
 *
 *     // id 5380
 *     message mail_claim_c2s { … }
 *     message mail_claim_s2c { … }
 *
 * An optional word after the id is the kind of the request. It decides whether the request is sent again while it is
 * pending and after a lost connection: see src/net/README.md.
 *
 * All other messages are records, which are the types of fields besides the `scalarTypes` of
 * src/base/wire/MessageType.ts. Their names must be unique among all packages. Run `npx tsx tools/protocol.ts` after a
 * change.
 */

import { createHash } from "node:crypto"
import { existsSync, readFileSync } from "node:fs"
import { join } from "node:path"
import { fileURLToPath } from "node:url"
import protobuf from "protobufjs"
import { scalarTypes } from "../src/base/wire/MessageType"
import type { ProtocolDescriptor } from "../src/base/wire/Protocol"
import { filesIn, writeChanged } from "./files"

const typesFile = "build/generated/messages.d.ts"
const kindsFile = "build/generated/requestKinds.ts"
const KINDS = ["question", "report", "many", "text", "single"]

/** Writes "config/proto.json" into the folder, and the types. Returns false if they were up to date. */
export function buildProtocol(outDir: string): boolean {
  const sources = readProtoFiles()
  const hash = createHash("md5").update(readFileSync(fileURLToPath(import.meta.url)))
  for (const [file, source] of sources) hash.update(file).update(source)
  const stamp = hash.digest("hex")

  const descriptorFile = join(outDir, "config/proto.json")
  const descriptorHead = `{"stamp":"${stamp}",`
  const typesHead = `// ${stamp}\n`
  const isCurrent = [typesFile, kindsFile].every(file => startsWith(file, typesHead))
  if (isCurrent && startsWith(descriptorFile, descriptorHead)) return false

  const { descriptor, types, kinds } = compileProtocol(sources)
  writeChanged(descriptorFile, descriptorHead + JSON.stringify(descriptor).slice(1))
  writeChanged(typesFile, typesHead + types)
  writeChanged(kindsFile, typesHead + kinds)
  return true
}

export function readProtoFiles(): Map<string, string> {
  return new Map(filesIn("protocol", /\.proto$/).map(file => [file, readFileSync(file, "utf8")]))
}

/** Throws the first error with file, line and reason. */
export function compileProtocol(sources: ReadonlyMap<string, string>) {
  const root = new protobuf.Root()
  const imports = new Map<string, string[]>()
  for (const [file, source] of sources) {
    const parser: { filename: string | null } = Object.assign(protobuf.parse, { filename: file })
    try {
      const parsed = protobuf.parse(source, root, { keepCase: true, alternateCommentMode: true })
      imports.set(file, [file, ...(parsed.imports ?? []).map(name => `protocol/${name}`)])
    } catch (error) {
      parser.filename = null
      const [reason = "", line] = (error as Error).message.split(/ \((?:\S+, )?line (\d+)\)$/)
      if (line) throw new Error(`${file}:${line}: ${reason}`)
      throw faultAt(file, source, /'(\w+)'/.exec(reason)?.[1] ?? "", reason)
    }
  }

  const ids: Record<string, number> = {}
  const owners = new Map<number, string>()
  const records = new Map<string, protobuf.Type>()
  const messages: protobuf.Type[] = []
  const kinds = new Map<string, string>()
  for (const space of root.nestedArray) {
    for (const type of (space as protobuf.Namespace).nestedArray) {
      const file = type.filename ?? ""
      const fault = (name: string, reason: string) => faultAt(file, sources.get(file) ?? "", name, reason)
      if (!(type instanceof protobuf.Type)) throw fault(type.name, "only messages are allowed here")
      checkFields(type, imports.get(file) ?? [], fault)

      const [, base, direction] = /^(.*)_(c2s|s2c)$/.exec(type.name) ?? []
      if (!base) {
        if (records.has(type.name)) throw fault(type.name, `${records.get(type.name)?.fullName} has the same name`)
        records.set(type.name, type)
        continue
      }
      messages.push(type)
      const other = direction === "c2s" ? `${base}_s2c` : `${base}_c2s`
      if (!type.parent?.get(other)) throw fault(type.name, `${other} is missing`)
      if (direction === "s2c") continue

      const [, digits, kind] = /^id (\d+)(?: (\w+))?/.exec(type.comment ?? "") ?? []
      const id = Number(digits)
      if (!(id > 0 && id < 32768)) throw fault(type.name, "an id from 1 to 32767 must stand above it: // id 257")
      if (kind && !KINDS.includes(kind)) throw fault(type.name, `${kind} is not one of ${KINDS.join(", ")}`)
      if (kind) kinds.set(`${space.name}.${type.name}`, kind)
      // The upper byte of an id is the number of its package.
      const number = id >> 8
      const taken = Object.keys(ids).find(name => ids[name] === id)
      if (taken) throw fault(type.name, `${taken} has id ${id}`)
      if ((owners.get(number) ?? space.name) !== space.name)
        throw fault(type.name, `${id} belongs to ${owners.get(number)}`)
      owners.set(number, space.name)
      ids[`${space.name}.${base}_s2c`] = id
    }
  }
  const inOrder = Object.entries(ids).sort((a, b) => a[1] - b[1])
  // The loop has checked that packages contain only messages.
  const nested = root.toJSON().nested as ProtocolDescriptor["nested"]
  return {
    descriptor: { ids: Object.fromEntries(inOrder), nested },
    types: writeTypes([...records.values()], messages),
    kinds: writeKinds(kinds),
  }
}

function checkFields(type: protobuf.Type, imports: string[], fault: (name: string, reason: string) => Error): void {
  for (const field of type.fieldsArray) {
    if (!/^[a-z][a-z0-9_]*$/.test(field.name)) throw fault(field.name, "field names are snake_case")
    if (field.map || (field.partOf && !field.options?.proto3_optional))
      throw fault(field.name, "maps and oneofs are not used")
    if (field.type in scalarTypes) continue
    const record = type.lookup(field.type)
    if (!record) throw fault(field.type, `there is no type ${field.type}`)
    if (!imports.includes(record.filename ?? ""))
      throw fault(field.type, `import "${record.filename?.replace("protocol/", "")}" is missing`)
  }
}

function writeTypes(records: protobuf.Type[], messages: protobuf.Type[]): string {
  const out = ["// Written by tools/protocol.ts from protocol/**/*.proto.\n"]
  for (const record of records) out.push(`export interface ${record.name} ${body(record, "")}\n`)
  out.push("/** Every message by its full name: requests end in _c2s, replies and pushes in _s2c. */")
  out.push("export interface Messages {")
  for (const message of messages) out.push(`  "${message.fullName.slice(1)}": ${body(message, "  ")}`)
  out.push("}\n")
  return out.join("\n")
}

function writeKinds(kinds: ReadonlyMap<string, string>): string {
  return [
    "// Written by tools/protocol.ts from protocol/**/*.proto.",
    'import type { RequestName } from "../../src/base/wire/Protocol"\n',
    `export type RequestKind = ${KINDS.map(kind => `"${kind}"`).join(" | ")}`,
    "/** Requests that aren't listed are actions. */",
    "export const requestKinds: { readonly [Name in RequestName]?: RequestKind } = {",
    ...[...kinds].sort().map(([name, kind]) => `  "${name}": "${kind}",`),
    "}\n",
  ].join("\n")
}

function body(type: protobuf.Type, indent: string): string {
  if (!type.fieldsArray.length) return indent ? "Record<string, never>" : "{}"
  const lines = type.fieldsArray.map(field => {
    const optional = field.options?.proto3_optional
    const value = `${typeName(field.type)}${field.repeated ? "[]" : ""}${optional ? " | null" : ""}`
    const comment = field.comment ? `${indent}  /** ${field.comment} */\n` : ""
    return `${comment}${indent}  ${field.name}${optional ? "?" : ""}: ${value}`
  })
  return `{\n${lines.join("\n")}\n${indent}}`
}

function typeName(type: string): string {
  if (type === "string") return "string"
  if (type === "bool") return "boolean"
  return type in scalarTypes ? "number" : type.slice(type.lastIndexOf(".") + 1)
}

function faultAt(file: string, source: string, name: string, reason: string): Error {
  const lines = source.split("\n")
  const line = lines.findLastIndex(text => new RegExp(`(^|[^\\w.])${name.replaceAll(".", "\\.")}\\b`).test(text)) + 1
  return new Error(`${file}:${line}: ${name}: ${reason}`)
}

function startsWith(file: string, head: string): boolean {
  return existsSync(file) && readFileSync(file, "utf8").startsWith(head)
}

if (process.argv[1] === fileURLToPath(import.meta.url)) buildProtocol("build/generated")
