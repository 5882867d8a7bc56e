/*
 * Runs the drawer in a real Chromium and checks the colours that end up on the stage. The page
 * script is bundled once and injected into a tab that nearly all tests share. A test sends a plain
 * tree of nodes into that tab, has it shown, changes the live nodes there and sends back sampled
 * colours or counts of frames and textures. The assertions then run outside the browser. Functions
 * given to `evaluate` run in the page, so they reach outer values only through their argument.
 */
import { build } from "esbuild"
import type { Browser, Page } from "playwright-core"
import { afterAll, beforeAll, describe, expect, it } from "vitest"
import { openBrowser } from "../../../tools/browser"
import { findChromium } from "../../../tools/chromium.js"
import type { Component } from "../Component"
import type { PrefabComponent, PrefabNode } from "../Prefab"
import type { DrawingPage } from "./testPage"

// The global of testPage.ts, for code that is evaluated in the browser.
declare const page: DrawingPage

/**
 * The three-digit form is the one in which `page.at` reports colours, so results can be compared
 * as plain strings.
 */
const red = "#f00"
const blue = "#00f"
const white = "#fff"
const black = "#000"

/**
 * `more` is spread last, so it can override the size of 100 × 100 as well as add a position, an
 * anchor or children.
 */
const node = (components: PrefabComponent[], more: Partial<PrefabNode> = {}): PrefabNode => ({
  name: "node",
  width: 100,
  height: 100,
  components,
  ...more,
})
/**
 * Doubles each digit to get the picture's name: "#f00" becomes "ff0000" and then "color/ff0000".
 */
const sprite = (color: string, more: object = {}): PrefabComponent => ({
  type: "Sprite",
  picture: `color/${[...color.slice(1)].map(digit => digit + digit).join("")}`,
  ...more,
})
const all = { width: 400, height: 400 }

