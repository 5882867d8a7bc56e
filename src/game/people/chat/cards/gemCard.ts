/*
 * Shows a gem that the message carries as JSON text. `#gem` reads the text, `linesOf` picks the
 * attributes to show, and both `fill` and `height` use that list, so the background fits the
 * visible lines. The content isn't checked against the interface, so missing fields get defaults
 * and lists are tested before use.
 */
import type { KV } from "../../../../../build/generated/messages"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { numToRoman, posToRotation } from "../../../hero/artifact/ArtifactDefine"
import { attributeText } from "../../../shared/attributes/attributeText"
import { colourOf } from "../../../shared/colours"
import type { ChatMessage } from "../ChatDefine"
import { readJson } from "../readJson"
import { ChatShareMessageView } from "./ChatShareMessageView"

interface Gem {
  quality: number
  /** The id of the gem's set, and its slot in the set. */
  suit: number
  /**
   * Chooses the angle of the frame and the Roman numeral after the set's name.
   */
  pos: number
  lv: number
  base_attr: KV[]
  rand_attr: KV[]
}

/**
 * The numbers are part of the node names item1 to item5, so they start at 1.
 */
const LINES = [1, 2, 3, 4, 5]
/** Height of a card with five lines. */
const FULL_HEIGHT = 270
const LINE_HEIGHT = 29

/** An artifact gem and its attributes. */
export class ArtifactGemInfoShare extends ChatShareMessageView {
  /** The height depends on the number of attributes, but all rows have room for the tallest card. */
  override get height(): number {
    if (this.isTempItem) return this.m_height
    // A card with three lines is 270 - 29 * 2 = 212 high, and one without attributes 125.
    return FULL_HEIGHT - LINE_HEIGHT * (LINES.length - linesOf(this.#gem).length)
  }

  protected override fill(_link: unknown, _message: ChatMessage): void {
    const gem = this.#gem
    const { quality = 0, suit = 0, pos = 0, lv = 0 } = gem
    const set = configArtifact_gemsets.getDataByKey(suit)
    const frame = this.need("nodeName/imgFrame", Sprite)
    this.view.loadIcon(frame, "icon_gem", configArtifact_gemquality.getDataByKey(quality)?.frame ?? "")
    frame.node.angle = posToRotation[pos] ?? 0
    this.view.loadIcon(this.need("nodeName/imgFrame/imgIcon", Sprite), "icon_gem", set?.icon ?? "")
    this.write("nodeName/name", set ? `${set.name}·${numToRoman[pos] ?? ""}` : "")
    this.write("nodeName/level", `Lv.${lv}`)
    const lines = linesOf(gem)
    // All five lines are written, also those without an attribute, so that no text of the previous
    // gem remains.
    for (const line of LINES) this.#showLine(line, lines[line - 1])
    this.need("bg").height = this.height
  }

  get #gem(): Partial<Gem> {
    // A missing link or a text that yields nothing gives an empty gem, and the card shows its
    // defaults.
    return readJson<Gem>(this.link?.string_list[0]) ?? {}
  }

  #showLine(line: number, attribute: KV | undefined): void {
    const row = attribute && configAttribute.getDataByKey(attribute.k)
    this.write(`item${line}/txtBaseName`, row?.name ?? "")
    this.write(`item${line}/txtBaseAttr`, row ? `+${attributeText(row.show_type, attribute.v)}` : "")
    const colour = line > 1 && attribute && ISN("ArtifactDataCache").getGemAttrColor(attribute.k, attribute.v)
    if (!colour) return
    for (const part of ["Name", "Attr"]) this.need(`item${line}/txtBase${part}`, Label).color = colourOf(colour)
  }
}

/** Returns the base attribute and the random attributes. */
function linesOf({ base_attr, rand_attr }: Partial<Gem>): KV[] {
  // Anything but an array counts as empty. With two base and six random attributes, the first base
  // one and four random ones are left.
  const list = (value: unknown): KV[] => (Array.isArray(value) ? value : [])
  return [...list(base_attr).slice(0, 1), ...list(rand_attr)].slice(0, LINES.length)
}
