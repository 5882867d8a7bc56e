import { FrameEvent, frame } from "../frame"
import { input } from "../input"
import { stage } from "../stage"

/** Units per line, for wheels that scroll by lines. */
const line = 40
/** Keys that scroll the page, or the page around this frame. */
const scrollKeys = /^(Arrow.*|Page.*|Home|End| )$/

/** Forwards the input events of the page to the engine. */
export function connectInput(canvas: HTMLCanvasElement): void {
  const at = ({ clientX, clientY }: MouseEvent): [number, number] => {
    const { left, top, width, height } = canvas.getBoundingClientRect()
    return [((clientX - left) / width - 0.5) * stage.width, (0.5 - (clientY - top) / height) * stage.height]
  }
  canvas.addEventListener("pointerdown", event => {
    if (event.button) return
    // End the text input, as a click outside the field does by default.
    const { activeElement } = document
    if (activeElement instanceof HTMLElement) activeElement.blur()
    // End a text input on the page around this frame, too.
    window.focus()
    // Receive the end of touches that leave the window.
    canvas.setPointerCapture(event.pointerId)
    input.touchStart(event.pointerId, ...at(event), event.timeStamp)
  })
  canvas.addEventListener("pointermove", event => {
    input.touchMove(event.pointerId, ...at(event))
    if (event.pointerType === "mouse" && !event.buttons) canvas.style.cursor = input.cursorAt(...at(event))
  })
  canvas.addEventListener("pointerup", event => input.touchEnd(event.pointerId, ...at(event), event.timeStamp))
  canvas.addEventListener("pointercancel", event => input.touchCancel(event.pointerId))
  // Prevent simulated mouse events: they would take the focus from a text field that the touch has opened.
  canvas.addEventListener("touchend", event => event.cancelable && event.preventDefault())
  // On the whole window: beside the canvas, the wheel would scroll the page around this frame.
  window.addEventListener("contextmenu", event => isField(event) || event.preventDefault())
  window.addEventListener(
    "wheel",
    event => {
      // A field of one line only scrolls sideways. Up and down, the wheel would scroll the page around this frame.
      const isSideways = event.shiftKey || Math.abs(event.deltaX) > Math.abs(event.deltaY)
      if (isField(event) && (isSideways || event.target instanceof HTMLTextAreaElement)) return
      event.preventDefault()
      const unit = event.deltaMode ? line : stage.width / canvas.clientWidth
      input.wheel(...at(event), event.deltaX * unit, event.deltaY * unit)
    },
    { passive: false },
  )
  window.addEventListener("keydown", event => {
    if (event.target !== document.body) return
    // With these keys they are shortcuts of the browser, for example to go back or to change the tab.
    const isShortcut = event.altKey || event.ctrlKey || event.metaKey
    if (scrollKeys.test(event.key) && !isShortcut) event.preventDefault()
    if (!event.repeat) input.keyDown(event.key)
  })
  document.addEventListener("visibilitychange", () => frame.emit(document.hidden ? FrameEvent.Hide : FrameEvent.Show))
}

/** Whether an event belongs to a text field, where browsers scroll the text and offer to paste. */
function isField({ target }: Event): boolean {
  return target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement
}
