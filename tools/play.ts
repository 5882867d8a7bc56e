/**
 * `npm run play`: a new player's first five minutes in a browser, played by simple taps, and the next morning.
 *
 * It follows the tutorial, opens boxes, wears what is better, does its tasks and looks behind every red dot. After each tap
 * it taps the same place once more, as impatient people do. Pictures of the login, the first fight, the first boss and the
 * idle reward go to shots/play-*.png, and one of each fault: an error in the page, a player who gets no further, diamonds
 * that go without their number on the screen, a text of another language. MINUTES, LANGUAGES="de", WIDTH, HEIGHT and SCALE
 * change what is played, LEVEL=150 is a grown hero who tries everything that answers taps; NO_BUILD=1 takes the game as it
 * was built last.
 */
import { mkdir } from "node:fs/promises"
import type { Page } from "playwright-core"
import { World } from "../world/World"
import { openBrowser } from "./browser"
import { buildOrExit } from "./build"
import { clientDir } from "./files"
import { logIn, openGame } from "./gamePage"
import { inSources } from "./inSources"
import { foreignTexts } from "./play/foreignTexts"
import { readTexts } from "./play/readTexts"
import { tapAgain, tapAsNewcomer } from "./play/tapAsNewcomer"

const { MINUTES = "5", LANGUAGES = "en", LEVEL, NO_BUILD } = process.env
const ACCOUNT = "newcomer"
/** Seconds of game time between two taps. */
const PACE = 0.6
/** Milliseconds that the server takes to answer, and seconds of game time after which it may. */
const [ANSWER, STEP] = [300, 0.1]
const NIGHT = 8 * 3600
const FIRST_BOSS = 5
const [DIAMONDS, EXPERIENCE] = [2, 3]
/** After so many seconds without anything new the player counts as stuck. */
const PATIENCE = 180

if (!NO_BUILD) await buildOrExit()
await mkdir("shots", { recursive: true })
let now = Date.now()
const world = await World.start({ clientDir, clock: () => now })
const browser = await openBrowser()
const faults: string[] = []

if (LEVEL) {
  const grown = world.addHero(ACCOUNT)
  for (const command of [
    `level ${LEVEL}`,
    "open 0",
    "box 12",
    "add 1 5000000",
    `add ${DIAMONDS} 20000`,
    "add 1001 500",
  ])
    world.command(grown, command)
}

let page = await arrive()
await picture("login")
await logIn(page, ACCOUNT)
// From here on time passes as far as the player needs it.
world.levers.answerDelay = ANSWER
const hero = world.store.rolesOf(ACCOUNT)[0]!
const isForeign = foreignTexts(LANGUAGES)
const seen = new Set<string>()
const news = new Set<string>()
let lastNews = 0
for (let second = 0; second < Number(MINUTES) * 60; second += PACE) {
  await pass(PACE / 2)
  const texts = await page.evaluate(readTexts)
  for (const text of texts.filter(text => text !== hero.name && isForeign(text)))
    await report(`a text of another language: ${text}`)
  const diamonds = diamondsOf(hero)
  await page.evaluate(tapAsNewcomer, LEVEL ? 7 : 0)
  await pass(PACE / 2)
  // Questions want to be read: they don't answer to quick taps, and the page has a clock of its own.
  if (await page.evaluate(tapAgain)) await page.waitForTimeout(500)
  const spent = diamonds - diamondsOf(hero)
  if (
    spent > 0 &&
    !texts.some(text =>
      text
        .replace(/[^\d]+/g, " ")
        .split(" ")
        .includes(String(spent)),
    )
  )
    await report(`${spent} diamonds went that no question named`)

  const { part, monsters, isFree, views } = await page.evaluate(() => ({
    part: battleMain.data.chapterId ?? 0,
    monsters: battleMain.unitMgr.entityList.filter(({ teamId, isDead }) => teamId === 1 && !isDead).length,
    isFree: uiMgr.checkOnlyOpenView() && !uiMgr.isOpenGuide,
    views: uiMgr.openList.map(({ name }) => name),
  }))
  if (isFree && monsters > 1) await pictureOnce("first-fight")
  if (isFree && monsters && part === FIRST_BOSS) await pictureOnce("first-boss")
  const known = news.size
  for (const what of [`${hero.goods[EXPERIENCE]}`, `part ${partOf(hero)}`, ...views]) news.add(what)
  if (news.size > known) lastNews = second
  else if (second - lastNews > PATIENCE) {
    await report(`stuck for ${PATIENCE} seconds with ${views.join(", ")}`)
    break
  }
}
await picture("after")
console.log(`level ${hero.level}, part ${partOf(hero)} of the road`)
await page.close()

world.levers.answerDelay = 0
now += NIGHT * 1000
world.tick()
page = await arrive()
await logIn(page, ACCOUNT)
for (let second = 0; second < 20 && !(await isOpen("IdleRewardView")); second++) await pass(1)
await pass(1)
await picture("idle-reward")

await browser.close()
await world.stop()

process.exit(faults.length ? 1 : 0)

async function arrive(): Promise<Page> {
  const page = await openGame(browser, world.address, LANGUAGES)
  page.on("pageerror", error => tell(inSources(String(error.stack))))
  page.on("console", message => {
    // Exceptions that a guard has caught; other words of the log are no faults.
    if (message.type() === "error" && /\n\s+at /.test(message.text())) tell(inSources(message.text()))
  })
  return page
}

function diamondsOf({ goods }: typeof hero): number {
  return goods[DIAMONDS] ?? 0
}

function partOf(of: typeof hero): number {
  return world.player(of).data("mainChapter").part
}

function tell(fault: string): void {
  console.error(fault)
  faults.push(fault)
}

/** Tells a fault once, with a picture. */
async function report(fault: string): Promise<void> {
  if (faults.includes(fault)) return
  tell(fault)
  await picture(`fault-${faults.length}`)
}

/** Game time for both the client and the world. */
async function pass(seconds: number): Promise<void> {
  for (let passed = 0; passed < seconds; passed += STEP) await step(Math.min(STEP, seconds - passed))
}

async function step(seconds: number): Promise<void> {
  await page.evaluate(async seconds => {
    const { frame } = shared["engine/frame"]
    frame.draw = () => {}
    for (let passed = 0; passed < seconds; passed += 1 / 30) {
      frame.step(1 / 30)
      // What was asked for may arrive.
      await new Promise(done => setTimeout(done, 1))
    }
  }, seconds)
  now += seconds * 1000
  world.tick()
}

async function picture(name: string): Promise<void> {
  await page.evaluate(() => {
    const { frame } = shared["engine/frame"]
    frame.draw = drawScene
    // New pictures are painted over several frames.
    for (let i = 0; i < 20; i++) frame.step(1 / 60)
  })
  const path = `shots/play-${name}.png`
  await page.screenshot({ path })
  console.log(path)
}

async function pictureOnce(name: string): Promise<void> {
  if (seen.has(name)) return
  seen.add(name)
  await picture(name)
}

function isOpen(view: string): Promise<boolean> {
  return page.evaluate(view => !!uiMgr.findOpenView(view), view)
}
