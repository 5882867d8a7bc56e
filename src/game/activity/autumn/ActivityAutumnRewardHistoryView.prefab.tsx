import { Label, List, RewardRow, Sheet, Well, Window } from "../../../ui/kit"

const chapter = (
  <Sheet name="itemChapter" height={116} row pad={[12, 24]}>
    <Label name="txtChapter" size="name" align="left" />
    <RewardRow count={3} size={84} justify="end" />
  </Sheet>
)

export default (
  <Window title="Won so far" height={960}>
    <Well grow>
      <List name="scroll" row={chapter} />
    </Well>
    <Label name="txtNone" text="No chapter is behind you yet" color="soft" width={560} active={false} />
  </Window>
)
