/*
 * Provides the common blocks of the chat's cards. `Paper` takes size and position from `cardSlots`
 * and draws the background; `Call` and `Letter` build on it and derive the sizes of their contents
 * from the same slot, so a changed slot adapts them too.
 */
import {
  Button,
  type Children,
  type Element,
  Icon,
  Label,
  type Look,
  plainOf,
  Sprite,
  sheetOf,
} from "../../../../ui/kit"
import { type CardName, cardSlots } from "./cardSlots"

/** Layout blocks for the chat's cards. */

/** The background of a card. */
export const Paper = ({ card, look = "white", children }: { card: CardName; look?: Look; children: Children }) => (
  <Sprite {...cardSlots[card]} picture={sheetOf(look, 22)}>
    {children}
  </Sprite>
)

interface CallProps {
  card: CardName
  glyph: string
  /**
   * Selects the icon's picture. The paper keeps its default look.
   */
  look: Look
  title: string
  text: string
  children?: Children
}

/** A card with an icon, two lines of text, and an arrow. */
export const Call = ({ card, glyph, look, title, text, children }: CallProps): Element => {
  // The texts get the card's width less 150: 104 on the left for the icon and 46 on the right for
  // the arrow, which takes 14 + 32.
  const { width } = cardSlots[card]
  return (
    <Paper card={card}>
      <Sprite size={76} left={14} y={3} picture={`kit/token-76/${look}/${glyph}`} />
      <Label text={title} size="name" align="left" left={104} width={width - 150} top={16} />
      <Label
        name="txtLevel"
        text={text}
        size="small"
        color="soft"
        align="left"
        left={104}
        width={width - 150}
        top={54}
      />
      <Icon glyph="right" size={32} color="edge" right={14} y={3} />
      {children}
    </Paper>
  )
}

/** A card with a letter and a button to answer it. */
export const Letter = ({ card, glyph, label = "Label", text }: LetterProps): Element => {
  // The sheet ends 78 above the card's lower edge, which leaves room for the picture and the
  // button. The text gets as many whole lines of 32 as fit: a height of 256 gives (256 - 96) / 32
  // = 5.
  const { width, height } = cardSlots[card]
  return (
    <Paper card={card}>
      <Sprite width={width - 24} height={height - 90} top={12} picture={plainOf("paper", 14)} />
      <Label name={label} lines={Math.floor((height - 96) / 32)} width={width - 56} top={16} />
      <Sprite size={56} left={20} bottom={16} picture={`kit/glyph-56/pink/${glyph}`} />
      <Button name="receiveBtn" text={text} look="pink" small width={180} right={16} bottom={12} />
    </Paper>
  )
}
interface LetterProps {
  card: CardName
  glyph: string
  /**
   * Must equal the `label` of the card's class, which looks the node up by this name.
   */
  label?: string
  text: string
}
