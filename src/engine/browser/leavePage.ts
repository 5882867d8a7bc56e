import { printLogErr } from "../../base/log"
import { AudioSource } from "../components/AudioSource"
import { frame } from "../frame"
import { sceneRoot } from "../scene"
import { fetchFile } from "./fetchFile"

/** Pause before the page is requested again, in milliseconds. */
const PAUSE = 1000
/** The title and progress bar of the starting page. The start removes them from the page. */
const loading = document.getElementById("loading")!
let isLeaving = false

/**
 * Ends the game, and calls `leave` as soon as the page's host responds. Until then the page looks as at its start,
 * because browsers don't leave their own error page again in frames. Does nothing if the page is already being left.
 */
export async function leavePage(leave: () => void): Promise<void> {
  if (isLeaving) return
  isLeaving = true
  // The caller may be part of a frame, which has to end first.
  queueMicrotask(endGame)
  while (!(await isHostUp())) await new Promise(done => setTimeout(done, PAUSE))
  leave()
}

function endGame(): void {
  frame.stop()
  document.querySelector("canvas")!.replaceWith(loading)
  // Messages to the game server are queued until the next frame.
  frame.draw = null
  frame.step()
  // Ends music, videos and text inputs. Without a speaker, taps and keys can't start sounds again.
  sceneRoot.active = false
  AudioSource.speaker = null
}

/**
 * Requests the page. Redirects, which have status 0, and the statuses 401 and 403 count as a response: the host may want
 * a login or a check of the browser, which only works in a loaded page.
 */
async function isHostUp(): Promise<boolean> {
  try {
    const { status } = await fetchFile(location.href, "no-store", "manual")
    if (status >= 400 && status !== 401 && status !== 403) throw new Error(`status ${status}`)
    return true
  } catch (error) {
    printLogErr("The page is not available:", error)
    return false
  }
}
