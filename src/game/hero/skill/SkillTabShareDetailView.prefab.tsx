import { Label, Row, Well, Window } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"

export default (
  <Window title="Skills" width={660} close={false} gap={12}>
    <Label name="txtTitle" width={600} />
    <Label name="txtTab" size="name" width={600} />
    <Well width={620} height={156}>
      <Row name="slots" width={600} height={120} gap={12}>
        {[2, 3, 4, 5, 6].map(pos => (
          <SkillSlot name={`slot${pos}`} size={104} />
        ))}
      </Row>
    </Well>
  </Window>
)