describe.skipIf(!findChromium())("Drawer", () => {
  let browser: Browser
  let script: string
  let tab: Page

  // The bundle stays in memory, and as an IIFE it can run from a plain script tag. The long
  // timeout covers both bundling and starting the browser.
  beforeAll(async () => {
    const { outputFiles } = await build({
      entryPoints: ["src/engine/draw/testPage.ts"],
      bundle: true,
      write: false,
      format: "iife",
    })
    script = outputFiles[0]!.text
    browser = await openBrowser()
    tab = await openTab()
  }, 60_000)
  // If `beforeAll` failed before the browser was open, there is nothing to close.
  afterAll(() => browser?.close())

  // Gives a tab with its own copy of the page script and therefore its own textures and counters.
  async function openTab(): Promise<Page> {
    const tab = await browser.newPage()
    await tab.addScriptTag({ content: script })
    return tab
  }

  /** Draws a tree and returns the colours at points of the stage, given as "x,y". */
  async function colours(tree: PrefabNode, points: string[]): Promise<Record<string, string>> {
    // The tree and the points are serialized on their way into the page. `as const` keeps them
    // typed as a pair, so that they can be destructured there.
    return tab.evaluate(
      async ([tree, points]) => {
        await page.show(tree)
        // Turns "104,-4" into the call `page.at(104, -4)` and keeps the string as the key, so the
        // result has the same shape as the expected record.
        return Object.fromEntries(
          points.map(point => [point, page.at(...(point.split(",").map(Number) as [number, number]))]),
        )
      },
      [tree, points] as const,
    )
  }

  // Each case pairs a tree with the colours expected at some points; x grows to the right and y
  // upwards. In the first case, a box of 100 × 100 at x 100 with anchor 0, 1 covers x from 100 to
  // 200 and y from -100 to 0, so "104,-4" is red and "96,-4" is white. In the opacity case, black
  // at 0.6 over white leaves 0.4 × 255 = 102, which is 0x66 and thus "#666".
  const cases: Record<string, [PrefabNode, Record<string, string>]> = {
    "a sprite fills its node's box for any anchor": [
      node([sprite(red)], { x: 100, anchorX: 0, anchorY: 1 }),
      { "104,-4": red, "196,-96": red, "96,-4": white, "104,4": white },
    ],
    "rotation is counter-clockwise, and scale applies before it": [
      node([sprite(red)], { width: 200, height: 20, anchorX: 0, angle: 90, scaleX: 2 }),
      { "0,380": red, "0,-10": white, "100,0": white },
    ],
    "a mirrored sprite keeps its position": [
      node([sprite(red, { mirrored: true, fill: "horizontal", fillRange: 0.25 })], { x: 100, anchorX: 0 }),
      { "180,0": red, "170,0": white, "110,0": white, "204,0": white },
    ],
    "the borders of a sliced sprite keep their width": [
      node([{ type: "Sprite", picture: "frame/ff0000" }], all),
      { "-196,0": black, "-184,0": red, "184,184": red, "0,196": black },
    ],
    "horizontal, vertical and radial fill": [
      node([], {
        children: [
          node([sprite(red, { fill: "horizontal", fillRange: 0.25 })], { x: -200 }),
          node([sprite(red, { fill: "vertical", fillStart: 0.5, fillRange: 0.5 })]),
          node([sprite(red, { fill: "radial", fillStart: 0.25, fillRange: -0.25 })], { x: 200 }),
        ],
      }),
      {
        "-230,40": red,
        "-220,40": white,
        "0,10": red,
        "0,-10": white,
        "230,30": red,
        "170,30": white,
        "230,-30": white,
      },
    ],
    "disc fill": [
      node([sprite(red, { fill: "disc" })], all),
      { "0,0": red, "0,190": red, "160,160": white, "-160,-160": white },
    ],
    "colour, greyscale and opacity": [
      node([], {
        children: [
          node([sprite(white, { color: 0x0000ff })], { x: -200 }),
          node([sprite(blue, { grey: true })]),
          node([], { x: 200, opacity: 0.6, children: [node([sprite(black)])] }),
        ],
      }),
      { "-200,0": blue, "0,0": "#556", "200,0": "#666" },
    ],
    "box masks clip their children, also when nested": [
      node([{ type: "Mask" }], {
        width: 200,
        height: 200,
        children: [node([{ type: "Mask" }], { x: 50, children: [node([sprite(red)], { width: 400, height: 40 })] })],
      }),
      { "4,0": red, "96,0": red, "-4,0": white, "104,0": white },
    ],
    "ellipse and picture masks": [
      node([], {
        children: [
          node([{ type: "Mask", shape: "ellipse" }], { x: -100, width: 200, children: [node([sprite(red)], all)] }),
          node([sprite(blue), { type: "Mask", shape: "picture" }], { x: 100, children: [node([sprite(red)], all)] }),
        ],
      }),
      { "-100,0": red, "-190,0": red, "-190,40": white, "100,40": red, "60,-40": red, "100,60": white },
    ],
  }

  // The keys of the expected record are also the points to sample, so a new case needs no list of
  // its own.
  for (const [name, [tree, expected]] of Object.entries(cases))
    it(name, async () => {
      expect(await colours(tree, Object.keys(expected))).toEqual(expected)
    })

  it("updates when nodes are reordered, hidden, moved, destroyed or get another parent", async () => {
    const seen = await tab.evaluate(
      async ([red, blue]) => {
        // Both children lie at the centre. The later sibling is drawn on top, so blue covers red
        // at first.
        const [first, second] = (await page.show({ name: "both", children: [red, blue] })).children
        const look = () => [page.at(0, 0), page.at(200, 0)]
        // Each entry is a pair: the colour at the centre, then the one 200 units to the right of
        // it.
        const seen = { atFirst: look() } as Record<string, string[]>
        first!.siblingIndex = 1
        seen.reordered = look()
        first!.active = false
        // Moves the node while it is hidden. The drawer has to remember the change and apply it
        // when the node becomes active again.
        first!.x = 200
        seen.hidden = look()
        first!.active = true
        seen.shownElsewhere = look()
        second!.destroy()
        // Kept in a variable because the node leaves this parent below and returns to it at the
        // end.
        const parent = first!.parent!
        // The child's own x is still 200, so with the parent at -200 it appears at the centre.
        parent.setPosition(-200, 0)
        seen.movedByItsParent = look()
        // Adds the node to an ancestor further up. Its x of 200 now counts without the parent's
        // -200, so red is seen at 200.
        parent.parent!.parent!.parent!.addChild(first!)
        seen.onItsOwn = look()
        parent.addChild(first!)
        seen.backAgain = look()
        return seen
      },
      [node([sprite(red)]), node([sprite(blue)])] as const,
    )
    expect(seen).toEqual({
      atFirst: [blue, white],
      reordered: [red, white],
      hidden: [blue, white],
      shownElsewhere: [blue, red],
      movedByItsParent: [red, white],
      onItsOwn: [white, red],
      backAgain: [red, white],
    })
  })

  it("applies changes that were made in a hidden tree when it is shown again", async () => {
    const seen = await tab.evaluate(
      async tree => {
        const top = await page.show(tree)
        // The changed nodes are two levels below `top`, and the node between them doesn't change
        // itself. The drawer must still find its way down to them when `top` is shown.
        const [first, second] = top.children[0]!.children
        const look = () => [page.at(0, 0), page.at(200, 0)]
        const atFirst = look()
        top.active = false
        // Sampling here makes the drawer process the hiding first, so the next changes really meet
        // a hidden tree.
        look()
        first!.x = 200
        second!.active = true
        look()
        top.active = true
        return [atFirst, look()]
      },
      node([], {
        children: [node([], { children: [node([sprite(red)]), node([sprite(blue)], { active: false })] })],
      }),
    )
    expect(seen).toEqual([
      [red, white],
      [blue, red],
    ])
  })

  it("hides the tree of a disabled camera, and renders no frames for changes in it", async () => {
    const seen = await tab.evaluate(
      async tree => {
        const thing = await page.show(tree)
        // Moves the node below "BattleRoot", whose camera can be switched off without affecting
        // the other trees.
        const field = thing.parent!.parent!.parent!.find("BattleRoot")!
        field.addChild(thing)
        const [camera] = field.find("BattleCamera")!.components
        const colours = [page.at(0, 0)]
        camera!.enabled = false
        colours.push(page.at(0, 0))
        // Read after the frame that removed the tree, so that this frame isn't counted.
        const { drawn } = page
        for (const x of [10, 20, 200]) {
          thing.x = x
          engine.frame.step(0)
        }
        // Must be taken before the camera is enabled, because showing the tree again draws a
        // frame.
        const more = page.drawn - drawn
        camera!.enabled = true
        // The last position set while the camera was off, x = 200, has to be visible now.
        return [...colours, page.at(200, 0), more]
      },
      node([sprite(red)]),
    )
    expect(seen).toEqual([red, white, red, 0])
  })

  it("renders no frames for changes below a transparent node, and shows them when it fades in", async () => {
    const seen = await tab.evaluate(
      async tree => {
        const top = await page.show(tree)
        const [first, second, third] = top.children[0]!.children
        const look = () => [page.at(0, 0), page.at(200, 0)]
        const atFirst = look()
        top.opacity = 0
        const faded = look()
        // The frame that made the tree transparent is already drawn and doesn't count.
        const { drawn } = page
        // A move, a removal and a first appearance take different paths through the drawer. Each
        // gets its own step, so none can hide behind another.
        const changes = [
          () => first!.setPosition(200, 0),
          () => third!.destroy(),
          () => {
            second!.active = true
          },
        ]
        for (const change of changes) {
          change()
          engine.frame.step(0)
        }
        const more = page.drawn - drawn
        top.opacity = 1
        engine.frame.step(0)
        // The elements are evaluated in order: the frames are counted before `look` samples the
        // stage. One frame must be enough to show all three changes.
        return [atFirst, faded, [more, page.drawn - drawn], look()]
      },
      node([], {
        children: [
          node([], {
            children: [node([sprite(red)]), node([sprite(blue)], { active: false }), node([sprite(black)], { x: 200 })],
          }),
        ],
      }),
    )
    expect(seen).toEqual([
      [red, black],
      [white, white],
      [0, 1],
      [blue, red],
    ])
  })

  it("causes no WebGL error for a picture mask without visible content", async () => {
    // The mask has no picture of its own, so it uses that of the sprite next to it. The sprite
    // itself stays visible, which is why blue is expected at the centre.
    const mask = (child: PrefabNode) => node([sprite(blue), { type: "Mask", shape: "picture" }], { children: [child] })
    // Two ways to have no visible content: a child without components, and a sprite that is fully
    // transparent.
    for (const child of [node([]), node([sprite(red)], { opacity: 0 })]) {
      const seen = await tab.evaluate(
        async tree => {
          await page.show(tree)
          // Asking the canvas for "webgl2" again returns the context already in use. The colour is
          // sampled first, so `getError` covers that frame; 0 means no error.
          return [page.at(0, 0), document.querySelector("canvas")!.getContext("webgl2")!.getError()]
        },
        node([], { children: [node([sprite(red)], { x: 200 }), mask(child)] }),
      )
      expect(seen).toEqual([blue, 0])
    }
  })

  it("draws all letters when a short text is replaced by a long one", async () => {
    const [short, long, again] = await tab.evaluate(
      async tree => {
        const label = (await page.show(tree)).components[0] as Component & { text: string }
        // Samples at 0, 6, 12 and so on up to 354, to the right of the centre.
        const points = Array.from({ length: 60 }, (_, i) => 6 * i)
        // Returns the farthest sample that isn't background, or 0 if there is none. The colour is
        // written out because the constants of the test don't exist in the page.
        const reach = (text: string) => {
          label.text = text
          return points.findLast(x => page.at(x, 0) !== "#fff") ?? 0
        }
        return [reach("■"), reach("■".repeat(15)), reach("■")]
      },
      node([{ type: "Label", text: "", fontSize: 40, color: 0xff0000 }]),
    )
    expect(long).toBeGreaterThan(5 * short)
    // Going back to one letter must leave nothing of the long text behind.
    expect(again).toBe(short)
  })

  it("keeps showing the previous text until new letters are painted", async () => {
    const seen = await tab.evaluate(
      async tree => {
        const label = (await page.show(tree)).components[0] as Component & { text: string }
        const colours = [page.at(0, 0)]
        // With no painting steps, new letters stay unpainted.
        page.maxSteps = 0
        // "■ ■" has its gap at the centre and "-" leaves that point white too, so red there proves
        // that the old text is still shown.
        for (const text of ["-", "■ ■", "■"]) {
          label.text = text
          colours.push(page.at(0, 0))
        }
        label.text = "-"
        page.maxSteps = Number.POSITIVE_INFINITY
        return [...colours, page.at(0, 0)]
      },
      node([{ type: "Label", text: "■", fontSize: 100, color: 0xff0000 }]),
    )
    expect(seen).toEqual([red, red, red, red, white])
  })

  it("frees the textures of destroyed nodes", async () => {
    const seen = await tab.evaluate(async () => {
      const counts: number[] = []
      // Each round uses a picture of its own, so none can be reused: i = 13 gives 13 % 8 = 5 and
      // 13 >> 3 = 1, thus "large/ff0501".
      for (let i = 0; i < 60; i++) {
        // Different shades of red.
        const picture = `large/ff0${i % 8}0${i >> 3}`
        const node = await page.show({
          name: "page",
          width: 720,
          height: 1280,
          components: [{ type: "Sprite", picture }],
          children: [
            {
              name: "hole",
              width: 100,
              height: 100,
              components: [
                { type: "Mask", shape: "picture" },
                { type: "Sprite", picture: "color/0000ff" },
              ],
              children: [{ name: "inside", width: 50, height: 50, components: [{ type: "Sprite", picture }] }],
            },
          ],
        })
        // A large picture is painted in several bands.
        const colours = [-600, -400, -200, 0, 200, 400, 600].map(y => page.at(200, y))
        // Returning the colours instead of a number makes the assertion fail and shows what was
        // wrong.
        if (colours.some(colour => colour !== "#f00")) return colours
        node.destroy()
        counts.push(page.textures)
      }
      // The first 21 rounds give the caches time to fill. A leak of one texture per round would
      // add 39 in the remaining rounds.
      return counts.at(-1)! - counts[20]!
    })
    expect(seen).toBeLessThan(4)
  })

  it("keeps everything visible while it moves pictures and letters to fewer textures", async () => {
    const strips = Array.from({ length: 128 }, (_, i) => {
      // Adding 128 keeps the number at two hex digits, from "80" to "ff", so each name has six
      // digits.
      const picture = `strip/0000${(i + 128).toString(16)}`
      return node([{ type: "Sprite", picture }], { width: 2044, height: 244 })
    })
    const things = [
      // They fill the first texture and a part of the second one.
      ...strips.slice(0, 33),
      node([sprite(red)], { x: -200, y: 300 }),
      node([{ type: "Label", text: "■", fontSize: 100, color: 0xff0000 }], { x: -200 }),
      node([{ type: "Sprite", picture: "large/0000ff" }], { width: 1800, height: 1800, anchorX: 0 }),
      node([sprite(blue)], { x: -200, y: -300 }),
    ]
    // The sprites are disabled and draw nothing, but the masks still take their pictures from
    // them.
    const masks = Array.from({ length: 15 }, (_, i) =>
      node([
        { type: "Sprite", picture: `large/00000${i.toString(16)}`, enabled: false },
        { type: "Mask", shape: "picture" },
      ]),
    )
    // Only the strips are active at first, so their pictures are painted before those of the other
    // groups.
    const tree = node([], {
      children: [
        node([], { children: strips }),
        node([], { children: things, active: false }),
        node([], { children: masks, active: false }),
      ],
    })
    // A fresh tab, because the exact texture counts below would include what other tests left in
    // the shared one.
    const seen = await (await openTab()).evaluate(async tree => {
      const top = await page.show(tree)
      const [strips, things, masks] = top.children
      page.at(0, 0)
      strips!.active = false
      things!.active = true
      // In this tree, only the move changes which textures are drawn.
      things!.parent = top.parent!.parent!.parent!.find("BattleRoot")
      // Paints the draft of the large picture and a part of the picture itself, but not the last one.
      page.maxSteps = 5
      engine.frame.step(0)
      page.maxSteps = 0
      const look = () => ({
        things: [page.at(-200, 300), page.at(-200, 0), page.at(100, 600), page.at(100, -600)],
        last: page.at(-200, -300),
        isSharp: page.at(4, 0) === "#000",
        textures: page.textures,
      })
      const before = look()
      // In the new size, the letter waits to be painted.
      const label = things!.children.at(-3)!.components[0] as Component & { fontSize: number }
      label.fontSize = 90
      // Masks are painted at once. With theirs, the textures have too many pixels.
      masks!.active = true
      const after = look()
      page.maxSteps = Number.POSITIVE_INFINITY
      const finished = look()
      // The cache has no room for all masks, and none for anything older.
      things!.destroy()
      masks!.destroy()
      engine.frame.step(0)
      return [before, after, finished, page.textures]
    }, tree)
    // In the order of the four points in `look`: the red sprite, the letter, and the large picture
    // above and below the centre.
    const visible = [red, red, blue, blue]
    expect(seen).toEqual([
      { things: visible, last: white, isSharp: false, textures: 6 },
      // Three less, and one for each mask.
      { things: visible, last: white, isSharp: false, textures: 18 },
      { things: visible, last: blue, isSharp: true, textures: 18 },
      // Those of 14 cached masks, an empty one in reserve, and the one of PixiJS.
      16,
    ])
  })

  it("draws again after a lost WebGL context is restored", async () => {
    const seen = await tab.evaluate(
      async tree => {
        await page.show(tree)
        page.at(0, 0)
        const canvas = document.querySelector("canvas")!
        const lost = canvas.getContext("webgl2")!.getExtension("WEBGL_lose_context")!
        const next = (event: string) => new Promise(done => canvas.addEventListener(event, done, { once: true }))
        // The listener is added before the context is lost, so the event can't be missed. The same
        // holds for the restoration below.
        const gone = next("webglcontextlost")
        lost.loseContext()
        await gone
        const back = next("webglcontextrestored")
        // By the next animation frame, the other listeners of the loss event have run too.
        await new Promise(requestAnimationFrame)
        lost.restoreContext()
        await back
        return page.at(0, 0)
      },
      node([sprite(red)]),
    )
    expect(seen).toBe(red)
  })

  it("renders a frame only if something has changed", async () => {
    const drawn = await tab.evaluate(
      async tree => {
        const shown = await page.show(tree)
        // Gets the first frame out of the way, so that the first step below has nothing left to
        // draw.
        page.at(0, 0)
        const { frame } = globalThis.engine
        const drawnAfter = (change: () => void) => {
          const before = page.drawn
          change()
          frame.step(1 / 60)
          return page.drawn > before
        }
        const moves = () => {
          shown.x = 10
        }
        const appears = () => {
          // This child has never been visible, so the drawer has to create its view now.
          shown.children[0]!.active = true
        }
        // The steps run in order on the same tree. The empty ones show that an idle step draws
        // nothing, even right after a change.
        return [() => {}, moves, () => {}, appears, () => {}].map(drawnAfter)
      },
      node([sprite(red)], { children: [node([sprite(blue)], { active: false })] }),
    )
    expect(drawn).toEqual([false, true, false, true, false])
  })

  it("shows a skeleton although one of its pictures can't be loaded", async () => {
    await tab.evaluate(
      async tree => {
        await page.show(tree)
        const { frame } = globalThis.engine
        frame.step(0)
        const { drawn } = page
        // Waits for one more frame, which comes when something has loaded. Each round yields to
        // the browser, as loading couldn't proceed otherwise.
        while (page.drawn === drawn) {
          await new Promise(requestAnimationFrame)
          frame.step(0)
        }
      },
      node([{ type: "Skeleton", skeleton: "incomplete" }]),
    )
    // The tree is still shown in the shared tab, so a second call can sample it.
    expect(await tab.evaluate(() => page.at(0, 0))).toBe(red)
  })
})
