/**
 * Opens every screen with the arguments in its feature's `samples.ts`, shows all its tabs, closes it and waits until it
 * is destroyed. This must not log errors, leave listeners, timers or nodes behind, or show a missing text.
 */

import { afterAll, afterEach, beforeAll, expect, it, vi } from "vitest"
import { schedule } from "../content/activities/schedule"
import { ActivityType } from "../src/config/contract/activities"
import { ADS_TYPE } from "../src/config/contract/ads"
import { IdleType } from "../src/config/contract/idle"
import type { Label } from "../src/engine/components/Label"
import { type Node, NodeEvent } from "../src/engine/Node"
import type { BaseTabView } from "../src/ui/view/BaseTabView"
import type { BaseView } from "../src/ui/view/BaseView"
import { isOneOf, MAIN_SCREEN } from "../src/ui/view/UIMgr"
import { closing, opening, readSamples, type Sample } from "../tools/samples"
import { startNow } from "../world/activities"
import { enterAs, keepAwake } from "./harness/enter"
import { Play } from "./harness/Play"
import { nodeAt } from "./harness/screen"
import { visit as visitNodes } from "./harness/sight"
import type { TestClient } from "./harness/TestClient"

/** An atlas that the main screen loads and releases at certain hours. */
const hourly = "ui/atlas/main"
const features = await readSamples()
/** The views that the last visit showed. */
const seen = new Set<string>()
/** Errors and warnings of the local world. */
const worldErrors: string[] = []
let play: Play
let client: TestClient

beforeAll(async () => {
  play = await Play.start()
  for (const level of ["warn", "error"] as const)
    vi.spyOn(console, level).mockImplementation(text => void worldErrors.push(String(text)))
})
afterEach(() => {
  // Festivals and the realm war would open a window after the login.
  for (const { types, isFestival } of schedule)
    if (isFestival || types.includes(ActivityType.CrossWar)) startNow(play.world, types[0]!, 0)
  client.close()
  play.clients.length = 0
})
afterAll(() => play.stop())

it.each(features.filter(({ prepare }) => prepare))(
  "opens and closes all screens of $feature",
  async ({ feature, samples, prepare }) => {
    prepare!(play.world.addHero(feature))
    await enter(feature)
    expect(await faultsOf(samples)).toEqual([])
  },
)

it("opens and closes all screens of other features", async () => {
  // The fire on the main screen grows with the idle time. It is at its maximum from the start.
  play.world.addHero("maple").data("idle").seconds[IdleType.Online] = 1_000_000
  await enter("maple")
  const samples = features.filter(({ prepare }) => !prepare).map(({ samples }) => samples)
  expect(await faultsOf(Object.assign({}, ...samples))).toEqual([])
})

async function enter(name: string): Promise<void> {
  // Messages from bots would change the main screen. The preparation of a feature may have brought them online.
  play.sendBotsOffline()
  client = await enterAs(play, name)
  await play.run(1)
  // The fight behind the screens would change nodes and timers.
  client.realm.battleMain.update = () => {}
  keepAwake(client)
  // Hides the balloon on the main screen: its ad has reached the daily limit.
  client.realm.ISN("AdModel").update({ config_id: ADS_TYPE.AD_FLOAT, count: 99, next_time: 0, history_count: 99 })
  // Keeps that limit if the day changes during the test.
  client.realm.ISN("AdModel").updateAll = () => {}
}

async function faultsOf(samples: Record<string, Sample>): Promise<string[]> {
  const faults: string[] = []
  for (const [view, sample] of Object.entries(samples)) {
    for (const errors of [client.errors, worldErrors]) errors.length = 0
    await visit(view, sample)
    if (!seen.has(view)) faults.push(`${view} was not shown`)
    // The first visit may create services and shared objects, which stay. The second must leave nothing behind.
    const before = held()
    await visit(view, sample)
    const left = held()
    for (const thing of before) if (left.includes(thing)) left.splice(left.indexOf(thing), 1)
    faults.push(...left.map(thing => `${view} leaves ${thing}`))
    faults.push(...new Set([...client.errors, ...worldErrors].map(text => `${view}: ${text}`)))
  }
  return faults
}

