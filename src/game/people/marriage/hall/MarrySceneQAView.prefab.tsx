import { Button, Label, List, Window } from "../../../../ui/kit"

export default (
  <Window close={false} width={620} gap={24}>
    <Label name="txtQuestion" size="name" bold lines={2} width={540} />
    <List name="answers" row={<Button name="answer" look="sky" width={560} height={84} />} height={310} />
  </Window>
)
