import { afterAll, afterEach, beforeAll, describe, expect, it } from "vitest"
import { requestKinds } from "../../build/generated/requestKinds"
import type { RequestName } from "../../src/base/wire/Protocol"
import { type Node, NodeEvent } from "../../src/engine/Node"
import type { BaseView } from "../../src/ui/view/BaseView"
import { isOneOf, MAIN_SCREEN } from "../../src/ui/view/UIMgr"
import { closing, opening, readSamples, type Sample, type Samples } from "../../tools/samples"
import { enterAs, isRunning, keepAwake } from "./enter"
import { Play } from "./Play"
import { dice } from "./realm"
import { no, nodeAt, tap, yes } from "./screen"
import { differences, scrollsOf, sightOf, visit } from "./sight"
import type { TestClient } from "./TestClient"

interface Deed {
  readonly what: string
  readonly isRefused: boolean
  readonly costs: boolean
}

/** A button that did something, and the taps that had led to it since its screen was opened. */
interface Place {
  readonly view: string
  readonly sample: Sample
  readonly path: string
  readonly way: readonly string[]
  /** What is chosen before the button does anything. */
  readonly choice?: string
}

const STEP = 0.1
/** Milliseconds to a server far away, and to one that is near. */
const [FAR, NEAR] = [300, 30]
/** Long enough for something to come between a tap and its answer. */
const UNDER_WAY = 3000
/** For the longest feature on a busy machine. */
const PATIENCE = 180_000
/** So many taps on an arrow lead to the last of several things. */
const MOST_STEPS = 6
/** Its map comes only in a war. */
const WITHOUT_MAP = "CrosswarMapSceneView"
/** It goes on with the piece that was worn before, and opens only for new ones. */
const OFFERS_MORE = "EquipEditView"

/** Buttons in whose middle lies a picture to tap. */
const WITH_PICTURE = /^(checkPicView|CircleOfFriendsPicCheckView|CircleOfFriendsView\/.*\/content\/0$)/
/** Their samples fill some tabs alike, or not at all. */
const ALIKE =
  /^(ActivityAutumnCardSend|Chat|CircleOfFriends|GvGReport|ParkingCrossRank|ParkingCrossReward|SlaveFind|Statue)View$/
/** How a tab shows that it is open. */
const TAB_MARK = /\/(normal|selected)(\/|$| )/

const features = (await readSamples()).filter(({ feature }) => !feature.startsWith("start/"))
const walked = new Set(features.flatMap(({ samples }) => Object.keys(samples)))
/** Events are not yet checked for covered buttons, choices, refused questions and tabs without effect. */
let isThorough = true
let heroes = 0
let play: Play
let client: TestClient
/** What the world has been asked to do since the last tap. */
const deeds: Deed[] = []
/** Whether the last tapped node was clicked, and not another one in its middle. */
let isHeard = false
/** Why the last tap reached nothing. */
let miss = ""

/**
 * A finger that taps each button of every screen, two times within 0.2 s, with a server that is near and with one far
 * away. Whatever the second tap does must be possible, and what was free must stay so: nobody has read anything in that
 * time. A button that did nothing is tapped again after each choice, and each tab must change something. Afterwards the
 * screen must show what one opened anew shows. So it must where the line has taken the answer along,
 * and where a fight has hidden it meanwhile.
 *
 * `groups` are the folders of `src/game` whose features are walked through.
 */
