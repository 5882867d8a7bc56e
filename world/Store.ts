import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs"
import { dirname } from "node:path"
import { printLogWarn } from "../src/base/log"
import { FIRST_PLAYER } from "../src/config/contract/character"
import type { PlayerData } from "./Feature"

/** A saved character. Each feature has its own part of `data`. */
export interface SavedRole {
  role_id: number
  uid: string
  server_id: number
  serv_name: string
  name: string
  level: number
  created: number
  last_login_time: number
  /** The latest login ticket with which the character was played. Missing in older files. */
  ticket?: string
  /** Language of the client, such as "de". */
  language?: string
  /** Time of the last disconnect, in server seconds. */
  last_seen: number
  /** The day for which daily data was last reset: days since 1970 in the server's time zone. */
  day: number
  /** The last day for which `onDayEnd` has run. */
  endedDay?: number
  /** Owned goods and currencies, by id. Change them through `economy.ts`. */
  goods: Record<number, number>
  data: Partial<PlayerData>
}

interface Saved {
  nextRoleId: number
  roles: SavedRole[]
  /** Data of the whole world: guilds, rank lists, the season. */
  shared: Record<string, unknown>
}

/** Milliseconds between two saves. */
const SAVE_INTERVAL = 5000
/** Requests wait during a save. The next save follows after this many times its duration. */
const PAUSE = 20

/** The world's saved state, in one JSON file. Without a file it is kept in memory only. */
export class Store {
  /** Whether there was no file, or a damaged one. */
  readonly isNew: boolean
  readonly #saved: Saved
  /** The JSON that was last written. */
  #written = ""
  /** Time of the next save by `saveSoon`, in milliseconds since 1970. */
  #nextSave = Date.now() + SAVE_INTERVAL

  constructor(private readonly file?: string) {
    const saved = file && read(file)
    this.isNew = !saved
    this.#saved = saved || { nextRoleId: FIRST_PLAYER + 1, roles: [], shared: {} }
  }

  get roles(): readonly SavedRole[] {
    return this.#saved.roles
  }

  role(id: number): SavedRole | undefined {
    return this.#saved.roles.find(role => role.role_id === id)
  }

  /** Returns an account's characters, most recently played first. */
  rolesOf(uid: string): SavedRole[] {
    return this.#saved.roles.filter(role => role.uid === uid).sort((a, b) => b.last_login_time - a.last_login_time)
  }

  addRole(role: Omit<SavedRole, "role_id">): SavedRole {
    const added = { role_id: this.#saved.nextRoleId++, ...role }
    this.#saved.roles.push(added)
    return added
  }

  /** Returns a record of the whole world, created on first use. */
  shared<T>(name: string, fresh: () => T): T {
    const { shared } = this.#saved
    shared[name] ??= fresh()
    return shared[name] as T
  }

  /** Saves at most every five seconds. If that fails, for example because the disk is full, it is tried again later. */
  saveSoon(): void {
    const start = Date.now()
    if (start < this.#nextSave) return
    try {
      this.save()
    } catch (error) {
      printLogWarn(`world: can't save: ${(error as Error).message}`)
    }
    const end = Date.now()
    this.#nextSave = end + Math.max(SAVE_INTERVAL, PAUSE * (end - start))
  }

  /**
   * Saves at once if the state has changed, and throws an error if that fails. It writes to a temporary file first, so
   * that a crash can't leave a truncated file.
   */
  save(): void {
    if (!this.file) return
    const json = JSON.stringify(this.#saved)
    if (json === this.#written) return
    mkdirSync(dirname(this.file), { recursive: true })
    // Node writes a buffer much faster than a long string.
    writeFileSync(`${this.file}.new`, Buffer.from(json))
    renameSync(`${this.file}.new`, this.file)
    this.#written = json
  }
}

/** Reads the file. A damaged file is renamed, and the world starts anew. */
function read(file: string): Saved | undefined {
  if (!existsSync(file)) return undefined
  try {
    const text = readFileSync(file, "utf8")
    // Older versions saved the addresses of pictures with host and port.
    const saved = JSON.parse(text.replace(/http:\/\/localhost:\d+\/(?=(heads|photos)\/)/g, "")) as Saved
    if (!saved.nextRoleId || !Array.isArray(saved.roles) || !saved.shared) throw new Error("fields are missing")
    return saved
  } catch (error) {
    const aside = `${file}.damaged-${Date.now()}`
    renameSync(file, aside)
    printLogWarn(`world: can't read ${file}: ${(error as Error).message}. Renamed it to ${aside} and started anew.`)
    return undefined
  }
}