async function visit(view: string, sample: Sample): Promise<void> {
  seen.clear()
  try {
    client.evaluate(opening(view, sample))
  } catch (error) {
    client.errors.push(String(error))
  }
  await play.run(0.5)
  const { openList } = client.realm.uiMgr
  const above = openList.filter(view => !isOneOf(view, MAIN_SCREEN))
  for (const open of above.length ? above : [...openList]) await look(open)
  client.evaluate(closing)
  await play.run(0.1)
  // Closing a screen may open another one.
  client.evaluate(closing)
  await play.run(0.1)
  // Unused views and assets are destroyed within this time.
  await play.run(60, 10)
}

/** Visits a view with its subviews and all its tabs. */
async function look(view: BaseView): Promise<void> {
  seen.add(view.name)
  for (const text of textsOf(view.node)) if (/Empty\D*\d/.test(text)) client.errors.push(`a label says "${text}"`)
  const fields: Node[] = []
  visitNodes(view.node, view.name, (node, path) => {
    if (node.active && node.name === "btnClose" && !node.hasListener(NodeEvent.Click))
      client.errors.push(`${path} does nothing`)
    if (node.active && node.components.some(({ values }) => "placeholder" in values)) fields.push(node)
    // While the player types, the device's own text field takes the taps there. The button may be hidden until then.
    if (node.hasListener(NodeEvent.Click) && fields.some(field => isOn(node, field) && !isOn(field, node)))
      client.errors.push(`${path} covers an edge of a text field`)
    return node.active
  })
  for (const part of view.subViews.values()) if (part.isActive) await look(part)
  if (!("tabTypes" in view)) return
  const tabs = view as BaseTabView
  for (const button of tabs.findChild("tab/scrollTab/view/content")?.children ?? []) {
    if (!button.active) continue
    tabs.onTabSelected(Number(button.name), 0)
    await play.run(0.2)
    if (tabs.curPanel) await look(tabs.curPanel)
  }
}

/** Whether the middle of a node lies on another node. */
function isOn(node: Node, other: Node): boolean {
  const middle = { x: (0.5 - node.anchorX) * node.width, y: (0.5 - node.anchorY) * node.height }
  return other.containsPoint(other.toLocal(node.toWorld(middle)))
}

function textsOf(node: Node): string[] {
  const labels = node.components.filter(({ values }) => "text" in values) as Label[]
  return [...labels.map(({ text }) => text), ...node.children.flatMap(textsOf)]
}

/** Lists everything that a screen could fail to release: listeners, timers, coroutines, assets and nodes. */
function held(): string[] {
  const { battleEvent, coroutine, netManager, normalEvent, normalTimer, normalTween, resourceMgr, shared } =
    client.realm
  const buses = [
    normalEvent,
    battleEvent,
    netManager.events,
    shared["engine/frame"].frame,
    shared["engine/input"].input,
  ]
  return [
    ...buses.flatMap(({ listenedEvents }) => listenedEvents.map(event => `a listener of ${event}`)),
    ...Array<string>(normalTimer.size + normalTween.size).fill("a timer"),
    ...coroutine.coroutineList.map(({ groupName }) => `a coroutine of ${groupName}`),
    ...resourceMgr.cachePool.held.filter(path => path !== hourly).map(path => `a reference to ${path}`),
    ...["UIRoot", "BattleRoot", "SceneRoot"].flatMap(root => pathsFrom(nodeAt(client, root)!, root)),
  ]
}

function pathsFrom(node: Node, path: string): string[] {
  return [path, ...node.children.flatMap(child => pathsFrom(child, `${path}/${child.name}`))]
}
