import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Clip } from "../../../engine/components/Clip"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { blockId, mine_colomn_count } from "./MysteryDefine"

/** Pictures by the number of hits that break a block. */
const marks = ["", "soil", "stone", "rock"]
/** Colours by the zone of depth, then by the number of hits that break a block. */
const zones = [
  ["", "C99A68", "A08A80", "7D7186"],
  ["", "D08E62", "AD8F84", "86605E"],
  ["", "BDA56C", "8FA07C", "667F72"],
  ["", "A3A7C9", "7F88B5", "5F6796"],
  ["", "C08FC4", "9A73AE", "735590"],
  ["", "E08A5C", "B0604E", "7C4350"],
  ["", "8FC3D0", "6A9DB5", "4B7592"],
  ["", "F0D27C", "C9A04E", "8F6B3C"],
]
/** Tints of blocks that can be hit, and of darker ones that can't. */
const lights = { bright: { face: 0xffffff, lip: 0xc0b4b8 }, dim: { face: 0xc4b8c4, lip: 0x938890 } }

const ROUND = 22
const SQUARE = 2

/** A block on the screen. Neighbours that take the same number of hits are drawn without a gap. */
export class MineBlock {
  readonly #mine = ISN("MysteryControl")
  /** The body, and the parts that fill the gaps to neighbours. */
  readonly #parts: Record<"body" | "right" | "down" | "corner", Sprite>
  readonly #contents: Record<"mark" | "cracks" | "vein" | "loot", Sprite>
  readonly #lips: Record<"own" | "right", Sprite>

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    /** Counted from the first visible row. */
    readonly row: number,
    readonly column: number,
  ) {
    const part = (name: string) => need(node, name, Sprite)
    this.#parts = { body: part("body"), right: part("right"), down: part("down"), corner: part("corner") }
    this.#contents = { mark: part("mark"), cracks: part("cracks"), vein: part("vein"), loot: part("loot") }
    const lip = need(node.parent!, `lip${row}_${column}`)
    this.#lips = { own: need(lip, "own", Sprite), right: need(lip, "right", Sprite) }
  }

  get id(): number {
    return blockId(this.#mine.baseline + this.row, this.column)
  }

  shake(): void {
    need(this.node, "", Clip).play()
  }

  show(): void {
    const { row, column } = this
    const own = this.#lookOf(row, column)
    const isLike = (r: number, c: number) => !!own && this.#hardnessOf(r, c) === this.#hardnessOf(row, column)
    const isJoined = isLike(row, column + 1)
    const isOnLike = isLike(row + 1, column)
    this.#showPart(this.#parts.body, own, ROUND)
    this.#showPart(this.#parts.right, isJoined && own)
    this.#showPart(this.#parts.down, isOnLike && own)
    this.#showPart(this.#parts.corner, isJoined && isOnLike && isLike(row + 1, column + 1) && own)
    this.#showPart(this.#lips.own, !isOnLike && own, ROUND, "lip")
    this.#showPart(this.#lips.right, isJoined && !isOnLike && own, SQUARE, "lip")
    this.#showContents(!!own)
  }

  /** Shows a part in the colour and light of `look`, or hides it. */
  #showPart(sprite: Sprite, look: string | false, radius = SQUARE, part: "face" | "lip" = "face"): void {
    sprite.node.active = !!look
    if (!look) return
    const [paper, light] = look.split("/") as [string, keyof typeof lights]
    sprite.picture = `kit/plain-${radius}/${paper}`
    sprite.color = lights[light][part]
  }

  #showContents(isSolid: boolean): void {
    const mine = this.#mine
    const row = mine.baseline + this.row
    const kind = mine.kindOf(row, this.column)
    const { mark, cracks, vein, loot } = this.#contents
    mark.node.active = isSolid
    if (isSolid) mark.picture = `ui/atlas/mine/${marks[kind!.num] ?? "rock"}_${(row * 5 + this.column * 3) % 4}`
    const hits = mine.hits.get(this.id) ?? 0
    cracks.node.active = isSolid && hits > 0
    if (cracks.node.active) cracks.node.opacity = 0.3 + (0.6 * hits) / kind!.num
    const hasLoot = !!kind?.icon && (isSolid || mine.hasLoot(row, this.column))
    const background = ConfigGlobal.mine_grid_background.find(([id]) => id === kind?.id)?.[1]
    vein.node.active = hasLoot && !!background
    if (vein.node.active) this.view.loadIcon(vein, "mine", String(background))
    loot.node.active = hasLoot
    if (hasLoot) this.view.loadIcon(loot, "icon_item", kind.icon)
  }

  /** Returns the number of hits that the whole block takes, or 0 if it is broken or outside the mine. */
  #hardnessOf(shownRow: number, column: number): number {
    const row = this.#mine.baseline + shownRow
    if (row < 0 || column >= mine_colomn_count || !this.#mine.strengthOf(row, column)) return 0
    return this.#mine.kindOf(row, column)!.num
  }

  /** Returns "colour/light" of a block, or "" if it is broken. */
  #lookOf(shownRow: number, column: number): string {
    const hardness = this.#hardnessOf(shownRow, column)
    if (!hardness) return ""
    const row = this.#mine.baseline + shownRow
    const zone = configMine_add.rows.findLastIndex(({ range: [from = 0] }) => row >= from)
    const shades = zones[Math.max(0, zone) % zones.length]!
    const paper = shades[Math.min(hardness, shades.length - 1)]!
    return `${paper}/${this.#mine.isReachable(row, column) ? "bright" : "dim"}`
  }
}
