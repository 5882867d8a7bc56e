/*
 * Runs icon loading, goods slots, titles, flags, translations, the joystick and the quantity field
 * against one small view on a test stage. The prefab and the config tables are set up once; before
 * each test the view is destroyed and opened anew, so no test sees the pictures or listeners of
 * another. Loading takes some frames, which is why most checks of pictures wait with `frames`
 * first. Checks without such a wait cover effects that must happen at once.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from "vitest"
import "../../../art"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { SpriteFrame } from "../../../engine/assets/Asset"
import { assets } from "../../../engine/assets/assets"
import { EditBox } from "../../../engine/components/EditBox"
import { Sprite } from "../../../engine/components/Sprite"
import { frame } from "../../../engine/frame"
import { input, tap } from "../../../engine/input"
import type { PrefabNode } from "../../../engine/Prefab"
import "../../../net/sdk/TranslateMgr"
import { frames, prefabs, startUi } from "../../../ui/testing/uiStage"
import { UILabel } from "../../../ui/text/UILabel"
import { BaseView } from "../../../ui/view/BaseView"
import { FlagItem } from "../../../ui/widgets/FlagItem"
import { IconAseetType } from "../../../ui/widgets/ItemIcon"
import { Joystick } from "../../../ui/widgets/Joystick"
import { Quantity } from "../../../ui/widgets/Quantity"
import { RankTitle, TitleType } from "../../../ui/widgets/RankTitle"
import { ItemGrid } from "./ItemGrid"
import { TranslateTips } from "./TranslateTips"

declare global {
  interface TestViews {
    Shelf: unknown[]
  }
}

class Shelf extends BaseView {
  override url = "test/shelf"
}

const sprite = (name: string, children: PrefabNode[] = []): PrefabNode => ({
  name,
  width: 50,
  height: 50,
  components: [{ type: "Sprite" }],
  children,
})
const label = (name: string): PrefabNode => ({ name, components: [{ type: "UILabel" }] })
const slot = (name: string): PrefabNode =>
  sprite(name, [sprite("imgFrame"), sprite("imgIcon"), label("num"), label("txtName")])
const table = (rows: Record<number, object>) => ({ getDataByKey: (id: number) => rows[id] })

let view: Shelf
let picture: Sprite

beforeAll(() => {
  // The nodes that get taps lie apart, so that a touch reaches just the one meant. The exceptions
  // are deliberate: `choice` contains a slot without a button, and `nodeHandle` covers the same
  // area as `map` to show that taps pass through the joystick.
  prefabs["test/shelf"] = {
    name: "shelf",
    children: [
      sprite("picture"),
      { ...slot("slot"), x: 200, components: [{ type: "Button" }] },
      {
        name: "choice",
        x: 200,
        y: 200,
        width: 90,
        height: 90,
        components: [{ type: "Button" }],
        children: [slot("item")],
      },
      { name: "title", children: [sprite("icon", [label("Label")]), label("Label")] },
      { name: "flag", children: [sprite("flagBg"), sprite("icon")] },
      { ...sprite("translate"), x: -200 },
      {
        name: "many",
        children: [
          { name: "EditBox", components: [{ type: "EditBox" }] },
          ...["btnAdd", "btnMinus", "btnAddTen", "btnMinusTen"].map(name => sprite(name)),
        ],
      },
      { name: "map", width: 300, height: 300, y: -400 },
      {
        name: "nodeHandle",
        width: 300,
        height: 300,
        y: -400,
        children: [{ name: "nodeShow", active: false, children: [{ name: "nodeBall" }] }],
      },
    ],
  }
  startUi()
  ModuleInclude.Shelf = Shelf
  // Goods 1 take their frame from quality 2 in `configColor`. Goods 8 are a fate card: the first
  // number of `effect`, 601, leads to the row in `configFate` that supplies icon and quality.
  Object.assign(globalThis, {
    configGoods: table({
      1: { name: "Gold", type: 1, quality: 2, icon: "two-coins", icon_group: "icon_item", effect: [] },
      8: { name: "The Last Page", type: 12, quality: 6, effect: [601] },
    }),
    configColor: table({ 2: { path: "q2" } }),
    configFate: table({ 601: { quality: 6, icon: "spell-book" } }),
    configTitle: table({
      1: {
        icon: "crown",
        language_ui_id: 5,
        color: [
          [255, 0, 0],
          [0, 255, 0],
          [0, 0, 255],
        ],
      },
    }),
    configCross_pvp_grade: table({ 1: { icon: "grade1", rank_num: "1", language_ui_id: 6, color: [] } }),
    configNation_flag: table({ 2: { flag_name: "gb" } }),
    GetLanguage: (id: number) => `text ${id}`,
  })
})

beforeEach(async () => {
  uiMgr.getView("Shelf")?.destroy()
  view = uiMgr.openView("Shelf") as Shelf
  await frames(3)
  picture = view.need("picture", Sprite)
})

// Resets the globals here rather than at the end of the tests that change them, so that a failed
// test can't affect the next one.
afterEach(() => {
  GlobalDefine.SERVER_LIST_TYPE = 2
  _G("uiMirror", false)
})

/**
 * Counts the holders of a cached asset, and gives 0 if the asset isn't in the cache.
 */
