/*
 * Lays out one window that serves all the privilege cards. The effect lines of the five cards are
 * built in advance as hidden columns, `card1` to `card5`, and `PrivilegeCardView` switches on the
 * one that matches the opened card. Title, sign, price and times are blank here because the view
 * fills them in. The items under `buttons` share one place, and the view chooses between them by
 * the state of the card.
 */
import { Button, Column, type Element, Icon, InUse, Label, Node, Row, Sprite, Well, Window } from "../../../ui/kit"
import { Sticker } from "../payment/public/parts"

/** The lines on each card: its daily reward and its effects. */
const cards: Readonly<Record<number, readonly string[]>> = {
  1: ["60 diamonds and 10 boxes each day", "Boxes open twice as fast", "5 more arena tickets"],
  2: [
    "80 diamonds and 3 hourglasses each day",
    "2 more keys to the Old Mint",
    "2 more keys to the Glass Quarry",
    "Every daily extra once more",
    "1 more start in the wing trials",
  ],
  3: ["50 diamonds each day", "1 more thief at a time", "20% more loot from thefts"],
  4: ["20 pickaxes each day", "The mine digs by itself"],
  5: ["1 more start in the wing trials", "Half as much again from the wing trials"],
}

/**
 * Names count from 1, so index 4 becomes `effect5`. `PrivilegeCardView` uses
 * `effects/card2/effect5` to hide the line about the wing trials, so another order of the lines of
 * card 2 would make it hide the wrong one.
 */
const Effect = ({ text, index }: { text: string; index: number }): Element => (
  <Row name={`effect${index + 1}`} height={48} gap={12}>
    <Icon glyph="tick" size={36} color="go" />
    <Label text={text} align="left" width={423} />
  </Row>
)

/**
 * Columns with more than three lines get a gap of 4 instead of 24. The five lines of card 2 then
 * take 5 × 48 + 4 × 4 = 256 of the 260 that `effects` offers; with gaps of 24 they would need 336.
 */
export default (
  <Window title="" width={640} gap={16}>
    <Node name="show" width={576} height={280}>
      <Sprite width={576} height={280} picture="kit/sheet-40/violet" />
      <Sprite size={250} picture="kit/rays-250/white" opacity={0.3} y={22} />
      <Sprite name="imgSign" size={140} y={36} />
      <Sticker name="slip" right={16} top={16} />
      <Label name="txtState" bold on="violet" width={520} bottom={46} />
      <Label name="txtTime" on="violet" width={520} bottom={12} />
    </Node>
    <Label name="txtAbout" lines={2} width={560} />
    <Well width={576} height={276}>
      <Sprite name="imgBack" width={576} height={276} left={0} top={0} active={false} />
      <Node name="effects" width={544} height={260}>
        {Object.entries(cards).map(([card, texts]) => (
          <Column name={`card${card}`} live justify="center" width={544} gap={texts.length > 3 ? 4 : 24} active={false}>
            {texts.map((text, index) => (
              <Effect text={text} index={index} />
            ))}
          </Column>
        ))}
      </Node>
    </Well>
    <Node name="buttons" width={576} height={80}>
      <Button name="btnBuy" look="gold" width={300} />
      <Button name="btnFetch" text="Take today's gift" badge width={340} />
      <InUse text="Taken today" width={260} />
    </Node>
  </Window>
)
