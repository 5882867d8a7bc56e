import { Label, Popup, Sprite, Well } from "../../../../ui/kit"
import { Banner } from "./Banner"

export default (
  <Popup mask width={690} title="War of the realms">
    <Sprite width={600} height={320} picture="ui/atlas/cross_warmap/sakura" />
    <Label text="Four realms, one holy fold. To the field!" size="name" lines={2} width={600} />
    <Well name="servers" width={650} height={224} row gap={8} pad={[12, 8]}>
      {["server1", "server2", "server3", "server4"].map(name => (
        <Banner name={name} />
      ))}
    </Well>
  </Popup>
)
