/*
 * Lays out the message after a gift: a bouquet above two rows that compare old and new values.
 */
import { Icon, Label, Row, Sprite, Window } from "../../../ui/kit"
import { garden } from "./skin"

/**
 * The name becomes the first part of the path, such as given/txtOld, by which the view fills the
 * row.
 */
const change = (name: string, text: string) => (
  <Row name={name} width={520} height={52} x={-4} gap={12} justify="center">
    <Label text={text} width={200} align="right" />
    <Label name="txtOld" bold width={90} />
    <Icon glyph="right" size={32} color="gold" />
    <Label name="txtNew" size="name" color="good" width={90} />
  </Row>
)

export default (
  <Window title="They smell wonderful" look={garden.look} width={600}>
    <Sprite size={200} picture="ui/atlas/festival/bouquet_danger" />
    {change("given", "Generosity")}
    {change("value", "For our pass")}
  </Window>
)
