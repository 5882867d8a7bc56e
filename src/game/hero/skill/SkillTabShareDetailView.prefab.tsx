import { Label, Row, Well, Window } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"

export default (
  <Window title="Skills" width={660} close={false} gap={14}>
    <Label name="txtTitle" size={25} width={600} />
    <Label name="txtTab" size={29} bold width={600} />
    <Well width={620} height={156}>
      <Row name="slots" width={600} height={120} gap={14}>
        {[2, 3, 4, 5, 6].map(pos => (
          <SkillSlot name={`slot${pos}`} size={104} />
        ))}
      </Row>
    </Well>
  </Window>
)
