import { Node, Sprite } from "../../../../ui/kit"

/** One cell; of its pictures only the fitting one shows. */
export default (
  <Node width={50} height={50} anchorX={0} anchorY={0}>
    {["head", "body", "tail", "back", "tripe"].map(picture => (
      <Sprite name={picture} size={50} picture={`games/snake/${picture}`} active={false} />
    ))}
  </Node>
)
