/**
 * Opens the screens of the build in the current folder. It runs as a child process of compare.ts, also in the sources
 * of older commits. It sends the names of all features, then replies to each name that it receives with that feature's
 * screens.
 */

import type { Component } from "../../src/engine/Component"
import type { BaseView } from "../../src/ui/view/BaseView"
import { Play } from "../../tests/harness/Play"
import { dice } from "../../tests/harness/realm"
import { activePages, ScreenDriver } from "../../tests/harness/ScreenDriver"
import { tap } from "../../tests/harness/screen"
import { sightOf } from "../../tests/harness/sight"
import { readSamples, type Sample, type Samples } from "../samples"
import { AT_FIRST, type Screens, TAP } from "./Screens"

const STEP = 0.1
/** Component values that are left out: no fill, and white. */
const DEFAULTS: readonly unknown[] = ["none", 0xffffff]
const features = (await readSamples()).filter(({ feature }) => !feature.startsWith("start/"))
/** Errors and warnings of the local world. */
const worldErrors: string[] = []
console.warn = console.error = text => void worldErrors.push(String(text))

process.on("message", async name => {
  const feature = features.find(({ feature }) => feature === name)
  process.send!(feature ? await showFeature(feature) : {})
})
process.on("disconnect", () => process.exit())
process.send!(features.map(({ feature }) => feature))

async function showFeature({ samples, prepare }: Samples): Promise<Screens> {
  const play = await Play.start()
  play.sendBotsOffline()
  const driver = await ScreenDriver.enter(play, "hero", features, prepare)
  // tsx wraps the inner functions of samples in calls of this function.
  driver.client.evaluate("globalThis.__name = value => value")
  const screens: Screens = {}
  for (const [view, sample] of Object.entries(samples)) screens[view] = await look(driver, view, sample)
  // Taps change the hero. They come last, so that they don't change what other screens show.
  for (const [view, sample] of Object.entries(samples))
    Object.assign(screens[view]!, await tapAll(driver, view, sample))
  await play.stop()
  return screens
}

async function look(driver: ScreenDriver, view: string, sample: Sample): Promise<Record<string, string>> {
  const { client, play } = driver
  await driver.destroyAll()
  resetChance(driver)
  client.errors.length = worldErrors.length = 0
  driver.open(view, sample)
  for (let tries = 0; tries < 20 && !driver.find(view); tries++) await play.run(STEP, STEP)
  const found = read(driver, AT_FIRST)
  await play.run(1.6, STEP)
  Object.assign(found, read(driver))
  const errors = [...client.errors, ...worldErrors].map(error => error.split("\n")[0])
  if (errors.length) found.errors = errors.join(" | ")
  return found
}

function read(driver: ScreenDriver, moment = ""): Record<string, string> {
  const above = driver.viewsAbove()
  const found: Record<string, string> = {}
  for (const view of above.length ? above : driver.client.realm.uiMgr.openList) {
    const { fullScreen, poolTime, viewType, closeDestroy, banDefeat } = view
    for (const [flag, value] of Object.entries({ fullScreen, poolTime, viewType, closeDestroy, banDefeat }))
      found[`${moment}${view.name}.${flag}`] = String(value)
    for (const [path, facts] of sightOf(view, valuesOf)) found[`${moment}${view.name}${path}`] = facts
  }
  return found
}

/** Pictures, colours and switches. */
function valuesOf({ values }: Component): string[] {
  return Object.entries(values).flatMap(([key, value]) => {
    if (key === "text" || !value || DEFAULTS.includes(value)) return []
    if (value === true) return [key]
    const fact = key === "color" ? `#${Number(value).toString(16)}` : ((value as { path?: string }).path ?? value)
    return typeof fact === "string" ? [`${key} ${fact}`] : []
  })
}

/** Taps each button once, including those that appear after other taps. Returns what each tap opens. */
async function tapAll(driver: ScreenDriver, view: string, sample: Sample): Promise<Record<string, string>> {
  const { client, play } = driver
  const { uiMgr, ISN } = client.realm
  const found: Record<string, string> = {}
  const messages = ISN("MessageView")
  const { showFlyTip, showBoxTip } = messages
  let opened: string[] = []
  messages.showFlyTip = text => {
    opened.push(`the tip "${text}"`)
    showFlyTip.call(messages, text)
  }
  messages.showBoxTip = (box, layer) => {
    opened.push(`the question "${box.tip}"`)
    showBoxTip.call(messages, box, layer)
  }
  for (;;) {
    await driver.show(view, sample)
    const button = driver.buttonsOf(view).find(({ path }) => !(`${TAP}${path}` in found))
    if (!button) break
    const before = new Set(namesOf(uiMgr.openList))
    opened = []
    resetChance(driver)
    try {
      tap(client, button.node)
    } catch (error) {
      // Another node covers it.
      found[`${TAP}${button.path}`] = (error as Error).message
      continue
    }
    await play.run(0.6, STEP)
    opened.push(...namesOf(uiMgr.openList).filter(name => !before.has(name)))
    found[`${TAP}${button.path}`] = `opens ${opened.join(" | ") || "nothing"}`
  }
  Object.assign(messages, { showFlyTip, showBoxTip })
  return found
}

function namesOf(views: readonly BaseView[]): string[] {
  return views.flatMap(view => [view.name, ...namesOf(activePages(view))])
}

/** Restarts the random numbers, so that one screen doesn't influence the next. */
function resetChance({ client }: ScreenDriver): void {
  Math.random = dice()
  client.realm.Math.random = dice()
}
