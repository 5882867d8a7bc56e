import { input } from "../input"
import { shell } from "../shell"

/** The state of the entry in the tab's history that stands for the game. */
const HELD = "held"

/**
 * Phones' browsers take the back key for themselves and turn to the page before. So the game puts an entry of its own in
 * front of its page and hears the key when that one is gone. With nothing left to close, the next press leaves the page.
 */
export function hearBackKey(canvas: HTMLCanvasElement): void {
  let mayLeave = false
  const hold = () => {
    if (history.state !== HELD) history.pushState(HELD, "")
  }
  shell.simulate("exitGame", () => {
    mayLeave = true
  })
  window.addEventListener("popstate", () => {
    if (history.state === HELD) return
    mayLeave = false
    input.keyDown("GoBack")
    if (!mayLeave) hold()
  })
  // Browsers pass over entries of pages that nobody has touched.
  canvas.addEventListener("pointerup", hold)
}
