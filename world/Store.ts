import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs"
import { dirname } from "node:path"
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
  #savedAt = Date.now()

  constructor(private readonly file?: string) {
    this.#saved =
      file && existsSync(file)
        ? JSON.parse(readFileSync(file, "utf8"))
        : { nextRoleId: FIRST_ID, roles: [], shared: {} }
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
    return added
  }

  /** A record that all players share, started on first use. */
  shared<T>(name: string, fresh: () => T): T {
    this.#saved.shared[name] ??= fresh()
    return this.#saved.shared[name] as T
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
    if (!this.file) return
    mkdirSync(dirname(this.file), { recursive: true })
    writeFileSync(`${this.file}.new`, JSON.stringify(this.#saved, null, 1))
    renameSync(`${this.file}.new`, this.file)
  }
}
