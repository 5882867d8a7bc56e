import { Button, CloseButton, Edit } from "./controls"
import { Bar, GoodsSlot } from "./goods"
import type { Children, Element } from "./jsx-runtime"
import { Column, Node, Row } from "./layout"
import { PageDots } from "./lists"
import { Sprite } from "./nodes"
import { glyphOf, type Look, plainOf } from "./paper"
import { Plain, Sheet } from "./surfaces"
import { Label } from "./text"
import { Window } from "./windows"

/** Blocks that many features use. Shared code finds their nodes by name. */

/** The parent node for a character's model, `nodeModel`. */
export function ModelHolder({ width = 200, height = 240 }: { width?: number; height?: number }): Element {
  return <Node name="nodeModel" width={width} height={height} />
}

/** A player's title: a badge with a caption. Titles with a grade use the second label. */
export function TitleBadge({ width = 160 }: { width?: number }): Element {
  return (
    <Node name="imgTitle" width={width} height={56}>
      <Sprite name="icon" width={width} height={56}>
        <Label name="Label" bold color="white" outline="ink" width={Math.round(width * 0.7)} y={5} />
      </Sprite>
      <Label name="Label" bold color="white" outline="ink" width={150} height={80} y={5} active={false} />
    </Node>
  )
}

/** A national flag. */
export function NationFlag({ width = 60 }: { width?: number }): Element {
  const size = { width, height: Math.round(width * 0.66) }
  return (
    <Node name="flag" {...size}>
      <Sprite name="flagBg" {...size} picture={plainOf("white", 8)} />
      <Sprite name="icon" {...size} />
    </Node>
  )
}

/** A guild's flag. With `editable` the emblem has handles, in `change`. */
export function GuildPinItem({ scale = 1, editable }: { scale?: number; editable?: boolean }): Element {
  const whole = { width: 256, height: 256 }
  const emblem = { width: 128, height: 128 }
  const handle = (name: string, x: number, y: number, glyph: string) => (
    <Sprite name={name} size={48} x={x} y={y} picture={`kit/token-48/sky/${glyph}`} />
  )
  return (
    <Node name="GuildPinItem" {...whole} scale={scale === 1 ? undefined : scale}>
      <Sprite name="imgFlag" {...whole} />
      <Sprite name="imgMask" {...whole} components={[{ type: "Mask", shape: "picture" }]}>
        <Sprite name="imgIcon" {...emblem} />
      </Sprite>
      <Sprite name="imgFrame" {...whole} />
      <Node name="change" {...emblem} active={false}>
        <Sprite name="pos" {...emblem} picture="kit/ring-8/sky" />
        {editable && handle("rota", 0, 104, "clockwise-rotation")}
        {editable && handle("0", -64, 64, "resize")}
        {editable && handle("1", 64, 64, "resize")}
        {editable && handle("2", -64, -64, "resize")}
        {editable && handle("3", 64, -64, "resize")}
      </Node>
    </Node>
  )
}

/** The red dot that `addRedPoint` adds to nodes: `point`, the wider `point1`, and `txtNum`. */
export function RedPoint(): Element {
  return (
    <Node name="RedPoint" width={30} height={30} components={[{ type: "LayoutItem", free: true }]}>
      <Sprite name="point" size={30} picture="kit/dot-30/danger" />
      <Sprite name="point1" width={42} height={30} picture="kit/dot-30/danger" active={false} />
      <Label name="txtNum" fontSize={18} bold color="white" width={40} />
    </Node>
  )
}

/** A joystick: `nodeHandle/nodeShow/nodeBall`. It is visible only while it is touched. */
export function Joystick({ width = 720, height = 480 }: { width?: number; height?: number }): Element {
  return (
    <Node name="nodeHandle" width={width} height={height}>
      <Sprite name="nodeShow" size={176} picture={plainOf("ink", 88)} opacity={0.7} active={false}>
        <Sprite name="nodeBall" size={84} picture="kit/token-84/paper" />
      </Sprite>
    </Node>
  )
}

