/**
 * A finger that taps twice, on every screen there is: each button is tapped two times within 0.2 s, with a server that is
 * near and with one far away. Whatever the second tap does must be possible, and what was free must stay so: nobody has
 * read anything in that time.
 */

import { afterAll, afterEach, beforeAll, expect, it } from "vitest"
import { requestKinds } from "../build/generated/requestKinds"
import type { Point } from "../src/base/V2"
import type { RequestName } from "../src/base/wire/Protocol"
import { type Node, NodeEvent } from "../src/engine/Node"
import { closing, opening, readSamples, type Sample, type Samples } from "../tools/samples"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"
import { nodeAt, tap, yes } from "./harness/screen"
import type { TestClient } from "./harness/TestClient"

/**
 * One request that may have changed something, as noted by `watchDeeds`. `what` holds the
 * request's name and its body, so the same request with another body counts as a different deed.
 */
interface Deed {
  readonly what: string
  readonly isRefused: boolean
  readonly costs: boolean
}

const features = (await readSamples()).filter(({ feature }) => !feature.startsWith("start/"))
const everything: Samples["samples"] = Object.assign({}, ...features.map(({ samples }) => samples))
/**
 * Features without a `prepare` step need no special hero, so their views share one.
 */
const others: Samples = {
  feature: "all others",
  samples: Object.assign({}, ...features.filter(({ prepare }) => !prepare).map(({ samples }) => samples)),
}
const STEP = 0.1
let heroes = 0
let play: Play
let client: TestClient
/** What the world has been asked to do since the last tap. */
const deeds: Deed[] = []

beforeAll(async () => {
  play = await Play.start()
  play.sendCastAway()
  // The world is shared by all tests here, so its `answer` is wrapped once. Wrapping it for each
  // test would record every deed several times.
  watchDeeds()
})
afterEach(() => {
  // A test that fails midway can leave a delay behind, which would slow the next login.
  play.world.levers.answerDelay = 0
  client.close()
  play.clients.length = 0
})
afterAll(() => play.stop())

it.each([...features.filter(({ prepare }) => prepare), others])("$feature", async ({ samples, prepare }) => {
  const name = `hero${++heroes}`
  const hero = play.world.addHero(name)
  // The hero is prepared before the login, so the client starts with the finished state.
  prepare?.(hero)
  client = await enterAs(play, name)
  await play.run(1, STEP)
  client.realm.battleMain.update = () => {}
  keepAwake(client)
  // Faults are collected instead of thrown, so that one run reports those of all views.
  const faults: string[] = []
  for (const [view, sample] of Object.entries(samples)) await tryAll(view, sample, faults)
  expect(faults).toEqual([])
})

it("what closes itself as it opens does so each time", async () => {
  client = await enterAs(play, `hero${++heroes}`)
  await play.run(1, STEP)
  keepAwake(client)
  const faults: string[] = []
  for (const [view, sample] of Object.entries(everything)) {
    const isOpen: boolean[] = []
    // Only a difference between the two attempts is a fault. A sample that can't be opened at all
    // gives false twice and passes.
    for (const _ of ["first", "second"]) {
      client.evaluate(closing)
      await play.run(2 * STEP, STEP)
      open(view, sample)
      await play.run(4 * STEP, STEP)
      isOpen.push(!!client.realm.uiMgr.findOpenView(view))
    }
    if (isOpen[1] !== isOpen[0]) faults.push(`${view}: ${isOpen}`)
  }
  expect(faults).toEqual([])
  // Some six hundred views, twice.
}, 180_000)

async function tryAll(view: string, sample: Sample, faults: string[]): Promise<void> {
  // The buttons are searched anew in each round, because a tap can change the view. Buttons that
  // appear later are tried too, and the loop ends when each path found has been tried.
  const tried = new Set<string>()
  for (;;) {
    await show(view, sample)
    const next = buttonsOf(view).find(({ path }) => !tried.has(path))
    if (!next) return
    const { path } = next
    tried.add(path)
    for (const delay of [300, 30]) {
      const tell = (fault: string) => faults.push(`${path}, ${delay} ms away: ${fault}`)
      // Errors of the previous attempt are dropped here. Those raised while the view is shown
      // again still count.
      client.errors.length = 0
      await show(view, sample)
      // Showing the view may have rebuilt it, so the node is looked up again by its path. If it is
      // gone, the shorter delay isn't tried either.
      const node = buttonsOf(view).find(button => button.path === path)?.node
      if (!node) break
      play.world.levers.answerDelay = delay
      await tapTwice(node)
      // The next `tapTwice` empties `deeds`, so the number is kept here.
      let asksFor = deeds.length
      check(tell)
      // What it asked first.
      const answer = nodeAt(client, yes)
      if (answer?.activeInHierarchy) {
        await tapTwice(answer)
        asksFor += deeds.length
        check(tell)
      }
      // The delay ends before the next `show`, which waits only a fixed time for the view.
      play.world.levers.answerDelay = 0
      if (client.errors.some(error => error.includes("[CompoentEvent]"))) tell(client.errors.join("\n"))
      // What only leads somewhere does so from anywhere.
      if (!asksFor) break
    }
  }
}

