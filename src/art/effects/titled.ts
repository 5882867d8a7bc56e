/*
 * Builds the node trees for effects that show text over an animated ribbon. The exact name picks
 * one of three layouts, and each puts the ribbon first and its texts after it. Labels start empty,
 * so the names of the nodes are what other code needs to find and fill them.
 */
import type { PrefabNode } from "../../engine/Prefab"
import { papers, toNumber } from "../colours"

/** Name of the ribbon on which the effects below show their texts. */
const ribbon = "Qx_tx_zhuangyuan_zimu"

/**
 * `more` is spread last and so replaces the defaults, such as the width of 440. The height follows
 * the font: size 40 gives 50.
 */
const label = (name: string, x: number, y: number, size: number, more: Partial<PrefabNode> = {}): PrefabNode => ({
  name,
  x,
  y,
  width: 440,
  height: size + 10,
  components: [
    {
      type: "Label",
      text: "",
      fontSize: size,
      bold: true,
      color: toNumber(papers.white),
      outlineColor: toNumber("#8A4B2E"),
      outlineWidth: 5,
    },
  ],
  ...more,
})

/**
 * The layouts all refer to this one object, so changing it in one tree would change the others
 * too.
 */
const sheet: PrefabNode = {
  name: ribbon,
  components: [
    {
      type: "SpineSkeleton",
      skeleton: `effect/screen/${ribbon}`,
      defaultAnimation: "hulu",
      loop: false,
      animationType: 0,
    },
  ],
}

export function titled(name: string): PrefabNode | null {
  if (name === `${ribbon}_zizhi`) return { name, children: [sheet, label("flyLabel", 0, 0, 40)] }
  // Here `flyLabel` is a group without a text of its own. Its children are found by paths such as
  // `flyLabel/flyOriNum`, which the tests look up, so keep the nesting and the names.
  if (name === `${ribbon}_zizhi_2`)
    return {
      name,
      children: [
        sheet,
        {
          name: "flyLabel",
          children: [
            label("flyLabelDesc", 0, 22, 30),
            label("flyOriNum", -70, -20, 30, { width: 120 }),
            {
              name: "arrow",
              y: -20,
              width: 30,
              height: 30,
              components: [{ type: "Sprite", picture: "kit/glyph-40/white/right" }],
            },
            label("flyNowNum", 70, -20, 36, { width: 120 }),
          ],
        },
      ],
    }
  if (name === `${ribbon}_zizhi_3`)
    return {
      name,
      children: [
        sheet,
        {
          name: "Node",
          children: [
            { name: "imgIcon", x: -52, width: 76, height: 76, components: [{ type: "Sprite" }] },
            label("flyLabel", 44, 0, 40, { width: 160 }),
          ],
        },
      ],
    }
  return null
}