const references = (path: string) => resourceMgr.cachePool.get(path)?.refCount ?? 0
const pathOf = (sprite: Sprite) => sprite.frame?.path

test("a sprite holds one asset reference, however often its picture changes", async () => {
  // Three of the four `common` loads pass a callback, but only two callbacks run, so a caller
  // can't count on one call per load.
  let calls = 0
  view.loadIcon(picture, "common", "a", () => calls++)
  view.loadIcon(picture, "common", "a", () => calls++)
  await frames(3)
  view.loadIcon(picture, "common", "a", () => calls++)
  view.loadIcon(picture, "common", "b")
  await frames(3)
  expect([pathOf(picture), references("ui/atlas/common"), calls]).toEqual(["ui/atlas/common/b", 1, 2])
  view.loadIcon(picture, "icon_fate", "spell-book", undefined, IconAseetType.ICON_SPRITE)
  await frames(3)
  expect([references("ui/atlas/common"), references("ui/icon/icon_fate/spell-book/spriteFrame")]).toEqual([0, 1])
  // An empty name clears the picture and gives up its asset immediately, so no frames pass before
  // the check.
  view.loadIcon(picture, "common", "")
  expect([picture.frame, references("ui/icon/icon_fate/spell-book/spriteFrame")]).toEqual([null, 0])
})

test("one file replaces both the atlas frame and the single picture of a name", async () => {
  const files = ["ui/icon/icon_fate/spell-book", "ui/atlas/icon_fate/star"]
  // Pretends that exactly these two files exist. `spell-book` then loads as a single picture and
  // `star` from the atlas, whichever type is asked for, while `other` has no file and follows the
  // requested type.
  const hasFile = vi.spyOn(resourceMgr, "hasFile").mockImplementation(path => files.includes(path))
  for (const [name, path, type] of [
    ["spell-book", "ui/icon/icon_fate/spell-book/spriteFrame", IconAseetType.UI_ATLAS],
    ["other", "ui/atlas/icon_fate", IconAseetType.UI_ATLAS],
    ["spell-book", "ui/icon/icon_fate/spell-book/spriteFrame", IconAseetType.ICON_SPRITE],
    ["star", "ui/atlas/icon_fate", IconAseetType.ICON_SPRITE],
  ] as const) {
    view.loadIcon(picture, "icon_fate", name, undefined, type)
    await frames(3)
    // Each row expects the other kind of asset than the row before, so a picture left over from
    // the previous row would give 0 here.
    expect(references(path)).toBe(1)
  }
  hasFile.mockRestore()
})

test("closing a view cancels pictures that still load, destroying it releases the shown ones", async () => {
  view.loadIcon(picture, "common", "a")
  await frames(3)
  // This load is still under way when the view closes. It must not take a reference afterwards.
  view.loadIcon(picture, "fate", "b")
  uiMgr.close("Shelf")
  await frames(3)
  expect([references("ui/atlas/common"), references("ui/atlas/fate")]).toEqual([0, 0])
  // `view` and `picture` stay in use after this, so the test relies on `close` keeping the
  // instance for the next opening.
  uiMgr.openView("Shelf")
  await frames(2)
  view.loadIcon(picture, "fate", "b")
  await frames(3)
  expect(references("ui/atlas/fate")).toBe(1)
  view.destroy()
  expect(references("ui/atlas/fate")).toBe(0)
})

