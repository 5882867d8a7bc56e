/*
 * Checks the positions and sizes that layouts and widgets give to nodes. The table cases call
 * `layOut` on a detached node and compare its children. The other tests attach nodes to the scene,
 * where a frame step or a change of the stage moves them. Scene and stage are shared by the tests:
 * the last one builds no scene and needs the one that an earlier test has left.
 */
import { expect, test } from "vitest"
import { buildScene } from "../buildScene"
import { frame } from "../frame"
import type { Node } from "../Node"
import { nodePlatform } from "../node/nodePlatform"
import { instantiate, type PrefabNode } from "../Prefab"
import { setPlatform } from "../platform"
import { findInScene } from "../scene"
import { stage } from "../stage"
import { Label } from "./Label"
import { Layout, type LayoutValues, layOut } from "./Layout"
import { Widget } from "./Widget"

const boxes = (sizes: [number, number][]): PrefabNode[] =>
  sizes.map(([width, height], i) => ({ name: `${i}`, width, height }))
const box = (width: number, height: number, layout: Partial<LayoutValues>, children: PrefabNode[]): PrefabNode => ({
  name: "box",
  width,
  height,
  components: [{ type: "Layout", ...layout }],
  children,
})
/** Returns "x y width height" of each child. */
const places = (node: Node) => node.children.map(({ x, y, width, height }) => [x, y, width, height].join(" "))

// Expected positions are the centres of the children, measured from the centre of the box. In the
// first row the left edge is -150, so the first child lies at -150 + 10 + 20 = -120 and the second
// at -120 + 20 + 5 + 30 = -65. The growing child gets 300 - 40 - 10 = 250; free and hidden
// children take no space. In the grid, two cells need 210 of 250, so the third starts a new line,
// 50 + 20 lower.
test.each<[string, PrefabNode, string[]]>([
  [
    "a row from the left, with unchanged vertical positions",
    box(
      300,
      100,
      { kind: "horizontal", paddingLeft: 10, spacingX: 5 },
      boxes([
        [40, 20],
        [60, 20],
      ]),
    ),
    ["-120 0 40 20", "-65 0 60 20"],
  ],
  [
    "a row from the right, centred across, at the end",
    box(
      300,
      100,
      { kind: "horizontal", horizontalDirection: "rightToLeft", justify: "end" },
      boxes([
        [40, 20],
        [60, 20],
      ]),
    ),
    ["-70 0 40 20", "-120 0 60 20"],
  ],
  [
    "a column that stretches its children",
    box(
      200,
      300,
      { kind: "vertical", paddingTop: 20, paddingLeft: 10, spacingY: 10, align: "stretch" },
      boxes([
        [1, 50],
        [1, 30],
      ]),
    ),
    ["5 105 190 50", "5 55 190 30"],
  ],
  [
    "a child with `grow` takes the free space",
    box(300, 100, { kind: "horizontal", spacingX: 10 }, [
      ...boxes([[40, 20]]),
      { name: "grow", height: 20, components: [{ type: "LayoutItem", grow: 1 }] },
      { name: "free", x: 7, components: [{ type: "LayoutItem", free: true }] },
      { name: "hidden", width: 100, active: false },
    ]),
    ["-130 0 40 20", "25 0 250 20", "7 0 0 0", "0 0 100 0"],
  ],
  [
    "a grid fills line after line",
    box(
      250,
      500,
      { kind: "grid", spacingX: 10, spacingY: 20, justify: "center" },
      boxes([
        [100, 50],
        [100, 50],
        [100, 50],
      ]),
    ),
    ["-55 225 100 50", "55 225 100 50", "-55 155 100 50"],
  ],
])("%s", (_, prefab, expected) => {
  const node = instantiate(prefab)
  layOut(node)
  expect(places(node)).toEqual(expected)
})

test("nested layouts follow the size of their texts, in the next frame or immediately", () => {
  setPlatform(nodePlatform())
  buildScene()
  const text = {
    name: "text",
    width: 100,
    components: [{ type: "Label", text: "a", overflow: "resizeHeight" } as const],
  }
  const inner = { ...box(100, 0, { kind: "vertical", resizeMode: "container", paddingTop: 4 }, [text]), name: "inner" }
  const outer = instantiate(box(100, 0, { kind: "vertical", resizeMode: "container", paddingTop: 3 }, [inner]))
  findInScene("UIRoot/NormalView")!.addChild(outer)
  frame.step(0)
  // One line of text is 30 high, and each of the two layouts adds its own top padding.
  expect(outer.height).toBe(30 + 4 + 3)
  const label = outer.find("inner/text")!.get(Label)!
  label.text = "a\nb"
  frame.step(0)
  expect(outer.height).toBe(60 + 4 + 3)
  label.text = "a long text that needs some lines"
  // Without a frame step, this call alone must update the inner layout and then the outer one.
  layOut(outer)
  expect(outer.height).toBe(label.node.height + 7)
  expect(label.block.lines.length).toBeGreaterThan(2)
  // Makes sure that 99 isn't the layout's own result, so that the last check proves that a
  // disabled layout leaves the node alone.
  expect(outer.children[0]!.y).not.toBe(99)
  outer.get(Layout)!.enabled = false
  outer.find("inner")!.y = 99
  frame.step(0)
  expect(outer.children[0]!.y).toBe(99)
})

test("widgets stay at the edges of a screen that changes its size", () => {
  buildScene()
  const corner = instantiate({
    name: "corner",
    width: 50,
    height: 40,
    components: [{ type: "Widget", right: 10, top: 20 }],
  })
  findInScene("UIRoot/NormalView")!.addChild(corner)
  expect([corner.x, corner.y]).toEqual([360 - 10 - 25, 640 - 20 - 20])
  stage.setWindow(360, 800)
  // The stage stays 720 wide, twice the window, so its height is 2 * 800 and its top edge is at
  // 800.
  expect([stage.height, corner.y]).toEqual([1600, 800 - 20 - 20])
  stage.setWindow(360, 800, 47)
  const widget = corner.get(Widget)!
  widget.belowNotch = true
  expect(corner.y).toBe(800 - 20 - 20 - 80)
  widget.belowNotch = false
  stage.fitHeightBelow(1.7)
  // The window's ratio, 800 / 360 = 2.22, isn't below 1.7, so the width stays.
  expect(stage.width).toBe(720)
  stage.setWindow(800, 1000)
  // Here the ratio is 1.25, so the height is held at 1280 and the width becomes 1280 * 800 / 1000
  // = 1024.
  expect([stage.width, stage.height, corner.x]).toEqual([1024, 1280, 512 - 10 - 25])
})

test("a mirrored node keeps its distance to the edge, whatever its anchor", () => {
  const paper = instantiate({ name: "paper", width: 200, height: 100 })
  findInScene("UIRoot/NormalView")!.addChild(paper)
  const node = instantiate({
    name: "text",
    width: 60,
    anchorX: 1,
    scaleX: -1,
    components: [{ type: "Widget", left: 10 }],
  })
  paper.addChild(node)
  // Mirrored around its right-hand anchor, the node reaches from x to x + 60, so x itself is its
  // left edge.
  expect(node.x).toBe(-100 + 10)
})
