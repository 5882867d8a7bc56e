/*
 * Lays out the defeat window that `CrossWarDeadView` fills and drives. The view finds nodes by
 * paths such as `waits/rest/revive/txtTime`, so a renamed or moved node must be changed there too.
 */
import { Bar, Button, Column, Label, Node, Window } from "../../../../ui/kit"
import { Warrior } from "./Warrior"

/**
 * `btnRevive1` and `btnBack` share the middle of the row and would cover the other two buttons.
 * That works because the view activates either the first at home, the second and third abroad, or
 * only `btnBack` if the invasion ends first.
 */
export default (
  <Window mask="still" width={620} title="You have fallen" close={false} gap={16}>
    <Warrior rays="quiet" light={0.5} />
    <Column name="waits" width={540} gap={12}>
      <Node name="rest" width={500} height={66}>
        <Label text="Back on your feet in" size="small" color="soft" width={480} top={0} />
        <Bar name="revive" width={500} height={34} look="go" label="txtTime" top={30} />
      </Node>
      <Node name="war" width={500} height={66}>
        <Label text="Your invasion ends in" size="small" color="soft" width={480} top={0} />
        <Bar name="pbWar" width={500} height={34} look="gold" label="txtTime" top={30} />
      </Node>
    </Column>
    <Node name="buttons" width={560} height={120}>
      <Button name="btnRevive1" text="Stand up" width={260} bottom={8} />
      <Button name="btnRevive2" text="Stand up" look="sky" width={250} left={16} bottom={8}>
        <Label name="txtWhere" text="Elsewhere" size="small" color="soft" width={240} top={-30} />
      </Button>
      <Button name="btnRevive3" look="gold" price label="txtCost" width={250} right={16} bottom={8}>
        <Label text="On the spot" size="small" color="soft" width={240} top={-30} />
      </Button>
      <Button name="btnBack" text="Back home" look="quiet" width={260} bottom={8} />
    </Node>
  </Window>
)