test("shows the default head for players without a photo, and in builds without photos", async () => {
  view.loadRemoteIcon("", picture)
  await frames(3)
  expect(pathOf(picture)).toBe("ui/atlas/common/grxx_ui_morentouxiang")
  // Asks for another picture in between, so that the second request for the head has something to
  // replace.
  view.loadIcon(picture, "common", "a")
  GlobalDefine.SERVER_LIST_TYPE = 0
  view.loadRemoteIcon("http://photo", picture)
  await frames(3)
  expect(pathOf(picture)).toBe("ui/atlas/common/grxx_ui_morentouxiang")
})

test("requests a missing photo again after 10 s, and shows the default head until it has arrived", async () => {
  let photo: SpriteFrame | null = null
  const load = vi.spyOn(assets, "loadRemote").mockImplementation((_url, done) => done(photo ? null : Error(), photo))
  const head = "ui/atlas/common/grxx_ui_morentouxiang"
  // Lets the given time pass, asks for the photo, and returns the number of requests so far,
  // followed by the distinct pictures seen at once and in the next three frames. A blank moment or
  // a flicker would therefore appear as an extra entry.
  const show = async (seconds: number) => {
    await frames(1, seconds)
    view.loadRemoteIcon("http://photo", picture)
    const shown = [pathOf(picture)]
    for (let i = 0; i < 3; i++) {
      await frames()
      shown.push(pathOf(picture))
    }
    return [load.mock.calls.length, ...new Set(shown)]
  }
  await show(0)
  await frames(3)
  // The wait counts from the last request: the first is made at 0 s, none at 5 s, the second at 10
  // s, none at 15 s although the photo now exists, and the third at 20 s.
  expect(await show(5)).toEqual([1, head])
  expect(await show(5)).toEqual([2, head])
  photo = new SpriteFrame("http://photo", 1, 1, { url: "http://photo" })
  expect(await show(5)).toEqual([2, head])
  expect(await show(5)).toEqual([3, head, "http://photo"])
  // The photo has replaced the default head, so the head's atlas is no longer held.
  expect([references("http://photo"), references("ui/atlas/common")]).toEqual([1, 0])

  // The next player has no photo and is shown before the missing one arrives.
  photo = null
  view.loadRemoteIcon("http://late", picture)
  await frames(3)
  photo = new SpriteFrame("http://late", 1, 1, { url: "http://late" })
  await frames(1, 10)
  view.loadRemoteIcon("http://late", picture)
  // The same sprite now belongs to a player without a photo. The fifth request, the second for
  // this address, succeeds but must not overwrite the head.
  view.loadRemoteIcon("", picture)
  await frames(3)
  expect([load.mock.calls.length, pathOf(picture)]).toEqual([5, head])
  load.mockRestore()
})

test("mirrors pictures back in mirrored layouts, also after several changes", async () => {
  _G("uiMirror", true)
  // The view was opened before the flag was set, so the test flips the parent itself. It flips it
  // back at the end, because the parent isn't part of the view that `beforeEach` destroys.
  view.node.parent!.setScale(-1, 1)
  // Several pictures in a row, because code that toggled `mirrored` on each load would be right
  // for `a` and wrong for `b`.
  for (const name of ["a", "b", "c"]) {
    view.loadIcon(picture, "common", name)
    await frames(3)
    expect([picture.mirrored, picture.node.scaleX]).toEqual([true, 1])
  }
  view.node.parent!.setScale(1, 1)
})

