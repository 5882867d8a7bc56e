/*
 * Lays out the window with the list of races and the button to the medal shop. The node `none`
 * lies over the area of the list and starts hidden, as the view shows it only while the list is
 * empty.
 */
import { Badge, Button, Icon, Label, List, Node, plainOf, Sprite, Well, Window } from "../../../ui/kit"

/**
 * A race in the list. The picture covers the upper 128 of 172, which leaves a strip of 44 below it
 * for the dates.
 */
const row = (
  <Node name="race" width={616} height={172} press={3}>
    <Sprite name="land" width={616} height={128} top={0} />
    <Sprite name="sign" size={112} left={16} top={8} picture="kit/token-112/teal">
      <Sprite name="icon" size={72} y={4} />
    </Sprite>
    <Sprite width={420} height={92} left={148} top={18} picture={plainOf("ink", 24)} opacity={0.7} />
    <Label name="txtName" size="name" color="white" align="left" left={168} width={380} top={26} />
    <Node name="time" width={380} height={32} left={168} top={66}>
      <Label name="txtTime" color="gold" align="left" width={380} left={0} />
    </Node>
    <Label name="txtDate" size="small" color="soft" align="right" right={16} width={420} bottom={8} />
    <Badge right={6} top={4} />
  </Node>
)

export default (
  <Window title="Races" look="teal" height={1160} gap={12}>
    <Well grow>
      <List name="scroll" row={row} gap={12} />
    </Well>
    <Node name="none" width={600} height={260} y={60} top={420} active={false}>
      <Icon glyph="sprint" size={120} color="edge" top={0} />
      <Label name="txtNone" color="soft" lines={3} width={560} bottom={0} />
    </Node>
    <Button name="btnStore" text="Medal shop" look="gold" width={280} />
  </Window>
)
