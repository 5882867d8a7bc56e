import { type EditBox, type Keyboard, linesInset, textInset } from "../components/EditBox"
import { FrameEvent, frame } from "../frame"
import { isCovered } from "../input"
import { fontFamily, fontWeight } from "../text/advances"
import { pageBox } from "./pageBox"

type Field = HTMLInputElement | HTMLTextAreaElement

/** Places an HTML text field over an edit box while the player types, so that every keyboard and input method works. */
export function pageKeyboard(canvas: HTMLCanvasElement): Keyboard {
  let field: Field | null = null
  let current: EditBox | null = null

  const place = () => {
    if (!field || !current) return
    const { node, fontSize, multiline } = current
    const { scale, ...box } = pageBox(canvas, node)
    const { style } = field
    Object.assign(style, box)
    style.padding = `${multiline ? linesInset * scale : 0}px ${textInset * scale}px`
    style.fontSize = `${fontSize * scale}px`
    const covered = isCovered(node)
    style.opacity = covered ? "0" : "1"
    style.pointerEvents = covered ? "none" : "auto"
    if (covered === current.isCovered) return
    current.isCovered = covered
    current.changed()
  }
  frame.on(FrameEvent.AfterDraw, place)

  return {
    open(box) {
      current?.blur()
      current = box
      field = document.createElement(box.multiline ? "textarea" : "input")
      if (field instanceof HTMLInputElement) field.type = box.password ? "password" : "text"
      if (box.maxLength >= 0) field.maxLength = box.maxLength
      field.inputMode = box.keyboard === "number" ? "numeric" : "text"
      if (box.exact) {
        field.autocapitalize = "none"
        field.setAttribute("autocorrect", "off")
        field.spellcheck = false
      }
      field.value = box.text
      field.placeholder = box.placeholder
      field.style.cssText = `position: fixed; box-sizing: border-box; margin: 0; border: 0; outline: 0; resize: none;
        background: none; color: ${cssColor(box.color)}; --placeholder: ${cssColor(box.placeholderColor)}; text-align: ${box.horizontalAlign};
        font-family: ${fontFamily}, sans-serif; font-weight: ${fontWeight.plain}; user-select: text;
        forced-color-adjust: none; overscroll-behavior: contain`
      place()
      const own = field
      const take = () => {
        box.type(own.value)
        // Removes the characters that exceed the maximum length.
        this.show(box)
      }
      own.addEventListener("input", event => {
        const { isComposing, data } = event as InputEvent
        // Don't change the text during the composition of an input method, or between the two halves of an emoji.
        if (!isComposing && !/^[\ud800-\udbff]$/.test(data ?? "")) take()
      })
      own.addEventListener("compositionend", take)
      own.addEventListener("blur", () => box.blur())
      own.addEventListener("keydown", event => {
        const { key, ctrlKey, isComposing, keyCode } = event as KeyboardEvent
        // Safari ends the composition before this event. Only key code 229 shows that the key has confirmed a word.
        if (isComposing || keyCode === 229) return
        // Page Up and Page Down would scroll the page around this frame. With Ctrl they change the browser's tab.
        if (/^Page(Up|Down)$/.test(key) && !ctrlKey) event.preventDefault()
        if (key === "Enter" && !box.multiline) box.enter()
        else if (key === "Escape") box.blur()
      })
      document.body.append(own)
      own.focus()
      // Select the number, so that typing replaces it.
      if (box.keyboard === "number") own.select()
    },
    show(box) {
      if (!field || box !== current || field.value === box.text) return
      const wasEmpty = !field.value
      field.value = box.text
      // Select the number that the game puts into an emptied field, so that the next typed digit replaces it.
      if (wasEmpty && box.keyboard === "number") field.select()
    },
    close(box) {
      if (box !== current) return
      const old = field
      field = current = null
      // Ends the composition of an input method. Removing the field would discard its text.
      old?.blur()
      old?.remove()
    },
  }
}

function cssColor(color: number): string {
  return `#${color.toString(16).padStart(6, "0")}`
}
