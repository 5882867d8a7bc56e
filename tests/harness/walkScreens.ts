import { afterAll, afterEach, beforeAll, describe, expect, it } from "vitest"
import { requestKinds } from "../../build/generated/requestKinds"
import type { RequestName } from "../../src/base/wire/Protocol"
import { type Node, NodeEvent } from "../../src/engine/Node"
import type { BaseView } from "../../src/ui/view/BaseView"
import { isOneOf, MAIN_SCREEN } from "../../src/ui/view/UIMgr"
import { readSamples, type Sample, type Samples } from "../../tools/samples"
import { isRunning } from "./enter"
import { Play } from "./Play"
import { dice } from "./realm"
import { ScreenDriver } from "./ScreenDriver"
import { no, nodeAt, tap, yes } from "./screen"
import { differences, scrollsOf, sightOf, visit } from "./sight"
import type { TestClient } from "./TestClient"

/** A request that changes something, as the world handled it. */
interface Action {
  readonly request: string
  readonly isRefused: boolean
  readonly costs: boolean
}

/** A button, and the taps that lead to it after its screen was opened. */
interface Place {
  readonly view: string
  readonly sample: Sample
  readonly path: string
  readonly way: readonly string[]
  /** The path of a choice that must be tapped before the button does anything. */
  readonly choice?: string
}

const STEP = 0.1
/** Delay of replies from a far server, in milliseconds. */
const FAR = 300
/** Delay of replies from a near server, in milliseconds. */
const NEAR = 30
/** Delay of a reply that leaves time to lose the connection before it, in milliseconds. */
const PENDING = 3000
/** Time limit for the longest feature on a busy machine. */
const TIMEOUT = 180_000
/** Number of taps on an arrow after which the last entry must be reached. */
const MOST_STEPS = 6
/** A view whose map and buttons exist only during a war. */
const WITHOUT_MAP = "CrosswarMapSceneView"
/** A view that can't be opened again, because it opens only for new equipment. */
const OPEN_ONCE = "EquipEditView"

/** Buttons whose middle is covered by a picture, goods or a heading with a tap handler of its own. */
const WITH_PICTURE =
  /^(checkPicView|CircleOfFriendsPicCheckView|GoodsGetView\/root$|(CircleOfFriendsView|PlayerServerView\/groups)\/.*\/content\/0$)/
/** Views whose samples leave some tabs empty, or show the same on two tabs. */
const ALIKE: ReadonlySet<string> = new Set([
  "ActivityAutumnCardSendView",
  "ChatView",
  "CircleOfFriendsView",
  "GvGReportView",
  "ParkingCrossRankView",
  "ParkingCrossRewardView",
  "SlaveFindView",
  "StatueView",
])
/** Names of rows, tabs and arrows: buttons that change what a view shows. */
const CHOICE = /^(\d+|tab.*|btnLeft|btnRight)$/
/** Paths of nodes that are shown only while something moves: the dice until the piece has arrived, and ribbons. */
const MOVING = ["map/dice", "Qx_tx_zhuangyuan_zimu_zizhi", "Qx_tx_zhuangyuan_zimu_zizhi_3"]
/** Nodes that show which tab is selected. */
const TAB_MARK = /\/(normal|selected)(\/|$| )/

const features = (await readSamples()).filter(({ feature }) => !feature.startsWith("start/"))
let heroes = 0
let play: Play
let client: TestClient
let screens: ScreenDriver
/** Requests that changed something since the last tap. */
const actions: Action[] = []
/** The number of questions that bots haven't answered yet. */
let questions = 0
/** Whether the last tap clicked the node itself, not another one over its middle. */
let isClicked = false
/** Why the last tap failed. */
let miss = ""

/**
 * Defines tests that tap each button of every screen twice within 0.2 s, with a near and a far server. The second tap
 * must not be refused, nor cost anything if the first one was free. A button without effect is tapped again after each
 * choice on its screen, and each tab must change something. Afterwards, also after a lost connection and after a fight,
 * the open screen must show the same as after it is closed and opened again.
 *
 * `groups` are folders of `src/game`.
 */
export function walkScreens(...groups: readonly string[]): void {
  beforeAll(async () => {
    play = await Play.start()
    recordActions()
    letBotsAgree()
  })
  afterEach(() => {
    play.world.levers.answerDelay = 0
    client.close()
    play.clients.length = 0
  })
  afterAll(() => play.stop())

  const ours = features.filter(({ feature }) => groups.includes(feature.split("/")[0]!))
  const plain = ours.filter(({ prepare }) => !prepare).map(({ samples }) => samples)
  const others: Samples = { feature: "all others", samples: Object.assign({}, ...plain) }
  describe.each([...ours.filter(({ prepare }) => prepare), others])("$feature", walkFeature)
}