/** The latest chat message on a map. Filled by `ChatLine` of the shared widgets. */
export function ChatLine({ width = 480 }: { width?: number }): Element {
  const room = width - 70
  return (
    <Sprite name="btnChatRoot" width={width} height={64} picture={plainOf("ink", 20)} opacity={0.8} press={5}>
      <Sprite name="imgChat" size={36} left={12} picture={glyphOf("conversation", 36)} />
      <Label name="name" size="small" bold color="gold" align="left" width={room} left={58}>
        <Node name="messageContent" width={room} height={56} left={0} anchorX={0}>
          <Label name="content" size="small" color="white" align="left" width={room} left={0} anchorX={0} />
          <Sprite name="face" size={44} left={0} active={false} />
        </Node>
      </Label>
    </Sprite>
  )
}

/** Help pages: a picture with a text, and arrows to turn the pages. */
export function PageHelp({ width = 640, height = 960 }: { width?: number; height?: number }): Element {
  const arrow = (name: string, glyph: string, place: { left?: number; right?: number }) => (
    <Sprite name={name} size={76} {...place} picture={`kit/token-76/gold/${glyph}`} press={5} />
  )
  return (
    <Sheet name="view" look="paper" radius={40} width={width} height={height} pad={[32, 24]} gap={16} solid>
      <Sprite name="img" width={560} height={700} />
      <Label name="txtDesc" lines={4} width={540} />
      <PageDots />
      {arrow("btnLeft", "left", { left: -24 })}
      {arrow("btnRight", "right", { right: -24 })}
      <CloseButton right={-24} top={-32} />
    </Sheet>
  )
}

/** The name over a character on a map: `nodeSelf/{node/{txtName,nodeActive,nodePb},imgArrow,imgTitle}`, `nodeChat`. */
export function NamePlate(): Element {
  return (
    <Node name="plate" width={200} height={200}>
      <Node name="nodeSelf" width={200} height={80}>
        <Node name="node" width={200} height={40} y={-16}>
          <Sprite name="slip" width={100} height={34} picture={plainOf("white", 17)} />
          <Label name="txtName" bold width={200} y={1} />
          <Sprite name="nodeActive" size={16} y={14} picture="kit/dot-16/go" active={false} />
          <Bar name="nodePb" width={120} height={14} look="life" y={-28} active={false} />
        </Node>
        <Sprite name="imgArrow" size={36} y={25} picture="kit/glyph-36/gold/down" active={false} />
        <TitleBadge y={20} scale={0.76} active={false} />
      </Node>
      <Node name="nodeChat" width={300} height={104} y={90} active={false}>
        <Sprite name="nodeTxt" width={300} height={104} picture="kit/bubble/white">
          <Label name="txtChat" lines={2} width={272} y={6} />
        </Sprite>
      </Node>
      <Node name="rolemodel" width={120} height={160} y={70} press={0} />
    </Node>
  )
}

/** A ring of prizes for a draw: `turn/itemRoll/itemGrid0` and so on, each with `select`, `light` and `limit`. */
export function PrizeRing({
  count = 12,
  look = "coral",
  radius = 212,
  slot = 84,
  first = slot,
  grand,
}: {
  count?: number
  look?: Look
  radius?: number
  slot?: number
  /** The size of the first slot, at the top. Its child `stage` holds an effect. */
  first?: number
  /** Adds the mark for the grand prize, `grandMark`, to each prize. */
  grand?: boolean
}): Element {
  // Every prize is inside the rim, with room for `limit` above it.
  const size = 2 * radius + slot + 120
  const places = Array.from({ length: count }, (_, i) => {
    const angle = Math.PI / 2 - (i * 2 * Math.PI) / count
    return { x: Math.cos(angle) * radius, y: Math.sin(angle) * radius }
  })
  const sizeOf = (i: number) => (i ? slot : first)
  const around = (i: number) => ({ width: sizeOf(i) + 12, height: sizeOf(i) + 12 })
  // In the lower half, labels are below their prizes, because the prize above is close.
  const limitAt = (y: number) => (y < -slot ? { bottom: -21 } : { top: -11 })
  return (
    <Node name="turn" width={size} height={size}>
      <Sprite name="img" size={size} picture={`kit/wheel-${size}/${look}/${count}`} />
      <Node name="itemRoll" width={size} height={size} y={6}>
        {places.map((place, i) => (
          <GoodsSlot name={`itemGrid${i}`} size={sizeOf(i)} {...place}>
            {!i && <Node name="stage" width={10} height={10} />}
            <Sprite name="select" {...around(i)} picture="kit/ring-24/gold" active={false} />
            <Sprite name="light" {...around(i)} picture="kit/ring-24/white" active={false} />
            <Label name="limit" fontSize={18} on="danger" width={slot} {...limitAt(place.y)} active={false} />
            {grand && (
              <Sprite
                name="grandMark"
                size={40}
                left={-20}
                top={-20}
                picture="kit/token-40/danger/crown"
                active={false}
              />
            )}
          </GoodsSlot>
        ))}
      </Node>
    </Node>
  )
}