test("a slot shows goods, their quality and how many there are", async () => {
  const tips: unknown[] = []
  Object.assign(ISInclude, {
    BagModel: class {
      getGoodsCountByGoodsGtid = () => 7
      OpenItemTips = (id: number) => tips.push(id)
    },
  })
  const slot = new ItemGrid(view, view.need("slot"))
  const text = (path: string) => view.need(path, UILabel).text
  slot.SetItemId(1, 3)
  await frames(3)
  expect([text("slot/num"), text("slot/txtName")]).toEqual(["3", "Gold"])
  expect(pathOf(view.need("slot/imgFrame", Sprite))).toBe("ui/atlas/icon_equip/q2")
  expect(pathOf(view.need("slot/imgIcon", Sprite))).toBe("ui/atlas/icon_item/two-coins")
  // Without arguments the slot asks the bag, which owns 7 of everything here, and replaces the 3
  // passed before.
  expect([slot.SetItemNum(), text("slot/num")]).toEqual([7, "7"])
  expect([slot.SetItemNum(0), text("slot/num")]).toEqual([0, ""])
  expect([slot.SetItemNum(0, true), text("slot/num")]).toEqual([0, "0"])
  // The fate card's quality 6 picks entry 5 of `fate_quality_pos`, whose second element names the
  // frame.
  slot.SetItemId(8)
  await frames(3)
  expect(pathOf(view.need("slot/imgFrame", Sprite))).toBe("ui/atlas/fate/mg_ui_fendi")
  tap(slot.node)
  // The tap handler was created while `itemId` was still 0. It reports 8 because it reads the id
  // when tapped.
  expect(tips).toEqual([8])
  // A slot without a button passes taps to the node around it.
  const chosen: string[] = []
  view.onClick("choice", () => chosen.push("choice"))
  new ItemGrid(view, view.need("choice/item"))
  // Touches a position instead of naming a node, so that the hit test decides who receives the
  // tap.
  const { x, y } = view.need("choice").toWorld({ x: 0, y: 0 })
  input.touchStart(0, x, y)
  input.touchEnd(0, x, y)
  expect([chosen, tips]).toEqual([["choice"], [8]])
  // An id of 0 is logged and leaves the labels as they were. An unknown id clears the name and
  // hides the count, even though 5 was passed.
  slot.SetItemId(0)
  expect(text("slot/txtName")).toBe("The Last Page")
  slot.SetItemId(999, 5)
  expect([text("slot/txtName"), text("slot/num")]).toEqual(["", ""])
})

test("shows a title's text in its badge, and a grade's text beside it; hides an unknown flag", async () => {
  const title = new RankTitle(view, view.need("title"))
  const inner = view.need("title/icon/Label", UILabel)
  const outer = view.need("title/Label", UILabel)
  title.SetRankTitle(1)
  // The first two colours of the row form the gradient and the third the outline: [255, 0, 0]
  // becomes 0xff0000.
  expect([inner.text, inner.gradient, inner.outlineColor, outer.node.active]).toEqual([
    "text 5",
    [0xff0000, 0x00ff00],
    0x0000ff,
    false,
  ])
  // The badge's own label must be emptied, or the title set before would remain beside the grade's
  // text.
  title.SetRankTitle(1, TitleType.CROSS_PVP)
  expect([inner.text, outer.text, outer.node.active]).toEqual(["", "text 6", true])
  const flag = new FlagItem(view, view.need("flag"))
  flag.SetFlag(0)
  expect(flag.node.active).toBe(false)
  flag.SetFlag(2)
  await frames(3)
  expect([flag.node.active, pathOf(view.need("flag/icon", Sprite))]).toEqual([true, "ui/atlas/icon_flag/gb"])
})

test("the translate button requests a translation, then switches between both texts", () => {
  const asked: string[] = []
  Object.assign(globalThis, { NativeToJs: { translate: (key: string) => asked.push(key) } })
  let changes = 0
  let changesOfOther = 0
  const tips = new TranslateTips(view, view.need("translate"), () => changes++)
  tips.AddTranslateEvent()
  new TranslateTips(view, view.need("flag"), () => changesOfOther++).AddTranslateEvent()
  tips.SetTranslateInfo("Chat", "7_1", "Hallo")
  // The second tap comes while the translation is pending and must not send another request, so
  // `asked` holds the key once.
  tap(tips.node)
  tap(tips.node)
  expect([asked, tips.GetShowContent()]).toEqual([["Chat_7_1"], "Hallo"])
  ISN("TranslateMgr").CallBackTranslateInfo({ key: "Chat_7_1", code: "1", result: "Hello" })
  expect(tips.GetShowContent()).toBe("Hello")
  tap(tips.node)
  expect(tips.GetShowContent()).toBe("Hallo")
  tap(tips.node)
  // Three changes: the arrival and two switches. The other button counts them too, as the event
  // reaches every listener and carries no filter.
  expect([tips.GetShowContent(), changes, changesOfOther]).toEqual(["Hello", 3, 3])
  tips.ClearInfo()
  expect(tips.GetShowContent()).toBe("Hallo")
})

