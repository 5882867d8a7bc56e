import type { PrefabComponent, PrefabNode } from "../../engine/Prefab"
import { type Box, childrenOf, type Size, sizeOf, wrap } from "./build"
import type { Children, Element } from "./jsx-runtime"
import { Node, placeFreely } from "./layout"
import { Sprite } from "./nodes"
import { glyphOf, greyOf, type Look, plainOf, pressedOf, sheetOf, tokenOf, wellOf } from "./paper"
import { Label } from "./text"

/** A glyph in one colour, such as `crown`. */
export function Icon({ glyph, size = 48, color = "white" }: { glyph: string; size?: number; color?: string }): Element {
  return <Sprite name="imgIcon" size={size} picture={glyphOf(glyph, size, color)} />
}

/** A red dot, which marks something to do. With a text it is larger. */
export function Badge({ text }: { text?: string }): Element {
  const width = text && text.length > 1 ? 42 : 30
  return (
    <Node name="red" width={width} height={30}>
      <Sprite width={text ? width : 20} height={text ? 30 : 20} picture={`kit/dot-${text ? 30 : 20}/danger`} />
      {text && <Label name="txtNum" text={text} fontSize={18} color="white" bold />}
    </Node>
  )
}

interface ButtonProps extends Size {
  /** The label's text. */
  text?: string
  LanguageNo?: number
  /** The name of the label's node; `Label` by default. */
  label?: string
  look?: Look
  /** A lower button with smaller text, for rows. */
  small?: boolean
  /** As wide as high, for a single icon. */
  square?: boolean
  /** A glyph before the text. */
  icon?: string
  /** Adds a currency icon before the text, `imgIcon`, which code sets. */
  price?: boolean
  /** Adds a red dot, `red`, hidden at first. */
  badge?: boolean
  children?: Children
}

/** A button with a text, an icon or both. */
export function Button(props: ButtonProps): Box {
  const { look = "go", small, square, icon, price, badge, text, LanguageNo, label = "Label" } = props
  const high = small ? 64 : 76
  const { width, height } = sizeOf(props, { width: square ? high : small ? 136 : 208, height: high })
  const radius = Math.round(Math.min(height / 2.6, 32))
  const sign = Math.round(height * 0.54)
  const written = text !== undefined || LanguageNo || label !== "Label" || price || !(icon || props.children)
  // Icon and text are centred together by a layout, because code may change the text or hide the icon.
  const hug = !!written && !!(icon || price)
  const face = [
    ...(icon ? [<Icon glyph={icon} size={sign} y={4} />] : []),
    ...(price ? [<Icon glyph="cut-diamond" size={sign} y={4} />] : []),
    ...(written
      ? [
          <Label
            name={label}
            text={text}
            LanguageNo={LanguageNo}
            size={height >= 72 ? "name" : "text"}
            on={look}
            hug={hug}
            width={width - 24 - (icon ? sign + 8 : 0)}
            y={4}
          />,
        ]
      : []),
  ]
  const parts = [...(badge ? [<Badge active={false} right={-8} top={-10} />] : []), ...childrenOf(props.children)]
  const size = { width, height }
  const beside = placeFreely(parts, size)
  const node = wrap({ ...size, nodes: [...placeFreely(face, size), ...(hug ? beside.map(excludeFromLayout) : beside)] })
  node.components = pressable(sheetOf(look, radius), pressedOf(look, radius))
  if (hug) node.components.push(centredLayout)
  return { ...size, nodes: [node] }
}

const centredLayout: PrefabComponent = {
  type: "Layout",
  kind: "horizontal",
  justify: "center",
  spacingX: 8,
  paddingLeft: 12,
  paddingRight: 12,
}

/** Excludes a node from its parent's layout. */
function excludeFromLayout(node: PrefabNode): PrefabNode {
  return { ...node, components: [...(node.components ?? []), { type: "LayoutItem", free: true }] }
}

/** A button that shows the selected value and opens the list of values: `txtName`, `imgArrow`. */
export function Choice({ width = 272, height = 64 }: Size): Element {
  return (
    <Sprite width={width} height={height} picture={sheetOf("night", 20)} press={5}>
      <Label name="txtName" bold color="paper" left={16} y={4} width={width - 70} />
      <Icon name="imgArrow" glyph="down" size={28} color="gold" right={14} y={4} />
    </Sprite>
  )
}

/** The round red close button in the corner of a window. */
export function CloseButton({ size = 72 }: { size?: number }): Element {
  return <Token name="btnClose" glyph="x" look="danger" size={size} />
}

/** The button that opens the rules of a feature. */
export function HelpButton({ size = 64 }: { size?: number }): Element {
  return <Token name="btnHelp" glyph="help" look="quiet" size={size} />
}

interface TokenProps {
  glyph?: string
  look?: Look
  size?: number
  /** A name below the button: white with an outline, or dark if `onPaper` is set. */
  text?: string
  onPaper?: boolean
  /** Adds a red dot, `red`, hidden at first. */
  badge?: boolean
  children?: Children
}

