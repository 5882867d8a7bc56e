import { printLogErr } from "../../base/log"
import { AudioSource } from "../components/AudioSource"
import { Camera } from "../components/Camera"
import { EditBox } from "../components/EditBox"
import { VideoPlayer } from "../components/VideoPlayer"
import { Drawer } from "../draw/Drawer"
import { DrawingPace } from "../draw/DrawingPace"
import { chineseFont } from "../draw/Glyphs"
import { reportUncaught } from "../errors"
import { FrameEvent, frame } from "../frame"
import { platform } from "../platform"
import { sceneRoot } from "../scene"
import { stage } from "../stage"
import { fontFamily, fontWeight } from "../text/advances"
import { handleBackKey } from "./backKey"
import "./browserPlatform"
import { connectInput } from "./connectInput"
import { pageKeyboard } from "./keyboard"
import { pageSpeaker } from "./speaker"
import { pageVideo } from "./video"

/** Largest number of canvas pixels per CSS pixel. More would cost much and show little. */
const maxPixelRatio = 3
/** Largest ratio of width to height: backgrounds are 1080 units wide, and the stage is at least 1280 units high. */
const maxRatio = 1080 / 1280
/** The game restarts if it has been visible for this time without a WebGL context, in seconds. */
const maxContextLoss = 5
/** The game starts without fonts that take longer, in milliseconds. Everything is painted again when they arrive. */
const maxFontWait = 5000

/** Shows the scene in a canvas and connects the engine to the page. */
export async function startBrowser(canvas: HTMLCanvasElement): Promise<void> {
  window.addEventListener("error", event => reportUncaught(event.error ?? event.message, "page"))
  window.addEventListener("unhandledrejection", event => reportUncaught(event.reason, "promise"))
  fillWindow(canvas)
  const weights = Object.values(fontWeight)
  const fonts = Promise.allSettled(weights.map(weight => document.fonts.load(`${weight} 20px ${fontFamily}`)))
  const loaded = await Promise.race([fonts, new Promise(done => setTimeout(done, maxFontWait))])
  const drawer = await Drawer.create(canvas, sceneRoot, canvas.height / stage.height).catch(error => {
    document.getElementById("loading")!.remove()
    document.getElementById("noPicture")!.hidden = false
    throw error
  })
  watchContext(canvas)
  watchFonts(range => drawer.onFontLoaded(range))
  if (!loaded) fonts.then(() => drawer.repaint())
  stage.on("resize", () => drawer.resize(canvas.width, canvas.height, canvas.height / stage.height))
  window.addEventListener("resize", () => fillWindow(canvas))
  // A frame can get its first size late, and without a "resize" event. Observers run after the game has drawn.
  new ResizeObserver(() => {
    fillWindow(canvas)
    drawer.render()
  }).observe(document.documentElement)
  watchPixelRatio(() => fillWindow(canvas))
  connectInput(canvas)
  handleBackKey(canvas)
  Camera.takePicture = (motif, width, height) => drawer.photograph(motif, width, height)
  EditBox.keyboard = pageKeyboard(canvas)
  AudioSource.speaker = pageSpeaker()
  VideoPlayer.screen = pageVideo(canvas)
  const pace = new DrawingPace(drawer)
  // Frames that are stepped by hand are drawn completely.
  frame.draw = () => (frame.isRunning ? pace.draw() : drawer.draw())
}

/** Restarts the game if the system takes the WebGL context away and doesn't restore it. */
function watchContext(canvas: HTMLCanvasElement): void {
  let seconds = 0
  const onFrame = () => {
    seconds += frame.dt
    if (seconds >= maxContextLoss) platform.restart()
  }
  canvas.addEventListener("webglcontextlost", () => {
    seconds = 0
    frame.on(FrameEvent.Begin, onFrame)
  })
  canvas.addEventListener("webglcontextrestored", () => frame.off(FrameEvent.Begin, onFrame))
}

/** Redraws texts when fonts for other scripts have loaded. Browsers don't always report this for texts on a canvas. */
function watchFonts(take: (unicodeRange: string) => void): void {
  const watch = () => {
    for (const face of document.fonts)
      face.loaded.then(
        () => take(face.unicodeRange),
        error => printLogErr(`no font for ${face.unicodeRange}`, error),
      )
  }
  watch()
  chineseFont.ask = () => {
    chineseFont.ask = () => {}
    const list = document.querySelector<HTMLTemplateElement>("#chinese")!.content.querySelector("link")!
    list.onload = () => {
      watch()
      // Redraw the texts, so that the browser requests the fonts that they need.
      take("U+2E80-9FFF, U+F900-FAFF, U+FF00-FFEF")
    }
    document.head.append(list)
  }
}

/** Calls `change` when the window moves to a sharper or coarser screen, which needn't change its size. */
function watchPixelRatio(change: () => void): void {
  const onChange = () => {
    change()
    watchPixelRatio(change)
  }
  matchMedia(`(resolution: ${devicePixelRatio}dppx)`).addEventListener("change", onChange, { once: true })
}

/** Fits the canvas to the window. Landscape windows show a portrait format. */
function fillWindow(canvas: HTMLCanvasElement): void {
  const { paddingTop, paddingBottom } = getComputedStyle(document.body)
  // Hidden frames and windows can have no size, and no padding.
  const height = Math.max(innerHeight - (Number.parseFloat(paddingBottom) || 0), 1)
  const wanted =
    innerWidth > innerHeight ? Math.round((height * 9) / 16) : Math.min(innerWidth, Math.floor(height * maxRatio))
  const width = Math.max(wanted, 1)
  const fineness = Math.min(devicePixelRatio, maxPixelRatio)
  const pixelWidth = Math.round(width * fineness)
  const pixelHeight = Math.round(height * fineness)
  const safeTop = Number.parseFloat(paddingTop) || 0
  const hasWindow = stage.windowWidth === width && stage.windowHeight === height && stage.safeTop === safeTop
  // Setting the same size again would clear the canvas.
  if (hasWindow && canvas.width === pixelWidth && canvas.height === pixelHeight) return
  canvas.style.width = `${width}px`
  canvas.style.height = `${height}px`
  canvas.width = pixelWidth
  canvas.height = pixelHeight
  stage.setWindow(width, height, safeTop)
}
