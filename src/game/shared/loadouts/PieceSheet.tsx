/*
 * Lays out the sheet that shows one piece of equipment: a head with slot and name, four base
 * attributes, two extra ones and the bonuses of its set. PiecePanel finds the nodes by path, such
 * as "base/base1" or "extra1/btnName/txtName", so names and nesting must change in both places.
 * Rows count from 1 here and from 0 there.
 */
import { type Children, type Element, GoodsSlot, Label, Node, RichText, Slip, Sprite } from "../../../ui/kit"

const WIDTH = 640
/**
 * Leaves a margin of 20 on each side.
 */
const INNER = WIDTH - 40

/** A vertical layout that is as high as its content. */
const flowing = (paddingTop: number, spacingY: number, paddingBottom = paddingTop) =>
  ({ type: "Layout", kind: "vertical", resizeMode: "container", paddingTop, paddingBottom, spacingY }) as const

/**
 * The value stands where PiecePanel.compare puts it, 15 right of the row's middle: 112 + 96 / 2 -
 * 290 / 2 = 15. That leaves room for the mark and the change. PiecePanel.show moves it to 85, over
 * their area, so compare has to run after show.
 */
const BaseRow = ({ index }: { index: number }) => (
  <Node name={`base${index}`} width={290} height={42}>
    <Label name="txtName" size="small" color="soft" align="left" left={12} width={136} />
    <Label name="txtValue" size="name" align="right" left={112} width={96} />
    <Sprite name="imgMark" size={26} left={212} active={false} />
    <Label name="txtChange" size="small" bold align="left" left={240} width={50} />
  </Node>
)

/**
 * PiecePanel hides the row if the piece has no such attribute, and opens a tip with the full
 * description on a tap on btnName.
 */
const ExtraRow = ({ index }: { index: number }) => (
  <Node name={`extra${index}`} width={INNER} height={46}>
    <Sprite left={0} width={INNER} height={46} picture="kit/plain-16/EDE4F8" />
    <Node name="btnName" left={0} width={290} height={46} press={0}>
      <Sprite size={26} left={14} picture="kit/glyph-26/violet/polar-star" />
      <Label name="txtName" size="small" bold color="violet" align="left" left={48} width={160} />
      <Label name="txtValue" bold align="right" left={206} width={80} />
    </Node>
    <Label name="txtDesc" size="small" color="soft" align="left" left={304} width={INNER - 316} />
  </Node>
)

interface PieceSheetProps {
  look?: "paper" | "white"
  /** Text below the name; "" if `PiecePanel.showWearer` sets it. Without a note the name is in the middle. */
  note?: string
  children?: Children
}

/**
 * A piece of equipment with all its attributes. `PiecePanel` fills it. `children`, such as buttons, are placed below.
 * The sheet grows downwards from its upper edge.
 */
export function PieceSheet({ look = "paper", note, children }: PieceSheetProps): Element {
  // An empty note counts too: it creates the label that PiecePanel.showWearer needs and moves the
  // name up to make room. A plain truth test would drop it.
  const hasNote = note !== undefined
  // The height of 300 is only a start, as the layout resizes the sheet. The head's shine node sits
  // behind the middle of the slot: 51 + 10 / 2 = 112 / 2. The grid fits two columns, 6 + 290 + 4 +
  // 290 = 590 of 600, and so two rows for the four base attributes.
  return (
    <Node
      width={WIDTH}
      height={300}
      anchorY={1}
      components={[{ type: "Sprite", picture: `kit/sheet-32/${look}` }, { type: "BlockInput" }, flowing(18, 10, 26)]}
    >
      <Node name="head" width={INNER} height={112}>
        <Node name="shine" width={10} height={10} left={51} />
        <GoodsSlot name="slot" size={112} left={0} top={0} level still />
        <Label name="txtName" size="name" align="left" left={130} top={hasNote ? 10 : undefined} width={INNER - 130} />
        {hasNote && (
          <Label
            name="txtNote"
            text={note}
            size="small"
            color="soft"
            align="left"
            left={130}
            top={50}
            width={INNER - 130}
            lines={2}
          />
        )}
        <Slip text="New" width={92} right={-4} top={-8} active={false} />
      </Node>
      <Node
        name="base"
        width={INNER}
        height={96}
        components={[
          { type: "Sprite", picture: "kit/well-18/inset" },
          { type: "Layout", kind: "grid", cellWidth: 290, cellHeight: 42, paddingTop: 6, paddingLeft: 6, spacingX: 4 },
        ]}
      >
        {[1, 2, 3, 4].map(index => (
          <BaseRow index={index} />
        ))}
      </Node>
      {[1, 2].map(index => (
        <ExtraRow index={index} />
      ))}
      <Node
        name="suit"
        width={INNER}
        height={60}
        components={[{ type: "Sprite", picture: "kit/plain-16/ink" }, flowing(8, 0)]}
      >
        <RichText name="txtSuit" size="small" lineHeight={27} align="left" color="white" width={INNER - 32} />
      </Node>
      {children}
    </Node>
  )
}