export function walkScreens(...groups: readonly string[]): void {
  isThorough = !groups.includes("activity")
  beforeAll(async () => {
    play = await Play.start()
    play.sendCastAway()
    watchDeeds()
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
  const walk = (what: string, go: (tell: (fault: string) => void) => Promise<void>) =>
    it(
      what,
      async () => {
        await enter(prepare)
        const faults: string[] = []
        await go(fault => faults.push(fault))
        expect(faults).toEqual([])
      },
      PATIENCE,
    )
  walk("takes two quick taps for what they are meant, and shows what came of them", async tell => {
    for (const [view, sample] of Object.entries(samples)) places.push(...(await tapAll(view, sample, tell)))
  })
  walk("shows what is true although the line took the answer along", async tell => {
    for (const place of places) await tapOnce(place, loseAnswer, tell)
  })
  walk("shows what is true although a fight hid it meanwhile", async tell => {
    for (const place of places) await tapOnce(place, hideMeanwhile, tell)
  })
}

async function enter(prepare: Samples["prepare"]): Promise<void> {
  // What one feature asks of chance changes nothing for the others.
  Math.random = dice()
  const name = `hero${++heroes}`
  prepare?.(play.world.addHero(name))
  client = await enterAs(play, name)
  await play.run(1, STEP)
  client.realm.battleMain.update = () => {}
  // The tutorial would let nothing else be tapped.
  client.realm.ISN("GuideModel").openGuide = () => {}
  keepAwake(client)
}

// The rounds

/** Gives back the buttons that did something. */
async function tapAll(view: string, sample: Sample, tell: (fault: string) => void): Promise<Place[]> {
  const useful: Place[] = []
  /** Buttons that did nothing yet. */
  const idle: Place[] = []
  const tried = new Set<string>()
  let way: string[] = []
  let hits = 0
  for (;;) {
    if (await show(view, sample)) way = []
    const path = buttonsOf(view).find(button => !tried.has(button.path))?.path
    if (!path) break
    tried.add(path)
    for (const delay of [FAR, NEAR]) {
      const sendOf = (fault: string) => tell(`${path}, ${delay} ms away: ${fault}`)
      client.errors.length = 0
      if (await show(view, sample)) way = []
      play.world.levers.answerDelay = delay
      const node = buttonAt(view, path)
      const place = { view, sample, path, way: [...way] }
      const before = node && sightOf(findView(view)!)
      const isTab = isThorough && !!node && isClosedTab(node) && !ALIKE.test(view)
      if (!node || !(await tapNode(node, 2))) break
      hits++
      if (isThorough && !isHeard && isSwitchedOn(node) && !WITH_PICTURE.test(path))
        sendOf("something else in its middle takes the tap")
      const { asksFor, isAsked } = await answerWith(yes, sendOf)
      play.world.levers.answerDelay = 0
      if (client.errors.some(error => error.includes("[CompoentEvent]"))) sendOf(client.errors.join("\n"))
      // What only leads somewhere does so from anywhere.
      if (!asksFor) {
        if (isAsked) {
          if (isThorough) await refuse(place, sendOf)
          break
        }
        way.push(path)
        const now = findView(view)
        const isSame =
          now && isAlone(view) && !differences(view, before!, sightOf(now)).some(found => !TAB_MARK.test(found))
        if (isSame && isTab) sendOf("the tab changes nothing")
        else if (isSame) idle.push(place)
        break
      }
      if (delay === FAR) useful.push(place)
      await compare(place, sendOf)
      if (isThorough && isAsked && delay === FAR) await refuse(place, sendOf)
    }
    play.world.levers.answerDelay = 0
  }
  if (isThorough) for (const place of idle) await tapAfterChoices(place, tell)
  if (tried.size && !hits && view !== WITHOUT_MAP) tell(`${view}: none of its buttons can be tapped. ${miss}`)
  return useful
}

/** Answers the question that the last taps have asked, if any. `asksFor` counts all requests. */
async function answerWith(path: string, tell: (fault: string) => void): Promise<{ asksFor: number; isAsked: boolean }> {
  let asksFor = deeds.length
  check(tell)
  const answer = nodeAt(client, path)
  const isAsked = !!answer?.activeInHierarchy
  if (isAsked) {
    await tapNode(answer, 2)
    asksFor += deeds.length
    check(tell)
  }
  return { asksFor, isAsked }
}

/** Taps a button once more, and answers its question with the other button. */
async function refuse(place: Place, tell: (fault: string) => void): Promise<void> {
  await openAnew(place)
  const node = buttonAt(place.view, place.path)
  if (!node || !(await tapNode(node, 2))) return
  const { asksFor } = await answerWith(no, tell)
  if (asksFor) await compare(place, fault => tell(`refused: ${fault}`))
}

/** Taps a button that did nothing once more after each choice on its screen. */
async function tapAfterChoices(place: Place, tell: (fault: string) => void): Promise<void> {
  const { view, path } = place
  await openAnew(place)
  const root = findView(view)
  if (!root) return
  const nodes = new Set(choicesOn(root))
  const choices = buttonsOf(view).filter(button => nodes.has(button.node) && button.path !== path)
  for (const { path: choice } of choices) {
    await openAnew({ ...place, choice })
    if (!isAlone(view)) continue
    const button = buttonAt(view, path)
    if (!button || !(await tapNode(button, 2))) continue
    const sendOf = (fault: string) => tell(`${path}, after ${choice}: ${fault}`)
    const { asksFor } = await answerWith(yes, sendOf)
    if (!asksFor) continue
    await compare({ ...place, choice }, sendOf)
    return
  }
}

async function tapOnce(place: Place, disturb: () => Promise<void>, tell: (fault: string) => void): Promise<void> {
  const { view, path } = place
  await openAnew(place)
  await closeOthers(view)
  const node = buttonAt(view, path)
  // It could be done only once, or after something else.
  if (!node) return
  play.world.levers.answerDelay = UNDER_WAY
  if (!(await tapNode(node))) tell(`${path} can't be tapped again. ${miss}`)
  let asksFor = deeds.length
  const answer = nodeAt(client, yes)
  if (answer?.activeInHierarchy && (await tapNode(answer))) asksFor += deeds.length
  await disturb()
  if (asksFor) await compare(place, fault => tell(`${path}: ${fault}`))
}

/** What was under way is lost. */
async function loseAnswer(): Promise<void> {
  const { levers, sessions } = play.world
  for (const session of sessions) session.cut()
  levers.answerDelay = 0
  do await play.run(2 * STEP, 2 * STEP)
  while (!isRunning(client))
  await play.run(0.5, STEP)
}

async function hideMeanwhile(): Promise<void> {
  const { uiMgr } = client.realm
  uiMgr.HideAllView()
  await play.run(UNDER_WAY / 1000, 5 * STEP)
  play.world.levers.answerDelay = 0
  uiMgr.ShowAllHideView()
}

function check(tell: (fault: string) => void): void {
  for (const [i, second] of deeds.entries()) {
    const first = deeds.slice(0, i).find(({ what }) => what === second.what)
    if (first && second.isRefused && !first.isRefused) tell(`${second.what} is refused the second time`)
    if (first && second.costs && !first.costs) tell(`${second.what} costs something the second time`)
  }
}

/** Whether a screen shows the same as one opened anew, or as a choice leads to from there. */
async function compare(place: Place, tell: (fault: string) => void): Promise<void> {
  const { view, path } = place
  await seeTheEnd(view)
  const old = findView(view)
  // It had nothing more to show.
  if (!old) return
  const before = sightOf(old)
  const offsets = [...scrollsOf(old)].map(([path, { offset }]) => [path, offset] as const)
  let fewest: string[] | undefined
  const isSame = async () => {
    const anew = findView(view)
    if (!anew) return true
    const scrolls = scrollsOf(anew)
    for (const [path, offset] of offsets) scrolls.get(path)?.scrollToOffset(offset)
    await play.run(3 * STEP, STEP)
    const found = differences(view, before, sightOf(anew))
    // What was led the same way differs least.
    if (!fewest || found.length < fewest.length) fewest = found
    return !found.length
  }

  await openAnew(place, old.openArgs)
  if (!findView(view)) {
    if (view !== OFFERS_MORE) tell("it stays open, and wouldn't open any more")
    return
  }
  if (await isSame()) return
  // Long lists take their time.
  await play.run(0.5, STEP)
  if (await isSame()) return
  // The button may have closed what the last tap on the way had opened.
  if (place.way.length) {
    await openAnew({ ...place, way: place.way.slice(0, -1) }, old.openArgs)
    if (await isSame()) return
    await openAnew(place, old.openArgs)
  }
  for (const choice of choicesOn(findView(view)!))
    for (let i = 0; i < (choice.name.startsWith("btn") ? MOST_STEPS : 1); i++) {
      if (!choice.isValid || !(await tapNode(choice))) break
      if (await isSame()) return
    }
  // What the button itself has chosen stays chosen.
  for (const times of [1, 2]) {
    await openAnew(place, old.openArgs)
    const node = buttonAt(view, path)
    if (node && (await tapNode(node, times)) && (await isSame())) return
  }
  tell(`the open screen is old: ${fewest!.slice(0, 4).join("; ")}`)
}

// Screens

/** Opens a view, unless nothing but it is there, and says whether it had to. */
async function show(view: string, sample: Sample): Promise<boolean> {
  if (isAlone(view)) return false
  await closeAll()
  open(view, sample)
  await standStill(view)
  return true
}

/** Whether nothing but a view lies over the main screen. */
function isAlone(view: string): boolean {
  const { ISN, uiMgr } = client.realm
  const above = uiMgr.openList.filter(view => !isOneOf(view, MAIN_SCREEN))
  return above.length === 1 && above[0] === rootOf(view) && !ISN("MessageView").isBoxOpen
}

/** From nothing, by the same way, and for the same thing as `args` where the sample would choose another now. */
async function openAnew({ view, sample, way, choice }: Place, args?: unknown): Promise<void> {
  await openFresh(() => open(view, sample))
  if (args && !("tab" in sample) && idsOf(args) !== idsOf(findView(view)?.openArgs))
    await openFresh(() => open(view, args as readonly unknown[]))
  for (const path of way) {
    const node = buttonAt(view, path)
    if (node) await tapNode(node, 2)
  }
  const chosen = choice && buttonAt(view, choice)
  if (chosen) await tapNode(chosen)
}

async function openFresh(open: () => void): Promise<void> {
  const { uiMgr } = client.realm
  await closeAll()
  // Something may show itself once the rest has gone.
  await closeAll()
  for (const pooled of [...uiMgr.closeList, ...uiMgr.getView("MainView")!.tabPanel.values()])
    if (!isOneOf(pooled, MAIN_SCREEN)) Object.assign(pooled, { poolTime: 0, closeTime: Number.NEGATIVE_INFINITY })
  await play.run(2 * STEP, STEP)
  open()
  await play.run(1, STEP)
}

function open(view: string, sample: Sample): void {
  try {
    client.evaluate(opening(view, sample))
  } catch {
    // Some samples need a hero who has come far.
  }
}

async function closeAll(): Promise<void> {
  client.realm.ISN("MessageView").closeBoxTip("type_close")
  client.evaluate(closing)
  await play.run(STEP, STEP)
}

/** Closes what has opened above a view. */
async function closeOthers(view: string): Promise<void> {
  const { ISN, uiMgr } = client.realm
  for (const _ of ["what is there", "what shows itself then"]) {
    ISN("MessageView").closeBoxTip("type_close")
    const root = rootOf(view)
    const above = uiMgr.openList.filter(({ sortIdx }) => root && sortIdx > root.sortIdx)
    for (const opened of above) if (!isOneOf(opened, MAIN_SCREEN)) uiMgr.close(opened.name as never)
    await play.run(STEP, STEP)
  }
}

/** What plays on a view is over, and nothing lies above. */
async function seeTheEnd(view: string): Promise<void> {
  for (let i = 0; i < 3; i++) {
    await play.run(0.5, STEP)
    await closeOthers(view)
    const root = rootOf(view)
    const skip = ["skip", "block"].map(name => root?.findChild(name)).find(node => node?.activeInHierarchy)
    if (skip) tap(client, skip)
  }
}

/** All buttons are there, and at rest. */
async function standStill(view: string): Promise<void> {
  let before = ""
  for (let i = 0; i < 20; i++) {
    await play.run(STEP, STEP)
    const places = buttonsOf(view).map(({ node, path }) => {
      const { x, y } = node.toWorld({ x: 0, y: 0 })
      return [path, Math.round(x / 20), Math.round(y / 20)]
    })
    const now = JSON.stringify(places)
    if (i >= 3 && now === before) return
    before = now
  }
}

/** A window, or a page of one. */
function findView(name: string, among: Iterable<BaseView> = client.realm.uiMgr.openList): BaseView | undefined {
  for (const view of among) {
    const found = view.name === name ? view : findView(name, activeParts(view))
    if (found) return found
  }
  return undefined
}

function activeParts({ subViews }: BaseView): BaseView[] {
  return [...subViews.values()].filter(({ isActive, node }) => isActive && node)
}

/** The window that a view is, or is a part of. */
function rootOf(name: string): BaseView | undefined {
  let view = findView(name)
  while (view?.parentView) view = view.parentView
  return view
}

/** What values are about: objects by their ids. */
function idsOf(values: unknown): string {
  const idOf = (value: { id?: number; role_id?: number } | null) => value?.id ?? value?.role_id
  return JSON.stringify([values].flat().map(value => (typeof value === "object" ? idOf(value) : value)))
}

// Buttons

function buttonsOf(view: string): { node: Node; path: string }[] {
  const found: { node: Node; path: string }[] = []
  const root = findView(view)
  if (root)
    visit(root.node, view, (node, path) => {
      if (!node.active || /^(btnClose|imgMask|mask|Block)$/.test(node.name)) return false
      // One row of a list stands for all, but each tab counts; and pages are walked through by themselves.
      if (/\/content\/[1-9]\d*$/.test(path) && !path.includes("/scrollTab/")) return false
      if (path !== view && walked.has(node.name)) return false
      if (node.hasListener(NodeEvent.Click)) found.push({ node, path })
      return true
    })
  return found
}

function buttonAt(view: string, path: string): Node | undefined {
  return buttonsOf(view).find(button => button.path === path)?.node
}

/** A tab of the kit that another one can be chosen in place of. */
function isClosedTab(node: Node): boolean {
  return !!node.find("normal")?.active && node.find("selected")?.active === false
}

function isSwitchedOn({ components }: Node): boolean {
  return !components.some(({ values }) => "interactable" in values && !values.interactable)
}

/** Rows, tabs and arrows: what leads to something else on the same screen. */
function choicesOn({ node }: BaseView): Node[] {
  const found: Node[] = []
  visit(node, "", node => {
    if (node.active && node.hasListener(NodeEvent.Click) && /^(\d+|tab.*|btnLeft|btnRight)$/.test(node.name))
      found.push(node)
    return node.active
  })
  return found
}

/** Once, or twice in the same place. False where something lies over the node. */
async function tapNode(node: Node, times = 1): Promise<boolean> {
  const { input } = client.realm.shared["engine/input"]
  const points: { x: number; y: number }[] = []
  const note = ({ x, y }: { x: number; y: number }) => points.push({ x, y })
  const hear = () => {
    isHeard = true
  }
  deeds.length = 0
  isHeard = false
  input.on("touch-start", note)
  node.on(NodeEvent.Click, hear)
  try {
    tap(client, node)
  } catch (error) {
    miss = String(error)
    return false
  } finally {
    input.off("touch-start", note)
    node.off(NodeEvent.Click, hear)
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

function watchDeeds(): void {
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
    deeds.push({ what: `${name} ${JSON.stringify(body)}`, isRefused, costs })
  }
}