test("a quick second tap doesn't switch a new translation off", async () => {
  Object.assign(globalThis, { NativeToJs: { translate: () => {} } })
  // Binds the text again on each change, as a view does. That passes the new text to `quickTaps`,
  // which can then tell that the button's meaning has changed. `tips` is declared below, which
  // works because nothing calls `bind` before it exists.
  const bind = () => tips.SetTranslateInfo("GuildView", "notice", "Hallo")
  const tips = new TranslateTips(view, view.need("translate"), bind)
  tips.AddTranslateEvent()
  bind()
  tap(tips.node)
  ISN("TranslateMgr").CallBackTranslateInfo({ key: "GuildView_notice", code: "1", result: "Hello" })
  await frames()
  const { x, y } = tips.node.toWorld({ x: 0, y: 0 })
  input.touchStart(0, x, y)
  input.touchEnd(0, x, y)
  expect(tips.GetShowContent()).toBe("Hello")
})

test("the joystick appears under a moving finger, steers by its offset up to 50, and lets taps through", () => {
  const calls: unknown[] = []
  let isFree = true
  view.onClick("map", () => calls.push("tap"))
  const onSteer = ({ x, y }: Readonly<{ x: number; y: number }>) => calls.push([x, y])
  const stick = new Joystick(view, view.need("nodeHandle"), onSteer, () => isFree)
  const drag = (...steps: [number, number][]) => {
    input.touchStart(0, 20, -400)
    for (const [x, y] of steps) input.touchMove(0, x, y)
  }
  const end = (x = 20, y = -400) => input.touchEnd(0, x, y)

  // Moving by 40 still counts as a tap. The next drag moves by 60, which brings up the joystick
  // without steering yet.
  drag([60, -400])
  end()
  drag([80, -400], [20, -370], [20, -300])
  // Offsets count from where the finger went down, (20, -400): y -370 gives 30, and y -300 would
  // give 100 but is capped at 50.
  expect([stick.isHeld, calls]).toEqual([true, ["tap", [0, 30], [0, 50]]])
  end(20, 500)
  expect([stick.isHeld, calls.at(-1)]).toEqual([false, [0, 0]])

  calls.length = 0
  isFree = false
  frame.count++
  // While steering isn't allowed, the same drag of 60 doesn't bring up the joystick, and the map
  // gets a tap.
  drag([80, -400], [20, -370])
  end()
  expect([stick.isHeld, calls]).toEqual([false, ["tap"]])

  // A second finger only taps.
  isFree = true
  drag([80, -400], [20, -370])
  calls.length = 0
  input.touchStart(1, 20, -450)
  input.touchMove(1, 80, -450)
  input.touchEnd(1, 80, -450)
  // The first finger keeps control: -380 is 20 above its own starting point, and the second
  // finger's path adds no steering.
  input.touchMove(0, 20, -380)
  expect([stick.isHeld, calls]).toEqual([true, ["tap", [0, 20]]])
  end()

  // A hero must stop when the stick is released, even if steering is no longer allowed.
  isFree = true
  drag([80, -400], [20, -370])
  isFree = false
  end()
  expect(calls.at(-1)).toEqual([0, 0])
})

test("reads a quantity while it is typed, and takes an empty field for 1", () => {
  const seen: number[] = []
  const quantity = new Quantity(view, value => seen.push(value), { lazy: false, root: "many" })
  quantity.begin(30)
  const box = view.need("many/EditBox", EditBox)
  box.focus()
  for (const typed of ["", "2", "25", "251", ""]) box.type(typed)
  // `begin` reports the first 1, then each typed text reports once: empty gives 1, 251 is cut to
  // the maximum of 30, and the last empty text puts 1 back into the field.
  expect([seen, quantity.value, box.text]).toEqual([[1, 1, 2, 25, 30, 1], 1, "1"])
})
