import { Bubble, Button, Column } from "../../../../ui/kit"

export default (
  <Bubble width={220} height={248}>
    <Column width={188} gap={8} top={16}>
      <Button name="btnBlack" text="Block" look="quiet" small width={188} />
      <Button name="btnInform" text="Report" look="quiet" small width={188} />
      <Button name="addFriend" text="Befriend" small width={188} />
    </Column>
  </Bubble>
)
