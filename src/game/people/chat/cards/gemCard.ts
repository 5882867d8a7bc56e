import type { KV } from "../../../../../build/generated/messages"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { ChatMessage } from "../ChatDefine"
import { readJson } from "../readJson"
import { ChatShareMessageView } from "./ChatShareMessageView"

interface Gem {
  quality: number
  /** The set it belongs to, and its place there. */
  suit: number
  pos: number
  lv: number
  base_attr: KV[]
  rand_attr: KV[]
}

const LINES = [1, 2, 3, 4, 5]
const [FULL, LINE] = [270, 29]
/** By the gem's place: how its frame is turned, and its number. */
const turns = [30, 90, 150, -30, -90, -150]
const numerals = ["I", "II", "III", "IV", "V", "VI"]
const [PERCENT, PERCENT_DOWN] = [2, 3]

/** A gem of an artifact with what it gives. */
export class ArtifactGemInfoShare extends ChatShareMessageView {
  /** Before the card has its node: its height is asked at once. */
  override Refresh(): void {
    this.m_height = FULL - LINE * (LINES.length - linesOf(this.#gem).length)
    super.Refresh()
  }

  protected override fill(_link: unknown, _message: ChatMessage): void {
    const gem = this.#gem
    const { quality = 0, suit = 0, pos = 0, lv = 0 } = gem
    const set = configArtifact_gemsets.getDataByKey(suit)
    const frame = this.need("nodeName/imgFrame", Sprite)
    this.view.loadIcon(frame, "icon_gem", configArtifact_gemquality.getDataByKey(quality)?.frame ?? "")
    frame.node.angle = turns[pos - 1] ?? 0
    this.need("nodeName/imgFrame/imgIcon").angle = -frame.node.angle
    this.view.loadIcon(this.need("nodeName/imgFrame/imgIcon", Sprite), "icon_gem", set?.icon ?? "")
    this.write("nodeName/name", set ? `${set.name}·${numerals[pos - 1] ?? ""}` : "")
    this.write("nodeName/level", `Lv.${lv}`)
    const lines = linesOf(gem)
    for (const line of LINES) this.#showLine(line, lines[line - 1])
    this.need("bg").height = this.m_height
  }

  get #gem(): Partial<Gem> {
    return readJson<Gem>(this.link?.string_list[0]) ?? {}
  }

  #showLine(line: number, attribute: KV | undefined): void {
    const row = attribute && configAttribute.getDataByKey(attribute.k)
    this.write(`item${line}/txtBaseName`, row?.name ?? "")
    this.write(`item${line}/txtBaseAttr`, row ? amountOf(attribute.v, row.show_type) : "")
    const colour = line > 1 && attribute && ISN("ArtifactDataCache")?.getGemAttrColor(attribute.k, attribute.v)
    if (colour) for (const part of ["Name", "Attr"]) this.need(`item${line}/txtBase${part}`, Label).color = colour
  }
}

/** The main attribute, then what chance has given. */
function linesOf({ base_attr, rand_attr }: Partial<Gem>): KV[] {
  const list = (value: unknown): KV[] => (Array.isArray(value) ? value : [])
  return [...list(base_attr).slice(0, 1), ...list(rand_attr)].slice(0, LINES.length)
}

function amountOf(value: number, showType: number): string {
  const { GetNumString } = StringUtil
  if (showType === PERCENT) return `+${GetNumString(value / 100)}%`
  if (showType === PERCENT_DOWN) return `+${GetNumString(Math.floor(value / 100) / 100)}`
  return `+${GetNumString(value)}`
}