function walkFeature({ samples, prepare }: Samples): void {
  const places: Place[] = []
  const walk = (title: string, go: (report: (fault: string) => void) => Promise<void>) =>
    it(
      title,
      async () => {
        await enter(prepare)
        const faults: string[] = []
        await go(fault => faults.push(fault))
        expect(faults).toEqual([])
      },
      TIMEOUT,
    )
  walk("handles two quick taps on each button and shows their result", async report => {
    for (const [view, sample] of Object.entries(samples)) places.push(...(await tapAll(view, sample, report)))
  })
  walk("shows the current state after the connection was lost before the reply", async report => {
    for (const place of places) await tapOnce(place, loseReply, report)
  })
  walk("shows the current state after a fight hid the screen", async report => {
    for (const place of places) await tapOnce(place, hideMeanwhile, report)
  })
}

async function enter(prepare: Samples["prepare"]): Promise<void> {
  // Random numbers of one feature must not depend on the features before it.
  Math.random = dice()
  // Samples take bots online.
  play.sendBotsOffline()
  screens = await ScreenDriver.enter(play, `hero${++heroes}`, features, prepare)
  client = screens.client
}

// Taps

/** Taps all buttons of a view. Returns those that sent a request. */
async function tapAll(view: string, sample: Sample, report: (fault: string) => void): Promise<Place[]> {
  const useful: Place[] = []
  /** Buttons without effect so far. */
  const idle: Place[] = []
  const tried = new Set<string>()
  let way: string[] = []
  let hits = 0
  for (;;) {
    if (await screens.show(view, sample)) way = []
    const path = screens.buttonsOf(view).find(button => !tried.has(button.path))?.path
    if (!path) break
    tried.add(path)
    for (const delay of [FAR, NEAR]) {
      const reportAt = (fault: string) => report(`${path}, ${delay} ms away: ${fault}`)
      client.errors.length = 0
      if (await screens.show(view, sample)) way = []
      play.world.levers.answerDelay = delay
      const node = screens.buttonAt(view, path)
      const place = { view, sample, path, way: [...way] }
      const before = node && sightOf(screens.find(view)!)
      const isTab = !!node && isClosedTab(node) && !ALIKE.has(view)
      if (!node || !(await tapNode(node, 2))) break
      hits++
      if (!isClicked && isSwitchedOn(node) && !WITH_PICTURE.test(path))
        reportAt("something else in its middle takes the tap")
      const { requests, isAsked } = await answerWith(yes, reportAt)
      play.world.levers.answerDelay = 0
      if (client.errors.some(error => error.includes("[CompoentEvent]"))) reportAt(client.errors.join("\n"))
      // A button that sends nothing needs no second run with a near server.
      if (!requests) {
        if (isAsked) {
          await refuse(place, reportAt)
          break
        }
        way.push(path)
        // Lists that are requested from the server arrive later.
        if (isTab) await play.run(0.4, 0.2)
        const now = screens.find(view)
        const isSame =
          now && screens.isAlone(view) && !differences(view, before!, sightOf(now)).some(found => !TAB_MARK.test(found))
        if (isSame && isTab) reportAt("the tab changes nothing")
        else if (isSame && !CHOICE.test(node.name)) idle.push(place)
        break
      }
      if (delay === FAR) useful.push(place)
      await compare(place, reportAt)
      if (isAsked && delay === FAR) await refuse(place, reportAt)
    }
    play.world.levers.answerDelay = 0
  }
  for (const place of idle) await tapAfterChoices(place, report)
  if (tried.size && !hits && view !== WITHOUT_MAP) report(`${view}: none of its buttons can be tapped. ${miss}`)
  return useful
}

/** Answers the question opened by the last taps, if any. `requests` counts all requests since then. */
async function answerWith(
  path: string,
  report: (fault: string) => void,
): Promise<{ requests: number; isAsked: boolean }> {
  let requests = actions.length
  check(report)
  const answer = nodeAt(client, path)
  const isAsked = !!answer?.activeInHierarchy
  if (isAsked) {
    await tapNode(answer, 2)
    requests += actions.length
    check(report)
  }
  return { requests, isAsked }
}

/** Taps a button once more, and answers its question with the other button. */
async function refuse(place: Place, report: (fault: string) => void): Promise<void> {
  await openAnew(place)
  const node = screens.buttonAt(place.view, place.path)
  if (!node || !(await tapNode(node, 2))) return
  const { requests } = await answerWith(no, report)
  if (requests) await compare(place, fault => report(`refused: ${fault}`))
}

