/*
 * Checks how a button's pressed and grey states combine, by calling its press handler directly and
 * reading the sprite's picture, the label's outline and the node's vertical position after each
 * step.
 */
import { expect, test } from "vitest"
import { SpriteFrame } from "../assets/Asset"
import { addMaker } from "../assets/makers"
import { instantiate } from "../Prefab"
import { Button } from "./Button"
import { Label } from "./Label"
import { Sprite } from "./Sprite"

addMaker({
  kind: "spriteFrame",
  paths: /^paper\/(\w+)$/,
  // The frame paints nothing, but it keeps its path, which `shown` compares.
  make: path => new SpriteFrame(path, 8, 8, { paint: () => {} }),
})

test("a grey button shows its grey picture, also while pressed, and its own picture afterwards", () => {
  const node = instantiate({
    name: "btnGo",
    components: [
      { type: "Sprite", picture: "paper/green" },
      { type: "Button", pressedPicture: "paper/flat", greyPicture: "paper/silver" },
    ],
    children: [{ name: "Label", components: [{ type: "Label", text: "Go", outlineColor: 0x3a7540, outlineWidth: 2 }] }],
  })
  const button = node.get(Button)!
  const shown = () => [node.get(Sprite)!.frame?.path, node.children[0]!.get(Label)!.outlineColor, node.y]

  button.onPress(true)
  expect(shown()).toEqual(["paper/flat", 0x3a7540, -5])
  button.grey = true
  // Grey wins over pressed, while the node stays 5 lower. The outline becomes the mean of its
  // channels: (58 + 117 + 64) / 3 rounds to 80, or 0x50.
  expect(shown()).toEqual(["paper/silver", 0x505050, -5])
  button.onPress(false)
  button.onPress(true)
  expect(shown()).toEqual(["paper/silver", 0x505050, -5])
  button.onPress(false)
  button.grey = false
  expect(shown()).toEqual(["paper/green", 0x3a7540, 0])
})
