import { Label, List, Window } from "../../../ui/kit"
import { TrickSheet } from "./tricks"

export default (
  <Window title="Choose a trick" look="violet" width={640} height={620} close={false}>
    <Label text="It helps you against all thieves of today" color="soft" width={560} />
    <List name="scroll" row={<TrickSheet />} width={576} height={400} gap={8} />
  </Window>
)
