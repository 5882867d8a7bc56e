/*
 * Covers the views around the player's profile: personal data, the closet, an uploaded picture and
 * the choice of a server. Every test opens a view, taps through it, and waits until the client's
 * caches or the player's saved data show the change. The hook before each test gives all of them
 * the same number of diamonds. Short runs between the taps let views open and close before the
 * next node is used.
 */
import { beforeEach, expect, it } from "vitest"
import { ItemIdDefine } from "../src/config/contract/goods"
import type { EditBox } from "../src/engine/components/EditBox"
import { give } from "../world/economy"
import { client, enterEachTest, open, play, player, press } from "./harness/game"
import { isShown, nodeAt, part, tap, textOf, view, yes } from "./harness/screen"

const window = view("PlayerInfoView")

enterEachTest()
beforeEach(async () => {
  player.saved.goods[3] = 200_000
  // Gives the difference, so the player has exactly 700 diamonds whatever the start was: with 500,
  // the amount would be 200.
  give(player, [[ItemIdDefine.Diamond, 700 - player.saved.goods[ItemIdDefine.Diamond]!]])
  await play.run(2)
  client.realm.uiMgr.close("PreviewNewFuncView")
})

it("changes the name, gender, personality type, flag and settings", async () => {
  await open("PlayerInfoView")
  // Enters a name in the dialog and confirms it. It doesn't check whether the name was accepted;
  // callers do that.
  const rename = async (name: string) => {
    tap(client, `${window}/pages/player/who/btnName`)
    const dialog = view("PlayerRenameView")
    await play.until("the dialog", () => isShown(client, dialog))
    await play.run(0.4)
    part<EditBox>(client, `${dialog}/edit`, "maxLength")!.text = name
    tap(client, `${dialog}/btnRename`)
    await play.run(0.6)
    // Closes the dialog also after a refused name, so the next call starts from the same screen.
    client.realm.uiMgr.close("PlayerRenameView")
    await play.run(0.2)
  }
  await rename("0x1F")
  // The refused name doesn't use up the free change, as the next one still costs nothing.
  expect(player.saved.name).toBe("Anna")
  // Only the first change is free.
  await rename("Annabel")
  expect([player.saved.name, player.saved.goods[ItemIdDefine.Diamond]]).toEqual(["Annabel", 700])
  await rename("Anna B.")
  // The second change costs 600, which leaves 100. That is too little for a third, so the name on
  // the screen stays the same below.
  expect([player.saved.name, player.saved.goods[ItemIdDefine.Diamond]]).toEqual(["Anna B.", 100])
  await rename("Belanna")
  expect(textOf(client, `${window}/pages/player/who/txtName`)).toBe("Anna B.")

  tap(client, `${window}/pages/player/facts/btnGender`)
  await play.run(0.6)
  tap(client, `${view("PlayerGenderView")}/sides/female`)
  tap(client, `${view("PlayerGenderView")}/btnChange`)
  await play.until("the new gender", () => isShown(client, `${window}/pages/player/facts/btnGender/female`))
  await play.run(0.4)
  tap(client, `${window}/pages/player/facts/btnMbti`)
  await play.run(0.6)
  tap(client, `${view("PlayerMbtiView")}/types/scroll/view/content/4`)
  tap(client, `${view("PlayerMbtiView")}/btnChange`)
  // Rows count from 0 and types from 1, so row 4 is type 5. The flags below follow the same
  // pattern: row 2 is flag 3.
  await play.until("the new type", () => player.data("role").mbti === 5)
  await play.run(0.4)
  tap(client, `${window}/pages/player/facts/btnFlag`)
  await play.run(0.6)
  tap(client, `${view("FlagSelectView")}/flags/scroll/view/content/2`)
  tap(client, `${view("FlagSelectView")}/btnUse`)
  await play.until("the new flag", () => player.data("role").flag === 3)
  await play.run(0.4)

  tap(client, `${window}/tabs/tab2`)
  await play.run(0.3)
  tap(client, `${window}/pages/setting/scroll/view/content/1/toggle`)
  // The toggle acts at once, but its value doesn't outlast closing the window with btnClose, as
  // the check below shows.
  expect(client.realm.ISN("GameSetting").Get(2)).toBe(true)
  tap(client, `${window}/btnClose`)
  await play.run(0.3)
  expect(client.realm.ISN("GameSetting").Get(2)).toBe(false)
})

