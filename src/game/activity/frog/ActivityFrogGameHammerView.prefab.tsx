import { Button, Column, InUse, Label, List, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const hammer = (
  <Sheet name="itemHammer" height={156}>
    <Sprite name="imgIcon" size={104} left={14} top={20} />
    <Column name="texts" live width={310} height={148} left={134} top={0} gap={4} justify="center">
      <Label name="txtName" size="name" align="left" />
      <Label name="txtEffect" size="small" align="left" wrap />
      <Label name="txtLock" size="small" color="warm" align="left" />
    </Column>
    <Sprite name="lock" size={60} right={59} top={44} picture="kit/token-60/disabled/padlock" />
    <Button name="btnUse" text="Take" small width={150} right={14} top={42} />
    <InUse width={150} right={14} top={52} />
  </Sheet>
)

export default (
  <Window title="Hammers" look="go" height={1020}>
    <Well grow>
      <List name="scroll" row={hammer} />
    </Well>
  </Window>
)
