import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs"
import { dirname } from "node:path"
import { printLogWarn } from "../src/base/log"
import type { PlayerData } from "./Feature"

/** One character as it is kept. Each feature has its own part of `data`. */
export interface SavedRole {
  role_id: number
  uid: string
  server_id: number
  serv_name: string
  name: string
  level: number
  created: number
  last_login_time: number
  /** In which they read. */
  language?: string
  /** When the line was last cut. */
  last_seen: number
  /** The last day seen, counted from 1970 in the server's time zone. */
  day: number
  /** How many of each goods template, currencies too; change them through `economy.ts`. */
  goods: Record<number, number>
  data: Partial<PlayerData>
}

interface Saved {
  nextRoleId: number
  roles: SavedRole[]
  /** What belongs to nobody alone: guilds, rank lists, the season. */
  shared: Record<string, unknown>
}

/** Clients take lower ids for characters that no player stands behind. */
const FIRST_ID = 100_001

/** Everything the world remembers, in one readable file; without a file it lasts as long as the world. */
export class Store {
  readonly #saved: Saved
  /** The file's parts that are still as they were written: characters, and shared records by name. */
  readonly #written = new Map<unknown, string>()
  #isSaved = false
  #savedAt = Date.now()

  constructor(private readonly file?: string) {
    this.#saved = (file && read(file)) || { nextRoleId: FIRST_ID, roles: [], shared: {} }
  }

  get roles(): readonly SavedRole[] {
    return this.#saved.roles
  }

  role(id: number): SavedRole | undefined {
    return this.#saved.roles.find(role => role.role_id === id)
  }

  /** An account's characters, the one played last first. */
  rolesOf(uid: string): SavedRole[] {
    return this.#saved.roles.filter(role => role.uid === uid).sort((a, b) => b.last_login_time - a.last_login_time)
  }

  addRole(role: Omit<SavedRole, "role_id">): SavedRole {
    const added = { role_id: this.#saved.nextRoleId++, ...role }
    this.#saved.roles.push(added)
    this.touch(added)
    return added
  }

  /** A record that all players share, started on first use. Ask for it each time: what is held on to isn't saved. */
  shared<T>(name: string, fresh: () => T): T {
    this.#saved.shared[name] ??= fresh()
    this.touch(name)
    return this.#saved.shared[name] as T
  }

  /** A character or a shared record may change now, and is written with the next save. */
  touch(part: SavedRole | string): void {
    this.#written.delete(part)
    this.#isSaved = false
  }

  /** Saves now and then, not at every change. */
  saveSoon(): void {
    const now = Date.now()
    if (now - this.#savedAt < 5000) return
    this.#savedAt = now
    this.save()
  }

  /** Writes beside the file first, so that a crash never leaves half of it. */
  save(): void {
    if (!this.file || this.#isSaved) return
    const { nextRoleId, roles, shared } = this.#saved
    const sharedTexts = Object.keys(shared).map(name => `${JSON.stringify(name)}: ${this.#textOf(name, shared[name])}`)
    const text = `{
"nextRoleId": ${nextRoleId},
"roles": [${roles.map(role => this.#textOf(role, role)).join(",\n")}],
"shared": {${sharedTexts.join(",\n")}}
}
`
    mkdirSync(dirname(this.file), { recursive: true })
    writeFileSync(`${this.file}.new`, text)
    renameSync(`${this.file}.new`, this.file)
    this.#isSaved = true
  }

  #textOf(part: unknown, value: unknown): string {
    const text = this.#written.get(part) ?? JSON.stringify(value, null, 1)
    this.#written.set(part, text)
    return text
  }
}

/** What can't be read is kept beside, for whoever wants to mend it. */
function read(file: string): Saved | undefined {
  if (!existsSync(file)) return undefined
  try {
    const saved = JSON.parse(readFileSync(file, "utf8")) as Saved
    if (!saved.nextRoleId || !Array.isArray(saved.roles) || !saved.shared) throw new Error("parts of it are missing")
    return saved
  } catch (error) {
    const aside = `${file}.damaged-${Date.now()}`
    renameSync(file, aside)
    printLogWarn(
      `world: ${file} can't be read: ${(error as Error).message}. It lies in ${aside} now, and all begin anew.`,
    )
    return undefined
  }
}
