import { Column, Label, ModelHolder, Node, Window } from "../../../ui/kit"

export default (
  <Window title="A new dress!" width={600} height={640} close={false}>
    <Column width={500} height={400} justify="end" pad={[0, 0, 40, 0]}>
      <Node name="stage" width={300} height={0} scale={1.6}>
        <ModelHolder width={300} height={0} />
      </Node>
    </Column>
    <Label text="Tap beside it to go on" size="small" color="soft" />
  </Window>
)