/**
 * Compares each deed with the first equal one before it. Refused after accepted is a fault, and so
 * is costly after free. If both are refused or both cost something, the second tap changed nothing
 * for the player and nothing is reported.
 */
function check(tell: (fault: string) => void): void {
  for (const [i, second] of deeds.entries()) {
    const first = deeds.slice(0, i).find(({ what }) => what === second.what)
    if (first && second.isRefused && !first.isRefused) tell(`${second.what} is refused the second time`)
    if (first && second.costs && !first.costs) tell(`${second.what} costs something the second time`)
  }
}

async function show(view: string, sample: Sample): Promise<void> {
  const { uiMgr } = client.realm
  // The view is kept if it is the only one above the two basic views. If a tap has opened another
  // one, everything is closed and the sample is opened afresh.
  const above = uiMgr.openList.filter(({ name }) => !["MainView", "BattleHubView"].includes(name))
  if (above.length === 1 && above[0]!.name === view) return
  client.evaluate(closing)
  await play.run(STEP, STEP)
  open(view, sample)
  await play.run(4 * STEP, STEP)
}

/**
 * If opening fails, the view isn't found afterwards, so `buttonsOf` returns an empty list and
 * `tryAll` ends.
 */
function open(view: string, sample: Sample): void {
  try {
    client.evaluate(opening(view, sample))
  } catch {
    // Some samples need a hero who has come far.
  }
}

/** Nothing happens where something lies over the node. */
async function tapTwice(node: Node): Promise<void> {
  const { input } = client.realm.shared["engine/input"]
  // Emptied before the first tap, so that afterwards the list holds what both taps asked for, and
  // nothing if the tap failed.
  deeds.length = 0
  let point: Point | undefined
  // `tap` picks the point itself, so it is learned from the touch event. The coordinates are
  // copied out of the event.
  const note = ({ x, y }: Point) => {
    point = { x, y }
  }
  input.on("touch-start", note)
  try {
    tap(client, node)
  } catch {
    return
  } finally {
    input.off("touch-start", note)
  }
  await play.run(0.2, 0.2)
  // The second touch goes to the same point, not to the same node. It hits whatever lies there by
  // now, such as a window that the first tap has opened.
  input.touchStart(0, point!.x, point!.y)
  input.touchEnd(0, point!.x, point!.y)
  // These 0.4 s outlast the longer delay of 300 ms.
  await play.run(0.4, 0.2)
}

/**
 * Walks down from the view's root and returns each node that listens for clicks, with its path.
 * Inactive nodes, close buttons and masks are left out together with all that is below them. A
 * view that isn't open gives an empty list.
 */
function buttonsOf(view: string): { node: Node; path: string }[] {
  const found: { node: Node; path: string }[] = []
  const visit = (node: Node, path: string) => {
    if (!node.active || /^(btnClose|imgMask|mask|Block)$/.test(node.name)) return
    // One row of a list stands for all.
    if (node.parent?.name === "content" && Number(node.name) > 0) return
    if (node.hears(NodeEvent.Click)) found.push({ node, path })
    for (const child of node.children) visit(child, `${path}/${child.name}`)
  }
  const root = client.realm.uiMgr.findOpenView(view)?.node
  if (root) visit(root, view)
  return found
}

/**
 * Replaces the world's `answer` by one that notes deeds. Requests of the kinds `question` and
 * `many` are passed on without a note.
 */
function watchDeeds(): void {
  const { world } = play
  const answer = world.answer.bind(world)
  world.answer = (player, name, body) => {
    const kind = requestKinds[name as RequestName]
    if (kind === "question" || kind === "many") {
      answer(player, name, body)
      return
    }
    // A copy is needed, since the answer changes the goods in place.
    const before = { ...player.saved.goods }
    let isRefused = false
    const { send } = player
    // `send` is exchanged only while the request is answered, so that an error reply can be
    // noticed. The reply still reaches the player.
    player.send = (reply, message) => {
      isRefused ||= reply === "error.error_info_s2c"
      send.call(player, reply, message)
    }
    answer(player, name, body)
    player.send = send
    // A good that became fewer is a cost, and one that has vanished counts as 0. Going from 500 to
    // 400 is a cost, while going from 400 to 500 isn't.
    const costs = Object.entries(before).some(([gtid, count]) => (player.saved.goods[Number(gtid)] ?? 0) < count)
    deeds.push({ what: `${name} ${JSON.stringify(body)}`, isRefused, costs })
  }
}
