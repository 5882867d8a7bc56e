import type { Pos } from "../../build/generated/messages"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import type { Row } from "../../src/config/Tables"
import { shuffled } from "../chance"
import { reward } from "../economy"
import type { Player } from "../Player"
import type { Grounds } from "./Grounds"

interface Box {
  n: number
  pos: Pos
  openedBy: number[]
}

const { treasure_hunt_exist_time: ROUND, treasure_hunt_points: points } = ConfigGlobal
/** The middle of the map in the server's coordinates. Positions of members are relative to it. */
const [MIDDLE_X, MIDDLE_Y] = [770, 820]
/** One in this number of idle bots finds a box each second. */
const LUCK = 20

/** A treasure hunt on a guild's grounds. Each round has boxes that a limited number of members can open. */
export class Treasure {
  #round = 0
  #until = 0
  #boxes: Box[] = []
  readonly #opened = new Map<number, number>()
  readonly #row: Row<"Treasure_hunt">

  constructor(readonly grounds: Grounds) {
    const { Treasure_hunt } = grounds.world.tables
    const rows = Treasure_hunt.rows
    this.#row = Treasure_hunt.getDataByKey(grounds.here.length) ?? rows.at(grounds.here.length ? -1 : 0)!
    this.#begin()
  }

  get isOver(): boolean {
    return !this.#round
  }

  everySecond(): void {
    if (this.isOver) return
    if (this.grounds.world.seconds() >= this.#until) {
      this.#begin()
      return
    }
    for (const member of this.grounds.here) {
      if (!this.grounds.isFree(member) || Math.random() * LUCK >= 1) continue
      if (this.#countOf(member) >= this.#row.pick_limit) continue
      const box = this.#boxes.find(box => this.#isOpenTo(member, box))
      if (!box) continue
      this.grounds.walk(member, [{ x: box.pos.x - MIDDLE_X, y: box.pos.y - MIDDLE_Y }])
      this.#take(member, box)
    }
  }

  /** Opens a box. Returns false if the box is gone or the player has reached the limit. */
  open(player: Player, n: number, round: number): boolean {
    const box = this.#boxes.find(box => box.n === n)
    if (round !== this.#round || !box || !this.#isOpenTo(player, box)) return false
    if (this.#countOf(player) >= this.#row.pick_limit) return false
    player.send("guild.guild_treasure_open_s2c", { n })
    reward(player, this.#row.reward)
    this.#take(player, box)
    return true
  }

  /** Sends a player the boxes that they can still open. */
  sendTo(player: Player): void {
    const boxes = this.#boxes.filter(box => this.#isOpenTo(player, box))
    player.send("guild.guild_treasure_info_s2c", {
      round: this.#round,
      box_list: boxes.map(({ n, pos, openedBy }) => ({
        n,
        pos,
        role_list: openedBy,
        open_num: openedBy.length,
        open_limit: this.#row.chest_pick_num,
      })),
      cfg_id: this.#row.member_num,
      my_open: this.#countOf(player),
      countdown: this.#until,
    })
  }

  #begin(): void {
    this.#round = this.#round < this.#row.turn ? this.#round + 1 : 0
    this.#until = this.grounds.world.seconds() + (this.#round ? ROUND : 0)
    this.#boxes = this.#round
      ? shuffled(points)
          .slice(0, this.#row.chest_num)
          .map(([x, y], i) => ({ n: i + 1, pos: { x, y }, openedBy: [] }))
      : []
    this.#sendAll()
  }

  #take(who: Player, box: Box): void {
    box.openedBy.push(who.id)
    this.#opened.set(who.id, this.#countOf(who) + 1)
    this.#sendAll()
  }

  #isOpenTo({ id }: Player, { openedBy }: Box): boolean {
    return !openedBy.includes(id) && openedBy.length < this.#row.chest_pick_num
  }

  #countOf({ id }: Player): number {
    return this.#opened.get(id) ?? 0
  }

  #sendAll(): void {
    for (const member of this.grounds.here) this.sendTo(member)
  }
}
