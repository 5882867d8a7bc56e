import { Chosen, GuildPinItem, Label, Node, Row, Sprite } from "../../../../ui/kit"

/** A server with the flag of its best guild. With `isAtWar` it shows a score and holy objects instead of a name. */
export const Banner = ({ name, isAtWar }: { name: string; isAtWar?: boolean }) => (
  <Node name={name} width={150} height={isAtWar ? 226 : 200} press={5}>
    {isAtWar && <Chosen name="sel" width={150} height={226} />}
    <Node name="flag" width={110} height={110} top={6}>
      <GuildPinItem scale={0.42} />
    </Node>
    <Label name="txtServer" size="name" width={140} top={116} />
    {!isAtWar && <Label name="txtName" size="small" color="soft" lines={2} lineHeight={22} width={146} top={148} />}
    {isAtWar && (
      <Node name="war" width={150} height={70} bottom={0}>
        <Label name="txtScore" bold color="warm" width={140} top={0} />
        <Row name="holy" live width={148} height={44} bottom={0} gap={0}>
          {[1, 2, 3, 4].map(i => (
            <Node name={`b${i}`} width={37} height={44} press>
              <Sprite size={30} picture="kit/token-30/gold/crystal-shrine" />
            </Node>
          ))}
        </Row>
      </Node>
    )}
  </Node>
)
