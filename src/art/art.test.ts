/*
 * Checks through `makeAsset` that known paths give pictures of the right size and that other paths
 * give null. The makers exist only once the art modules are loaded, so the hook loads them before
 * the first test.
 */
import { existsSync } from "node:fs"
import { beforeAll, expect, test } from "vitest"
import { writeGlyphs } from "../../tools/build/glyphs"
import type { AssetKind, SpriteAtlas, SpriteFrame } from "../engine/assets/Asset"
import { makeAsset } from "../engine/assets/makers"

beforeAll(async () => {
  if (!existsSync("build/generated/glyphs.ts")) writeGlyphs()
  // A static import would be resolved before this hook runs, and so before the glyphs are written.
  await import(".")
})

/**
 * Null passes through, so a case can expect null for a path without a picture.
 */
const sizeOf = (picture: SpriteFrame | null) => picture && [picture.width, picture.height]

test("creates pictures with the right size for known paths, and none for other paths", () => {
  const atlas = makeAsset("ui/atlas/common", "atlas") as SpriteAtlas
  expect(sizeOf(atlas.getSpriteFrame("never_heard_of_it_7"))).toEqual([100, 100])
  expect(atlas.getSpriteFrame("a")).toBe(atlas.getSpriteFrame("a"))
  expect(atlas.getSpriteFrame("")).toBeNull()

  const cases: [string, AssetKind, [number, number] | null][] = [
    ["ui/icon/icon_skill/12/spriteFrame", "spriteFrame", [100, 100]],
    ["ui/icon/icon_chat/3_2/spriteFrame", "spriteFrame", [120, 120]],
    ["ui/icon/icon_gvg_guide/gvg_guidance_1/spriteFrame", "spriteFrame", [560, 700]],
    ["kit/slot-96/q3", "spriteFrame", [96, 96]],
    ["scenery/map_lvse/ground/1", "spriteFrame", [720, 824]],
    ["kit/nothing-96/q3", "spriteFrame", null],
    ["ui/icon/icon_skill/12", "spriteFrame", null],
    ["ui/photos/1", "spriteFrame", null],
    ["ui/module/mail/MailView", "prefab", null],
  ]
  for (const [path, kind, size] of cases) expect(sizeOf(makeAsset(path, kind) as SpriteFrame), path).toEqual(size)
})

test("every picture of a battle map can be created", () => {
  const map = makeAsset("prefab/map/map_lvse", "prefab")
  // Searching the JSON text finds paths at any depth. Repeated paths count towards the 13.
  const named = JSON.stringify(map).match(/scenery\/[\w/]+/g)!
  expect(named).toHaveLength(13)
  for (const path of named) expect(makeAsset(path, "spriteFrame"), path).toBeTruthy()
})
