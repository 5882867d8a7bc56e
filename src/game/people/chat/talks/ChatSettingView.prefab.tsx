/*
 * Lays out a title and three switches, each with a label and a tick in a box. `ChatSettingView.ts`
 * fills the labels and shows the ticks; the number in `item0` to `item2` is the index in its
 * `switches`.
 */
import { Column, Icon, Label, Sheet, Sprite, Window } from "../../../../ui/kit"

const Switch = ({ number }: { number: number }) => (
  <Sheet name={`item${number}`} row width={440} height={80} press>
    <Label name="Label" bold align="left" />
    <Sprite name="box" size={44} picture="kit/box-10/white">
      <Icon name="gou" glyph="tick" size={34} color="go" />
    </Sprite>
  </Sheet>
)

export default (
  <Window width={520}>
    <Label name="title" size="name" width={400} lines={2} />
    <Column name="list" width={440} gap={12}>
      <Switch number={0} />
      <Switch number={1} />
      <Switch number={2} />
    </Column>
  </Window>
)
