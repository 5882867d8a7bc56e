/*
 * Lays out a window with a scrolling text and a confirm button, which replaces the usual close
 * button.
 */
import { Button, ScrollText, Window } from "../../../ui/kit"

export default (
  <Window title="" close={false} width={624}>
    <ScrollText text="txtContent" width={584} height={360} />
    <Button name="btnEnsure" text="Confirm" width={240} />
  </Window>
)