/** Taps a button that did nothing once more after each choice on its screen. */
async function tapAfterChoices(place: Place, report: (fault: string) => void): Promise<void> {
  const { view, path } = place
  await openAnew(place)
  const root = screens.find(view)
  if (!root) return
  const nodes = new Set(choicesOn(root))
  const choices = screens.buttonsOf(view).filter(button => nodes.has(button.node) && button.path !== path)
  for (const { path: choice } of choices) {
    await openAnew({ ...place, choice })
    if (!screens.isAlone(view)) continue
    const button = screens.buttonAt(view, path)
    if (!button || !(await tapNode(button, 2))) continue
    const reportAt = (fault: string) => report(`${path}, after ${choice}: ${fault}`)
    const { requests } = await answerWith(yes, reportAt)
    if (!requests) continue
    await compare({ ...place, choice }, reportAt)
    return
  }
}

async function tapOnce(place: Place, disturb: () => Promise<void>, report: (fault: string) => void): Promise<void> {
  const { view, path } = place
  await openAnew(place)
  await closeOthers(view)
  const node = screens.buttonAt(view, path)
  // The action may be possible only once, or only after another one.
  if (!node) return
  play.world.levers.answerDelay = PENDING
  if (!(await tapNode(node))) report(`${path} can't be tapped again. ${miss}`)
  let requests = actions.length
  const answer = nodeAt(client, yes)
  if (answer?.activeInHierarchy && (await tapNode(answer))) requests += actions.length
  await disturb()
  if (requests) await compare(place, fault => report(`${path}: ${fault}`))
}

/** Cuts the connection before the reply arrives, and waits for the reconnect. */
async function loseReply(): Promise<void> {
  const { levers, sessions } = play.world
  for (const session of sessions) session.cut()
  levers.answerDelay = 0
  do await play.run(2 * STEP, 2 * STEP)
  while (!isRunning(client))
  await play.run(0.5, STEP)
}

/** Hides all views until the reply has arrived, as a fight does. */
async function hideMeanwhile(): Promise<void> {
  const { uiMgr } = client.realm
  uiMgr.HideAllView()
  await play.run(PENDING / 1000, 5 * STEP)
  play.world.levers.answerDelay = 0
  // The delayed reply to a heartbeat holds up all messages after it.
  await play.run(PENDING / 1000, 5 * STEP)
  uiMgr.ShowAllHideView()
}

function check(report: (fault: string) => void): void {
  for (const [i, second] of actions.entries()) {
    const first = actions.slice(0, i).find(({ request }) => request === second.request)
    if (first && second.isRefused && !first.isRefused) report(`${second.request} is refused the second time`)
    if (first && second.costs && !first.costs) report(`${second.request} costs something the second time`)
  }
}

/**
 * Reports if an open screen differs from the same screen after it is opened again, also with each choice on the new
 * one.
 */
async function compare(place: Place, report: (fault: string) => void): Promise<void> {
  const { view, path } = place
  await finishAnimations(view)
  const old = screens.find(view)
  // The view has closed itself.
  if (!old) return
  const before = sightOf(old)
  const offsets = [...scrollsOf(old)].map(([path, { offset }]) => [path, offset] as const)
  let fewest: string[] | undefined
  const isSame = async () => {
    const anew = screens.find(view)
    if (!anew) return true
    const scrolls = scrollsOf(anew)
    for (const [path, offset] of offsets) scrolls.get(path)?.scrollToOffset(offset)
    await play.run(3 * STEP, STEP)
    const found = differences(view, before, sightOf(anew))
    if (!fewest || found.length < fewest.length) fewest = found
    return !found.length
  }

  await openAnew(place, old.openArgs)
  if (!screens.find(view)) {
    if (view !== OPEN_ONCE) report("the view is still open, but can't be opened again")
    return
  }
  if (await isSame()) return
  // Long lists are filled over several frames.
  await play.run(0.5, STEP)
  if (await isSame()) return
  // The button may have closed the panel that the last tap before it had opened.
  if (place.way.length) {
    await openAnew({ ...place, way: place.way.slice(0, -1) }, old.openArgs)
    if (await isSame()) return
    await openAnew(place, old.openArgs)
  }
  for (const choice of choicesOn(screens.find(view)!))
    for (let i = 0; i < (choice.name.startsWith("btn") ? MOST_STEPS : 1); i++) {
      if (!choice.isValid || !(await tapNode(choice))) break
      if (await isSame()) return
    }
  // The button itself may have changed the selection.
  for (const times of [1, 2]) {
    await openAnew(place, old.openArgs)
    const node = screens.buttonAt(view, path)
    if (node && (await tapNode(node, times)) && (await isSame())) return
  }
  report(`the open screen is outdated: ${fewest!.slice(0, 4).join("; ")}`)
}

// Screens

/**
 * Opens a view again and repeats the taps of `place`. `args` replaces the sample if it would now show another object.
 */