it("wears owned items and removes expired ones", async () => {
  const titles = client.realm.ISN("TitleDataCache")
  // Title 2 is granted for a limited time of 20. The wait for its end further down is therefore
  // allowed 25.
  play.world.command(player, "title 2 20")
  await play.until("a new title", () => titles.CanUnLockTitle() === 1)
  await open("PlayerClosetView")
  const closet = view("PlayerClosetView")
  tap(client, `${closet}/tabs/tab3`)
  await play.run(0.4)
  // Selecting a new title marks it as seen.
  await play.until("the seen title", () => titles.CanUnLockTitle() === 0)
  tap(client, `${closet}/btnWear`)
  await play.until("the title", () => titles.curTitleId === 2)
  await play.until("no title", () => titles.curTitleId === 0, 25)
  // The expired title is removed from the owned ones, not just taken off.
  expect(titles.checkHasTitle(2)).toBeUndefined()

  for (const kind of ["frame", "bubble"]) play.world.command(player, `${kind} 2`)
  await play.run(0.5)
  for (const [section, list] of [
    [1, "grid"],
    [2, "rows"],
  ] as const) {
    await press(`${closet}/sections/section${section}`)
    // Row 1 is the second item, which has the id 2 that the commands above have granted.
    await press(`${closet}/items/${list}/view/content/1`)
    await press(`${closet}/btnWear`)
  }
  const [frames, bubbles] = [client.realm.ISN("FrameDataCache"), client.realm.ISN("BubbleDataCache")]
  // Waits for both together, so wearing the bubble must not take off the frame.
  await play.until("a new frame and bubble", () => frames.curFrameId === 2 && bubbles.curBubbleId === 2)

  // The first mount is owned from the start.
  await press(`${closet}/tabs/tab4`)
  await press(`${closet}/btnWear`)
  await play.until("the mount", () => client.realm.ISN("HorseDataCache").horse_id === 1)
  expect(isShown(client, `${closet}/items/grid/view/content/0/imgUsed`)).toBe(true)

  tap(client, `${closet}/tabs/tab0`)
  await play.run(0.4)
  // There is nothing to put on or take off in this tab until another dress is owned.
  expect(isShown(client, `${closet}/btnWear`)).toBe(false)
  play.world.command(player, "add 1054 1")
  await play.run(0.5)
  await open("PlayerInfoView")
  const info = view("PlayerInfoView")
  await press(`${info}/tabs/tab3`)
  await press(`${info}/pages/skin/btnUnlock`)
  await play.until("a dress", () => player.data("looks").owned[10])
  // Both views were opened above the closet and must be gone before its button is tapped again.
  for (const name of ["PlayerSkinGetView", "PlayerInfoView"] as const) client.realm.uiMgr.close(name)
  await play.run(0.4)
  tap(client, `${closet}/btnWear`)
  await play.until("the worn dress", () => player.data("looks").worn[2] === 10)
  await play.run(0.4)
  // The same button takes the worn dress off again, and place 2 falls back to dress 9.
  tap(client, `${closet}/btnWear`)
  await play.until("the default dress", () => player.data("looks").worn[2] === 9)
})

it("uses an uploaded picture after its review", async () => {
  await open("PlayerCustomeHeadView")
  const photos = view("PlayerCustomeHeadView")
  tap(client, `${photos}/btnUpload`)
  await play.run(0.3)
  tap(client, yes)
  await play.until("the review", () => isShown(client, `${photos}/places/head1/review`))
  // The button for deleting appears once the review is over, so it marks the end.
  await play.until("its end", () => isShown(client, `${photos}/places/head1/btnDelete`))
  tap(client, `${photos}/places/head1`)
  await play.run(0.3)
  tap(client, `${photos}/btnUse`)
  await play.until("the used picture", () => isShown(client, `${photos}/places/head1/imgUsed`))
  expect(client.realm.ISN("RoleDataCache").GetHeadUrl()).toMatch(/^photos\//)
  expect(client.realm.ISN("CustomeHeadDataCache").GetIsRed()).toBe(0)
  // Deleting the picture in use also clears the head's address, and the default head returns.
  tap(client, `${photos}/places/head1/btnDelete`)
  await play.until("the default head", () => !client.realm.ISN("RoleDataCache").GetHeadUrl())
})

it("restarts the game on the selected server", async () => {
  await open("PlayerServerView")
  const serverView = view("PlayerServerView")
  tap(client, `${serverView}/groups/view/content/1/head`)
  await play.run(0.3)
  tap(client, `${serverView}/groups/view/content/1/rows/range`)
  await play.run(0.3)
  const servers = `${serverView}/servers/scroll/view/content`
  expect(nodeAt(client, servers)!.children.length).toBe(4)
  // Row 2 is a server that accepts new heroes.
  tap(client, `${servers}/2`)
  await play.run(0.3)
  // Keeps the old realm for comparison. A restart gives the client a new one, so client.realm has
  // to be read again afterwards.
  const realm = client.realm
  tap(client, yes)
  await play.until("the restart", () => client.realm !== realm)
  // The choice is stored as text and outlasts the restart.
  expect(client.storage.get("chooseServerId")).toBe("2")
})
