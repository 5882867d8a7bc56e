/*
 * Takes a couple from the engagement to the wedding party, where the player saves a photo, adds a
 * caption and publishes it. The order matters: the hall needs a running party, and an upload needs
 * a saved photo. The test ends in the album, where it compares the page with the caption and the
 * names and downloads the picture.
 */
import { beforeEach, expect, it } from "vitest"
import { ItemIdDefine } from "../src/config/contract/goods"
import { MarryRelationState } from "../src/config/contract/marriage"
import { Habit } from "../world/people/Bot"
import { client, enterEachTest, play, press } from "./harness/game"
import { isShown, question, tap, textOf, view, yes } from "./harness/screen"

const hall = view("MarryMapSceneView")
const shot = view("MarryShotView")
const album = view("MarryPhotoView")

enterEachTest("anna", { [ItemIdDefine.Experience]: 2_000_000 })
beforeEach(async () => {
  await play.run(2)
  client.realm.uiMgr.closeAllView(["BattleHubView", "MainView"])
})

it("publishes a photo of the wedding with its caption in the album", async () => {
  const { player, world } = play
  const { realm } = client
  // Picks a bot with the habit `Accept`, the nearest one to the player that has it.
  const partner = world.people.near(player, 1, member => member.habits.has(Habit.Accept))[0]!
  world.command(player, `bond ${MarryRelationState.Engaged} ${partner.saved.name}`)
  realm.uiMgr.openView("MarryPhotoView")
  await play.until("an empty album", () => isShown(client, `${album}/album/nodeEmpty`))
  realm.uiMgr.close("MarryPhotoView")

  world.command(player, "wedding")
  await play.until("the party", () => realm.ISN("MarryDataCache").GetMarryStateInfo()?.stage)
  realm.uiMgr.openView("MarryMapSceneView")
  await play.until("the hall", () => isShown(client, `${hall}/party`))
  await play.until("the player", () => realm.uiMgr.getView("MarryMapSceneView")!.mapScene!.owner)
  realm.uiMgr.close("MarryWeddingNoticeView")
  await play.run(0.5)
  tap(client, `${hall}/party/facts/btnShot`)
  await press(`${shot}/root/buttons/btnUpload`)
  await play.run(0.5)
  // The tap on btnUpload came before any photo was saved, so nothing may be in the shared store
  // yet. The second argument supplies an empty record if the store has no pictures at all.
  expect(Object.keys(world.store.shared<object>("pictures", () => ({})))).toEqual([])
  tap(client, `${shot}/root/buttons/btnSave`)
  await play.until("the saved photo", () => isShown(client, question))
  tap(client, yes)
  await play.run(0.5)
  realm.shared["engine/input"].typeInto(`${shot}/root/words/EditBox`, "Rain, cake and you")
  tap(client, `${shot}/root/buttons/btnUpload`)
  await play.until("the album's answer", () => isShown(client, question))
  tap(client, yes)
  realm.uiMgr.close("MarryShotView")
  await play.run(0.5)

  tap(client, `${hall}/btnAlbum`)
  await play.until("the page", () => textOf(client, `${album}/album/page/txtWords`) === "Rain, cake and you")
  // Both lists are sorted because the test leaves open which partner is named first.
  expect(textOf(client, `${album}/album/page/txtNames`)!.split("&").sort()).toEqual(
    [player.saved.name, partner.saved.name].sort(),
  )
  expect(isShown(client, `${album}/buttons/btnOwn`)).toBe(true)
  const { photo } = realm.ISN("MarryDataCache").GetPhotoInfo()!
  // Fetches the file over HTTP as an album page would. The type and a size above 500 bytes show
  // that it is an image with content and not an error page.
  const picture = await fetch(`${play.world.address}/${photo}`)
  expect(picture.headers.get("content-type")).toBe("image/png")
  expect((await picture.arrayBuffer()).byteLength).toBeGreaterThan(500)
})
