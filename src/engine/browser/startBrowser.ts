import { printLogErr } from "../../base/log"
import { AudioSource } from "../components/AudioSource"
import { Camera } from "../components/Camera"
import { EditBox } from "../components/EditBox"
import { VideoPlayer } from "../components/VideoPlayer"
import { Drawer } from "../draw/Drawer"
import { DrawingPace } from "../draw/DrawingPace"
import { chineseFont } from "../draw/Glyphs"
import { reportUncaught } from "../errors"
import { frame } from "../frame"
import { sceneRoot } from "../scene"
import { stage } from "../stage"
import { fontFamily, fontWeight } from "../text/advances"
import { hearBackKey } from "./backKey"
import "./browserPlatform"
import { pageKeyboard } from "./keyboard"
import { listen } from "./listen"
import { pageSpeaker } from "./speaker"
import { pageVideo } from "./video"

/** More pixels than this to one of the page's cost much and show little. */
const finest = 3

/** Shows the scene in the page's canvas, as large as fits, and connects player and engine. */
export async function startBrowser(canvas: HTMLCanvasElement): Promise<void> {
  window.addEventListener("error", event => reportUncaught(event.error ?? event.message, "page"))
  window.addEventListener("unhandledrejection", event => reportUncaught(event.reason, "promise"))
  fillWindow(canvas)
  const fonts = Object.values(fontWeight).map(weight => document.fonts.load(`${weight} 20px ${fontFamily}`))
  await Promise.allSettled(fonts)
  const drawer = await Drawer.create(canvas, sceneRoot, canvas.height / stage.height).catch(error => {
    document.getElementById("noPicture")!.hidden = false
    throw error
  })
  whenFontsCome(range => drawer.onFontLoaded(range))
  stage.on("resize", () => drawer.resize(canvas.width, canvas.height, canvas.height / stage.height))
  window.addEventListener("resize", () => fillWindow(canvas))
  listen(canvas)
  hearBackKey(canvas)
  Camera.film = (motif, width, height) => drawer.photograph(motif, width, height)
  EditBox.keyboard = pageKeyboard(canvas)
  AudioSource.speaker = pageSpeaker()
  VideoPlayer.screen = pageVideo(canvas)
  const pace = new DrawingPace(drawer)
  // Who steps by hand wants to see all of it.
  frame.draw = () => (frame.isRunning ? pace.draw() : drawer.draw())
}

/** Letters of other alphabets come when they are first needed. Not every browser tells it for those on a canvas. */
function whenFontsCome(take: (unicodeRange: string) => void): void {
  const watch = () => {
    for (const face of document.fonts)
      face.loaded.then(
        () => take(face.unicodeRange),
        error => printLogErr(`the letters ${face.unicodeRange} have no font`, error),
      )
  }
  watch()
  chineseFont.ask = () => {
    chineseFont.ask = () => {}
    const list = document.querySelector<HTMLTemplateElement>("#chinese")!.content.querySelector("link")!
    list.onload = () => {
      watch()
      // What was drawn without them asks for its letters when it is drawn again.
      take("U+2E80-9FFF, U+F900-FAFF, U+FF00-FFEF")
    }
    document.head.append(list)
  }
}

/** Windows that lie on their side show a phone held upright. */
function fillWindow(canvas: HTMLCanvasElement): void {
  const height = innerHeight
  const width = innerWidth > innerHeight ? Math.round((height * 9) / 16) : innerWidth
  const fineness = Math.min(devicePixelRatio, finest)
  canvas.style.width = `${width}px`
  canvas.style.height = `${height}px`
  canvas.width = Math.round(width * fineness)
  canvas.height = Math.round(height * fineness)
  stage.setWindow(width, height, Number.parseFloat(getComputedStyle(document.body).paddingTop) || 0)
}
