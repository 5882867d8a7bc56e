/*
 * Lays out the map window: a framed picture above a description, a level line and the button that
 * enters the map.
 */
import { Button, Label, Sheet, Sprite, Window } from "../../../../ui/kit"

export default (
  <Window width={620} title="" gap={16}>
    <Sheet name="show" width={572} height={324}>
      <Sprite name="imgLand" width={540} height={284} y={4} />
    </Sheet>
    <Label name="txtDesc" lines={3} width={540} />
    <Label name="txtLevel" color="soft" width={540} />
    <Button name="btnEnter" text="Go there" width={280} />
  </Window>
)
