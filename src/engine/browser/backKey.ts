import { input } from "../input"
import { shell } from "../shell"

/** The state of the history entry that the game has added. */
const HELD = "held"

/**
 * Passes the phone's back key to the game. Browsers use it to go back in the history, so the game adds an entry and
 * detects its removal. If no view is left to close, the next press leaves the page.
 */
export function handleBackKey(canvas: HTMLCanvasElement): void {
  let mayLeave = false
  const hold = () => {
    if (history.state !== HELD) history.pushState(HELD, "")
  }
  shell.simulate("exitGame", () => {
    mayLeave = true
  })
  window.addEventListener("popstate", () => {
    if (history.state === HELD) return
    // The game has ended, and the page waits for its host.
    if (!canvas.isConnected) {
      history.back()
      return
    }
    mayLeave = false
    input.keyDown("GoBack")
    if (!mayLeave) hold()
  })
  // Browsers skip history entries that were added without a user gesture.
  canvas.addEventListener("pointerup", hold)
}
