import { GoodsList, Icon, Label, Node, Plain, Row, Sprite, Well } from "../../../ui/kit"

/** The boss of a stage below the stage's stars. `showStageBoss` fills it. */
export const StageBoss = ({ size = 260, height = size + 60 }: { size?: number; height?: number }) => (
  <Node width={size * 2} height={height}>
    <Sprite size={size * 1.3} bottom={10} picture={`kit/rays-${Math.round(size * 1.3)}/violet`} opacity={0.5} />
    <Node name="boss" width={10} height={10} bottom={4} />
    <Row name="stars" width={260} height={44} top={0} gap={8}>
      {[1, 2, 3, 4, 5].map(star => (
        <Icon name={`star${star}`} glyph="star" size={42} color="gold" />
      ))}
    </Row>
  </Node>
)

/** A list of rewards. With `marks`, its slots have the marks `mask` and `received`. */
export const Rewards = ({ title, width, marks }: { title: string; width: number; marks?: boolean }) => (
  <Well width={width} height={142} radius={22}>
    <Label text={title} size="small" color="soft" width={width - 20} top={6} />
    <GoodsList name="scroll" size={90} gap={8} pad={[0, 8]} width={width - 10} height={94} bottom={8}>
      {marks && <Plain name="mask" width={90} height={90} look="ink" radius={18} opacity={0.5} active={false} />}
      {marks && <Sprite name="received" size={44} y={14} picture="kit/token-44/go/tick" active={false} />}
    </GoodsList>
  </Well>
)