/** A round button with a white icon, for skills and features. */
export function Token({ glyph, look = "sky", size = 76, text, onPaper, badge, children }: TokenProps): Box {
  const box = { width: size, height: size }
  const letters = onPaper ? { bold: true } : { on: "ink" as const }
  const parts = [
    ...(text ? [<Label name="Label" text={text} size="small" {...letters} width={size + 32} bottom={-20} />] : []),
    ...(badge ? [<Badge active={false} right={-6} top={-6} />] : []),
    ...childrenOf(children),
  ]
  const node = wrap({ ...box, nodes: placeFreely(parts, box) })
  node.components = pressable(tokenOf(look, size, glyph))
  return { ...box, nodes: [node] }
}

function pressable(picture: string, pressedPicture?: string): PrefabComponent[] {
  return [
    { type: "Sprite", picture },
    { type: "Button", pressedPicture, greyPicture: greyOf(picture) },
  ]
}

/** A toggle switch. */
export function Switch({ on }: { on?: boolean }): Element {
  const side = (name: string, look: Look, x: number, active: boolean) => (
    <Sprite name={name} width={92} height={48} picture={`kit/box-24/${look}`} active={active}>
      <Sprite name="knob" size={42} x={x} picture="kit/knob-42/white" />
    </Sprite>
  )
  return (
    <Node
      name="toggle"
      width={92}
      height={64}
      components={[{ type: "Toggle", isOn: !!on, onNode: "on", offNode: "off" }]}
    >
      {side("on", "go", 22, !!on)}
      {side("off", "disabled", -22, !on)}
    </Node>
  )
}

interface CheckProps extends Size {
  on?: boolean
  text?: string
  LanguageNo?: number
  /** A round radio button. Its parent must have a `ToggleGroup`. */
  radio?: boolean
}

/** A checkbox or radio button with a text. A tap on the text toggles it, too. */
export function Check({ on, text, LanguageNo, radio, width = 64 }: CheckProps): Element {
  const written = text !== undefined || LanguageNo
  return (
    <Node
      name="toggle"
      width={written ? Math.max(width, 200) : width}
      height={64}
      components={[{ type: "Toggle", isOn: !!on }]}
    >
      <Sprite name="box" size={36} left={written ? 0 : 14} picture={`kit/box-${radio ? 18 : 10}/white`} />
      <Sprite
        name="checkmark"
        size={28}
        left={written ? 4 : 18}
        active={!!on}
        picture={glyphOf(radio ? "dot" : "tick", 28, "go")}
      />
      {written && <Label text={text} LanguageNo={LanguageNo} align="left" left={48} right={0} />}
    </Node>
  )
}

interface EditProps extends Size {
  placeholder?: string
  /** The maximum length of the text, in characters. */
  max?: number
  number?: boolean
  /** For names and codes: the phone's keyboard doesn't change them. */
  exact?: boolean
  password?: boolean
  multiline?: boolean
  align?: "left" | "center" | "right"
  /** Without a background. */
  plain?: boolean
}

/** A text field. */
export function Edit({ placeholder, max, number, exact, password, multiline, align, plain, ...own }: EditProps): Box {
  const size = sizeOf(own, { height: 64 })
  const node = wrap({ ...size, nodes: [] }, "EditBox")
  node.components = [
    ...(plain ? [] : [{ type: "Sprite" as const, picture: wellOf("white", 20) }]),
    {
      type: "EditBox",
      placeholder,
      maxLength: max,
      keyboard: number ? "number" : undefined,
      exact,
      password,
      multiline,
      horizontalAlign: align ?? (number ? "center" : undefined),
    },
  ]
  return { ...size, nodes: [node] }
}

interface SliderProps {
  width?: number
  progress?: number
  look?: Look
  /** The name of a label above the handle. */
  label?: string
  /** The colour behind the label, if it isn't paper. */
  on?: Look
}

/** A slider. */
export function Slider({ width, progress = 0.5, look = "go", label, on }: SliderProps): Box {
  const size = sizeOf({ width }, { height: 64 })
  const parts = [
    <Sprite left={8} right={8} height={24} picture={plainOf("ink", 12)} />,
    <Sprite
      name="Fill"
      width={size.width * progress}
      height={18}
      left={11}
      anchorX={0}
      picture={`kit/bar-18/${look}`}
    />,
    // At both ends, half of the handle is beyond the bar.
    <Sprite name="Handle" size={48} picture="kit/token-48/white" solid>
      {label && <Label name={label} size="title" {...(on ? { on } : { color: "warm" })} width={80} y={46} />}
    </Sprite>,
  ]
  const node = wrap({ ...size, nodes: placeFreely(parts, size) }, "Slider")
  node.components = [{ type: "Slider", progress }]
  return { ...size, nodes: [node] }
}