async function openAnew({ view, sample, way, choice }: Place, args?: unknown): Promise<void> {
  await openFresh(() => screens.open(view, sample))
  if (args && !("tab" in sample) && idsOf(args) !== idsOf(screens.find(view)?.openArgs))
    await openFresh(() => screens.open(view, args as readonly unknown[]))
  for (const path of way) {
    const node = screens.buttonAt(view, path)
    if (node) await tapNode(node, 2)
  }
  const chosen = choice && screens.buttonAt(view, choice)
  if (chosen) await tapNode(chosen)
}

async function openFresh(open: () => void): Promise<void> {
  await screens.destroyAll()
  open()
  await play.run(1, STEP)
}

/** Closes all views and questions above a view. */
async function closeOthers(view: string): Promise<void> {
  const { ISN, uiMgr } = client.realm
  for (const _ of ["open now", "opened by closing those"]) {
    ISN("MessageView").closeBoxTip("type_close")
    const root = screens.rootOf(view)
    const above = uiMgr.openList.filter(({ sortIdx }) => root && sortIdx > root.sortIdx)
    for (const opened of above) if (!isOneOf(opened, MAIN_SCREEN)) uiMgr.close(opened.name as never)
    await play.run(STEP, STEP)
  }
}

/**
 * Waits until bots have answered the player and animations of a view have ended, or skips them, and closes everything
 * above it.
 */
async function finishAnimations(view: string): Promise<void> {
  const isMoving = () => MOVING.some(path => screens.rootOf(view)?.findChild(path)?.activeInHierarchy)
  await play.until("the answers of all bots", () => !questions, 10, STEP)
  for (let i = 0; i < 3; i++) {
    await play.run(0.5, STEP)
    await play.until(`the end of an animation in ${view}`, () => !isMoving(), 20, STEP)
    await closeOthers(view)
    const root = screens.rootOf(view)
    const skip = ["skip", "block"].map(name => root?.findChild(name)).find(node => node?.activeInHierarchy)
    if (skip) tap(client, skip)
  }
}

/** Values as text for a comparison, with objects reduced to their ids. */
function idsOf(values: unknown): string {
  const idOf = (value: { id?: number; role_id?: number } | null) => value?.id ?? value?.role_id
  return JSON.stringify([values].flat().map(value => (typeof value === "object" ? idOf(value) : value)))
}

// Buttons

/** Whether a node is a tab of the kit that is not selected. */
function isClosedTab(node: Node): boolean {
  return !!node.find("normal")?.active && node.find("selected")?.active === false
}

function isSwitchedOn({ components }: Node): boolean {
  return !components.some(({ values }) => "interactable" in values && !values.interactable)
}

/** The rows, tabs and arrows of a view. */
function choicesOn({ node }: BaseView): Node[] {
  const found: Node[] = []
  visit(node, "", node => {
    if (node.active && node.hasListener(NodeEvent.Click) && CHOICE.test(node.name)) found.push(node)
    return node.active
  })
  return found
}

/** Taps a node once or twice in its middle. Returns false if it is covered. */
async function tapNode(node: Node, times = 1): Promise<boolean> {
  const { input } = client.realm.shared["engine/input"]
  const points: { x: number; y: number }[] = []
  const note = ({ x, y }: { x: number; y: number }) => points.push({ x, y })
  const onClick = () => {
    isClicked = true
  }
  actions.length = 0
  isClicked = false
  input.on("touch-start", note)
  node.on(NodeEvent.Click, onClick)
  try {
    tap(client, node)
  } catch (error) {
    miss = String(error)
    return false
  } finally {
    input.off("touch-start", note)
    node.off(NodeEvent.Click, onClick)
  }
  await play.run(0.2, 0.2)
  const [{ x, y }] = points as [{ x: number; y: number }]
  if (times > 1) {
    input.touchStart(0, x, y)
    input.touchEnd(0, x, y)
  }
  await play.run(0.4, 0.2)
  return true
}

function recordActions(): void {
  const { world } = play
  const answer = world.answer.bind(world)
  world.answer = (player, name, body) => {
    const kind = requestKinds[name as RequestName]
    if (kind === "question" || kind === "many") {
      answer(player, name, body)
      return
    }
    const before = { ...player.saved.goods }
    let isRefused = false
    const { send } = player
    player.send = (reply, message) => {
      isRefused ||= reply === "error.error_info_s2c"
      send.call(player, reply, message)
    }
    answer(player, name, body)
    player.send = send
    const costs = Object.entries(before).some(([gtid, count]) => (player.saved.goods[Number(gtid)] ?? 0) < count)
    actions.push({ request: `${name} ${JSON.stringify(body)}`, isRefused, costs })
  }
}

/** Lets all bots agree to everything, so that it doesn't matter whom the player asks. */
function letBotsAgree(): void {
  const { people } = play.world
  for (const bot of [...people.bots, ...people.strangers])
    bot.ask = (_habit, yes) => {
      questions++
      play.world.after(2, () => {
        questions--
        yes()
      })
    }
}
