import { prepare } from "../../src/game/people/chat/samples"
import { World } from "../../world/World"
import { openBrowser } from "../browser"
import { buildOrExit } from "../build"
import { clientDir } from "../files"
import { logIn, openGame, run } from "../gamePage"
import type { Figure } from "./Figure"

const MESSAGES = 1000
/** Number of frames for scrolling through the whole list. */
const SCROLL = 900
/** Number of frames for receiving messages. */
const TALK = 3600
const ROUNDS = 4

/** Measures the script time of frames while a long chat is scrolled, and while new messages arrive. */
export async function benchChat(): Promise<Figure[]> {
  await buildOrExit({ minify: true })
  const world = await World.start({ clientDir })
  world.levers.tutorial = false
  prepare(world.addHero("talker"))
  const browser = await openBrowser()
  const page = await openGame(browser, world.address)
  // A small window: without a graphics card, rendering would take far longer than the scripts.
  await page.setViewportSize({ width: 180, height: 320 })
  await logIn(page, "talker")
  await run(page, 60)
  await page.evaluate(openTalk, MESSAGES)
  await run(page, 60)
  const rounds: number[][] = []
  for (let round = 0; round < ROUNDS; round++) rounds.push(await page.evaluate(scrollThrough, SCROLL))
  const [quiet = []] = await page.evaluate(talkOn, [TALK / 6, false] as const)
  const lively = await page.evaluate(talkOn, [TALK, true] as const)
  await browser.close()
  await world.stop()
  // Each frame shows the same rows in all rounds. The shortest time is the one least disturbed by other processes.
  const frames = rounds[0]!.map((_, i) => Math.min(...rounds.map(times => times[i]!)))
  return [
    { name: "chat of 1,000 messages: longest frame (8 ms at most)", value: Math.max(...frames), unit: "ms" },
    { name: "… usual frame", value: middle(frames), unit: "ms" },
    {
      name: "… additional time for a new message (1 ms at most)",
      value: mean(lively.map(middle)) - middle(quiet),
      unit: "ms",
    },
  ]
}

function middle(times: number[]): number {
  return [...times].sort((a, b) => a - b)[times.length >> 1]!
}

function mean(times: number[]): number {
  return times.reduce((sum, time) => sum + time, 0) / times.length
}

declare global {
  /** Adds a message of the next kind. Returns the index of that kind. */
  var speak: () => number
}

/** Pauses the fight, opens the chat and fills it with messages. Runs in the page, so it can't use imports. */
function openTalk(count: number): void {
  battleMain.update = () => {}
  const data = ISN("ChatDataCache")
  const samples = data.GetChatInfo(1).filter(({ type }) => type !== 5)
  let said = 0
  globalThis.speak = () => {
    const { links, ...sample } = samples[said % samples.length]!
    const content = sample.type === 1 ? `${sample.content} ${said}` : sample.content
    const chat_info = { ...sample, links: links as never, content, time: sample.time + said * 40, height: undefined }
    data.InsertNewMsg({ channel: 1, target_id: 0, chat_info })
    return said++ % samples.length
  }
  const view = uiMgr.openView("ChatView")!
  const { frame } = shared["engine/frame"]
  const fill = () => {
    if (!view.node?.active) return
    frame.off("end-frame", fill)
    setTimeout(() => {
      for (let i = 0; i < count; i++) speak()
    }, 100)
  }
  frame.on("end-frame", fill)
}

async function scrollThrough(frames: number): Promise<number[]> {
  const { frame } = shared["engine/frame"]
  const { node } = uiMgr.getView("ChatView")!
  const list = node.find("container/content/chatContentView/ScrollView")!
  const scroll = list.components.find(part => "contentPath" in part.values) as unknown as {
    scrollToBottom(): void
    scrollToTop(seconds: number): void
  }
  scroll.scrollToBottom()
  for (let i = 0; i < 10; i++) frame.step(1 / 60)
  scroll.scrollToTop(frames / 60)
  const times: number[] = []
  for (let i = 0; i < frames; i++) {
    await new Promise(requestAnimationFrame)
    const began = performance.now()
    frame.step(1 / 60)
    times.push(performance.now() - began)
  }
  scroll.scrollToBottom()
  return times
}

/** Returns frame times by the kind of message that arrives in the frame, or a single list without messages. */
async function talkOn([frames, isLively]: readonly [number, boolean]): Promise<number[][]> {
  const { frame } = shared["engine/frame"]
  const times: number[][] = []
  for (let i = 0; i < frames; i++) {
    if (i % 20 === 0) await new Promise(requestAnimationFrame)
    const began = performance.now()
    const kind = isLively ? speak() : 0
    frame.step(1 / 60)
    times[kind] ??= []
    times[kind].push(performance.now() - began)
  }
  return times
}
