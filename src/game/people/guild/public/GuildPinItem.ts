import type { GuildFlagPart } from "../../../../../build/generated/messages"
import { FixMath } from "../../../../base/FixMath"
import type { Point } from "../../../../base/V2"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Touch } from "../../../../engine/input"
import { type Node, NodeEvent } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { IconAseetType } from "../../../../ui/widgets/ItemIcon"
import { FlagColorDefine } from "../GuildDefine"

/** The parts of a flag, as messages number them. */
export enum FlagPart {
  Shape = 1,
  ShapeColor = 2,
  Design = 3,
  DesignColor = 4,
  Rotation = 5,
  X = 6,
  Y = 7,
  Size = 8,
}

const ATLAS = "icon_guildflag"
/** The emblem's width at size 10. */
const SIDE = 128
const [NEAREST, FARTHEST] = ConfigGlobal.guild_flag_moving_range
/** Distance of the rotation handle from the emblem. */
const ABOVE = 48
/** Direction from the centre to each resize handle. Dragging a handle that way enlarges the emblem. */
const corners = [
  [-1, 1],
  [1, 1],
  [-1, -1],
  [1, -1],
] as const

/** Shows a guild's flag on the kit's `GuildPinItem`. In edit mode, handles move, rotate and resize the emblem. */
export class GuildPinItem {
  saveData: GuildFlagPart[] = []
  rotation = 0
  position: Readonly<Point> = { x: 0, y: 0 }
  readonly #limits: readonly number[]

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    private readonly edit = false,
  ) {
    const { width } = this.#emblem.node
    this.#limits = ConfigGlobal.guild_flag_design_size.map(scale => scale * width)
    this.SetChange(edit)
    if (edit) this.#wire()
  }

  /** Shows a flag, or the default flag if there are fewer than eight parts. */
  SetItem(flag?: readonly GuildFlagPart[]): void {
    const isFlag = !!flag && flag.length >= FlagPart.Size
    const [shape, shapeColour, design, designColour] = ConfigGlobal.guild_flag_default
    const plain = [shape, shapeColour, design, designColour, 0, 0, 0, 10].map((v, i) => ({ k: i + 1, v, s: "" }))
    this.saveData = isFlag ? flag.map(({ k, v, s }) => ({ k, v, s })) : plain
    this.#showShape()
    this.#tint("imgFrame", FlagPart.ShapeColor)
    this.#showDesign()
    this.#tint("imgMask/imgIcon", FlagPart.DesignColor)
    this.#setSide((SIDE * this.#value(FlagPart.Size)) / 10)
    this.#turn(this.#value(FlagPart.Rotation))
    this.#move({ x: this.#value(FlagPart.X), y: this.#value(FlagPart.Y) })
  }

  /** Sets the shape, the emblem or one of their colours. */
  ChangePicData(part: FlagPart, value: number): void {
    this.saveData[part - 1]!.v = value
    if (part === FlagPart.Shape) this.#showShape()
    else if (part === FlagPart.Design) this.#showDesign()
    else if (part === FlagPart.ShapeColor) this.#tint("imgFrame", part)
    else this.#tint("imgMask/imgIcon", part)
  }

  ChangeIconWidth(by: number): void {
    const [least = 0, most = 0] = this.#limits
    this.#setSide(Math.min(Math.max(this.#emblem.node.width + whole(by), least), most))
  }

  ChangeIconPos({ x, y }: Readonly<Point>): void {
    const within = (value: number) => FixMath.clamp(value, NEAREST, FARTHEST)
    this.#move({ x: within(x), y: within(y) })
  }

  ChangeIconRotation(by: number): void {
    this.#turn(this.rotation + by)
  }

  /** Shows or hides the handles. */
  SetChange(on = false): void {
    need(this.node, "change").active = on
  }

  /** Writes the emblem's position, rotation and size into `saveData`. */
  SaveData(): void {
    const set = (part: FlagPart, value: number) => {
      this.saveData[part - 1]!.v = value
    }
    set(FlagPart.Rotation, this.rotation)
    set(FlagPart.X, this.position.x)
    set(FlagPart.Y, this.position.y)
    set(FlagPart.Size, Math.round((this.#emblem.node.width / SIDE) * 10))
  }

  get #emblem(): Sprite {
    return need(this.node, "imgMask/imgIcon", Sprite)
  }

  /** The frame around the emblem that holds the handles. */
  get #frame(): Node {
    return need(this.node, "change")
  }

  #value(part: FlagPart): number {
    return this.saveData[part - 1]!.v
  }

  #load(path: string, picture: string): void {
    this.view.loadIcon(need(this.node, path, Sprite), ATLAS, picture, undefined, IconAseetType.ICON_SPRITE)
  }

  #showShape(): void {
    const picture = ConfigGlobal.guild_flag_shape[this.#value(FlagPart.Shape) - 1]?.[1]
    for (const [i, layer] of ["imgFlag", "imgFrame", "imgMask"].entries()) this.#load(layer, `${picture}_${i + 1}`)
  }

  #showDesign(): void {
    const picture = ConfigGlobal.guild_flag_design[this.#value(FlagPart.Design) - 1]?.[1]
    this.#load("imgMask/imgIcon", String(picture))
  }

  #tint(path: string, part: FlagPart): void {
    need(this.node, path, Sprite).color = flagColour(this.#value(part))
  }

  #setSide(side: number): void {
    for (const node of [this.#emblem.node, this.#frame, need(this.#frame, "pos")]) node.setSize(side, side)
    if (!this.edit) return
    for (const [i, [right, up]] of corners.entries())
      need(this.#frame, String(i)).setPosition((right * side) / 2, (up * side) / 2)
    need(this.#frame, "rota").setPosition(0, side / 2 + ABOVE)
  }

  #turn(degrees: number): void {
    this.rotation = degrees > 360 ? degrees - 360 : degrees < -360 ? degrees + 360 : degrees
    this.#emblem.node.angle = this.#frame.angle = this.rotation
  }

  #move(to: Readonly<Point>): void {
    this.position = to
    this.#emblem.node.setPosition(to)
    this.#frame.setPosition(to)
  }

  #wire(): void {
    for (const [i, [right, up]] of corners.entries())
      this.#onDrag(String(i), touch => {
        const { x, y } = touch.in(need(this.#frame, String(i)))
        const by = whole(Math.max(Math.abs(x), Math.abs(y)))
        this.ChangeIconWidth(x * right >= 0 && y * up >= 0 ? by : -by)
      })
    this.#onDrag("rota", touch => this.ChangeIconRotation(whole(-0.1 * touch.in(need(this.#frame, "rota")).x)))
    this.#onDrag("pos", touch => {
      const { x, y } = touch.in(need(this.node, "imgFlag"))
      this.ChangeIconPos({ x: whole(x), y: whole(y) })
    })
  }

  /** Calls `step` for each move of a touch that began on the handle. */
  #onDrag(handle: string, step: (touch: Touch) => void): void {
    const node = need(this.#frame, handle)
    let isHeld = false
    const hold = (on: boolean) => () => {
      isHeld = on
    }
    this.view.addComponentCallbackListener(node, NodeEvent.TouchStart, hold(true))
    this.view.addComponentCallbackListener(node, NodeEvent.TouchMove, (touch: Touch) => isHeld && step(touch))
    for (const end of [NodeEvent.TouchEnd, NodeEvent.TouchCancel])
      this.view.addComponentCallbackListener(node, end, hold(false))
  }
}

/** Returns the RGB value of a flag colour. The last channel may have a single digit. */
export function flagColour(number: number): number {
  const [red = 0, green = 0, blue = 0] = (FlagColorDefine[number]?.match(/[\da-f]{1,2}/gi) ?? []).map(pair =>
    Number.parseInt(pair, 16),
  )
  return (red << 16) | (green << 8) | blue
}

/** Rounds to an integer, halves away from zero. */
function whole(value: number): number {
  return Math.sign(value) * Math.round(Math.abs(value))
}