/** A short message that disappears by itself. */
export function Toast({ width = 560, text }: { width?: number; text?: string }): Element {
  return (
    <Sprite name="bg" width={width} height={64} picture={plainOf("ink", 32)} opacity={0.94}>
      <Label name="txtDesc" text={text} bold color="white" width={width - 48} />
    </Sprite>
  )
}

/** A number input: `btnMinus`, `EditBox`, `btnAdd`. `tens` adds buttons for steps of 10. */
export function Stepper({ tens, width = 160, look = "sky" }: { tens?: boolean; width?: number; look?: Look }): Element {
  return (
    <Row gap={12}>
      {tens && <Button name="btnMinusTen" text="-10" look={look} square small />}
      <Button name="btnMinus" icon="minus" look={look} square small />
      <Edit name="EditBox" width={width} number />
      <Button name="btnAdd" icon="plus" look={look} square small />
      {tens && <Button name="btnAddTen" text="+10" look={look} square small />}
    </Row>
  )
}

/** The message for an empty list. */
export function Empty({ text, glyph = "empty-hourglass" }: { text: string; glyph?: string }): Element {
  return (
    <Column name="nodeEmpty" width={400} gap={8} active={false}>
      <Sprite name="imgEmpty" size={120} picture={`kit/glyph-120/edge/${glyph}`} />
      <Label name="txtEmpty" text={text} color="soft" lines={2} />
    </Column>
  )
}

interface QuantityAction {
  name: string
  text: string
  look?: Look
}

interface QuantityWindowProps {
  title: string
  /** The title's colour. */
  look?: Look
  /** The button that confirms the number. */
  action: QuantityAction
  /** An alternative button in the same place, hidden at first. */
  instead?: QuantityAction
  /** Adds the price: `price/{imgIcon,txtPrice}`. */
  priced?: boolean
  children?: Children
}

/** A window to choose a number of goods: `item/{itemGrid,txtName}` and a `Stepper`. */
export function QuantityWindow({ title, look, action, instead, priced, children }: QuantityWindowProps): Element {
  return (
    <Window title={title} look={look} width={624} gap={16}>
      <Node name="item" width={560} height={176}>
        <Sprite size={190} y={14} picture="kit/rays-190/gold" opacity={0.4} />
        <GoodsSlot size={124} y={18} />
        <Label name="txtName" size="name" width={540} y={-70} />
      </Node>
      <Stepper tens width={150} />
      {priced && (
        <Plain name="price" row live radius={28} width={260} height={56} gap={12} pad={[0, 16]}>
          <Sprite name="imgIcon" size={44} />
          <Label name="txtPrice" size="name" hug width={168} />
        </Plain>
      )}
      {children}
      <Button {...action} width={260} />
      {instead && <Button {...instead} width={260} bottom={32} active={false} />}
    </Window>
  )
}

/** The frame of tooltips: `view/imgBg/imgArr`. Children keep their distance to the upper edge when its size changes. */
export function Bubble({ width, height, children }: { width: number; height: number; children: Children }): Element {
  return (
    <Node width={720} height={1280} components={[{ type: "Clip", clip: "pop", target: "view" }]}>
      <Node name="view" width={width} height={height}>
        <Node
          name="imgBg"
          live
          width={width}
          height={height}
          components={[{ type: "Sprite", picture: "kit/sheet-28/white" }, { type: "BlockInput" }]}
        >
          <Node name="imgArr" live width={width} height={height}>
            <Node name="tail" width={0} height={0} bottom={2}>
              <Sprite name="lip" size={30} angle={45} y={-7} picture="kit/tilted-4/D6D5CF" />
              <Sprite size={30} angle={45} picture="kit/tilted-4/white" />
            </Node>
          </Node>
          {children}
        </Node>
      </Node>
    </Node>
  )
}
