/** Tests the client with an operator's tables, which have other numbers of rows and other forms of values. */

import { mkdirSync, mkdtempSync, readFileSync, writeFileSync } from "node:fs"
import { tmpdir } from "node:os"
import { dirname, join } from "node:path"
import { afterAll, beforeAll, expect, it } from "vitest"
import { addressOf, MANIFEST, readManifest } from "../src/base/Manifest"
import type { Cell } from "../src/config/columns"
import { type Cells, readPack, readRows, writePack, writeRows } from "../src/config/pack"
import { declarations, type TableName } from "../src/config/Tables"
import { clientDir } from "../tools/files"
import { releasedIn } from "../world/content"
import { enterAs } from "./harness/enter"
import { Play } from "./harness/Play"
import { isShown, nodeAt, tap, view } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

/**
 * Names the one pack that the setup rewrites. It serves both as the key in the manifest and as the
 * name of the file to read.
 */
const name = "bundle-firstload-res/config/laterDatas.bin"
let packs: ReturnType<typeof readPack>
let play: Play
let client: TestClient

/** Changes the rows of a table, which are lists of cells. */
function change(table: TableName, to: (rows: Cells[]) => Cells[]): void {
  packs.set(table, writeRows(to(readRows(packs.get(table)!))))
}

/** Returns a row with one column changed. */
function withCell(table: TableName, row: Cells, column: string, value: Cell): Cells {
  // Cells carry no names, so the order of the declared columns gives the position. A column that
  // isn't declared gives -1, and the row comes back unchanged.
  const place = Object.keys(declarations[table].columns).indexOf(column)
  return row.map((cell, i) => (i === place ? value : cell))
}

// Builds the changed pack, writes it to a temporary release and only then starts the game, which
// is given that directory. It runs once, so both tests share one client and one player.
beforeAll(async () => {
  packs = readPack(new Uint8Array(releasedIn(clientDir)(name)))
  // The copy of the first row makes nine segments, so they stand 360 / 9 = 40 degrees apart.
  change("Turntable", rows => [...rows, withCell("Turntable", rows[0]!, "id", 9)])
  // Four rows remain for the six fields of the farm, so the last two have to be hidden.
  change("Farm_pos", rows => rows.slice(0, 4))
  change("Farm_buildings_details", rows =>
    rows.map(row => withCell("Farm_buildings_details", row, "effect", [1201, 3001, 1202])),
  )
  change("Ads", rows => rows.map(row => withCell("Ads", row, "reward", [0, [2], [1, 7, 9]])))
  // Grand prizes are recognized by another column.
  change("Mount_draw", rows => rows.map(row => withCell("Mount_draw", row, "goods_type", 0)))
  const releaseDir = mkdtempSync(join(tmpdir(), "release-"))
  const { files } = readManifest(readFileSync(join(clientDir, MANIFEST), "utf8"))
  // The pack keeps the address that the client's manifest gives it, so a request made through that
  // manifest finds the changed file.
  const file = join(releaseDir, addressOf(name, files[name]!))
  mkdirSync(dirname(file), { recursive: true })
  writeFileSync(file, writePack([...packs]))
  play = await Play.start({ releaseDir })
  client = await enterAs(play, "maple")
  // Drops the messages from the login, so that the first test sees only the errors that its
  // windows cause.
  client.errors.length = 0
})
afterAll(() => play.stop())

it("shows as many segments, fields and effects as the tables have", async () => {
  const { uiMgr } = client.realm
  uiMgr.openView("RouletteView")
  uiMgr.openView("PlantMainView")
  uiMgr.openView("FarmBuildingUpgradeView", 1)
  uiMgr.openView("FloatADView")
  await play.run(1)
  const wheel = nodeAt(client, `${view("RouletteView")}/root/wheel/turn/itemRoll`)!
  // Rounding and the absolute value leave only the spacing to compare, whichever way the wheel
  // counts its angles.
  expect(wheel.children.map(({ angle }) => Math.abs(Math.round(angle)))).toEqual([
    0, 40, 80, 120, 160, 200, 240, 280, 320,
  ])
  const fields = [1, 2, 3, 4, 5, 6].map(i => nodeAt(client, `${view("PlantMainView")}/farm/land${i}`)!.active)
  expect(fields).toEqual([true, true, true, true, false, false])
  const effects = nodeAt(client, `${view("FarmBuildingUpgradeView")}/effects/view/content`)!
  expect(effects.children.filter(({ active }) => active)).toHaveLength(3)
  expect(isShown(client, view("FloatADView"))).toBe(true)
  expect(client.errors).toEqual([])
})

it("shows the grand prize of the forge on its own screen, and remaining draws only in the activity with limits", async () => {
  const { player, world } = play
  const forge = view("ActivityArtifactView")
  const { uiMgr } = client.realm
  world.command(player, "add 1018 5")
  // Both activities use the same window. Type 15 runs first without limits, then type 16 with
  // them.
  for (const [type, isLimited] of [
    [15, false],
    [16, true],
  ] as const) {
    world.command(player, `event ${type} 5`)
    await play.run(1)
    uiMgr.openView("ActivityArtifactView")
    await play.until("the forge", () => isShown(client, `${forge}/draw1`))
    await play.run(0.5)
    // Both nodes belong to the limits, so they have to be shown together or not at all.
    expect([`${forge}/sure`, `${forge}/turn/itemRoll/itemGrid7/limit`].map(path => isShown(client, path))).toEqual([
      isLimited,
      isLimited,
    ])
    // With this count the next single draw brings the grand prize, so the test doesn't depend on
    // luck.
    player.edition("drawPools", type).since = 100
    tap(client, `${forge}/draw1`)
    await play.until("the spin", () => isShown(client, `${forge}/skip`))
    tap(client, `${forge}/skip`)
    await play.until("the grand prize", () => isShown(client, view("ArtifactGetView")))
    // The windows close from the prize down to the forge, with a pause before each, so the next
    // round opens the forge anew.
    for (const name of ["ArtifactGetView", "GoodsGetView", "ActivityArtifactView"] as const) {
      await play.run(0.5)
      uiMgr.close(name)
    }
    await play.run(0.5)
    // Ends the first activity, so that the window can only show the limited one in the second
    // round.
    if (!isLimited) world.command(player, "event 15 0")
  }
})
