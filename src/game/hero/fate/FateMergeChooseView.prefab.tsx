/*
 * Lays out the choice after a fusion as two equal panels. The names `old` and `new` are the sides
 * by which the view finds each panel and its button. The window has no close button, because the
 * player is expected to choose.
 */
import { Button, Label, Sheet, Window } from "../../../ui/kit"
import { FateSlot, FusedSkill } from "./fateBlocks"

const WIDTH = 580

const Outcome = ({ text }: { text: string }) => (
  <Sheet width={WIDTH} height={326} pad={0}>
    <FateSlot name="card" size={116} left={20} top={20} />
    <Label name="txtName" size="name" align="left" left={156} width={400} top={36} />
    <Label name="txtLevel" size="name" color="warm" align="left" left={156} width={200} top={80} />
    <FusedSkill name="skill" width={WIDTH - 40} top={148} />
    <Button name="btnChoose" text={text} small width={240} bottom={14} />
  </Sheet>
)

export default (
  <Window title="Choose its art" close={false} width={640} gap={16}>
    <Outcome name="old" text="Keep it" />
    <Outcome name="new" text="Take this one" />
  </Window>
)
